import { View, type ViewStyle } from 'react-native'
import { Label, look, useLayout } from '../../kit'

const RIM = '#3f7fe0'

/** A question mark where somebody still has to be met. Sizes in points; without corners of its own it is a disc. */
export function UnknownFace({ size, letter, corner = size / 2 }: { size: number; letter: number; corner?: number }) {
  const { u } = useLayout()
  const box: ViewStyle = {
    width: size,
    height: size,
    borderRadius: corner,
    borderWidth: 0.35 * u,
    borderColor: RIM,
    backgroundColor: look.hidden,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={box}>
      <Label weight={900} color={look.ink} style={{ fontSize: letter, lineHeight: letter * 1.1 }}>
        {'?'}
      </Label>
    </View>
  )
}
