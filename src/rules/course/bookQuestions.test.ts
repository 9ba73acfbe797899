/*
 * Checks that saved answers are carried over to freshly downloaded questions by book and position,
 * and that questions are counted up to a given section.
 */
import { addBookAnswers, countBookQuestions } from './bookQuestions'
import type { BookQuestion } from './courseRecords'

const question = (completed: boolean, grade?: number): BookQuestion => ({
  question: 'Who?',
  answers: ['the wolf'],
  book: 'The Wolf',
  reward: { amount: 1, type: 'points' },
  completed,
  grade,
})

it('marks the answered questions in a new download, also of the last book', () => {
  const downloaded = { 1: [question(false), question(false)], 2: [question(false)] }
  // Book 1 has a third saved question that the download lacks; it must not come back, since the
  // download decides which questions exist.
  const saved = { 1: [question(true), question(false), question(true)], 2: [question(true)] }
  expect(addBookAnswers(downloaded, saved)).toEqual({ 1: [question(true), question(false)], 2: [question(true)] })
  expect(addBookAnswers(downloaded)).toBe(downloaded)
})

it('counts the questions that the player has unlocked', () => {
  const questions = { 0: [question(true), question(false, 3)], 1: [question(true, 4)] }
  // The limit is inclusive and a missing grade counts as 0, so grade 3 is in and grade 4 is out.
  expect(countBookQuestions(questions, 3)).toEqual({ total: 2, current: 1 })
  expect(countBookQuestions(undefined, 3)).toEqual({ total: 1, current: 0 })
})
