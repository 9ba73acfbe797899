/*
 * Checks the question with a gap over many seeds of chance: the right form must be among the four
 * shown, and a course without grammar must give an empty question instead of an error.
 */
import type { WordRecord } from '../rules/course/courseRecords'
import { textOf } from './choiceQuestion'
import { buildGrammar } from './grammarQuestion'
import { course, many, NOW, seeded } from './testSource'

describe('grammar', () => {
  // Five forms are one more than a question shows, so each build has to drop a wrong one and must
  // keep 'estoy'.
  const items: WordRecord[] = [{ type: 'grammar', english: 'Yo ___ aquí.', spanish: ['estoy', 'soy', 'es', 'está', 'eres'], grade: 0 }]

  it('always has the right form among four', () => {
    for (const seed of many) {
      const question = buildGrammar({ ...course, vocabGrammar: [{ words: items }] }, NOW, seeded(seed))
      expect(question.finalArray).toHaveLength(4)
      expect(question.finalArray.map(({ spanish }) => textOf(spanish))).toContain('estoy')
      expect(question).toMatchObject({ title: 'Yo ___ aquí.', answer: 'estoy' })
    }
  })

  it('asks nothing of an empty list', () => {
    expect(buildGrammar({ ...course, vocabGrammar: [] }, NOW, seeded(1)).finalArray).toEqual([])
  })
})
