import { type CSSProperties, memo } from 'react'
import { View } from 'react-native'
import type { Shape, VectorProps } from './vector'

const plain: CSSProperties = { display: 'block', overflow: 'visible', width: '100%', height: '100%' }

/** The browser draws paths itself, which spares it a library. */
export const Vector = memo(({ box, shapes, width, height, style }: VectorProps) => (
  <View style={[{ width, height, pointerEvents: 'none' }, style]}>
    <svg viewBox={box.join(' ')} style={plain} strokeLinejoin="round" strokeLinecap="round" aria-hidden="true">
      {joined(shapes).map(({ d, fill = 'none', stroke, strokeWidth, opacity, isOnLine }, place) => (
        <path
          // biome-ignore lint/suspicious/noArrayIndexKey: a drawing never changes the order of its paths.
          key={place}
          d={d}
          fill={fill}
          stroke={stroke}
          strokeWidth={strokeWidth}
          opacity={opacity}
          paintOrder={isOnLine ? 'stroke' : undefined}
        />
      ))}
    </svg>
  </View>
))

type Joined = Shape & { isOnLine?: true }

/** A line with its own area on it becomes one path, which spares the browser every fourth. */
function joined(shapes: readonly Shape[]): Joined[] {
  const all: Joined[] = []
  for (const shape of shapes) {
    const below = all.at(-1)
    const isOne = below?.d === shape.d && !below.fill && !shape.stroke && !below.opacity && !shape.opacity
    if (isOne) all[all.length - 1] = { ...below, fill: shape.fill, isOnLine: true }
    else all.push(shape)
  }
  return all
}
