import type { ServerTime } from '../values'

/** The wins of a round stand in the field of its name. */
export const roundFields = ['round_one', 'round_two', 'round_three', 'round_four', 'round_five', 'round_six'] as const
export type RoundField = (typeof roundFields)[number]

/** A player's row in a tournament. */
export type TournamentUser = {
  id: string | number
  username: string
  /** The kind of the beast. */
  beast: string
  tournament: string
  league: string
  /** Attacks that are left in the running round of a league tournament. */
  attacks?: number
  flag?: string
  nickname?: string
  position?: number
} & { [round in RoundField]?: number | string }

/** One match of a bracket. Side a stands above side b; either may still be open. */
export type BracketMatch = {
  username_a: string
  username_b: string
  beast_a?: string
  beast_b?: string
  wins_a: number
  wins_b: number
  attacks_a?: number
  attacks_b?: number
  tournament: string
  username_key_a?: string | number
  username_key_b?: string | number
  flag_a?: string
  flag_b?: string
  nickname_a?: string
  nickname_b?: string
  /** What its arena battles are known by. */
  match_id: string
  /** What its live races are known by. */
  match_vs_id: string
}

export type BracketResults = {
  first: string
  second: string
  thirdOne: string
  thirdTwo: string
  size: number
  firstReward: number
  secondReward: number
  thirdReward: number
}

export const rounds = ['round1', 'round2', 'round3', 'round4', 'round5', 'round6'] as const
type Rounds = { [round in (typeof rounds)[number]]: BracketMatch[] }
export type TournamentBracket = { tournament: string; league: string; results: BracketResults } & Rounds

export type League = 'Gold' | 'Silver' | 'Bronze'
export type TournamentRecord = {
  tournament: string
  league: League | 'Custom'
  timestamp: ServerTime
  id?: string | number
  users?: TournamentUser[]
  user_count?: number
  /** JSON text: the coins of the places 1, 2 and 3. */
  rewards?: string
  /** JSON text of `BracketResults`, once it is over. */
  results?: string
  best_of?: number
  stage?: 'signup' | 'active' | 'finished'
  admin?: string
  /** Only says that there is a password. */
  private_password?: string
  show_flags?: boolean
  type?: string
  grade?: number
  question_total?: number
  matchups?: Partial<TournamentBracket>
  random_order?: boolean
}

/** With the places that it ended with. */
export type PastTournament = TournamentRecord & { places?: Partial<BracketResults> }

/** Where the week of the league tournaments stands: 0 and 1 to join, then an attack and a defence for each round. */
export type TournamentCycle = {
  cycle: number
  next_run: ServerTime
  start_date: number
  tourny_league: string
  /** How long a cycle takes, in milliseconds. */
  length?: number
}
