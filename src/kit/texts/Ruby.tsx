import { View } from 'react-native'
import { Text } from '../../platform/text'

/** Phones can't set kana above characters: each word is a small column in its line. */
export const Ruby = ({ text, above, size }: { text: string; above: string; size: number }) => (
  <View style={{ alignItems: 'center' }}>
    <Text style={{ fontSize: size / 2, lineHeight: size * 0.55 }}>{above}</Text>
    <Text style={{ fontSize: size, lineHeight: size * 1.15 }}>{text}</Text>
  </View>
)
