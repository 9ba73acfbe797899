/** How far notches, cameras and round corners reach into the window. */
export { useSafeAreaInsets as useSafeArea } from 'react-native-safe-area-context'
