import { monthlyCounters } from '../../src/rules/rewards/counters'
import { monthlyRowOf, weeklyTypeOf } from '../calendar/events'
import { dayOf, monthOf, nameOf, weekOf } from '../calendar/periods'
import { keepTotal } from '../classes/totals'
import { refuse } from '../context'
import { keepLarger } from '../events/scores'
import { count, course, flag, name, request } from '../request'

type Totals = {
  language: string
  shouldDoWeekly: boolean
  correct: number
  incorrect: number
  shouldDoClass: boolean
  dailyTotal: number
  weeklyTotal: number
}

/** The right answers of the day and the week. The server's clock says which day and week that are. */
export const submitTotalCorrect = request<Totals>(
  'player',
  {
    language: course,
    shouldDoWeekly: flag,
    correct: count,
    incorrect: count,
    shouldDoClass: flag,
    dailyTotal: count,
    weeklyTotal: count,
  },
  async ({ body, player, store, now }) => {
    const { language, correct, incorrect } = body
    const own = { player: player.key, language }
    const isCounting = weeklyTypeOf(weekOf(now)) === 'totalCorrect'
    // A game that still counts for an event of last week sends last week's total.
    const isStale = body.shouldDoWeekly && !isCounting
    if (body.shouldDoWeekly && isCounting) {
      await keepLarger(store, { ...own, period: nameOf('week', weekOf(now)), type: 'totalCorrect', score: correct, extra: incorrect, now })
    }
    const keep = (period: string, total: number) => keepTotal(store, { ...own, period, total: body.shouldDoClass ? total : 0 })
    return {
      dailyTotal: await keep(nameOf('day', dayOf(now)), body.dailyTotal),
      weeklyTotal: await keep(nameOf('week', weekOf(now)), isStale ? 0 : body.weeklyTotal),
    }
  },
)

/** What the game itself counts for a month. The rest the server has seen with its own eyes. */
const countedByGame = Object.keys(monthlyCounters())

export const updateMonthlyLeaderboard = request<{ language: string; amount: number; type: string }>(
  'player',
  { language: course, amount: count, type: name },
  async ({ body: { language, amount: score, type }, player, store, now }) => {
    const month = monthOf(now)
    if (type !== monthlyRowOf(month).type || !countedByGame.includes(type)) refuse(409)
    await keepLarger(store, { player: player.key, language, period: nameOf('month', month), type, score, now })
    return true
  },
)
