/*
 * Runs setBrightwaySeason on a test game with canned server answers, then checks the season,
 * points and coins left in the state. `held` builds the season that the game already has, and
 * `answer` is what the server sends: the ids decide between going on (8) and starting anew (7),
 * the end date decides whether anything is fetched at all.
 */
import { testGame } from '../app/testGame'
import type { SeasonRecord } from '../rules/rewards/rewardRecords'
import type { State } from '../state/state'
import { setBrightwaySeason } from './newSeason'

/**
 * The cases need now() to equal TODAY: an end date of TODAY - 1 counts as over, TODAY itself as
 * still running.
 */
const TODAY = Date.UTC(2026, 0, 1)
const coins = { type: 'coins', amount: 5 } as const
const rewards = [{ level: 1, tokens: 100, free: coins, paid: coins }]
const answer = { id: 8, end_date: String(TODAY + 1000), end_reward: 20, end_tokens: 300, rewards: JSON.stringify(rewards) }

const held = (id: number, end_date: number): SeasonRecord => ({
  ...answer,
  id,
  end_date,
  rewards: [{ ...rewards[0]!, free: { ...coins, collected: true } }],
  extraRewards: [{ reward: coins, tokens: 300, collected: true }],
})

async function fetchSeason(brightwaySeason: State['brightwaySeason'], season: object = answer) {
  const game = testGame({ brightwaySeason, brightwayPoints: 70 }, { 'get-server-time': TODAY, 'get-brightway-season': season })
  await setBrightwaySeason(game)
  return game.state
}

it.each([false as const, held(7, TODAY - 1)])('starts a new season without points', async before => {
  const { brightwaySeason, brightwayPoints } = await fetchSeason(before)
  expect(brightwayPoints).toBe(0)
  const { id, rewards: rows, extraRewards } = brightwaySeason as SeasonRecord
  expect({ id, rows, length: extraRewards.length }).toEqual({ id: 8, rows: rewards, length: 100 })
  // The hundredth row is the last one, built from end_reward 20 and end_tokens 300.
  expect(extraRewards[99]).toEqual({ reward: { type: 'coins', amount: 20 }, tokens: 300, collected: false })
})

it('keeps points and collected rewards when the same season goes on', async () => {
  const { brightwaySeason, brightwayPoints } = await fetchSeason(held(8, TODAY - 1))
  const { rewards, extraRewards, end_date } = brightwaySeason as SeasonRecord
  expect({ brightwayPoints, end_date }).toEqual({ brightwayPoints: 70, end_date: answer.end_date })
  expect([rewards[0]?.free?.collected, !!rewards[0]?.paid?.collected]).toEqual([true, false])
  // The held season has one extra row, so place 1 finds no counterpart and counts as not
  // collected.
  expect(extraRewards.map(({ collected }) => collected).slice(0, 2)).toEqual([true, false])
})

it('leaves a running season alone, and one that it gets no readable successor for', async () => {
  const running = held(7, TODAY)
  // The very same object must stay, not an equal copy.
  expect((await fetchSeason(running)).brightwaySeason).toBe(running)
  const ended = held(7, TODAY - 1)
  const state = await fetchSeason(ended, { ...answer, rewards: '[{' })
  expect([state.brightwaySeason, state.brightwayPoints]).toEqual([ended, 70])
})

it('pays what the old season has brought and nobody has collected, once', async () => {
  const before = { ...held(7, TODAY - 1), extraRewards: [false, false].map(collected => ({ reward: coins, tokens: 300, collected })) }
  const game = testGame(
    { brightwaySeason: before, brightwayPoints: 450, coins: 0, gameScreen: 'mainMenu' },
    { 'get-server-time': TODAY, 'get-brightway-season': answer },
  )
  await setBrightwaySeason(game)
  // The season just begun ends after TODAY, so this call returns before it fetches and pays
  // nothing.
  await setBrightwaySeason(game)
  // One side of the row was collected, and one of the extra rows is not reached.
  expect(game.state).toMatchObject({ coins: 10, brightwayPoints: 0, showAlert: expect.stringContaining('yours now') })
})
