import { type ReactNode, useEffect, useState } from 'react'
import { Animated, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../assets/pictures'
import { type ButtonKind, Label, look, Picture, SpringWrapper, useLayout, useReducedMotion } from '../kit'
import { Highlight } from '../kit/Button'
import { buttonFace, buttonKinds } from '../kit/buttonLook'
import { ease, useNativeDriver } from '../kit/motion'
import { LevelLock } from './LevelLock'

type Props = {
  title: string
  text: string
  picture: PictureName
  kind: ButtonKind
  onPress: () => void
  /** The level that opens it, while it isn't open. */
  lockedUntil?: number | false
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

/** A wide button for one of the online modes. */
export function OnlineTile(props: Props) {
  const { title, text, picture, lockedUntil, foot, framed } = props
  const { u } = useLayout()
  const icon = <Picture name={picture} size={(12.5 - (foot ? 2 : 0) - (lockedUntil ? 2 : 0)) * u} style={{ flexShrink: 0 }} />
  const face: ViewStyle = {
    ...buttonFace(buttonKinds[lockedUntil ? 'grey' : props.kind], u),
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
    <Beat once={props.beats}>
      <SpringWrapper onPress={props.onPress} disabled={props.disabled} toValue={0.94} label={title} myStyle={face}>
        <Highlight />
        <View style={row}>
          {icon}
          <View style={{ flexShrink: 1, minWidth: 0, alignItems: 'center' }}>
            <Label size={4.3} outline lines={1} align="center">
              {title}
            </Label>
            <Label size="label" weight={800} outline lines={1} align="center">
              {text}
            </Label>
          </View>
          {framed && icon}
        </View>
        {foot && <View style={{ backgroundColor: look.pill, paddingVertical: 0.4 * u }}>{foot}</View>}
        {lockedUntil && <LevelLock level={lockedUntil} />}
        {props.finger}
        {props.badge}
      </SpringWrapper>
    </Beat>
  )
}

function Beat({ once = false, children }: { once?: boolean; children: ReactNode }) {
  const still = useReducedMotion()
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (!once || still) return
    const to = (toValue: number) => Animated.timing(scale, { toValue, duration: 260, easing: ease, useNativeDriver })
    const beat = Animated.sequence([Animated.delay(250), to(1.04), to(1)])
    beat.start()
    return () => beat.stop()
  }, [once, still, scale])
  return <Animated.View style={{ flex: 1, transform: [{ scale }] }}>{children}</Animated.View>
}
