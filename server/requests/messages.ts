/*
 * Lists, writes, hides and withdraws private letters, and hands out their gifts. A letter is a row
 * of private_messages, for one receiver or for an audience; what one player has done with it,
 * hiding it or collecting its gift, is a row of private_message_marks. Writing runs in one
 * transaction that settles the address, looks for a repeat and applies the limits before it
 * inserts. Withdrawing and collecting both lock the letter first, so a gift can't be taken and
 * taken back at once.
 */
import { MINUTE } from '../../src/rules/clock'
import type { PrivateMessage } from '../../src/rules/social/messageRecords'
import { clanNameOf } from '../clans/clans'
import { classNameOf, classOf } from '../classes/members'
import { refuse } from '../context'
import { pauseFor } from '../limits'
import { isAdmin } from '../players/admins'
import { readBeast } from '../players/beasts'
import { findPlayer, keyOf, lockPlayer, type Player } from '../players/players'
import { isSimulated } from '../simulated/players'
import { demandWithinGifts, readGift } from '../social/gifts'
import { readInbox, readSent } from '../social/inbox'
import { type Store, toJson } from '../store/store'
import { course, flag, name, number, optional } from './fields'
import { adds, changes, reads } from './limits'
import { request } from './request'

const blocked = optional({ type: 'array', items: name, maxItems: 10_000 })

export const getPrivateMessages = request(
  'get-private-messages',
  { who: 'player', body: { language: course, blockedUsers: blocked }, limit: reads, more: ['className', 'clanName'] },
  async ({ body: { language, blockedUsers = [] }, player, store }) => {
    return readInbox(store, player, await classOf(store, player.key, language), language, blockedUsers.map(keyOf))
  },
)

export const getSentMessages = request(
  'get-sent-messages',
  { who: 'player', body: { language: course, blockedUsers: blocked }, limit: reads },
  async ({ body: { blockedUsers = [] }, player, store }) => readSent(store, player, blockedUsers.map(keyOf)),
)

// ---------------------------------------------------------------- writing

const textOrNull = { type: 'string', maxLength: 320, nullable: true } as const
const idOrNull = optional({ type: ['integer', 'string', 'null'], maxLength: 100 })
/** Of a long thread the oldest letters fall off its end. */
const LONGEST = 10_000
/** So long a letter may come again, with the same time in it, because its answer was lost. */
const REPEATED = 5 * MINUTE

type Letter = Pick<
  PrivateMessage,
  'message' | 'to_username' | 'to_clan' | 'to_class' | 'beast' | 'reply_id' | 'replied_to_id' | 'reward'
> & {
  language: string
  timestamp: number
  to_all: boolean
  invite_to_clan: boolean
}
/**
 * Holds either a receiver or an audience, never both. The owner is the key of the clan or class
 * and is left out for a letter to all.
 */
type Address = { receiver?: string; audience?: 'all' | 'class' | 'clan'; owner?: string }

/** Where a letter may go. The game tells the reasons against it apart by their status. */
async function addressOf(store: Store, player: Player, letter: Letter, ownClass: string | undefined): Promise<Address> {
  const { to_all, to_class, to_clan, to_username, language } = letter
  // Empty strings and nulls count as not set. The user name is looked at only when none of the
  // three is set, so it may come along with a clan or a class.
  if ([to_all, to_class, to_clan].filter(Boolean).length > 1) refuse(400)
  if (to_all) return (await isAdmin(store, player)) ? { audience: 'all' } : refuse(403)
  // The name that was sent must lead to the player's own clan, and the key on record is what gets
  // stored.
  if (to_clan) return { audience: 'clan', owner: keyOf(to_clan) === player.clan_key ? player.clan_key : refuse(403) }
  // The text of to_class only says that the letter is for a class. Which one is decided by the
  // sender's own class in this course.
  if (to_class) {
    // Without a class the key is null, which equals nothing in SQL, so no row is found and the
    // sender is refused. An administrator needn't have created the class but must have one.
    const runs = await store.query('select key from classes where key = $1 and language = $2 and creator = $3', [
      ownClass ?? null,
      language,
      player.key,
    ])
    return runs.length > 0 || (ownClass && (await isAdmin(store, player))) ? { audience: 'class', owner: ownClass } : refuse(401)
  }
  const receiver = await findPlayer(store, to_username)
  // A simulated player gets 402, like a banned one or the sender's own name below; a name that
  // nobody has gets 409.
  if (!receiver) refuse(isSimulated(keyOf(to_username)) ? 402 : 409)
  return receiver!.banned || receiver!.key === player.key ? refuse(402) : { receiver: receiver!.key }
}

