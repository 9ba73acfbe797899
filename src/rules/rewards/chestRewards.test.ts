/*
 * Weighs the rewards by `rarity` and checks the collars' share, taking those without an amount for
 * collars.
 */
import { chestRewards } from './chestRewards'

it('gives a collar in about a quarter of the chests', () => {
  const weigh = (rewards: typeof chestRewards) => rewards.reduce((total, { rarity }) => total + rarity, 0)
  const collars = chestRewards.filter(reward => reward.amount === undefined)
  // One digit of precision lets the share lie less than 0.05 from 0.25, so roughly 0.20 to 0.30.
  expect(weigh(collars) / weigh(chestRewards)).toBeCloseTo(0.25, 1)
})
