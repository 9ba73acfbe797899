import type { ScreenKey } from '../rules/screenKeys'
import { isPlaying } from './isPlaying'
import type { State } from './state'

/**
 * The player is at the main menu and has opened nothing there: only then may the game lead somewhere, or open a window, by itself.
 * The answer to what the player asked for at another `place` may do so as long as it finds the player there.
 */
export const isFree = (state: State, place?: ScreenKey): boolean =>
  (state.gameScreen === 'mainMenu' || state.gameScreen === place) &&
  !isPlaying(state) &&
  !state.isModalVisible &&
  !state.menuOpen &&
  state.arrivedBeasts.length === 0
