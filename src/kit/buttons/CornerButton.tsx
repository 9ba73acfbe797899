import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useLayout } from '../layout'
import { Sign, type SignName } from '../pictures/Sign'
import { Label } from '../texts/Label'
import { Highlight } from './Button'
import { type ButtonKind, buttonFace, buttonKinds, inkOf, roundFace } from './buttonLook'
import { SpringWrapper } from './SpringWrapper'

const names: Partial<Record<SignName | '?', string>> = { back: 'Back', menu: 'Menu', pause: 'Pause', cross: 'Close', '?': 'Help' }

type Props = {
  sign: SignName | '?'
  onPress: () => void
  side?: 'left' | 'right'
  /** What a screen reader says; back, menu, pause, close and help are known. */
  label?: string
  kind?: ButtonKind
  disabled?: boolean
  badge?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** Menu, back, help or pause in an upper corner: the same place and size on every screen. */
export function CornerButton({ sign, onPress, side = 'left', label = names[sign], kind = 'blue', disabled, badge, style }: Props) {
  const { u, width, height } = useLayout()
  const color = disabled ? buttonKinds.grey : buttonKinds[kind]
  const ink = inkOf(color)
  const box: ViewStyle = {
    ...buttonFace(color, u),
    position: 'absolute',
    [side]: width * 0.01,
    top: height * 0.014,
    width: width * 0.055,
    height: 9.6 * u,
    borderRadius: 2.6 * u,
    paddingBottom: 0.6 * u,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 10,
  }
  return (
    <SpringWrapper onPress={onPress} toValue={0.92} label={label} disabled={disabled} myStyle={[box, style]}>
      <Highlight />
      {sign === '?' ? (
        <Label size={6} color={ink} outline={!ink}>
          {'?'}
        </Label>
      ) : (
        <Sign name={sign} color={ink} outline={!ink} />
      )}
      {badge}
    </SpringWrapper>
  )
}

/** The round red cross that closes a frame. */
export function CloseButton({ onPress, size = 9.6, style }: { onPress: () => void; size?: number; style?: StyleProp<ViewStyle> }) {
  const { u } = useLayout()
  return (
    <SpringWrapper onPress={onPress} label="Close" myStyle={[roundFace('red', size, u), style]}>
      <Sign name="cross" size={size * 0.62} />
    </SpringWrapper>
  )
}
