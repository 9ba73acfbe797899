/*
 * Takes a battle whose outcome is already decided, works out who counts and how many points move,
 * stores the result, and then passes the win on to clan war, tournament, event counts and
 * challenge. Every step gets the same store, so a caller that opens a transaction, as
 * endDueBattles does for each battle, keeps or loses them together. `now` is the battle's own time
 * and may lie in the past: for due battles it is `battle.due`, which also picks the season that is
 * rated.
 */
import { endPairing, tellClans } from '../clans/duels'
import { countForEvents } from '../events/scores'
import { addAward } from '../players/awards'
import { postChallengeResult } from '../social/challenges'
import type { Store } from '../store/store'
import { endMatch } from '../tournaments/matches'
import { type Battle, isRated, moveOn, type Outcome } from './battles'
import { countingSides } from './fairness'
import { settle } from './ratings'

/** Ends a battle, settles the ratings and counts the win. */
export async function finish(store: Store, battle: Battle, { status, winner, record }: Outcome, now: number): Promise<void> {
  const { language, arena } = battle
  const { a_username, d_username, practice, challenge } = battle.record
  const sides = { attacker: a_username, defender: d_username }
  const loser = winner === 'attacker' ? 'defender' : 'attacker'
  // A practice that nobody answered has no winner.
  const names = status === 'forfeit' && practice ? {} : { winner: sides[winner], loser: sides[loser] }
  const isRanked = isRated(battle.record)
  // Challenges ask too, though unrated, because `isCounted` below decides on their event win. The
  // new status is passed over the stored one, since a forfeit counts differently from a defence.
  const counting = isRanked || challenge ? await countingSides(store, { ...battle, status }, now) : []
  // Two players at 1200 give 32 / (1 + 1) = 16 points; a side that doesn't count gets 0.
  const points = isRanked
    ? await settle(store, { language, arena, winner: battle[winner], loser: battle[loser], counting, now })
    : { w_points: 0, l_points: 0 }
  await moveOn(store, battle, { status, record: { ...record, ...names, ...points } }, now)

  const won = { player: battle[winner], language, amount: 1 }
  if (battle.record.clan_war) {
    await endPairing(store, language, { ...battle.record, winner: sides[winner] })
    await countForEvents(store, { ...won, type: 'clanWarBattlesWon' }, now)
    await tellClans(store, battle, { winner, loser, record: { ...battle.record, ...record } }, now)
    await addAward(store, battle[winner], language, 'cw_wins')
    await addAward(store, battle[loser], language, 'cw_losses')
  }
  if (battle.record.tournament_key) await endMatch(store, language, battle.record.tournament_key, sides[winner])
  const isCounted = counting.includes(battle[winner])
  if (isRanked && isCounted) await countForEvents(store, { ...won, type: 'arenaWins' }, now)
  // A challenge that ended by forfeit stops here: no event win and no posted result.
  if (!challenge || status !== 'defended') return
  if (isCounted) await countForEvents(store, { ...won, type: 'challengesWon' }, now)
  await postChallengeResult(store, { language, attacker: battle.attacker, winner, record: { ...battle.record, ...record } }, now)
}
