import { type CSSProperties, memo } from 'react'
import { View } from 'react-native'
import type { VectorProps } from './vector'

const plain: CSSProperties = { display: 'block', overflow: 'visible', width: '100%', height: '100%' }

/** The browser draws paths itself, which spares it a library. */
export const Vector = memo(({ box, shapes, width, height, style }: VectorProps) => (
  <View style={[{ width, height, pointerEvents: 'none' }, style]}>
    <svg viewBox={box.join(' ')} style={plain} strokeLinejoin="round" strokeLinecap="round" aria-hidden="true">
      {shapes.map(({ d, fill = 'none', stroke, strokeWidth, opacity }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a drawing never changes the order of its paths.
        <path key={place} d={d} fill={fill} stroke={stroke} strokeWidth={strokeWidth} opacity={opacity} />
      ))}
    </svg>
  </View>
))
