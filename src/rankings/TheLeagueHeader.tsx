/*
 * Picks one of four layouts for the top of the League screen from two facts: whether the player
 * has an own entry and whether a fight is on. The player's place is looked up in the members, the
 * place selects the reward, and the reward decides whether collecting is due. Small render helpers
 * close over these values, so the layouts share one countdown, one button and one list of prizes.
 * When a countdown ends it asks the parent to reload, and the new League then runs through the
 * same choices.
 */
import { type ReactNode, useEffect } from 'react'
import { View, type ViewStyle } from 'react-native'
import { type Props, props, withGame } from '../app/withGame'
import { StandingBeast } from '../beasts/StandingBeast'
import { Button, Label, look, Panel, Picture, Pulse, useLayout } from '../kit'
import { getTypeSources } from '../quests/seasonLevel'
import type { ArenaRankReward } from '../rules/records'
import { RewardLine, RoundClock, rewardText } from './contestParts'
import type { League } from './leagueApi'
import { getNextAttack, getTotalPoints, getUserRewards } from './leagueHelpers'
import { getSecondWord } from './rankingHelpers'
import { getUserRankWithSuffix } from './rankPositionHelpers'
import { useCollecting } from './useCollecting'

/** In u. */
export const HEADER_HEIGHT = 33

const fromGame = props('username', 'leagueRewardCollected', 'setCustom')
/**
 * Passed in by the parent. All but the League itself is gathered into `moves` below.
 */
type Given = {
  league: League
  isJoining: boolean
  reload: () => void
  join: (league: League) => void
  attack: (league: League) => void
}

/** Where the player stands in the League, how long it lasts, and what is to be done now. */
export const TheLeagueHeader = withGame(
  fromGame,
  ({ league, username, leagueRewardCollected, setCustom, ...moves }: Props<typeof fromGame> & Given) => {
    const { u } = useLayout()
    const { isCollecting, collect } = useCollecting('theLeague')
    const { members, own, fighting, rewards, until } = league
    // A player who isn't among the members gets no place and an empty rank. A row's own rank goes
    // before its position: the fourth row without one gives 4 and "4th".
    const { number: place, string: rank = '' } = getUserRankWithSuffix(members, username)
    const reward = getUserRewards(rank, rewards)
    // Stays false during a fight, for someone without an entry, for a rank without a reward and
    // once the reward is collected.
    const isDue = !fighting && own !== undefined && reward !== undefined && !leagueRewardCollected

    // biome-ignore lint/correctness/useExhaustiveDependencies: once for each loaded League.
    useEffect(() => {
      // The flag is left alone during a fight or while a reward waits. The hook must stay above
      // the early returns below, since hooks have to run in the same order on each render.
      if (!fighting && !isDue) setCustom('animateTheLeague', false)
    }, [until])

    // The key ties the clock to its end time: a reload that brings another `until` mounts a fresh
    // clock instead of keeping the one that has run out.
    const countdown = (title: string) => (
      <>
        <Label size={4} weight={900} align="center" lines={1}>
          {title}
        </Label>
        <RoundClock key={until} until={until} onEnd={moves.reload} />
      </>
    )
    // The font size goes by the given text, even while "Loading" is shown: "Attack" with 6
    // characters gets 6u, "Join League" with 11 gets 4.8u.
    const button = (text: string, onPress: () => void, isBusy: boolean, badge?: 'red') => (
      <Pulse active={!isBusy} growsTo={1.03}>
        <Button
          kind="green"
          size="big"
          text={isBusy ? 'Loading' : text}
          textStyle={{ fontSize: (text.length > 8 ? 4.8 : 6) * u }}
          showBadge={badge}
          sound="click"
          disabled={isBusy}
          onPress={onPress}
          style={{ width: 44 * u, height: 11.5 * u }}
        />
      </Pulse>
    )

    // Past this line a missing entry implies that a fight is on, which the branch for joining
    // relies on.
    if (!own && !fighting) return <Boxes>{[<Box key="next">{countdown('Until Next Next Event')}</Box>]}</Boxes>

    // Someone who hasn't joined is shown the first boss. With an entry, `next` can be empty; the
    // fight layout then leaves out both the attack button and the beast.
    const next = own ? getNextAttack(own) : { index: 0 }
    // A boss named "Infant Wolf" gives "wolf".
    const boss = getSecondWord(league.bosses[next?.index ?? 0]?.name)?.toLowerCase() ?? 'wolf'
    // The player's row is marked by identity, so `reward` has to be an element of `rewards`
    // itself; an equal copy would mark nothing.
    const prizes = (
      <Box key="rewards" share={1.12} style={{ alignItems: 'stretch', gap: 0, paddingHorizontal: 0.8 * u }}>
        <Label size={3.6} weight={900} color={look.gold} align="center">
          Rewards
        </Label>
        {rewards.map(row => (
          <RewardLine key={row.name} row={row} isOwn={row === reward} height={3.95} size={2.9} />
        ))}
      </Box>
    )
    if (!own) {
      return (
        <Boxes>
          <Box share={1.6} isRow>
            {button('Join League', () => moves.join(league), moves.isJoining, 'red')}
            <StandingBeast beast={boss} size={27 * u} />
          </Box>
          <Box>{countdown('Time to Attack')}</Box>
          {prizes}
        </Boxes>
      )
    }
    if (fighting) {
      return (
        <Boxes>
          <Box share={1.6} isRow>
            <View style={{ alignItems: 'center', gap: 0.8 * u }}>
              {countdown('Time to Attack')}
              {next && button('Attack', () => moves.attack(league), false)}
            </View>
            {next && <StandingBeast beast={boss} size={27 * u} />}
          </Box>
          <Box>
            <Label size={2.9} color={look.mist}>
              Username
            </Label>
            <Label size={4.4} weight={900} lines={1} verbatim>
              {username}
            </Label>
            <View style={{ flexDirection: 'row', gap: 4 * u }}>
              <Figure title="Rank" value={rank} />
              <Figure title="Total" value={getTotalPoints(own).toFixed(1)} />
            </View>
          </Box>
          {prizes}
        </Boxes>
      )
    }
    // Between fights, for a player with an entry. The reward may stay visible after collecting,
    // but the button goes as soon as `isDue` turns false.
    return (
      <Boxes>
        <Box share={1.3}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 1.4 * u }}>
            <Label size={4.2} weight={900} lines={1} verbatim style={{ flexShrink: 1 }}>
              {username}
            </Label>
            <Label size={5.6} weight={900} color={look.gold} verbatim>
              {rank}
            </Label>
          </View>
          {reward && <Won reward={reward} isCollected={leagueRewardCollected} />}
          {reward && isDue && button('Collect Rewards', () => collect(reward, place), isCollecting, 'red')}
        </Box>
        <Box>{countdown('Time Until Next Battle')}</Box>
        {prizes}
      </Boxes>
    )
  },
)

