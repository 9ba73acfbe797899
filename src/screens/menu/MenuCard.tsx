import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Button, type ButtonKind, Label, look, Picture, Pulse } from '../../kit'
import { shadowBelow } from '../../platform/text'
import { FallingLock, LevelLock } from './LevelLock'
import { useMenuRoom } from './useMenuRoom'

type Props = {
  title: string
  text: string
  picture: PictureName
  onPress: () => void
  kind?: ButtonKind
  /** A line along its foot. */
  foot?: ReactNode
  badge?: ReactNode
  finger?: ReactNode
  /** Opens with a beast of this level. */
  lockedUntil?: number | false
  /** Has just opened, with a beast of this level: its lock falls. */
  opensAt?: number | false
  style: ViewStyle
}

/** Behind the open ones. */
const LOCKED = '#4f68a8'

/** A large button with a picture: the way to a whole part of the game. */
export function MenuCard({ title, text, picture, onPress, kind = 'deepBlue', foot, badge, finger, lockedUntil, opensAt, style }: Props) {
  const { u, card } = useMenuRoom()
  const room: ViewStyle = {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0.5 * u,
    paddingHorizontal: 1.2 * u,
    // Below the lock.
    paddingTop: lockedUntil ? 3.6 * u : 0,
  }
  return (
    <Button
      kind={kind}
      color={lockedUntil ? LOCKED : undefined}
      onPress={onPress}
      customText={
        <>
          {!!lockedUntil && <LevelLock level={lockedUntil} isNext />}
          {!!opensAt && <FallingLock level={opensAt} height={card.height} />}
          <View style={room}>
            <Pulse active={!!opensAt} times={3} growsTo={1.25}>
              <Picture name={picture} size={card.height * (lockedUntil ? 0.34 : 0.4)} style={!!lockedUntil && { opacity: 0.5 }} />
            </Pulse>
            <Label size={4.3} outline align="center" lines={1}>
              {title}
            </Label>
            <Label size={2.95} align="center" lines={2} style={shadowBelow(0.2 * u, '#1c3d7a')}>
              {text}
            </Label>
          </View>
          {foot && <View style={{ alignSelf: 'stretch', backgroundColor: look.pill, padding: 0.8 * u, minHeight: 5 * u }}>{foot}</View>}
        </>
      }
      badge={badge}
      finger={finger}
      style={{ flexDirection: 'column', alignItems: 'stretch', gap: 0, borderRadius: 3.4 * u, paddingHorizontal: 0, ...style }}
    />
  )
}
