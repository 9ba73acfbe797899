import { type StyleProp, View, type ViewStyle } from 'react-native'
import type { AnimationName } from '../../assets/animations'
import { lookUp } from '../../rules/lookUp'
import { useReducedMotion, VectorAnimation } from '..'

const idle: Record<string, AnimationName> = { Lyss: 'quillmere-lys-idle', Liam: 'alex-idle', Trader: 'trader-idle' }

/** Somebody of the island who stands there and breathes. Whoever has no drawing of their own looks like the Director. */
export function Character({ which, style }: { which: string; style?: StyleProp<ViewStyle> }) {
  const still = useReducedMotion()
  return (
    <View style={[{ pointerEvents: 'none' }, style]}>
      <VectorAnimation name={lookUp(idle, which) ?? 'quillmere-director-idle'} loop={!still} act={still ? null : undefined} />
    </View>
  )
}
