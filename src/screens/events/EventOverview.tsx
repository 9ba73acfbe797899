import { type ReactNode, useContext, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Beast, Button, Label, look, Panel, Picture, Spinner, SwitchComponent, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Dot } from '../../kit/buttons/Button'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useOwner } from '../../platform/owner'
import { now } from '../../rules/clock'
import { checkIfChallengesPending, getGoLocation } from '../../rules/contests/events'
import { getPosition } from '../../rules/contests/places'
import type { EventRewardEntry, EventRow } from '../../rules/contests/rankingRecords'
import { parseList } from '../../rules/json'
import { getImageSource } from '../../rules/rewards/rewardIcons'
import type { ScreenAlias, ScreenKey } from '../../rules/screenKeys'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import { OtherPrizes, PrizeSteps } from '../shared/PrizePodium'
import { isPaid, placeOf } from './eventColumns'

const fromGame = props(
  'username',
  'curBeast',
  'weeklyEvent',
  'previousWeeklyEvent',
  'monthlyEvent',
  'previousMonthlyEvent',
  'previousWeeklyEventRewardCollected',
  'previousMonthlyEventRewardCollected',
  'evenArenaDefenses',
  'evenArenaAttacks',
  'weeklyEventsAchievements',
  'weeklyEventsAchievementsArray',
  'setScreen',
  'showModal',
  'setCustom',
)
type Own = {
  isMonthly: boolean
  /** The player's place in the event. */
  place: number
  /** The final ranking of the event before. */
  previous?: readonly EventRow[]
  showChallenges: boolean
  toggleChallenges: () => void
}

/** The event itself: how long it goes on, what it brings, and where it is played. */
export const EventOverview = withGame(fromGame, (view: Own & Props<typeof fromGame>) => {
  const game = useContext(GameContext)
  const owner = useOwner()
  const [openedAt] = useState(now)
  const { isMonthly, place, previous, showChallenges, toggleChallenges, weeklyEvent, monthlyEvent, setScreen, setCustom } = view
  const { u } = useLayout()
  const event = isMonthly ? monthlyEvent : weeklyEvent || undefined
  const end = isMonthly ? monthlyEvent.end_time : weeklyEvent ? weeklyEvent.date_cron_ends : undefined
  /** The player is led away if no other event follows, but may come back and wait for it. */
  const goOn = async () => {
    await owner.reply(game.beginPeriods())
    if (game.isPeriodOver(isMonthly ? 'month' : 'week')) setScreen('battleOnline')
  }
  const showInfo = () => setCustom('showAlert', `${monthlyEvent.title}!\n\n${monthlyEvent.details ?? ''}\n\nTies (Arena Ranking)`)
  const head: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.2 * u, height: 11.4 * u, paddingRight: u }
  const card: ViewStyle = { borderWidth: 0.5 * u, borderColor: look.ink }
  return (
    <View style={{ flex: 1, minHeight: 0, gap: 1.2 * u }}>
      <Panel kind="navy" style={card}>
        <View style={head}>
          <Label size={3.2} color={look.mist} lines={2} style={{ flex: 1, paddingLeft: 1.8 * u }}>
            {event?.title}
          </Label>
          {!!end && (
            <TimeLeft
              key={`${isMonthly} ${end}`}
              until={Number(end)}
              withDays
              size={5.6}
              onEnd={Number(end) > openedAt ? goOn : undefined}
            />
          )}
        </View>
        {isMonthly ? (
          <Button
            text="Event Info"
            onPress={showInfo}
            style={{ alignSelf: 'center', width: '56%', minHeight: 7.4 * u, marginBottom: 0.8 * u }}
          />
        ) : (
          <View style={!event && { opacity: 0, pointerEvents: 'none' }}>
            <SwitchComponent
              leftTitle={event?.title ?? ''}
              rightTitle="Weekly Challenges"
              value={showChallenges}
              onValueChange={toggleChallenges}
              style={{ height: 6.6 * u, borderWidth: 0, backgroundColor: 'transparent', marginBottom: 0.6 * u }}
            />
            {checkIfChallengesPending(view.weeklyEventsAchievementsArray ?? [], view.weeklyEventsAchievements) && <Dot color="red" />}
          </View>
        )}
      </Panel>
      {showChallenges ? (
        <Sand>
          <StandingBeast beast={view.curBeast.img ?? 'wolf'} size={42 * u} reverse style={{ marginBottom: 3 * u }} />
        </Sand>
      ) : (
        <>
          <Rewards entries={event && parseList<EventRewardEntry>(event.rewards)} place={place} beast={view.curBeast.img ?? 'wolf'} />
          <View style={{ flexDirection: 'row', gap: 1.6 * u }}>
            <Previous {...view} rows={previous} />
            <Compete {...view} />
          </View>
        </>
      )}
    </View>
  )
})

