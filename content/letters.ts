import type { CourseList } from '../src/rules/course/courseRecords'
import type { Course } from './courses'
import { headerRow, sections } from './sections'
import { cells, readHeader, readLines } from './textFiles'

/** "к | кот | k | kitten": letter, a word with it, its reading, an English word with the reading. */
export function buildLetters(course: Course): CourseList | undefined {
  const lines = course.study.letters ? readLines(`${course.study.folder}/letters.txt`).filter(line => line.text) : []
  if (lines.length === 0) return undefined
  const soundsOf = new Map(lines.filter(line => !readHeader(line)).map(({ text }) => [cells(text)[0]!, cells(text)[2]]))
  return sections(
    lines.map(line => {
      const header = readHeader(line)
      if (header) return headerRow(header)
      const [spanish = '', spanish2 = '', english = '', example = ''] = cells(line.text)
      return {
        type: 'questions',
        which: 'letters',
        spanish,
        spanish2,
        english,
        english2: `${english} in ${example}`,
        grade: 0,
        // Of two letters with the same sound only one may stand among the answers.
        pairs: [...soundsOf.keys()].filter(letter => letter !== spanish && soundsOf.get(letter) === english),
        word: 'empty.mp3',
      }
    }),
  )
}
