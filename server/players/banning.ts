import type { Store } from '../store/store'
import { handOver } from '../tournaments/custom'
import { findPlayer } from './players'

/** Tells what came of it. */
export async function setBanned(store: Store, { name, banned }: { name: string; banned: boolean }): Promise<string> {
  const player = await findPlayer(store, name)
  if (!player) return `There is no player "${name}".`
  await store.query('update players set banned = $2 where key = $1', [player.key, banned])
  if (banned) await handOver(store, player.key)
  return `${player.username} is ${banned ? 'banned' : 'no longer banned'}.`
}
