import type { ArenaRankReward } from '../rewards/rewardRecords'

/** Coins a day for a place in the arena. The names are labels of this table only; the league tabs are cut otherwise. */
const arenaRewardBrackets: readonly { name: string; coins: number }[] = [
  { name: '1st', coins: 200 },
  { name: '2nd', coins: 160 },
  { name: '3rd', coins: 140 },
  { name: '4th-5th', coins: 120 },
  { name: '6th-10th', coins: 100 },
  { name: '11th-20th', coins: 80 },
  { name: '20th-50th', coins: 60 },
  { name: 'B League', coins: 40 },
  { name: 'C League', coins: 30 },
  { name: 'D League', coins: 20 },
]

/** The day's rewards by rank, the best first. */
export const createRewards = (): ArenaRankReward[] =>
  arenaRewardBrackets.map(({ name, coins }) => ({ name, amount: coins, type: 'coins', collar: 'none' }))
