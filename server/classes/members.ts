import { dayOf, nameOf, weekOf } from '../calendar/periods'
import type { Store } from '../store/store'

/** A class whose name is digits alone was made by the server, and anybody can be put into it. */
export const isAutomatic = (key: string): boolean => /^\d+$/.test(key)

/** The key of the player's class in a course. */
export async function classOf(store: Store, player: string, language: string): Promise<string | undefined> {
  const [member] = await store.query<{ class: string }>('select class from class_members where player = $1 and language = $2', [
    player,
    language,
  ])
  return member?.class
}

/** Puts the player into a class, or with null out of any. What they have counted in the running day and week comes along. */
export async function setClassOf(store: Store, player: string, language: string, key: string | null, now: number): Promise<void> {
  if (key === null) await store.query('delete from class_members where player = $1 and language = $2', [player, language])
  else {
    await store.query(
      `insert into class_members values ($1, $2, $3, $4)
       on conflict (player, language) do update set class = excluded.class, joined = excluded.joined`,
      [player, language, key, now],
    )
  }
  await store.query('update class_totals set class = $3 where player = $1 and language = $2 and period = any($4)', [
    player,
    language,
    key,
    [nameOf('day', dayOf(now)), nameOf('week', weekOf(now))],
  ])
}

/** The name as its maker wrote it. */
export async function classNameOf(store: Store, key: string): Promise<string> {
  if (isAutomatic(key)) return key
  const [made] = await store.query<{ name: string }>('select name from classes where key = $1', [key])
  return made?.name ?? key
}

/** How many players each class of a course has; none without players is among them. */
export async function classSizes(store: Store, language: string): Promise<Map<string, number>> {
  const rows = await store.query<{ class: string; count: number }>(
    'select class, count(*) as count from class_members where language = $1 group by class',
    [language],
  )
  return new Map(rows.map(row => [row.class, row.count]))
}
