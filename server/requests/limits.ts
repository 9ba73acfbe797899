import { HOUR } from '../../src/rules/clock'
import { refuse } from '../context'
import type { Sender } from '../known'
import { countLimit, demandGrowth, type Limit } from '../limits'
import { keyOf } from '../players/players'
import type { Store } from '../store/store'

type Writing = Limit & {
  /** Of a body. */
  kilobytes: number
  /** It leaves more in the database each time, and counts by its length too. */
  grows?: boolean
  /** How many may go to one receiver, whom this field names. */
  receiver?: { field: string; most: number }
}
type More = Partial<Pick<Writing, 'within' | 'receiver'>>

/** How often one player may send a request, and its largest body in kilobytes. */
export type RequestLimit = Writing | typeof reads

/** Writes nothing of what is sent. */
export const reads = 'reads'
/** Writes over what is there. In an hour of quick play no game sends one of these half as often. */
export const changes = (most = 1200, kilobytes = 20, more?: More): Writing => ({ most, kilobytes, within: HOUR, ...more })
export const adds = (most: number, kilobytes: number, more?: More): Writing => ({ ...changes(most, kilobytes, more), grows: true })

type Sent = { name: string; limit: Writing; body: Record<string, unknown>; sender: Sender }

/** Refuses what is too much, with the time to wait. A sender who is refused costs the receiver and the address nothing. */
export async function demandRoomFor(store: Store, { name, limit, body, sender }: Sent, now: number): Promise<void> {
  const demand = async (most: number, who: string, slows = false) => {
    const seconds = await countLimit({ ...limit, most, slows }, { store, now, name: `${name} ${who}` })
    if (seconds > 0) refuse(429, seconds)
  }
  const { most, receiver, grows } = limit
  await demand(most, `from ${sender.account ?? sender.address}`, !sender.account)
  const addressee = receiver && keyOf(body[receiver.field])
  if (receiver && addressee) await demand(receiver.most, `to ${addressee}`)
  if (grows) await demandGrowth(store, sender, now, JSON.stringify(body).length)
}
