import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import { type Store, toJson } from '../store/store'
import { type Battle, toRecord } from './battles'
import type { Arena } from './ratings'

const LISTED = 50

/**
 * The attacks that the player can still answer, the newest first: those of the even arena apart from all others. Where there are too many,
 * wars and tournaments are never left out, and practice first.
 */
export async function openDefenses(store: Store, player: string, language: string, now: number) {
  const battles = await store.query<Battle>(
    `select * from (
       select arena, status, questions, record, created from arena_battles
       where defender = $1 and language = $2 and status = 'attacked' and deadline > $3
       order by clan_war or tournament_key is not null desc, record ->> 'practice' is null desc, created desc limit ${LISTED}
     ) as listed order by created desc`,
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

/**
 * The battles that have ended while the player was away, the newest first. Each is told once: whoever has defended has seen
 * the end already.
 */
export async function tellResults(store: Store, player: string, language: string, arena: Arena): Promise<MatchRecord[]> {
  const battles = await store.query<Battle>(
    `update arena_battles set told = told || $4 where language = $2 and arena = $3 and not told @> $4
       and ((attacker = $1 and status in ('defended', 'forfeit')) or (defender = $1 and status = 'forfeit'))
     returning status, record, null as questions`,
    [player, language, arena, toJson([player])],
  )
  const records = battles.map(toRecord).sort((one, other) => other.updated - one.updated)
  return records.slice(0, LISTED)
}

/** The battles of one pairing of a clan war, or of one match of a tournament, the newest first. */
export async function battlesOf(
  store: Store,
  language: string,
  meeting: Pick<MatchRecord, 'war_id' | 'war_key'> | Pick<MatchRecord, 'tournament_key'>,
): Promise<MatchRecord[]> {
  const battles = await store.query<Battle>(
    `select status, record, null as questions from arena_battles
     where language = $1 and (clan_war or tournament_key is not null) and record @> $2 order by created desc limit ${LISTED}`,
    [language, toJson(meeting)],
  )
  return battles.map(toRecord)
}
