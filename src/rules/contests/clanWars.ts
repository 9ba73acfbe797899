import type { BeastRecord } from '../beasts/beastRecords'
import { beastIn } from '../beasts/beastTexts'
import { now, SECOND } from '../clock'
import { fromNow } from '../texts/timeTexts'
import type { ServerTime } from '../values'
import { type BossesMemberRow, bossCategories, type ClanMemberRow, type ClanRecord, type ClanWarRecord, type WarPhase } from './clanRecords'

/** Coins that founding a clan costs. */
export const CLAN_PRICE = 10_000

/** For whoever has attacked all seven bosses of a week. */
export const ALL_BOSSES_PRIZE = 300
/** For each member of the clan that has won a week of the bosses, or a season of the wars. */
export const WON_BOSSES_PRIZE = 500
export const WON_SEASON_PRIZE = 2500

// ---------------------------------------------------------------- names, each followed by ", "

const SEPARATOR = ', '

export const makeStringArray = (text: unknown): string[] => (typeof text === 'string' ? text.split(SEPARATOR).slice(0, -1) : [])
const toText = (names: readonly string[]) => names.map(name => name + SEPARATOR).join('')
export const addToString = (text: string | undefined, name: string): string => toText([...makeStringArray(text), name])
export const removeFromString = (text: string | undefined, name: string): string =>
  toText(makeStringArray(text).filter(other => other !== name))
export const removeDuplicates = <Item>(items: readonly Item[]): Item[] => [...new Set(items)]

const isSame = (one: string | undefined, other: string | undefined) => one?.toLowerCase() === other?.toLowerCase()

// ---------------------------------------------------------------- line-up

export const removeFromArray = (members: readonly ClanMemberRow[], username: string): ClanMemberRow[] =>
  members.filter(member => member.username !== username)

export const getLineup = <Row>(rows: readonly Row[], size: number): Row[] => rows.slice(0, size)

/** Swaps a row with its neighbour, or with the last place of the line-up. */
export function moveUser<Row>(rows: readonly Row[], index: number, direction: 'up' | 'down' | 'last', size = 0): Row[] {
  const moved = [...rows]
  const other = direction === 'up' ? index - 1 : direction === 'down' ? index + 1 : size - 1
  if (other < 0 || other >= rows.length || index >= rows.length) return moved
  moved[index] = rows[other]!
  moved[other] = rows[index]!
  return moved
}

/** Those who take part in the next war first. Members of the second list follow, unless they are there already. */
export function organizeMembers(members: readonly ClanMemberRow[], others: readonly ClanMemberRow[] = []): ClanMemberRow[] {
  const more = others.filter(({ username }) => username && !members.some(member => isSame(member.username, username)))
  const all = [...members, ...more].filter(Boolean)
  return [...all.filter(({ ready_for_clanwar }) => ready_for_clanwar), ...all.filter(({ ready_for_clanwar }) => !ready_for_clanwar)]
}

/** The same members in the order in which they stand in `rows`. New ones come last. */
export function inOrderOf(rows: readonly ClanMemberRow[], members: readonly ClanMemberRow[]): ClanMemberRow[] {
  const placeOf = ({ username }: ClanMemberRow) => rows.findIndex(row => isSame(row.username, username)) + 1 || rows.length + 1
  return [...members].sort((one, other) => placeOf(one) - placeOf(other))
}

// ---------------------------------------------------------------- wars

export type WarLineupRow = {
  a_username: string
  a_wins: number
  a_attacks: number
  a_beast: Partial<BeastRecord>
  b_username: string
  b_wins: number
  b_attacks: number
  b_beast: Partial<BeastRecord>
  /** Not 0 while the purse waits. */
  reward: number
  /** The purse in coins. */
  victory_reward: number
  /** Names the pairing: "pos3_". */
  key: string
}

/** The wins that decide a pairing. */
export const WINS = 2

export function organizeWarLineups(war: ClanWarRecord | false | undefined): WarLineupRow[] {
  if (!war) return []
  return Array.from({ length: war.size }, (_, place) => {
    const key = `pos${place + 1}_` as const
    return {
      a_username: war[`${key}a_username`] ?? '',
      a_wins: war[`${key}a_wins`] ?? 0,
      a_attacks: war[`${key}a_attacks`] ?? 0,
      a_beast: beastIn(war[`${key}a_beast`]),
      b_username: war[`${key}b_username`] ?? '',
      b_wins: war[`${key}b_wins`] ?? 0,
      b_attacks: war[`${key}b_attacks`] ?? 0,
      b_beast: beastIn(war[`${key}b_beast`]),
      reward: war[`${key}reward`] ?? 0,
      victory_reward: war.reward,
      key,
    }
  })
}

