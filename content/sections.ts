import type { CourseList, WordRecord } from '../src/rules/course/courseRecords'
import type { Header } from './textFiles'

/** The entrance, eight grades and six packs. */
export const SECTIONS = 15

export const headerRow = ({ section, caption, explanation }: Header): WordRecord => ({
  type: 'questions',
  sectionHeader: true,
  spanish: caption,
  english: caption,
  ...(explanation && { explanation }),
  word: 'como.mp3',
  grade: section,
})

/** Puts each row into the section of its grade, captions first. */
export function sections(...rows: WordRecord[][]): CourseList {
  const list: CourseList = Array.from({ length: SECTIONS }, () => ({ words: [] }))
  for (const row of rows.flat()) list[row.grade]?.words.push(row)
  return list
}
