import { finishedSeason, seasonRewards } from '../arena/seasons'
import { monthlyEvent, monthlyRowOf, weeklyEvent, weeklyTypeOf } from '../calendar/events'
import { month, monthOf, type Period, week, weekOf } from '../calendar/periods'
import { seasonNumber } from '../calendar/season'
import { classOf } from '../classes/members'
import { countInEvent, eventStandings } from '../events/standings'
import type { Viewer } from '../ladder'
import type { Player } from '../players/players'
import { course, name, optional, request } from '../request'
import type { Store } from '../store/store'

type Body = { language: string }
const fields = { language: course }

export const getLastArenaSeason = request<Body>('anyone', fields, async ({ body: { language }, store, now }) => {
  const { topTen, ...season } = await finishedSeason(store, language, seasonNumber(monthOf(now)) - 1)
  return { ...season, top_ten: JSON.stringify(topTen), rewards: seasonRewards }
})

type Finished = { kind: 'week' | 'month'; running: Period; period: Period; event: { type: string; title?: string; rewards?: string } }

/** The results of the event that has just ended. They are shown once: until the running one ends. */
async function lastResults(store: Store, language: string, { kind, running, period, event }: Finished, now: number) {
  const { type, title, rewards } = event
  const finished = { language, kind, period, type, now }
  const rows = await eventStandings(store, finished, { top: 10 })
  const dates = { date_beginning: period.start, date_ending: period.end - 1, next_season_end: running.end }
  return { type, title, rewards, ...dates, top_ten: JSON.stringify(rows.slice(0, 10)), total_users: await countInEvent(store, finished) }
}

export const getLastWeeksResults = request<Body>('anyone', fields, async ({ body: { language }, store, now }) => {
  const running = weekOf(now)
  const period = week(running.id - 1)
  return lastResults(store, language, { kind: 'week', running, period, event: weeklyEvent(period) }, now)
})

export const getLastMonthsResults = request<Body>('account', fields, async ({ body: { language }, store, now }) => {
  const running = monthOf(now)
  const period = month(running.id - 1)
  return lastResults(store, language, { kind: 'month', running, period, event: monthlyEvent(period) }, now)
})

const viewerOf = async (store: Store, player: Player | undefined, language: string): Promise<Viewer> =>
  player ? { player: player.key, classKey: await classOf(store, player.key, language) } : {}

/** The ranking of the week's event, or by its type that of the week before. */
export const getWeeklyEventRankings = request<Body & { type?: string }>(
  'account',
  { ...fields, type: optional(name) },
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

export const getMonthlyEventLeaderboard = request<Body>('account', fields, async ({ body: { language }, player, store, now }) => {
  const running = monthOf(now)
  const viewer = await viewerOf(store, player, language)
  const [currentMonth, previousMonth] = await Promise.all(
    [running, month(running.id - 1)].map(period =>
      eventStandings(store, { language, kind: 'month', period, type: monthlyRowOf(period).type, now }, viewer),
    ),
  )
  return { currentMonth, previousMonth }
})
