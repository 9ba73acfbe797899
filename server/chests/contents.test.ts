/*
 * Draws many rewards from the super chest's table and checks that each type turns up about as
 * often as the weights of its rows promise.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { contents, drawReward } from './contents'

/** Draws that are random enough, and the same in every run. */
function evenLuck(): () => number {
  // The start must not be 0, which would stay 0 for good.
  let state = 7
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}

it('holds every kind of reward as often as its weight says', () => {
  const DRAWS = 100_000
  const luck = evenLuck()
  const counts: Record<string, number> = {}
  for (let draw = 0; draw < DRAWS; draw++) {
    const { type } = drawReward(luck)
    counts[type] = (counts[type] ?? 0) + 1
  }
  const weights: Record<string, number> = {}
  for (const [weight, draw] of contents) {
    const { type } = draw(luck)
    weights[type] = (weights[type] ?? 0) + weight / 100
  }
  expect(Object.values(weights).reduce((sum, weight) => sum + weight)).toBeCloseTo(1)
  for (const [type, chance] of Object.entries(weights)) {
    // Coins weigh 25 in all: 25,000 draws are expected, the standard deviation is about 137, and
    // up to about 411 too many or too few pass.
    const deviation = Math.sqrt(DRAWS * chance * (1 - chance))
    expect(Math.abs((counts[type] ?? 0) - DRAWS * chance)).toBeLessThan(3 * deviation)
  }
})
