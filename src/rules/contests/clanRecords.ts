import type { ServerTime } from '../values'

/** 0 the line-ups are set, 1 attacks, 2 defences. */
export type WarPhase = { number: 0 | 1 | 2; next_run: ServerTime; war_size: number; reward: number }

/** A clan. `admins` and `pending_requests` are names, each followed by ", ". The player's own clan has its name in `clan`. */
export type ClanRecord = {
  name?: string
  clan?: string
  slogan?: string
  leader?: string
  admins?: string
  count?: number
  max_count?: number
  pending_requests?: string
  wins?: number
  losses?: number
  ties?: number
  rating?: number
  /** Weeks in which no other clan did better against the bosses. */
  bosses_wins?: number
  date_created?: ServerTime
  /** The player's own choice to take part in the next war. */
  ready_for_clanwar?: 0 | 1
  phase?: WarPhase
  /** JSON text of a list of `ClanMemberRow`, in the order of the line-up. */
  lineup?: string
}

export type ClanMemberRow = {
  username: string
  /** JSON text of a `BeastRecord`. */
  beast?: string
  rating?: number
  wins?: number
  losses?: number
  cw_wins?: number
  cw_losses?: number
  ready_for_clanwar?: 0 | 1
  bosses_total?: number
  season_finishes?: string
  tourny_league?: string
}

type Side = 'a' | 'b'
type Position = { [Key in `pos${number}_${Side}_${'username' | 'beast'}`]?: string } & {
  [Key in `pos${number}_${Side}_${'wins' | 'attacks'}`]?: number
} & { [Key in `pos${number}_reward`]?: number }
type Sides = { [Key in `clan_${Side}`]: string } & {
  [Key in `clan_${Side}_${'rating' | 'war_wins' | 'war_losses' | 'war_ties' | 'wins' | 'battles_won'}`]: number
}

/** A war between two clans. Its pairings stand in fields of their own, from `pos1_` on. */
export type ClanWarRecord = Sides & {
  war_id: string
  size: number
  /** Coins for each pairing won. */
  reward: number
  /** 0 once it is decided. */
  phase: 0 | 1 | 2
  /** A clan's name, or "-" for a tie. */
  winner: string
  loser: string
  w_points?: number
  l_points?: number
  date: ServerTime
} & Position

/** So many make a clan that can fight the bosses. */
export const BOSS_MEMBERS = 3

/** The categories of the week's bosses, from Monday on. */
export const bossCategories = ['common_words', 'numbers', 'verbs', 'grammar', 'sentences', 'speech', 'all'] as const
export type BossCategory = (typeof bossCategories)[number]
/** Percent of the boss's life, as a number or as text. */
type BossResults = { [Category in BossCategory]?: number | string | null }

export type BossRecord = { img: string; attack: number; life: number }
export type BossesWeekRecord = {
  /** Today's place in the week, from 0. */
  phase: number
  /** Names the week. */
  timestamp: ServerTime
  next_day: ServerTime
  even_beasts: boolean
  /** JSON text of a list of `BossRecord`. */
  bosses: string
}
/** A row with a `header` is a title. */
export type BossesMemberRow = BossResults & { username: string; beast?: string; total?: number | string; header?: boolean }
export type BossesClanRow = BossResults & { clan: string; total?: number | string; header?: boolean }

export type Week = 'current' | 'last'
export type BossWeek = { record: BossesWeekRecord; bosses: BossRecord[] }
/** What is shown of a clan's fights against the bosses. */
export type BossesView = {
  clan: string
  /** Whoever opens it without them waits for them. */
  weeks?: Record<Week, BossWeek>
  rank?: number
  total?: number | string
  screen?: Week
  members?: { [Key in Week]?: BossesMemberRow[] }
  sortedBy?: { [Key in Week]?: BossCategory }
}

export type ClanWarSeason = {
  season: number
  timestamp: ServerTime
  /** How many clans took part. */
  total: number
  /** JSON text of the clans in their final order. */
  results?: string | null
}
