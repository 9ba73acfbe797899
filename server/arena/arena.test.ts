/*
 * Drives the arena's rankings, defense lists and season change over requests to one test server,
 * and calls the rating and counting functions directly where requests would be too slow or too
 * indirect. The four tests share that server, its store and its clock, so players and rows stay
 * from one test to the next and time only moves forward. Most checks go through `table` and
 * `rowOf`, which read the Spanish rankings unless a body says otherwise. The season test moves the
 * clock to the end of the month, so whatever runs after it is in a new season.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import type { ArenaRow } from '../../src/rules/contests/rankingRecords'
import { monthOf } from '../calendar/periods'
import { simulatedPlayers } from '../simulated/players'
import { startTestServer, type TestServer } from '../testServer'
import { seasonOf, settle } from './ratings'
import { countInArena } from './standings'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

const wolf = { img: 'wolf', level: 12, attack: 30, life: 300 }
/**
 * Carries Bob's name on purpose while Ann sends it: the row that changes must be that of the
 * sender.
 */
const snapshot = { username: 'Bob', curBeast: wolf, xp: 800 }
/**
 * The table is the second element of the answer. Fields in `body` come after the default language
 * and can replace it.
 */
const table = async (body: object = {}) =>
  ((await server.request('get-arena-rankings', { language: 'Spanish', ...body })).answer as [null, ArenaRow[]])[1]
const rowOf = async (username: string, body?: object) => (await table(body)).find(row => row.username === username)

it('shows members as they were when they last came by', async () => {
  const ann = await server.player('Ann')
  await server.player('Bob')
  expect(await rowOf('Ann')).toBeUndefined()
  await ann.ask('join-arena')
  // The name that the game sends along counts for nothing, and a table only reads.
  await ann.ask('get-arena-defenses', { evenArena: false, dataToUpdate: snapshot })
  // A reader's request carries a stronger beast and another xp here. The row read next must still
  // show level 12 and 800 xp.
  await table({ username: 'Ann', curBeast: { ...wolf, level: 70 }, xp: 1 })
  const row = (await rowOf('Ann'))!
  expect({ ...row, beast: JSON.parse(row.beast!) }).toMatchObject({ rating: 1200, wins: 0, xp: 800, beast: wolf })
  expect(await rowOf('Bob')).toBeUndefined()
  expect(await rowOf('Ann', { evenArena: true })).toBeUndefined()
  expect(await table({ isClass: true, className: '' })).toEqual([])
})

it('lists what can still be defended, in the course asked for', async () => {
  const player = await server.player('Cyd')
  const now = server.context.clock.now()
  // The rows differ from 'war' in one respect at a time: deadline, status, arena or language. A
  // filter that is lost lets exactly one wrong battle through.
  const battles = [
    ['open', 'Spanish', 'global', 'attacked', now + 1000],
    ['war', 'Spanish', 'global', 'attacked', now + 90_000],
    ['late', 'Spanish', 'global', 'attacked', now - 1],
    ['begun', 'Spanish', 'global', 'defensePending', now + 90_000],
    ['even', 'Spanish', 'even', 'attacked', now + 90_000],
    ['french', 'French', 'global', 'attacked', now + 90_000],
  ]
  // The rows go straight into the table, since requests could not set an arbitrary status and
  // deadline. `record` holds just the id and the attacker's name, so the expected battle can be
  // written out in full.
  for (const [id, language, arena, status, deadline] of battles) {
    await server.context.store.query(
      `insert into arena_battles (id, language, arena, attacker, defender, status, deadline, record, questions, created)
       values ($1, $2, $3, 'ann', 'cyd', $4, $5, $6, '[]', 0)`,
      [id, language, arena, status, deadline, JSON.stringify({ id, a_username: 'Ann' })],
    )
  }
  // A beast of level 1 keeps the tutorial's battle out of the list, which would otherwise break
  // the exact comparison.
  const ask = async (evenArena: boolean) =>
    (await player.ask('get-arena-defenses', { evenArena, dataToUpdate: { curBeast: { ...wolf, level: 1 } } })).answer as unknown[]
  // This passes the deadline of 'open', which was 1000 ms ahead, but not the 90,000 ms of 'war'.
  // An attack thus leaves the list by time alone.
  server.context.clock.advance(2000)
  const war = { id: 'war', a_username: 'Ann', status: 'attacked', questions: '[]' }
  expect(await ask(false)).toEqual([[war], expect.any(Array), expect.objectContaining({ phase: expect.any(String) })])
  // With `evenArena` set, the even battles come second and the schedule moves to the fourth place.
  // Global defenses stay first in both forms.
  const [defenses, evenDefenses, , schedule] = await ask(true)
  expect({ defenses, evenDefenses, schedule }).toMatchObject({
    defenses: [war],
    evenDefenses: [{ id: 'even' }],
    schedule: { next_run_timestamp: expect.any(Number) },
  })
})

