import { useCallback } from 'react'
import { useTexts } from '../../kit/texts/useTexts'
import { tell } from '../../platform/tell'

/** Says what would have been right. `studied` comes from `useStudied`, if the answer is something to learn. */
export function useTellAnswer(): (answer: string, studied?: object) => void {
  const texts = useTexts()
  return useCallback(
    (answer, studied) => {
      tell(`${texts('right answer')}:`)
      tell(answer, studied)
    },
    [texts],
  )
}
