import { useContext, useSyncExternalStore } from 'react'
import { forVoice } from '../kit/sounds/speech'
import { tts } from '../platform/tts'
import type { Game } from './game'
import { GameContext } from './withGame'

/** A device without a voice for the course says so once. After that there are no speakers to press. */
const hasSpeakers = ({ state }: Game): boolean => state.playTtsAudio || state.voiceMissedIn !== state.language

/** Whether speakers are shown here. */
export function useSpeakers(): boolean {
  const game = useContext(GameContext)
  return useSyncExternalStore(game.watch, () => hasSpeakers(game))
}

/** The player wanted to hear something. `say` tells why there is nothing to hear. */
export function missVoice(game: Game, say: () => void): void {
  if (!hasSpeakers(game)) return
  game.update({ voiceMissedIn: game.state.language })
  game.saveGame()
  say()
}

/** The voice of the course reads a text. Without one the player is told why, and the answer is false. */
export function readAloud(game: Game, text: string, rate?: number): boolean {
  const { playTtsAudio, muteTts, language, defaultLanguage } = game.state
  if (muteTts) game.setCustom('showAlert', "Please turn on 'Vocab Sound' in 'Options' to hear this audio.")
  else if (!playTtsAudio) {
    const missing = `You must download the correct audio pack to play this audio. (${language})`
    const install = { buttonText: 'DOWNLOAD', buttonWidth: 20, onPress: tts.install }
    missVoice(game, () => game.setCustom('showAlert', { text: missing, ...(tts.canInstall && install) }))
  } else {
    void tts.speak(forVoice(text), defaultLanguage, rate)
    return true
  }
  return false
}
