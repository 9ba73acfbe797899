import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Picture, Pulse, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import type { League } from '../../requests/league'
import { kindOf } from '../../rules/beasts/beastNames'
import { getNextAttack, getTotalPoints, getUserRewards } from '../../rules/contests/league'
import { getUserRankWithSuffix } from '../../rules/contests/places'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import type { ArenaRankReward } from '../../rules/rewards/rewardRecords'
import { Collected, RewardLine, RoundClock, rewardText } from '../shared/contestParts'
import { useCollecting } from '../shared/useCollecting'

/** Under the title of the rewards; the others stand beside them. */
const FIRST = 3
/** In u. */
export const HEADER_HEIGHT = 20

const fromGame = props('username', 'curBeast', 'leagueRewardCollected', 'setCustom')
type Given = {
  league: League
  isJoining: boolean
  load: () => void
  join: (league: League) => void
  attack: (league: League) => void
}

/** Where the player stands in the League, how long it lasts, and what is to be done now. */
export const LeagueHeader = withGame(fromGame, ({ league, load, ...given }: Props<typeof fromGame> & Given) => {
  const { username, curBeast, leagueRewardCollected, setCustom, isJoining, join, attack } = given
  const { u } = useLayout()
  const { members, own, bosses, fighting, rewards, until } = league
  const { number: place, string: rank = '' } = getUserRankWithSuffix(members, username)
  const reward = getUserRewards(rank, rewards)
  const next = own ? getNextAttack(own)?.index : 0

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each loaded League.
  useEffect(() => {
    if (!fighting && (!own || !reward || leagueRewardCollected)) setCustom('animateTheLeague', false)
  }, [until])

  const line = (row: ArenaRankReward) => <RewardLine key={row.name} row={row} isOwn={row === reward} height={4.2} size={2.8} />
  const boss = kindOf(bosses[next ?? 0]?.name) ?? 'wolf'
  const countdown = (title: string) => (
    <>
      <Label size={3.1} weight={900} align="center" lines={2} style={{ maxWidth: 27 * u }}>
        {title}
      </Label>
      <RoundClock key={until} until={until} onEnd={load} />
    </>
  )
  if (!own && !fighting) {
    return (
      <Boxes>
        <Box>{countdown('Until Next Next Event')}</Box>
      </Boxes>
    )
  }
  return (
    <Boxes>
      {fighting ? (
        <Box isRow>
          <View
            style={[
              StyleSheet.absoluteFill,
              styles.cut,
              { borderRightWidth: 0.55 * u, borderColor: look.ink, borderTopLeftRadius: 2 * u, borderBottomLeftRadius: 2 * u },
            ]}
          >
            <Picture name="arena" fit="cover" style={StyleSheet.absoluteFill} />
          </View>
          {(!own || next === undefined) && <StandingBeast beast={next === undefined ? curBeast.img : boss} size={17 * u} reverse />}
          {own && <View style={styles.middle}>{countdown('Time to Attack')}</View>}
          {!own && <MainButton text="Join League" isBusy={isJoining} showBadge="red" onPress={() => join(league)} />}
          {own && next !== undefined && (
            <MainButton text="Attack" iconFront={<Beast beast={boss} type="face" size={7 * u} reverse />} onPress={() => attack(league)} />
          )}
        </Box>
      ) : (
        <Won username={username} rank={rank} place={place} reward={reward} isCollected={leagueRewardCollected} />
      )}
      <Box>
        {fighting && own ? (
          <Standing username={username} rank={rank} total={getTotalPoints(own)} />
        ) : (
          countdown(fighting ? 'Time to Attack' : 'Time Until Next Battle')
        )}
      </Box>
      <Box fills style={{ flexDirection: 'row', alignItems: 'stretch', gap: 0.6 * u, paddingHorizontal: u, paddingVertical: u }}>
        <View style={[styles.column, { flex: 1.35 }]}>
          <Label size={3.5} weight={900} color={look.gold} style={{ paddingHorizontal: 1.2 * u }}>
            Rewards
          </Label>
          {rewards.slice(0, FIRST).map(line)}
        </View>
        <View style={styles.column}>{rewards.slice(FIRST).map(line)}</View>
      </Box>
    </Boxes>
  )
})

