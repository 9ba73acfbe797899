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

/** Writes down who has won each event that is over, from the first one that anybody asked about. */
async function noteWinners(store: Store, language: string, kind: Kind, now: number): Promise<void> {
  const { running, at, typeOf } = kinds[kind]
  const current = running(now).id
  const done = noted.get(store) ?? new Set()
  noted.set(store, done)
  if (done.has(`${language} ${kind} ${current}`)) return
  const [last] = await store.query<{ id: number | null }>('select max(id) as id from event_winners where language = $1 and kind = $2', [
    language,
    kind,
  ])
  for (let id = (last?.id ?? current - 2) + 1; id < current; id++) {
    const period = at(id)
    const [winner] = await eventStandings(store, { language, kind, period, type: typeOf(period), now: period.end }, { top: 1 })
    await store.query('insert into event_winners values ($1, $2, $3, (select key from players where key = $4)) on conflict do nothing', [
      ...[language, kind, id, winner ? keyOf(winner.username) : ''],
    ])
  }
  done.add(`${language} ${kind} ${current}`)
}

type Wins = { weekly_event_wins: number; monthly_event_wins: number }

/** How many weekly and monthly events each of these players has won. */
export async function eventWins(store: Store, language: string, players: readonly string[], now: number): Promise<Map<string, Wins>> {
  await noteWinners(store, language, 'week', now)
  await noteWinners(store, language, 'month', now)
  const rows = await store.query<Wins & { player: string }>(
    `select player, count(*) filter (where kind = 'week') as weekly_event_wins, count(*) filter (where kind = 'month') as monthly_event_wins
     from event_winners where language = $1 and player = any($2) group by player`,
    [language, players],
  )
  return new Map(rows.map(({ player, ...wins }) => [player, wins]))
}
