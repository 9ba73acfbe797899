import type { RemoteAction } from '../../src/rules/records'
import { runningSides } from '../classes/totals'
import { course, request } from '../request'
import { actionOrder } from './sendRewards'

type ActionRow = { id: number; action: RemoteAction }
const orderOf = ({ action }: ActionRow) => actionOrder.indexOf(action.action)

/** Hands over what administrators have sent to this game, each action once. */
export const getRemoteRewards = request<{ language: string }>(
  'player',
  { language: course },
  async ({ body: { language }, player, store, now }) => {
    const rows = await store.query<ActionRow>('delete from remote_actions where player = $1 and language = $2 returning id, action', [
      player.key,
      language,
    ])
    const actions = rows.sort((one, other) => orderOf(one) - orderOf(other) || one.id - other.id).map(({ action }) => action)
    return { rewards: JSON.stringify(actions), banned: player.banned, classCompObject: runningSides(now) }
  },
)
