/*
 * Checks the orders of a study list on small hand-made rows, comparing the names in sequence and,
 * where it matters, the points behind them.
 */
import type { WordRecord } from '../../rules/course/courseRecords'
import { sortByLastSeen, sortByMastery, sortByPercent, sortBySuggested } from './vocabOrders'

const row = (spanish: string, correct?: number, incorrect?: number, percent?: number | false, timesArray?: number[]): WordRecord => ({
  type: 'questions',
  english: spanish,
  grade: 0,
  spanish,
  correct,
  incorrect,
  percent,
  timesArray,
})
const names = (rows: readonly WordRecord[]) => rows.map(({ spanish }) => spanish).join(' ')

it('puts the weakest first and never answered ones last', () => {
  // A header has no answers, yet its percent of 0 puts it on top.
  const header = { ...row('header', undefined, undefined, 0), sectionHeader: true }
  const rows = [row('new', 0, 0, false), row('fast', 4, 4, 50, [1000]), row('slow', 4, 4, 50, [9000]), row('rare', 1, 1, 50, [1]), header]
  // Three rows tie at 50 percent: "rare" leads with the fewest right answers, then the slower of
  // the other two.
  expect(names(sortByPercent(rows))).toBe('header rare slow fast new')
})

it('suggests what is answered seldom, often wrong or slowly', () => {
  const rows = [row('known', 10, 2, 85, [1500]), row('weak', 1, 1, 50), row('timeless', 1, 1, 50, []), row('new', 0, 0, false)]
  const sorted = sortBySuggested(rows)
  expect(names(sorted)).toBe('new weak timeless known')
  // "weak" gets 3 for two answers, 3 for 50 percent and 4 for missing times, which count as 20
  // seconds; the empty list of "timeless" adds nothing, so it has 6.
  expect(sorted.map(({ points }) => points)).toEqual([undefined, 10, 6, 1])
})

it('puts what is nearly mastered before the rest, and what is mastered last', () => {
  const rows = [
    row('mastered', 9, 1, 90, [2500]),
    row('new', 0, 0, false),
    row('nearly', 7, 1, 88, [2500]),
    row('begun', 2, 0, 100, [2500]),
  ]
  // "begun" earns 3 for two answers and 2 for its pace, "new" has 0 and "mastered" -1.
  expect(names(sortByMastery(rows))).toBe('nearly begun new mastered')
})

it('takes a missing date for never', () => {
  const rows = [{ ...row('seen'), lastSeen: 5 }, row('unseen')]
  expect(names(sortByLastSeen(rows))).toBe('unseen seen')
  // The sort writes the 0 into the row it was given.
  expect(rows.find(({ spanish }) => spanish === 'unseen')?.lastSeen).toBe(0)
  expect(sortByLastSeen('nothing')).toEqual([])
})