it('rates battles, and has the results ready when the season ends', async () => {
  const { store, clock } = server.context
  const player = await server.player('Dora')
  await player.ask('join-arena')
  const month = monthOf(clock.now())
  // Battles may end at the same moment.
  const win = () => settle(store, { language: 'Spanish', arena: 'global', winner: 'dora', loser: 'marisol88', now: clock.now() })
  // The 60 settlements run side by side. If two of them started from the same old rating, one
  // would overwrite the other, and 1200 plus the sum of the points would no longer match the row.
  const points = (await Promise.all(Array.from({ length: 60 }, win))).map(({ w_points }) => w_points)
  const { rating = 0, wins } = (await rowOf('Dora'))!
  expect({ rating, wins, first: (await table())[0]!.username }).toEqual({
    rating: points.reduce((sum, won) => sum + won, 1200),
    wins: 60,
    first: 'Dora',
  })

  // Lands exactly on `month.end`, the first moment of the next season. The last one of the old
  // season is therefore `month.end - 1`, which `date_ending` has to show.
  clock.advance(month.end - clock.now())
  const { answer } = await server.request('get-last-arena-season', { language: 'Spanish', username: 'Ann' })
  const { top_ten, rewards, date_ending } = answer as { top_ten: string; rewards: object; date_ending: number }
  // `rating` was read before the clock moved, so the stored result must hold the final rating and
  // not the 1200 that the new season begins with.
  expect(JSON.parse(top_ten)[0]).toMatchObject({ rank: 1, username: 'Dora', rating })
  const [legend] = (await player.ask('get-arena-hall-of-fame')).answer as { season: number; top_ten: string; total_users: number }[]
  expect(legend).toMatchObject({ top_ten, date_ending, total_users: expect.any(Number) })
  expect({ rewards, date_ending }).toMatchObject({ rewards: { '1st': 5000 }, date_ending: month.end - 1 })
  expect(await rowOf('Dora')).toMatchObject({ rating: 1200, wins: 0, season_finishes: expect.stringContaining('"rank":1') })
  const defenses = (await player.ask('get-arena-defenses', { evenArena: false, dataToUpdate: snapshot })).answer as [unknown, unknown]
  expect(defenses[1]).toContainEqual({ key: 'last_arena_wins', rank: 1 })
  // Nobody has fought in the new season yet.
  expect((await player.ask('get-ranks', { username: 'Dora' })).answer).toMatchObject({ arenaRank: { rank: 1, reward: 100 } })
})

it('begins a season for thousands of players, a portion at a time', async () => {
  const { store, clock } = server.context
  // The three inserts share this tail, so the same `n` gives matching keys in accounts, players
  // and members.
  const everybody = 'from generate_series(1, 4500) as n'
  await store.query(`insert into accounts (id, created) select 'many' || n, 0 ${everybody}`)
  await store.query(`insert into players (key, username, account_id, created) select 'many' || n, 'Many' || n, 'many' || n, 0 ${everybody}`)
  await store.query(`insert into arena_members select 'many' || n, 'French', 'even', 0 ${everybody}`)
  const table = { language: 'French', arena: 'even', season: seasonOf('even', clock.now()), now: clock.now() } as const
  // The exact sum shows that no portion was skipped or entered twice: 4500 members plus the
  // simulated players of the French course.
  expect(await countInArena(store, table)).toBe(4500 + simulatedPlayers('French').length)
})
