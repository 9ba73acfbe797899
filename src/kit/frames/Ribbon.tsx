import { type ReactNode, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { type Shape, Vector } from '../../platform/vector'
import { look } from '../colors'
import { useLayout } from '../layout'
import { useTitle } from './titleId'

type Props = {
  children: ReactNode
  /** In u. */
  height?: number
  style?: StyleProp<ViewStyle>
}

/** So far the face rises above its corners, and the tails hang below it, with their ink. Android draws nothing beyond that. In u. */
const ARCH = 2.4
const DROP = 4

/** A red ribbon across the upper edge of its parent, as wide as what stands on it. */
export function Ribbon({ children, height = 11, style }: Props) {
  const { u } = useLayout()
  const [width, setWidth] = useState(0)
  const title = useTitle()
  const tail = 9 * u
  return (
    <View style={[styles.line, style]}>
      <View
        {...title}
        onLayout={event => setWidth(event.nativeEvent.layout.width)}
        style={[styles.face, { height: height * u, minWidth: 44 * u, paddingHorizontal: 5 * u, gap: 1.2 * u }]}
      >
        {width > 0 && (
          <View style={{ position: 'absolute', left: -tail, top: -ARCH * u }}>
            <Vector
              box={[-tail / u, -ARCH, width / u + (2 * tail) / u, ARCH + height + DROP]}
              shapes={ribbon(width / u, height)}
              width={width + 2 * tail}
              height={(ARCH + height + DROP) * u}
            />
          </View>
        )}
        {children}
      </View>
    </View>
  )
}

/** Both tails, then the slightly arched face with its light upper and shaded lower edge. All in u. */
function ribbon(width: number, height: number): Shape[] {
  const ink = { stroke: look.ink, strokeWidth: 1.8 }
  const tail = (from: number, to: number) => {
    const notch = to + (from - to) * 0.35
    return `M${from} 1.9H${to}L${notch} ${1.9 + height / 2}L${to} ${1.9 + height}H${from}z`
  }
  const tails = [tail(4.3, -7.6), tail(width - 4.3, width + 7.6)]
  const arch = (top: number, bottom: number) =>
    `M0 ${top}Q${width / 2} ${top - 2.6} ${width} ${top}V${bottom}Q${width / 2} ${bottom - 2.6} 0 ${bottom}z`
  return [
    ...tails.map(d => ({ d, fill: '#b5303f', ...ink })),
    ...tails.map(d => ({ d, fill: '#b5303f' })),
    { d: arch(0, height), fill: '#e5483f', ...ink },
    { d: arch(0, height), fill: '#e5483f' },
    { d: arch(height - 1.6, height), fill: '#c43743' },
    { d: arch(0, 0.6), fill: '#f08a80' },
  ]
}

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, right: 0, alignItems: 'center', zIndex: 5, pointerEvents: 'none' },
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', maxWidth: '76%' },
})
