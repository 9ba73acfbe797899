import { monthlyCounters } from '../../src/rules/rewards/counters'
import { monthlyRowOf, weeklyTypeOf } from '../calendar/events'
import { countedFor, dayOf, month, monthOf, nameOf, type Period, week, weekOf } from '../calendar/periods'
import { classOf } from '../classes/members'
import { keepTotal } from '../classes/totals'
import { refuse } from '../context'
import { keepLarger } from '../events/scores'
import { eventStandings } from '../events/standings'
import type { Sender } from '../known'
import type { Viewer } from '../ladder'
import type { Player } from '../players/players'
import type { Store } from '../store/store'
import { count, course, flag, name, optional } from './fields'
import { changes, reads } from './limits'
import { request } from './request'

/** Last week's totals may come some minutes into the next one: that day makes nobody known for the week before. */
const asOn = (day: Period, sender: Sender, now: number): Sender => (day.end > now ? sender : { ...sender, days: sender.days - 1 })

/** The right answers of the day and the week. The server's clock says which day and week that are; the last ones count for those that have just ended. */
export const submitTotalCorrect = request(
  'submit-total-correct',
  {
    who: 'player',
    body: {
      language: course,
      currentDate: optional(name),
      shouldDoWeekly: flag,
      correct: count,
      incorrect: count,
      shouldDoClass: flag,
      dailyTotal: count,
      weeklyTotal: count,
      month: optional({ type: 'object', properties: { type: name, amount: count }, required: ['type', 'amount'] }),
    },
    limit: changes(),
    more: ['className', 'beast'],
  },
  async ({ body, player, sender, store, now }) => {
    const { language, correct, incorrect, currentDate } = body
    const [day, week] = [countedFor(dayOf, currentDate, now), countedFor(weekOf, currentDate, now)]
    const own = { player: player.key, sender: asOn(day, sender, now), language }
    const isCounting = weeklyTypeOf(week) === 'totalCorrect'
    // A game that still counts for an event of last week sends last week's total.
    const isStale = body.shouldDoWeekly && !isCounting
    if (body.shouldDoWeekly && isCounting) {
      await keepLarger(store, { ...own, period: nameOf('week', week), type: 'totalCorrect', score: correct, extra: incorrect, now })
    }
    const isRanked = body.month && (await keepMonthly(store, own, body.month, countedFor(monthOf, currentDate, now), now))
    const keep = (kind: 'day' | 'week', period: Period, total: number) =>
      keepTotal(store, { ...own, kind, period, total: body.shouldDoClass ? total : 0 })
    return {
      dailyTotal: await keep('day', day, body.dailyTotal),
      weeklyTotal: await keep('week', week, isStale ? 0 : body.weeklyTotal),
      isRanked,
    }
  },
)

/** What the game itself counts for a month. The rest the server has seen with its own eyes. */
const countedByGame = Object.keys(monthlyCounters())

type Own = { player: string; sender: Sender; language: string }

/** Says whether it counts: the amount of another month's event doesn't. */
async function keepMonthly(
  store: Store,
  own: Own,
  { type, amount: score }: { type: string; amount: number },
  counted: Period,
  now: number,
): Promise<boolean> {
  if (type !== monthlyRowOf(counted).type || !countedByGame.includes(type)) return false
  await keepLarger(store, { ...own, period: nameOf('month', counted), type, score, now })
  return true
}

export const updateMonthlyLeaderboard = request(
  'update-monthly-leaderboard',
  { who: 'player', body: { language: course, amount: count, type: name, currentDate: optional(name) }, limit: changes() },
  async ({ body: { language, currentDate, ...counted }, player, sender, store, now }) => {
    const own = { player: player.key, sender: asOn(countedFor(dayOf, currentDate, now), sender, now), language }
    return (await keepMonthly(store, own, counted, countedFor(monthOf, currentDate, now), now)) || refuse(409)
  },
)

const viewerOf = async (store: Store, player: Player | undefined, language: string): Promise<Viewer> =>
  player ? { player: player.key, classKey: await classOf(store, player.key, language) } : {}

/** The ranking of the week's event, or by its type that of the week before. */
export const getWeeklyEventRankings = request(
  'get-weekly-event-rankings',
  { who: 'account', body: { language: course, type: optional(name) }, limit: reads, more: ['currentDate'] },
  async ({ body: { language, type }, player, store, now }) => {
    const running = weekOf(now)
    const last = week(running.id - 1)
    const period = type === weeklyTypeOf(last) ? last : running
    return eventStandings(
      store,
      { language, kind: 'week', period, type: weeklyTypeOf(period), now },
      await viewerOf(store, player, language),
    )
  },
)

export const getMonthlyEventLeaderboard = request(
  'get-monthly-event-leaderboard',
  { who: 'account', body: { language: course }, limit: reads, more: ['currentDate', 'type', 'previousType'] },
  async ({ body: { language }, player, store, now }) => {
    const running = monthOf(now)
    const viewer = await viewerOf(store, player, language)
    const [currentMonth, previousMonth] = await Promise.all(
      [running, month(running.id - 1)].map(period =>
        eventStandings(store, { language, kind: 'month', period, type: monthlyRowOf(period).type, now }, viewer),
      ),
    )
    return { currentMonth, previousMonth }
  },
)
