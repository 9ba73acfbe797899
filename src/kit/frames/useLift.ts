import { createContext, type Dispatch, type SetStateAction, useEffect, useState } from 'react'
import type { View, ViewStyle } from 'react-native'
import { useKeyboardTop } from '../../platform/keyboard'

/** A field in which the player writes tells it here to the layer that it lies in, and again when it is left. */
export const FieldContext = createContext<Dispatch<SetStateAction<View | undefined>>>(() => {})

/** What makes room for the keyboard by itself has done so by then. */
const SETTLED = 100
const GAP = 6

/** Lifts a layer of the screen until the field in which the player writes stands above the keyboard. */
export function useLift(): [lifted: ViewStyle | undefined, tellField: Dispatch<SetStateAction<View | undefined>>] {
  const keyboard = useKeyboardTop()
  const [field, tellField] = useState<View>()
  const [lift, setLift] = useState(0)
  useEffect(() => {
    if (!field || keyboard === undefined) return setLift(0)
    const raise = (_x: number, y: number, _width: number, height: number) =>
      setLift(last => Math.max(0, last + Math.min(y, y + height + GAP - keyboard)))
    const timer = setTimeout(() => field.measureInWindow(raise), SETTLED)
    return () => clearTimeout(timer)
  }, [field, keyboard])
  return [lift > 0 ? { top: -lift } : undefined, tellField]
}
