import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { type ButtonKind, Label, look, Picture, Pulse, SpringWrapper, useLayout } from '../../kit'
import { Highlight } from '../../kit/buttons/Button'
import { buttonFace, buttonKinds } from '../../kit/buttons/buttonLook'
import { useDrawn } from '../../kit/motion/useDrawn'
import { asOne } from '../../platform/asOne'
import { LevelLock } from './LevelLock'

type Props = {
  title: string
  text: string
  picture: PictureName
  /** The place behind the door. */
  scene?: PictureName
  /** Who waits there. */
  actor?: ReactNode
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

/** A wide button for one of the online modes: a window to its place, then its name. */
export function OnlineTile(props: Props) {
  const { title, text, picture, scene, actor, lockedUntil, opensNext, foot, framed } = props
  const { u } = useLayout()
  const isDrawn = useDrawn()
  const isPale = !!lockedUntil && !opensNext
  const ink = isPale ? look.ink : look.white
  const icon = <Picture name={picture} size={11.4 * u} style={{ flexShrink: 0, marginVertical: -1.5 * u }} />
  const face: ViewStyle = {
    ...buttonFace(isPale ? LOCKED : buttonKinds[props.kind], u),
    flexGrow: 1,
    flexDirection: 'row',
    borderRadius: 3 * u,
  }
  const pane: ViewStyle = {
    width: 34 * u,
    borderRightWidth: 0.5 * u,
    borderColor: look.ink,
    borderTopLeftRadius: 2.4 * u,
    borderBottomLeftRadius: 2.4 * u,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: look.tabEdge,
  }
  const words: ViewStyle = { flex: 1, minWidth: 0, justifyContent: 'center', alignItems: framed ? 'center' : 'flex-start' }
  return (
    <Pulse active={!!props.beats} times={1} growsTo={1.04} style={{ flex: 1 }}>
      <SpringWrapper onPress={props.onPress} disabled={props.disabled} toValue={0.94} myStyle={face}>
        {!!scene && (
          <View style={pane}>
            {isDrawn && (
              <>
                <Picture name={scene} fit="cover" style={StyleSheet.absoluteFill} />
                <View style={{ marginRight: 6 * u, marginBottom: 0.4 * u }}>{actor}</View>
              </>
            )}
            {isPale && <View style={[StyleSheet.absoluteFill, { backgroundColor: LOCKED, opacity: 0.72 }]} />}
          </View>
        )}
        {!scene && <Highlight />}
        <View style={{ flex: 1, minWidth: 0 }}>
          <View
            style={{
              flex: 1,
              flexDirection: 'row',
              alignItems: 'center',
              gap: 1.4 * u,
              marginLeft: scene ? -7 * u : 2 * u,
              paddingRight: 1.6 * u,
              paddingTop: lockedUntil ? 3.4 * u : 0,
            }}
          >
            {icon}
            <View style={words}>
              <Label size={4.4} weight={900} color={ink} outline={!isPale} lines={1}>
                {title}
              </Label>
              <Label size="label" weight={800} color={ink} outline={!isPale} lines={2} align={framed ? 'center' : 'left'}>
                {text}
              </Label>
            </View>
            {framed && icon}
          </View>
          {foot && (
            <View
              {...asOne}
              // Below a lock there is less room.
              style={[
                { backgroundColor: look.pill, marginBottom: (lockedUntil ? 0.4 : 0.9) * u },
                lockedUntil ? { opacity: 0.45 } : { paddingVertical: 0.3 * u },
              ]}
            >
              {foot}
            </View>
          )}
        </View>
        {!!lockedUntil && <LevelLock level={lockedUntil} isNext={opensNext} style={scene ? { right: 4 * u } : undefined} />}
        {props.finger}
        {props.badge}
      </SpringWrapper>
    </Pulse>
  )
}
