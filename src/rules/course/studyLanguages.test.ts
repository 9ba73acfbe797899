/*
 * Tests which courses a new player is offered and how a player's own figures are merged into the
 * course table.
 */
import { convertLanguages, courseTable, getLanguageTotals, updateLanguages } from './studyLanguages'

it('offers the finished courses by the language of the player', () => {
  const { english, spanish } = convertLanguages(courseTable)
  const ids = english.map(({ id }) => id)
  const first = ['Spanish', 'French', 'German', 'Russian', 'Italian', 'Portuguese', 'Thai', 'Japanese']
  expect(ids.filter(id => first.includes(id))).toEqual(first)
  expect(ids).not.toContain('Korean')
  expect(spanish.map(({ name }) => name)).toEqual(['Inglés'])
})

it("lists the player's courses, the most studied first, and leaves the table as it was", () => {
  // The part of a key after the first underscore names the field, so
  // `german_questions_answered_correctly` lands in `questions`. A false mark leaves `created`
  // false, and `constructor_questions` matches no course.
  const accounts = {
    german: true,
    german_grade: 'L3',
    german_questions_answered_correctly: 120_000,
    englishEs: 1,
    englishEs_questions_answered_correctly: 500_000,
    french: false,
    korean_questions_answered_correctly: 900_000,
    constructor_questions: 7,
  }
  const rows = updateLanguages(courseTable, accounts, 'ann')
  // Spanish leads the courses with 0 answers because the sort is stable and keeps the table's
  // order among equals.
  expect(rows.slice(0, 3)).toEqual([
    { id: 'English-es', name: 'Inglés', created: true, finished: true, questions: 500_000 },
    { id: 'German', name: 'German', created: true, finished: true, questions: 120_000, grade: 'L3' },
    { id: 'Spanish', name: 'Spanish', created: false, finished: true, questions: 0 },
  ])
  expect(rows.filter(({ finished }) => !finished)).toEqual([])
  expect(courseTable.german.created).toBe(false)
  // The totals read the accounts alone, so unfinished Korean counts: 120,000, 500,000 and 900,000
  // all reach the first threshold, two reach the second and none the third.
  expect([100_000, 500_000, 1_000_000].map(threshold => getLanguageTotals(accounts, threshold))).toEqual([3, 2, 0])
})
