import { DAY, MINUTE } from '../../src/rules/clock'
import type { Cycle } from '../clans/cycle'
import type { Settings } from '../settings'

type Rules = Pick<Settings, 'tournamentMinutes'>

/** A week of the league tournaments: fourteen cycles of `length`. Two are for joining, then each round takes two. */
export type Week = { id: number; start: number; length: number; end: number }

const CYCLES = 14
/** Weeks begin on Mondays. */
const FIRST = 4 * DAY

export function week(id: number, { tournamentMinutes }: Rules): Week {
  const length = tournamentMinutes * MINUTE
  const start = FIRST + id * CYCLES * length
  return { id, start, length, end: start + CYCLES * length }
}
export const weekAt = (now: number, rules: Rules): Week =>
  week(Math.floor((now - FIRST) / (CYCLES * rules.tournamentMinutes * MINUTE)), rules)

export const cycleIn = ({ start, length }: Week, now: number): number => Math.min(CYCLES - 1, Math.floor((now - start) / length))

/** When the fields are cut and the first attacks begin. */
export const beginOf = ({ start, length }: Week): number => start + 2 * length

/** The attack and the defence of a round, counted from 1. */
export const roundIn = ({ id, start, length }: Week, round: number): Cycle => {
  const attack = start + 2 * round * length
  return { id, start: attack, attack, defend: attack + length, end: attack + 2 * length }
}
