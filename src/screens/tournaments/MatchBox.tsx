import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Beast, Label, look, Picture, useLayout } from '../../kit'
import { RowButton } from '../../kit/buttons/RowButton'
import { Flag } from '../../kit/pictures/CourseFlag'
import type { BracketMatch } from '../../rules/contests/tournamentRecords'
import { isSamePlayer } from '../../rules/social/userNames'

export type Side = 'a' | 'b'
const sides: readonly Side[] = ['a', 'b']

export type MatchProps = {
  username?: string
  /** Wins that decide a match. */
  needed: number
  showFlags?: boolean
  /** A hand shows the player what to press. */
  pointsAtOwn?: boolean
  onPressName: (match: BracketMatch, side: Side, round: number) => void
  onPressInfo: (match: BracketMatch) => void
}

type Props = MatchProps & {
  match: BracketMatch
  round: number
  /** The round is played now: attacks are left. */
  isRunning: boolean
  /** Its winner has won everything. */
  isFinal: boolean
  height: number
}

export const isOwnMatch = ({ username_a, username_b }: BracketMatch, username?: string): boolean =>
  isSamePlayer(username_a, username) || isSamePlayer(username_b, username)
export const isDecided = ({ wins_a, wins_b }: BracketMatch, needed: number): boolean => Math.max(wins_a, wins_b) >= needed

/** Two players, one above the other, and the way to their battles. */
export function MatchBox({ match, round, isRunning, isFinal, height, username, needed, showFlags, onPressName, onPressInfo }: Props) {
  const { u } = useLayout()
  const own = isOwnMatch(match, username)
  const decided = isDecided(match, needed)
  const isFull = !!match.username_a && !!match.username_b
  const box: ViewStyle = {
    height,
    flexDirection: 'row',
    borderRadius: 1.8 * u,
    borderWidth: (own ? 0.75 : 0.3) * u,
    borderColor: own ? look.yellow : look.ink,
    backgroundColor: own ? '#1c4fc6' : look.deepBlue,
    overflow: 'hidden',
  }
  const info: ViewStyle = {
    width: 6.4 * u,
    alignItems: 'center',
    justifyContent: 'center',
  }
  const disc: ViewStyle = {
    width: 4.6 * u,
    height: 4.6 * u,
    borderRadius: 4 * u,
    borderWidth: 0.4 * u,
    borderColor: look.ink,
    backgroundColor: decided ? '#43ad3b' : look.pill,
    alignItems: 'center',
    justifyContent: 'center',
  }
  return (
    <View style={box}>
      <View style={styles.sides}>
        {sides.map(side => (
          <Player
            key={side}
            match={match}
            side={side}
            isBeaten={decided && match[`wins_${side}`] < needed}
            hasWon={match[`wins_${side}`] >= needed}
            attacks={isRunning ? match[`attacks_${side}`] : undefined}
            isChampion={isFinal && match[`wins_${side}`] >= needed}
            showFlags={showFlags}
            onPress={() => onPressName(match, side, round)}
          />
        ))}
        <View style={[styles.divider, { height: Math.max(1, 0.25 * u) }]} />
      </View>
      {isFull && (
        <RowButton onPress={() => onPressInfo(match)} label="Results" style={info}>
          <View style={disc}>
            <Label size={2.9} weight={900} verbatim>
              {'i'}
            </Label>
          </View>
        </RowButton>
      )}
    </View>
  )
}

type PlayerProps = {
  match: BracketMatch
  side: Side
  isBeaten: boolean
  hasWon: boolean
  isChampion: boolean
  attacks?: number
  showFlags?: boolean
  onPress: () => void
}

function Player({ match, side, isBeaten, hasWon, isChampion, attacks, showFlags, onPress }: PlayerProps) {
  const { u } = useLayout()
  const username = match[`username_${side}`]
  if (!username) return <View style={styles.player} />
  const beast = match[`beast_${side}`]
  const flag = match[`flag_${side}`]
  const name = match[`nickname_${side}`] || username
  return (
    <RowButton
      onPress={onPress}
      style={[styles.player, hasWon && styles.winner, { gap: 0.9 * u, paddingHorizontal: 1.2 * u, opacity: isBeaten ? 0.72 : 1 }]}
    >
      {!!beast && <Beast beast={beast} type="faceProfile" size={5.4 * u} />}
      <View style={[styles.name, { gap: 0.8 * u }]}>
        <Label size={3.2} weight={hasWon ? 900 : 800} lines={1} verbatim>
          {attacks ? `${name} (${attacks})` : name}
        </Label>
        {showFlags && !!flag && <Flag icon={flag} height={2.8} />}
        {isChampion && <Picture name="icons/trophy" size={4 * u} />}
      </View>
      <Label size={3.6} weight={900} color={hasWon ? look.gold : look.white}>
        {match[`wins_${side}`]}
      </Label>
    </RowButton>
  )
}

const styles = StyleSheet.create({
  sides: { flex: 1, minWidth: 0 },
  player: { flex: 1, minHeight: 0, flexDirection: 'row', alignItems: 'center' },
  // The way to the final is lit.
  winner: { backgroundColor: 'rgba(130,165,255,.24)' },
  name: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  divider: { position: 'absolute', left: 0, right: 0, top: '50%', backgroundColor: 'rgba(160,190,255,.35)', pointerEvents: 'none' },
})
