import type { ReactNode } from 'react'
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native'
import { look } from '../colors'
import { useLayout } from '../layout'
import { Spinner } from '../motion/Spinner'
import { useSprung } from '../motion/useSprung'
import { Label } from '../texts/Label'
import { buttonKinds } from './buttonLook'
import { SpringWrapper } from './SpringWrapper'

type Props = {
  value: boolean
  onValueChange: (value: boolean) => void
  /** What it switches, for a screen reader. */
  label: string
  disabled?: boolean
  /** Stands below it and switches as well. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

export function Switch({ value, onValueChange, label, disabled, children, style }: Props) {
  return (
    <SpringWrapper
      role="switch"
      label={label}
      checked={value}
      disabled={disabled}
      disableAnimation
      onPress={() => onValueChange(!value)}
      myStyle={style}
    >
      <Track value={value} on={disabled ? buttonKinds.grey : '#5fd052'} />
      {children}
    </SpringWrapper>
  )
}

function Track({ value, on }: { value: boolean; on: string }) {
  const { u } = useLayout()
  const place = useSprung(value, 8)
  const track: ViewStyle = {
    width: 8.4 * u,
    height: 4.6 * u,
    borderRadius: 9 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: value ? on : '#7f88b8',
    justifyContent: 'center',
  }
  const knob: ViewStyle = { width: 3.8 * u, height: 3.8 * u, borderRadius: 9 * u, backgroundColor: look.white }
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, 3.8 * u] })
  return (
    <View style={track}>
      <Animated.View style={[knob, { transform: [{ translateX }] }]} />
    </View>
  )
}

type SwitchComponentProps = {
  value: boolean
  /** Called without a value by a tap on the row. */
  onValueChange: () => void
  leftTitle: string
  rightTitle: string
  /** What it switches, for a screen reader, where the titles don't say it. */
  label?: string
  /** What was switched on is on its way. */
  isBusy?: boolean
  style?: StyleProp<ViewStyle>
  scale?: number
}

/** Two titles with a switch between them: the one that is on is white. */
export function SwitchComponent({ value, onValueChange, leftTitle, rightTitle, style, scale = 1, ...more }: SwitchComponentProps) {
  const { u } = useLayout()
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1.2 * u,
    paddingHorizontal: 1.6 * u,
    height: 8 * u,
    borderRadius: 9 * u,
    borderWidth: 0.45 * u,
    borderColor: look.ink,
    backgroundColor: look.pill,
    transform: [{ scale }],
  }
  const title = (text: string, on: boolean) => (
    <Label size={3.2} weight={800} color={on ? look.white : 'rgb(193, 191, 191)'} lines={1}>
      {text}
    </Label>
  )
  return (
    <SpringWrapper
      role="switch"
      checked={value}
      label={more.label ?? `${leftTitle} / ${rightTitle}`}
      disableAnimation
      onPress={onValueChange}
      myStyle={[row, style]}
    >
      {title(leftTitle, !value)}
      {more.isBusy ? (
        <View style={{ width: 8.4 * u, alignItems: 'center' }}>
          <Spinner size={4.6} />
        </View>
      ) : (
        <Track value={value} on="#7f88b8" />
      )}
      {title(rightTitle, value)}
    </SpringWrapper>
  )
}
