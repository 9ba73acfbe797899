import { openChests } from '../chests/opening'
import { course, number, optional, request } from '../request'

type Body = { language: string; amount: 1 | 10; opening?: number }

/** Opens one super chest, or ten. Refuses a player who has fewer. */
export const openSuperChest = request<Body>(
  'player',
  { language: course, amount: { enum: [1, 10] }, opening: optional(number) },
  async ({ body: { language, ...asked }, player, store, now }) => {
    const chests = await openChests(store, { player: player.key, language }, asked, now)
    return asked.amount === 1 ? chests[0] : chests
  },
)
