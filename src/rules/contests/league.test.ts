/*
 * Checks the League's sums, order, ranks, reward brackets and boss fields. Scores come as numbers
 * or as text, so the cases mix both to make sure that values are compared as numbers.
 */
import { addSuffix } from '../texts/numberTexts'
import {
  compare,
  getAttackAndLife,
  getNextAttack,
  getTotalPoints,
  getUserRank,
  getUserRewards,
  type LeagueMemberRow,
  organizeLeagueUsers,
} from './league'

/**
 * Arguments left out become undefined, which the cast hides from the type check. `member` relies
 * on that: it has no scores and sets its total by hand.
 */
const scores = (...[attack1, attack2, attack3, attack4, attack5, attack6, attack7]: (number | string)[]) =>
  ({ attack1, attack2, attack3, attack4, attack5, attack6, attack7 }) as LeagueMemberRow
const member = (username: string, grade: number | null, total: number) => ({ ...scores(), username, grade, total })

it('adds up the attacks and finds the open one', () => {
  // The sum goes through decimal fractions, hence a close match instead of an exact one.
  expect(getTotalPoints(scores(100, '45.5', 0, '0.0', 12.3, 100, 100))).toBeCloseTo(357.8)
  // "0.0" is text, yet it counts as an open attack and comes before the numeric 0 in fourth place.
  expect(getNextAttack(scores(100, '45.5', '0.0', 0, 1, 1, 1))).toEqual({ attack: 'attack3', index: 2 })
  expect(getNextAttack(scores(1, 1, 1, 1, 1, 1, 1))).toBeUndefined()
})

it('groups a class by grade, with ranks that run on', () => {
  const rows = [member('low', null, 90), member('second', 9, 10), member('first', 9, 20), member('new', 0, 5)]
  // The list is copied for each call because `organizeLeagueUsers` sorts the array it is given.
  const list = (flat: boolean) =>
    organizeLeagueUsers([...rows], flat).map(row => ('header' in row ? row.username : `${row.username} ${row.rank}`))
  // A null grade ranks below grade 0, so "low" comes last in spite of the highest total.
  expect(list(false)).toEqual(['Graduates', 'first 1', 'second 2', 'Grade 0', 'new 3', 'Grade Unknown', 'low 4'])
  // The flat list is sorted by total but gets no ranks.
  expect(list(true)).toEqual(['low undefined', 'first undefined', 'second undefined', 'new undefined'])
  expect(compare({ total: '9' }, { total: 10 })).toBe(1)
})

it.each([
  ['20th', '11th-20th'],
  ['21st', '20th-50th'],
  ['51st', 'none'],
  ['', 'none'],
])('pays place "%s" as %s', (place, name) => {
  expect(getUserRewards(place, [{ name: '11th-20th' }, { name: '20th-50th' }, { name: 'B League' }, { name: 'none' }])).toEqual({ name })
})

it('reads a place from a sorted list', () => {
  const rows = [member('ann', 1, 2), member('ben', 1, 1)]
  // The lookup minds capitals here: "Ben" isn't "ben", so there is no place and the text is empty.
  expect([getUserRank(rows, 'ben'), getUserRank(rows, 'Ben'), addSuffix(), addSuffix(0)]).toEqual(['2nd', '', '', '0th'])
})

// Null counts as 0 and lands in the lowest bracket, whereas undefined and a text grade such as
// "L12" land in the highest.
it.each([
  { grade: null, fields: ['attack_2', 'life_2'] },
  { grade: 4, fields: ['attack_5', 'life_5'] },
  { grade: 8, fields: ['attack_8', 'life_8'] },
  { grade: 'L12' as const, fields: ['attack_9', 'life_9'] },
  { grade: undefined, fields: ['attack_9', 'life_9'] },
])('meets grade $grade with $fields', ({ grade, fields }) => {
  expect(getAttackAndLife(grade, false)).toEqual(fields)
  expect(getAttackAndLife(grade, true)).toEqual(['attack', 'life'])
})
