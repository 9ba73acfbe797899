/*
 * Sends uploads to a started test server and checks which ranks come back for them. Both tests
 * share that server, so each has its own player, and the counts of one are rivals of the other.
 * Dot comes after Cleo's first place has been checked, since nine million correct answers would
 * push six million down.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { leaderTitles } from '../../src/rules/rewards/titles'
import { startTestServer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('tells a player’s best places in a course', async () => {
  const cleo = await server.player('Cleo')
  expect((await cleo.ask('get-user-ranking-data', { amount: 1 })).answer).toEqual([])
  // The text in wordsMastered is no number, so it is dropped and the answer has no row for that
  // key.
  const counts = { grade: 'L3', grade_number: 11, questionsAnsweredCorrectly: 6_000_000, wordsMastered: 'many' }
  await cleo.ask('update-user', { lastDataUpload: 0, isLogin: 'loggingIn', stored_data: '{"coins":1}', ...counts })
  const [best, ...others] = (await cleo.ask('get-user-ranking-data', { amount: 1 })).answer as Record<string, unknown>[]
  expect(best).toEqual({
    username: 'Cleo',
    key: 'questions_answered_correctly',
    questions_answered_correctly: 6_000_000,
    rank: 1,
    percentile: 1,
  })
  expect(others).toMatchObject([{ key: 'grade_number', grade_number: 11 }])
})

it('ranks players in all that a title is given for', async () => {
  const dot = await server.player('Dot')
  const uploaded = [
    'grade_number',
    'questionsAnsweredCorrectly',
    'beastDex',
    'wordsMastered',
    'dailyLoginStreak',
    'longestStreak',
    'speechLevel',
  ]
  const counts = Object.fromEntries(uploaded.map(field => [field, 9_000_000]))
  await dot.ask('update-user', { lastDataUpload: 0, isLogin: 'loggingIn', stored_data: '{"coins":1}', ...counts })
  const counted = ['likes', 'weekly_event_wins', 'monthly_event_wins', 'exam_wins', 'league_wins', 'bosses_total', 'cw_wins']
  // keepCounts takes none of these keys from an upload, so they are written straight into the
  // table, under the player's lower-case key.
  await server.context.store.query("insert into counts select 'dot', 'Spanish', key, 25000 from unnest($1::text[]) as key", [counted])
  const { answer } = await dot.ask('get-arena-defenses', { evenArena: false, dataToUpdate: { curBeast: {}, xp: 0 } })
  const [, rows] = answer as [unknown, { key: string; rank: number }[]]
  expect(rows).toContainEqual({ key: 'bosses_total', rank: 1, bosses_total: 25_000 })
  // A title is missing unless its id is the key of a row with rank 1; a row with a lower place
  // isn't enough.
  const missing = leaderTitles.filter(({ id }) => !rows.some(({ key, rank }) => key === id && rank === 1))
  // The winners of past seasons in the arena hold these.
  expect(missing.map(({ id }) => id)).toEqual(['most_arena_wins', 'last_arena_wins', 'highest_arena_rating'])
})
