import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Badge, Beast, Button, Label, look, Panel, Picture, Pulse, useLayout } from '../../kit'
import { LeagueBadge } from '../../kit/pictures/LeagueBadge'
import { Light } from '../../kit/pictures/Light'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { DAY, now, SECOND } from '../../rules/clock'
import { getCurrentUserMatchUp, getRound, getTournamentLabel, getTournamentPhase, type UserMatchUp } from '../../rules/contests/brackets'
import type { League, TournamentCycle, TournamentRecord } from '../../rules/contests/tournamentRecords'
import { isSamePlayer } from '../../rules/social/userNames'
import { Facts } from '../shared/contestParts'

type Props = {
  /** Of the selected tab; without an `id` it is a league's. */
  record: TournamentRecord
  cycle: TournamentCycle
  /** Players of the tournament. */
  size: number
  currentTournament?: string
  username: string
  isLoading: boolean
  /** The tournament of players that is open. */
  custom?: TournamentRecord
  hasDefenses: boolean
  attack: (match: UserMatchUp) => void
  defend: () => void
  join: () => void
  onCycleEnd: () => void
}

const trophies = { Gold: 'icons/trophy', Silver: 'icons/trophy-silver', Bronze: 'icons/trophy-bronze', Custom: 'icons/trophy' } as const
export const trophyOf = (league: League | 'Custom') => trophies[league] ?? 'icons/trophy'

/** Where the tournament stands, and what it wants from the player. */
export function TournamentOverview(props: Props) {
  const { record, custom } = props
  const { u } = useLayout()
  const isCustom = record.id === 'custom'
  return (
    <Panel kind="navy" style={[styles.panel, { padding: 1.6 * u, paddingTop: 2.4 * u, gap: 1.2 * u }]}>
      <View style={[styles.row, { gap: 1.4 * u }]}>
        <Label size={5.4} outline lines={1}>
          {isCustom ? 'Custom' : getTournamentLabel(record)}
        </Label>
        {isCustom ? <Picture name="icons/trophy" size={6.4 * u} /> : <LeagueBadge league={record.league} size={6.4 * u} />}
      </View>
      {isCustom ? <CustomFacts record={custom} /> : <LeagueFacts {...props} />}
    </Panel>
  )
}

function CustomFacts({ record }: { record?: TournamentRecord }) {
  return (
    <>
      {!!record?.tournament && (
        <Label size={4.2} weight={900} color={look.gold} lines={2} align="center" verbatim>
          {record.tournament}
        </Label>
      )}
      <Facts
        inPairs
        facts={[
          ['Users:', record?.user_count],
          ['Best Of:', record?.best_of],
          ['Admin:', record?.admin],
        ]}
      />
      <View style={styles.rest}>
        <Trophy league="Custom" />
      </View>
    </>
  )
}

function Trophy({ league }: { league: League | 'Custom' }) {
  const { u } = useLayout()
  return (
    <>
      <Light size={130 * u} color="#7f9bff" opacity={0.26} glow={50 * u} />
      <Picture name={trophyOf(league)} size={30 * u} />
    </>
  )
}

const HALF_DAY = DAY / 2
const RETRY = 10 * SECOND

function LeagueFacts(props: Props) {
  const { record, cycle, size, username, onCycleEnd } = props
  const { u } = useLayout()
  const phase = getTournamentPhase(cycle.cycle)
  const match = getCurrentUserMatchUp(record.matchups, record.users, cycle.cycle, username)
  // Joining takes two cycles.
  const end = Number(cycle.next_run) + (cycle.cycle === 0 ? (cycle.length ?? HALF_DAY) : 0)
  // The server may be a moment behind.
  const until = useMemo(() => (end > now() ? end : now() + RETRY), [end])
  return (
    <>
      <TimeLeft key={until} until={until} size={3.6} onEnd={onCycleEnd} />
      <Facts
        inPairs
        facts={[
          ['Phase:', phase],
          ['Round:', getRound(cycle.cycle)],
          ['Size:', size],
          ['Advance:', `Top ${size <= 16 ? 1 : size <= 32 ? 2 : 4}`],
        ]}
      />
      <View style={styles.rest}>
        {match.opponent ? (
          <View style={styles.row}>
            <Beast beast={match.username_beast} type="fullImage" size={14 * u} reverse />
            <Picture name="icons/swords" size={6 * u} />
            <Beast beast={match.opponent_beast} type="fullImage" size={14 * u} />
          </View>
        ) : (
          <Trophy league={record.league} />
        )}
      </View>
      <Action {...props} match={match} phase={phase} />
    </>
  )
}

type ActionProps = Props & { match: Partial<UserMatchUp>; phase: ReturnType<typeof getTournamentPhase> }

function Action({ match, phase, record, currentTournament, username, isLoading, hasDefenses, attack, defend, join }: ActionProps) {
  const { u } = useLayout()
  const hasJoined = record.users?.some(user => isSamePlayer(user.username, username)) ?? false
  const isCurrent = record.tournament === currentTournament
  const canAttack = phase === 'Attack' && !!match.attacks
  if (!match.match_id && !(phase === 'Join' && isCurrent && !hasJoined)) return null
  const text = canAttack ? `Attack (${match.attacks})` : hasDefenses ? 'Defend' : phase === 'Join' && isCurrent ? 'Join' : undefined
  const press = () => {
    if (canAttack) attack(match as UserMatchUp)
    else if (hasDefenses) defend()
    else join()
  }
  return (
    <View style={[styles.lines, { gap: u }]}>
      {hasJoined && phase !== 'Join' && !!match.opponent && (
        <Label size={3.4} weight={900} align="center" lines={1}>
          {`Vs. ${match.opponent}`}
        </Label>
      )}
      {text && (
        <Pulse>
          <Button text={text} kind="green" size="big" loading={isLoading} badge={<Badge />} onPress={press} />
        </Pulse>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  lines: { alignSelf: 'stretch' },
  // Its light shines behind what stands above it.
  rest: { zIndex: -1, flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'center' },
})
