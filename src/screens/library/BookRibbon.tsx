import { Animated } from 'react-native'
import { look, useLayout } from '../../kit'
import { Vector } from '../../platform/vector'

type Props = {
  offset: Animated.Value
  /** How far the text can be scrolled. */
  range: number
  /** The height of the page. */
  room: number
}

const shape = 'M8 0V4.4H0L1.5 2.2L0 0Z'
const shapes = [
  { d: shape, fill: '#e5483f', stroke: look.ink, strokeWidth: 1 },
  { d: shape, fill: '#e5483f' },
]

/** Travels down the page's edge with the text: it shows how much is read. */
export function BookRibbon({ offset, range, room }: Props) {
  const { u } = useLayout()
  if (range <= 0) return null
  const translateY = offset.interpolate({ inputRange: [0, range], outputRange: [2 * u, room - 8 * u], extrapolate: 'clamp' })
  return (
    <Animated.View style={{ position: 'absolute', right: 0, top: 0, zIndex: 1, pointerEvents: 'none', transform: [{ translateY }] }}>
      <Vector box={[0, 0, 8, 4.4]} shapes={shapes} width={8 * u} height={4.4 * u} />
    </Animated.View>
  )
}
