import { chestRewards } from './chestRewards'

it('holds 28 prizes, of which about a quarter of the chests give a collar', () => {
  const weigh = (rewards: typeof chestRewards) => rewards.reduce((total, { rarity }) => total + rarity, 0)
  expect(chestRewards).toHaveLength(28)
  expect(weigh(chestRewards)).toBe(4971)
  expect(weigh(chestRewards.filter(reward => reward.amount === undefined))).toBe(1194)
})
