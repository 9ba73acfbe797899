import { useRef, useState } from 'react'
import { shuffle } from '../../rules/chance'
import type { WordRecord } from '../../rules/course/courseRecords'

/** The answers to choose from as they stand, and the one that was tapped. Only the first tap counts until they are offered again. */
export function useOptions(given: WordRecord[]) {
  const [options, setOptions] = useState(given)
  const [tapped, setTapped] = useState<{ place: number; isRight: boolean }>()
  const isTaken = useRef(false)
  const take = (place: number, isRight: boolean): boolean => {
    if (isTaken.current) return false
    isTaken.current = true
    setTapped({ place, isRight })
    return true
  }
  const scrambleOptions = () => {
    isTaken.current = false
    setTapped(undefined)
    setOptions(shuffle)
  }
  return { options, tapped, take, scrambleOptions }
}
