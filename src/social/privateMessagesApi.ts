import type { Where } from '../app/backendClient'
import { ask } from '../app/requests'
import type { PrivateMessage } from '../rules/records'

type Inbox = { className: string | null; clanName: string | null; blockedUsers: string[] }

/** The player's inbox, newest first. */
export async function getPrivateMessages(where: Where, inbox: Inbox): Promise<PrivateMessage[]> {
  const messages = await ask<unknown>(where, 'get-private-messages', inbox, { token: true })
  if (!Array.isArray(messages)) throw new Error('No messages')
  return messages
}
