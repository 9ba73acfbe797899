import { type ReactNode, useEffect, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import type { PictureName } from '../../assets/pictures'
import { Button, type ButtonKind, Label, look, Picture, Pulse, useReducedMotion } from '../../kit'
import { VectorAnimation } from '../../kit/pictures/VectorAnimation'
import { useOwner } from '../../platform/owner'
import { shadowBelow } from '../../platform/text'
import { FallingLock, LevelLock, LOCK_BREAKS, LOCK_FALLS } from './LevelLock'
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
  /** The level that has just opened it. */
  opensAt?: number | false
  style: ViewStyle
}

/** Confetti, when the lock falls. */
function Burst({ reach }: { reach: number }) {
  const owner = useOwner()
  const still = useReducedMotion()
  const [isOn, setOn] = useState(false)
  useEffect(() => owner.after(LOCK_BREAKS + LOCK_FALLS / 2, () => setOn(true)), [owner])
  if (!isOn || still) return null
  return (
    <View style={{ position: 'absolute', inset: -reach, pointerEvents: 'none', zIndex: 5 }}>
      <VectorAnimation name="level-up-confetti" />
    </View>
  )
}

/** Behind the open ones. */
const LOCKED = '#4f68a8'

/** A large button with a picture: the way to a whole part of the game. */
export function MenuCard({ title, text, picture, onPress, kind = 'deepBlue', foot, badge, finger, lockedUntil, opensAt, style }: Props) {
  const { u, card } = useMenuRoom()
  const room: ViewStyle = { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 0.5 * u, paddingHorizontal: 1.2 * u }
  return (
    <Button
      kind={kind}
      color={lockedUntil ? LOCKED : undefined}
      onPress={onPress}
      label={title}
      customText={
        <>
          {!!lockedUntil && <LevelLock level={lockedUntil} isNext />}
          {!!opensAt && <FallingLock level={opensAt} />}
          {!!opensAt && <Burst reach={card.height * 0.3} />}
          <View style={room}>
            <Pulse active={!!opensAt} times={3} growsTo={1.25}>
              <Picture name={picture} size={card.height * 0.4} style={!!lockedUntil && { opacity: 0.5 }} />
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
