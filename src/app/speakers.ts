import { useContext, useSyncExternalStore } from 'react'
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
