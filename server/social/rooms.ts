import type { ChatMessage } from '../../src/rules/social/messageRecords'
import { classOf, isAutomatic } from '../classes/members'
import type { Context } from '../context'
import { isShown, type Player } from '../players/players'
import { chatterIn } from '../simulated/chatter'
import { type Store, toJson } from '../store/store'
import { calendarNews, type NewsPost } from './news'

export type Room = 'global' | 'class' | 'clan' | 'practice' | 'news'
type Row = { id: number; post: ChatMessage | NewsPost; created: number }

const LISTED = 50
const newestFirst = <Post extends { timestamp: unknown }>(posts: Post[]): Post[] =>
  posts.sort((one, other) => Number(other.timestamp) - Number(one.timestamp)).slice(0, LISTED)

/** Of those that stand behind the others, so many have a place, and as many of the reader's own. */
const LISTED_BEHIND = 15

async function readPosts(
  { store }: Pick<Context, 'store'>,
  reader: string,
  language: string,
  room: Room,
  owner: string,
): Promise<ChatMessage[]> {
  const newest = (which: string, most: number) =>
    `(select id, post, created from chat_messages where language = $1 and room = $2 and owner = $3 and approved and ${isShown('player')}
       and ${which} order by created desc, id desc limit ${most})`
  const rows = await store.query<Row>(
    `${newest('not behind', LISTED)} union all ${newest('behind and player <> $4', LISTED_BEHIND)}
     union all ${newest('behind and player = $4', LISTED_BEHIND)} order by created desc, id desc`,
    [language, room, owner, reader],
  )
  return rows.map(({ id, post, created }) => ({ ...(post as ChatMessage), id: String(id), timestamp: created }))
}

/** The messages of a room, the newest first. `owner` is the key of the class or clan that the room belongs to. */
export async function listRoom(
  context: Pick<Context, 'store'> & { now: number },
  player: Player,
  language: string,
  room: Room,
  owner = '',
) {
  const posts = await readPosts(context, player.key, language, room, owner)
  if (room === 'news') return newestFirst([...posts, ...calendarNews(context.now)])
  const company = room === 'clan' ? [] : chatterIn(room, language, owner, context.now)
  const messages = newestFirst([...posts, ...company])
  const likes = await context.store.query<{ message: string; likes: number; own: boolean }>(
    'select message, count(*) as likes, bool_or(player = $2) as own from chat_likes where message = any($1) group by message',
    [messages.map(({ id }) => String(id)), player.key],
  )
  const found = new Map(likes.map(row => [row.message, row]))
  return messages.map(message => {
    const { likes = 0, own = false } = found.get(String(message.id)) ?? {}
    return { ...message, likes, users_liked: own }
  })
}

export type Post = {
  language: string
  room: Room
  /** The key of the class or clan that the room belongs to. */
  owner?: string
  /** It goes when this player is deleted. */
  player?: string
  post: Omit<ChatMessage, 'id' | 'timestamp'> | Omit<NewsPost, 'id' | 'timestamp'>
  /** News of players waits until it is. */
  approved?: boolean
  /** It makes room for what others say. */
  behind?: boolean
}

/** Rooms in which strangers meet. The members of a clan, or of a class that somebody has made, are among themselves. */
export const isOpenToAll = ({ room, owner = '' }: Pick<Post, 'room' | 'owner'>): boolean =>
  room === 'global' || room === 'practice' || (room === 'class' && isAutomatic(owner))

/** Puts something into a room. What the server itself has to tell there is marked in the post: `is_clan_action`, `is_challenge`. */
export async function addPost(
  store: Store,
  { language, room, owner = '', player, post, approved = true, behind = false }: Post,
  now: number,
): Promise<void> {
  await store.query(
    'insert into chat_messages (language, room, owner, player, post, approved, behind, created) values ($1, $2, $3, $4, $5, $6, $7, $8)',
    [language, room, owner, player ?? null, toJson(post), approved, behind, now],
  )
}

/** The author of a message that the player can see: a key, or "" for a simulated player. */
export async function findAuthor(store: Store, player: Player, language: string, id: string, now: number): Promise<string | undefined> {
  const ownClass = await classOf(store, player.key, language)
  if (!/^\d+$/.test(id)) {
    const company = [
      ...chatterIn('global', language, '', now),
      ...chatterIn('practice', language, '', now),
      ...(ownClass ? chatterIn('class', language, ownClass, now) : []),
    ]
    return company.some(message => message.id === id) ? '' : undefined
  }
  const [found] = await store.query<{ player: string | null }>(
    `select player from chat_messages where id = $1 and language = $2 and
       (room in ('global', 'practice') or (room = 'class' and owner = $3) or (room = 'clan' and owner = $4))`,
    [id, language, ownClass ?? null, player.clan_key ?? null],
  )
  return found && (found.player ?? '')
}
