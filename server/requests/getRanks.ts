import { arenaStandings } from '../arena/standings'
import { weeklyTypeOf } from '../calendar/events'
import { monthOf, weekOf } from '../calendar/periods'
import { amountAt } from '../calendar/placeRewards'
import { runningSides } from '../classes/totals'
import { eventStandings, placeIn } from '../events/standings'
import { course, name, request } from '../request'

/** Points for the season's track, by place. */
const points = [100, 80, 70, 60, 50, 35, 20]
const ranked = (rows: readonly { username: string }[], username: string) => {
  const rank = placeIn(rows, username)
  return { rank, reward: amountAt(points, rank) }
}

/** Where a player stands today, and the points that it brings. Exams and the League share a row: the better place is shown. */
export const getRanks = request<{ language: string; username: string }>(
  'anyone',
  { language: course, username: name },
  async ({ body: { language, username }, store, now }) => {
    const period = weekOf(now)
    const week = (type: string) => eventStandings(store, { language, kind: 'week', period, type, now })
    const arena = await arenaStandings(store, { language, arena: 'global', season: monthOf(now), now })
    const examsRank = ranked(await week('exams'), username)
    const theLeagueRank = ranked(await week('theLeague'), username)
    return {
      arenaRank: ranked(arena, username),
      examsRank,
      theLeagueRank,
      weeklyEventRank: ranked(await week(weeklyTypeOf(period)), username),
      isExams: examsRank.reward >= theLeagueRank.reward,
      classCompObject: runningSides(now),
    }
  },
)
