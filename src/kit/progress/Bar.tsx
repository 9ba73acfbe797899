import type { ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { asOne } from '../../platform/asOne'
import { Widening } from '../../platform/widening'
import { look } from '../colors'
import { useLayout } from '../layout'
import { useReducedMotion } from '../motion/easing'
import { Label } from '../texts/Label'
import { useNames } from '../texts/useTexts'
import { halves } from '../tones'

const fills = {
  gold: ['#ffc83d', '#f0a62e'],
  green: ['#5fd052', '#3fa83a'],
  purple: ['#8a63f5', '#6a3fe4'],
  red: ['#ee6a5c', '#c9302a'],
} as const
type BarKind = keyof typeof fills

type Props = {
  /** 0 to 100. */
  percent: number
  /** Stands in the middle. */
  text?: string | number
  /** What fills, for a screen reader. */
  label?: string
  /** Gold, and green once it is full; green for life, purple for points. */
  kind?: BarKind
  /** On paper: a pale bed, so that an empty bar doesn't outweigh what it is about. */
  isPale?: boolean
  /** In u. */
  height?: number
  /** After the text. */
  extra?: ReactNode
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** An amount of a whole. It fills in 900 ms. */
export function Bar({ percent, text, label, kind, isPale, height = 3.8, extra, style, textStyle }: Props) {
  const still = useReducedMotion()
  const part = Math.min(100, Math.max(0, percent || 0))
  return (
    <Trough height={height} percent={part} label={label} text={text} style={[isPale && styles.pale, style]}>
      {part > 0 && <Fill value={part} duration={still ? 0 : 900} kind={kind ?? (part >= 100 ? 'green' : 'gold')} full={part >= 100} />}
      {text !== undefined && (
        <Label
          size={height * 0.7}
          outline={!isPale}
          color={isPale ? look.ink : undefined}
          weight={isPale ? 800 : undefined}
          lines={1}
          style={textStyle}
        >
          {text}
        </Label>
      )}
      {extra}
    </Trough>
  )
}

type TroughProps = {
  children: ReactNode
  height?: number
  percent?: number
  /** For a screen reader: what fills, and the text on it. */
  label?: string
  text?: string | number
  style?: StyleProp<ViewStyle>
}

/** The dark bed of a bar. */
export function Trough({ children, height = 3.8, percent, label = 'Progress', text, style }: TroughProps) {
  const { u } = useLayout()
  const names = useNames()
  const box: ViewStyle = {
    height: height * u,
    borderRadius: height * u,
    borderWidth: (height < 3 ? 0.3 : 0.4) * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.6 * u,
  }
  return (
    <View
      {...asOne}
      accessible
      role="progressbar"
      aria-label={names(label)}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      aria-valuetext={text === undefined ? undefined : String(text)}
      style={[box, style]}
    >
      {children}
    </View>
  )
}

type FillProps = {
  /** 0 to 100. */
  value: Animated.Value | number
  kind: BarKind | readonly [above: string, below: string]
  full?: boolean
  /** It widens to a number in so many milliseconds. */
  duration?: number
}

export function Fill({ value, kind, full, duration }: FillProps) {
  const { u } = useLayout()
  const [above, below] = typeof kind === 'string' ? fills[kind] : kind
  const edge: ViewStyle = { borderRightWidth: full ? 0 : 0.3 * u, borderColor: look.ink }
  const fill = { testID: 'fill', style: [styles.fill, edge, halves(above, below, 58)] }
  const light = <View style={[styles.light, { left: u, right: u, top: 0.4 * u, height: 0.5 * u }]} />
  if (typeof value === 'number' && duration !== undefined) {
    return (
      <Widening {...fill} percent={value} duration={duration}>
        {light}
      </Widening>
    )
  }
  const width =
    typeof value === 'number'
      ? (`${Math.min(100, Math.max(0, value))}%` as const)
      : value.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'], extrapolate: 'clamp' })
  return (
    <Animated.View {...fill} style={[fill.style, { width }]}>
      {light}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  pale: { backgroundColor: '#dbdff0', borderColor: '#8288ad' },
  fill: { position: 'absolute', left: 0, top: 0, bottom: 0, overflow: 'hidden' },
  light: { position: 'absolute', borderRadius: 9, backgroundColor: 'rgba(255,255,255,.55)' },
})
