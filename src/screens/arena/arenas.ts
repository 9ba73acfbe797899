import type { ArenaRow } from '../../rules/contests/rankingRecords'
import type { ModalKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'

export type ArenaKind = 'global' | 'class' | 'even'

type Arena = {
  title: string
  join: string
  attack: string
  /** What an attack is paid with. */
  spends: 'arena' | 'arenaClass' | 'evenArena'
  counter: 'arenaAttacks' | 'classArenaAttacks' | 'evenArenaAttacks'
  max: 'arenaAttacksMax' | 'classArenaAttacksMax' | 'evenArenaAttacksMax'
  matches: ModalKey
  /** Where the rows of its table keep rating, wins and losses. */
  prefix: '' | 'c_' | 'e_'
}

/** Everybody, the members of one class, and an arena in which both sides fight with the week's beast. */
export const arenas: Readonly<Record<ArenaKind, Arena>> = {
  global: {
    title: 'PvP Arena',
    join: 'Join Arena',
    attack: 'Attack',
    spends: 'arena',
    counter: 'arenaAttacks',
    max: 'arenaAttacksMax',
    matches: 'arenaMatchList',
    prefix: '',
  },
  class: {
    title: 'Classroom Arena',
    join: 'Join Classroom Arena',
    attack: 'Class Attack',
    spends: 'arenaClass',
    counter: 'classArenaAttacks',
    max: 'classArenaAttacksMax',
    matches: 'classArenaMatchList',
    prefix: 'c_',
  },
  even: {
    title: 'Even Arena',
    join: 'Join Arena',
    attack: 'Attack',
    spends: 'evenArena',
    counter: 'evenArenaAttacks',
    max: 'evenArenaAttacksMax',
    matches: 'evenArenaMatchList',
    prefix: 'e_',
  },
}

export function scoreOf(row: ArenaRow, kind: ArenaKind): { rating?: number; wins: number; losses: number } {
  const { prefix } = arenas[kind]
  return { rating: row[`${prefix}rating`], wins: row[`${prefix}wins`] ?? 0, losses: row[`${prefix}losses`] ?? 0 }
}

/** The state keeps one table for the global and the even arena: the ratings tell which of them it is, and its season whether it is old. */
export const isTableOf = (rows: State['arenaRankings'], evenArena: boolean, now: number): boolean =>
  rows.every(row => !row || ((row.e_rating !== undefined) === evenArena && !(Number(row.season_ends) <= now)))
