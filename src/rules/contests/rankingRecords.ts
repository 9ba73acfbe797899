import type { CollarRecord, NewBeast, SpiritRecord } from '../beasts/beastRecords'
import type { ProfilePart } from '../beasts/lineupPlaces'
import type { StudyLanguages } from '../course/studyLanguages'
import type { RewardCounter, RewardType } from '../rewards/rewardRecords'
import type { ServerTime } from '../values'

/** A row of a ranking table of players, from the server; the fields after `tourny_league` are worked out on the device. */
export type RankingRow = {
  username: string
  xp?: number
  /** "0" to "8", or "L12"; a number once the table is ordered by it. */
  grade?: number | string | null
  level?: number
  current_beast?: string
  current_beast_level?: number
  beasts?: number | string
  questions_answered_correctly?: number
  questions_answered_incorrectly?: number
  longest_streak?: number
  login_streak?: number
  class?: string | number | null
  /** JSON texts of seasons, each followed by ";". */
  season_finishes?: string
  speech_level?: number
  weekly_event_wins?: number
  exam_wins?: number
  league_wins?: number
  cw_wins?: number
  likes?: number
  words_mastered?: number
  beast_dex?: number
  tourny_league?: string
  top_arena_rank?: number
  speech_level_translated?: string | number
  gradeString?: number | string | null
}

/** A row of an arena table: `e_` is the even arena, `c_` the classroom arena. */
export type ArenaRow = RankingRow & {
  rank?: number
  rating?: number
  wins?: number
  losses?: number
  e_rating?: number
  e_wins?: number
  e_losses?: number
  c_rating?: number
  c_wins?: number
  c_losses?: number
  mmr?: number
  last_login_seconds?: number
  /** JSON text of a `BeastRecord`. */
  beast?: string
  /** The number of the running season, and when it ends. */
  season?: number
  season_ends?: ServerTime
}

/** What a player's profile shows of one course. Fields are absent while the server has no value for them. */
export type ProfileRecord = RankingRow & {
  clan?: string | null
  date_created?: ServerTime
  /** The last log-in in any course. */
  last_login_all?: ServerTime
  rating?: number
  wins?: number
  losses?: number
  /** The rating of the even arena. */
  e_rating?: number
  mmr?: number
  /** The place among the hundred best of the course. */
  global_rank?: number
  arena_rank?: number
  class_rank?: number
  monthly_event_wins?: number
  cw_losses?: number
  gold_medals?: number
  silver_medals?: number
  bronze_medals?: number
  /** JSON text of a list of `TitleRecord`. */
  titles?: string
} & {
  /** JSON text of a `BeastRecord` or a `CollarRecord`, empty for none. */
  [Part in ProfilePart]?: string
} & { [course in keyof StudyLanguages]?: boolean }

/** A row of a table, a room or a clan. Some fields have other names there than in a profile. */
export type PlayerRow = Partial<ProfileRecord> & { top_100_rank?: number; clan_name?: string | null; class_name?: string | number | null }

type EventRecord = {
  type: string
  title?: string
  /** JSON text of a list of `EventRewardEntry`. */
  rewards?: string
}

export type WeeklyEvent = EventRecord & {
  date_cron_ends: ServerTime
  /** JSON text of the week's challenges. */
  challenges: string
  season?: number
  /** JSON text of the beast that everyone in the even arena fights with. */
  beast?: string
}

export type MonthlyEvent = EventRecord & { end_time: ServerTime; details?: string }

/** A task of the running week. With `reversed` it asks for a rank, and a lower counter is better. */
export type EventChallenge = {
  /** Its counter among the week's. */
  key: string
  /** Also names the challenge when it is collected. */
  title: string
  neededToComplete: number
  reversed?: boolean
  reward: RewardCounter
  amount: number
  collected?: boolean
  go?: string
  goType?: 'screen' | 'modal'
}

export type EventRewardEntry = {
  key: string
  reward: RewardType
  amount: number
  title?: string
  details?: CollarRecord | NewBeast | SpiritRecord
}

/**
 * A row of an event's ranking, with the score in the fields of the event. Of a long table the server sends a part: the place stands in
 * `rank`, and classmates from far below have none.
 */
export type EventRow = { username: string; class?: string | number | null; rank?: number; [field: string]: unknown }
