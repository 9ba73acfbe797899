import { parseList } from '../../src/rules/json'
import type { RemoteAction } from '../../src/rules/records'
import { refuse } from '../context'
import { demandAdmin } from '../players/admins'
import { findGame } from '../players/games'
import { findPlayer } from '../players/players'
import { actionOrder, sendActions } from '../players/remoteActions'
import { course, name, request } from '../request'

/** An administrator changes somebody's game. */
export const sendRewards = request<{ language: string; sendTo: string; rewardString: string }>(
  'player',
  { language: course, sendTo: name, rewardString: { type: 'string', maxLength: 100_000 } },
  async ({ body: { language, sendTo, rewardString }, player, store, now }) => {
    await demandAdmin(store, player)
    const actions = parseList<RemoteAction | null>(rewardString).filter(entry => entry !== null)
    if (actions.length === 0 || !actions.every(({ action }) => actionOrder.includes(action))) refuse(400)
    const receiver = (await findPlayer(store, sendTo)) ?? refuse(404)
    if (!(await findGame(store, receiver, language))) refuse(404)
    await sendActions(store, receiver.key, language, actions, now)
    return 'Success'
  },
)
