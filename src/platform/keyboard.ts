import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'

/** Whether the keyboard is on the screen. */
export function useKeyboard(atFirst = false): boolean {
  const [shown, setShown] = useState(atFirst)
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
  return shown
}
