import type { MonthlyEvent, WeeklyEvent } from '../rules/contests/rankingRecords'
import { parseList } from '../rules/json'
import type { ServerTime } from '../rules/values'
import type { State } from '../state/state'
import { ask, dateText, demandFilled, orFalse, type Where } from './ask'

export async function getWeeklyEvent(where: Where): Promise<Partial<State>> {
  const [weeklyEvent, previous] = await demandFilled<WeeklyEvent[]>(where, 'get-weekly-event', { currentDate: dateText() })
  return {
    weeklyEvent,
    previousWeeklyEvent: previous ?? '',
    weeklyEventsAchievementsArray: parseList(weeklyEvent!.challenges),
    previousWeeklyEventRewardCollected: false,
    animateWeeklyEvents: true,
    weeklyEventsReset: Number(weeklyEvent!.date_cron_ends),
  }
}

export async function getMonthlyEvent(where: Where): Promise<Partial<State>> {
  const fields = { currentDate: dateText() }
  const [monthlyEvent, previousMonthlyEvent] = await demandFilled<MonthlyEvent[]>(where, 'get-monthly-event', fields)
  return {
    monthlyEvent,
    previousMonthlyEvent,
    previousMonthlyEventRewardCollected: false,
    animateMonthlyEvents: true,
    monthlyEventsReset: Number(monthlyEvent!.end_time),
  }
}

/** `rewards` is JSON text. */
type SeasonAnswer = { id: number; end_date: ServerTime; rewards: string; end_reward: number; end_tokens: number }

export const getBrightwaySeason = (where: Where) => orFalse(ask<SeasonAnswer>(where, 'get-brightway-season'))
