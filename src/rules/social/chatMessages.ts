import { now } from '../clock'
import { lookUp } from '../lookUp'
import type { ChatMessage } from './messageRecords'

type Blocked = Readonly<Record<string, boolean>>

export const isBlocked = (blocked: Blocked, username: string): boolean => lookUp(blocked, username.toLowerCase()) === true

/** Without the words of those whom the player has blocked, and without what has no author. */
export const filterBlocked = (messages: readonly ChatMessage[], blocked: Blocked): ChatMessage[] =>
  messages.filter(({ username }) => typeof username === 'string' && username !== '' && !isBlocked(blocked, username))

type Sorted = {
  normal: ChatMessage[]
  challenges: ChatMessage[] /** The place of the first challenge in the whole room. */
  firstIndex?: number
}

/** Parts what players say from how their challenges ended. */
export function sortChatMessages(messages: readonly ChatMessage[] | false | undefined): Sorted {
  if (!Array.isArray(messages)) return { normal: [], challenges: [] }
  const first = messages.findIndex(({ challenge_obj }) => challenge_obj)
  return {
    normal: messages.filter(({ challenge_obj, is_challenge }) => !challenge_obj && !is_challenge),
    challenges: messages.filter(({ challenge_obj }) => challenge_obj),
    ...(first >= 0 && { firstIndex: first }),
  }
}

/** Puts an item into a copy of the list; beyond the list's end there is no place for it. */
export const insertIntoArray = <Item>(list: Item[], item: Item, place: number | undefined): Item[] =>
  place === undefined || place >= list.length ? list : [...list.slice(0, place), item, ...list.slice(place)]

/** The name that a mention such as "@Ann!" means. */
export const getUsername = (mention: string): string | undefined =>
  mention.length < 2 ? undefined : mention.slice(1).replace(/[^a-z\d]/gi, '')

/** How long ago something was written: never in the future, however the clocks go. */
export const sinceThen = (timestamp: ChatMessage['timestamp']): number => Math.min(-1, Number(timestamp) - now())

/** What the game itself has to tell is an interface text like any other. */
export const isFromGame = (author: string | undefined): boolean => author === 'Quillmere'
