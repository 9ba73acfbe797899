import { useEffect, useRef, useState } from 'react'
import { Keyboard } from 'react-native'

/** Whether the keyboard is on the screen. */
export function useKeyboard(atFirst = false): boolean {
  const [shown, setShown] = useState(atFirst)
  useHeard(height => setShown(height > 0))
  return shown
}

/** The points that the keyboard takes from the screen. A browser makes room for it by itself. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0)
  useHeard(setHeight)
  return height
}

/** Where the keyboard begins, in points from the top of the screen. */
export function useKeyboardTop(): number | undefined {
  const [top, setTop] = useState<number>()
  useHeard((_height, top) => setTop(top))
  return top
}

function useHeard(hear: (height: number, top?: number) => void): void {
  const live = useRef(hear)
  live.current = hear
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', event => live.current(event?.endCoordinates?.height || 1, event?.endCoordinates?.screenY)),
      Keyboard.addListener('keyboardDidHide', () => live.current(0)),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
}
