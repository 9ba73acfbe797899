import { lookUp } from '../rules/lookUp'
import { extractNumber, numberWithCommas } from '../rules/numbers'
import type { Counters, GradeValue, PlaceRewardRow, RankingRow, RewardItem } from '../rules/records'
import { organizeSeasons } from '../rules/seasons'
import type { ClassCompetitionTotals, ClassRival, ClassStandingRow, ClassStudent, ClassTotals } from './classRecords'
import { flagOf } from './countryTable'
import { addSuffix, getPosition } from './rankPositionHelpers'

/** The arena rank of somebody who never finished a season. */
export const NO_SEASON_RANK = 999_999_999_999

/** Students with fewer right answers don't show in a class table. */
const CLASS_MINIMUM_CORRECT = 30
const XP_TO_FIND_CLASS = 150

/** What the device knows better than the server of the player's own row. */
export type PlayerData = {
  username: string
  xp: number
  grade: GradeValue
  level: number
  curBeast: string
  beasts: number
  questionsAnsweredCorrectly: number
  questionsAnsweredIncorrectly: number
  longestStreak: number
  class: string | number
  dailyLoginStreak: number
}

export type RankingColumn = Extract<keyof RankingRow, string>
type Scope = 'all' | 'class'

// ---------------------------------------------------------------- student tables

/** Orders a table in place. With a scope it also reports the player's place, as `globalRank` or `classRank`. */
export function sortTables(
  rows: RankingRow[],
  column: RankingColumn,
  scope?: Scope,
  playerData?: Pick<PlayerData, 'username'>,
  setRank?: (key: 'globalRank' | 'classRank', place: number) => void,
): RankingRow[] {
  if (column === 'username' || column === 'current_beast') return rows.sort((a, b) => compareTexts(a[column], b[column]))

  if (column === 'grade') handleStringGrades(rows)
  orderByNumber(rows, column)
  if (column !== 'grade') return rows

  for (const row of rows) row.gradeString = typeof row.grade === 'number' && row.grade > 8 ? `L${row.grade - 8}` : row.grade
  const place = rows.findIndex(({ username }) => username === playerData?.username) + 1
  if (scope && place) setRank?.(scope === 'all' ? 'globalRank' : 'classRank', place)
  return rows
}

function compareTexts(a = '', b = ''): number {
  if (!a || !b || a === b) return 0
  return a < b ? -1 : 1
}

/**
 * The highest first, but ranks the other way round; equals by right answers. A row without the value goes by its right
 * answers alone. It is put in last, so that it can't disturb the order of the others.
 */
function orderByNumber(rows: RankingRow[], column: RankingColumn): void {
  const numberOf = (row: RankingRow) => Number(row[column] ?? Number.NaN)
  const byCorrect = (a: RankingRow, b: RankingRow) => (b.questions_answered_correctly ?? 0) - (a.questions_answered_correctly ?? 0)
  const direction = column === 'top_arena_rank' ? 1 : -1

  const ordered = rows
    .filter(row => !Number.isNaN(numberOf(row)))
    .sort((a, b) => direction * (numberOf(a) - numberOf(b)) || byCorrect(a, b))
  for (const row of rows.filter(row => Number.isNaN(numberOf(row))).sort(byCorrect)) {
    ordered.splice(ordered.findLastIndex(other => byCorrect(other, row) <= 0) + 1, 0, row)
  }
  rows.splice(0, rows.length, ...ordered)
}

/** Turns road stages into numbers, in the rows themselves: "L12" becomes 20. */
export function handleStringGrades(rows: RankingRow[]): RankingRow[] {
  for (const row of rows) {
    if (typeof row.grade === 'string' && row.grade.length > 1) row.grade = 8 + Number(row.grade.slice(1))
  }
  return rows
}

/** What a visit of the rankings screen lends to its tables; one object lasts as long as the visit. */
export type RankingsVisit = {
  /** Asks the server for the player's class, then loads the table of that class. */
  findClass: () => void
  /** Set by the first look-up: a table that still lacks the player starts no further one. */
  classSought?: boolean
}

