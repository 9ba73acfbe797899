/*
 * Lets an administrator put remote actions into another player's game. The sender is checked
 * first, then the text is parsed and its action names tested, and after that the receiver and
 * their game in the given language are looked up. Until sendActions runs at the end, each failed
 * check ends the request through refuse.
 */
import { beasts } from '../../src/rules/beastKinds'
import { parseList } from '../../src/rules/json'
import { lookUp } from '../../src/rules/lookUp'
import type { RemoteAction } from '../../src/rules/records'
import { newborn } from '../chests/contents'
import { refuse } from '../context'
import { demandAdmin } from '../players/admins'
import { findGame } from '../players/games'
import { findPlayer } from '../players/players'
import { actionOrder, sendActions } from '../players/remoteActions'
import { course, name, request } from '../request'

/** An administrator names a beast by its kind in place of an amount; what it is like, the server knows. */
function complete(action: RemoteAction): RemoteAction {
  // Other actions, and beasts that already bring details, pass through unchanged. Otherwise amount
  // holds the kind: a known kind k becomes amount 1 with details newborn(k), and an unknown one is
  // refused with 400.
  if (action.action !== 'add' || action.type !== 'beast' || action.details) return action
  const kind = String(action.amount)
  return lookUp(beasts, kind) ? { ...action, amount: 1, details: newborn(kind) } : refuse(400)
}

/** An administrator changes somebody's game. */
export const sendRewards = request<{ language: string; sendTo: string; rewardString: string }>(
  'player',
  { language: course, sendTo: name, rewardString: { type: 'string', maxLength: 100_000 } },
  async ({ body: { language, sendTo, rewardString }, player, store, now }) => {
    await demandAdmin(store, player)
    const actions = parseList<RemoteAction | null>(rewardString).filter(entry => entry !== null)
    // Null entries are dropped before this, so a list of nothing but nulls counts as empty and
    // gets 400. One unknown action name refuses the whole list.
    if (actions.length === 0 || !actions.every(({ action }) => actionOrder.includes(action))) refuse(400)
    const receiver = (await findPlayer(store, sendTo)) ?? refuse(404)
    if (!(await findGame(store, receiver, language))) refuse(404)
    // The map finishes before sendActions is called, so one unknown beast kind stops the request
    // with no action sent.
    await sendActions(store, receiver.key, language, actions.map(complete), now)
    return 'Success'
  },
)
