import { useContext, useState } from 'react'
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native'
import { GameContext, type Props, props, withGame } from '../../game/withGame'
import { Button, Label, look, Panel, Picture, Spinner, SwitchComponent, useLayout } from '../../kit'
import { StandingBeast } from '../../kit/beasts/StandingBeast'
import { Dot } from '../../kit/buttons/Button'
import { TimeLeft } from '../../kit/progress/TimeLeft'
import { useOwner } from '../../platform/owner'
import { now } from '../../rules/clock'
import { checkIfChallengesPending, getGoLocation } from '../../rules/contests/events'
import { getPosition } from '../../rules/contests/places'
import type { EventRewardEntry, EventRow } from '../../rules/contests/rankingRecords'
import { parseList } from '../../rules/json'
import type { ScreenAlias, ScreenKey } from '../../rules/screenKeys'
import { EventRewardLine } from './EventRewardLine'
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
  const head: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 1.2 * u, height: 10.4 * u, paddingRight: u }
  const card: ViewStyle = { borderWidth: 0.5 * u, borderColor: look.ink }
  return (
    <View style={{ flex: 1, minHeight: 0, gap: 1.2 * u }}>
      <Panel kind="navy" style={card}>
        <View style={head}>
          <Picture name="icons/trophy" size={9.4 * u} style={{ marginLeft: u }} />
          <Label size={4.2} weight={900} color={look.gold} lines={2} style={{ flex: 1 }}>
            {event?.title}
          </Label>
          {!!end && (
            <TimeLeft key={`${isMonthly} ${end}`} until={Number(end)} withDays size={4} onEnd={Number(end) > openedAt ? goOn : undefined} />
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
        <View style={styles.free}>
          <StandingBeast beast={view.curBeast.img ?? 'wolf'} size={44 * u} />
        </View>
      ) : (
        <>
          <Rewards entries={event && parseList<EventRewardEntry>(event.rewards)} place={place} />
          <View style={{ flexDirection: 'row', gap: 1.6 * u }}>
            <Previous {...view} rows={previous} />
            <Compete {...view} />
          </View>
        </>
      )}
    </View>
  )
})

/** Without entries the event is still on its way. */
function Rewards({ entries, place }: { entries?: EventRewardEntry[]; place: number }) {
  const { u } = useLayout()
  const position = getPosition(place)
  return (
    <ScrollView
      bounces={false}
      style={{ flex: 1, borderRadius: 2.6 * u, backgroundColor: look.sunk, boxShadow: `inset 0 ${0.5 * u}px 0 #183578` }}
      contentContainerStyle={{ flexGrow: 1, justifyContent: 'space-evenly', paddingVertical: 0.6 * u, paddingHorizontal: 0.4 * u }}
    >
      {!entries && <Spinner size={10} style={{ alignSelf: 'center' }} />}
      {entries?.map(entry => (
        <EventRewardLine key={entry.key} entry={entry} isOwn={entry.key === position} />
      ))}
    </ScrollView>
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

const styles = StyleSheet.create({ free: { flex: 1, minHeight: 0, alignItems: 'center', justifyContent: 'flex-end' } })
