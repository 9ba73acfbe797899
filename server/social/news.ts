/*
 * Makes up posts from the calendar at the moment of asking, without reading or storing anything.
 * Their ids come from the number of the week, month or season, so a post keeps its id from one
 * call to the next. The weeks stand before the months whatever their times, so a caller that wants
 * the newest first has to sort.
 */
import { monthlyEvent, weeklyEvent } from '../calendar/events'
import { month, monthOf, week, weekOf } from '../calendar/periods'
import { seasonNumber } from '../calendar/season'

/** A post of the news tab. */
export type NewsPost = { id: string; message: string; image_url: string; category: string; posted_by: string; timestamp: number }

const WEEKS = 4
const post = (id: string, category: string, timestamp: number, message: string): NewsPost => ({
  id,
  message,
  image_url: '',
  category,
  posted_by: 'Quillmere',
  timestamp,
})

/** What the calendar has to tell. */
export function calendarNews(now: number): NewsPost[] {
  // Counts back from the current week: in week 40 these are 40, 39, 38 and 37.
  const weeks = Array.from({ length: WEEKS }, (_, back) => week(weekOf(now).id - back))
  const months = [monthOf(now), month(monthOf(now).id - 1)]
  return [
    ...weeks.map(period => {
      const { title } = weeklyEvent(period)
      return post(
        `week-${period.id}`,
        'Weekly Event',
        period.start,
        `This week's event is the ${title}. Rewards wait for the first 50 places.`,
      )
    }),
    ...months.flatMap(period => {
      // Each month gives two posts with the same timestamp, one for its event and one for its
      // season, and `flatMap` joins them into one list.
      const { title, details } = monthlyEvent(period)
      const season = seasonNumber(period)
      return [
        post(`month-${period.id}`, 'Monthly Event', period.start, `This month's event is the ${title}. ${details}`),
        post(`season-${season}`, 'Season', period.start, `A new season has begun on the Brightway and in the arena: number ${season}.`),
      ]
    }),
  ]
}
