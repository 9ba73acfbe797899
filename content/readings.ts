import { nativeWords } from '../src/questions/readings'
import { plainOf } from '../src/questions/written'
import type { CourseList, WordRecord } from '../src/rules/course/courseRecords'
import type { Course } from './courses'
import { readRussian } from './russianSounds'
import { readLines, splitPair } from './textFiles'
import { addStress } from './writing'

/** What stands on tiles, options and in questions. Letters have no reading there: it is their answer. */
const textsOf = ({ type, which, spanish, options, alt, english }: WordRecord): string[] =>
  which === 'letters' ? [] : [spanish, options ?? [], alt ?? [], type === 'grammar' ? english : []].flat(2).map(plainOf)

/** "있어요 = isseoyo" in a language's `readings.txt`, and the readings in braces of its word lists. */
function knownReadings(folder: string, items: WordRecord[]): Map<string, string> {
  const listed = items.flatMap(({ spanish, spanish2 }) => (typeof spanish === 'string' && spanish2 ? [[spanish, spanish2] as const] : []))
  const written = readLines(`${folder}/readings.txt`).flatMap(({ text }) => (text ? [splitPair(text)] : []))
  return new Map([...listed, ...written.map(([word, reading = '']) => [word, reading] as const)])
}

/** The reading of every word that the lists can show, and the words for which there is none. */
export function readWords({ study }: Course, lists: CourseList[]): { readings: Record<string, string>; unread: string[] } {
  const readings: Record<string, string> = {}
  const unread: string[] = []
  const isRussian = study.folder === 'russian'
  if (!study.readings && !isRussian) return { readings, unread }
  const items = lists.flat().flatMap(section => section.words.filter(word => !word.sectionHeader))
  const known = knownReadings(study.folder, items)
  for (const word of new Set(items.flatMap(textsOf).flatMap(nativeWords))) {
    const reading = known.get(word) ?? known.get(word.toLowerCase()) ?? (isRussian ? readRussian(addStress(word, study)) : undefined)
    if (reading) readings[word] = reading
    else unread.push(word)
  }
  return { readings, unread }
}
