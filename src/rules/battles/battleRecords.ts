import type { SentenceMatch, WordKind, WordRecord } from '../course/courseRecords'
import type { ServerTime } from '../values'
import type { SpentAttack } from './battleLaunch'

/** The time of a wrong answer: slower than any right one. */
export const WRONG_ANSWER_TIME = 999_999_999_999

/** What a question mode keeps of the question that it asked; each mode fills in the fields that it needs to ask it again. */
export type AnswerRecord = {
  which?: WordKind | 'matching'
  startTime: number
  /** Milliseconds to the answer, or `WRONG_ANSWER_TIME`. */
  attacker: number
  /** The damage that the answer did. */
  attack?: number
  sentenceMatches: SentenceMatch[]
  grade?: number
  answer?: string
  answerSpanish?: string
  answerSpanish2?: string
  answerEnglish2?: string
  answerWord?: string
  pairs?: string[]
  apart?: string[]
  type?: string
  finalArray?: WordRecord[]
  /** Matching. */
  shuffledArrayFinal?: { word: string; required?: string; which: 'english' | 'spanish'; spanish2?: string }[]
  answerArray?: WordRecord[]
  /** Sentences. */
  box?: string[]
  numberOfAnswerBoxes?: number
  spanishArray?: string[]
  spanishArray2?: string[]
  /** How tiles are drawn, by their texts, where that differs. */
  shown?: Record<string, string>
  englishAnswerArray?: string
  screenWidth?: number
  spanishSentencesString?: string
  spanishAltSentencesStrings?: string[]
  sentenceObj?: WordRecord
  alt?: string[][]
  /** Grammar. */
  title?: string
  title2?: string
}

/** One question of a finished arena battle, both sides side by side. */
export type ArenaResultRow = {
  answer?: string
  answerSpanish?: string
  a_speed: number
  a_attack?: number
  d_speed: number
  d_attack?: number
}

export type MatchStatus = 'pending' | 'attacked' | 'defensePending' | 'defended' | 'forfeit' | 'rejected'

/** A battle of the arena, of a clan war or of a tournament. `a_` is the attacker, `d_` the defender; times are seconds. */
export type MatchRecord = {
  id: string
  status: MatchStatus
  winner: string | null
  loser?: string
  timestamp: number
  updated: number
  /** Milliseconds, as text; null stands for a day after `timestamp`. */
  expiration: string | null
  a_username: string
  a_rating?: number
  a_mmr?: number
  a_level: number
  a_attack: number
  a_life: number
  a_beast_wins?: number
  a_img: string
  d_username: string
  d_rating?: number
  d_mmr?: number
  d_level: number
  d_attack: number
  d_life: number
  d_beast_wins?: number | null
  d_img: string
  practice: 'even' | 'normal' | null
  class: string | null
  /** JSON text of `ClanWarKey`. */
  clan_war: string | null
  war_id: string | number | null
  war_key: string | null
  challenge: 'global' | 'class' | 'clan' | null
  challenge_name: string | null
  tournament_key?: string
  tournament?: string
  tournament_timestamp?: ServerTime
  tournament_round?: number | string
  /** JSON text of the attacker's `BeastRecord`. */
  beast: string
  /** JSON text of a list of `AnswerRecord`. */
  questions: string | null
  a_message?: string
  d_message?: string
  a_percent?: number
  d_percent?: number
  a_won?: number
  d_won?: number
  w_points?: number
  l_points?: number
  /** JSON text of a list of `ArenaResultRow`. */
  results?: string
}

/** What announces an attack to the server. */
export type AttackOpening = { usernames: (string | undefined)[]; battle: MatchRecord }

export type ClanWarKey = { war_id: string | number; key: string }

/** What the server has to hear of a fight, as it is sent. */
export type FightResult = {
  /** Of the fight: what is sent later takes the place of what was to be sent before. */
  id: string
  request: string
  fields: object
  /** An attack that the server may not have heard of: it is announced first. */
  opens?: { fields: AttackOpening; spent?: SpentAttack }
  /** Afterwards the server might take it for the result of another fight. */
  until?: number
}
