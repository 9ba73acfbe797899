import type { ScreenKey } from '../rules/screenKeys'
import { isPlaying } from './isPlaying'
import type { State } from './state'

/** These celebrate by themselves. */
const withTheirOwn: readonly ScreenKey[] = ['preStory', 'story', 'superChest', 'blankScreen', 'startScreen']

/**
 * Beasts, chests and titles each have their moment, one after the other: first the windows, chests among them, then a
 * beast that arrives, then the new title.
 */
export const isArriving = (state: State): boolean =>
  state.arrivedBeasts.length > 0 && !state.isModalVisible && !isPlaying(state) && !withTheirOwn.includes(state.gameScreen)

export const isTitleShown = ({ showTitleAnimation, arrivedBeasts, isModalVisible }: State): boolean =>
  showTitleAnimation !== undefined && arrivedBeasts.length === 0 && !isModalVisible
