import type { RewardItem } from '../rewards/rewardRecords'
import type { GradeValue, ServerTime } from '../values'

/** A post of a chat room as the server lists it. The player's own new post has no `id` until the next refresh. */
export type ChatMessage = {
  id?: string | number
  username: string
  message: string
  timestamp: ServerTime
  class?: string | number
  class_name?: string | number | null
  clan?: string | null
  clan_name?: string | null
  arena_rank?: number
  class_rank?: number
  top_100_rank?: number
  grade?: GradeValue | string
  questions_answered_correctly?: number
  login_streak?: number
  weekly_wins?: number
  exam_wins?: number
  league_wins?: number
  /** JSON text of the author's beast. */
  current_beast?: string
  language?: string
  spirit_rarity?: number | null
  likes?: number
  users_liked?: boolean
  is_challenge?: boolean
  /** JSON text of a `ChallengeResult`. */
  challenge_obj?: string
  is_clan_action?: boolean
}

export type ChallengeResult = {
  winner: string
  loser: string
  winnerPercent: number
  loserPercent: number
  winnerWins: number
  loserWins: number
  winnerBeast?: { img: string }
  loserBeast?: { img: string }
  isEven?: boolean
  whichChallenge?: string
}

export type PrivateMessage = {
  id: number
  from_username: string
  to_username: string
  to_all?: boolean | number
  to_clan?: string | null
  to_class?: string | null
  from_clan?: string | null
  from_class?: string | null
  message: string
  /** JSON text of the sender's `BeastRecord`. */
  beast?: string
  timestamp: ServerTime
  /** The time that the writer's game sent with it, where it lists its own letters. */
  written?: number
  language: string
  invite_to_clan?: boolean | number
  /** JSON text of a `MessageReward`. */
  reward?: string | null
  reward_collected?: boolean | number
  /** The one-time title that comes with the reward. */
  win_type?: string | null
  reply_id?: string | number | null
  replied_to_id?: string | number | null
}

/** "add" hands over a reward, "set" merges `setObj` into the game state. */
export type MessageReward = ({ which: 'add' } & RewardItem) | { which: 'set'; setObj: Record<string, unknown>; message?: string }

/** A comment on a vocabulary item; with a `parent_id` it is a reply. */
export type CommentRecord = {
  id: number
  parent_id?: number | null
  vocab_id?: string
  author: string
  beast?: string
  title?: string
  comment: string
  class_name?: string | null
  likes: number
  /** ",ann,bob,": who liked it, in lower case. */
  users_liked: string
  timestamp: ServerTime
  english?: string
  spanish?: string
  translated?: string
  type?: string
  count?: number
  timestamp_last?: number
  rank?: number
  likes_sort?: number
}

export type CommentListName = `${'newest' | 'best'}${'Own' | 'OfAll'}`
/** One of the four lists, as far as it has been read. */
export type CommentList = { comments: CommentRecord[]; isComplete: boolean; timestamp?: CommentRecord['timestamp_last']; likes?: number }
/** The comments on all items, and which list of them is shown. */
export type CommentsView = { isRecent: boolean; isOwn: boolean; lists: { [Name in CommentListName]?: CommentList } }
