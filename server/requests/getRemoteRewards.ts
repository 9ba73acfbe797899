import { runningSides } from '../classes/totals'
import { takeActions } from '../players/remoteActions'
import { course, request } from '../request'

/** Hands over what administrators have sent to this game, and tells a banned player so. */
const remoteRewards = request<{ language: string }>('player', { language: course }, async ({ body: { language }, player, store, now }) => ({
  rewards: JSON.stringify(await takeActions(store, player.key, language)),
  banned: player.banned,
  classCompObject: runningSides(now),
}))
export const getRemoteRewards = { ...remoteRewards, evenBanned: true }
