import { AccessibilityInfo, type View } from 'react-native'

/** Leads a screen reader to what has just opened. */
export function leadTo(view: View | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus')
}

/** For keyboards: see `focus.web.ts`. */
export const goOnIn = (_view: View | null): void => {}
export const keepIn =
  (_view: View | null): (() => void) =>
  () => {}
