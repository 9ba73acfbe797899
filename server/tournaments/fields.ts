import { buildBracket, coinsFor, filledSize } from '../../src/rules/contests/brackets'
import {
  type BracketResults,
  type League,
  roundFields,
  type TournamentRecord,
  type TournamentUser,
} from '../../src/rules/contests/tournamentRecords'
import { luckOf } from '../simulated/luck'
import { beastOf, type SimulatedPlayer, simulatedPlayers } from '../simulated/players'
import { type Store, toJson } from '../store/store'
import { beginOf, type Week } from './cycle'

/** A player in the bracket, with the wins of each decided round. */
export type Fighter = { key: string; username: string; beast: string; wins: number[] }
export type Field = {
  language: string
  week: number
  name: string
  league: League
  start: number
  users: Fighter[]
  rounds: number
  results: BracketResults | null
}

export const leagues: readonly League[] = ['Gold', 'Silver', 'Bronze']
const MOST_PLAYERS = 64
/** How many simulated players each league has. The best are in the highest one, everybody else in the lowest. */
const company: Readonly<Record<League, number>> = { Gold: 16, Silver: 32, Bronze: Number.POSITIVE_INFINITY }

function companyOf(language: string, league: League): SimulatedPlayer[] {
  const above = leagues.slice(0, leagues.indexOf(league)).reduce((sum, higher) => sum + company[higher], 0)
  return simulatedPlayers(language).slice(above, above + company[league])
}

export async function leagueOf(store: Store, player: string, language: string): Promise<League> {
  const [row] = await store.query<{ league: League }>('select league from tournament_leagues where player = $1 and language = $2', [
    player,
    language,
  ])
  return row?.league ?? 'Bronze'
}

/** The leagues of several players, simulated ones among them. */
export async function leaguesOf(store: Store, language: string, players: readonly string[]): Promise<(player: string) => League> {
  const rows = await store.query<{ player: string; league: League }>(
    'select player, league from tournament_leagues where language = $1 and player = any($2)',
    [language, players],
  )
  const reached = new Map(rows.map(({ player, league }) => [player, league]))
  const company = leagues.flatMap(league => companyOf(language, league).map(({ key }) => [key, league] as const))
  const simulated = new Map(company)
  return player => simulated.get(player) ?? reached.get(player) ?? 'Bronze'
}

// ---------------------------------------------------------------- joining

type Entry = Fighter & { tournament: string; joined: number }

export const readEntries = async (store: Store, language: string, week: Week): Promise<Entry[]> =>
  (
    await store.query<Omit<Entry, 'wins'>>(
      `select player as key, username, beast, tournament, joined from tournament_entries join players on players.key = player
       where language = $1 and week = $2 order by joined, player`,
      [language, week.id],
    )
  ).map(entry => ({ ...entry, wins: [] }))

/** The newest tournament of a league, or the next one when that is full. */
export async function findOpen(store: Store, language: string, week: Week, league: League): Promise<string> {
  const [last] = await store.query<{ number: number; players: number }>(
    `select split_part(tournament, '-', 2)::int as number, count(*)::int as players from tournament_entries
     where language = $1 and week = $2 and tournament like $3 group by 1 order by 1 desc limit 1`,
    [language, week.id, `${league}-%`],
  )
  if (!last) return `${league}-1`
  return `${league}-${last.players < MOST_PLAYERS ? last.number : last.number + 1}`
}

type Draft = Pick<Field, 'name' | 'league' | 'users'>

/** The tournaments with everybody who has joined by now. Simulated players fill the last one of a league, and make room for real ones. */
export function draftFields(language: string, week: Week, entries: readonly Entry[], now: number): Draft[] {
  // While one can join there is always a place, whoever else has come.
  const isOpen = now < beginOf(week)
  const places = isOpen ? MOST_PLAYERS - 1 : MOST_PLAYERS
  return leagues.flatMap(league => {
    const own = entries.filter(({ tournament }) => tournament.startsWith(`${league}-`))
    const last = Math.max(1, ...own.map(({ tournament }) => Number(tournament.split('-')[1])))
    const isFull = own.filter(({ tournament }) => tournament === `${league}-${last}`).length >= MOST_PLAYERS
    const count = isFull && isOpen ? last + 1 : last
    return Array.from({ length: count }, (_, place): Draft => {
      const name = `${league}-${place + 1}`
      const players = own.filter(({ tournament }) => tournament === name)
      const others = place + 1 < count ? [] : companyOf(language, league).map(player => joiner(player, week))
      const here = others.filter(({ joined }) => joined <= now).slice(0, Math.max(0, places - players.length))
      const users = [...players, ...here].sort((one, other) => one.joined - other.joined)
      return { name, league, users: users.map(({ key, username, beast, wins }) => ({ key, username, beast, wins })) }
    })
  })
}

