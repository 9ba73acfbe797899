import { categoryNames } from '../course/categoryNames'
import { lookUp } from '../lookUp'
import { isSamePlayer } from '../social/userNames'
import { type RaceResultRecord, racePlaces } from './raceRecords'
import {
  type BracketMatch,
  type BracketResults,
  type RoundField,
  roundFields,
  rounds,
  type TournamentBracket,
  type TournamentRecord,
  type TournamentUser,
} from './tournamentRecords'

/** Of the races of a match, or of the battles of a league match. */
export const winsNeeded = ({ best_of }: Pick<TournamentRecord, 'best_of'>): number => (best_of ? Math.ceil(best_of / 2) : 2)

const winsOf = (user: TournamentUser | undefined, round: RoundField): number => Number(user?.[round]) || 0

function match(a: TournamentUser | undefined, b: TournamentUser | undefined, field: RoundField, round: number): BracketMatch {
  return {
    username_a: a?.username ?? '',
    username_b: b?.username ?? '',
    beast_a: a?.beast,
    beast_b: b?.beast,
    wins_a: winsOf(a, field),
    wins_b: winsOf(b, field),
    attacks_a: a?.attacks,
    attacks_b: b?.attacks,
    tournament: a?.tournament ?? 'empty',
    username_key_a: a?.id,
    username_key_b: b?.id,
    flag_a: a?.flag,
    flag_b: b?.flag,
    nickname_a: a?.nickname,
    nickname_b: b?.nickname,
    match_id: `${a?.id ?? ''}-r${round}`,
    match_vs_id: `${a?.username ?? ''}-${b?.username ?? ''}(r${round})`,
  }
}

/** The matches between those who have won the round before: `size` rows lead to each. */
export function matchesOfRound(
  rows: readonly TournamentUser[],
  size: number,
  previous: RoundField,
  field: RoundField,
  round: number,
  needed: number,
): BracketMatch[] {
  return Array.from({ length: Math.floor(rows.length / size) }, (_, place) => {
    const group = rows.slice(place * size, (place + 1) * size)
    const hasAdvanced = (user: TournamentUser) => winsOf(user, previous) >= needed
    const upper = group.slice(0, size / 2).find(hasAdvanced)
    // A side stays open until its half has a winner.
    const b = group.find((user, row) => hasAdvanced(user) && user !== upper && (upper !== undefined || row >= size / 2))
    return match(upper, b, field, round)
  })
}

/** The bracket that follows from the players in their order and from their wins. */
export function buildBracket(rows: readonly TournamentUser[] | undefined, needed: number): Partial<TournamentBracket> {
  const [first] = rows ?? []
  if (!rows || !first || rows.length < 2) return {}
  const pairs = Array.from({ length: Math.floor(rows.length / 2) }, (_, place) =>
    match(rows[2 * place], rows[2 * place + 1], 'round_one', 1),
  )
  const later = roundFields
    .slice(1)
    .map((field, place) => matchesOfRound(rows, 4 * 2 ** place, roundFields[place]!, field, place + 2, needed))
  const all = Object.fromEntries([pairs, ...later].map((matches, place) => [rounds[place]!, matches]))
  return { tournament: first.tournament, league: first.league, ...all, results: placesIn(rows, later) }
}

const WINS = 2
const resultOf = (match?: BracketMatch): { winner: string; loser: string } => {
  if (match && match.wins_a >= WINS) return { winner: match.username_a, loser: match.username_b }
  if (match && match.wins_b >= WINS) return { winner: match.username_b, loser: match.username_a }
  return { winner: '', loser: '' }
}

/** The places of a league tournament. `later` are the matches of the rounds from the second on. */
export function placesIn(rows: readonly TournamentUser[], later: readonly (readonly BracketMatch[])[]): BracketResults {
  const [round2 = [], round3 = [], round4 = [], round5 = [], round6 = []] = later
  const [final, semiFinal] =
    round3.length === 1
      ? [round3, round2]
      : round4.length === 1
        ? [round4, round3]
        : round4.length === 2
          ? [round5, round4]
          : [round6, round5]
  const { winner, loser } = resultOf(final[0])
  const size = rows.length
  const [firstReward, secondReward, thirdReward] = coinsFor(size)
  return {
    first: winner,
    second: loser,
    thirdOne: resultOf(semiFinal[0]).loser,
    thirdTwo: resultOf(semiFinal[1]).loser,
    size,
    firstReward,
    secondReward,
    thirdReward,
  }
}

export const coinsFor = (size: number): [first: number, second: number, third: number] =>
  size >= 64 ? [10_000, 7500, 5000] : size >= 32 ? [7500, 6000, 4500] : [5000, 4000, 3000]

