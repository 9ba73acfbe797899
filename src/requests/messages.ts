import { IdentityError } from '../platform/identity'
import type { MessageReward, PrivateMessage } from '../rules/social/messageRecords'
import type { State } from '../state/state'
import { ask, Refusal, type Where } from './ask'
import { oneTry } from './oneTry'

type Id = PrivateMessage['id']
const signed = { token: true }

/** An answer without a value is a failure; an empty list is a value. */
function full<Answer>(answer: Answer | null | false | undefined): Answer {
  if (!answer) throw new Error('Empty answer')
  return answer
}

type Inbox = { className: string | null; clanName: string | null; blockedUsers: string[] }

/** The player's inbox, newest first. */
export async function getPrivateMessages(where: Where, inbox: Inbox): Promise<PrivateMessage[]> {
  const messages = await ask<unknown>(where, 'get-private-messages', inbox, signed)
  if (!Array.isArray(messages)) throw new Error('No messages')
  return messages
}

export const getSentMessages = async (where: Where, blockedUsers: string[]): Promise<PrivateMessage[]> =>
  full(await ask<PrivateMessage[] | null>(where, 'get-sent-messages', { blockedUsers }, signed))

export type Target = 'user' | 'clan' | 'class' | 'all'
type Letter = {
  message: string
  target: Target
  username: string
  isInvitation: boolean
  answered?: Pick<PrivateMessage, 'id' | 'reply_id'>
  gift?: MessageReward
}
type Sender = Pick<State, 'server' | 'language' | 'curBeast' | 'clan' | 'class'>

const refusals: Partial<Record<number, string>> = {
  401: 'User is not class admin.',
  402: 'Unable to send message to this user, try a different user.',
  409: 'User does not exist.',
}

/** Gives the new letter's id. The reason why it can't be sent is the error's message. */
export async function postPrivateMessage(sender: Sender, letter: Letter): Promise<Id> {
  const { message, target, username, isInvitation, answered, gift } = letter
  const { clan, class: ownClass, curBeast } = sender
  const fields = {
    message,
    beast: JSON.stringify(curBeast),
    to_username: username,
    to_class: target === 'class' ? ownClass : null,
    to_clan: target === 'clan' ? clan : null,
    from_clan: clan,
    from_class: ownClass,
    invite_to_clan: isInvitation,
    to_all: target === 'all',
    reply_id: answered?.id ?? null,
    replied_to_id: answered?.reply_id ?? null,
    reward: gift ? JSON.stringify(gift) : null,
  }
  try {
    return await oneTry(`letter ${message} ${target} ${username} ${fields.reward}`, async timestamp =>
      full(await ask<Id | null>(sender, 'post-private-message', { ...fields, timestamp }, signed)),
    )
  } catch (error) {
    if (error instanceof IdentityError) throw new Error('Unable to connect, check your internet and try again.')
    throw new Error((error instanceof Refusal && refusals[error.status]) || 'Server error.')
  }
}

/** Hides a letter for the side that throws it away. */
export const setDeletedForUser = (where: Where, id: Id, forSender: boolean): Promise<unknown> =>
  ask(where, 'set-deleted-for-user', { id, forSender }, signed)

/** Takes a letter back, with the gift in it. */
export const withdrawMessage = async (where: Where, id: Id): Promise<unknown> =>
  full(await ask(where, 'set-deleted-for-user', { id, forSender: null, realDelete: 'realDelete' }, signed))

/** Gives false when the reward was taken before. */
export const collectMessageReward = (where: Where, id: Id): Promise<boolean> =>
  oneTry(`reward ${id}`, async time => Boolean(await ask(where, 'collect-message-reward', { id, claim: String(time) }, signed)))
