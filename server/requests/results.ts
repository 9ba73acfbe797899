/*
 * Answers what came of contests: the last arena season, the last weekly and monthly event, and one
 * player's places with their points. Each handler works out from the server's time which period is
 * running and steps back by one to the one before. The two event requests share lastResults, while
 * getRanks gathers places from several standings and lets ranked turn them into a rank and a
 * reward.
 */
import type { Ranks, SeasonResults } from '../../src/rules/contests/seasonResults'
import { finishedSeason, seasonRewards } from '../arena/seasons'
import { foughtPlace } from '../arena/standings'
import { monthlyEvent, weeklyEvent, weeklyTypeOf } from '../calendar/events'
import { month, monthOf, type Period, week, weekOf } from '../calendar/periods'
import { amountAt } from '../calendar/placeRewards'
import { seasonNumber } from '../calendar/season'
import { clanOf } from '../clans/clans'
import { clanPlace, seasonAt } from '../clans/seasons'
import { runningSides } from '../classes/totals'
import { examAt, leagueAt } from '../contests/rounds'
import { countInEvent, eventPlace, eventStandings } from '../events/standings'
import { examPlace } from '../exams/standings'
import { leaguePlace } from '../league/standings'
import { keyOf } from '../players/players'
import type { Store } from '../store/store'
import { course, name } from './fields'
import { reads } from './limits'
import { request } from './request'

const fields = { language: course }

export const getLastArenaSeason = request(
  'get-last-arena-season',
  { who: 'anyone', body: fields, limit: reads, more: ['className'] },
  async ({ body: { language }, store, now }) => {
    // The season before the running month's. Its top ten is taken out of the rest because it is
    // sent as JSON text.
    const { topTen, ...season } = await finishedSeason(store, language, seasonNumber(monthOf(now)) - 1)
    return { ...season, top_ten: JSON.stringify(topTen), rewards: seasonRewards }
  },
)

/**
 * `period` is the one that has ended and gives the dates and the standings; of `running` only the
 * end is used.
 */
type Finished = { kind: 'week' | 'month'; running: Period; period: Period; event: { type: string; title?: string; rewards?: string } }

/** The results of the event that has just ended. They are shown once: until the running one ends. */
async function lastResults(
  store: Store,
  language: string,
  { kind, running, period, event }: Finished,
  now: number,
): Promise<SeasonResults> {
  const { type, title, rewards } = event
  // The list and the count are asked with the same description, so both speak of the same event.
  const finished = { language, kind, period, type, now }
  const rows = await eventStandings(store, finished, { top: 10 })
  // The end of a period no longer belongs to it, so the last date is one less.
  return {
    type,
    title,
    rewards,
    date_beginning: period.start,
    date_ending: period.end - 1,
    next_season_end: running.end,
    top_ten: JSON.stringify(rows.slice(0, 10)),
    total_users: await countInEvent(store, finished),
  }
}

export const getLastWeeksResults = request(
  'get-last-weeks-results',
  { who: 'anyone', body: fields, limit: reads, more: ['className'] },
  async ({ body: { language }, store, now }) => {
    const running = weekOf(now)
    const period = week(running.id - 1)
    // The event is that of the finished week, not of the running one, whose event may differ.
    return lastResults(store, language, { kind: 'week', running, period, event: weeklyEvent(period) }, now)
  },
)

export const getLastMonthsResults = request(
  'get-last-months-results',
  { who: 'account', body: fields, limit: reads, more: ['className'] },
  async ({ body: { language }, store, now }) => {
    const running = monthOf(now)
    const period = month(running.id - 1)
    return lastResults(store, language, { kind: 'month', running, period, event: monthlyEvent(period) }, now)
  },
)

/** Points for the season's track, by place. */
const points = [100, 80, 70, 60, 50, 35, 20]

/** The best of a player's places: the smallest that is one. */
function ranked(...places: number[]) {
  // A place of 0 means none and mustn't win as the smallest: ranked(0, 3) gives rank 3. With
  // nothing left Math.min gives Infinity, which becomes rank 0 and reward 0.
  const rank = Math.min(...places.filter(place => place > 0))
  return Number.isFinite(rank) ? { rank, reward: amountAt(points, rank) } : { rank: 0, reward: 0 }
}

/**
 * Where a player stands, and the points that it brings. Players ask in the morning, when much has just begun anew: so what ended last
 * counts as well as what is running. Exams and the League share a row: the better place is shown. An exam's results have their own day.
 */
export const getRanks = request(
  'get-ranks',
  { who: 'anyone', body: { language: course, username: name }, limit: reads, more: ['className', 'clan'] },
  async ({ body: { language, username }, store, settings, now }) => {
    const player = keyOf(username)
    // Asks for the place in both periods and keeps the better: 12th now and 4th last time count as
    // 4th.
    const lastAnd = async <Which>(running: Which, last: Which, placeIn: (which: Which) => Promise<number>) =>
      ranked(await placeIn(running), await placeIn(last))
    const [thisMonth, thisWeek, league] = [monthOf(now), weekOf(now), leagueAt(now, settings)]
    // The clan is looked up here; one named in the body isn't read. The present clan stands for
    // both seasons, and without one the place is 0.
    const clan = await clanOf(store, player, language)
    const clanSeason = seasonAt(now, settings)
    const examsRank = ranked(await examPlace(store, { language, round: examAt(now, settings), now }, player))
    // One before the start of the running round lies in the round before it, which is how the last
    // one is found.
    const theLeagueRank = await lastAnd(league, leagueAt(league.start - 1, settings), round =>
      leaguePlace(store, { language, round, now }, player),
    )
    // Each period is asked with its own event type, since two weeks may differ in it. On equal
    // rewards the exams are shown, also when both are 0.
    return {
      arenaRank: await lastAnd(thisMonth, month(thisMonth.id - 1), season =>
        foughtPlace(store, { language, arena: 'global', season, now }, player),
      ),
      examsRank,
      clanRank: await lastAnd(clanSeason, clanSeason - 1, season =>
        clan ? clanPlace({ store, settings }, language, season, clan, now) : Promise.resolve(0),
      ),
      theLeagueRank,
      weeklyEventRank: await lastAnd(thisWeek, week(thisWeek.id - 1), period =>
        eventPlace(store, { language, kind: 'week', period, type: weeklyTypeOf(period), now }, player),
      ),
      isExams: examsRank.reward >= theLeagueRank.reward,
      classCompObject: runningSides(now),
    } satisfies Ranks
  },
)
