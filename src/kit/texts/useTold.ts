import { useEffect } from 'react'
import { tell } from '../../platform/tell'
import { useTexts } from './useTexts'

/** For a text that comes and goes by itself: a screen reader says it too. `studied` comes from `useStudied`, if it is something to learn. */
export function useTold(text: string, studied?: object): void {
  const texts = useTexts()
  useEffect(() => {
    if (text) tell(studied ? text : texts(text), studied)
  }, [texts, text, studied])
}
