import { lookUp } from '../rules/lookUp'
import { modals } from './modals'
import { isPlaceholder } from './Placeholder'
import type { ModalKey, ScreenKey } from './screenKeys'
import { screens } from './screens'

/**
 * Whether something stands behind a key yet. Until then nothing leads there by itself, and no badge points to it; a player
 * who goes there reads why. All of this ends with the line in the table: nothing else has to be changed.
 */
export const hasScreen = (key: ScreenKey): boolean => !isPlaceholder(lookUp(screens, key))
export const hasModal = (key: ModalKey): boolean => !isPlaceholder(lookUp(modals, key)?.load)
