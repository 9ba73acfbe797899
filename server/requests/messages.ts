import { classOf } from '../classes/members'
import { keyOf } from '../players/players'
import { course, name, optional, request } from '../request'
import { readInbox } from '../social/inbox'
import { listRoom } from '../social/rooms'

/** The rooms of the player's own class and clan, whatever the game names, then everybody's, the news and the practice room. */
export const getMessagesWithClan = request<{ language: string }>('player', { language: course }, async ({ body, player, ...context }) => {
  const { language } = body
  const ownClass = await classOf(context.store, player.key, language)
  return Promise.all([
    ownClass ? listRoom(context, player, language, 'class', ownClass) : [],
    player.clan_key ? listRoom(context, player, language, 'clan', player.clan_key) : [],
    listRoom(context, player, language, 'global'),
    listRoom(context, player, language, 'news'),
    listRoom(context, player, language, 'practice'),
  ])
})

export const getPrivateMessages = request<{ language: string; blockedUsers?: string[] }>(
  'player',
  { language: course, blockedUsers: optional({ type: 'array', items: name, maxItems: 10_000 }) },
  async ({ body: { language, blockedUsers = [] }, player, store }) =>
    readInbox(store, player, await classOf(store, player.key, language), language, blockedUsers.map(keyOf)),
)
