import { DAY, HOUR, MINUTE } from '../src/rules/clock'
import { refuse } from './context'
import type { Store } from './store/store'

/** How much may come from one address or player, or go to one receiver, within a time. A school has one address for all its pupils. */
const limits = {
  accounts: { most: 300, within: HOUR },
  passwords: { most: 600, within: HOUR },
  'mails from': { most: 60, within: HOUR },
  'mails to': { most: 5, within: HOUR },
  // Characters by which the kept games grow.
  growth: { most: 1_000_000_000, within: DAY },
  // Of one player. The game itself waits between two posts, for some seconds in the clan's room.
  posts: { most: 30, within: MINUTE },
  letters: { most: 60, within: HOUR },
  news: { most: 10, within: DAY },
  'requests to join': { most: 10, within: DAY },
  tournaments: { most: 20, within: DAY },
  'tournament passwords': { most: 30, within: HOUR },
} as const

/** Counts something before it happens, so that a hundred at once are no more than the limit. It stands in the database for all servers. */
export async function isWithinLimit(store: Store, kind: keyof typeof limits, who: string, now: number, amount = 1): Promise<boolean> {
  const { most, within } = limits[kind]
  const [counted] = await store.query<{ count: number }>(
    `insert into limits as known values ($1, $2, $3) on conflict (name) do update set
       count = case when known.until > $4 then known.count + $2 else $2 end,
       until = case when known.until > $4 then known.until else excluded.until end
     returning count`,
    [`${kind} ${who}`, amount, now + within, now],
  )
  if (now > nextCleaning) {
    nextCleaning = now + MINUTE
    await store.query('delete from limits where until <= $1', [now])
  }
  return counted!.count <= most
}
let nextCleaning = 0

export async function demandLimit(...check: Parameters<typeof isWithinLimit>): Promise<void> {
  if (!(await isWithinLimit(...check))) refuse(429)
}

/** Where a request comes from. Whoever has one address of the new kind has a whole block of them. */
export const originOf = (ip: string): string => (ip.includes(':') && !ip.includes('.') ? ip.split(':').slice(0, 4).join(':') : ip)