/** Adds what the device works out, puts its own values into the player's row, and drops the rows that don't show. */
export function setPercentageAndPlayerData(
  rows: readonly RankingRow[],
  playerData: PlayerData,
  setAchievements: (key: string, amount: number, set: true) => void,
  scope: Scope,
  visit?: RankingsVisit,
): RankingRow[] {
  const isOwn = ({ username }: RankingRow) => username === playerData.username
  const shown =
    scope === 'class' ? rows.filter(row => (row.questions_answered_correctly ?? 0) >= CLASS_MINIMUM_CORRECT || isOwn(row)) : rows

  const prepared = shown.map((received): RankingRow => {
    const row = {
      ...received,
      login_streak: typeof received.login_streak === 'number' ? received.login_streak : 0,
      top_arena_rank: getTopSeasonFinish(received.season_finishes),
      speech_level_translated: translateSpeechLevel(received.speech_level),
    }
    if (!isOwn(row)) return row
    copyCounters(row, setAchievements)
    return { ...row, ...ownValues(playerData) }
  })
  if (scope === 'all') return filter0XpPlayers(prepared, playerData.username)
  if (prepared.some(isOwn)) return prepared

  if (visit && !visit.classSought && prepared.length > 0 && playerData.xp >= XP_TO_FIND_CLASS) {
    visit.classSought = true
    visit.findClass()
  }
  return [...prepared, newOwnRow(playerData)]
}

function copyCounters(row: RankingRow, setAchievements: (key: string, amount: number, set: true) => void): void {
  if (row.top_arena_rank) setAchievements('arenaTopRank', row.top_arena_rank, true)
  setAchievements('weeklyEventsWon', row.weekly_event_wins ?? 0, true)
  setAchievements('examEventsWon', row.exam_wins ?? 0, true)
  setAchievements('leagueEventsWon', row.league_wins ?? 0, true)
  setAchievements('likes', row.likes ?? 0, true)
  setAchievements('cw_wins', row.cw_wins ?? 0, true)
}

const ownValues = (player: PlayerData) => ({
  username: player.username,
  xp: player.xp,
  grade: String(player.grade),
  level: player.level,
  current_beast: player.curBeast,
  current_beast_level: player.level,
  beasts: String(player.beasts),
  questions_answered_correctly: player.questionsAnsweredCorrectly,
  questions_answered_incorrectly: player.questionsAnsweredIncorrectly,
  longest_streak: player.longestStreak,
  class: player.class,
})

const newOwnRow = (player: PlayerData): RankingRow => ({
  ...ownValues(player),
  login_streak: player.dailyLoginStreak,
  weekly_event_wins: 0,
  league_wins: 0,
  speech_level_translated: 0,
  words_mastered: 0,
  tourny_league: 'Bronze',
})

export const filter0XpPlayers = (rows: readonly RankingRow[], username: string): RankingRow[] =>
  rows.filter(row => (row.xp ?? 0) > 0 || row.username === username)

/** The best rank of all finished seasons. A text that can't be read counts as none. */
export function getTopSeasonFinish(seasonFinishes: string | null | undefined): number {
  const ranks = organizeSeasons(seasonFinishes).map(season => season?.rank)
  return Math.min(NO_SEASON_RANK, ...ranks.filter(rank => typeof rank === 'number'))
}

// ---------------------------------------------------------------- class competitions

export type ClassStandings = Record<
  'currentDaily' | 'lastDaily' | 'currentWeekly' | 'lastWeekly' | 'currentClasses' | 'lastClasses',
  ClassStandingRow[]
>

export function organizeTotals({ classObj, dailyWeekly, classRoyale }: ClassCompetitionTotals): ClassStandings {
  const [day, lastDay] = classObj.daily_is_a ? (['a', 'b'] as const) : (['b', 'a'] as const)
  const [week, lastWeek] = classObj.weekly_is_a ? (['a', 'b'] as const) : (['b', 'a'] as const)
  const students = (total: keyof ClassTotals) => sortArray(dailyWeekly, total, ({ username }) => ({ username }))
  const classes = (total: keyof ClassTotals) => sortArray(classRoyale, total, rival => ({ username: rival.name, ...rival }))
  return {
    currentDaily: students(`daily_class_total_${day}`),
    lastDaily: students(`daily_class_total_${lastDay}`),
    currentWeekly: students(`weekly_class_total_${week}`),
    lastWeekly: students(`weekly_class_total_${lastWeek}`),
    currentClasses: classes(`weekly_class_total_${week}`),
    lastClasses: classes(`weekly_class_total_${lastWeek}`),
  }
}

/** Everybody who has this total, the highest first. */
function sortArray<Row extends ClassStudent | ClassRival>(
  rows: readonly Row[],
  key: keyof ClassTotals,
  describe: (row: Row) => Pick<ClassStandingRow, 'username'>,
): ClassStandingRow[] {
  return rows
    .flatMap(row => {
      const total = row[key]
      return total ? [{ total, beast: row.beast, rating: row.rating, ...describe(row) }] : []
    })
    .sort((a, b) => b.total - a.total || (b.rating ?? 0) - (a.rating ?? 0))
}

