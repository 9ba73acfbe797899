import type { Where } from '../app/backendClient'
import { ask, Refusal } from '../app/requests'

/** Asks a clan to let the player in. `inviteId` is the letter in which the clan has invited them. */
export async function requestToJoin(where: Where, clan: string, inviteId?: string | number): Promise<unknown> {
  try {
    const answer = await ask(where, 'request-to-join', { clan, inviteId }, { token: true })
    if (!answer) throw new Error('')
    return answer
  } catch (error) {
    throw new Error(error instanceof Refusal && error.status === 402 ? 'You are already in a clan' : '')
  }
}
