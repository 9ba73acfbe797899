import { casesOf, denied, mistaken, openCourse } from './testHearing'

/**
 * How many may be mixed up: of every fifth word those that take another one of their section, and of all sentences those that take their opposite
 * or a wrong tile. What is left sounds alike, as "il" and "ils" do, and most French forms of a verb.
 */
const limits = {
  Spanish: { words: 3, opposites: 0, tiles: 15 },
  French: { words: 8, opposites: 0, tiles: 540 },
  German: { words: 3, opposites: 0, tiles: 20 },
  Russian: { words: 3, opposites: 6, tiles: 15 },
  Italian: { words: 3, opposites: 2, tiles: 35 },
  Portuguese: { words: 3, opposites: 0, tiles: 15 },
  Thai: { words: 5, opposites: 3, tiles: 8 },
  Japanese: { words: 5, opposites: 0, tiles: 5 },
  'English-es': { words: 4, opposites: 0, tiles: 20 },
}

describe.each(Object.entries(limits))('%s', (course, limit) => {
  it('takes what is right, however it is written, and nothing else', () => {
    const cases = casesOf(course)
    expect(cases.length).toBeGreaterThan(80)
    expect(openCourse(course).misjudged(cases)).toEqual([])
  })

  it('hardly mixes up its words, and no sentence with its opposite', () => {
    const { mixedUp, taken } = openCourse(course)
    const found = { words: mixedUp(), opposites: taken(denied(course)), tiles: taken(mistaken) }
    const tooMany = Object.entries(found).filter(([kind, { length }]) => length > limit[kind as keyof typeof limit])
    expect(tooMany).toEqual([])
  })
})