/** The arena, in which whoever competes stands. */
function Sand({ children }: { children: ReactNode }) {
  const { u } = useLayout()
  return (
    <View style={[styles.sand, { borderRadius: 2.6 * u, borderWidth: 0.5 * u }]}>
      <Picture name="arena" fit="cover" style={StyleSheet.absoluteFill} />
      {children}
    </View>
  )
}

/** Without entries the event is still on its way. */
function Rewards({ entries, place, beast }: { entries?: EventRewardEntry[]; place: number; beast: string }) {
  const { u, height } = useLayout()
  const own = getPosition(place)
  const prizes = entries?.map(({ key, amount, reward, title, details }) => ({
    place: key,
    text: title ?? `${numberWithCommas(amount)} ${reward}`,
    picture: (size: number) =>
      reward === 'beast' && details && 'img' in details ? (
        <Beast beast={details.img} type="faceProfile" size={size} />
      ) : (
        <Picture name={getImageSource(reward)} size={size} />
      ),
  }))
  return (
    <Sand>
      {prizes ? (
        <>
          {/* On a tablet there is room behind the steps. */}
          {height > 120 * u && <StandingBeast beast={beast} size={46 * u} reverse style={{ marginBottom: -8 * u }} />}
          <PrizeSteps prizes={prizes} own={own} size={10} style={{ marginHorizontal: 0.8 * u }} />
          <View style={[styles.others, { padding: 0.8 * u, borderTopWidth: 0.5 * u }]}>
            <OtherPrizes prizes={prizes} own={own} />
          </View>
        </>
      ) : (
        <Spinner size={10} style={styles.wait} />
      )}
    </Sand>
  )
}

type Shown = Own & Props<typeof fromGame>

/** To the results of the event before, and to the reward that waits there. */
function Previous({ rows, isMonthly, username, showModal, ...view }: Shown & { rows?: readonly EventRow[] }) {
  const { u } = useLayout()
  if (!rows?.length) return null
  const event = isMonthly ? view.previousMonthlyEvent : view.previousWeeklyEvent || undefined
  const isCollected = isMonthly ? view.previousMonthlyEventRewardCollected : view.previousWeeklyEventRewardCollected
  const isWaiting = !isCollected && isPaid(placeOf(rows, username))
  const open = () =>
    showModal(isMonthly ? 'monthlyEventsResults' : 'weeklyEventsResults', {
      rewards: event?.rewards ?? '[]',
      top_ten: JSON.stringify(rows),
      total_users: rows.length,
      type: event?.type,
      ...(isMonthly && { title: event?.title }),
      fromWeeklyEvents: isMonthly ? 'monthly' : 'weekly',
    })
  return (
    <Button
      kind={isWaiting ? 'orange' : 'blue'}
      text={isWaiting ? 'Collect' : 'Previous'}
      showBadge={isWaiting && 'red'}
      onPress={open}
      textStyle={{ fontSize: 4.2 * u }}
      style={{ flex: 1, minHeight: 11.6 * u }}
    />
  )
}

/** Where the week's events are played. The others have a screen of their own name. */
const weeklyPlaces: Partial<Record<string, [ScreenKey, object?]>> = {
  totalCorrect: ['playAndLearn'],
  evenArena: ['arena', { evenArena: true }],
}

function Compete({ isMonthly, weeklyEvent, monthlyEvent, evenArenaDefenses, evenArenaAttacks, setScreen }: Shown) {
  const { u } = useLayout()
  const type = weeklyEvent ? weeklyEvent.type : ''
  const inArena = !isMonthly && type === 'evenArena'
  const badge = inArena && (evenArenaDefenses.length > 0 ? 'red' : evenArenaAttacks > 0 && 'gold')
  const go = () => {
    if (isMonthly) {
      const screen = getGoLocation(monthlyEvent.type ?? '')
      if (screen) setScreen(screen as ScreenKey | ScreenAlias)
    } else if (type) {
      const [screen, more] = weeklyPlaces[type] ?? [type as ScreenKey]
      setScreen(screen, more && { ...more })
    }
  }
  return (
    <Button
      kind="green"
      size="big"
      text="Go Compete!"
      showBadge={badge}
      onPress={go}
      textStyle={{ fontSize: 5.2 * u }}
      style={{ flex: 2, minHeight: 11.6 * u }}
    />
  )
}

const styles = StyleSheet.create({
  sand: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'flex-end', borderColor: look.ink, overflow: 'hidden' },
  others: { alignSelf: 'stretch', borderColor: look.ink, backgroundColor: look.navy },
  wait: { margin: 'auto' },
})
