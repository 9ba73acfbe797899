import { appendFileSync } from 'node:fs'
import { join } from 'node:path'
import { romanize } from 'koroman'
import { toRomaji } from 'wanakana'
import { buildVocab } from './build'
import { courses } from './courses'
import { readWords } from './readings'

/**
 * Writes the readings that a language still lacks to the end of its `readings.txt`. What stands there stays, so read the
 * new rows and correct them: neither library knows that 십육 is "simnyuk", or where a Japanese particle begins.
 */
const readers = { korean: romanize, japanese: toRomaji }

for (const course of courses) {
  const read = readers[course.study.folder]
  if (!read) continue
  const { commonWordsList, numbersList, verbsList, sentencesList, grammarList } = buildVocab(course)
  const { unread } = readWords(course, [commonWordsList, numbersList, verbsList, sentencesList, grammarList])
  const rows = unread.map(word => `${word} = ${read(word)}\n`)
  appendFileSync(join(import.meta.dirname, course.study.folder, 'readings.txt'), rows.join(''))
  console.log(`${course.id}: ${rows.length} new readings`)
}
