import type { PrivateMessage } from '../../src/rules/social/messageRecords'
import { isShown, type Player } from '../players/players'
import type { Store } from '../store/store'
import { fromTheGame } from './rewardLetters'

type Row = { id: number; message: Omit<PrivateMessage, 'id'>; created: number; collected: boolean | null; silenced?: boolean }

const LISTED = 200

/**
 * What was written to the player, to everybody, and to the player's own class and clan; the newest message first. However many
 * there are, nobody hides a gift that way. Of whom the player has blocked, or who is banned, only gifts that wait are left: the game hands them over, without a
 * word or a name.
 */
export async function readInbox(
  store: Store,
  player: Player,
  classKey: string | undefined,
  language: string,
  blocked: string[],
): Promise<PrivateMessage[]> {
  const rows = await store.query<Row>(
    `select id, message, created, collected, silenced from (
       select m.id, m.message, m.created, k.collected, silenced, row_number() over (order by silenced, m.created desc, m.id desc) as place
       from private_messages m left join private_message_marks k on k.message = m.id and k.player = $1,
         lateral (select coalesce(m.sender = any($5), false) or not ${isShown('m.sender')} as silenced) as heard
       where (m.receiver = $1 or m.audience = 'all'
           or (m.audience = 'class' and m.owner = $2 and m.language = $4) or (m.audience = 'clan' and m.owner = $3 and m.language = $4))
         and k.hidden is not true) as letters
     where (place <= ${LISTED} and not silenced) or (message ->> 'reward' is not null and collected is not true)
     order by created desc, id desc`,
    [player.key, classKey ?? null, player.clan_key ?? null, language, blocked],
  )
  return rows.map(toMessage)
}

const toMessage = ({ id, message, created, collected, silenced }: Row): PrivateMessage => ({
  ...message,
  ...(silenced && { ...fromTheGame, beast: undefined, message: '' }),
  id,
  timestamp: created,
  reward_collected: collected === true,
})

/** What the player has written, and whether its gift was taken; the newest message first. */
export async function readSent(store: Store, player: Player, blocked: string[]): Promise<PrivateMessage[]> {
  const rows = await store.query<Row>(
    `select m.id, m.message, m.created, taken.collected from private_messages m
     left join private_message_marks taken on taken.message = m.id and taken.player = m.receiver
     left join private_message_marks own on own.message = m.id and own.player = $1
     where m.sender = $1 and (m.receiver is null or m.receiver <> all($2)) and own.hidden is not true
     order by m.created desc, m.id desc limit ${LISTED}`,
    [player.key, blocked],
  )
  // By the time of its writing the game knows a letter whose answer was lost.
  return rows.map(row => ({ ...toMessage(row), written: Number(row.message.timestamp) }))
}
