import type { CollarRecord } from '../../src/rules/beasts/beastRecords'
import { getPosition } from '../../src/rules/contests/places'
import { chestRewards } from '../../src/rules/rewards/chestRewards'
import type { ArenaRankReward } from '../../src/rules/rewards/rewardRecords'

/** Rewards go by brackets of places, and the game reads these labels to the letter. */
export const brackets = ['1st', '2nd', '3rd', '4th-5th', '6th-10th', '11th-20th', '20th-50th'] as const

/** The amounts of a ranking, from the first bracket on. */
export const amountAt = (amounts: readonly number[], rank: number | undefined): number =>
  amounts[(brackets as readonly string[]).indexOf(getPosition(rank))] ?? 0

/** What the places of a contest bring, from the first bracket on, as JSON text. A collar is named. */
export const rewardsText = (rewards: readonly ([amount: number, type: ArenaRankReward['type']] | string)[]): string =>
  JSON.stringify(
    rewards.map((reward, place): ArenaRankReward => {
      const name = brackets[place]!
      if (typeof reward !== 'string') return { name, amount: reward[0], type: reward[1], collar: 'none' }
      return { name, amount: 1, type: 'collar', collar: chestRewards.find(({ name }) => name === reward) as CollarRecord }
    }),
  )
