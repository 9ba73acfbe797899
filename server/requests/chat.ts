import { DAY, MINUTE } from '../../src/rules/clock'
import type { ChatMessage } from '../../src/rules/social/messageRecords'
import { clanNameOf } from '../clans/clans'
import { classNameOf, classOf } from '../classes/members'
import { refuse } from '../context'
import { standsBehind } from '../limits'
import { isAdmin } from '../players/admins'
import { countLike } from '../players/awards'
import { isFitForAll } from '../players/names'
import { keyOf, type Player } from '../players/players'
import { addPost, findAuthor, isOpenToAll, listRoom, type Post } from '../social/rooms'
import { toJson } from '../store/store'
import { course, name, number, optional, text } from './fields'
import { adds, reads } from './limits'
import { request } from './request'

/** The rooms of the player's own class and clan, whatever the game names, then everybody's, the news and the practice room. */
export const getMessagesWithClan = request(
  'get-messages-with-clan',
  { who: 'player', body: { language: course }, limit: reads, more: ['className', 'clanName'] },
  async ({ body, player, ...context }) => {
    const { language } = body
    const ownClass = await classOf(context.store, player.key, language)
    return Promise.all([
      ownClass ? listRoom(context, player, language, 'class', ownClass) : [],
      player.clan_key ? listRoom(context, player, language, 'clan', player.clan_key) : [],
      listRoom(context, player, language, 'global'),
      listRoom(context, player, language, 'news'),
      listRoom(context, player, language, 'practice'),
    ])
  },
)

const numberOrNull = optional({ ...number, nullable: true })
const grade = optional({ type: ['number', 'string'], maxLength: 10 })
/** How far the author has come, as the game tells it. Who it is the server writes by itself. */
const standing = {
  arena_rank: numberOrNull,
  class_rank: numberOrNull,
  top_100_rank: numberOrNull,
  grade,
  spirit_rarity: numberOrNull,
  questions_answered_correctly: numberOrNull,
  login_streak: numberOrNull,
  weekly_wins: numberOrNull,
  exam_wins: numberOrNull,
  league_wins: numberOrNull,
}
type Standing = Pick<ChatMessage, keyof typeof standing>

const figures = ['level', 'attack', 'speed', 'life', 'loyalty'] as const
const beast = {
  type: 'object',
  properties: {
    name: { type: 'string', maxLength: 100 },
    img: name,
    level: number,
    attack: number,
    speed: number,
    life: number,
    loyalty: number,
  },
  required: ['img', 'level'],
} as const

/** So long a message may come again, with the same time in it, because its answer was lost. */
const REPEATED = 5 * MINUTE

/** The room that a message names: by its own name, or by that of the class. Only those of the player's own class and clan are open. */
function roomOf(named: string, player: Player, ownClass: string | undefined): Required<Pick<Post, 'room' | 'owner'>> {
  if (named === 'global' || named === 'practice') return { room: named, owner: '' }
  if (named === 'clan') return { room: 'clan', owner: player.clan_key ?? refuse(403) }
  return ownClass === named || ownClass === keyOf(named) ? { room: 'class', owner: ownClass } : refuse(403)
}

export const postMessage = request(
  'post-message',
  {
    who: 'player',
    body: {
      language: course,
      class: { type: ['string', 'number'], maxLength: 320 },
      message: { type: 'string', minLength: 1, maxLength: 252 },
      current_beast: beast,
      clan_name: optional({ ...text, nullable: true }),
      ...standing,
    },
    // The game itself waits between two posts, for some seconds in the clan's room.
    limit: adds(30, 20, { within: MINUTE }),
    more: ['timestamp', 'class_name', 'clan'],
  },
  async ({ body, player, store, now, origin }) => {
    const { language, message, current_beast, timestamp } = body
    const ownClass = await classOf(store, player.key, language)
    const place = { language, ...roomOf(String(body.class), player, ownClass) }
    const [said] = await store.query(
      `select id from chat_messages where language = $1 and room = $2 and owner = $3 and player = $4 and created > $5 and post ->> 'timestamp' = $6`,
      [language, place.room, place.owner, player.key, now - REPEATED, String(timestamp)],
    )
    if (said) return message
    const clan = (await clanNameOf(store, player.key, language)) ?? null
    const { name: given = '', img, ...rest } = current_beast
    const name = isFitForAll(given) ? given : ''
    const post = {
      timestamp,
      ...Object.fromEntries(Object.keys(standing).map(field => [field, body[field as keyof Standing]])),
      username: player.username,
      message,
      language,
      class: body.class,
      clan: place.room === 'clan' ? clan : null,
      class_name: ownClass ? await classNameOf(store, ownClass) : '',
      clan_name: clan,
      current_beast: JSON.stringify({ name, ...Object.fromEntries(figures.map(figure => [figure, rest[figure]])), img }),
    }
    const behind = isOpenToAll(place) && (await standsBehind(store, 'posts', origin, now))
    await addPost(store, { ...place, player: player.key, post, behind }, now)
    return message
  },
)

/** Counts once for each player, and in the event of the likes for whoever has written the message. */
export const likeChatMessage = request(
  'like-chat-message',
  {
    who: 'player',
    body: { language: course, id: { type: ['string', 'integer'], maxLength: 320 } },
    limit: adds(1200, 5),
    more: ['author', 'isPractice'],
  },
  async ({ body: { language, id }, player, store, sender, now }) =>
    store.tx(async inner => {
      const author = (await findAuthor(inner, player, language, String(id), now)) ?? refuse(404)
      const liked = await inner.query('insert into chat_likes values ($1, $2) on conflict do nothing returning message', [
        String(id),
        player.key,
      ])
      if (liked.length === 0) refuse(401)
      if (author && author !== player.key) await countLike(inner, author, language, sender, now)
      return true
    }),
)

/** News of administrators is read at once; that of others waits for one of them. */
export const postNews = request(
  'post-news',
  {
    who: 'player',
    body: { language: course, message: text, image_url: text, category: { type: 'string', maxLength: 100 } },
    limit: adds(10, 20, { within: DAY }),
    more: ['server'],
  },
  async ({ body: { language, message, image_url, category }, player, store, now }) => {
    const post = { message, image_url, category, posted_by: player.username }
    // On a bad line it is sent again and again.
    const [said] = await store.query(
      `select id from chat_messages where language = $1 and room = 'news' and player = $2 and created > $3 and post = $4::jsonb`,
      [language, player.key, now - DAY, toJson(post)],
    )
    if (said) return true
    const approved = message.trim() !== '' && (await isAdmin(store, player))
    await addPost(store, { language, room: 'news', player: player.key, post, approved }, now)
    return true
  },
)