const isSameName = (a: unknown, b: unknown) =>
  a === b || (typeof a === 'string' && typeof b === 'string' && a.toLowerCase() === b.toLowerCase())

/** The place of the player, or of the class, in a standings list; 0 when absent. */
export function getUserRank(
  rows: readonly Pick<ClassStandingRow, 'username'>[],
  isClass: boolean,
  username: string,
  className?: string | number | null,
): number {
  const name = isClass ? className : username
  return name ? rows.findIndex(row => isSameName(row.username, name)) + 1 : 0
}

export type ClassReward = RewardItem & { position: string; rank: number }

/** The reward for the finished period, unless it was collected. */
export function getUserReward(
  lastRows: readonly Pick<ClassStandingRow, 'username'>[],
  isClass: boolean,
  username: string,
  className: string | number | null | undefined,
  isCollected: boolean,
  rewards: readonly PlaceRewardRow[] | null | undefined,
): ClassReward | undefined {
  if (isCollected || !Array.isArray(rewards)) return undefined
  const rank = getUserRank(lastRows, isClass, username, className)
  const position = getPosition(rank)
  const row: PlaceRewardRow | undefined = rewards.find(({ name }) => name === position)
  return row && { ...row.rewards, position, rank }
}

// ---------------------------------------------------------------- numbers, ranks and flags as texts

/** 1,234,567 */
export const setCommas = <Value extends number | string | null | undefined>(value: Value): Value | string =>
  value ? numberWithCommas(value) : value

/** "3rd"; whatever isn't made of digits only stays as it is. */
export const makeNumberWord = <Value extends number | string | null | undefined>(value: Value): Value | string =>
  /^\d+$/.test(String(value)) ? addSuffix(Number(value)) : value

export function changeToThousands(value: number | string): number | string {
  const number = Number(value)
  return number >= 1000 ? `${Math.floor(number / 1000)}k` : number
}

/** Below 45 three steps make a speech grade, from there on the speech road begins. */
export function translateSpeechLevel(level: number | null | undefined): string {
  if (!level) return '-'
  if (level < 45) return `${Math.floor(level / 3)}-${level % 3}`
  return `L${Math.max(1, level - 45)}`
}

const rarities: [most: number, name: string][] = [
  [1, 'Legendary'],
  [10, 'Extremely Rare'],
  [49, 'Very Rare'],
  [99, 'Rare'],
  [199, 'Uncommon'],
]

/** Names how rarely a reward of this weight is drawn. */
export const getRarity = (weight: number): string => rarities.find(([most]) => weight <= most)?.[1] ?? 'Common'

/** All that follows the first blank: the kind of "Infant Wolf". */
export const getSecondWord = <Text extends string | null | undefined>(text: Text): Text | string =>
  text ? text.slice(text.indexOf(' ') + 1) : text

/** The same as pictures are named: "wolf". */
export const kindOf = (name?: string | null): string | undefined => getSecondWord(name)?.toLowerCase()

/** Makes the attack bonuses of collars comparable: each percent counts like ten points. */
export function convPercent(bonus: number | string | null | undefined): number {
  if (!bonus) return 0
  return typeof bonus === 'string' && bonus.includes('%') ? extractNumber(bonus) * 10 : Number(bonus)
}

const languageCountries: Record<string, string> = {
  Spanish: 'ES',
  French: 'FR',
  Portuguese: 'BR',
  Chinese: 'CN',
  Italian: 'IT',
  Russian: 'RU',
  Thai: 'TH',
  Arabic: 'SA',
  German: 'DE',
  Japanese: 'JP',
  Korean: 'KR',
}

export const getFlagIcon = (language: string): string => flagOf(lookUp(languageCountries, language) ?? 'US')

/** The value that a title's requirement is measured by. */
export function getValue(
  counters: Counters,
  key: string,
  grade: number,
  longestStreak: number,
  questionsAnsweredCorrectly: number,
  speechLevel: number,
  dailyLoginStreak: number,
  classRank: number | undefined,
): number | undefined {
  switch (key) {
    case 'grade':
      return grade
    case 'speech_grade':
      return speechLevel
    case 'questions_answered_correctly':
      return questionsAnsweredCorrectly
    case 'longestStreak':
      return longestStreak
    case 'dailyLoginStreak':
      return dailyLoginStreak
    case 'classRank':
      return classRank
    default:
      return lookUp(counters, key)
  }
}
