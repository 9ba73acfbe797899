/*
 * Fetches the running weekly and monthly events with their predecessors and shapes them into
 * patches for the game's state. Nothing is stored here: the caller merges what it gets, and a
 * failed or empty answer rejects before any patch exists.
 */
import { parseList } from '../rules/json'
import type { State } from '../state/state'
import { ask, dateText, demandFilled, orFalse, type Where } from './ask'

export async function getWeeklyEvent(where: Where): Promise<Partial<State>> {
  const [weeklyEvent, previous] = await demandFilled(where, 'get-weekly-event', { currentDate: dateText() })
  // The flags belong to the new event: its predecessor's reward counts as not collected yet, and
  // the animation is due.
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
  const [monthlyEvent, previousMonthlyEvent] = await demandFilled(where, 'get-monthly-event', { currentDate: dateText() })
  return {
    monthlyEvent,
    previousMonthlyEvent,
    previousMonthlyEventRewardCollected: false,
    animateMonthlyEvents: true,
    monthlyEventsReset: Number(monthlyEvent!.end_time),
  }
}

/**
 * A missing season is no failure: the caller gets false.
 */
export const getBrightwaySeason = (where: Where) => orFalse(ask(where, 'get-brightway-season', {}))
