/*
 * Checks how a sentence becomes tiles, how they are drawn and how taps are followed to the end of
 * an accepted order. Layout and order use one small sentence, while drawing is checked on real
 * course rows, each handed over as the given question.
 */
import { loadCourse } from '../../content'
import type { WordRecord } from '../rules/course/courseRecords'
import type { QuestionSource } from './contract'
import { type Building, buildSentence, checkPosition, drawnWord, isComplete } from './sentenceQuestion'
import { course, NOW, seeded } from './testSource'

describe('sentences', () => {
  const sentence: WordRecord = {
    type: 'sentences',
    grade: 0,
    english: ['I ', 'have ', 'a ', 'dog.'],
    spanish: ['Yo ', 'tengo ', 'un ', 'perro.'],
    options: ['un', 'gato', 'tiene', 'el', 'la', 'y', 'mi'],
    alt: ['Tengo ', 'un ', 'perro.'],
  }
  const build = (source: Partial<QuestionSource>) =>
    buildSentence({ ...course, sentences: [{ words: [sentence] }], ...source }, NOW, seeded(3))
  // Each tap works on the building the last one returned, so an order once switched to stays the
  // one followed.
  const place = (tiles: string[], question = build({})) =>
    tiles.reduce<Building | undefined>((building, tile) => building && checkPosition(building, tile, question.alt), {
      box: question.box,
      placed: [],
    })

  it('shows ten tiles, six on the easiest level', () => {
    expect(build({}).spanishArray).toHaveLength(10)
    expect(build({ gameScreen: 'sentencesFight', studyDifficulty: 1 }).spanishArray).toHaveLength(6)
    expect(build({})).toMatchObject({
      spanishSentencesString: 'Yo tengo un perro.',
      englishAnswerArray: 'I have a dog.',
      numberOfAnswerBoxes: 4,
    })
  })

  it('accepts equal tiles and other orders, each to its own end', () => {
    expect(isComplete(place(['yo', 'tengo', 'un', 'perro'])!)).toBe(true)
    expect(isComplete(place(['tengo', 'un', 'perro'])!)).toBe(true)
    // After yo only the sentence's own order is open, and its second word is tengo.
    expect(place(['yo', 'un'])).toBeUndefined()
  })

  it.each(['German', 'Russian', 'English-es'])('draws each word of another order like its tile, in %s', language => {
    const rows = loadCourse(language)!.vocab.sentencesList.flatMap(({ words }) => words.filter(({ alt }) => alt))
    // Collecting the failing rows and comparing with an empty list makes a failure print the
    // sentences concerned.
    const drawnOtherwise = rows.filter(row => {
      const question = buildSentence({ language, question: [row] }, NOW, seeded(1))
      const tileOf = (word: string) => question.spanishArray.find(tile => tile.trim() === word.trim())!
      // The word is looked up by its trimmed text, the tile by its exact key. Both must give the
      // same drawing, or a word would change its look when placed in another order.
      return question.alt.flat().some(word => drawnWord(question, word) !== (question.shown?.[tileOf(word)] ?? word).trim())
    })
    expect(drawnOtherwise).toEqual([])
  })

  it('draws no colon on a tile', () => {
    const rows = loadCourse('Spanish')!.vocab.sentencesList.flatMap(({ words }) => words)
    // The row is found by its colon, not by a fixed place in the course. The spanish field may be
    // one text or a list, hence the flattening.
    const row = rows.find(({ spanish }) => [spanish].flat().some(part => part.endsWith(': ')))!
    const question = buildSentence({ language: 'Spanish', question: [row] }, NOW, seeded(1))
    expect(question.spanishArray.filter(tile => drawnWord(question, tile).includes(':'))).toEqual([])
  })

  it('follows one of two orders to its end', () => {
    const orders = [['b', 'a', 'd', 'c']]
    const start: Building = { box: ['a', 'b', 'c', 'd'], placed: [] }
    const tap = (tiles: string) => [...tiles].reduce<Building | undefined>((now, tile) => now && checkPosition(now, tile, orders), start)
    // The first b leaves abcd for the other order, and the remaining three tiles are then measured
    // against that one.
    expect(isComplete(tap('badc')!)).toBe(true)
    expect(tap('abd')).toBeUndefined()
  })
})
