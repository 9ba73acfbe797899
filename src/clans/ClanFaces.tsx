/*
 * Lines up the faces of a clan's beasts, each dropping in a little after the one before. Until the
 * members are known, a fixed row of darkened beasts stands in for them. Once they are, the row is
 * rebuilt with the player's own beast larger and drawn above its neighbours.
 */
import { useMemo } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { DropIn } from '../institution/DropIn'
import { Beast, useLayout } from '../kit'
import type { ClanMemberRow } from '../rules/clanRecords'
import { kindIn } from './clanWarHelpers'

/**
 * Counts the player's own beast, so at most six others are shown, even if the player is not among
 * the members.
 */
const SHOWN = 7
/** Who could stand here one day. */
const shadows = ['griffin', 'bear', 'unicorn', 'direwolf', 'elephant', 'lion']

type Props = { members?: readonly ClanMemberRow[]; username: string; style?: StyleProp<ViewStyle> }

/** The clan's beasts look over the edge of the page, the player's own in front. */
export function ClanFaces({ members, username, style }: Props) {
  const { u } = useLayout()
  const faces = useMemo(() => {
    // A missing list gives shadows, but an empty one gives an empty row.
    if (!members) return shadows.map(kind => ({ name: kind, kind, isOwn: false }))
    const own = members.find(member => member.username === username)
    const others = members.filter(member => member !== own).slice(0, SHOWN - 1)
    // Up to two others stand to the left of the player: six others make two, the own beast, then
    // four. With a single other, the own beast comes second.
    const middle = Math.min(2, others.length)
    const shown = [...others.slice(0, middle), ...(own ? [own] : []), ...others.slice(middle)]
    return shown.map(member => ({ name: member.username, kind: kindIn(member.beast), isOwn: member === own }))
  }, [members, username])
  return (
    <View style={[{ position: 'absolute', flexDirection: 'row', alignItems: 'flex-end', pointerEvents: 'none' }, style]}>
      {faces.map(({ name, kind, isOwn }, place) => {
        // The same size is used as the negative start of the drop, so a larger face also starts
        // from further away.
        const size = (isOwn ? 14.5 : 12) * u
        return (
          <DropIn
            key={name}
            delay={90 * place}
            from={-size}
            style={[{ marginRight: -1.2 * u, zIndex: isOwn ? 1 : 0 }, !members && { filter: 'brightness(0.3)' }]}
          >
            <Beast beast={kind} type="faceProfile" size={size} />
          </DropIn>
        )
      })}
    </View>
  )
}
