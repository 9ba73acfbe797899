import type { Answer } from '../../server/requests/contract'
import { parseJson } from '../rules/json'
import type { LoginStreak } from '../rules/rewards/loginStreak'
import type { RemoteAction } from '../rules/rewards/rewardRecords'
import { ask, type Where } from './ask'

/**
 * `rewards` is JSON text of one `RemoteAction` or of a list. `super_chests` are those still to be opened: a player with spirits has the
 * number in the first of them as well.
 */
export type RemoteRewards = Partial<Answer<'get-remote-rewards'>>

/** What is named in `taken` the server gives no more. */
export const askRemoteRewards = (
  where: Where & LoginStreak,
  username: string,
  needToGetClassSource: boolean,
  taken: readonly string[],
): Promise<RemoteRewards> => {
  const { dailyLogin, dailyLoginStreak } = where
  const player = { username, checkIfBanned: true, needToGetClassSource, taken, dailyLogin, dailyLoginStreak }
  return ask(where, 'get-remote-rewards', player, { token: true, query: username })
}

export function readRemoteActions({ rewards }: RemoteRewards): RemoteAction[] {
  const actions = parseJson(rewards) as RemoteAction | RemoteAction[] | undefined
  return actions ? [actions].flat() : []
}

const order: Record<RemoteAction['action'], number> = { setAll: 0, set: 1, remove: 2, add: 3 }

/** Whatever sets a value goes before what adds to it. */
export async function sendRewards(sendTo: string, queue: { string: RemoteAction }[], server: string, language: string): Promise<true> {
  const actions = queue.map(({ string }) => string).sort((one, other) => order[one.action] - order[other.action])
  const answer = await ask({ server, language }, 'send-rewards', { sendTo, rewardString: JSON.stringify(actions) }, { token: true })
  if (answer !== 'Success') throw new Error('Not sent')
  return true
}
