import type { WordRecord } from '../course/courseRecords'

/** One member of a race room, as the server sends it. */
export type RacePlayer = {
  /** Made by the member's game for each time it joins. */
  id: string
  username: string
  /** Of a tournament: stands in place of the name. */
  nickname?: string
  /** The kind of the member's beast. */
  icon: string
  flag: string
  /** Otherwise the member watches. */
  isPlaying: boolean
  disconnected: boolean
  /** Steps made towards the room's `total`. */
  position: number
  questionIndex: number
  /** "correct", or anything else for a wrong answer. */
  lastAnswer: string
  correct: number
  incorrect: number
  /** Seconds; 9999 for whoever didn't finish. */
  time?: number
  /** Won on the way to a final. */
  points?: number
  /** When this game saw the racer reach the position. */
  timestamp?: number
}

/** The time of a racer who didn't finish. */
export const UNFINISHED = 9999

export type RaceGrade = 'all' | number

export type RaceSettings = {
  /** Steps needed to finish. */
  total: number
  /** Lanes. */
  players: number
  type: string
  grade: RaceGrade
  showFlags: boolean
  /** The entrance fee. */
  coinsRequired: number
}

type Finalist = { username: string; points: number }

/** What comes with the way into a room. */
export type JoinedRace = RaceSettings & {
  /** The questions as JSON text. */
  vocab: string
  finalistsAndAlternates?: { finalists?: Finalist[]; alternates?: Finalist[] }
  verbathlonTitle?: unknown
  /** A run of an event begins by itself. */
  begins?: number
}

/** Items of the course, the asked one first. */
export type RaceQuestion = WordRecord[]

export type RoomEntry = { room: string; whenCreated: number; type: string; coinsRequired: number; tournamentName?: string }

export type RaceMessage = { username: string; icon: string; message: string }

const places = ['first', 'second', 'third', 'fourth', 'fifth', 'sixth', 'seventh', 'eighth', 'ninth', 'tenth'] as const
type Place = (typeof places)[number]
export const racePlaces: readonly Place[] = places

/** A finished race or match. */
export type RaceResultRecord = {
  id: string | number
  /** Of the room. */
  name: string
  /** "tournament", "verbathlonF" for a final, or anything else. */
  type: string
  vocab: string
  grade: number
  questions: number
  show_flags: boolean
  winner: string
  /** The chat as JSON text. */
  chat_array: string
} & { [Key in Place]?: string } & { [Key in `${Place}_time`]?: number } & { [Key in `${Place}_flag`]?: string }

/** A record whose chat has been read. */
export type ReadRecord = Omit<Partial<RaceResultRecord>, 'chat_array'> & { chat_array?: readonly RaceMessage[] }
export type Racer = { username: string; nickname?: string }
