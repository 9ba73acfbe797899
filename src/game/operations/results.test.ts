/*
 * Follows fight results from the moment they are handed in until the server has taken or refused
 * them, across several starts of the program. A start loads the game from storage, so unsent
 * results pass from one game to the next through the saved state. The points show how often a
 * result was rewarded, and the recorded requests show what was sent.
 */
import { type Answers, sentTo, testGame } from '../../app/testGame'
import { course, signInAnswers, useNewDevice } from '../../app/testServer'
import { storage } from '../../platform/storage'
import type { FightResult } from '../../rules/battles/battleRecords'
import { DAY, now } from '../../rules/clock'
import { battleOf } from '../../screens/battle/testBattle'
import { startChain } from '../../screens/menu/startChain'
import type { Game } from '../game'

jest.spyOn(console, 'log').mockImplementation()
beforeEach(useNewDevice)

const online = { ...signInAnswers, 'get-language-vocab': course }
const refused = (status: number) => () => new Response('', { status })
/** The server does the work, and the answer gets lost. */
const lost = () => Promise.reject(new Error('offline'))

/** A start of the program, up to the main menu. */
async function start(answers: Answers): Promise<Game> {
  const game = testGame({}, { ...online, ...answers })
  game.remote.update({ updated: true })
  game.loadGame()
  // Loading isn't awaited: it goes on while the timers are advanced, and the menu's chain is
  // started after that.
  await jest.advanceTimersByTimeAsync(100)
  void startChain(game)
  await jest.advanceTimersByTimeAsync(200)
  return game
}

/**
 * The id tells results apart, so a test that needs two of them must change it. After the time in
 * until, the result is no longer sent.
 */
const exam = (until = Date.UTC(2026, 0, 1) + DAY): FightResult => ({
  id: 'exam',
  request: 'update-exam',
  fields: ['90.0', 60, 'Ada'],
  until,
})

// A lost answer, a 500 and a 429 leave open whether the result counts, so it is kept for later. A
// 409 is final: the result is dropped and brings no point.
it.each([
  { name: 'got lost', answer: lost, kept: 1, points: 1 },
  { name: 'was a failure', answer: refused(500), kept: 1, points: 1 },
  { name: 'told to wait', answer: refused(429), kept: 1, points: 1 },
  { name: 'was a refusal', answer: refused(409), kept: 0, points: 0 },
])('sends a result whose answer $name $kept times more, and rewards it once', async ({ answer, kept, points }) => {
  await storage.set('GAME', JSON.stringify({ username: 'Ada', xp: 9, points: 0 }))
  const game = await start({ 'update-exam': answer })
  // Handing in fails in all four cases, even when the result is kept for another try.
  await expect(game.handIn(exam())).rejects.toThrow()
  expect(game.state.unsentResults).toHaveLength(kept)
  await jest.advanceTimersByTimeAsync(100)
  game.end()

  // The first of these starts delivers a kept result, and the second must find nothing left, so
  // the points stay at 1 instead of growing to 2.
  for (const _ of ['the next start', 'another one']) {
    const next = await start({ 'update-exam': true })
    await jest.advanceTimersByTimeAsync(1000)
    expect(next.state).toMatchObject({ unsentResults: [], points })
    next.end()
  }
  expect(sentTo('update-exam')).toEqual([])
})

it('rewards each result once, though it is sent from two places', async () => {
  const unsentResults = [exam(), { ...exam(), id: 'another' }]
  // The first request is answered after 10 ms and the second after 500, so the two runs overlap
  // while an answer is outstanding. If both runs paid for both results, the points would be 4.
  const pauses = [10, 500]
  const answer = () => new Promise(resolve => setTimeout(() => resolve(true), pauses.shift() ?? 10))
  const game = testGame({ username: 'Ada', points: 0, unsentResults }, { ...online, 'update-exam': answer })
  game.sendResults()
  game.sendResults()
  await jest.advanceTimersByTimeAsync(2000)
  expect(game.state).toMatchObject({ unsentResults: [], points: 2 })
})

it('forgets the result of an exam when the next one may have begun', async () => {
  // The time limit passed a day ago, so loading must drop the result without a request.
  await storage.set('GAME', JSON.stringify({ username: 'Ada', xp: 9, unsentResults: [exam(now() - DAY)] }))
  const game = await start({ 'update-exam': true })
  expect([sentTo('update-exam'), game.state.unsentResults]).toEqual([[], []])
})

it('sends the result of a clan boss although the game ended before its results were left', async () => {
  await storage.set('GAME', JSON.stringify({ username: 'Ada', xp: 9, clan: 'Foxes' }))
  const boss = { name: 'Boss', img: 'wolf', attack: 1, life: 100 }
  const game = await start({})
  game.setScreen('clanBossesBattle', { boss, attackName: 'verbs', timestamp_key: 7 })
  const { begin, right, pass } = await battleOf(game)
  begin()
  // Stops as soon as the battle has stored its result. The limit of 40 keeps a battle that never
  // ends from looping forever.
  for (let answers = 0; answers < 40 && game.state.unsentResults.length === 0; answers++) await right()
  await pass(100)
  game.end()

  // The second game fights no battle: the request is built from what the first one left in
  // storage, including the clan and the timestamp key.
  await start({ 'update-boss-result': true })
  expect(sentTo('update-boss-result')).toMatchObject([{ clan: 'Foxes', result: 100, attack_key: 'verbs', timestamp_key: 7 }])
})
