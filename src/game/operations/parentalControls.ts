import { keepParentalControls } from '../../requests/parentalControls'
import { now } from '../../rules/clock'
import { mayRead, wordsIn } from '../../rules/social/chatMessages'
import { type ParentalControls, parentalFields } from '../../rules/social/parentalControls'
import { take } from '../../state/state'
import type { Game } from '../game'

/** A parent decides, and the whole account hears of it at once. */
export function setParentalControls(game: Game, change: Partial<ParentalControls>): void {
  // Also where the clock was put back, the later word counts.
  game.update({ ...change, parentalControlsChanged: Math.max(now(), game.state.parentalControlsChanged + 1) })
  game.saveGame()
  void game.shareParentalControls()
}

/** Tells the server what a parent has decided here, and hears what was decided on other devices and in other courses. */
export async function shareParentalControls(game: Game): Promise<void> {
  const before = take(parentalFields, game.state)
  if (!game.state.username) return
  // An older server knows nothing of it; any other hears of it the next time.
  const kept = await game.reply(keepParentalControls(game.state)).catch(() => undefined)
  const isSame = (controls: Partial<ParentalControls>) => parentalFields.every(field => controls[field] === game.state[field])
  if (!kept || !isSame(before) || isSame(kept)) return
  game.update({ parentalControlsPassword: undefined, ...take(parentalFields, kept) })
  game.saveGame()
  const { isModalVisible, whichModal } = game.state
  const words = isModalVisible && wordsIn(whichModal)
  if (words && !mayRead(game.state, words)) game.hideModal()
}
