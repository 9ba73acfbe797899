/*
 * Turns the raw record of a finished challenge into a post for the chat room that it was sent
 * from. The record's `challenge` field chooses the room, and the attacker's class or clan in that
 * language gives the owner. The sides are then reordered by outcome and travel as JSON inside the
 * post that `addPost` stores.
 */
import type { MatchRecord } from '../../src/rules/battles/battleRecords'
import type { ChallengeResult } from '../../src/rules/social/messageRecords'
import { clanOf } from '../clans/clans'
import { classOf } from '../classes/members'
import { findKnown } from '../known'
import { findPlayer } from '../players/players'
import type { Store } from '../store/store'
import { addPost, isOpenToAll, type Room } from './rooms'

type Challenge = {
  language: string
  /** The key of the player who sent it. */
  attacker: string
  winner: 'attacker' | 'defender'
  record: Partial<MatchRecord>
}

/** Tells how a challenge ended, in the room that it was sent from: everybody's, or that of the challenger's own class or clan. */
export async function postChallengeResult(store: Store, { language, attacker, winner, record }: Challenge, now: number): Promise<void> {
  const player = await findPlayer(store, attacker)
  const owners: Partial<Record<string, string | null>> = {
    global: '',
    class: await classOf(store, attacker, language),
    clan: await clanOf(store, attacker, language),
  }
  const room = record.challenge as Room
  const owner = owners[room]
  // A player without a class or clan has no owner for that room, and a room outside these three
  // has none either. In both cases nothing is posted.
  if (!player || owner == null) return
  const side = (letter: 'a' | 'd') => ({
    username: String(record[`${letter}_username`]),
    percent: Math.round(Number(record[`${letter}_percent`]) || 0),
    wins: Number(record[`${letter}_won`]) || 0,
    img: String(record[`${letter}_img`]),
  })
  // The record names its sides by letter, the result by outcome. With the winner 'defender', `won`
  // is read from the `d_` fields and `lost` from the `a_` fields.
  const [won, lost] = winner === 'attacker' ? [side('a'), side('d')] : [side('d'), side('a')]
  const result: ChallengeResult = {
    winner: won.username,
    winnerPercent: won.percent,
    winnerWins: won.wins,
    winnerBeast: { img: won.img },
    loser: lost.username,
    loserPercent: lost.percent,
    loserWins: lost.wins,
    loserBeast: { img: lost.img },
    isEven: record.practice === 'even',
    whichChallenge: room,
  }
  // The post bears the winner's name, but it is stored with the attacker as its player, even when
  // the defender has won.
  const post = { username: won.username, message: '', language, is_challenge: true, challenge_obj: JSON.stringify(result) }
  const behind = isOpenToAll({ room, owner }) && !(await findKnown(store, attacker))
  await addPost(store, { language, room, owner, player: attacker, post, behind }, now)
}
