/*
 * Turns clans and wars into the flat records that the game reads. The common part of a war record
 * is built from its duels and two standings; the other functions differ in where they get these,
 * and the fullest one adds the pairings one by one. A war that the season table holds as over
 * shows the clans as they were before it, any other shows what they have reached in the season.
 */
import type { ClanRecord, ClanWarRecord } from '../../src/rules/contests/clanRecords'
import type { Duel } from '../contests/duels'
import type { Settings } from '../settings'
import { beastOf } from '../simulated/players'
import type { Store } from '../store/store'
import { LARGEST_CLAN } from './clans'
import { phaseOf, WAR_SIZE } from './cycle'
import { duelsOf } from './duels'
import type { ListedClan } from './lists'
import { type ClanStanding, type PastWar, scoreOf, seasonAt, seasonTable, standingIn, winnerOf } from './seasons'
import { type Fighter, pairingOf, simulatedPair, type War } from './wars'

type Place = { store: Store; settings: Settings }

/** Names in the game's form: each is followed by a comma. */
export const nameList = (names: readonly string[]): string => names.map(name => `${name}, `).join('')

export const clanRecord = (
  clan: ListedClan,
  { wins, losses, ties, rating }: ClanStanding,
  bosses_wins = 0,
): ClanRecord & { name: string } => ({
  name: clan.name,
  slogan: clan.slogan,
  leader: clan.leader,
  admins: nameList(clan.admins),
  count: clan.count,
  max_count: LARGEST_CLAN,
  wins,
  losses,
  ties,
  rating,
  bosses_wins,
  date_created: clan.created,
})

/** A war as the game reads it. The beasts are long: lists go without. */
function tell(war: War, duels: readonly Duel[], clans: { a: ClanStanding; b: ClanStanding }, now: number, points = 0): ClanWarRecord {
  const score = scoreOf(duels)
  const isOver = now >= war.cycle.end
  // No winner is named before the end, even if one side leads. After a draw the winner is a dash
  // and the loser empty, while during the war both are empty.
  const winner = isOver ? winnerOf(duels) : undefined
  const { reward } = phaseOf(war.cycle, now)
  // Two kinds of wins stand side by side: _war_wins counts the wars won in the season, _wins the
  // pairings won in this war and _battles_won its single battles.
  const side = (letter: 'a' | 'b') => ({
    [`clan_${letter}`]: war.sides[letter].name,
    [`clan_${letter}_rating`]: clans[letter].rating,
    [`clan_${letter}_war_wins`]: clans[letter].wins,
    [`clan_${letter}_war_losses`]: clans[letter].losses,
    [`clan_${letter}_war_ties`]: clans[letter].ties,
    [`clan_${letter}_wins`]: score[letter].pairings,
    [`clan_${letter}_battles_won`]: score[letter].battles,
  })
  return {
    war_id: war.id,
    size: WAR_SIZE,
    reward,
    phase: isOver ? 0 : phaseOf(war.cycle, now).number,
    date: war.cycle.attack,
    winner: winner ? war.sides[winner].name : isOver ? '-' : '',
    loser: winner ? war.sides[winner === 'a' ? 'b' : 'a'].name : '',
    ...(isOver && { w_points: points, l_points: points }),
    ...side('a'),
    ...side('b'),
  } as ClanWarRecord
}

/** A running war without its pairings. */
export async function tellScore(place: Place, war: War, now: number): Promise<ClanWarRecord> {
  const season = await runningSeason(place, war.language, now)
  const clans = { a: standingIn(season, war.sides.a), b: standingIn(season, war.sides.b) }
  return tell(war, await duelsOf(place.store, war, now), clans, now)
}

export const tellPast = ({ war, duels, a, b, points }: PastWar, now: number): ClanWarRecord => tell(war, duels, { a, b }, now, points)

/** With its pairings, their beasts and the purses that still wait. */
export async function tellAll(place: Place, war: War, now: number): Promise<ClanWarRecord> {
  const { store, settings } = place
  // The season is taken from the war's start, not from now, so that a war of an earlier season is
  // found in its own table.
  const season = await seasonTable(place, war.language, seasonAt(war.cycle.start, settings), now)
  const past = season.wars.find(({ war: { id } }) => id === war.id)
  // A war that is over brings its duels along from the table; for any other they are counted here.
  const duels = past?.duels ?? (await duelsOf(store, war, now))
  const clans = { a: standingIn(season, war.sides.a), b: standingIn(season, war.sides.b) }
  const collected = await store.query<{ position: number }>('select position from clan_purses where language = $1 and war = $2', [
    war.language,
    war.id,
  ])
  const record: Record<string, unknown> = past ? tellPast(past, now) : tell(war, duels, clans, now)
  for (const [place, duel] of duels.entries()) {
    const pair = pairingOf(war, place)
    const simulated = simulatedPair(war, place)
    const position = `pos${place + 1}_`
    for (const side of ['a', 'b'] as const) {
      const { username, beast }: Fighter = pair[side]
      const own = simulated[side]
      record[`${position}${side}_username`] = username
      record[`${position}${side}_wins`] = duel[`${side}_wins`]
      record[`${position}${side}_attacks`] = duel[`${side}_attacks`]
      // A simulated player's beast is shown as it was when the attacks began, a real player's as
      // it comes with the pairing.
      record[`${position}${side}_beast`] = own ? JSON.stringify(beastOf(own, war.cycle.attack)) : beast
    }
    // Two wins take a pairing, the same bound as in scoreOf. Positions count from 1: place 0 gives
    // pos1_reward, which is 1 only if the pairing is won and clan_purses has no row with position
    // 1 for this war.
    const isWon = Math.max(duel.a_wins, duel.b_wins) >= 2
    record[`${position}reward`] = isWon && !collected.some(({ position }) => position === place + 1) ? 1 : 0
  }
  return record as ClanWarRecord
}

/** The running season's table. */
export const runningSeason = (place: Place, language: string, now: number) =>
  seasonTable(place, language, seasonAt(now, place.settings), now)
