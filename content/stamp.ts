import { writeFileSync } from 'node:fs'
import { now } from '../src/rules/clock'
import { buildBooksPart, buildVocab } from './build'
import { courses } from './courses'
import { markOf, readStamps, type Stamp, type Stamps, stampFile } from './dates'
import { keepFormerTexts } from './formerTexts'

/** Gives every changed part of a course a new date, so that devices fetch it again. Run it after a change of the texts. */
const old = readStamps()
for (const language of new Set(courses.map(course => course.study))) keepFormerTexts(language)

/** A later date than before even where this machine's clock is behind the last one's. */
const renew = (part: object, stamp?: Stamp): Stamp =>
  stamp?.mark === markOf(part) ? stamp : { mark: markOf(part), date: Math.max(now(), (stamp?.date ?? 0) + 1) }

const stamps: Stamps = {}
for (const course of courses) {
  const before = Object.hasOwn(old, course.id) ? old[course.id] : undefined
  stamps[course.id] = { vocab: renew(buildVocab(course), before?.vocab), books: renew(buildBooksPart(course), before?.books) }
  if (stamps[course.id]?.vocab !== before?.vocab || stamps[course.id]?.books !== before?.books) console.log(`${course.id}: new date`)
}
writeFileSync(stampFile, `${JSON.stringify(stamps, undefined, 2)}\n`)
