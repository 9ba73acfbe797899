import { Platform } from 'react-native'
import type { Room } from '../rules/social/chatRooms'
import type { ChatMessage } from '../rules/social/messageRecords'

/** Android keeps the newest message last, but for the news; all others keep it first. */
export const isNewestFirst = (room: Room): boolean => room === 'news' || Platform.OS !== 'android'

/** A room's list in this device's order. The server sends the newest message first. */
export const inDeviceOrder = (room: Room, messages: readonly ChatMessage[]): ChatMessage[] =>
  isNewestFirst(room) ? [...messages] : [...messages].reverse()

export const withNewMessage = (room: Room, messages: readonly ChatMessage[], message: ChatMessage): ChatMessage[] =>
  isNewestFirst(room) ? [message, ...messages] : [...messages, message]

/** The message by which a room tells whether there is something new. The player's own has no id until the server lists it. */
export function newestMessage(room: Room, messages: readonly ChatMessage[] | false): ChatMessage | undefined {
  const listed = (messages || []).filter(({ id }) => id !== undefined)
  return listed.at(isNewestFirst(room) ? 0 : -1)
}
