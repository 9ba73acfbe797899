/*
 * Builds choice questions from a test course and checks the options, the asked item and the record
 * kept for an arena. Time and, in nearly all tests, chance are handed in, so a seed gives the same
 * question again. Rules that must hold for any draw are checked over the whole list of seeds in
 * `many`. The cases follow the ways a question can arise: drawn from the course, repeated from a
 * record, given ready-made, or taken from a battle's own list.
 */
import type { CourseList, WordRecord } from '../rules/course/courseRecords'
import { buildChoice, statisticsOf } from './choiceQuestion'
import type { QuestionSource } from './contract'
import { course, many, NOW, seeded, vocab } from './testSource'

/**
 * The given fields are laid over the test course, so an explicit `undefined` also clears a field
 * of it.
 */
const ask = (source: Partial<QuestionSource>, seed = 1) => buildChoice({ ...course, ...source }, NOW, seeded(seed))

describe('multiple choice', () => {
  // Level 1 alone does not bring three answers: the letters battle and `entranceOne` still show
  // five.
  it.each([
    { gameScreen: 'numbersFight', studyDifficulty: 1, options: 3 },
    { gameScreen: 'lettersFight', studyDifficulty: 1, options: 5 },
    { gameScreen: 'entranceOne', studyDifficulty: 1, options: 5 },
    { gameScreen: 'numbersFight', studyDifficulty: 2, options: 5 },
  ])('$gameScreen on level $studyDifficulty shows $options answers', ({ options, ...source }) => {
    const { finalArray, objectToPush } = ask(source)
    expect(finalArray).toHaveLength(options)
    // The record starts with the time of a wrong answer as `attacker`.
    expect(objectToPush).toMatchObject({ which: 'questions', startTime: NOW, attacker: 999_999_999_999 })
  })

  // The kind follows (questionCount - 1) % 5: 1 gives common words, 2 numbers and the rest verbs.
  // Question 37 gives 36 % 5 = 1, so common words. The section rises by one every five questions,
  // which makes it 7 there.
  it.each([
    { questionCount: 2, type: 'commonWords', grade: 0 },
    { questionCount: 3, type: 'numbers', grade: 0 },
    { questionCount: 4, type: 'verbs', grade: 0 },
    { questionCount: 7, type: 'commonWords', grade: 1 },
    { questionCount: 37, type: 'commonWords', grade: 7 },
  ])('question $questionCount of a placement test asks $type of section $grade', ({ questionCount, type, grade }) => {
    expect(ask({ gameScreen: 'placementTest', questionCount })).toMatchObject({ type, grade })
  })

  it('asks a verb as question 7 of a mixed battle, and grammar only in Thai', () => {
    const grammar: CourseList = [
      { words: ['a', 'b', 'c'].map(spanish => ({ type: 'grammar', spanish, english: `${spanish}?`, grade: 0 })) },
    ]
    // This collects the `type` of the asked item, while `type` on the question itself holds the
    // item's `which`. Grammar comes up only on some draws, so many seeds are needed to see it.
    const kinds = (source: Partial<QuestionSource>) => new Set(many.map(seed => ask(source, seed).answerObj?.type))
    expect(many.every(seed => ask({ battleQuestions: 7 }, seed).type === 'verbs')).toBe(true)
    expect([...kinds({})]).toEqual(['questions'])
    expect(kinds({ language: 'Thai', vocabGrammar: grammar })).toContain('grammar')
  })

  // Only "a" is unmastered, so it must be asked. Its pairs "b" and "c" can take at most two of the
  // four places beside it, and the four spare items are enough to replace them.
  it('never offers two right answers, also when it asks what is not mastered yet', () => {
    const rows = [...'abcdefghijkl'].map(
      (spanish): WordRecord => ({ type: 'questions', which: 'commonWords', spanish, english: spanish, grade: 0 }),
    )
    rows[0]!.pairs = ['b', 'c']
    const mastered = Object.fromEntries(rows.slice(1).map(({ spanish }) => [spanish, 1]))
    const source = { vocabCommonWords: [{ words: rows }], gameScreen: 'commonWordsFight', isTraining: true, masteredVocabOnly: true }
    for (const seed of many) {
      const { finalArray, answer } = ask({ ...source, alreadyMastered: mastered }, seed)
      const options = finalArray.map(({ spanish }) => spanish)
      expect(answer).toBe('a')
      expect(new Set(options).size).toBe(5)
      expect(options).not.toContain('b')
      expect(options).not.toContain('c')
    }
    // Once "a" is mastered too, the question reports that nothing is left to train.
    expect(ask({ ...source, alreadyMastered: { ...mastered, a: 1 } }).allMastered).toBe(true)
  })

  it('offers no reading of a letter twice', () => {
    // Seven letters share five readings. Five buttons therefore need one letter of each, which
    // works only if twins are removed from the whole pool before it is cut to five.
    const letters = ['ふ fu', 'フ fu', 'か ka', 'カ ka', 'の no', 'め me', 'れ re'].map((row): WordRecord => {
      const [spanish = '', english = ''] = row.split(' ')
      return { type: 'questions', which: 'letters', spanish, english, grade: 0 }
    })
    for (const seed of many) {
      const { finalArray } = ask({ vocabLetters: [{ words: letters }], gameScreen: 'lettersFight' }, seed)
      expect(new Set(finalArray.map(({ english }) => english)).size).toBe(5)
    }
  })

  it('avoids the last answer and takes a short list as it is', () => {
    const words: WordRecord[] = ['uno', 'dos'].map(spanish => ({ type: 'questions', spanish, english: spanish, grade: 0 }))
    // Two words cannot fill five places, so both are shown.
    const source = { vocabCommonWords: [{ words }], gameScreen: 'commonWordsFight', lastAnswerEnglish: 'uno' }
    const answers = many.map(seed => ask(source, seed))
    expect(answers.every(({ finalArray }) => finalArray.length === 2)).toBe(true)
    // The bound is not zero, because the last answer may still come up now and then.
    expect(answers.filter(({ answer }) => answer === 'uno').length).toBeLessThan(30)
  })

  it('repeats a recorded question in its order', () => {
    const arenaQuestion = ask({ gameScreen: 'arenaBattleAttack' }).objectToPush!
    const replay = ask({ gameScreen: 'arenaBattleDefend', arenaQuestion })
    // The very same array is expected, so the defender sees the options in the attacker's order.
    // The new record holds only the start of the answer, not the question again.
    expect(replay.finalArray).toBe(arenaQuestion.finalArray)
    expect(replay.answer).toBe(arenaQuestion.answer)
    expect(replay.objectToPush).toEqual({ startTime: NOW, attacker: 999_999_999_999, sentenceMatches: [] })
  })

  it('romanizes only what has no reading of its own', () => {
    const question: WordRecord[] = [
      { type: 'questions', spanish: 'мать', english: 'mother', grade: 0 },
      { type: 'questions', spanish: 'дом', english: 'house', spanish2: 'DOM', grade: 0 },
    ]
    // Without a screen the ready question is used. Its options are shuffled, hence the sorting
    // before they are compared.
    const { finalArray } = ask({ gameScreen: undefined, question, language: 'Russian', showNativeChars: true })
    expect(finalArray.map(({ spanish2 }) => spanish2).sort()).toEqual(['DOM', 'mat'])
  })

  // Words and letters are counted under their Spanish text, grammar under its English text, and a
  // sentence under its joined pieces.
  it('counts each item where it belongs', () => {
    const item = (more: Partial<WordRecord>): WordRecord => ({ type: 'questions', spanish: 's', english: 'e', grade: 0, ...more })
    expect(statisticsOf(item({ which: 'verbs' }))).toEqual({ kind: 'word', key: 's' })
    expect(statisticsOf(item({ which: 'letters' }))).toEqual({ kind: 'letter', key: 's' })
    expect(statisticsOf(item({ type: 'grammar', spanish: ['a', 'b'] }))).toEqual({ kind: 'grammar', key: 'e' })
    expect(statisticsOf(item({ type: 'sentences', spanish: ['a ', 'b'] }))).toEqual({ kind: 'sentence', key: 'a b' })
  })
})

