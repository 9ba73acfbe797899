import { monthlyRowOf } from '../calendar/events'
import { monthOf, nameOf, weekOf } from '../calendar/periods'
import { isKnown, type Sender } from '../known'
import { deedsOfDay } from '../simulated/deeds'
import type { Store } from '../store/store'

/** A score of the running period. `extra` stands beside it: wrong answers, or first places. */
type Score = { player: string; sender: Sender; language: string; period: string; type: string; score: number; extra?: number; now: number }

/** Equals of a month stand in the order of its arena. */
export async function keepRating(store: Store, player: string, language: string, now: number): Promise<void> {
  const month = monthOf(now)
  await store.query(
    `update event_scores set rating = arena.rating from arena_ratings arena
     where arena.language = $2 and arena.arena = 'global' and arena.season = $3 and arena.player = $1
       and event_scores.language = $2 and event_scores.period = $4 and event_scores.type = $5 and event_scores.player = $1`,
    [player, language, month.id, nameOf('month', month), monthlyRowOf(month).type],
  )
}

/** Of what a game says about a newcomer, so many days of a keen player count: more than his first hour brings, and no prize of a week. */
const FIRST_DAYS = 2

/** How far a total counts that only the game has seen. On the next day it is sent again, and counts in full. */
export const believed = (sender: Sender, type: string, total: number): number =>
  isKnown(sender) ? total : Math.min(total, FIRST_DAYS * (deedsOfDay[type] ?? 0))

/** The game sends totals: one that comes late or twice never takes anything away. */
export async function keepLarger(store: Store, { player, sender, language, period, type, score, extra = 0, now }: Score): Promise<void> {
  await store.query(
    `insert into event_scores values ($1, $2, $3, $4, $5, $6, $7)
     on conflict (language, period, type, player) do update set
       score = excluded.score, extra = excluded.extra, updated = excluded.updated where event_scores.score < excluded.score`,
    [player, language, period, type, believed(sender, type, score), extra, now],
  )
  await keepRating(store, player, language, now)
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
  await keepRating(store, player, language, now)
}
