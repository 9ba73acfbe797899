import type { Store } from '../store/store'

/** A teacher's check is a number, the road's a text: 5 and "5" are two. */
export type Check = number | string

const TEACHERS = 18
const LAST_STAGE = 400
const NO_BATCH = -1

const isCheck = (check: Check): boolean =>
  typeof check === 'number'
    ? Number.isInteger(check) && check >= 0 && check < TEACHERS
    : /^[1-9]\d*$/.test(check) && Number(check) % 5 === 0 && Number(check) <= LAST_STAGE

type Account = { batch: number; granted: number; opened: number }

/** The player's account of chests. It stays locked until the work is done, so that no check is paid twice. */
export async function openAccount(store: Store, player: string, language: string): Promise<Account> {
  await store.query('insert into super_chests (player, language) values ($1, $2) on conflict do nothing', [player, language])
  const [account] = await store.query<Account>(
    'select batch, granted, opened from super_chests where player = $1 and language = $2 for update',
    [player, language],
  )
  return account!
}

const grant = (store: Store, player: string, language: string, amount: number, batch: number) =>
  store.query('update super_chests set granted = granted + $3, batch = $4 where player = $1 and language = $2', [
    player,
    language,
    amount,
    batch,
  ])

/**
 * Grants a chest for each check that was never paid. A game drops its checks when it hears of the chests: as long as it still
 * sends those paid last, that answer was lost, and they are told again without being granted twice.
 */
export async function payChecks(store: Store, player: string, language: string, checks: readonly Check[]): Promise<number> {
  const wanted = [...new Set(checks.filter(isCheck).map(check => JSON.stringify(check)))]
  return store.tx(async inner => {
    const { batch: last } = await openAccount(inner, player, language)
    const paid = await inner.query<{ which: string; batch: number }>(
      'select which, batch from chest_checks where player = $1 and language = $2 and which = any($3)',
      [player, language, wanted],
    )
    const untold = paid.filter(({ batch }) => batch === last)
    const fresh = wanted.filter(which => paid.every(row => row.which !== which))
    const batch = untold.length > 0 ? last : last + 1
    for (const which of fresh) await inner.query('insert into chest_checks values ($1, $2, $3, $4)', [player, language, which, batch])
    await grant(inner, player, language, fresh.length, batch)
    return untold.length + fresh.length
  })
}

/** Counts chests that the player was given elsewhere. */
export async function grantChests(store: Store, player: string, language: string, amount: number): Promise<void> {
  await store.tx(async inner => {
    const { batch } = await openAccount(inner, player, language)
    await grant(inner, player, language, amount, batch)
  })
}

/** The chests for the quests of a day are granted once, however often the game has to ask. */
export async function payDaily(store: Store, player: string, language: string, amount: number, day: string): Promise<number> {
  return store.tx(async inner => {
    const { batch } = await openAccount(inner, player, language)
    const isFirst = await inner.query('insert into chest_checks values ($1, $2, $3, $4) on conflict do nothing returning which', [
      player,
      language,
      day,
      NO_BATCH,
    ])
    if (isFirst.length > 0) await grant(inner, player, language, amount, batch)
    return amount
  })
}
