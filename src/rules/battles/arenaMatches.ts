import { DAY, now, SECOND } from '../clock'
import { getPosition } from '../contests/places'
import type { ArenaRow } from '../contests/rankingRecords'
import { lookUp } from '../lookUp'
import { addSuffix, extractNumber } from '../texts/numberTexts'
import type { MatchRecord, MatchStatus } from './battleRecords'

/** A defence has a day from the attack, unless it names its own end. */
export const defenseDeadline = ({ expiration, timestamp }: Pick<MatchRecord, 'expiration' | 'timestamp'>): number =>
  expiration ? Number(expiration) : timestamp * SECOND + DAY

/** The defences that can still be fought. */
export const removeExpiredDefenses = <Defense extends MatchRecord>(defenses: readonly Defense[]): Defense[] =>
  defenses.filter(defense => defense && now() < defenseDeadline(defense) && (defense.expiration || now() > defense.timestamp * SECOND))

/** The clocks of two devices differ: what has not begun yet here isn't shown. */
export const removeFutureMatches = (matches: readonly MatchRecord[]): MatchRecord[] =>
  matches.filter(({ timestamp }) => now() > timestamp * SECOND)

const statuses: Readonly<Record<MatchStatus, string>> = {
  pending: 'Unfinished Attack',
  attacked: 'Awaiting Defender',
  defensePending: 'Unfinished Defense',
  defended: 'Finished',
  forfeit: 'Forfeited',
  rejected: 'Rejected',
}
export const interpretStatus = (status: string): string => lookUp(statuses, status) ?? 'Unknown'

export const getChallengesWon = (matches: readonly Pick<MatchRecord, 'challenge' | 'winner'>[], username: string): number =>
  matches.filter(({ challenge, winner }) => challenge && winner?.toLowerCase() === username.toLowerCase()).length

/** The player's place in a table, as "12th"; nothing for whoever has none. */
export const getArenaRank = (rows: readonly (ArenaRow | false)[], username: string): string =>
  addSuffix((rows.findLast(row => row && row.username === username) || undefined)?.rank)

/** The reward for a place such as "12th". */
export const getUserRewards = <Reward extends { name: string }>(place: string, rewards: readonly Reward[]): Reward | undefined =>
  rewards.find(({ name }) => name === getPosition(extractNumber(place)))
