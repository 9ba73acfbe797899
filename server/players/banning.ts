import { roles } from '../clans/clans'
import type { Store } from '../store/store'
import { handOver } from '../tournaments/custom'
import { findPlayer } from './players'

/** Tells what came of it. */
export async function setBanned(store: Store, { name, banned }: { name: string; banned: boolean }): Promise<string> {
  const player = await findPlayer(store, name)
  if (!player) return `There is no player "${name}".`
  await store.tx(async inner => {
    await inner.query('update players set banned = $2 where key = $1', [player.key, banned])
    // In his clans he stands behind all others, and is one of them again when the ban is lifted.
    await inner.query('update clan_members set role = $2 where real_player = $1 and role = any($3)', [
      player.key,
      banned ? roles.banned : roles.member,
      banned ? Object.values(roles) : [roles.banned],
    ])
    // What he has made is run by others from now on.
    if (banned) await handOver(inner, player.key)
  })
  return `${player.username} is ${banned ? 'banned' : 'no longer banned'}.`
}
