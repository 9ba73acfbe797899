/*
 * Checks how many pairs a board gets, that words of one meaning don't meet on it, and that a pair
 * needs a tile from each side. Clock and chance are fixed; the case about meanings runs through
 * many seeds, since a clash would show in some draws only.
 */
import type { WordRecord } from '../rules/course/courseRecords'
import type { QuestionSource } from './contract'
import { buildBoard, findPair } from './matchingBoard'
import { course, many, NOW, seeded } from './testSource'

describe('matching', () => {
  const board = (source: Partial<QuestionSource>, seed = 1) => buildBoard({ ...course, ...source }, NOW, seeded(seed))

  it.each([
    { gameScreen: 'numbersFight', studyDifficulty: 1, pairs: 3 },
    { gameScreen: 'numbersFight', studyDifficulty: 2, pairs: 5 },
    { gameScreen: 'gradeOneOne', studyDifficulty: 1, pairs: 5 },
  ])('$gameScreen on level $studyDifficulty has $pairs pairs', ({ pairs, ...source }) => {
    const { shuffledArrayFinal, answerArray } = board(source)
    expect([shuffledArrayFinal.length, answerArray.length]).toEqual([2 * pairs, pairs])
  })

  it('keeps words of one meaning apart, and tells sides apart', () => {
    // Seven words leave six once 'a' or 'b' is passed over, enough for five pairs. With too few
    // left, the board would take its first items, alike or not.
    const words: WordRecord[] = [...'abcdefg'].map(spanish => ({
      type: 'questions',
      spanish,
      english: spanish,
      grade: 0,
      // Only one of the two tells of it.
      ...(spanish === 'a' && { pairs: ['b'] }),
    }))
    for (const seed of many) {
      const shown = board({ gameScreen: 'commonWordsFight', vocabCommonWords: [{ words }] }, seed).answerArray.map(({ spanish }) => spanish)
      expect(shown.filter(text => text === 'a' || text === 'b').length).toBeLessThan(2)
    }
    // 'pie' is the spanish of one item and the english of the other, so the text of a tile doesn't
    // tell its side.
    const pie: WordRecord[] = [
      { type: 'questions', spanish: 'pie', english: 'foot', grade: 0 },
      { type: 'questions', spanish: 'pastel', english: 'pie', grade: 0 },
    ]
    expect(findPair(pie, { word: 'pie', which: 'english' }, { word: 'foot', which: 'english' })).toBeUndefined()
    expect(findPair(pie, { word: 'foot', which: 'english' }, { word: 'pie', which: 'spanish' })).toBe(pie[0])
  })
})