const joiner = (player: SimulatedPlayer, week: Week) => ({
  key: player.key,
  username: player.username,
  beast: beastOf(player, week.start).img,
  wins: [] as number[],
  joined: Math.floor(week.start + 1.95 * week.length * luckOf('joins', player.username, player.language, week.id) ** 2),
})

/** Cuts every field to a size that a bracket has, and draws the places. Those who joined first stay, real players before simulated ones. */
export async function drawFields(store: Store, language: string, week: Week): Promise<void> {
  const entries = await readEntries(store, language, week)
  const real = new Set(entries.map(({ key }) => key))
  for (const { name, league, users } of draftFields(language, week, entries, beginOf(week))) {
    const size = filledSize(users.length)
    const chosen = [...users.filter(({ key }) => real.has(key)), ...users.filter(({ key }) => !real.has(key))].slice(0, size)
    const place = ({ key }: Fighter) => luckOf('place', key, language, week.id)
    const drawn = chosen.sort((one, other) => place(one) - place(other))
    await store.query(
      `insert into tournaments (language, week, name, league, start, users) values ($1, $2, $3, $4, $5, $6) on conflict do nothing`,
      [language, week.id, name, league, week.start, toJson(drawn)],
    )
  }
}

/** Whoever leaves the game leaves an empty place in the bracket and in the results: somebody else may take the name. */
export async function leaveFields(store: Store, player: string): Promise<void> {
  await store.query(
    `update tournaments set
       users = (select jsonb_agg(case when fighter ->> 'key' = $1 then fighter || $3 else fighter end order by place)
         from jsonb_array_elements(users) with ordinality as fighters (fighter, place)),
       results = (select jsonb_object_agg(key, case when lower(value #>> '{}') = $1 then '""' else value end) from jsonb_each(results))
     where users @> $2`,
    [player, toJson([{ key: player }]), toJson({ key: '', username: '', beast: '' })],
  )
}

// ---------------------------------------------------------------- what the game reads

export const idIn = ({ week, name }: Pick<Field, 'week' | 'name'>, place: number): string => `${week}.${name}.${place}`

export const toUsers = (field: Pick<Field, 'week' | 'name' | 'league' | 'users'>): TournamentUser[] =>
  field.users.map(({ username, beast, wins }, place) => ({
    id: idIn(field, place),
    username,
    beast,
    tournament: field.name,
    league: field.league,
    ...Object.fromEntries(roundFields.map((round, number) => [round, wins[number] ?? 0])),
  }))

/** The coins by place. Fewer players come so far as the higher leagues, which pay like a full tournament all the same. */
export const prizesOf = ({ league, users }: Pick<Field, 'league' | 'users'>) => coinsFor(league === 'Bronze' ? users.length : MOST_PLAYERS)
export const toRewards = (prizes: readonly number[]): string => JSON.stringify([0, ...prizes])

export function resultsOf(field: Field): BracketResults | undefined {
  const { results } = buildBracket(toUsers(field), 2)
  const [firstReward, secondReward, thirdReward] = prizesOf(field)
  return results && { ...results, firstReward, secondReward, thirdReward }
}

/** A tournament that is over. Its players are asked for when somebody opens it. */
export const toPastRecord = ({ name, league, start, week, users, results }: Field): TournamentRecord => ({
  id: `${week}.${name}`,
  tournament: name,
  league,
  timestamp: start,
  user_count: users.length,
  results: JSON.stringify(results),
  rewards: results ? toRewards([results.firstReward, results.secondReward, results.thirdReward]) : undefined,
})
