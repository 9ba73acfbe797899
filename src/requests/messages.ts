import type { Fields } from '../../server/requests/contract'
import { IdentityError } from '../platform/identity'
import type { MessageReward, PrivateMessage } from '../rules/social/messageRecords'
import type { State } from '../state/state'
import { ask, demand, demandList, explain, oneTry, type Where } from './ask'

type Id = PrivateMessage['id']

type Inbox = Fields<'get-private-messages'>

/** The player's inbox, newest first. */
export const getPrivateMessages = (where: Where, inbox: Inbox) => demandList(where, 'get-private-messages', inbox)

export const getSentMessages = (where: Where, blockedUsers: string[]) => demand(where, 'get-sent-messages', { blockedUsers })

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

const whyNotSent = explain({
  401: 'User is not class admin.',
  402: 'Unable to send message to this user, try a different user.',
  409: 'User does not exist.',
  429: 'You have written too many letters. Please try again later.',
  otherwise: 'Server error.',
})

/** How a letter is asked for: `time` is the same for each try, by which the server knows it again. */
type Asking = (time: number, ask: () => Promise<Id>) => Promise<Id>

/** Gives the new letter's id. The reason why it can't be sent is the error's message. */
export async function postPrivateMessage(sender: Sender, letter: Letter, asking: Asking = (_, ask) => ask()): Promise<Id> {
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
  } satisfies Omit<Fields<'post-private-message'>, 'timestamp'>
  try {
    return await oneTry(`letter ${message} ${target} ${username} ${fields.reward}`, timestamp =>
      asking(timestamp, () => demand(sender, 'post-private-message', { ...fields, timestamp })),
    )
  } catch (error) {
    if (error instanceof IdentityError) throw new Error('Unable to connect, check your internet and try again.')
    return whyNotSent(error)
  }
}

/** Hides a letter for the side that throws it away. */
export const setDeletedForUser = (where: Where, id: Id, forSender: boolean): Promise<unknown> =>
  ask(where, 'set-deleted-for-user', { id, forSender }, { token: true })

/** Takes a letter back, with the gift in it. */
export const withdrawMessage = (where: Where, id: Id) =>
  demand(where, 'set-deleted-for-user', { id, forSender: null, realDelete: 'realDelete' })

/** Gives false when the reward was taken before, by another claim. */
export const collectMessageReward = async (where: Where, id: Id, claim: string): Promise<boolean> =>
  Boolean(await ask(where, 'collect-message-reward', { id, claim }, { token: true }))
