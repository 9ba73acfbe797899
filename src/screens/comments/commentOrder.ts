import { mayRead, type Reader } from '../../rules/social/chatMessages'
import type { CommentRecord } from '../../rules/social/messageRecords'

const byTime = (one: CommentRecord, other: CommentRecord): number => Number(other.timestamp) - Number(one.timestamp)

/** A player's own answers lift the comment above them by their likes. */
function likesFor(comments: readonly CommentRecord[], username: string): (comment: CommentRecord) => number {
  const own = comments.filter(({ author, parent_id }) => parent_id != null && author.toLowerCase() === username.toLowerCase())
  const likes = new Map(own.map(reply => [String(reply.parent_id), reply.likes]))
  return comment => likes.get(String(comment.id)) ?? comment.likes
}

/** The comments in order, each with its replies under it. */
export function sortComments(comments: readonly CommentRecord[], recent = false, username?: string): CommentRecord[] {
  const ids = new Set<string>()
  const distinct = comments.filter(({ id }) => !ids.has(String(id)) && ids.add(String(id)))
  if (!recent && username) {
    const likes = likesFor(distinct, username)
    for (const comment of distinct) comment.likes_sort = likes(comment)
  }
  const likesOf = (comment: CommentRecord) => (username ? (comment.likes_sort ?? comment.likes) : comment.likes)
  distinct.sort((one, other) => (recent ? 0 : likesOf(other) - likesOf(one)) || byTime(one, other))

  const sorted = distinct.filter(({ parent_id }) => !parent_id)
  sorted.forEach((comment, place) => {
    comment.rank = place + 1
  })
  const replies = distinct.filter(({ parent_id }) => parent_id)
  if (recent) replies.reverse()
  for (const reply of replies.reverse()) {
    const parent = sorted.findIndex(({ id }) => String(id) === String(reply.parent_id))
    if (parent >= 0) sorted.splice(parent + 1, 0, reply)
  }
  return sorted
}

/** What the player may read, without the answers to what is left out. */
export function readableComments(comments: readonly CommentRecord[], reader: Reader): CommentRecord[] {
  const left = new Set(comments.filter(({ author }) => !mayRead(reader, 'chat', author)).map(({ id }) => String(id)))
  return comments.filter(({ id, parent_id }) => !left.has(String(id)) && !left.has(String(parent_id)))
}

/** How many comments an item has, and the last of them. */
export function getCommentInfo(comments: readonly CommentRecord[]) {
  const [first] = comments
  if (!first) return { count: 0 }
  return { count: first.count, timestamp: first.timestamp_last, likes: comments.findLast(({ parent_id }) => !parent_id)?.likes }
}

/** "likedBy" lists the players between commas, in lower case. */
export const includesUsername = (likedBy: string, username: string): boolean => likedBy.includes(`,${username.toLowerCase()},`)

export const isTitleValid = (text: string | null | undefined): boolean => Boolean(text) && String(text).length < 256
