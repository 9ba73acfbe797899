import type { ReactNode } from 'react'
import { type TextStyle, View } from 'react-native'
import { Text } from '../../platform/text'

export type RubyProps = {
  text: ReactNode
  above: ReactNode
  size: number
  /** How the text around it looks. */
  around?: TextStyle
}

/** The line of a text of this size that has kana above its characters. */
export const rubyLine = (size: number): TextStyle => ({ lineHeight: size * 1.7 })

/** What is below the letters of a line, as a part of their size. */
const BELOW = 0.17

/**
 * Phones can't set kana above characters: each word is a small column in its line. It would stand on the line with its lower edge, and a
 * view inside a text takes no style from it.
 */
export const Ruby = ({ text, above, size, around }: RubyProps) => (
  <View style={{ alignItems: 'center', transform: [{ translateY: size * BELOW }] }}>
    <Text style={[around, { fontSize: size / 2, lineHeight: size * 0.55 }]}>{above}</Text>
    <Text style={[around, { fontSize: size, lineHeight: size * 1.15 }]}>{text}</Text>
  </View>
)
