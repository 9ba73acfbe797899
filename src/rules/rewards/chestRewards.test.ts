import { arrayOfChestRewards } from './chestRewards'

it('holds 28 prizes, of which about a quarter of the chests give a collar', () => {
  const weigh = (rewards: typeof arrayOfChestRewards) => rewards.reduce((total, { rarity }) => total + rarity, 0)
  expect(arrayOfChestRewards).toHaveLength(28)
  expect(weigh(arrayOfChestRewards)).toBe(4971)
  expect(weigh(arrayOfChestRewards.filter(reward => reward.amount === undefined))).toBe(1194)
})
