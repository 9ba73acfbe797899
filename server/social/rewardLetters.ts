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

/** Whom no player can block. */
export const fromTheGame = { from_username: 'Quillmere', from_class: 'Admin', from_clan: null }

/** A letter from the game itself, with coins or super chests in it. */
export async function sendReward(
  store: Store,
  to: Receiver,
  { message, amount, type = 'coins', details, win_type }: Reward,
  now: number,
): Promise<void> {
  if (type === 'superChests') await grantChests(store, to.key, to.language, amount)
  await sendLetter(store, to, message, now, { reward: { which: 'add', type, amount, details } as MessageReward, win_type })
}

/** A letter from the game itself. */
export async function sendLetter(
  store: Store,
  { language, key, username }: Receiver,
  message: string,
  now: number,
  { reward, win_type }: { reward?: MessageReward; win_type?: string } = {},
): Promise<void> {
  const letter: Omit<PrivateMessage, 'id' | 'timestamp'> = {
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
  }
  await store.query('insert into private_messages (language, receiver, message, created) values ($1, $2, $3, $4)', [
    language,
    key,
    toJson(letter),
    now,
  ])
}
