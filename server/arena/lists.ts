import type { MatchRecord } from '../../src/rules/records'
import type { Store } from '../store/store'
import { type Battle, toRecord } from './battles'
import type { Arena } from './ratings'

const LISTED = 50

/** The attacks that the player can still answer, the newest first: those of the even arena apart from all others. */
export async function openDefenses(store: Store, player: string, language: string, now: number) {
  const battles = await store.query<Battle>(
    `select arena, status, questions, record from arena_battles
     where defender = $1 and language = $2 and status = 'attacked' and deadline > $3 order by created desc limit ${LISTED}`,
    [player, language, now],
  )
  return {
    defenses: battles.filter(({ arena }) => arena !== 'even').map(toRecord),
    evenDefenses: battles.filter(({ arena }) => arena === 'even').map(toRecord),
  }
}

/** What the player has fought in an arena, the newest first. The questions are left out: they are long, and no list shows them. */
export async function listBattles(store: Store, player: string, language: string, arena: Arena): Promise<MatchRecord[]> {
  const battles = await store.query<Battle>(
    `select status, record, null as questions from arena_battles
     where language = $2 and arena = $3 and (attacker = $1 or (defender = $1 and status <> 'pending')) order by created desc limit ${LISTED}`,
    [player, language, arena],
  )
  return battles.map(toRecord)
}
