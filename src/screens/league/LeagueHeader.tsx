import { type ReactNode, useEffect } from 'react'
import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Pulse, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import type { League } from '../../requests/league'
import { kindOf } from '../../rules/beasts/beastNames'
import { getNextAttack, getTotalPoints, getUserRewards } from '../../rules/contests/league'
import { getUserRankWithSuffix } from '../../rules/contests/places'
import { getTypeSources } from '../../rules/rewards/rewardIcons'
import type { ArenaRankReward } from '../../rules/rewards/rewardRecords'
import { Collected, RewardLine, RoundClock, rewardText } from '../shared/contestParts'
import { useCollecting } from '../shared/useCollecting'

/** In u. */
export const HEADER_HEIGHT = 33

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

  const countdown = (title: string) => (
    <>
      <Label size={4} weight={900} align="center" lines={1}>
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
        <Box share={1.6} isRow>
          <View style={{ alignItems: 'center', gap: 0.8 * u }}>
            {own && countdown('Time to Attack')}
            {!own && <MainButton text="Join League" isBusy={isJoining} showBadge="red" onPress={() => join(league)} />}
            {own && next !== undefined && <MainButton text="Attack" onPress={() => attack(league)} />}
          </View>
          <StandingBeast beast={next === undefined ? curBeast.img : (kindOf(bosses[next]?.name) ?? 'wolf')} size={27 * u} />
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
      <Box share={1.12} style={{ alignItems: 'stretch', gap: 0, paddingHorizontal: 0.8 * u }}>
        <Label size={3.6} weight={900} color={look.gold} align="center">
          Rewards
        </Label>
        {rewards.map(row => (
          <RewardLine key={row.name} row={row} isOwn={row === reward} height={3.95} size={2.9} />
        ))}
      </Box>
    </Boxes>
  )
})

type ButtonProps = { text: string; isBusy?: boolean; showBadge?: 'red'; onPress: () => void }

/** The one thing to do now. */
function MainButton({ text, isBusy = false, ...button }: ButtonProps) {
  const { u } = useLayout()
  return (
    <Pulse active={!isBusy} growsTo={1.03}>
      <Button
        kind="green"
        size="big"
        text={isBusy ? 'Loading' : text}
        textStyle={{ fontSize: (text.length > 8 ? 4.8 : 6) * u }}
        sound="click"
        disabled={isBusy}
        style={{ width: 44 * u, height: 11.5 * u }}
        {...button}
      />
    </Pulse>
  )
}

function Standing({ username, rank, total }: { username: string; rank: string; total: number }) {
  const { u } = useLayout()
  return (
    <>
      <Label size={2.9} color={look.mist}>
        Username
      </Label>
      <Label size={4.4} weight={900} lines={1} verbatim>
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
    <Box share={1.3}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.4 * u }}>
        <Label size={4.2} weight={900} lines={1} verbatim style={{ flexShrink: 1 }}>
          {username}
        </Label>
        <Label size={5.6} weight={900} color={look.gold}>
          {rank}
        </Label>
      </View>
      {reward && (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
          <Picture name={getTypeSources(reward.type, collar)} size={(isCollected ? 9 : 5.6) * u} />
          {!(collar && isCollected) && (
            <Label size={4} lines={1}>
              {rewardText(reward)}
            </Label>
          )}
        </View>
      )}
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
      <Label size={2.9} color={look.mist}>
        {title}
      </Label>
      <Label size={7} weight={900} lines={1}>
        {value}
      </Label>
    </View>
  )
}

function Boxes({ children }: { children: ReactNode }) {
  const { u, responsiveWidth } = useLayout()
  const row: ViewStyle = { height: HEADER_HEIGHT * u, flexDirection: 'row', justifyContent: 'center', gap: 1.6 * u }
  return <View style={[row, { paddingHorizontal: responsiveWidth(1.4) }]}>{children}</View>
}

type BoxProps = { children: ReactNode; share?: number; isRow?: boolean; style?: ViewStyle }

function Box({ children, share = 1, isRow, style }: BoxProps) {
  const { u } = useLayout()
  const box: ViewStyle = { flex: share, minWidth: 0, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 * u }
  return (
    <Panel kind="night" style={[box, isRow ? { flexDirection: 'row', justifyContent: 'space-evenly' } : { gap: 0.8 * u }, style]}>
      {children}
    </Panel>
  )
}
