import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { startTestServer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

it('tells a player’s best places in a course', async () => {
  const cleo = await server.player('Cleo')
  expect((await cleo.ask('get-user-ranking-data', { amount: 1 })).answer).toEqual([])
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
