import type { Where } from '../app/backendClient'
import { ask } from '../app/requests'
import type { ChatMessage } from '../rules/records'

/** The lists of the class, the clan, everybody, the news and the practice room, newest first. */
export type RoomLists = (ChatMessage[] | null | undefined)[]

export async function getMessagesWithClan(where: Where, className: string | null, clanName: string | null): Promise<RoomLists> {
  const lists = await ask<unknown>(where, 'get-messages-with-clan', { className, clanName }, { token: true })
  if (!Array.isArray(lists)) throw new Error('No messages')
  return lists
}