it('builds a question from 500 items at once', () => {
  const words = [...vocab.commonWordsList, ...vocab.verbsList].flatMap(section => section.words).slice(0, 500)
  const source = { ...course, vocabCommonWords: [{ words }], gameScreen: 'commonWordsFight' }
  const start = performance.now()
  for (const seed of many) buildChoice(source, NOW, seeded(seed))
  // The limit is 5 ms per question on average over all seeds, so one slow build does not decide
  // the result.
  expect((performance.now() - start) / many.length).toBeLessThan(5)
})

it('asks a gap with the wrong forms that it brings', () => {
  // The gap brings three wrong forms, so four options are shown instead of three or five, and the
  // other items of the list are not used to fill up.
  const gap: WordRecord = { type: 'grammar', grade: 0, english: 'ฉัน___แมว', spanish: 'มี', options: ['เป็น', 'ชื่อ', 'ไหม'] }
  const others = [1, 2, 3, 4, 5].map((n): WordRecord => ({ type: 'grammar', grade: 0, english: `${n} ___`, spanish: `${n}`, options: [] }))
  // Place 0 of the battle's own list is the gap.
  const source = { language: 'Thai', gameScreen: 'brightwayFight', brightwayQuestions: [gap, ...others], battleQuestions: 0 }
  const { answer, finalArray } = buildChoice(source, 0, Math.random)
  expect(finalArray.map(({ spanish }) => spanish).sort()).toEqual(['มี', 'เป็น', 'ชื่อ', 'ไหม'].sort())
  // The wrong forms get an empty meaning, so only the right one matches the answer.
  expect(finalArray.filter(({ english }) => english === answer)).toHaveLength(1)
})
