import { GRADUATE } from '../course/grades'
import type { ArenaRankReward } from '../rewards/rewardRecords'
import { extractNumber } from '../texts/numberTexts'
import type { GradeValue, ServerTime } from '../values'
import { getPosition, getUserRankWithSuffix } from './places'

export type AttackKey = `attack${1 | 2 | 3 | 4 | 5 | 6 | 7}`
/** The part of a boss's life that one attack took, in percent; 0 while the attack is open. */
type AttackScore = number | string | null

/** A member of a league. Only the seven scores may have "attack" in their names, and they come in their order. */
export type LeagueMemberRow = { [Attack in AttackKey]: AttackScore } & {
  id?: string | number
  username: string
  beast?: string
  level?: number
  league?: string | number
  class?: string | number | null
  language?: string
  date_joined?: ServerTime
  /** 0 to 8, 9 for graduates. */
  grade: number | null
  total?: number
  rank?: number
}
export type LeagueHeader = { header: true; username: string }

/** One of the seven bosses. The first one also carries the period of the League. */
export type LeagueBossRow = { name: string } & { [Field in 'attack' | 'life' | `${'attack' | 'life'}_${2 | 5 | 8 | 9}`]: number } & {
  fighting?: boolean
  nextTime?: ServerTime
  /** JSON text of a list of `LeagueReward`. */
  rewards?: string
  current_event?: string
}

/** The reward for a bracket of places. */
export type LeagueReward = ArenaRankReward

/** What a battle against a boss brings home. */
export type ScoredAttack = { attackName: AttackKey; percentage: AttackScore }

type Scores = Pick<LeagueMemberRow, AttackKey>
export const attackKeys: readonly AttackKey[] = ['attack1', 'attack2', 'attack3', 'attack4', 'attack5', 'attack6', 'attack7']

export const getTotalPoints = (member: Scores): number => attackKeys.reduce((total, key) => total + (Number(member[key]) || 0), 0)

/** Orders members by their total, the highest first. */
export function compare(a: { total?: number | string }, b: { total?: number | string }): number {
  const difference = Number(b.total) - Number(a.total)
  return Math.sign(difference) || 0
}

/** Gives sorted members their places. Those far from the best bring theirs with them, everybody else follows the one before. */
export function rankMembers(members: readonly LeagueMemberRow[]): LeagueMemberRow[] {
  let place = 0
  return members.map(member => {
    place = Math.max(place + 1, member.rank ?? 0)
    return { ...member, rank: place }
  })
}

/** The place of a user in a sorted list, as "5th"; the empty text if the user isn't there. @public */
export const getUserRank = (rows: readonly { username: string; rank?: number }[], username: string): string =>
  getUserRankWithSuffix(rows, username).string ?? ''

/** The reward for a place such as "5th". Exams and the League pay up to the 50th place. */
export function getUserRewards<Row extends { name?: string }>(place: string, rewards: readonly Row[]): Row | undefined {
  const rank = extractNumber(place)
  const bracket = rank <= 50 ? getPosition(rank) : 'none'
  return rewards.find(({ name }) => name === bracket)
}

/** The first attack that the member hasn't scored with yet. */
export function getNextAttack(member: Scores): { attack: AttackKey; index: number } | undefined {
  const index = attackKeys.findIndex(key => Number(member[key]) === 0)
  const attack = attackKeys[index]
  return attack && { attack, index }
}

export const addS = (type: string): string => (type.endsWith('s') ? type : `${type}s`)
export const removeS = (type: string): string => type.replace(/s$/, '')

/** The members of a class: with `flat` by total alone, otherwise in groups by grade, each below its header. */
export function organizeLeagueUsers(rows: LeagueMemberRow[], flat: boolean): (LeagueMemberRow | LeagueHeader)[] {
  if (flat) return rows.sort(compare)
  const gradeOf = ({ grade }: LeagueMemberRow) => grade ?? -1
  rows.sort((a, b) => gradeOf(b) - gradeOf(a) || compare(a, b))
  return rows.flatMap((row, index) => {
    const ranked = { ...row, rank: index + 1 }
    const isFirst = index === 0 || rows[index - 1]?.grade !== row.grade
    return isFirst ? [{ header: true, username: getHeader(row.grade) }, ranked] : [ranked]
  })
}

const getHeader = (grade: number | null) => (grade === GRADUATE ? 'Graduates' : `Grade ${grade ?? 'Unknown'}`)

type Suffix = '' | '_2' | '_5' | '_8' | '_9'

/** The fields that hold a boss's strength against players of this grade. */
export function getAttackAndLife(grade: GradeValue | null | undefined, flat: boolean): [attack: `attack${Suffix}`, life: `life${Suffix}`] {
  const suffix = flat ? '' : getSuffix(grade)
  return [`attack${suffix}`, `life${suffix}`]
}

function getSuffix(grade: GradeValue | null | undefined): Suffix {
  if (grade === undefined || typeof grade === 'string' || Number(grade) > 8) return '_9'
  if (Number(grade) < 3) return '_2'
  return Number(grade) < 6 ? '_5' : '_8'
}
