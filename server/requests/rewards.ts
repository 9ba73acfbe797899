import { beasts } from '../../src/rules/beasts/beastKinds'
import { parseList } from '../../src/rules/json'
import { lookUp } from '../../src/rules/lookUp'
import type { RemoteAction } from '../../src/rules/rewards/rewardRecords'
import { newborn } from '../chests/contents'
import { chestsLeft, findSpirits } from '../chests/opening'
import { clanNameOf } from '../clans/clans'
import { runningSides } from '../classes/totals'
import { refuse } from '../context'
import { demandAdmin } from '../players/admins'
import { findGame } from '../players/games'
import { keepLogins } from '../players/logins'
import { findPlayer } from '../players/players'
import { actionOrder, MOST_CHESTS, sendActions, takeActions } from '../players/remoteActions'
import { numberOf, textOf } from '../values'
import { course, name, number, optional } from './fields'
import { adds, changes } from './limits'
import { request } from './request'

/**
 * Tells what waits for this game until it is named in `taken`: gifts of administrators, what races have paid. Tells a banned player
 * so, names the player's clan, lists the spirits, and joins the days on which the player came to any device.
 */
export const getRemoteRewards = request(
  'get-remote-rewards',
  {
    who: 'player',
    body: {
      language: course,
      taken: optional({ type: 'array', items: name, maxItems: 10_000 }),
      dailyLogin: optional(number),
      dailyLoginStreak: optional(number),
    },
    // It names all gifts that were taken.
    limit: changes(1200, 1000),
    evenBanned: true,
    more: ['checkIfBanned', 'needToGetClassSource'],
  },
  async ({ body: { language, taken, dailyLogin, dailyLoginStreak }, player, store, now }) => {
    const told = dailyLogin !== undefined && dailyLoginStreak !== undefined && { dailyLogin, dailyLoginStreak }
    const actions = await takeActions(store, player.key, language, taken)
    const owner = { player: player.key, language }
    const spirits = await findSpirits(store, owner)
    return {
      rewards: JSON.stringify(actions),
      banned: player.banned,
      clan: (await clanNameOf(store, player.key, language)) ?? '',
      classCompObject: runningSides(now),
      super_chests: await chestsLeft(store, owner),
      ...(told && { logins: await keepLogins(store, player.key, told, now) }),
      ...(spirits.length > 0 && { arrayOfNFTs: spirits }),
    }
  },
)

/** Of one thing at once. */
const most: Readonly<Record<string, number>> = { chest: MOST_CHESTS, superChests: MOST_CHESTS }
const MOST = 10_000_000

/** What is set may also be a time. */
function isWithinReason({ action, type = '', amount, setTo = {} }: RemoteAction): boolean {
  const isCount = action === 'add' || action === 'remove'
  if (typeof type !== 'string' || !(setTo instanceof Object) || (isCount && amount instanceof Object)) return false
  const largest = isCount ? (lookUp(most, type) ?? MOST) : Number.MAX_SAFE_INTEGER
  return ![amount, ...Object.values(setTo)].some(value => Math.abs(numberOf(value)) > largest)
}

/** An administrator names a beast by its kind in place of an amount; what it is like, the server knows. */
function complete(action: RemoteAction): RemoteAction {
  if (action.action !== 'add' || action.type !== 'beast' || action.details) return action
  const kind = textOf(action.amount)
  return lookUp(beasts, kind) ? { ...action, amount: 1, details: newborn(kind) } : refuse(400)
}

/** An administrator changes somebody's game. */
export const sendRewards = request(
  'send-rewards',
  { who: 'player', body: { language: course, sendTo: name, rewardString: { type: 'string', maxLength: 100_000 } }, limit: adds(600, 200) },
  async ({ body: { language, sendTo, rewardString }, player, store, now }) => {
    await demandAdmin(store, player)
    const actions = parseList<RemoteAction | null>(rewardString).filter(entry => entry !== null)
    if (actions.length === 0 || !actions.every(entry => actionOrder.includes(entry.action) && isWithinReason(entry))) refuse(400)
    const receiver = (await findPlayer(store, sendTo)) ?? refuse(404)
    if (!(await findGame(store, receiver, language))) refuse(404)
    await sendActions(store, receiver.key, language, actions.map(complete), now)
    return 'Success'
  },
)
