import type { ArenaRankReward } from '../rewards/rewardRecords'

/** Coins a day for a place in the arena. The names are labels of this table only; the league tabs are cut otherwise. */
const arenaRewardBrackets: readonly Pick<ArenaRankReward, 'name' | 'amount'>[] = [
  { name: '1st', amount: 200 },
  { name: '2nd', amount: 160 },
  { name: '3rd', amount: 140 },
  { name: '4th-5th', amount: 120 },
  { name: '6th-10th', amount: 100 },
  { name: '11th-20th', amount: 80 },
  { name: '20th-50th', amount: 60 },
  { name: 'B League', amount: 40 },
  { name: 'C League', amount: 30 },
  { name: 'D League', amount: 20 },
]

/** The day's rewards by rank, the best first. */
export const createRewards = (): ArenaRankReward[] => arenaRewardBrackets.map(row => ({ ...row, type: 'coins', collar: 'none' }))
