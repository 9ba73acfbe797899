import type { AnswerSettings } from '../../questions/contract'
import { useGameAround } from './useAfterwards'

/** How answers are read aloud. A race doesn't name the voice: it is the game's own. */
export function useVoice({ playTtsAudio, muteTts, usesOppositeLanguage, defaultLanguage }: AnswerSettings) {
  const game = useGameAround()
  return { playTtsAudio, muteTts, usesOppositeLanguage, defaultLanguage: defaultLanguage ?? game?.state.defaultLanguage }
}
