import { now } from '../rules/clock'
import { Refusal } from './ask'

const begun = new Map<string, number>()

/**
 * Asks for something that must happen once. If no answer comes, the player's next try names the time of the first one: by that the server
 * knows it again.
 */
export async function oneTry<Answer>(what: string, ask: (time: number) => Promise<Answer>): Promise<Answer> {
  const time = begun.get(what) ?? now()
  begun.set(what, time)
  try {
    const answer = await ask(time)
    begun.delete(what)
    return answer
  } catch (error) {
    if (error instanceof Refusal && error.status < 500) begun.delete(what)
    throw error
  }
}
