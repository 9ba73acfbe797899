/*
 * Writes letters from the game itself into the private messages, with one insert for a whole list.
 * A single reward passes through `sendRewards` like many do, and a letter without a reward goes
 * straight to `post`, where all of them get the game as sender. The receiver's key addresses the
 * row, while the username is only part of the letter's text.
 */
import type { RewardItem, RewardType } from '../../src/rules/rewards/rewardRecords'
import type { MessageReward, PrivateMessage } from '../../src/rules/social/messageRecords'
import { grantChests } from '../chests/checks'
import { type Store, toJson } from '../store/store'

export type Receiver = { language: string; key: string; username: string }
type Reward = {
  message: string
  amount: number
  type?: RewardType
  /** Of a beast. */
  details?: RewardItem['details']
  /** A title that comes with it. */
  win_type?: string
}

export type Letter = { to: Receiver; reward: Reward }

/** Whom no player can block. */
export const fromTheGame = { from_username: 'Quillmere', from_class: 'Admin', from_clan: null }

/** A letter from the game itself, with coins or super chests in it. */
export const sendReward = (store: Store, to: Receiver, reward: Reward, now: number): Promise<void> =>
  sendRewards(store, [{ to, reward }], now)

export async function sendRewards(store: Store, letters: readonly Letter[], now: number): Promise<void> {
  // Super chests are granted here, before the letter that tells of them is stored; other rewards
  // only travel in the letter. These are separate calls, so a caller who wants chests and letters
  // to succeed or fail together has to pass the store of a transaction.
  for (const { to, reward } of letters) if (reward.type === 'superChests') await grantChests(store, to.key, to.language, reward.amount)
  await post(
    store,
    letters.map(({ to, reward: { message, amount, type = 'coins', details, win_type } }) => ({
      ...{ to, message, win_type },
      reward: { which: 'add', type, amount, details } as MessageReward,
    })),
    now,
  )
}

/** A letter from the game itself. */
export const sendLetter = (store: Store, to: Receiver, message: string, now: number): Promise<void> => post(store, [{ to, message }], now)

type Written = { to: Receiver; message: string; reward?: MessageReward; win_type?: string }

/** There may be thousands, after the holidays. */
async function post(store: Store, letters: readonly Written[], now: number): Promise<void> {
  // The reward becomes a JSON string within a letter that is JSON itself, so whoever reads it has
  // to parse twice. `id` and `timestamp` are left out, as the inbox takes them from the row.
  const written = letters.map(
    ({ to: { language, username }, message, reward, win_type }): Omit<PrivateMessage, 'id' | 'timestamp'> => ({
      ...fromTheGame,
      language,
      message,
      to_username: username,
      to_all: false,
      to_clan: null,
      to_class: null,
      reply_id: null,
      replied_to_id: null,
      invite_to_clan: false,
      reward: reward ? JSON.stringify(reward) : null,
      win_type: win_type ?? null,
    }),
  )
  // The two lists are paired by position: the second key gets the second letter. Both are made
  // from `letters` and must keep its order and length, since the join would silently drop an entry
  // without a partner. An empty list inserts nothing.
  await store.query(
    `insert into private_messages (language, receiver, message, created)
     select letter ->> 'language', receiver, letter, $3 from unnest($1::text[]) with ordinality as receivers (receiver, place)
     join jsonb_array_elements($2) with ordinality as letters (letter, place) using (place) order by place`,
    [letters.map(({ to }) => to.key), toJson(written), now],
  )
}