/** The tab to open: the player's own tournament, or the last one of the player's league. */
export function getCurrentId(current: string | undefined, league: string, tournaments: readonly TournamentRecord[]): number {
  if (current) return tournaments.findIndex(({ tournament }) => tournament === current)
  return tournaments.findLastIndex(record => record.league === league)
}

export type UserMatchUp = {
  username: string
  opponent: string
  username_beast?: string
  opponent_beast?: string
  attacks: number
  match_id: string
  wins: number
  losses: number
  /** Its place in the round, from 0. */
  index: number
}

/** The player's own match of the running round. */
export function getCurrentUserMatchUp(
  matchups: Partial<TournamentBracket> | undefined,
  users: readonly TournamentUser[] | undefined,
  cycle: number,
  username: string,
): Partial<UserMatchUp> {
  const matches = users?.length ? matchups?.[`round${getRound(cycle)}` as 'round1'] : undefined
  const index =
    matches?.findIndex(({ username_a, username_b }) => isSamePlayer(username_a, username) || isSamePlayer(username_b, username)) ?? -1
  const found = matches?.[index]
  if (!found) return {}
  const [own, other] = isSamePlayer(found.username_a, username) ? (['a', 'b'] as const) : (['b', 'a'] as const)
  return {
    username: found[`username_${own}`],
    opponent: found[`username_${other}`],
    username_beast: found[`beast_${own}`],
    opponent_beast: found[`beast_${other}`],
    attacks: found[`attacks_${own}`] ?? 0,
    match_id: found.match_id,
    wins: found[`wins_${own}`],
    losses: found[`wins_${other}`],
    index,
  }
}

export type WinnerTally = { username: string; wins: number; user_count: number }

/** Who has won how many tournaments. Fails when a result can't be read. */
export function getTournamentWinnerData(records: readonly TournamentRecord[]): { winnersArray: WinnerTally[] } {
  const tally = new Map<string, WinnerTally>()
  for (const { results, user_count = 0 } of records) {
    const { first } = (results ? JSON.parse(results) : {}) as Partial<BracketResults>
    if (!first) continue
    const { username, wins, user_count: before } = tally.get(first.toLowerCase()) ?? { username: first, wins: 0, user_count: 0 }
    tally.set(first.toLowerCase(), { username, wins: wins + 1, user_count: before + user_count })
  }
  return { winnersArray: [...tally.values()].sort((one, other) => other.wins - one.wins || other.user_count - one.user_count) }
}

export type TopTenEntry = { username?: string; time?: number; flag?: string; show_flags?: boolean }

/** The places of a race that are taken. */
export const getTopTen = (record: Partial<RaceResultRecord>): TopTenEntry[] =>
  racePlaces.flatMap(place => {
    const [username, time, flag] = [record[place], record[`${place}_time`], record[`${place}_flag`]]
    if (!username && !time && !flag) return []
    return [{ ...(username && { username }), ...(time && { time }), ...(flag && { flag }), show_flags: record.show_flags }]
  })

const leagues = ['Gold', 'Silver']

/** The week's tournaments with their brackets, the highest league first. */
export function sortTournaments(tournaments: readonly TournamentRecord[]): TournamentRecord[] {
  const place = ({ league }: TournamentRecord) => (leagues.includes(league) ? leagues.indexOf(league) : leagues.length)
  return tournaments
    .map(record => ({ ...record, matchups: buildBracket(record.users, WINS) }))
    .sort((one, other) => place(one) - place(other))
}

export const getTournamentPhase = (cycle: number): 'Join' | 'Attack' | 'Defend' =>
  cycle < 2 ? 'Join' : cycle % 2 === 1 ? 'Defend' : 'Attack'
export const getRound = (cycle: number): number | 'n/a' => (cycle < 2 ? 'n/a' : Math.floor(cycle / 2))

const typeNames: Record<string, string> = { ...categoryNames, letters: 'Letters', speech: 'Speech' }
export const getTournamentTypeName = (type?: string): string => lookUp(typeNames, type) ?? 'All'

/** The record of a player in a table by lower-cased names. */
export const checkUsername = <Row extends object>(username: string | undefined, table: Record<string, Row>): Partial<Row> =>
  (username ? lookUp(table, username.toLowerCase()) : undefined) ?? {}

/** "Silver-2" is the second one of its league; the first one needs no number. */
export function getTournamentLabel({ tournament, league }: Pick<TournamentRecord, 'tournament' | 'league'>): string {
  const number = tournament?.split('-')[1]
  return !number || number === '1' ? league : `${league} ${number}`
}

/** The size that a field is cut to: nobody plays with fewer than eight. */
export const filledSize = (players: number): number => [64, 32, 16, 8].find(size => players >= size) ?? 0
export const goalOf = (players: number): number => [8, 16, 32].find(size => players < size) ?? 64
