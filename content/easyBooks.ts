import { courses } from './courses'
import { readEasily } from './taught'

/** Books up to this grade are somebody's first. */
const FIRST = 3

/** Tells of the first books how long they are and which words come too early: `npx tsx content/easyBooks.ts Spanish English-es`. */
const asked = process.argv.slice(2)
for (const course of courses.filter(({ id }) => asked.includes(id)))
  for (const { name, grade, place, length, unknown, strange } of readEasily(course).filter(book => book.grade <= FIRST))
    console.log(`${place}: "${name}", grade ${grade}: ${length} words, ${unknown} of 100 not taught by then: ${strange.join(', ')}`)