/**
 * A reward with a collar disappears once collected, while one without a collar stays on show. The
 * text "none" counts as no collar.
 */
function Won({ reward, isCollected }: { reward: ArenaRankReward; isCollected: boolean }) {
  const { u } = useLayout()
  const collar = reward.collar === 'none' ? undefined : reward.collar
  if (collar && isCollected) return null
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: u }}>
      <Picture name={getTypeSources(reward.type, collar)} size={5.6 * u} />
      <Label size={4} lines={1}>
        {rewardText(reward)}
      </Label>
    </View>
  )
}

function Figure({ title, value }: { title: string; value: string }) {
  return (
    <View style={{ alignItems: 'center' }}>
      <Label size={2.9} color={look.mist}>
        {title}
      </Label>
      <Label size={7} weight={900} lines={1} verbatim>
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

/**
 * `share` is a flex weight, so widths depend on the neighbours: with 1.6, 1 and 1.12 the first box
 * takes 1.6 / 3.72, about 43% of the free width.
 */
type BoxProps = { children: ReactNode; share?: number; isRow?: boolean; style?: ViewStyle }

function Box({ children, share = 1, isRow, style }: BoxProps) {
  const { u } = useLayout()
  const box: ViewStyle = { flex: share, minWidth: 0, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 * u }
  // The caller's style comes last and therefore wins: the prizes replace the gap, the alignment
  // and the side padding this way.
  return (
    <Panel kind="night" style={[box, isRow ? { flexDirection: 'row', justifyContent: 'space-evenly' } : { gap: 0.8 * u }, style]}>
      {children}
    </Panel>
  )
}
