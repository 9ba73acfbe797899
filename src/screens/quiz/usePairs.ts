import { useRef, useState } from 'react'
import { findPair, type MatchingBoard, type Tile } from '../../questions/matchingBoard'
import { shuffle } from '../../rules/chance'
import type { WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'
import type { TileState } from './MatchingItem'

/** The tiles of a board as they stand, and the pairs that have been tapped. The last pair ends it, or the first that is none. */
export function usePairs({ shuffledArrayFinal, answerArray }: MatchingBoard) {
  const [tiles, setTiles] = useState(shuffledArrayFinal)
  const [taken, setTaken] = useState<readonly number[]>([])
  const [selected, setSelected] = useState<number>()
  const [missed, setMissed] = useState<WordRecord>()
  const [isDone, setDone] = useState(false)
  // What a second tap must see before the next draw.
  const taps = useRef({ taken: new Set<number>(), first: undefined as number | undefined, matches: 0, isOver: false }).current

  /** Two tiles, once there are two, and the item of which they are both sides. */
  const take = (place: number): { tile: Tile; other: Tile; item?: WordRecord } | undefined => {
    if (taps.isOver || taps.taken.has(place)) return
    taps.taken.add(place)
    setTaken([...taps.taken])
    const { first } = taps
    taps.first = first === undefined ? place : undefined
    setSelected(taps.first)
    if (first === undefined) return
    const [tile, other] = [tiles[first]!, tiles[place]!]
    const item = findPair(answerArray, tile, other)
    if (item) taps.matches++
    return { tile, other, item }
  }
  /** Shows what would have been right, or that all was. */
  const end = (missed?: WordRecord) => {
    taps.isOver = true
    setMissed(missed)
    setDone(!missed)
  }
  const scrambleOptions = () => {
    Object.assign(taps, { taken: new Set(), first: undefined, matches: 0, isOver: false })
    setTiles(shuffle(tiles))
    setTaken([])
    setSelected(undefined)
    setMissed(undefined)
  }
  const stateOf = (place: number): TileState => {
    const tile = tiles[place]!
    if (isDone) return 'right'
    if (missed && joinParts(missed[tile.which]) === tile.word) return 'revealed'
    if (place === selected) return 'selected'
    return taken.includes(place) ? 'taken' : 'open'
  }
  return { tiles, isMissed: missed !== undefined, take, isFull: () => taps.matches === answerArray.length, end, scrambleOptions, stateOf }
}
