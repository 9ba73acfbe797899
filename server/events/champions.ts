/*
 * Records who won each finished week and month, and adds the win to that player's counts. For each
 * kind, the periods after the last recorded one are ranked as of their own end, and the first
 * place is written down. A set for each store remembers what is done, so later calls return before
 * any query.
 */
import { STILL_COUNTS } from '../../src/rules/clock'
import { monthlyRowOf, weeklyTypeOf } from '../calendar/events'
import { month, monthOf, type Period, week, weekOf } from '../calendar/periods'
import { keyOf } from '../players/players'
import type { Store } from '../store/store'
import { eventStandings } from './standings'

const kinds = {
  week: { running: weekOf, at: week, typeOf: (period: Period): string => weeklyTypeOf(period) },
  month: { running: monthOf, at: month, typeOf: (period: Period) => monthlyRowOf(period).type },
}
type Kind = keyof typeof kinds

const noted = new WeakMap<Store, Set<string>>()

/** Writes down who has won each event that is over, from the first one that anybody asked about, and counts it for the winner. */
async function noteWinnersOf(store: Store, language: string, kind: Kind, now: number): Promise<void> {
  const { running, at, typeOf } = kinds[kind]
  // What was done in time may still be on its way.
  const current = running(now - STILL_COUNTS).id
  const done = noted.get(store) ?? new Set()
  noted.set(store, done)
  if (done.has(`${language} ${kind} ${current}`)) return
  const [last] = await store.query<{ id: number | null }>('select max(id) as id from event_winners where language = $1 and kind = $2', [
    language,
    kind,
  ])
  // With nothing recorded and 2922 running, only 2921 is done; after a recorded 2919, it is 2920
  // and 2921.
  for (let id = (last?.id ?? current - 2) + 1; id < current; id++) {
    const period = at(id)
    const [winner] = await eventStandings(store, { language, kind, period, type: typeOf(period), now: period.end }, { top: 1 })
    // One statement for both tables: a winner already recorded returns no row from the insert, so
    // two calls at once can't count a win twice.
    await store.query(
      `with noted as (insert into event_winners values ($1, $2, $3, (select key from players where key = $4)) on conflict do nothing returning *)
       insert into counts select player, language, kind || 'ly_event_wins', 1 from noted where player is not null
       on conflict (player, language, key) do update set count = counts.count + 1`,
      [language, kind, id, winner ? keyOf(winner.username) : ''],
    )
  }
  // Only marked after the loop: if a query fails, the next call tries again.
  done.add(`${language} ${kind} ${current}`)
}

export async function noteWinners(store: Store, language: string, now: number): Promise<void> {
  await noteWinnersOf(store, language, 'week', now)
  await noteWinnersOf(store, language, 'month', now)
}
