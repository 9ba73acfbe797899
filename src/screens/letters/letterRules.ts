import type { Target } from '../../requests/messages'
import { mayRead, type Reader } from '../../rules/social/chatMessages'
import { isClass } from '../../rules/social/classNames'
import { giftLimit } from '../../rules/social/giftLimits'
import type { PrivateMessage } from '../../rules/social/messageRecords'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import type { State } from '../../state/state'

const LINE = '-'.repeat(107)

/** The earlier letter, quoted below the new one. */
export const organizeReply = (text: string, name: string): string => `\n\n${LINE}\n${name}: ${text}`

/** The newest letter of a thread, then those that it answers. */
export const threadOf = (message: unknown): string[] =>
  String(message ?? '')
    .split(`\n${LINE}`)
    .map(part => part.trim())

export const isToOne = ({ to_all, to_clan, to_class }: PrivateMessage): boolean => !to_all && !to_clan && !to_class

/** What the player may read and hasn't hidden. */
export const filterDeleted = (
  messages: readonly PrivateMessage[],
  deleted: Readonly<Record<string, boolean>>,
  reader: Reader,
): PrivateMessage[] => messages.filter(({ id, from_username }) => !deleted[String(id)] && mayRead(reader, 'letters', String(from_username)))

export type Draft = {
  message: string
  recipient: string
  target?: Target
  coins: string /** The quoted text of the letter that is answered. */
  quoted?: string
}
type Sender = Pick<State, 'username' | 'class' | 'clan' | 'coins' | 'xp' | 'dailyCoinsSent'>

const MOST = giftLimit(Number.POSITIVE_INFINITY)

/** Coins go to a single player only. */
export const giftOf = ({ target, coins }: Draft): number => (target === 'user' ? Number(coins) : 0)

/** Why a letter can't go off as it is. */
export function findFault(draft: Draft, sender: Sender): string | undefined {
  const { message, recipient, target, quoted } = draft
  const amount = giftOf(draft)
  const today = amount + sender.dailyCoinsSent
  const isLimited = amount > 0 && sender.class !== 'Admin'
  if (!message) return 'You must enter a message.'
  if (!Number.isInteger(amount) || amount < 0) return `How many coins do you want to send to ${recipient}?`
  if (isLimited && today > MOST) return `You can only send ${numberWithCommas(MOST)} coins per day.`
  if (isLimited && today > giftLimit(sender.xp))
    return `You can only send ${numberWithCommas(giftLimit(sender.xp))} coins per day at your level.`
  if (amount > sender.coins) return `You don't have ${amount} coins to send.`
  if (message === quoted) return 'You must enter a message.'
  if (target === 'user' && recipient && recipient.toLowerCase() === sender.username.toLowerCase())
    return 'You cannot send a message to yourself.'
  const isUsable = { user: !!recipient, clan: !!sender.clan, class: isClass(sender.class), all: true }
  return target && isUsable[target] ? undefined : 'Who would you like to send your message to?'
}
