import { lookUp } from '../lookUp'
import type { BookQuestions } from './courseRecords'

/** The downloaded questions with the marks of those that the player has answered. */
export function addBookAnswers(downloaded: BookQuestions, saved?: BookQuestions | null): BookQuestions {
  if (!saved) return downloaded
  return Object.fromEntries(
    Object.entries(downloaded).map(([book, questions]) => {
      const answered = lookUp(saved, book) ?? []
      return [book, questions.map((question, place) => ({ ...question, completed: answered[place]?.completed ?? question.completed }))]
    }),
  )
}

/** How many questions the books hold up to a vocabulary section, and how many of them the player has answered. */
export function countBookQuestions(bookQuestions: BookQuestions | null | undefined, bookGrade: number): { total: number; current: number } {
  if (!bookQuestions) return { total: 1, current: 0 }
  const counted = Object.values(bookQuestions)
    .flat()
    .filter(({ grade = 0 }) => grade <= bookGrade)
  return { total: counted.length, current: counted.filter(({ completed }) => completed).length }
}
