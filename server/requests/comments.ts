/*
 * Keeps the comments players write about the items of a course, with their answers and likes.
 * Threads and answers share one table: a thread has no parent, an answer points to its thread, and
 * it goes no deeper. The reading requests choose only the ids of threads, in order and up to a
 * limit, and readThreads makes the records from them. Posting locks the player before looking for
 * earlier comments, so that two posts sent at once are judged one after the other.
 */
import { SECOND } from '../../src/rules/clock'
import type { CommentRecord } from '../../src/rules/social/messageRecords'
import { classNameOf, classOf } from '../classes/members'
import { refuse } from '../context'
import { standsBehind } from '../limits'
import { countLike } from '../players/awards'
import { isShown, lockPlayer } from '../players/players'
import { readThreads } from '../social/comments'
import { type Store, toJson } from '../store/store'
import { anything, course, name, optional } from './fields'
import { adds, changes, reads } from './limits'
import { request } from './request'

/** The key of an item may be a whole sentence. */
const itemKey = { type: 'string', minLength: 1, maxLength: 1_000 } as const
const title = { type: 'string', minLength: 1, maxLength: 255 } as const
const comment = { type: 'string', minLength: 1, maxLength: 4_000 } as const
const itemText = optional({ type: ['string', 'null'], maxLength: 1_000 })
const id = { type: 'integer' } as const

const REPLY_PAUSE = 5 * SECOND
/**
 * Limits the threads read for one item. Answers don't count towards it, since the query takes only
 * rows without a parent.
 */
const IN_THREAD = 200

/** By it the game knows administrators: it is never taken from what was sent. */
async function ownClassName(store: Store, player: string, language: string): Promise<string> {
  const key = await classOf(store, player, language)
  return key ? classNameOf(store, key) : ''
}

/** Starts a thread about an item. The same words by the same player are the same comment. */
export const createComment = request(
  'create-comment',
  {
    who: 'player',
    body: {
      language: course,
      id: itemKey,
      beast: name,
      title,
      comment,
      english: itemText,
      spanish: itemText,
      translated: itemText,
      type: itemText,
    },
    limit: adds(60, 50),
    more: ['class_name', 'sentenceMatches'],
  },
  async ({ body, player, store, now, origin }) =>
    store.tx(async inner => {
      // Without the lock, two copies sent at once would both find nothing posted, and both would
      // be inserted.
      await lockPlayer(inner, player.key)
      const { language, id, beast, title, comment, english, spanish, translated, type } = body
      // Item, title and words must all be equal, so the same words under another title pass. The
      // comparison is with the words as they stand now: once a comment has been edited, its first
      // wording can be posted again.
      const [posted] = await inner.query(
        'select id from comments where player = $1 and language = $2 and vocab_id = $3 and title = $4 and comment = $5',
        [player.key, language, id, title, comment],
      )
      if (posted) refuse(409)
      const className = await ownClassName(inner, player.key, language)
      const item = toJson({ english, spanish, translated, type })
      // Whether a comment stands behind is settled here, at posting. getRecentComments shows such
      // a thread to its author only; getComments doesn't ask about it.
      const [created] = await inner.query<{ id: number }>(
        `insert into comments (language, vocab_id, player, beast, class_name, title, comment, item, created, behind)
         values ($1, $2, $3, $4, $5, $6, $7, $8, $9, $10) returning id`,
        [language, id, player.key, beast, className, title, comment, item, now, await standsBehind(inner, 'comments', origin, now)],
      )
      return created!.id
    }),
)

export const getComments = request(
  'get-comments',
  { who: 'player', body: { language: course, id: itemKey }, limit: reads },
  async ({ body: { language, id }, store }) => {
    // With equal likes the newer thread comes first: of 7 and 9 with three likes each, 9 leads.
    // The parts put into the text of the query come from the code; what the player sent goes in as
    // parameters.
    const found = await store.query<{ id: number }>(
      `select id from comments where language = $1 and vocab_id = $2 and parent is null and ${isShown('player')} order by likes desc, id desc limit ${IN_THREAD}`,
      [language, id],
    )
    return readThreads(
      store,
      found.map(({ id }) => id),
    )
  },
)

