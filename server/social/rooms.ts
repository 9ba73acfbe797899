import type { ChatMessage } from '../../src/rules/records'
import type { Context } from '../context'
import type { Player } from '../players/players'
import { chatterIn } from '../simulated/chatter'
import { calendarNews, type NewsPost } from './news'

export type Room = 'global' | 'class' | 'clan' | 'practice' | 'news'
type Row = { id: number; post: ChatMessage | NewsPost; created: number }

const LISTED = 50
const newestFirst = <Post extends { timestamp: unknown }>(posts: Post[]): Post[] =>
  posts.sort((one, other) => Number(other.timestamp) - Number(one.timestamp)).slice(0, LISTED)

async function readPosts({ store }: Pick<Context, 'store'>, language: string, room: Room, owner: string): Promise<ChatMessage[]> {
  const rows = await store.query<Row>(
    `select id, post, created from chat_messages
     where language = $1 and room = $2 and owner = $3 and approved order by created desc, id desc limit ${LISTED}`,
    [language, room, owner],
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
  const posts = await readPosts(context, language, room, owner)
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
