import type { MatchRecord, MatchStatus } from '../../src/rules/battles/battleRecords'
import { findSimulated } from '../simulated/players'
import { type Store, toJson } from '../store/store'
import type { Arena } from './ratings'

/** One side answers first, the other later. `record` is what the game reads back, but for the status and the questions. */
export type Battle = {
  id: string
  language: string
  arena: Arena
  attacker: string
  defender: string
  status: MatchStatus
  deadline: number
  due: number | null
  record: MatchRecord
  questions: string | null
}

export const secondsOf = (time: number): number => Math.floor(time / 1000)

export const toRecord = ({ record, status, questions }: Pick<Battle, 'record' | 'status' | 'questions'>): MatchRecord => ({
  ...record,
  status,
  questions,
})

/** Reads a battle inside a transaction, so that of two requests the second one sees what the first has done. */
export async function lockBattle(store: Store, id: string): Promise<Battle | undefined> {
  const [battle] = await store.query<Battle>('select * from arena_battles where id = $1 for update', [id])
  return battle
}

export async function insertBattle(store: Store, battle: Battle & { created: number }): Promise<void> {
  const { id, language, arena, attacker, defender, status, deadline, due, record, questions, created } = battle
  await store.query(
    `insert into arena_battles
       (id, language, arena, attacker, defender, status, deadline, due, clan_war, tournament_key, record, questions, created,
        real_attacker, real_defender)
     values ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10, $11, $12, $13, $14, $15) on conflict do nothing`,
    [
      ...[id, language, arena, attacker, defender, status, deadline, due],
      ...[Boolean(record.clan_war), record.tournament_key || null, toJson(record), questions, created],
      ...[attacker, defender].map(player => (findSimulated(player, language) ? null : player)),
    ],
  )
}

type Step = Partial<Pick<Battle, 'deadline' | 'due' | 'questions'>> & { status: MatchStatus; record?: Partial<MatchRecord> }

/** Brings a battle into its next state. Without `due` nothing more happens by itself. */
export async function moveOn(store: Store, { id }: Battle, step: Step, now: number): Promise<void> {
  const { status, due = null, deadline = null, questions = null, record } = step
  await store.query(
    `update arena_battles set status = $2, due = $3, deadline = coalesce($4, deadline), questions = coalesce($5, questions),
       record = record || $6 where id = $1`,
    [id, status, due, deadline, questions, toJson({ ...record, updated: secondsOf(now) })],
  )
}

/** Practice, clan wars and tournaments leave the arena's ratings alone. */
export const isRated = ({ practice, clan_war, tournament_key }: Pick<MatchRecord, 'practice' | 'clan_war' | 'tournament_key'>): boolean =>
  !practice && !clan_war && !tournament_key

export type Outcome = { status: 'defended' | 'forfeit'; winner: 'attacker' | 'defender'; record?: Partial<MatchRecord> }
