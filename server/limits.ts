import { DAY, HOUR, MINUTE } from '../src/rules/clock'
import { refuse } from './context'
import type { Store } from './store/store'

export type Limit = { most: number; within: number }

/** What isn't one request alone. Those have their own table: `requests/limits.ts`. A school has one address for all its pupils. */
const limits = {
  accounts: { most: 300, within: HOUR },
  // Of one account: log-ins, new names and passwords.
  'account changes': { most: 300, within: HOUR },
  passwords: { most: 600, within: HOUR },
  'mails from': { most: 60, within: HOUR },
  'mails to': { most: 5, within: HOUR },
  // Characters by which the database grows for one address.
  growth: { most: 1_000_000_000, within: DAY },
  // From one address to a player who has never written back.
  'letters of strangers': { most: 30, within: DAY },
  'letters of all strangers': { most: 300, within: HOUR },
  'tournament passwords': { most: 30, within: HOUR },
  'room passwords': { most: 30, within: HOUR },
  // Ways into race rooms, of which an opening counts as three.
  'race rooms': { most: 20, within: MINUTE },
  'race rooms from': { most: 600, within: MINUTE },
} as const

type Count = { store: Store; now: number; name: string; amount?: number }

/**
 * Counts something before it happens, so that a hundred at once are no more than the limit, and gives the seconds to wait: 0 while there
 * is room. It stands in the database for all servers.
 */
export async function countLimit({ most, within }: Limit, { store, now, name, amount = 1 }: Count): Promise<number> {
  const [counted] = await store.query<{ count: number; until: number }>(
    `insert into limits as known values ($1, $2, $3) on conflict (name) do update set
       count = case when known.until > $4 then known.count + $2 else $2 end,
       until = case when known.until > $4 then known.until else excluded.until end
     returning count, until`,
    [name, amount, now + within, now],
  )
  return counted!.count <= most ? 0 : Math.ceil((counted!.until - now) / 1000)
}

/** The seconds to wait until this may come from one address or player, or go to one receiver: 0 while there is room. */
export const pauseFor = (store: Store, kind: keyof typeof limits, who: string, now: number, amount?: number): Promise<number> =>
  countLimit(limits[kind], { store, now, name: `${kind} ${who}`, amount })

export async function demandLimit(...check: Parameters<typeof pauseFor>): Promise<void> {
  const seconds = await pauseFor(...check)
  if (seconds > 0) refuse(429, seconds)
}

/** Where a request comes from. Whoever has one address of the new kind has a whole block of them. */
export const originOf = (ip: string): string => (ip.includes(':') && !ip.includes('.') ? ip.split(':').slice(0, 4).join(':') : ip)
