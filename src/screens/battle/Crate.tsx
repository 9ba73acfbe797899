import { View, type ViewStyle } from 'react-native'
import { useReducedMotion } from '../../kit'
import { VectorAnimation } from '../../kit/pictures/VectorAnimation'

const falls = { stays: true }
const stands = { stays: true, duration: 1 }

/** Falls over the beast that the trap holds. Soon two eyes look out of it. */
export function Crate({ size }: { size: number }) {
  const still = useReducedMotion()
  const box: ViewStyle = { position: 'absolute', bottom: -0.02 * size, left: -size / 2, width: size, height: size, zIndex: 1 }
  return (
    <View style={box}>
      <VectorAnimation name="trap-crate" act={still ? stands : falls} />
    </View>
  )
}
