import type { Fields } from '../../server/requests/contract'
import type { FightResult } from '../rules/battles/battleRecords'
import { now, SECOND } from '../rules/clock'
import {
  compare,
  getTotalPoints,
  type LeagueBossRow,
  type LeagueMemberRow,
  type LeagueReward,
  rankMembers,
  type ScoredAttack,
} from '../rules/contests/league'
import { parseList } from '../rules/json'
import type { State } from '../state/state'
import { ask, demandList, type Where } from './ask'

export type League = {
  /** The first place first, each with its total and its rank. */
  members: LeagueMemberRow[]
  bosses: LeagueBossRow[]
  title: string
  /** 9 for graduates. */
  grade: number
  /** The player's own row with its fields in the order in which they came. */
  own?: LeagueMemberRow
  rewards: LeagueReward[]
  /** Whether the bosses can be attacked. Otherwise the results stand. */
  fighting: boolean
  /** When that changes. */
  until: number
  isWeekly: boolean
}

/** Who looks in, with the beast that the others see. */
export type Fighter = Fields<'get-league-data'>

/** A device whose clock is ahead sees the end before the server does: so long it waits at least. */
const SHORTEST_WAIT = 30 * SECOND

export const fighterOf = ({ username, curBeast, league, grade }: State): Fighter => ({
  username,
  level: curBeast.level,
  beast: curBeast.name || 'wolf',
  league,
  grade,
})

/** The members of a league in their order. */
export const orderMembers = (rows: readonly LeagueMemberRow[]): LeagueMemberRow[] =>
  rankMembers(rows.map(row => ({ ...row, total: Math.round(10 * getTotalPoints(row)) / 10 })).sort(compare))

function read(members: readonly LeagueMemberRow[], bosses: LeagueBossRow[], username: string): Omit<League, 'title' | 'grade'> {
  const [first] = bosses
  return {
    members: orderMembers(members.filter(member => member.username)),
    bosses,
    own: members.find(member => member.username === username),
    rewards: parseList(first?.rewards),
    fighting: first?.fighting === true,
    until: Math.max(Number(first?.nextTime), now() + SHORTEST_WAIT),
    isWeekly: first?.current_event === 'theLeague',
  }
}

/** The token shows whose beast the server may note. */
export async function getLeagueData(where: Where, fighter: Fighter): Promise<League> {
  const [members, bosses, title, grade] = await ask(where, 'get-league-data', fighter, { token: true })
  return { ...read(members, bosses, fighter.username), title, grade: Number(grade) }
}

const nothingFought = { attack1: 0, attack2: 0, attack3: 0, attack4: 0, attack5: 0, attack6: 0, attack7: 0 }

export async function joinLeague(where: Where, fighter: Fighter, className: string | null, league: League): Promise<League> {
  const known = { leagueData: league.members, bossData: league.bosses }
  const body: Fields<'join-league'> = { ...fighter, className, date_joined: now(), ...nothingFought, ...known }
  const [members, bosses, own] = await ask(where, 'join-league', body, { token: true })
  if (!own) throw new Error('No member')
  return { ...league, ...read([...members, own], bosses, fighter.username) }
}

const COURSE = 10

/**
 * The server reads the values of the row by their places: the first one comes last, and the course, which stands among them, is left
 * out and added twice.
 */
export function leagueResult({ language }: Where, own: LeagueMemberRow, { attackName, percentage }: ScoredAttack): FightResult {
  const { total: _, ...row } = { ...own, [attackName]: percentage }
  const [first, ...values] = [...Object.values(row), getTotalPoints(row)]
  const fields = [...values.filter((_, place) => place !== COURSE), first, language]
  return { id: `league ${own.date_joined} ${attackName}`, request: 'update-league-attack', fields }
}

/** Who fights in the running leagues: a class, or the graduates. */
export const getSpecificLeagueUsers = (where: Where, grade: 'all' | 9, className?: string | null) =>
  demandList(where, 'get-specific-league-users', { grade, className }, { token: false })
