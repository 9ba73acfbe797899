/*
 * Sends comments, replies, edits and likes to the server and asks for lists of them. A new comment
 * or reply is first merged with its author's details, then sent, and the same merged object later
 * supplies the text of the returned record, to which the server adds just the id. Failures reach
 * the caller as errors, except a like refused with status 401, which becomes an ordinary answer.
 */
import { alert } from '../kit/frames/alerts'
import { now } from '../rules/clock'
import type { DiscussedItem } from '../rules/course/courseRecords'
import { joinParts } from '../rules/course/wordKeys'
import type { CommentRecord } from '../rules/social/messageRecords'
import type { State } from '../state/state'
import { ask, demand, Refusal, type Where } from './ask'

type Id = CommentRecord['id']
type Author = Where & Pick<State, 'username' | 'curBeast'> & { class: string | null }

/**
 * An empty `img` falls back to 'wolf' too, not just a missing one.
 */
const beastOf = ({ curBeast }: Author): string => curBeast.img || 'wolf'

/**
 * The author's fields are spread last, so they win over fields of the same name in `written`. A
 * null class goes out as an empty string.
 */
const signed = <Written>(author: Author, written: Written) => ({
  ...written,
  username: author.username,
  beast: beastOf(author),
  class_name: author.class ?? '',
})
type Signed = { comment: string; title?: string; username: string; beast: string; class_name: string }

/** Gives the new comment once it is posted. What the server refuses as repeated gets its own words. */
async function posted(asked: Promise<Id | null>, written: Signed, repeated: string): Promise<CommentRecord> {
  let id: Id | null
  try {
    id = await asked
  } catch (error) {
    // Just the 409 gets words here. The error is thrown on in either case, so the caller must
    // still handle it.
    if (error instanceof Refusal && error.status === 409) alert(repeated)
    throw error
  }
  // An answer without an id counts as a failure, so no caller gets a record that it couldn't edit
  // or like by id.
  if (!id) {
    alert('Server error, check your internet and try again.')
    throw new Error('No comment')
  }
  const { username: author, comment, title, beast, class_name } = written
  // The timestamp is read from the device's clock after the answer came. For a reply `title` is
  // undefined, since none was sent.
  return { id, author, title, comment, beast, class_name, likes: 0, users_liked: ',', timestamp: now() }
}

export const createComment = (author: Author, item: DiscussedItem, title: string, comment: string): Promise<CommentRecord> => {
  const { id, english, spanish, translated, type, sentenceMatches } = item
  // This `id` belongs to the discussed item. The new comment's own id comes with the answer.
  const about = { id, english: joinParts(english), spanish: joinParts(spanish), translated, type, sentenceMatches }
  const written = signed(author, { ...about, title, comment })
  const asked = ask(author, 'create-comment', written, { token: true, query: author.username })
  return posted(asked, written, 'This comment has already been posted.')
}

export async function createCommentResponse(author: Author, parent_id: Id, vocab_id: string, comment: string): Promise<CommentRecord> {
  const written = signed(author, { parent_id, vocab_id, comment })
  const asked = ask(author, 'create-comment-response', written, { token: true, query: author.username })
  // `posted` copies neither `parent_id` nor `vocab_id`, so the link to the parent is put back
  // here.
  return { ...(await posted(asked, written, 'You responded too quickly. Try again in a few seconds.')), parent_id }
}

export const getComments = (where: Where, id: string) => demand(where, 'get-comments', { id })

export const editComment = (where: Where, id: Id, vocab_id: string, comment: string) =>
  demand(where, 'edit-comment', { id, vocab_id, comment })

/** Gives false when the player has liked it before. */
export async function likeComment(where: Author, { id, author }: Pick<CommentRecord, 'id' | 'author'>): Promise<boolean> {
  const { username } = where
  try {
    await demand(where, 'like-comment', { id, username, author, like: true }, { query: username })
    return true
  } catch (error) {
    // Just this status means a repeated like. Other errors go on, so that a lost connection isn't
    // taken for one.
    if (error instanceof Refusal && error.status === 401) return false
    throw error
  }
}

type Page = {
  /** The best instead of the newest. */
  isTop: boolean
  /** The name of a player who wants to see only their own. */
  onlyUser: string | false
  afterTimestamp: CommentRecord['timestamp_last'] | null
  afterLikes: number | null
}

export const getRecentComments = (where: Where, { isTop, onlyUser, afterTimestamp, afterLikes }: Page) =>
  demand(where, 'get-recent-comments', { isTop, onlyUser, afterTimestamp, afterLikes })