export const postPrivateMessage = request(
  'post-private-message',
  {
    who: 'player',
    body: {
      language: course,
      message: { type: 'string', minLength: 1, maxLength: 5 * LONGEST },
      beast: { type: 'string', maxLength: 20_000 },
      to_username: { type: 'string', maxLength: 320 },
      to_class: textOrNull,
      to_clan: textOrNull,
      to_all: flag,
      invite_to_clan: flag,
      reply_id: idOrNull,
      replied_to_id: idOrNull,
      reward: optional(textOrNull),
      timestamp: number,
    },
    limit: adds(60, 200),
    more: ['from_clan', 'from_class'],
  },
  async ({ body, player, store, now, origin }) => {
    return store.tx(async inner => {
      // The lock comes before the search for the same letter. Otherwise two copies sent at once
      // could both find nothing and both be written.
      await lockPlayer(inner, player.key)
      const { language, reward, to_all, to_clan, reply_id = null, replied_to_id = null } = body
      const ownClass = await classOf(inner, player.key, language)
      const { receiver = null, audience = null, owner = '' } = await addressOf(inner, player, body, ownClass)
      const gift = reward ? readGift(reward) : undefined
      // A gift needs a single receiver; with an audience the letter is refused.
      if (gift && !receiver) refuse(400)
      const className = ownClass ? await classNameOf(inner, ownClass) : null
      const from_clan = (await clanNameOf(inner, player.key, language)) ?? null
      // The sender's name, class and clan come from the server's records, not from the body. An
      // invitation stays one only if it goes to a single receiver and the sender has a clan.
      const message: Omit<PrivateMessage, 'id'> = {
        timestamp: body.timestamp,
        from_username: player.username,
        from_class: className,
        from_clan,
        language,
        message: body.message.slice(0, LONGEST),
        to_username: body.to_username,
        to_all,
        to_clan: to_clan || null,
        to_class: audience === 'class' ? className : null,
        beast: faceOf(body.beast),
        reply_id,
        replied_to_id,
        reward: gift ? JSON.stringify(gift) : null,
        invite_to_clan: body.invite_to_clan && receiver !== null && from_clan !== null,
      }
      const written = toJson(message)
      // A plain "=" would never match here, because either receiver or audience is null. The whole
      // message is compared, timestamp included, so the same words written anew make a new letter.
      const [same] = await inner.query<{ id: number }>(
        `select id from private_messages where sender = $1 and created > $2 and receiver is not distinct from $3
           and audience is not distinct from $4 and message = $5::jsonb`,
        [player.key, now - REPEATED, receiver, audience, written],
      )
      // Returning here, before the limits, keeps a repeated letter from counting twice against
      // strangers' letters or gifts.
      if (same) return same.id
      if (receiver && !(await knowEachOther(inner, receiver, player.key))) {
        // The counts widen from this sender, to this origin, to all strangers who write to the
        // receiver. The first one that calls for a pause ends the check, and the wider ones aren't
        // asked.
        const isTooMuch =
          (await pauseFor(inner, 'letters of a stranger', `${player.key} ${receiver}`, now)) ||
          (await pauseFor(inner, 'letters of strangers', `${origin} ${receiver}`, now)) ||
          (await pauseFor(inner, 'letters of all strangers', receiver, now))
        if (isTooMuch) refuse(402)
      }
      if (gift && !(await isAdmin(inner, player))) await demandWithinGifts(inner, player, language, gift.amount, now)
      const [created] = await inner.query<{ id: number }>(
        `insert into private_messages (language, sender, receiver, audience, owner, message, created)
         values ($1, $2, $3, $4, $5, $6, $7) returning id`,
        [language, player.key, receiver, audience, owner, written, now],
      )
      return created!.id
    })
  },
)

