/*
 * Divides time, counted from zero, into back-to-back wars of three equal phases, so the clock and
 * one setting alone give a war's number and its bounds.
 */
import { MINUTE } from '../../src/rules/clock'
import type { WarPhase } from '../../src/rules/contests/clanRecords'
import type { Settings } from '../settings'

/** One war of all clans: line-ups, attacks, defences. */
export type Cycle = { id: number; start: number; attack: number; defend: number; end: number }

export const WAR_SIZE = 5
export const PURSE = 250
/** Wars of a season: about a month. */
export const SEASON = 10

/**
 * With 60 minutes, war 2 starts at minute 360, attacks from 420, defends from 480 and ends at 540,
 * where war 3 starts.
 */
export function cycle(id: number, { clanWarMinutes }: Pick<Settings, 'clanWarMinutes'>): Cycle {
  const phase = clanWarMinutes * MINUTE
  const start = 3 * phase * id
  return { id, start, attack: start + phase, defend: start + 2 * phase, end: start + 3 * phase }
}

export const cycleAt = (now: number, settings: Pick<Settings, 'clanWarMinutes'>): Cycle =>
  cycle(Math.floor(now / (3 * settings.clanWarMinutes * MINUTE)), settings)

/**
 * A boundary belongs to the later phase; past the end the number stays 2.
 */
export function phaseOf({ attack, defend, end }: Cycle, now: number): WarPhase {
  const number = now < attack ? 0 : now < defend ? 1 : 2
  return { number, next_run: [attack, defend, end][number]!, war_size: WAR_SIZE, reward: PURSE }
}
