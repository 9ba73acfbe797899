/*
 * Runs each grade through the conversions, level names, percentages and vocabulary sections, so
 * that one row shows how they agree. Missing grades and speech levels follow on their own.
 */
import type { GradeValue } from '../values'
import { convertGradeToNumber, convertGradeToString, getLevel, getLevelPercentage, getVocabGrade, translateSpeechLevel } from './grades'

// The rows sit on the edges of the ranges. L25 gives 8 + 25 / 25 = section 9, while L26 rounds up
// to 10. L400 would reach 24 and is held at 14. Grade 2 is two thirds through its level, rounded
// down to 66.
it.each<{ grade: GradeValue; number: number; level: string; percentage: number; section: number; next: number }>([
  { grade: 0, number: 0, level: 'Beginner', percentage: 0, section: 0, next: 1 },
  { grade: 2, number: 2, level: 'Beginner', percentage: 66, section: 2, next: 3 },
  { grade: 3, number: 3, level: 'Intermediate', percentage: 0, section: 3, next: 4 },
  { grade: 4, number: 4, level: 'Intermediate', percentage: 33, section: 4, next: 5 },
  { grade: 8, number: 8, level: 'Advanced', percentage: 66, section: 8, next: 9 },
  { grade: 'L1', number: 9, level: 'Conversational', percentage: 1, section: 9, next: 10 },
  { grade: 'L25', number: 33, level: 'Conversational', percentage: 25, section: 9, next: 10 },
  { grade: 'L26', number: 34, level: 'Conversational', percentage: 26, section: 10, next: 11 },
  { grade: 'L99', number: 107, level: 'Conversational', percentage: 99, section: 12, next: 13 },
  { grade: 'L101', number: 109, level: 'Fluent', percentage: 100, section: 13, next: 13 },
  { grade: 'L126', number: 134, level: 'Fluent', percentage: 100, section: 14, next: 14 },
  { grade: 'L400', number: 408, level: 'Fluent', percentage: 100, section: 14, next: 14 },
])('reads the grade $grade', ({ grade, number, level, percentage, section, next }) => {
  expect(convertGradeToNumber(grade)).toBe(number)
  expect(convertGradeToString(number)).toBe(grade)
  // The number is also accepted as text, and must still give a numeric grade up to 8.
  expect(convertGradeToString(String(number))).toBe(grade)
  expect(getLevel(grade)).toBe(level)
  expect(getLevelPercentage(grade)).toBe(percentage)
  expect(getVocabGrade(grade)).toBe(section)
  // L101 lies in section 13 and stays there, because advancing stops short of the last section,
  // 14.
  expect(getVocabGrade(grade, true)).toBe(next)
})

it('takes a missing grade for the very beginning', () => {
  expect(convertGradeToNumber(undefined)).toBe(0)
  // A missing grade has no level name, unlike grade 0, which is "Beginner".
  expect(getLevel(null)).toBe('')
  expect(getLevelPercentage(null)).toBe(0)
})

it('names a speech level by its section and wins, and by the road from the 45th on', () => {
  // 44 is 14 threes and 2 over. 45 would give L0 but is raised to L1, so it shares that name with
  // 46.
  expect([0, 3, 7, 44, 45, 46, 47].map(translateSpeechLevel)).toEqual(['-', '1-0', '2-1', '14-2', 'L1', 'L1', 'L2'])
})
