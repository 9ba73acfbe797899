import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Pulse, type ScreenLayout, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import type { League } from '../../requests/league'
import { kindOf } from '../../rules/beasts/beastNames'
import { getNextAttack, getTotalPoints, getUserRewards } from '../../rules/contests/league'
import { getUserRankWithSuffix } from '../../rules/contests/places'
import type { ArenaRankReward } from '../../rules/rewards/rewardRecords'
import { Collected, RoundClock, rewardPicture, rewardText } from '../shared/contestParts'
import { OtherPrizes, PrizeSteps, prizesOf } from '../shared/PrizePodium'
import { useCollecting } from '../shared/useCollecting'

/** Where the window isn't wide, the prizes need two lines, and there is room for them. */
const isNarrow = ({ u, height }: ScreenLayout) => height > 105 * u
/** In u. */
export const headerHeight = (layout: ScreenLayout) => (isNarrow(layout) ? 35 : 24)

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
  const layout = useLayout()
  const { u } = layout
  const narrow = isNarrow(layout)
  const { members, own, bosses, fighting, rewards, until } = league
  const { number: place, string: rank = '' } = getUserRankWithSuffix(members, username)
  // Who has joined and beaten nobody stands in the table, but wins nothing.
  const reward = own && getTotalPoints(own) > 0 ? getUserRewards(rank, rewards) : undefined
  const next = own ? getNextAttack(own)?.index : 0

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each loaded League.
  useEffect(() => {
    if (!fighting && (!own || !reward || leagueRewardCollected)) setCustom('animateTheLeague', false)
  }, [until])

  const boss = kindOf(bosses[next ?? 0]?.name) ?? 'wolf'
  const countdown = (title: string) => (
    <Panel kind="navy" style={[styles.clock, { gap: u, paddingHorizontal: 1.2 * u }]}>
      <Label size={3} weight={900} align="center" lines={2} style={{ maxWidth: 17 * u }}>
        {title}
      </Label>
      <RoundClock key={until} until={until} size={3.6} onEnd={load} />
    </Panel>
  )
  if (!own && !fighting) {
    return (
      <Boxes>
        <Arena width="100%">
          <StandingBeast beast={curBeast.img} size={24 * u} reverse />
          <View style={styles.middle}>{countdown('Until Next Next Event')}</View>
        </Arena>
      </Boxes>
    )
  }
  const beastSize = (own ? 17 : narrow ? 23 : 20) * u
  const prizes = prizesOf(rewards)
  return (
    <Boxes>
      <Arena width={(own ? 78 : 98) * u}>
        <StandingBeast beast={curBeast.img} size={beastSize} reverse />
        <View style={[styles.middle, { gap: 0.6 * u }]}>
          {countdown(fighting ? 'Time to Attack' : 'Time Until Next Battle')}
          {fighting && !own && <MainButton text="Join League" isBusy={isJoining} showBadge="red" onPress={() => join(league)} />}
          {fighting && own && next !== undefined && (
            <MainButton text="Attack" iconFront={<Picture name="icons/swords" size={7 * u} />} onPress={() => attack(league)} />
          )}
          {!fighting && reward && !leagueRewardCollected && <Collect place={place} reward={reward} />}
        </View>
        {fighting && next !== undefined && <StandingBeast beast={boss} size={beastSize} />}
      </Arena>
      {own && (
        <Standing username={username} rank={rank} total={fighting ? getTotalPoints(own) : undefined}>
          {!fighting && reward && <Won reward={reward} isCollected={leagueRewardCollected} />}
        </Standing>
      )}
      <View style={[styles.rewards, { gap: narrow ? 0 : u, paddingHorizontal: 1.4 * u }, narrow && styles.below]}>
        <View style={[styles.steps, { flex: narrow ? 1 : 1.6 }]}>
          <Label size={3.5} weight={900} color={look.gold} style={{ position: 'absolute', left: 0, top: 0.8 * u }}>
            Rewards
          </Label>
          <PrizeSteps prizes={prizes} own={reward?.name} size={8} textSize={own && !narrow ? 2.8 : 3.3} />
        </View>
        <View style={narrow ? { paddingVertical: 0.4 * u } : styles.others}>
          <OtherPrizes prizes={prizes} own={reward?.name} columns={narrow ? 2 : 1} />
        </View>
      </View>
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
        textStyle={{ fontSize: (text.length > 11 ? 4.2 : 5) * u }}
        sound="click"
        disabled={isBusy}
        style={{ width: (text.length > 6 ? 41 : 38) * u, minHeight: 10.8 * u }}
        {...button}
      />
    </Pulse>
  )
}

