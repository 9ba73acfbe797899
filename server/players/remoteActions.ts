import { MINUTE } from '../../src/rules/clock'
import type { RemoteAction } from '../../src/rules/rewards/rewardRecords'
import { type Store, toJson } from '../store/store'
import { lockPlayer } from './players'

/** What sets a value comes before what adds to it. */
export const actionOrder: readonly RemoteAction['action'][] = ['setAll', 'set', 'remove', 'add']

/**
 * Keeps changes for a player's game, which takes them over at its next start. The same ones within a minute are the same request:
 * its answer was lost.
 */
export async function sendActions(
  store: Store,
  player: string,
  language: string,
  actions: readonly RemoteAction[],
  now: number,
): Promise<void> {
  await store.tx(async inner => {
    await lockPlayer(inner, player)
    await inner.query(
      `insert into remote_actions (player, language, action, created) select $1, $2, $3, $4 where not exists (
         select id from remote_actions where player = $1 and language = $2 and action = $3 and created > $5)`,
      [player, language, toJson(actions), now, now - MINUTE],
    )
  })
}

/** Hands each change out once, in the order in which they have to be made. */
export async function takeActions(store: Store, player: string, language: string): Promise<RemoteAction[]> {
  const rows = await store.query<{ id: number; action: RemoteAction[] }>(
    'delete from remote_actions where player = $1 and language = $2 returning id, action',
    [player, language],
  )
  const place = ({ action }: RemoteAction) => actionOrder.indexOf(action)
  return rows
    .sort((one, other) => one.id - other.id)
    .flatMap(({ action }) => action)
    .sort((one, other) => place(one) - place(other))
}
