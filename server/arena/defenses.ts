import type { MatchRecord } from '../../src/rules/records'
import type { Store } from '../store/store'

type Row = { arena: string; status: MatchRecord['status']; questions: string | null; record: MatchRecord }

/** The attacks that the player can still answer, the newest first: those of the even arena apart from all others. */
export async function openDefenses(store: Store, player: string, language: string, now: number) {
  const rows = await store.query<Row>(
    `select arena, status, questions, record from arena_battles
     where defender = $1 and language = $2 and status = 'attacked' and deadline > $3 order by created desc`,
    [player, language, now],
  )
  const toRecord = ({ record, status, questions }: Row): MatchRecord => ({ ...record, status, questions })
  return {
    defenses: rows.filter(({ arena }) => arena !== 'even').map(toRecord),
    evenDefenses: rows.filter(({ arena }) => arena === 'even').map(toRecord),
  }
}
