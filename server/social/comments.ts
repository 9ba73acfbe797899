import type { CommentRecord } from '../../src/rules/social/messageRecords'
import type { Store } from '../store/store'

type Row = Omit<CommentRecord, 'english' | 'spanish' | 'translated' | 'type'> & { item: Partial<CommentRecord> | null }

/** Nobody makes a thread so long that the others can't open it. */
const REPLIES = 100

/** These comments in this order, each with its last replies behind it. */
export async function readThreads(store: Store, ids: readonly number[]): Promise<CommentRecord[]> {
  const rows = await store.query<Row>(
    `select c.id, c.parent as parent_id, c.vocab_id, players.username as author, c.beast, c.title, c.comment, c.class_name,
       c.likes, c.created as timestamp, c.item,
       ',' || coalesce((select string_agg(player || ',', '') from comment_likes where comment = c.id), '') as users_liked
     from (select *, row_number() over (partition by parent order by id desc) as place from comments
       where id = any($1) or parent = any($1)) c join players on players.key = c.player
     where (c.parent is null or c.place <= ${REPLIES}) and not players.banned
     order by array_position($1::bigint[], coalesce(c.parent, c.id)), c.parent is not null, c.id`,
    [ids],
  )
  return rows.map(({ item, ...comment }) => ({ ...comment, ...item }))
}
