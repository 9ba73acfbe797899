import { DAY, HOUR, MINUTE } from '../src/rules/clock'
import { refuse } from './context'
import { isKnown, type Sender } from './known'
import type { Store } from './store/store'

export type Limit = {
  most: number
  within: number
  /** Whoever finds it used up waits only until there is room for one more: for what many people share. */
  slows?: boolean
}

/**
 * What isn't one request alone. Those say it themselves, in `requests/`. A whole school has one address, and so have thousands of
 * phones: what goes by the address slows them down, and leaves out who has played before.
 */
const limits = {
  accounts: { most: 1000, within: HOUR, slows: true },
  // Of one account: log-ins, new names and passwords.
  'account changes': { most: 300, within: HOUR },
  passwords: { most: 600, within: HOUR, slows: true },
  'mails from': { most: 60, within: HOUR, slows: true },
  'mails to': { most: 5, within: HOUR },
  // Characters by which the database grows for one address in a day: with the first games of its newcomers, with whatever else newcomers
  // may add, with more than small games of those who have played before, and with what players add beyond that.
  'first games': { most: 100_000_000, within: DAY, slows: true },
  'growth by newcomers': { most: 200_000_000, within: DAY, slows: true },
  'growth by players': { most: 2_000_000_000, within: DAY, slows: true },
  growth: { most: 700_000_000, within: DAY, slows: true },
  // To a player who has never written back: of one player, and of all newcomers at one address.
  'letters of a stranger': { most: 30, within: DAY },
  'letters of strangers': { most: 300, within: DAY, slows: true },
  'letters of all strangers': { most: 300, within: HOUR },
  // What counts in the rankings of the arena, of one player.
  'battles with newcomers': { most: 5, within: DAY },
  'missed defences': { most: 10, within: DAY },
  // What stands before all others: of one player, and of all newcomers at one address.
  'posts before all': { most: 20, within: HOUR, slows: true },
  'rooms before all': { most: 20, within: HOUR, slows: true },
  'comments before all': { most: 20, within: HOUR, slows: true },
  // To one clan.
  'requests before all': { most: 10, within: DAY, slows: true },
  // By newcomers, for one author.
  'likes of newcomers': { most: 30, within: DAY },
  'tournament passwords': { most: 30, within: HOUR },
  'room passwords': { most: 30, within: HOUR },
  // Ways into race rooms, of which an opening counts as three.
  'race rooms': { most: 20, within: MINUTE },
  'race rooms from': { most: 3000, within: MINUTE, slows: true },
} as const satisfies Record<string, Limit>

type Count = { store: Store; now: number; name: string; amount?: number }

/**
 * Counts something before it happens, so that a hundred at once are no more than the limit, and gives the seconds to wait: 0 while there
 * is room. It stands in the database for all servers.
 */
export async function countLimit(limit: Limit, count: Count): Promise<number> {
  if (limit.slows) return countFlowing(limit, count)
  const { store, now, name, amount = 1 } = count
  const [counted] = await store.query<{ count: number; until: number }>(
    `insert into limits as known values ($1, $2, $3) on conflict (name) do update set
       count = case when known.until > $4 then known.count + $2 else $2 end,
       until = case when known.until > $4 then known.until else excluded.until end
     returning count, until`,
    [name, amount, now + limit.within, now],
  )
  return counted!.count <= limit.most ? 0 : Math.ceil((counted!.until - now) / 1000)
}

/**
 * Like a vessel that empties itself all the time: `until` is when it will be empty. Whoever finds it full is not counted. With `isWhole`
 * there has to be room for the whole amount.
 */
async function countFlowing({ most, within }: Limit, { store, now, name, amount = 1 }: Count, isWhole = false): Promise<number> {
  const takes = Math.ceil((amount * within) / most)
  if (isWhole && takes > within) return Math.ceil(within / 1000)
  const fullFrom = now + within - (isWhole ? takes : Math.ceil(within / most))
  const [counted] = await store.query<{ count: number; until: number }>(
    `insert into limits as known values ($1, 1, $2::bigint + $3::bigint) on conflict (name) do update set
       count = (known.until <= $4 or $3::bigint <= 0)::integer,
       until = case when known.until <= $4 or $3::bigint <= 0 then greatest(known.until, $2) + $3 else known.until end
     returning count, until`,
    [name, now, takes, fullFrom],
  )
  return counted!.count > 0 ? 0 : Math.ceil((counted!.until - fullFrom) / 1000)
}

/** The seconds to wait until this may come from one address or player, or go to one receiver: 0 while there is room. */
export const pauseFor = (store: Store, kind: keyof typeof limits, who: string, now: number, amount?: number): Promise<number> =>
  countLimit(limits[kind], { store, now, name: `${kind} ${who}`, amount })

type Shown = 'posts' | 'rooms' | 'comments' | 'requests'

/** Whether it has to stand behind what others have brought, since so much from the same side stands before them. It is there all the same. */
export const standsBehind = async (store: Store, shown: Shown, who: string, now: number): Promise<boolean> =>
  (await pauseFor(store, `${shown} before all`, who, now)) > 0

export async function demandLimit(...check: Parameters<typeof pauseFor>): Promise<void> {
  const seconds = await pauseFor(...check)
  if (seconds > 0) refuse(429, seconds)
}

/** So many characters may a player add in a day, for each day of play: ten times what a game grows by. */
const OWN_GROWTH = 500_000
const MOST_DAYS = 20
/** Three times what a game takes after its first day, and what one grows by on any other. */
const SMALL_GAME = 50_000

/**
 * What doesn't grow is free, and what a known player's game grows by in a day as well. The rest comes out of what the address has for all.
 * Accounts cost nothing, and tomorrow all of them are known: whoever fills the shares leaves room for the small games of the others.
 */
export async function demandGrowth(store: Store, sender: Sender, now: number, amount: number): Promise<void> {
  if (amount <= 0) return
  const { account, days, address } = sender
  const hasRoom = async (what: string, most: number) =>
    (await countFlowing({ most, within: DAY }, { store, now, name: `${what} of ${account}`, amount }, true)) === 0
  if (account && days > 0 && (await hasRoom('growth', OWN_GROWTH * Math.min(days, MOST_DAYS)))) {
    const isSmall = await hasRoom('small game', SMALL_GAME)
    if (isSmall && isKnown(sender)) return
    const share = isKnown(sender) ? 'growth by players' : isSmall ? 'first games' : 'growth by newcomers'
    if ((await pauseFor(store, share, address, now, amount)) === 0) return
  }
  await demandLimit(store, 'growth', address, now, amount)
}

/** Where a request comes from. Whoever has one address of the new kind has a whole block of them. */
export const originOf = (ip: string): string => (ip.includes(':') && !ip.includes('.') ? ip.split(':').slice(0, 4).join(':') : ip)
