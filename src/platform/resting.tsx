import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'
import { presence } from './presence'

/** So long after the last touch whatever moves without end stands still: a device would draw for nobody. */
const UNTIL_REST = 30_000

type Place = object | undefined
type Follower = { place: Place; isTireless: boolean; rests: boolean; run: (rests: boolean) => void }

const followers = new Set<Follower>()
/** The open windows, the last one on top. */
const windows: object[] = []
let isNobodyThere = false
let timer: ReturnType<typeof setTimeout> | undefined

function tell(follower: Follower): void {
  const rests = (isNobodyThere && !follower.isTireless) || (windows.length > 0 && follower.place !== windows.at(-1))
  if (rests === follower.rests) return
  follower.rests = rests
  follower.run(rests)
}
const tellAll = () => followers.forEach(tell)

/** Only while something moves. */
function waitForRest(): void {
  clearTimeout(timer)
  if (!followers.size) return
  const left = UNTIL_REST - presence.idleFor()
  if (left > 0) timer = setTimeout(waitForRest, left)
  if (isNobodyThere === left <= 0) return
  isNobodyThere = left <= 0
  tellAll()
}
presence.watch(() => isNobodyThere && waitForRest())

const PlaceContext = createContext<Place>(undefined)

/** The window in which this is drawn, if it is in one. */
export const usePlace = (): Place => useContext(PlaceContext)

/** For what moves by a timer: whether it has to stand still. */
export function useRest(): boolean {
  const place = usePlace()
  const [rests, setRests] = useState(false)
  useEffect(() => followRest(place, false, setRests), [place])
  return rests
}

/** What is in an open window moves, and what is behind it rests. */
export function InWindow({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [place] = useState<object>({})
  useEffect(() => {
    if (!isOpen) return
    windows.push(place)
    tellAll()
    return () => {
      windows.splice(windows.indexOf(place), 1)
      tellAll()
    }
  }, [place, isOpen])
  return <PlaceContext value={place}>{children}</PlaceContext>
}

/** Tells whenever what moves there without end has to stand still, or may go on. What is tireless rests behind windows only. */
export function followRest(place: Place, isTireless: boolean, run: (rests: boolean) => void): () => void {
  const follower: Follower = { place, isTireless, rests: false, run }
  followers.add(follower)
  if (followers.size === 1) waitForRest()
  tell(follower)
  return () => {
    followers.delete(follower)
    if (!followers.size) clearTimeout(timer)
  }
}
