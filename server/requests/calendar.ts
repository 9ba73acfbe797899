import { MINUTE } from '../../src/rules/clock'
import { monthlyEventsAt, weeklyEventsAt } from '../calendar/events'
import { brightwaySeason } from '../calendar/season'
import { request } from './request'

/** The running event and the one before. */
export const getWeeklyEvent = request('account', {}, async ({ now }) => weeklyEventsAt(now))
export const getMonthlyEvent = request('account', {}, async ({ now }) => monthlyEventsAt(now))

/** By so much a device's clock may be ahead: to its player the season is over already. */
const EARLIEST = 5 * MINUTE

export const getBrightwaySeason = request('anyone', {}, async ({ now }) => brightwaySeason(now + EARLIEST))
