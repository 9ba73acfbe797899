/*
 * Checks that a season stays identical up to its last millisecond, and how its rewards read as a
 * track of levels.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { getSeasonLevel } from '../../src/rules/rewards/seasonLevel'
import { brightwaySeason } from './season'

const today = Date.UTC(2026, 0, 1, 13)

it('keeps a season as it is until its end', () => {
  const season = brightwaySeason(today)
  expect(brightwaySeason(Number(season.end_date) - 1)).toEqual(season)
  expect(brightwaySeason(Number(season.end_date))).toMatchObject({ id: season.id + 1 })
  const rewards = JSON.parse(season.rewards)
  // 150 tokens cover the 100 of level 1 but not the 108 more of level 2.
  expect(getSeasonLevel(150, rewards, [])).toMatchObject({ index: 1, unclaimedRewards: 2, errorHappened: false })
  expect(rewards.at(-1)).toMatchObject({ level: 50, paid: { type: 'beast', details: { level: 20 } } })
})