type StandingProps = { username: string; rank: string /** While the bosses can be fought. */; total?: number; children: ReactNode }

function Standing({ username, rank, total, children }: StandingProps) {
  const { u } = useLayout()
  return (
    <View style={[styles.middle, { width: 24.4 * u, gap: 0.4 * u, paddingHorizontal: 0.4 * u, backgroundColor: look.pill }]}>
      {total !== undefined && (
        <Label size={2.6} color={look.mist}>
          Username
        </Label>
      )}
      <Label size={3.3} weight={900} align="center" lines={1} verbatim>
        {username}
      </Label>
      {total === undefined ? (
        <Label size={4.4} weight={900} color={look.gold}>
          {rank}
        </Label>
      ) : (
        <View style={{ flexDirection: 'row', gap: 1.6 * u }}>
          <Figure title="Rank" value={rank} />
          <Figure title="Total" value={total.toFixed(1)} />
        </View>
      )}
      {children}
    </View>
  )
}

/** What the place has brought. */
function Won({ reward, isCollected }: { reward: ArenaRankReward; isCollected: boolean }) {
  const { u } = useLayout()
  const collar = reward.collar === 'none' ? undefined : reward.collar
  return (
    <>
      <View style={[styles.clock, { gap: 0.6 * u }]}>
        <Picture name={rewardPicture(reward)} size={5.4 * u} />
        {!collar && (
          <Label size={3} weight={900} lines={1}>
            {rewardText(reward)}
          </Label>
        )}
      </View>
      {isCollected && <Collected />}
      {collar && !isCollected && (
        <Label size={3} weight={900} align="center" lines={1}>
          {collar.name}
        </Label>
      )}
    </>
  )
}

function Collect({ place, reward }: { place?: number; reward: ArenaRankReward }) {
  const { isCollecting, collect } = useCollecting('theLeague')
  return <MainButton text="Collect Rewards" isBusy={isCollecting} showBadge="red" onPress={() => collect(reward, place)} />
}

function Figure({ title, value }: { title: string; value: string }) {
  return (
    <View style={{ alignItems: 'center' }}>
      <Label size={2.6} color={look.mist}>
        {title}
      </Label>
      <Label size={4} weight={900} color={look.gold} lines={1}>
        {value}
      </Label>
    </View>
  )
}

function Boxes({ children }: { children: ReactNode }) {
  const layout = useLayout()
  const { u } = layout
  const row: ViewStyle = {
    height: headerHeight(layout) * u,
    flexDirection: 'row',
    borderRadius: 2.6 * u,
    borderWidth: 0.55 * u,
    borderColor: look.ink,
    backgroundColor: look.navy,
    overflow: 'hidden',
  }
  return <View style={row}>{children}</View>
}

/** The player's beast faces the next boss. */
function Arena({ children, width }: { children: ReactNode; width: ViewStyle['width'] }) {
  const { u } = useLayout()
  return (
    <View style={[styles.arena, { width, paddingBottom: u }]}>
      <Picture name="arena" fit="cover" style={StyleSheet.absoluteFill} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  arena: { flexShrink: 0, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', overflow: 'hidden' },
  clock: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  middle: { alignItems: 'center', justifyContent: 'center', alignSelf: 'stretch' },
  rewards: { flex: 1, minWidth: 0, flexDirection: 'row' },
  below: { flexDirection: 'column' },
  steps: { minWidth: 0, alignSelf: 'stretch', justifyContent: 'flex-end' },
  others: { flex: 1, minWidth: 0, justifyContent: 'center' },
})
