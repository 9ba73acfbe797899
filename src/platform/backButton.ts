import { BackHandler } from 'react-native'

/** Tells `press` about the device's back button, which then never closes the game. Returns a way to stop. */
export function onBackButton(press: () => void): () => void {
  const listener = BackHandler.addEventListener('hardwareBackPress', () => {
    press()
    return true
  })
  return () => listener.remove()
}
