/*
 * Carries the embedded database over into a PostgreSQL server, and refuses a start on an empty
 * server while the embedded one still has players. For the move, both sides are first brought to
 * the same steps; then the tables are copied in the order of their foreign keys, piece by piece as
 * JSON, within one transaction of the target. In both cases it is the number of players that
 * decides whether a database counts as empty.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import type { Settings } from '../settings'
import { openEmbedded } from './embedded'
import { migrate } from './migrate'
import { openPostgres } from './postgres'
import type { Store } from './store'

const MEGABYTE = 1_000_000
/** So much goes over at once. */
const PIECE = 4 * MEGABYTE
/**
 * Holds back tables of small rows: at 100 bytes a row, 4,000,000 / (10 * 101) would allow 3960,
 * and 1000 are taken. At 50,000 bytes a row it is 7, and however large the rows are, at least one
 * goes.
 */
const MOST_ROWS = 1000

const countPlayers = async (store: Store): Promise<number> => {
  // `to_regclass` gives null for a table that doesn't exist, so a database in which no step has
  // run counts as empty instead of failing.
  const [{ there }] = (await store.query<{ there: boolean }>("select to_regclass('players') is not null as there")) as [{ there: boolean }]
  if (!there) return 0
  const [players] = await store.query<{ count: number }>('select count(*)::int as count from players')
  return players!.count
}

const hasFolder = (data: string) => existsSync(join(data, 'database'))
const WHAT_TO_DO = 'Run "npm run move" with the same settings: it takes everything along. Or name another folder in DATA.'

/**
 * Whoever names a database server for the first time would begin with an empty world, in which nobody's game is known: the server says so in
 * place of starting.
 */
export async function demandNothingLeft({ databaseUrl, data }: Settings): Promise<void> {
  if (!databaseUrl || !hasFolder(data)) return
  const target = openPostgres(databaseUrl)
  const isEmpty = await countPlayers(target)
    .then(count => count === 0)
    .finally(target.close)
  if (!isEmpty) return
  const source = await openEmbedded(data)
  const left = await countPlayers(source).finally(source.close)
  if (left > 0)
    throw new Error(`The folder "${data}" holds the games of ${left} players, and the database in DATABASE_URL none. ${WHAT_TO_DO}`)
}

type Table = { name: string; needs: string[]; rows: number; size: number }

/** Those that others refer to come first. */
async function tablesOf(store: Store): Promise<Table[]> {
  // A table that refers to itself must not wait for itself, or it would never have its turn.
  // `steps` stays out because `migrate` has written the target's own.
  const found = await store.query<{ name: string; needs: string[] | null }>(
    `select quote_ident(relname) as name,
       (select json_agg(distinct confrelid::regclass::text) from pg_constraint
        where contype = 'f' and conrelid = pg_class.oid and confrelid <> conrelid) as needs
     from pg_class where relkind = 'r' and relnamespace = 'public'::regnamespace and relname <> 'steps' order by relname`,
  )
  const left = new Map(found.map(({ name, needs }) => [name, needs ?? []]))
  const ordered: Table[] = []
  while (left.size > 0) {
    // Takes all tables whose needs are already placed. If b needs a and c needs b, that makes
    // three rounds; a round that finds none means a circle.
    const next = [...left].filter(([, needs]) => needs.every(other => !left.has(other)))
    if (next.length === 0) throw new Error(`These tables need each other: ${[...left.keys()].join(', ')}`)
    for (const [name, needs] of next) {
      const [measured] = await store.query<{ rows: number; size: number }>(
        `select count(*)::int as rows, coalesce(sum(pg_column_size(own.*)), 0)::float8 as size from ${name} own`,
      )
      ordered.push({ name, needs, ...measured! })
      left.delete(name)
    }
  }
  return ordered
}

/** Copies all rows of the embedded database into a PostgreSQL server, all of them or none. Gives the number of players. */
export async function move(source: Store, target: Store, tell: (line: string) => void = () => {}): Promise<number> {
  await migrate(source)
  await migrate(target)
  if ((await countPlayers(target)) > 0) throw new Error('The database in DATABASE_URL has players already: nothing was moved.')
  await target.tx(async inner => {
    for (const { name, rows, size } of await tablesOf(source)) {
      // A target without players may still hold other rows, which would clash with the incoming
      // ones or stay among them.
      await inner.query(`delete from ${name}`)
      // A row's packed size tells little of its text.
      const each = Math.max(1, Math.min(MOST_ROWS, Math.floor(PIECE / (10 * (size / Math.max(1, rows) + 1)))))
      // Lies before every row, as places within a page count from 1. Each piece goes on behind the
      // last place of the one before, which relies on nobody changing the source meanwhile.
      let last = '(0,0)'
      for (let moved = 0; moved < rows; ) {
        const [piece] = await source.query<{ rows: unknown[]; last: string }>(
          `select json_agg(to_json(own) order by place) as rows, max(place)::text as last
           from (select own, own.ctid as place from ${name} own where ctid > $1::tid order by ctid limit ${each}) as part`,
          [last],
        )
        // `json_agg` over no rows is null: the table had fewer rows than were counted.
        if (!piece?.rows) break
        // Values find their columns by name, so the order of columns may differ between the two
        // databases.
        await inner.query(`insert into ${name} select * from json_populate_recordset(null::${name}, $1::json)`, [
          JSON.stringify(piece.rows),
        ])
        moved += piece.rows.length
        last = piece.last
      }
      if (rows > 0) tell(`${name}: ${rows}`)
    }
    // Rows bring their ids along, which doesn't advance the target's sequences. After a last value
    // of 2500 the next id is 2501; a sequence never used has null and stays at its start.
    for (const { name, last } of await source.query<{ name: string; last: number | null }>(
      'select quote_ident(sequencename) as name, last_value::float8 as last from pg_sequences',
    )) {
      if (last !== null) await inner.query('select setval($1::regclass, $2::bigint)', [name, last])
    }
  })
  return countPlayers(target)
}
