import type { OfferedCourse } from '../../rules/course/languages'
import { casesOf, denied, mistaken, openCourse } from './testHearing'

/**
 * How many may be mixed up: of every fifth word those that take another one of their section, of all sentences those that take their opposite or
 * a wrong tile, and of all nouns those that take the article of another gender. What is left sounds alike, as "il" and "ils" do, and most French
 * forms of a verb.
 */
const limits = {
  Spanish: { words: 3, opposites: 0, tiles: 15, articles: 8 },
  French: { words: 8, opposites: 0, tiles: 540, articles: 25 },
  German: { words: 3, opposites: 0, tiles: 20, articles: 8 },
  Russian: { words: 3, opposites: 6, tiles: 15, articles: 0 },
  Italian: { words: 3, opposites: 2, tiles: 35, articles: 6 },
  Portuguese: { words: 3, opposites: 0, tiles: 15, articles: 4 },
  Thai: { words: 5, opposites: 3, tiles: 8, articles: 0 },
  Japanese: { words: 5, opposites: 0, tiles: 5, articles: 0 },
  'English-es': { words: 4, opposites: 0, tiles: 20, articles: 0 },
} satisfies Record<OfferedCourse, { words: number; opposites: number; tiles: number; articles: number }>

describe.each(Object.entries(limits))('%s', (course, limit) => {
  it('takes what is right, however it is written, and nothing else', () => {
    const cases = casesOf(course)
    expect(cases.length).toBeGreaterThan(80)
    expect(openCourse(course).misjudged(cases)).toEqual([])
  })

  it('hardly mixes up its words, and no sentence with its opposite', () => {
    const { mixedUp, taken, misgendered } = openCourse(course)
    const found = { words: mixedUp(), opposites: taken(denied(course)), tiles: taken(mistaken), articles: misgendered() }
    const tooMany = Object.entries(found).filter(([kind, { length }]) => length > limit[kind as keyof typeof limit])
    expect(tooMany).toEqual([])
  })
})
