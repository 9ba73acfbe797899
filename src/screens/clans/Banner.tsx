import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Picture } from '../../kit'

const cloths = ['red', 'blue', 'green', 'orange', 'purple', 'navy', 'teal'] as const
const signs: readonly PictureName[] = [
  'icons/crown',
  'icons/sword',
  'icons/paw',
  'icons/quill',
  'icons/flame',
  'icons/star',
  'icons/book',
  'icons/shield',
  'icons/compass',
  'icons/heart',
  'icons/key',
]

/** A number that is always the same for a name, whatever its letter case. */
function numberOf(name: string): number {
  let number = 22
  for (const letter of name.trim().toLowerCase()) number = (number * 43 + letter.charCodeAt(0)) % 1_000_003
  return number
}

/** A clan's banner. Its cloth and its sign follow from the name; without one it is plain. `size` in points. */
export function Banner({ name, size, style }: { name?: string; size: number; style?: StyleProp<ViewStyle> }) {
  const number = numberOf(name ?? '')
  const cloth = name ? cloths[number % cloths.length]! : 'navy'
  const sign: ViewStyle = { position: 'absolute', left: size * 0.28, top: size * 0.28 }
  return (
    <View style={[{ width: size, height: size }, style]}>
      <Picture name={`ui/clans/banner-${cloth}`} size={size} />
      {!!name && <Picture name={signs[number % signs.length]!} size={size * 0.44} style={sign} />}
    </View>
  )
}
