import { translateSpeechLevel } from '../course/grades'
import type { Counter } from '../rewards/counters'
import type { GradeValue } from '../values'
import type { RankingRow } from './rankingRecords'
import { getTopSeasonFinish } from './seasons'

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
function handleStringGrades(rows: RankingRow[]): RankingRow[] {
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
export function completeRankings(
  rows: readonly RankingRow[],
  playerData: PlayerData,
  setAchievements: (key: Counter, amount: number, set: true) => void,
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

function copyCounters(row: RankingRow, setAchievements: (key: Counter, amount: number, set: true) => void): void {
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

const filter0XpPlayers = (rows: readonly RankingRow[], username: string): RankingRow[] =>
  rows.filter(row => (row.xp ?? 0) > 0 || row.username === username)
