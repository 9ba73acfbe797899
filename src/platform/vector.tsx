import { memo } from 'react'
import { PixelRatio, Platform, View, type ViewStyle } from 'react-native'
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

/** Android keeps each drawing as a bitmap, of four bytes for a pixel. */
const MOST_PIXELS = 1_000_000

/** A drawing made of paths. It takes no touches. What would fill Android's memory is drawn smaller and enlarged. */
export const Vector = memo(({ width, height, style, ...drawing }: VectorProps) => {
  const pixels = width * height * PixelRatio.get() ** 2
  if (Platform.OS !== 'android' || pixels <= MOST_PIXELS) return <Drawing {...drawing} width={width} height={height} style={style} />
  const scale = Math.sqrt(pixels / MOST_PIXELS)
  const small = { width: width / scale, height: height / scale }
  return (
    <View style={[{ width, height, pointerEvents: 'none' }, style]}>
      <View style={{ ...small, transformOrigin: 'left top', transform: [{ scale }] }}>
        <Drawing {...drawing} {...small} />
      </View>
    </View>
  )
})

const Drawing = ({ box, shapes, width, height, style }: VectorProps) => (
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
)
