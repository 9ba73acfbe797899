import type { Ref } from 'react'
import { PixelRatio, Text as SystemText, type TextProps, type TextStyle } from 'react-native'

const LARGEST = 1.2

/** How much larger the player has the system write. The screens have room for a little more only. */
export const textScale = (): number => Math.min(LARGEST, PixelRatio.getFontScale())

/** A hard shadow straight below the letters. Without any radius Android leaves it out. */
export const shadowBelow = (height: number, color: string): TextStyle => ({
  textShadowColor: color,
  textShadowOffset: { width: 0, height },
  textShadowRadius: 0.1,
})

/** A text of exactly the size that it asks for, and all texts inside it: Android would enlarge its lines without any limit. */
export const Text = (props: TextProps & { ref?: Ref<SystemText> }) => <SystemText allowFontScaling={false} {...props} />
