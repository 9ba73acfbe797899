import type { ServerTime } from '../values'

/** Right answers of a day and of a week. One of each pair is running, the other one finished: see `ClassRecord`. */
export type ClassTotals = {
  daily_class_total_a?: number
  daily_class_total_b?: number
  weekly_class_total_a?: number
  weekly_class_total_b?: number
}

export type ClassRecord = {
  name: string | number
  /** Whether the running day counts into total a. */
  daily_is_a: boolean | number
  weekly_is_a: boolean | number
  daily_finish: ServerTime
  weekly_finish: ServerTime
  /** JSON text: the rewards for the places of each competition. */
  rewards?: string
  class_initial?: string
  class_color?: string
  class_mascot?: string
  /** The viewer's own, in the periods that have ended last: 0 for none. */
  last_places?: LastPlaces
}
/** Where a player stood at the end, in whatever class that was. `class` is the place of that class in the Cup. */
export type LastPlaces = { daily: number; weekly: number; class: number }

/** `beast` is the JSON text of a `BeastRecord`. */
type Standing = { beast?: string; rating?: number }
export type ClassStudent = ClassTotals & Standing & { username: string }
export type ClassRival = ClassTotals &
  Standing &
  Partial<Pick<ClassRecord, 'class_initial' | 'class_color' | 'class_mascot'>> & { name: string | number }

/** What the server says of a class and its competitions. */
export type ClassCompetitionTotals = { classObj: ClassRecord; dailyWeekly: ClassStudent[]; classRoyale: ClassRival[] }

/** A row of a standings list; a class stands there with its name as `username`. */
export type ClassStandingRow = Standing & Partial<ClassRival> & { username: string | number; total: number }
