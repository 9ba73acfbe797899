import { Platform, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** How far notches, cameras and round corners reach into the window. */
export { useSafeAreaInsets as useSafeArea } from 'react-native-safe-area-context'

/** The place of what fills the whole window, also where no control may stand. */
export function useWindowPlace() {
  const { left, right, top, bottom } = useSafeAreaInsets()
  return { position: 'absolute', left: -left, right: -right, top: -top, bottom: -bottom } as const
}

/** For a screen on which something reaches beyond the edge: a browser would scroll to it, and on a phone it goes on beside the notches. */
export const edge: ViewStyle = { overflow: Platform.OS === 'web' ? ('clip' as 'hidden') : 'visible' }
