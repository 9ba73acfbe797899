import { useMemo } from 'react'
import type { ViewStyle } from 'react-native'
import { Moving } from '../../platform/moving'
import { endless } from '../../platform/poses'
import { Vector } from '../../platform/vector'
import { useReducedMotion } from '../motion/easing'

const turned = {
  poses: [
    { at: 0, turn: 0 },
    { at: 1, turn: 360 },
  ],
  duration: 60_000,
  times: endless,
}

type Props = {
  /** Width and height in points. */
  size: number
  color?: string
  opacity?: number
  /** They turn slowly. */
  turning?: boolean
  /** Those of a sun behind the hills: only upwards, so that nothing on the ground is paler for them. */
  rising?: boolean
  style?: ViewStyle
}

const all = Array.from({ length: 12 }, (_, place) => place)
const upper = [7, 8, 9, 10, 11]

const shapesOf = (fill: string, opacity: number, rising?: boolean) =>
  (rising ? upper : all).map(place => {
    const at = (turn: number) => {
      const angle = ((place + turn) * Math.PI) / 6
      return `${(50 + 60 * Math.cos(angle)).toFixed(1)} ${(50 + 60 * Math.sin(angle)).toFixed(1)}`
    }
    // None has a level or upright edge: that would cut through the whole scenery.
    return { d: `M50 50L${at(-0.25)}L${at(0.25)}z`, fill, opacity }
  })

/** So far, in percent, the rays reach beyond their square, where Android would cut them off. */
const BESIDE = 10
const box: [number, number, number, number] = [-BESIDE, -BESIDE, 100 + 2 * BESIDE, 100 + 2 * BESIDE]

/** Light behind whatever deserves it. */
export function Rays({ size, color = '#ffe9a0', opacity = 0.16, turning, rising, style }: Props) {
  const still = useReducedMotion()
  const shapes = useMemo(() => shapesOf(color, opacity, rising), [color, opacity, rising])
  const drawn = (size * box[2]) / 100
  const beside = (-size * BESIDE) / 100
  return (
    <Moving
      motion={turning && !still ? turned : undefined}
      style={[{ width: size, height: size, flexShrink: 0, pointerEvents: 'none' }, style]}
    >
      <Vector box={box} width={drawn} height={drawn} shapes={shapes} style={{ left: beside, top: beside }} />
    </Moving>
  )
}
