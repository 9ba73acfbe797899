/*
 * Checks how two sides' answers become rows of the match list, and how damage is written onto the
 * last answer and read back.
 */
import { createResults, getAttackDetails, setAttack } from './arenaAnswers'
import { type AnswerRecord, WRONG_ANSWER_TIME } from './battleRecords'

describe('arena answers', () => {
  const answer = (fields: Partial<AnswerRecord>): AnswerRecord => ({ startTime: 0, attacker: 1500, sentenceMatches: [], ...fields })
  const word = (english: string) => ({ type: 'questions' as const, english, spanish: 'x', grade: 0 })

  it('pairs both sides as far as both have answered', () => {
    const attacks = [
      answer({ which: 'matching', answerArray: [word('cat'), word('dog')], attack: 20 }),
      answer({ which: 'matching' }),
      answer({ which: 'grammar', title: 'Yo ___', answer: 'soy', answerSpanish: 'soy' }),
      answer({ which: 'questions', answer: 'cat' }),
    ]
    // Three defences meet four attacks, so the last attack gets no row.
    const defences = [answer({ attacker: 900, attack: 30 }), answer({ attacker: WRONG_ANSWER_TIME }), answer({})]
    const results = createResults(attacks, defences)
    // Matched words are joined from last to first, each with a comma and a space after it, hence
    // "dog, cat, ". The second attack has no `answerArray` and shows as "Unknown".
    expect(results.map(row => row.answer)).toEqual(['dog, cat, ', 'Unknown', 'Yo ___'])
    expect(results[0]).toMatchObject({ a_speed: 1500, a_attack: 20, d_speed: 900, d_attack: 30 })
  })

  it('keeps the damage of the last answer', () => {
    const answers = [answer({}), answer({})]
    setAttack(answers, 12.8)
    // Only the reading rounds down: the answer itself keeps 12.8.
    expect(getAttackDetails(answers)).toEqual({ attackNumber: 2, attack: 12 })
    expect(answers[0]?.attack).toBeUndefined()
    expect(getAttackDetails([])).toBe(false)
  })
})
