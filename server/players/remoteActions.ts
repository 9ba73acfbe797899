import { MINUTE } from '../../src/rules/clock'
import type { RemoteAction } from '../../src/rules/rewards/rewardRecords'
import { grantChests } from '../chests/checks'
import { type Store, toJson } from '../store/store'
import { numberOf } from '../values'
import { lockPlayer } from './players'

/** What sets a value comes before what adds to it. */
export const actionOrder: readonly RemoteAction['action'][] = ['setAll', 'set', 'remove', 'add']

/**
 * Keeps changes for a player's game until it says that it has taken them. Under one name they are kept once; without a name the same
 * ones within a minute are the same request: its answer was lost.
 */
export async function sendActions(
  store: Store,
  player: string,
  language: string,
  actions: readonly RemoteAction[],
  now: number,
  name?: string,
): Promise<void> {
  await store.tx(async inner => {
    await lockPlayer(inner, player)
    await inner.query(
      `insert into remote_actions (player, language, action, created, name) select $1, $2, $3, $4, coalesce($6, gen_random_uuid()::text)
       where $6::text is not null or not exists (
         select id from remote_actions where player = $1 and language = $2 and action = $3 and created > $5)
       on conflict do nothing`,
      [player, language, toJson(actions), now, now - MINUTE, name ?? null],
    )
  })
}

/** Whether the game hasn't taken it yet. */
export async function isWaiting(store: Store, player: string, language: string, name: string): Promise<boolean> {
  const rows = await store.query('select id from remote_actions where player = $1 and language = $2 and name = $3', [
    player,
    language,
    name,
  ])
  return rows.length > 0
}

/**
 * Tells what waits for a player, in the order in which it has to be done. What the game has `taken` goes. A game that never says so
 * is told once.
 */
export async function takeActions(store: Store, player: string, language: string, taken?: readonly string[]): Promise<RemoteAction[]> {
  return store.tx(async inner => {
    const own = 'player = $1 and language = $2'
    if (taken) await inner.query(`delete from remote_actions where ${own} and name = any($3)`, [player, language, taken])
    const rows = await inner.query<{ id: number; name: string; action: RemoteAction[]; handed: boolean }>(
      `select id, name, action, handed from remote_actions where ${own} order by id for update`,
      [player, language],
    )
    if (rows.length === 0) return []
    const chests = rows.flatMap(({ action, handed }) => (handed ? [] : action.map(chestsIn))).reduce((sum, amount) => sum + amount, 0)
    if (chests > 0) await grantChests(inner, player, language, chests)
    const change = taken ? 'update remote_actions set handed = true' : 'delete from remote_actions'
    await inner.query(`${change} where id = any($1)`, [rows.map(({ id }) => id)])
    const place = ({ action }: RemoteAction) => actionOrder.indexOf(action)
    return rows.flatMap(({ name, action }) => action.map(each => ({ ...each, gift: name }))).sort((one, other) => place(one) - place(other))
  })
}

/** In one gift: they take time to be opened. */
export const MOST_CHESTS = 1000

/** Without an amount the game adds one. */
const chestsIn = ({ action, type, amount }: RemoteAction): number =>
  action === 'add' && type === 'superChests' ? Math.min(MOST_CHESTS, Math.max(0, Math.floor(numberOf(amount || 1)) || 0)) : 0
