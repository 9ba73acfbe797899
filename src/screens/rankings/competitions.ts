import type { PictureName } from '../../assets/pictures'
import type { ClassStandings } from '../../rules/contests/classCompetitions'
import type { State } from '../../state/state'

/** Keys of interface texts. */
type Names = { current: string; last: string }
export type Contest = {
  title: string
  period: Names
  rows: { current: keyof ClassStandings; last: keyof ClassStandings }
  /** The list of its rewards, and the flag that they were collected. */
  rewards: 'daily' | 'weekly' | 'class'
  collected: 'classDailyCollected' | 'classWeeklyCollected' | 'classRoyaleCollected'
  finished: string
  ends: 'daily_finish' | 'weekly_finish'
  isClass: boolean
  icon: PictureName
  color: string
}

/** What students and classes compete in. */
export const contests: readonly Contest[] = [
  {
    title: 'Daily',
    period: { current: 'Today', last: 'Last day' },
    rows: { current: 'currentDaily', last: 'lastDaily' },
    rewards: 'daily',
    collected: 'classDailyCollected',
    finished: 'Yesterday you finished',
    ends: 'daily_finish',
    isClass: false,
    icon: 'icons/clock',
    color: '#3fa7f5',
  },
  {
    title: 'Weekly',
    period: { current: 'This Week', last: 'Last Week' },
    rows: { current: 'currentWeekly', last: 'lastWeekly' },
    rewards: 'weekly',
    collected: 'classWeeklyCollected',
    finished: 'Last week you finished',
    ends: 'weekly_finish',
    isClass: false,
    icon: 'icons/calendar',
    color: '#6a5fe0',
  },
  {
    title: 'Class Cup',
    period: { current: 'Class Cup', last: 'Last Class Cup' },
    rows: { current: 'currentClasses', last: 'lastClasses' },
    rewards: 'class',
    collected: 'classRoyaleCollected',
    finished: 'Last week your class finished',
    ends: 'weekly_finish',
    isClass: true,
    icon: 'icons/trophy',
    color: '#f2a52e',
  },
]

export type Collected = Pick<State, Contest['collected']>