/** Answers a comment. Nobody answers an answer. */
export const createCommentResponse = request(
  'create-comment-response',
  {
    who: 'player',
    body: { language: course, parent_id: id, beast: name, comment },
    limit: adds(120, 50),
    more: ['class_name', 'vocab_id'],
  },
  async ({ body: { language, parent_id, beast, comment }, player, store, now }) =>
    store.tx(async inner => {
      await lockPlayer(inner, player.key)
      // An answer given as the parent finds no row and ends in 404, just like a thread of another
      // course. This keeps threads one level deep.
      const [parent] = await inner.query<{ vocab_id: string }>(
        'select vocab_id from comments where id = $1 and language = $2 and parent is null',
        [parent_id, language],
      )
      if (!parent) refuse(404)
      // Only answers count for the pause, but those in all courses. After an answer at second 100,
      // one at 104 is refused, since 100 is more than 99; at 105 it passes.
      const [last] = await inner.query('select id from comments where player = $1 and parent is not null and created > $2', [
        player.key,
        now - REPLY_PAUSE,
      ])
      if (last) refuse(409)
      const className = await ownClassName(inner, player.key, language)
      // The item is taken from the parent, so an answer can't end up under another item than its
      // thread.
      const [created] = await inner.query<{ id: number }>(
        `insert into comments (language, vocab_id, parent, player, beast, class_name, comment, created)
         values ($1, $2, $3, $4, $5, $6, $7, $8) returning id`,
        [language, parent!.vocab_id, parent_id, player.key, beast, className, comment, now],
      )
      return created!.id
    }),
)

/** Everybody edits their own words only. */
export const editComment = request(
  'edit-comment',
  { who: 'player', body: { id, comment }, limit: changes(), more: ['vocab_id'] },
  async ({ body: { id, comment }, player, store }) => {
    // The author is part of the condition, so a comment by somebody else and one that doesn't
    // exist both give 403. Threads and answers can be edited alike.
    const edited = await store.query('update comments set comment = $3 where id = $1 and player = $2 returning id', [
      id,
      player.key,
      comment,
    ])
    return edited.length > 0 || refuse(403)
  },
)

/** Counts once for each player, and in the event of the likes for the author. */
export const likeComment = request(
  'like-comment',
  { who: 'player', body: { id }, limit: adds(1200, 5), more: ['author', 'like'] },
  async ({ body: { id }, player, store, sender, now }) =>
    store.tx(async inner => {
      // The row lock makes likes of the same comment wait for each other. This kind still lets
      // through the weaker locks that foreign key checks take.
      const [found] = await inner.query<{ author: string; language: string }>(
        'select player as author, language from comments where id = $1 for no key update',
        [id],
      )
      if (!found) refuse(404)
      // The row in comment_likes is what makes a like count once. It comes before countLike, so a
      // repeated like is refused before it can count for the author.
      const liked = await inner.query('insert into comment_likes values ($1, $2) on conflict do nothing returning comment', [
        id,
        player.key,
      ])
      if (liked.length === 0) refuse(401)
      // Likes of one's own comment raise its number without going to countLike. If countLike says
      // no, the like stays recorded and the answer is true, but the number doesn't rise.
      const counts = found.author === player.key || (await countLike(inner, found.author, found.language, sender, now))
      if (counts) await inner.query('update comments set likes = likes + 1 where id = $1', [id])
      return true
    }),
)

const PAGE = { newest: 10, best: 20 }
const cursor = optional({ type: ['integer', 'null'] })

/**
 * A page of the newest comments of a course, or of the best, of everybody or of the player, who also counts where they only answered.
 * Its first record says how many there are and where the next page goes on: that is the last one's id, since times may be equal.
 */
export const getRecentComments = request(
  'get-recent-comments',
  {
    who: 'player',
    body: { language: course, isTop: optional(anything), onlyUser: optional(anything), afterTimestamp: cursor, afterLikes: cursor },
    limit: reads,
  },
  async ({ body: { language, isTop, onlyUser, afterTimestamp, afterLikes }, player, store }) => {
    // Despite its name, afterTimestamp carries an id. The newest go on with smaller ids. The best
    // compare likes and id as a pair: after 7 likes and id 50 come 7 with 49 or 6 with any id, but
    // not 7 with 51. Without a cursor the first page is read. The casts tell the database the type
    // of parameters that may be null.
    const found = await store.query<{ id: number }>(
      `select id from comments c where language = $1 and parent is null and ${isShown('player')} and (not behind or player = $5)
         and ($2::text is null or player = $2 or exists (select 1 from comments where parent = c.id and player = $2))
         and ($3::bigint is null or ($4::integer is null and id < $3) or (likes, id) < ($4, $3))
       order by ${isTop ? 'likes desc, id desc' : 'id desc'} limit ${isTop ? PAGE.best : PAGE.newest}`,
      [language, onlyUser ? player.key : null, afterTimestamp ?? null, isTop ? (afterLikes ?? 0) : null, player.key],
    )
    const [first, ...rest] = await readThreads(
      store,
      found.map(({ id }) => id),
    )
    // Ten newest threads with ids from 90 down to 81 give a count of 10, that of this page, and 81
    // to go on from. There is a last id because this runs only when a first record exists; an
    // empty page stays an empty list.
    const counted = (first: CommentRecord): CommentRecord => ({ ...first, count: found.length, timestamp_last: found.at(-1)!.id })
    return first ? [counted(first), ...rest] : []
  },
)