/** They have a class or a clan in common, or the receiver has written before. */
async function knowEachOther(store: Store, receiver: string, sender: string): Promise<boolean> {
  // Table and column names can't be SQL parameters, so they are put into the text; they come from
  // the two fixed calls below. Joining by language as well means that a group counts only within
  // one course.
  const shared = (table: string, group: string) =>
    `select 1 from ${table} one join ${table} other using (language, ${group}) where one.player = $1 and other.player = $2`
  // The receiver is $1 and stands as the sender here, so this finds letters that went the other
  // way. The sender's own earlier letters don't make the two acquainted.
  const found = await store.query(
    `select 1 from private_messages where sender = $1 and receiver = $2
     union all ${shared('class_members', 'class')} union all ${shared('clan_members', 'clan')} limit 1`,
    [receiver, sender],
  )
  return found.length > 0
}

/** What the game shows of the sender's beast. */
function faceOf(sent?: string): string {
  // Of up to 20,000 characters only these three fields are kept. A beast that can't be read
  // becomes a nameless wolf of level 1.
  const { name = '', img = 'wolf', level = 1 } = readBeast(sent) ?? {}
  return JSON.stringify({ name, img, level })
}

// ---------------------------------------------------------------- what becomes of them

const id = { type: 'integer' } as const

/** Hides a letter for the side that asks, whichever it names. For good it goes only for its sender, while its gift is still there. */
export const setDeletedForUser = request(
  'set-deleted-for-user',
  { who: 'player', body: { id, realDelete: optional({ type: 'string' }) }, limit: changes(), more: ['forSender'] },
  async ({ body: { id, realDelete }, player, store }) => {
    if (realDelete) return store.tx(inner => withdraw(inner, id, player))
    // The mark is made from the letter's own row, so an id that is unknown or belongs to others
    // adds nothing and still answers true. The other side has its own mark and goes on seeing the
    // letter.
    await store.query(
      `insert into private_message_marks (message, player, hidden)
       select id, $2, true from private_messages where id = $1 and (sender = $2 or receiver = $2)
       on conflict (message, player) do update set hidden = true`,
      [id, player.key],
    )
    return true
  },
)

/** A gift is taken or taken back, whoever comes first: the other one waits until that is done. */
async function lockLetter(store: Store, id: number) {
  // The row stays locked until the transaction ends, so this must be called inside one.
  const [letter] = await store.query<{ sender: string | null; receiver: string | null; language: string; has_reward: boolean }>(
    `select sender, receiver, language, message ->> 'reward' is not null as has_reward from private_messages where id = $1 for update`,
    [id],
  )
  return letter
}

async function withdraw(store: Store, id: number, player: Player): Promise<true> {
  // A letter that is gone or has another sender is left alone and counts as done, so asking twice
  // does no harm.
  if ((await lockLetter(store, id))?.sender !== player.key) return true
  // This is read after the lock, when no collecting can be under way for the letter.
  const collected = await store.query('select message from private_message_marks where message = $1 and collected', [id])
  if (collected.length > 0) refuse(409)
  await store.query('delete from private_messages where id = $1', [id])
  return true
}

/** Only the addressee takes a reward, once, and in the course in which it was sent. False when it was taken before. */
export const collectMessageReward = request(
  'collect-message-reward',
  { who: 'player', body: { language: course, id, claim: optional({ type: 'string', maxLength: 100 }) }, limit: changes() },
  async ({ body: { language, id, claim }, player, store }) =>
    store.tx(async inner => {
      const letter = (await lockLetter(inner, id)) ?? refuse(409)
      if (letter.receiver !== player.key || letter.language !== language || !letter.has_reward) refuse(404)
      // A row comes back if the gift is new, if the letter was merely hidden before, or if the
      // same claim asks again after a lost answer. After claim "a", "a" gets true once more and
      // "b" gets false. Without a claim a second try gets false, as null equals nothing.
      const taken = await inner.query(
        `insert into private_message_marks as known (message, player, collected, claim) values ($1, $2, true, $3)
         on conflict (message, player) do update set collected = true, claim = excluded.claim
           where not known.collected or known.claim = excluded.claim
         returning message`,
        [id, player.key, claim ?? null],
      )
      return taken.length > 0
    }),
)
