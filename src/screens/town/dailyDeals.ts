import type { State } from '../../state/state'

/** What the store gives away every day: `collect` names the source of the reward, `collectName` the flag of the day. */
const gifts = [
  { name: 'Point', amount: 1, type: 'points', collect: 'dailyStoreRewardCollected', collectName: 'dailyStoreRewardCollected' },
  { name: 'Coins', amount: 100, type: 'coins', collect: 'dailyExtraReward', collectName: 'dailyExtraRewardCollected' },
  { name: 'Points', amount: 5, type: 'points', collect: 'dailyPointsReward', collectName: 'dailyPointsRewardCollected' },
  { name: 'Coins', amount: 200, type: 'coins', collect: 'dailyCoinsReward', collectName: 'dailyCoinsRewardCollected' },
] as const
type Gift = (typeof gifts)[number]
export type DailyGift = Pick<Gift, 'collect' | 'collectName'> & { name: string; amount: number; type: 'points' | 'coins' }

/** In the options the player chooses between coins and points for the second gift. */
export const getDailyGifts = (allVocabRewards: State['allVocabRewards']): DailyGift[] =>
  gifts.map(gift =>
    gift.collect === 'dailyExtraReward' && !allVocabRewards ? { ...gift, name: 'Points', amount: 3, type: 'points' } : gift,
  )

/** Small things that are always for sale, for coins. */
export const wares = [
  { name: 'Trap', amount: 1, type: 'trap', price: 350 },
  { name: 'Chest', amount: 1, type: 'chest', price: 30 },
  { name: 'Food', amount: 1, type: 'food', price: 40 },
  { name: 'Food', amount: 10, type: 'food', price: 300 },
] as const
export type Ware = (typeof wares)[number]
