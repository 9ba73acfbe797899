import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type ButtonKind, Label, look, Picture, Pulse, SpringWrapper, useLayout } from '../../kit'
import { Highlight } from '../../kit/buttons/Button'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { LevelLock } from './LevelLock'

type Props = {
  title: string
  text: string
  picture: PictureName
  kind: ButtonKind
  onPress: () => void
  /** The level that opens it, while it isn't open. */
  lockedUntil?: number | false
  /** The first of the locked ones keeps its colour. */
  opensNext?: boolean
  disabled?: boolean
  /** A line along its foot. */
  foot?: ReactNode
  badge?: ReactNode
  finger?: ReactNode
  /** Beats once when it appears. */
  beats?: boolean
  /** The picture on both sides. */
  framed?: boolean
}

const LOCKED = '#bccdf4'

/** A wide button for one of the online modes. */
export function OnlineTile(props: Props) {
  const { title, text, picture, lockedUntil, opensNext, foot, framed } = props
  const { u } = useLayout()
  const isPale = !!lockedUntil && !opensNext
  const ink = isPale ? look.ink : look.white
  const icon = <Picture name={picture} size={(12.5 - (foot ? 2 : 0) - (lockedUntil ? 2 : 0)) * u} style={{ flexShrink: 0 }} />
  const face: ViewStyle = {
    ...buttonFace(isPale ? LOCKED : buttonKinds[props.kind], u),
    flexGrow: 1,
    paddingBottom: 1.1 * u,
    borderRadius: 3 * u,
  }
  const row: ViewStyle = {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1.6 * u,
    paddingHorizontal: 2 * u,
    paddingTop: lockedUntil ? 3.6 * u : 0,
  }
  return (
    <Pulse active={!!props.beats} times={1} growsTo={1.04} style={{ flex: 1 }}>
      <SpringWrapper onPress={props.onPress} disabled={props.disabled} toValue={0.94} label={title} myStyle={face}>
        <Highlight />
        <View style={row}>
          {icon}
          <View style={{ flexShrink: 1, minWidth: 0, alignItems: 'center' }}>
            <Label size={4.3} weight={900} color={ink} outline={!isPale} lines={1} align="center">
              {title}
            </Label>
            <Label size="label" weight={800} color={ink} outline={!isPale} lines={1} align="center">
              {text}
            </Label>
          </View>
          {framed && icon}
        </View>
        {foot && <View style={{ backgroundColor: look.pill, paddingVertical: 0.4 * u }}>{foot}</View>}
        {!!lockedUntil && <LevelLock level={lockedUntil} isNext={opensNext} />}
        {props.finger}
        {props.badge}
      </SpringWrapper>
    </Pulse>
  )
}
