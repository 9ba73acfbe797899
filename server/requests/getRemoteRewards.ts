import { runningSides } from '../classes/totals'
import { name, request } from '../request'

type ActionRow = { id: number; action: unknown }

/** Hands over what an administrator has sent to this game, each action once and in the order in which it was sent. */
export const getRemoteRewards = request<{ language: string }>(
  'player',
  { language: name },
  async ({ body: { language }, player, store, now }) => {
    const rows = await store.query<ActionRow>('delete from remote_actions where player = $1 and language = $2 returning id, action', [
      player.key,
      language,
    ])
    const actions = rows.sort((one, other) => one.id - other.id).map(({ action }) => action)
    return { rewards: JSON.stringify(actions), banned: player.banned, classCompObject: runningSides(now) }
  },
)
