import { type Chance, chance, drawOne } from '../chance'
import type { TrainingReward } from '../rewards/rewardRecords'

const types = ['points', 'coins', 'potions', 'arenaAttacksExtra', 'food'] as const

type Pool = { needed: number } & Record<(typeof types)[number], number>

/** The rewards of a week's training, one for each number of right answers. Each row gives one of its five. */
const pools: readonly Pool[] = [
  { needed: 10, points: 1, coins: 30, potions: 2, arenaAttacksExtra: 1, food: 1 },
  { needed: 25, points: 2, coins: 50, potions: 3, arenaAttacksExtra: 1, food: 2 },
  { needed: 50, points: 2, coins: 60, potions: 3, arenaAttacksExtra: 1, food: 3 },
  { needed: 100, points: 3, coins: 80, potions: 4, arenaAttacksExtra: 1, food: 4 },
  { needed: 250, points: 4, coins: 100, potions: 5, arenaAttacksExtra: 2, food: 5 },
  { needed: 500, points: 5, coins: 150, potions: 6, arenaAttacksExtra: 2, food: 7 },
  { needed: 1000, points: 10, coins: 300, potions: 10, arenaAttacksExtra: 4, food: 10 },
]

export const getTrainingRewards = (luck: Chance = chance): TrainingReward[] =>
  pools.map((pool, id) => {
    const type = drawOne(types, luck)
    return { id, needed: pool.needed, collected: false, reward: { type, amount: pool[type] } }
  })