type ButtonProps = { text: string; iconFront?: ReactNode; isBusy?: boolean; showBadge?: 'red'; onPress: () => void }

/** The one thing to do now. */
function MainButton({ text, isBusy = false, ...button }: ButtonProps) {
  const { u } = useLayout()
  return (
    <Pulse active={!isBusy} growsTo={1.03}>
      <Button
        kind="green"
        size="big"
        text={isBusy ? 'Loading' : text}
        textStyle={{ fontSize: (text.length > 11 ? 3.6 : text.length > 8 ? 4 : 5) * u }}
        sound="click"
        disabled={isBusy}
        style={{ width: (text.length > 11 ? 26 : 30) * u, height: 11.5 * u }}
        {...button}
      />
    </Pulse>
  )
}

function Standing({ username, rank, total }: { username: string; rank: string; total: number }) {
  const { u } = useLayout()
  return (
    <>
      <Label size={2.6} color={look.mist}>
        Username
      </Label>
      <Label size={3.3} weight={900} lines={1} verbatim style={{ maxWidth: 30 * u }}>
        {username}
      </Label>
      <View style={{ flexDirection: 'row', gap: 4 * u }}>
        <Figure title="Rank" value={rank} />
        <Figure title="Total" value={total.toFixed(1)} />
      </View>
    </>
  )
}

type WonProps = { username: string; rank: string; place?: number; reward?: ArenaRankReward; isCollected: boolean }

/** What the place has brought, to be collected once. */
function Won({ username, rank, place, reward, isCollected }: WonProps) {
  const { u } = useLayout()
  const { isCollecting, collect } = useCollecting('theLeague')
  const collar = reward?.collar === 'none' ? undefined : reward?.collar
  return (
    <Box isRow>
      <View style={{ flexShrink: 1, alignItems: 'center', gap: 0.6 * u }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.2 * u }}>
          <Label size={3} weight={900} lines={1} verbatim style={{ flexShrink: 1, maxWidth: 28 * u }}>
            {username}
          </Label>
          <Label size={4.4} weight={900} color={look.gold}>
            {rank}
          </Label>
        </View>
        {reward && (
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
            <Picture name={getTypeSources(reward.type, collar)} size={6 * u} />
            {!(collar && isCollected) && (
              <Label size={3.6} weight={900} lines={1}>
                {rewardText(reward)}
              </Label>
            )}
          </View>
        )}
      </View>
      {reward && isCollected && <Collected />}
      {reward && !isCollected && (
        <MainButton text="Collect Rewards" isBusy={isCollecting} showBadge="red" onPress={() => collect(reward, place)} />
      )}
    </Box>
  )
}

function Figure({ title, value }: { title: string; value: string }) {
  return (
    <View style={{ alignItems: 'center' }}>
      <Label size={2.6} color={look.mist}>
        {title}
      </Label>
      <Label size={4.4} weight={900} color={look.gold} lines={1}>
        {value}
      </Label>
    </View>
  )
}

function Boxes({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  const row: ViewStyle = {
    height: HEADER_HEIGHT * u,
    flexDirection: 'row',
    justifyContent: 'center',
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.navy,
    boxShadow: `inset 0 ${0.45 * u}px 0 #4a53a8`,
  }
  return <View style={row}>{children}</View>
}

type BoxProps = { children: ReactNode; fills?: boolean; isRow?: boolean; style?: ViewStyle }

function Box({ children, fills, isRow, style }: BoxProps) {
  const { u } = useLayout()
  const box: ViewStyle = {
    ...(fills ? { flex: 1 } : { flexShrink: 0, maxWidth: '44%' }),
    minWidth: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 1.6 * u,
  }
  return <View style={[box, isRow ? { flexDirection: 'row', gap: 1.4 * u } : { gap: 0.2 * u }, style]}>{children}</View>
}

const styles = StyleSheet.create({
  cut: { overflow: 'hidden' },
  middle: { alignItems: 'center' },
  column: { flex: 1, minWidth: 0, justifyContent: 'space-between' },
})
