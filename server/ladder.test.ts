/*
 * Checks against a real database that the places which the ladder counts from its marks agree with
 * the true order. The first test creates the 400 players, and the second builds its own table from
 * them, so it can't run alone.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { countBetter, countPlayers, findPlace, type Ladder, readLadder } from './ladder'
import { startTestServer, type TestServer } from './testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

type Score = { score: number }
/**
 * `rows` has to end in a condition, since the queries append ` and …` to it. In `order` the
 * function must give what the expression gives in SQL: -620 for a score of 620, so that the
 * highest comes first.
 */
const ladder: Ladder<Score> = {
  language: 'Spanish',
  rows: "event_scores where language = $1 and period = 'day 1' and type = 'race'",
  values: ['Spanish'],
  columns: 'score',
  order: { '(-score)': ({ score }) => -score },
}
const nobody = { players: [], isAhead: () => false }

it('shows players their own place at once in a table that is kept for the others', async () => {
  const { store } = server.context
  await store.query("insert into accounts (id, created) select 'a' || n, 0 from generate_series(1, 400) n")
  await store.query(
    "insert into players (key, username, account_id, created) select 'p' || n, 'P' || n, 'a' || n, 0 from generate_series(1, 400) n",
  )
  await store.query("insert into event_scores select 'p' || n, 'Spanish', 'day 1', 'race', 1000 - n, 0, 0 from generate_series(1, 400) n")
  const placeOf = async (player: string) => {
    const rows = await readLadder(store, ladder, nobody, { player })
    return rows.filter(({ key }) => key === player).map(({ rank, score }) => [rank, score])
  }
  // The scores run from 999 down to 600, so `p380` has 620. That is beyond the best 300, so the
  // row comes with the neighbours: 200 up to the mark, 179 counted after it, and one.
  expect(await placeOf('p380')).toEqual([[380, 620]])
  await store.query("update event_scores set score = 2000 where player = 'p380'")
  // Neighbours are read afresh and replace what the shared list says. No mark lies before -2000,
  // so the count starts at nothing and gives place 1.
  expect(await placeOf('p380')).toEqual([[1, 2000]])
})

it('counts places from the nearest mark, also among equals and when others have moved', async () => {
  const { store } = server.context
  const tied = { ...ladder, rows: ladder.rows.replace('day 1', 'day 2') }
  // Only three scores: 301 players with 400, 90 with 300 and 9 with 200. Within each the key
  // decides.
  await store.query(
    "insert into event_scores select key, 'Spanish', 'day 2', 'race', length(key) * 100, 0, 0 from players where key ~ '^p\\d'",
  )
  const keys = Array.from({ length: 400 }, (_, place) => `p${place + 1}`)
  const order = keys.sort((one, other) => other.length - one.length || (one < other ? -1 : 1))
  // Chosen around the mark at 200 and around 301, the last place with a score of 400.
  for (const place of [1, 2, 199, 200, 201, 202, 301, 302, 400])
    expect([place, (await findPlace(store, tied, nobody, order[place - 1]!))?.rank]).toEqual([place, place])
  expect(await countPlayers(store, tied, nobody)).toBe(400)
  // The 90 equals don't count: 200 up to the mark and 101 after it.
  expect(await countBetter(store, tied, { score: 300 })).toBe(301)
  await store.query("update event_scores set score = 999 where period = 'day 2' and player = 'p1'")
  // The marks may still be those from before the change, but none stands ahead of 999, so they do
  // no harm.
  expect((await findPlace(store, tied, nobody, 'p1'))?.rank).toBe(1)
})
