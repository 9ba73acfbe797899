import type { BooksPart, VocabPart } from '../src/rules/course/courseRecords'
import { buildBooksPart, buildVocab } from './build'
import { type Course, courses } from './courses'
import { readStamps } from './dates'

export { courseIds } from './courses'

export type CourseData = { vocab: VocabPart; books: BooksPart }

export const getCourse = (language: string): Course | undefined => courses.find(course => course.id === language)

const loaded = new Map<string, CourseData>()

/** Takes a course that was built elsewhere. */
export function keepCourse(language: string, data: CourseData): void {
  if (!loaded.has(language)) loaded.set(language, data)
}

/** The whole course of a language, built from the texts at the first call. An unknown course gives nothing. */
export function loadCourse(language: string): CourseData | undefined {
  const course = getCourse(language)
  if (!course) return undefined
  const known = loaded.get(language)
  if (known) return known
  const stamps = readStamps()
  const dates = Object.hasOwn(stamps, language) ? stamps[language] : undefined
  const data = {
    vocab: { ...buildVocab(course), dateUpdated: dates?.vocab.date ?? 1 },
    books: { ...buildBooksPart(course), dateUpdated: dates?.books.date ?? 1 },
  }
  loaded.set(language, data)
  return data
}
