import { useRef, useState } from 'react'
import { PanResponder, Platform, type StyleProp, View, type ViewStyle } from 'react-native'
import { lookUp } from '../../rules/lookUp'
import { look } from '../colors'
import { useLayout } from '../layout'
import { useNames } from '../texts/useTexts'
import { halves } from '../tones'

type Props = {
  value: number
  min?: number
  max: number
  step?: number
  /** Called with each new value while the knob moves. */
  onChange: (value: number) => void
  /** Called when the finger leaves the knob. */
  onEnd?: (value: number) => void
  /** What it sets, for a screen reader. */
  label: string
  style?: StyleProp<ViewStyle>
}

const steps: Readonly<Record<string, number>> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  Home: -Infinity,
  End: Infinity,
}

export function Slider(props: Props) {
  const { value, min = 0, max, label, style } = props
  const { u } = useLayout()
  const names = useNames()
  const [width, setWidth] = useState(0)
  const live = useRef({ ...props, width, from: 0 }).current
  Object.assign(live, props, { width })

  const [drag] = useState(() => {
    const pick = (x: number): number => {
      const { min = 0, max, step = 1, width, value, onChange } = live
      const share = Math.min(1, Math.max(0, x / (width || 1)))
      // Rounded again, because quarters and tenths of a step don't add up exactly.
      const next = Math.min(max, Number((min + Math.round((share * (max - min)) / step) * step).toFixed(4)))
      if (next !== value) onChange(next)
      return next
    }
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => {
        live.from = nativeEvent.locationX
        pick(live.from)
      },
      onPanResponderMove: (_, { dx }) => void pick(live.from + dx),
      onPanResponderRelease: (_, { dx }) => live.onEnd?.(pick(live.from + dx)),
    })
  })
  const move = (by: number) => {
    const next = Number(Math.min(max, Math.max(min, value + by * (props.step ?? 1))).toFixed(4))
    props.onChange(next)
    props.onEnd?.(next)
  }

  const pressKey = (event: KeyboardEvent) => {
    const by = lookUp(steps, event.key)
    if (by === undefined) return
    event.preventDefault()
    move(by)
  }

  const share = max > min ? Math.min(1, Math.max(0, (value - min) / (max - min))) : 0
  const bed: ViewStyle = { height: 2.6 * u, borderRadius: 3 * u, borderWidth: 0.4 * u, borderColor: look.ink, backgroundColor: look.pill }
  const knob: ViewStyle = {
    position: 'absolute',
    left: share * width - 3 * u,
    width: 6 * u,
    height: 6 * u,
    borderRadius: 6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.white,
    boxShadow: `inset 0 ${-0.8 * u}px 0 #c9cfe6`,
  }
  return (
    <View
      {...drag.panHandlers}
      {...(Platform.OS === 'web' && { onKeyDown: pressKey })}
      accessible
      focusable
      role="slider"
      aria-label={names(label)}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => move(nativeEvent.actionName === 'increment' ? 1 : -1)}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
      style={[{ minHeight: 44, justifyContent: 'center' }, style]}
    >
      <View style={[bed, { pointerEvents: 'none' }]}>
        <View style={{ width: `${share * 100}%`, flex: 1, borderRadius: 3 * u, ...halves('#ffc83d', '#f0a62e', 58) }} />
      </View>
      <View style={[knob, { pointerEvents: 'none' }]} />
    </View>
  )
}
