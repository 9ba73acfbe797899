/*
 * Checks how exam rows are ordered, grouped and paid. Small builders keep the cases short: `row`
 * makes a player, and `names` flattens a list to rank and name, so that order, headers and places
 * are compared at once.
 */
import { type ExamUserRow, orderUsers, organizeClassUsers, rewardFor, secondsToMinutes } from './exams'
import { getUserRankWithSuffix } from './places'

/**
 * The default grade of 0 fills in only when the argument is left out; an explicit null stays null
 * and means an unknown grade.
 */
const row = (username: string, percentage: string, time: number, grade: number | null = 0): ExamUserRow => ({
  username,
  percentage,
  time,
  grade,
})
const names = (rows: readonly { username: string; rank?: number }[]) => rows.map(({ username, rank }) => `${rank ?? ''} ${username}`.trim())

it.each([
  [75, '1:15'],
  [3725, '62:05'],
])('%s seconds read %s', (seconds, text) => expect(secondsToMinutes(seconds)).toBe(text))

it('orders by per cent, then by time, and keeps the places of the server', () => {
  // The percentages are text but must compare as numbers, since "95.0" would sort above "100.0" as
  // text. Wrong is quicker than Fast and still comes after both full scores.
  const rows = [row('Joined', '0.0', 0), row('Slow', '100.0', 120), row('Wrong', '95.0', 10), row('Fast', '100.0', 95)]
  expect(names(orderUsers(rows))).toEqual(['Fast', 'Slow', 'Wrong', 'Joined'])
  const far = [
    { ...row('Me', '40.0', 60), rank: 812 },
    { ...row('First', '100.0', 60), rank: 1 },
  ]
  expect(names(orderUsers(far))).toEqual(['1 First', '812 Me'])
  // The place is the row's own rank, 812, not its position in this list of two.
  expect(getUserRankWithSuffix(orderUsers(far), 'Me').number).toBe(812)
})

it('groups a class by grade, and counts on', () => {
  const rows = [
    row('Ann', '80.0', 60, 8),
    row('Bea', '90.0', 60, 9),
    row('Cid', '95.0', 60, null),
    row('Dan', '90.0', 50, 9),
    row('Eve', '10.0', 9, 0),
  ]
  // An unknown grade sorts together with grade 0, so Cid's 95 per cent puts him before Eve, yet
  // each gets a header. The headers take no number.
  expect(names(organizeClassUsers(rows, false))).toEqual([
    'Graduates',
    '1 Dan',
    '2 Bea',
    'Grade 8',
    '3 Ann',
    'Grade Unknown',
    '4 Cid',
    'Grade 0',
    '5 Eve',
  ])
  expect(names(organizeClassUsers(rows, true))).toEqual(['1 Cid', '2 Dan', '3 Bea', '4 Ann', '5 Eve'])
})

it.each([
  [3, '3rd'],
  [5, '4th-5th'],
  [21, '20th-50th'],
  [51, undefined],
  [undefined, undefined],
])('place %s is paid as %s', (place, name) => {
  // The row "none" is there to show that place 51 finds no reward at all rather than that one.
  const rewards = ['1st', '2nd', '3rd', '4th-5th', '20th-50th', 'none', 'B League'].map(name => ({
    name,
    amount: 1,
    type: 'coins' as const,
    collar: 'none' as const,
  }))
  expect(rewardFor(place, rewards)?.name).toBe(name)
})
