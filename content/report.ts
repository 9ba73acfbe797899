/*
 * Runs the checks over the courses and prints the problems, wishes and gaps of each to the
 * console.
 */
import { findGaps, findProblems, missingCourses } from './check'
import { courses } from './courses'
import { findWishes } from './wishes'

/** Names what is wrong with the courses given ("French English-fr"), or with all that have been begun. */
const asked = process.argv.slice(2)
const missing = missingCourses()

for (const id of asked) if (!courses.some(course => course.id === id)) console.log(`There is no course "${id}".`)
for (const course of courses) {
  // A course asked for by name is checked even when it counts as missing; only a run without names
  // skips those.
  if (asked.length > 0 ? !asked.includes(course.id) : missing.includes(course.id)) continue
  const problems = findProblems(course)
  console.log(`${course.id}: ${problems.length === 0 ? 'no problems' : `${problems.length} problems`}`)
  for (const problem of problems) console.log(`  ${problem}`)
  // Wishes and gaps stay out of the number of problems above.
  for (const wish of findWishes(course)) console.log(`  (to look at) ${wish}`)
  if (course.own.folder === 'english') for (const gap of findGaps(course.study.folder)) console.log(`  (optional) ${gap}`)
}
if (asked.length === 0 && missing.length > 0) console.log(`Not begun: ${missing.join(', ')}`)
