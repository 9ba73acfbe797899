/*
 * Checks the race helpers that work on plain values: places, percentages, names, medal tables and
 * reviewed questions. Racers come from `racer`, which sets no `time`, so they count as still
 * running unless a case passes one.
 */
import type { RaceQuestion } from './raceRecords'
import {
  calculatePercentage,
  countMedals,
  getFirstPlaceUsername,
  getHeatNumber,
  getParsedName,
  getTypeName,
  reviewQuestions,
  secondsUntilRun,
  sortResults,
} from './races'
import { racer } from './testRacer'

it('puts the finished first, by time, position and right answers, and then those who came furthest first', () => {
  const racers = [
    racer('late', { position: 5, timestamp: 9 }),
    racer('early', { position: 5, timestamp: 3 }),
    racer('gone', { time: 9999 }),
    racer('exact', { time: 20, position: 10, correct: 12 }),
    racer('lucky', { time: 20, position: 10, correct: 9 }),
    racer('further', { time: 20, position: 11 }),
    racer('ahead', { position: 6, timestamp: 10 }),
  ]
  // A time of 9999 still counts as a time, so "gone" stands behind the three with 20 but before
  // everyone without one. At position 5 the earlier timestamp, 3 against 9, decides.
  const order = ['further', 'exact', 'lucky', 'gone', 'ahead', 'early', 'late']
  expect(sortResults(racers).map(({ username }) => username)).toEqual(order)
  // Racers with a time are left out here, so the leader isn't the first of the sorted list.
  expect(getFirstPlaceUsername(racers)).toBe('ahead')
  expect(getFirstPlaceUsername(racers.filter(({ time }) => time))).toBe('')
  expect(sortResults()).toEqual([])
})

it.each([
  [1, 2, 33],
  [2, 1, 67],
  [0, 0, 0],
  [undefined, undefined, 0],
])('%s right and %s wrong are %s %%', (correct, incorrect, percentage) => {
  // Without answers the division 0 / 0 gives NaN, which `|| 0` turns into 0.
  expect(calculatePercentage(correct, incorrect)).toBe(percentage)
})

it('reads the names of rooms and kinds', () => {
  expect(['abc', 'x~Heat 2', 'a~b~c', 7].map(getParsedName)).toEqual(['abc', 'Heat 2', 'b', 7])
  // "Final" is looked for before the name is split, and "a-b" stays whole because the separator
  // includes its spaces.
  expect(['Prelim - 3', 'Grand Final', 'Room', 'a-b', undefined].map(getHeatNumber)).toEqual(['3', 'Final', 'Room', 'a-b', undefined])
  expect(['verbs', 'constructor', undefined].map(getTypeName)).toEqual(['Verbs', 'All', 'All'])
  jest.useFakeTimers({ now: 10_000 })
  // 11,500 is 1.5 seconds ahead and rounds to 2; 9000 has passed and is held at 0.
  expect([9000, 11_500, 0, undefined].map(time => secondsUntilRun(time))).toEqual([0, 2, 0, 0])
})

it('counts medals for players and their countries', () => {
  const final = { gold_username: 'Ann', gold_flag: '🇪🇸', silver_username: 'Bob', silver_flag: '🇪🇸' }
  const { userArray, flagArray } = countMedals([final, { bronze_username: 'ann', bronze_flag: '🇫🇷' }])
  // Users are keyed by the name in lower case, so "ann" adds her bronze to Ann's gold, 3 + 1 = 4,
  // under the spelling met first.
  expect(userArray).toMatchObject([
    { username: 'Ann', gold: 1, silver: 0, bronze: 1, points: 4 },
    { username: 'Bob', points: 2 },
  ])
  expect(flagArray).toMatchObject([
    { country_name: 'Spain', gold: 1, silver: 1, points: 5 },
    { country_name: 'France', points: 1 },
  ])
})

it('shows no question before everybody has passed it', () => {
  const question = (english: string): RaceQuestion => [{ type: 'questions', english, spanish: english, grade: 0 }]
  const questions = ['one', 'two', 'three'].map(question)
  const answers = [
    { correctAnswer: 'uno', yourAnswer: 'uno' },
    { correctAnswer: 'dos', yourAnswer: 'tres' },
  ]
  expect(reviewQuestions(questions, 0, answers, false)).toEqual([])
  expect(reviewQuestions(questions, 1, answers, false)).toMatchObject([{ english: 'one', color: 'rgb(50, 199, 71)' }])
  expect(reviewQuestions(questions, 1, answers, true).map(({ color }) => color)).toEqual(['rgb(50, 199, 71)', 'red', undefined])
})