export type WarAttacks = {
  attacks: number
  enemyAttacks: number
  userWins: number
  enemyWins: number
  userName?: string
  enemyName?: string
  reward?: number
}

/** The player's own pairing, as it looks from there. */
export function getWarAttacks(username: string, rows: readonly WarLineupRow[]): WarAttacks {
  const row = rows.find(({ a_username, b_username }) => [a_username, b_username].includes(username))
  if (!row) return { attacks: 0, enemyAttacks: 0, userWins: 0, enemyWins: 0 }
  const [own, enemy] = row.a_username === username ? (['a', 'b'] as const) : (['b', 'a'] as const)
  return {
    attacks: row[`${own}_attacks`],
    userWins: row[`${own}_wins`],
    userName: row[`${own}_username`],
    enemyAttacks: row[`${enemy}_attacks`],
    enemyWins: row[`${enemy}_wins`],
    enemyName: row[`${enemy}_username`],
    reward: row.reward,
  }
}

export function getPhase(phase: number, won: boolean, tied: boolean): string {
  if (phase === 0) return tied ? 'Tied' : won ? 'Won' : 'Lost'
  return phase === 1 ? 'Attacking' : 'Defending'
}

/** The clan that is ahead: the first half of the pairings, and then the battles count. */
export function leadingSide(war: ClanWarRecord): 'a' | 'b' | undefined {
  const needed = Math.round(war.size / 2)
  const [a, b] = [war.clan_a_wins >= needed, war.clan_b_wins >= needed]
  if (a !== b) return a ? 'a' : 'b'
  const lead = war.clan_a_battles_won - war.clan_b_battles_won
  return a && lead !== 0 ? (lead > 0 ? 'a' : 'b') : undefined
}

/** Clans that have fought come first. */
export function sortClans(clans: readonly ClanRecord[]): ClanRecord[] {
  return [...clans].sort(
    (one, other) =>
      Number(hasFought(other)) - Number(hasFought(one)) || (other.rating ?? 0) - (one.rating ?? 0) || (other.count ?? 0) - (one.count ?? 0),
  )
}
export const hasFought = ({ wins, losses, ties }: ClanRecord): boolean => Boolean(wins || losses || ties)

// ---------------------------------------------------------------- bosses

const titles = ['Common Words', 'Numbers', 'Verbs', 'Grammar', 'Sentences', 'Speech', 'All'] as const

export const numberKeyMatch = (day: number) => bossCategories[day] ?? 'all'
export const numberTitleMatch = (day: number): string => titles[day] ?? 'All'

const findMember = (members: readonly BossesMemberRow[], username: string) =>
  username ? members.find(member => isSame(member.username, username)) : undefined

/** A result of 0 counts as no attack. */
export function checkIfCanAttack(members: readonly BossesMemberRow[], username: string, day: number): boolean {
  const own = findMember(members, username)
  return own !== undefined && !Number(own[numberKeyMatch(day)])
}

/** On the last day of the week, for whoever has hit all seven. */
export function didCompleteAllAttacks(members: readonly BossesMemberRow[], username: string, day: number): boolean {
  const own = day === bossCategories.length - 1 ? findMember(members, username) : undefined
  return own !== undefined && bossCategories.every(category => Number(own[category]))
}

// ---------------------------------------------------------------- time

/** Seconds until then; `otherwise` for a time that is missing or over. @public */
export function makeSeconds(time: ServerTime | null | undefined, otherwise = 10): number {
  const seconds = time ? (Number(time) - now()) / SECOND : -1
  return seconds < 0 ? otherwise : Math.round(seconds)
}

/** "3 days ago"; nothing for a time that isn't known. */
export const ago = (time: ServerTime | undefined): string => (time ? fromNow(Number(time) - now()) : '')

/** The next war, as "5v5". */
export const sizeText = ({ war_size }: Pick<WarPhase, 'war_size'>): string => `${war_size}v${war_size}`
