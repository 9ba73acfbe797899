import { MINUTE } from '../../src/rules/clock'
import { monthlyEventsAt, weeklyEventsAt } from '../calendar/events'
import { brightwaySeason } from '../calendar/season'
import { reads } from './limits'
import { request } from './request'

/** The running event and the one before. */
export const getWeeklyEvent = request(
  'get-weekly-event',
  { who: 'account', body: {}, limit: reads, more: ['currentDate'] },
  async ({ now }) => weeklyEventsAt(now),
)
export const getMonthlyEvent = request(
  'get-monthly-event',
  { who: 'account', body: {}, limit: reads, more: ['currentDate'] },
  async ({ now }) => monthlyEventsAt(now),
)

/** By so much a device's clock may be ahead: to its player the season is over already. */
const EARLIEST = 5 * MINUTE

export const getBrightwaySeason = request('get-brightway-season', { who: 'anyone', body: {}, limit: reads }, async ({ now }) =>
  brightwaySeason(now + EARLIEST),
)
