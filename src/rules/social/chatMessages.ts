import { now } from '../clock'
import { lookUp } from '../lookUp'
import type { ChatMessage } from './messageRecords'

export const readerFields = ['showChat', 'showPrivateMessages', 'blockedUsers'] as const
/** Of the player's game: the parents' switches, and who is blocked, by name in lower case. */
export type Reader = { showChat: boolean; showPrivateMessages: boolean; blockedUsers: Readonly<Record<string, boolean>> }
const switches = { chat: 'showChat', letters: 'showPrivateMessages' } as const

/**
 * Whatever players write is shown only if this says so. "letters" go to somebody, "chat" is all that anybody may read: in rooms, races and
 * comments, about a clan, after a battle. Without an author it tells whether the player may go there at all.
 */
export const mayRead = (reader: Reader, kind: keyof typeof switches, author = ''): boolean =>
  reader[switches[kind]] && lookUp(reader.blockedUsers, author.toLowerCase()) !== true

/** What is written and read in a window, where players do nothing else. */
export const wordsIn = (modal: string | false): keyof typeof switches | undefined =>
  lookUp({ messages: 'letters', chat: 'chat', recentComments: 'chat' } as const, modal || undefined)

/** What the player may read of a room or a race, without what has no author. */
export const readableOf = <Message extends { username?: string }>(messages: readonly Message[], reader: Reader): Message[] =>
  messages.filter(({ username }) => typeof username === 'string' && username !== '' && mayRead(reader, 'chat', username))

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
