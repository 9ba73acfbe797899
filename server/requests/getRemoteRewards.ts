import type { RemoteAction } from '../../src/rules/records'
import { grantChests } from '../chests/checks'
import { findSpirits } from '../chests/opening'
import { runningSides } from '../classes/totals'
import { takeActions } from '../players/remoteActions'
import { course, request } from '../request'

/** Hands over what administrators have sent to this game, tells a banned player so, and lists the player's spirits. */
const remoteRewards = request<{ language: string }>('player', { language: course }, async ({ body: { language }, player, store, now }) => {
  const actions = await takeActions(store, player.key, language)
  const chests = actions.reduce((sum, action) => sum + chestsIn(action), 0)
  if (chests > 0) await grantChests(store, player.key, language, chests)
  const spirits = await findSpirits(store, { player: player.key, language })
  return {
    rewards: JSON.stringify(actions),
    banned: player.banned,
    classCompObject: runningSides(now),
    ...(spirits.length > 0 && { arrayOfNFTs: spirits }),
  }
})
export const getRemoteRewards = { ...remoteRewards, evenBanned: true }

/** Without an amount the game adds one. */
const chestsIn = ({ action, type, amount }: RemoteAction): number =>
  action === 'add' && type === 'superChests' ? Math.max(0, Math.floor(Number(amount || 1)) || 0) : 0
