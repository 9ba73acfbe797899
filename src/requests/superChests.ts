import type { RewardItem } from '../rules/rewards/rewardRecords'
import type { GradeValue } from '../rules/values'
import { ask, Refusal, type Where } from './ask'

/** What a super chest held, and what it could have held. */
export type OpenedChest = { reward: RewardItem; possible?: RewardItem[] }

/** Fails with "no chests" when the player has none. `opening` is the number of this request, the same when it is repeated. */
export async function openSuperChest(where: Where, username: string, amount: 1 | 10, opening: number): Promise<OpenedChest[]> {
  try {
    const answer = await ask<OpenedChest | OpenedChest[] | null>(where, 'open-super-chest', { username, amount, opening }, { token: true })
    const chests = [answer ?? []].flat()
    if (chests.length === 0 || !chests.every(({ reward }) => reward)) throw new Error('Empty answer')
    return chests
  } catch (error) {
    throw error instanceof Refusal && error.status === 403 ? new Error('no chests') : error
  }
}

/**
 * Asks for the super chests that the player has earned: "game" with the checks of the teachers (numbers) and of the road
 * (texts), "daily" with a quest's amount. Gives the number granted; none is a failure.
 */
export async function getNFTRewards(
  where: Where,
  username: string,
  whichReward: 'game' | 'daily',
  amount: readonly (number | string)[] | number,
  grade: GradeValue,
): Promise<number> {
  const granted = await ask<unknown>(where, 'get-nft-rewards', { username, whichReward, amount, grade }, { token: true })
  if (typeof granted !== 'number' || granted <= 0) throw new Error('No super chests granted')
  return granted
}
