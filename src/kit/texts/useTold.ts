import { useEffect } from 'react'
import { tell } from '../../platform/tell'
import { useTexts } from './useTexts'

/** For a text that comes and goes by itself: a screen reader says it too. */
export function useTold(text: string): void {
  const texts = useTexts()
  useEffect(() => tell(texts(text)), [texts, text])
}
