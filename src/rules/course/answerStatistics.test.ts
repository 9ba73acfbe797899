/*
 * Checks what one answer does to an item's counts and times, and how the new statistics reach the
 * course list. Results of `countAnswer` are fed back into it or handed on to `showAnswer`. The
 * time of each answer is an argument, so a fixed `NOW` makes `lastSeen` comparable.
 */
import { countAnswer, showAnswer } from './answerStatistics'
import type { CourseList, WordRecord } from './courseRecords'

const NOW = 1_000
const right = (time?: number) => ({ isRight: true, time })

// 20 000 ms is stored as 15 000, the longest time kept. A spoken answer leaves the written counts
// at 0.
it.each([
  { answer: right(20_000), becomes: { correct: 1, incorrect: 0, timesArray: [15_000] } },
  { answer: { isRight: false, time: 900 }, becomes: { correct: 0, incorrect: 1, timesArray: [] } },
  { answer: { isRight: true, time: false as const }, becomes: { correct: 1, timesArray: [] } },
  { answer: { ...right(800), byVoice: true }, becomes: { correct: 0, timesArray: [], vCorrect: 1, vIncorrect: 0, vTimesArray: [800] } },
])('counts the first answer $answer', ({ answer, becomes }) => {
  expect(countAnswer(undefined, answer, NOW)).toMatchObject({ ...becomes, lastSeen: NOW })
})

it('keeps the eleven newest times, the newest first, and completes old records', () => {
  let stats = countAnswer({ correct: 4 }, { isRight: false }, NOW)
  for (let time = 1; time <= 12; time++) stats = countAnswer(stats, right(time), NOW)
  expect(stats).toMatchObject({ correct: 16, incorrect: 1, vCorrect: 0 })
  // The twelfth time pushes out the oldest, 1.
  expect(stats.timesArray).toEqual([12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2])
})

it('shows an answer in its section only', () => {
  const word = (spanish: string): WordRecord => ({ type: 'questions', which: 'verbs', english: 'to eat', spanish, grade: 1 })
  const header = { sectionHeader: true } as WordRecord
  const list: CourseList = [{ words: [word('comer')] }, { words: [header, word('beber'), word('comer'), word('comer')] }]
  const changed = showAnswer(list, word('comer'), 'word', countAnswer({ correct: 1, incorrect: 1 }, right(), NOW))
  // `grade: 1` picks the list's second section, and only the first of its two equal words changes.
  // One right of two becomes two of three, hence 67.
  expect(changed[1]?.words.map(item => item.percent)).toEqual([undefined, undefined, 67, undefined])
  expect(changed[0]).toBe(list[0])
  expect(list[1]?.words[2]).toEqual(word('comer'))
  // An unknown word must give back the very same list, not a copy.
  expect(showAnswer(list, word('vivir'), 'word', countAnswer(undefined, right(), NOW))).toBe(list)
})
