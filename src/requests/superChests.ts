import type { Answer, Fields } from '../../server/requests/contract'
import type { GradeValue } from '../rules/values'
import { ask, explain, type Where } from './ask'

/** What a super chest held, and what it could have held. */
export type OpenedChest = Extract<Answer<'open-super-chest'>, readonly unknown[]>[number]
/** A spirit among what could have been drawn belongs to nobody yet. */
export type PossibleReward = NonNullable<OpenedChest['possible']>[number]

/** Fails with "no chests" when the player has none. `opening` is the number of this request, the same when it is repeated. */
export async function openSuperChest(where: Where, username: string, amount: 1 | 10, opening: number): Promise<OpenedChest[]> {
  const fields: Fields<'open-super-chest'> = { username, amount, opening }
  const answer = await ask(where, 'open-super-chest', fields, { token: true }).catch(explain({ 403: 'no chests' }))
  const chests = [answer ?? []].flat()
  if (chests.length === 0 || !chests.every(({ reward }) => reward)) throw new Error('Empty answer')
  return chests
}

/**
 * Asks for the super chests that the player has earned: "game" with the checks of the teachers (numbers) and of the road
 * (texts), "daily" with a quest's amount and a time of its day. Gives the number granted; none is a failure.
 */
export async function getNFTRewards(
  where: Where,
  username: string,
  whichReward: 'game' | 'daily',
  amount: readonly (number | string)[] | number,
  grade: GradeValue,
  day?: number,
): Promise<number> {
  const granted = await ask(where, 'get-nft-rewards', { username, whichReward, amount, grade, day }, { token: true })
  if (typeof granted !== 'number' || granted <= 0) throw new Error('No super chests granted')
  return granted
}
