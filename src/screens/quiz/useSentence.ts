import { useRef, useState } from 'react'
import { type Building, checkPosition, isComplete, type SentenceQuestion } from '../../questions/sentenceQuestion'
import { shuffle } from '../../rules/chance'

/** The tiles to choose from as they stand, and the sentence that is built of them. A wrong tile ends it, until they are offered again. */
export function useSentence({ box, spanishArray, alt }: SentenceQuestion, takesOtherOrders: boolean) {
  const start: Building = { box, placed: [] }
  const [order, setOrder] = useState(() => spanishArray.map((_, tile) => tile))
  const [building, setBuilding] = useState(start)
  const [tapped, setTapped] = useState<readonly number[]>([])
  const [verdict, setVerdict] = useState<'right' | 'wrong'>()
  // What a second tap must see before the next draw.
  const latest = useRef({ building, tapped: new Set<number>(), isOver: false }).current

  const end = (how: 'right' | 'wrong') => {
    latest.isOver = true
    setVerdict(how)
    return how
  }
  /** Says how the sentence has ended, if it has. */
  const take = (tile: number): 'right' | 'wrong' | undefined => {
    if (latest.isOver || latest.tapped.has(tile)) return
    latest.tapped.add(tile)
    setTapped([...latest.tapped])
    const next = checkPosition(latest.building, spanishArray[tile]!, takesOtherOrders ? alt : [])
    if (!next) return end('wrong')
    latest.building = next
    setBuilding(next)
    if (isComplete(next)) return end('right')
  }
  const scrambleOptions = () => {
    Object.assign(latest, { building: start, tapped: new Set(), isOver: false })
    setOrder(shuffle(order))
    setBuilding(start)
    setTapped([])
    setVerdict(undefined)
  }
  return { order, building, latest, tapped, verdict, take, scrambleOptions }
}
