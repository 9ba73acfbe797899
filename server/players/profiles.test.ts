/*
 * Checks what get-user-profile answers for three kinds of names: somebody who has uploaded a game,
 * a simulated player, and one found by another spelling. The tests share one server, so names have
 * to stay distinct between them.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

const wolf = { img: 'wolf', level: 12 }
const summary = {
  grade: 'L3',
  grade_number: 11,
  xp: 900,
  questionsAnsweredCorrectly: 5_000_000,
  wordsMastered: 3,
  curBeast: wolf,
  email: 'ann@x.org',
}
/**
 * The summary goes beside the stored game, which is sent as a JSON text. Spread last, it would win
 * over a field of the same name.
 */
const upload = (player: TestPlayer, game: object) =>
  player.ask('update-user', { lastDataUpload: 0, isLogin: 'loggingIn', stored_data: JSON.stringify(game), ...summary })

it('shows the profile of anybody in the course, and nothing that is private', async () => {
  const ann = await server.player('Ann')
  await upload(ann, { slot1: wolf, slot2: false, collarSelected: { name: 'Fur Collar' }, collarSelected1: {}, password: 'secret' })
  const bea = await server.player('Bea')
  // Asked as "ANN" and answered as "Ann": the search ignores case, the profile keeps the spelling.
  const { answer } = (await bea.ask('get-user-profile', { username: 'ANN' })) as { answer: Record<string, unknown> }
  expect(answer).toMatchObject({ username: 'Ann', grade: 'L3', xp: 900, words_mastered: 3, spanish: true, slot_2: '', collar_1: '' })
  expect([answer.beast, answer.slot_1].map(beast => JSON.parse(String(beast)))).toEqual([wolf, wolf])
  expect(JSON.stringify(answer)).not.toMatch(/secret|ann@x/)
  expect(await bea.ask('get-user-profile', { username: 'Ann', language: 'French' })).toEqual({ status: 200, answer: null })
  // Nobody signs up as Marisol88 here, so the profile comes from the simulated players.
  expect((await bea.ask('get-user-profile', { username: 'Marisol88' })).answer).toMatchObject({ username: 'Marisol88', spanish: true })
  // Mentioned as "@Tobias_K".
  expect((await bea.ask('get-user-profile', { username: 'TobiasK' })).answer).toMatchObject({ username: 'Tobias_K' })
})
