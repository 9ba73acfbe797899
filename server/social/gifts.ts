/*
 * Checks a gift of coins in two steps. `readGift` turns the text of a request into a gift or
 * refuses it, and `demandWithinGifts` holds the amount against what the sender has given since the
 * day began.
 */
import { parseJson } from '../../src/rules/json'
import { giftLimit } from '../../src/rules/social/giftLimits'
import type { MessageReward } from '../../src/rules/social/messageRecords'
import { dayOf } from '../calendar/periods'
import { refuse } from '../context'
import type { Player } from '../players/players'
import type { Store } from '../store/store'

type Gift = Extract<MessageReward, { which: 'add' }> & { amount: number }

/** Players give coins and nothing else, and no parts of one. */
export function readGift(text: string): Gift {
  // `Object` turns null into an empty object, so taking the fields out can't throw, and such input
  // is refused by the check below.
  const { which, type, amount } = Object(parseJson(text)) as Record<string, unknown>
  if (which !== 'add' || type !== 'coins' || !Number.isInteger(amount) || Number(amount) <= 0) refuse(400)
  // The gift is built anew from the checked values, so additional fields in the text don't reach
  // the letter.
  return { which: 'add', type: 'coins', amount: Number(amount) }
}

/** How much a player may give away in a day depends on what they have learnt. */
export async function demandWithinGifts(store: Store, { key }: Player, language: string, amount: number, now: number): Promise<void> {
  const [game] = await store.query<{ xp: number }>(
    `select coalesce((summary ->> 'xp')::float8, 0) as xp from games where player = $1 and language = $2`,
    [key, language],
  )
  const [today] = await store.query<{ given: number }>(
    `select coalesce(sum(((message ->> 'reward')::jsonb ->> 'amount')::float8), 0) as given from private_messages
     where sender = $1 and language = $2 and created >= $3 and message ->> 'reward' is not null`,
    [key, language, dayOf(now).start],
  )
  // The limit itself may be reached: with a limit of 100 and 70 given, 30 more pass and 31 are
  // refused. Without a game in this language the xp count as 0.
  if (today!.given + amount > giftLimit(game?.xp ?? 0)) refuse(400)
}
