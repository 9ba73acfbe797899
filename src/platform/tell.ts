import { AccessibilityInfo } from 'react-native'

/** Lets a screen reader say what others see happen. `_spoken` comes from `useStudied`, where the text is something to learn. */
export const tell = (text: string, _spoken?: object): void => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
