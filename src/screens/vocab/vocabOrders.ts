import type { WordRecord } from '../../rules/course/courseRecords'
import { isMastered, mastery } from '../../rules/course/mastery'

/** A course item with its statistics, and the points by which a list was ordered. */
type StatisticsRow = WordRecord & { points?: number }

const UNKNOWN_TIME = 20_000

/** Milliseconds of an average answer; nothing for a list without times. */
function averageTime(times: readonly number[] | undefined): number | undefined {
  if (!times) return UNKNOWN_TIME
  if (!times.length) return undefined
  return Math.round((times.reduce((sum, time) => sum + time, 0) / times.length) * 1000) / 1000
}

type Key = (row: StatisticsRow) => unknown

/** Compares by one key after the other; "-" stands for the larger first. A value that is no number decides nothing. */
const by =
  (...keys: readonly (readonly [Key, '+' | '-'])[]) =>
  (one: StatisticsRow, other: StatisticsRow): number => {
    for (const [key, direction] of keys) {
      const [first, second] = [key(one), key(other)]
      if (typeof first !== 'number' || typeof second !== 'number' || first === second) continue
      return direction === '+' ? first - second : second - first
    }
    return 0
  }

const percent: Key = row => row.percent
const correct: Key = row => row.correct
const time: Key = row => averageTime(row.timesArray)
const points: Key = row => row.points

/** Puts the rows that can be ordered first. */
function order(
  rows: readonly StatisticsRow[],
  isOrdered: (row: StatisticsRow) => boolean,
  compare: ReturnType<typeof by>,
): StatisticsRow[] {
  return [...rows.filter(isOrdered).sort(compare), ...rows.filter(row => !isOrdered(row))]
}

const wasSpoken = ({ vCorrect, vIncorrect }: StatisticsRow) =>
  typeof vCorrect === 'number' && !Number.isNaN(vCorrect) && !(vCorrect === 0 && vIncorrect === 0)
const wasAnswered = (row: StatisticsRow) => row.percent !== false && row.correct !== undefined && row.correct + (row.incorrect ?? 0) !== 0

/** The weakest first. */
export const sortByPercent = (rows: readonly StatisticsRow[], byVoice = false): StatisticsRow[] =>
  byVoice
    ? order(rows, wasSpoken, by([row => row.vPercent, '+'], [row => row.vCorrect, '+'], [row => averageTime(row.vTimesArray), '-']))
    : order(rows, row => Boolean(row.sectionHeader) || wasAnswered(row), by([percent, '+'], [correct, '+'], [time, '-']))

/** The slowest first. */
export const sortBySpeed = (rows: readonly StatisticsRow[]): StatisticsRow[] =>
  order(rows, row => Boolean(row.timesArray?.length), by([time, '-']))

const slowFrom = { questions: [5000, 2000], grammar: [7000, 3000], sentences: [11_000, 6000] } as const

/** What needs practice: answered seldom, often wrong or slowly. */
function suggestionPoints({ type, correct = Number.NaN, incorrect = Number.NaN, percent, timesArray }: StatisticsRow): number {
  const answers = correct + incorrect
  const average = averageTime(timesArray)
  const [verySlow, slow] = slowFrom[type] ?? [Infinity, Infinity]
  const seldom = answers < 3 ? 3 : answers < 5 ? 2 : answers < 10 ? 1 : 0
  const share = Number(percent)
  const weak = share < 60 ? 3 : share < 80 ? 2 : share < 90 ? 1 : 0
  if (average === undefined) return seldom + weak
  const slowness = average > verySlow ? 2 : average > slow ? 1 : 0
  return seldom + weak + slowness + (average >= UNKNOWN_TIME ? 2 : 0)
}

/** Never answered ones first, then what needs practice most. */
export function sortBySuggested(rows: readonly StatisticsRow[]): StatisticsRow[] {
  const answered = rows.filter(row => row.percent !== false)
  for (const row of answered) row.points = suggestionPoints(row)
  return [...rows.filter(row => row.percent === false), ...answered.sort(by([points, '-'], [percent, '+'], [correct, '+']))]
}

const limits = { questions: mastery.words, grammar: mastery.grammar, sentences: mastery.sentences }
const quickTo = { questions: [2000, 3000, 4000], grammar: [3000, 4000, 5000], sentences: [6000, 8000, 10_000] } as const
const NEARLY_MASTERED = 35

/** How near an item is to being mastered; a mastered one comes last. */
function masteryPoints(row: StatisticsRow): number {
  const { type, correct = 0, incorrect = 0, timesArray } = row
  const share = Number(row.percent)
  if (isMastered(row, type)) return -1
  const answers = correct + incorrect
  const average = averageTime(timesArray)
  const { total, avg, percent: enough } = limits[type] ?? limits.questions
  if (answers > total / 2 && answers < total && average !== undefined && average <= avg && share >= enough) return NEARLY_MASTERED
  const often = answers >= 10 ? 7 : answers >= 7 ? 15 : answers === 6 ? 9 : answers >= 4 ? 6 : answers >= 2 ? 3 : 0
  const right = share === 100 ? 0 : share >= 90 ? 4 : share >= 80 ? 3 : share >= 70 ? 2 : share > 50 ? 1 : 0
  const place = average === undefined ? -1 : (quickTo[type] ?? []).findIndex(limit => average <= limit)
  return often + right + (place < 0 ? 0 : 3 - place)
}

/** What is nearest to being mastered first. Orders the list itself. */
export function sortByMastery(rows: StatisticsRow[]): StatisticsRow[] {
  const worth = new Map(
    rows.map(row => {
      if (!row.percent) return [row, 0]
      row.points = masteryPoints(row)
      return [row, row.points]
    }),
  )
  return rows.sort(by([row => worth.get(row), '-'], [correct, '-'], [percent, '+']))
}

/** Orders the list itself by a date, which is written as 0 where there is none. */
function sortByDate(rows: unknown, name: 'lastSeen' | 'lastIncorrectDate', direction: '+' | '-'): StatisticsRow[] {
  if (!Array.isArray(rows)) return []
  const dated: StatisticsRow[] = rows
  for (const row of dated) row[name] ||= 0
  return dated.sort(by([row => row[name], direction], [percent, '+']))
}

/** What hasn't been seen for longest first. */
export const sortByLastSeen = (rows: unknown): StatisticsRow[] => sortByDate(rows, 'lastSeen', '+')
/** The latest wrong answer first. */
export const sortByLastIncorrect = (rows: unknown): StatisticsRow[] => sortByDate(rows, 'lastIncorrectDate', '-')
