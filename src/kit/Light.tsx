import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Moving } from '../platform/moving'
import { endless } from '../platform/poses'
import { type Shape, Vector } from '../platform/vector'
import { useReducedMotion } from './motion'
import { Picture } from './Picture'

const turning = {
  poses: [
    { at: 0, turn: 0 },
    { at: 1, turn: 360 },
  ],
  duration: 60_000,
  times: endless,
}
const COUNT = 12

const point = (turn: number) => {
  const angle = (turn * 2 * Math.PI) / COUNT
  return `${(60 * Math.cos(angle)).toFixed(1)} ${(60 * Math.sin(angle)).toFixed(1)}`
}
const path = Array.from({ length: COUNT }, (_, ray) => `M0 0L${point(ray)}L${point(ray + 0.5)}z`).join('')

type Props = {
  /** Of the rays, in points. They reach beyond their parent, so let it cut them off where that matters. */
  size: number
  /** Of the rays. */
  color?: string
  opacity?: number
  /** Of the glow in their middle. */
  glow?: number
  style?: ViewStyle
}

/** Rays that turn slowly around a glow, behind whatever deserves a ceremony. It fills its parent. */
export function Light({ size, color = '#ffe9a0', opacity = 0.2, glow = size * 0.5, style }: Props) {
  const still = useReducedMotion()
  const rays: Shape[] = [{ d: path, fill: color, opacity }]
  return (
    <View style={[StyleSheet.absoluteFill, styles.middle, style]}>
      <Moving motion={still ? undefined : turning} style={styles.rays}>
        <Vector box={[-50, -50, 100, 100]} width={size} height={size} shapes={rays} />
      </Moving>
      {glow > 0 && <Picture name="ui/light/glow" size={glow} style={styles.glow} />}
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  rays: { position: 'absolute', flexShrink: 0 },
  glow: { flexShrink: 0 },
})
