import { memo } from 'react'
import type { ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'

export type Shape = { d: string; fill?: string; stroke?: string; strokeWidth?: number; opacity?: number }
export type VectorProps = {
  /** Left, top, width and height of the drawing's own grid. */
  box: [number, number, number, number]
  shapes: readonly Shape[]
  width: number
  height: number
  style?: ViewStyle
}

/** A small drawing made of paths. It takes no touches. */
export const Vector = memo(({ box, shapes, width, height, style }: VectorProps) => (
  <Svg viewBox={box.join(' ')} width={width} height={height} style={[{ overflow: 'visible' }, style]} pointerEvents="none">
    {shapes.map(({ d, fill = 'none', stroke, strokeWidth, opacity }, place) => (
      <Path
        // biome-ignore lint/suspicious/noArrayIndexKey: a drawing never changes the order of its paths.
        key={place}
        d={d}
        fill={fill}
        stroke={stroke}
        strokeWidth={strokeWidth}
        opacity={opacity}
        strokeLinejoin="round"
        strokeLinecap="round"
      />
    ))}
  </Svg>
))
