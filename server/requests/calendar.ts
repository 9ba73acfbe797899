import { monthlyEventsAt, weeklyEventsAt } from '../calendar/events'
import { brightwaySeason } from '../calendar/season'
import { request } from '../request'

/** The running event and the one before. */
export const getWeeklyEvent = request('account', {}, async ({ now }) => weeklyEventsAt(now))
export const getMonthlyEvent = request('account', {}, async ({ now }) => monthlyEventsAt(now))

export const getBrightwaySeason = request('anyone', {}, async ({ now }) => brightwaySeason(now))
