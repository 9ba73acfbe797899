/*
 * Checks on a running test server which rows are cleared away and which stay. The first two tests
 * only read the database's own catalogue: every table must have a lifetime, and every reference an
 * index. The third fills the tables with old and new rows side by side, sweeps once and counts
 * what is left. All share one server, so rows filled in by one test would be there for the next.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { DAY } from '../../src/rules/clock'
import { weekOf } from '../calendar/periods'
import { startTestServer, type TestServer } from '../testServer'
import { lifetimes } from './lifetimes'
import { sweep } from './sweep'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('knows how long the rows of every table live', async () => {
  const { store, clock, settings } = server.context
  const tables = await store.query<{ name: string }>("select tablename as name from pg_tables where schemaname = 'public' order by 1")
  // Compared in both directions: a new table without a lifetime fails here, and so does a lifetime
  // whose table is gone.
  expect(Object.keys(lifetimes(clock.now(), settings)).sort()).toEqual(tables.map(({ name }) => name).sort())
})

it('finds whatever refers to a row by an index, so that no deletion reads whole tables', async () => {
  // Lists each foreign key whose first column doesn't lead an index. A partial index will do if it
  // leaves out nothing but nulls, because a null refers to no row. Of a key with several columns
  // only the first is looked at.
  const found = await server.context.store.query<{ column: string }>(
    `select conrelid::regclass || ' ' || attname as column from pg_constraint
     join pg_attribute on attrelid = conrelid and attnum = conkey[1]
     where contype = 'f' and not exists (
       select 1 from pg_index where indrelid = conrelid and indkey[0] = conkey[1]
         and (indpred is null or pg_get_expr(indpred, indrelid) = '(' || attname || ' IS NOT NULL)')) order by 1`,
  )
  expect(found).toEqual([])
})

const fill = (sql: string, ...values: unknown[]) => server.context.store.query(sql, values)
/**
 * Names the selected expression so that it can be read from the first row: "count(*) from
 * sessions" becomes "select count(*) as value from sessions". Only the first " from " is replaced,
 * so those of inner queries stay as they are.
 */
const left = async (sql: string) =>
  (await server.context.store.query<{ value: unknown }>(`select ${sql.replace(' from ', ' as value from ')}`))[0]!.value

it('clears away what nobody can see any more, and nothing else', async () => {
  // Read once, because the same number is filled in below and expected again in Bob's last exam.
  const now = server.context.clock.now()
  const old = now - 120 * DAY
  for (const name of ['Ann', 'Bob', 'Cyd']) await server.player(name)

  // Ann has fought simulated players mostly, and Bob once: his list still shows that.
  await fill(
    `insert into arena_battles (id, language, arena, attacker, real_attacker, defender, real_defender, status, deadline, record, questions, created)
     select 'battle ' || n, 'Spanish', 'global', 'ann', 'ann', case n when 1 then 'bob' else 'nils_p' end, case n when 1 then 'bob' end,
       'defended', $1, '{}', 'long', $1::bigint + n from generate_series(1, 300) n`,
    old,
  )
  // Both rooms get 130 posts of the same ages, so only the room can explain why 100 are left in
  // one and 130 in the other.
  await fill(
    `insert into chat_messages (language, room, player, post, created) select 'Spanish', room, 'ann', '{}', $1::bigint + n
     from generate_series(1, 130) n, unnest(array['global', 'news']) room`,
    old,
  )
  // Bob likes all 130 posts of the room, and the likes of the 30 that go must go with them.
  await fill(`insert into chat_likes select id, 'bob' from chat_messages where room = 'global'`)

  // Ann was first in both exams, and hasn't come back since the second one. Bob has won nothing.
  await fill(
    `insert into exam_results (player, language, round, grade, score, joined, won) values
       ('ann', 'Spanish', 1000, 3, 900, 1, true), ('bob', 'Spanish', 1000, 3, 800, 1, false),
       ('ann', 'Spanish', 2000, 3, 900, 1, false), ('bob', 'Spanish', 2000, 3, 800, 1, false), ('bob', 'Spanish', $1, 3, 800, 1, false)`,
    now,
  )
  const week = weekOf(old).id
  // Only Spanish has its winners noted for that week. The scores below differ in nothing but the
  // language, and the French one has to stay.
  await fill(`insert into event_winners values ('Spanish', 'week', $1, null)`, week)
  await fill(
    `insert into event_scores select player, language, 'week ' || $1, 'exams', 5, 0, $2 from
       (values ('ann', 'Spanish'), ('ann', 'French')) rows (player, language)`,
    ...[week, old],
  )

  // Both accounts are equally old, but the visitor has neither an address nor a session.
  await fill(`insert into accounts (id, email, created) values ('away', 'a@b.org', 0), ('visitor', null, 0)`)
  // Two sessions for one account, last used at 0 and just now: one of them is to be left.
  await fill(`insert into sessions select id || used, id, 0, used from accounts, unnest(array[0, $1::bigint]) used where id = 'away'`, now)
  // Has to run before the next insert, or the session that is added there would be made old as
  // well.
  await fill(`update sessions set used = 0 where account_id = (select account_id from players where key = 'cyd')`)
  // Its page came back with another one.
  await fill(`insert into sessions select 'left', account_id, 0, $1, 0 from players where key = 'cyd'`, now)

  // Nobody knows which of these Bob's browser has kept.
  await fill(`insert into sessions select 'back', account_id, 0, $1, 0 from players where key = 'bob'`, now)
  // Runs after the insert, so it marks the session Bob had before as well as the new one, and both
  // are expected to stay.
  await fill(`update sessions set left_at = 0 where account_id = (select account_id from players where key = 'bob')`)

  await sweep(server.context)
  const rest = {
    battles: await left('count(*) from arena_battles'),
    bobsBattle: await left("id from arena_battles where real_defender = 'bob'"),
    questions: await left('count(questions) from arena_battles'),
    posts: await left("count(*) from chat_messages where room = 'global'"),
    news: await left("count(*) from chat_messages where room = 'news'"),
    likes: await left('count(*) from chat_likes'),
    exams: await left("string_agg(player || ' ' || round, ', ' order by round) from exam_results"),
    scores: await left('string_agg(language, $$ $$) from event_scores'),
    visitors: await left("count(*) from accounts where id = 'visitor'"),
    sessions: await left("count(*) from sessions where account_id = 'away'"),
    anonymous: await left("count(*) from sessions where account_id = (select account_id from players where key = 'cyd')"),
    undecided: await left("count(*) from sessions where account_id = (select account_id from players where key = 'bob')"),
  }
  // Of 300 battles 51 stay: Bob's, which is the oldest of them, and 50 others. Their questions are
  // gone although the battles are still listed. Of the five exam results one is left for each
  // player.
  expect(rest).toEqual({
    battles: 51,
    bobsBattle: 'battle 1',
    questions: 0,
    posts: 100,
    news: 130,
    likes: 100,
    exams: `ann 2000, bob ${now}`,
    scores: 'French',
    visitors: 0,
    sessions: 1,
    anonymous: 1,
    undecided: 2,
  })
})
