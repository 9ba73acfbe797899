import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native'
import { Beast, useLayout, useReducedMotion } from '../../kit'
import { springBack, useNativeDriver } from '../../kit/motion/easing'
import { kindIn } from '../../rules/beasts/beastTexts'
import type { ClanMemberRow } from '../../rules/contests/clanRecords'

const SHOWN = 6
/** Who could stand here one day. */
const shadows = ['griffin', 'bear', 'unicorn', 'direwolf', 'elephant', 'lion']

type Props = { members?: readonly ClanMemberRow[]; username: string; style?: StyleProp<ViewStyle> }

/** The clan's beasts look over the edge of its panel, the player's own in front. */
export function ClanFaces({ members, username, style }: Props) {
  const { u } = useLayout()
  const faces = useMemo(() => {
    if (!members) return shadows.map(kind => ({ name: kind, kind, isOwn: false }))
    const own = members.find(member => member.username === username)
    const others = members.filter(member => member !== own).slice(0, SHOWN - 1)
    const middle = Math.min(2, others.length)
    const shown = [...others.slice(0, middle), ...(own ? [own] : []), ...others.slice(middle)]
    return shown.map(member => ({ name: member.username, kind: kindIn(member.beast) ?? 'wolf', isOwn: member === own }))
  }, [members, username])
  return (
    <View style={[{ position: 'absolute', flexDirection: 'row', alignItems: 'flex-end', pointerEvents: 'none' }, style]}>
      {faces.map(({ name, kind, isOwn }, place) => {
        const size = (isOwn ? 12 : 9.6) * u
        return (
          <Rise
            key={name}
            delay={90 * place}
            from={size}
            style={[{ marginRight: -1.2 * u, zIndex: isOwn ? 1 : 0 }, !members && { filter: 'brightness(0.3)' }]}
          >
            <Beast beast={kind} type="faceProfile" size={size} />
          </Rise>
        )
      })}
    </View>
  )
}

type RiseProps = { children: ReactNode; delay: number; from: number; style?: StyleProp<ViewStyle> }

/** Comes up from behind what stands in front of it. */
function Rise({ children, delay, from, style }: RiseProps) {
  const still = useReducedMotion()
  const [place] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const rising = still
      ? Animated.timing(place, { toValue: 1, duration: 250, useNativeDriver })
      : Animated.sequence([Animated.delay(delay), Animated.spring(place, { toValue: 1, ...springBack, friction: 6 })])
    rising.start()
    return () => rising.stop()
  }, [place, delay, still])
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [still ? 0 : from, 0] })
  return <Animated.View style={[style, { transform: [{ translateY }] }, still && { opacity: place }]}>{children}</Animated.View>
}
