/*
 * Stores one letter with coins from the game for one player. The key addresses the row, and the
 * username is kept in the letter.
 */
import type { MessageReward, PrivateMessage } from '../../src/rules/records'
import { type Store, toJson } from '../store/store'

export type Receiver = { language: string; key: string; username: string }
type Reward = { message: string; amount: number /** A title that comes with the coins. */; win_type?: string }

/** A letter from the game itself, with coins in it. */
export async function sendReward(
  store: Store,
  { language, key, username }: Receiver,
  { message, amount, win_type }: Reward,
  now: number,
): Promise<void> {
  const reward: MessageReward = { which: 'add', type: 'coins', amount }
  // The reward is turned into text first and the whole letter into JSON later, so `reward` is a
  // string that has to be parsed once more. The time isn't part of the letter: it goes into
  // `created`.
  const letter: Omit<PrivateMessage, 'id' | 'timestamp'> = {
    ...{ from_username: 'Quillmere', from_class: 'Admin', from_clan: null, language, message, to_username: username },
    ...{ to_all: false, to_clan: null, to_class: null, reply_id: null, replied_to_id: null, invite_to_clan: false },
    ...{ reward: JSON.stringify(reward), win_type: win_type ?? null },
  }
  await store.query('insert into private_messages (language, receiver, message, created) values ($1, $2, $3, $4)', [
    ...[language, key, toJson(letter), now],
  ])
}
