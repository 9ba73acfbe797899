import { monthOf, nameOf, weekOf } from '../calendar/periods'
import type { Store } from '../store/store'

/** A score of the running period. `extra` stands beside it: wrong answers, or first places. */
type Score = { player: string; language: string; period: string; type: string; score: number; extra?: number; now: number }

/** The game sends totals: one that comes late or twice never takes anything away. */
export async function keepLarger(store: Store, { player, language, period, type, score, extra = 0, now }: Score): Promise<void> {
  await store.query(
    `insert into event_scores values ($1, $2, $3, $4, $5, $6, $7)
     on conflict (language, period, type, player) do update set
       score = excluded.score, extra = excluded.extra, updated = excluded.updated where event_scores.score < excluded.score`,
    [player, language, period, type, score, extra, now],
  )
}

type Deed = { player: string; language: string; type: string; amount: number; isFirstPlace?: boolean }

/** Counts what the server itself has seen, for the week and the month alike. Exams and the League have their ranking in every week. */
export async function countForEvents(store: Store, { player, language, type, amount, isFirstPlace }: Deed, now: number): Promise<void> {
  for (const period of [nameOf('week', weekOf(now)), nameOf('month', monthOf(now))]) {
    // Simulated players have no row: their deeds follow from their names.
    await store.query(
      `insert into event_scores select key, $2, $3, $4, $5, $6, $7 from players where key = $1
       on conflict (language, period, type, player) do update set
         score = event_scores.score + excluded.score, extra = event_scores.extra + excluded.extra, updated = excluded.updated`,
      [player, language, period, type, amount, isFirstPlace ? 1 : 0, now],
    )
  }
}
