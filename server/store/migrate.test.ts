/*
 * Builds a database only as far as the counts in `released` reach, fills it with players and then
 * runs the steps that have been added since. Afterwards the tables from before are emptied and
 * filled again through the column names they had then. This shows that later steps cope with rows
 * already there, and that inserts which don't know the later columns still succeed.
 */
import { it } from 'node:test'
import { PGlite } from '@electric-sql/pglite'
import { expect } from 'expect'
import { Clock } from '../clock'
import type { Context } from '../context'
import { fill } from '../load/fill'
import { readSettings } from '../settings'
import { small, storeOf } from './embedded'
import { migrate, steps } from './migrate'

/** So many steps have run where the last release runs. A new release writes its own here. */
const released: Record<string, number> = {
  accounts: 15,
  players: 23,
  classes: 10,
  events: 11,
  exams: 8,
  league: 7,
  arena: 24,
  social: 27,
  chests: 4,
  maps: 1,
  clans: 20,
  tournaments: 9,
  races: 9,
  verbathlon: 7,
  live: 1,
}

it('brings the tables of the last release up to date while they hold players, and lets that release write beside this one', async () => {
  const store = storeOf(await PGlite.create({ dataDir: 'memory://', initDbStartParams: small }))
  const [settings, clock] = [readSettings({}), new Clock(0)]
  // For `maps` this is the first step alone. A part without a count in `released` isn't built
  // until the second migration.
  const before = Object.fromEntries(Object.entries(released).map(([part, count]) => [part, steps[part]!.slice(0, count)]))
  await migrate(store, before)
  await fill({ store, clock, settings } as Context, 'Spanish', 0, 200, 100)
  // Has to be read before the second migration, to get the old names. Generated columns are left
  // out, as PostgreSQL takes no values for them.
  const columns = await store.query<{ table: string; names: string }>(
    `select table_name as table, string_agg(quote_ident(column_name), ', ' order by ordinal_position) as names
     from information_schema.columns where table_schema = 'public' and is_generated = 'NEVER' group by 1`,
  )

  await migrate(store)

  // What refers to a row that is written anew stays.
  await store.query('set session_replication_role = replica')
  let written = 0
  for (const { table, names } of columns) {
    await store.query(`create temporary table copy as select ${names} from ${table}`)
    await store.query(`delete from ${table}`)
    // Columns that came later aren't named and get their default: one that is `not null` without a
    // default fails here.
    await store.query(`insert into ${table} (${names}) select * from copy`)
    const [copy] = await store.query<{ rows: number }>('select count(*)::integer as rows from copy')
    written += copy!.rows
    await store.query('drop table copy')
  }
  expect(written).toBeGreaterThan(2_000)
  await store.close()
})
