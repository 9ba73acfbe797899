/*
 * Checks the question builders, the matching board, the timing of answers and the judging of
 * speech against fixed inputs. One base source from the Spanish course is spread under the
 * overrides a test passes, and a seeded generator stands in for chance, so a failing draw can be
 * repeated. Rules that must hold whatever is drawn are tried with 200 seeds, single layouts with
 * one. The sentence tests go on from the built question to placing its tiles one by one.
 */
import { loadCourse } from '../../content'
import type { CourseList, WordRecord } from '../rules/course/courseRecords'
import { answerTime } from './answerTime'
import { buildChoice, statisticsOf, textOf } from './choiceQuestion'
import type { QuestionSource } from './contract'
import { buildGrammar } from './grammarQuestion'
import { isRightAnswer } from './judgeSpeech'
import { buildBoard, findPair } from './matchingBoard'
import { type Building, buildSentence, checkPosition, isComplete } from './sentenceQuestion'

const { vocab } = loadCourse('Spanish')!
/**
 * Several expected counts rest on these defaults: difficulty 2 is not the easiest level, and
 * battle question 1 is not the verb question 7.
 */
const course: QuestionSource = {
  language: 'Spanish',
  grade: 3,
  gameScreen: 'allCategories',
  studyDifficulty: 2,
  questionCount: 2,
  battleQuestions: 1,
  vocabCommonWords: vocab.commonWordsList,
  vocabNumbers: vocab.numbersList,
  vocabVerbs: vocab.verbsList,
  vocabGrammar: vocab.grammarList,
  sentences: vocab.sentencesList,
}
const NOW = 1000

/** A new sequence of luck for each seed, the same on every run. */
function seeded(seed: number) {
  // The added 1 keeps the state off zero for seed 0, since zero would stay zero under
  // multiplication.
  let state = seed * 7919 + 1
  return () => {
    // The product stays below 2^53 and so is exact. Seed 1 gives 7920 × 16807 = 133111440, and a
    // first value of about 0.062.
    state = (state * 16807) % 2147483647
    // The state is below the modulus, so the result never reaches 1, and an index scaled from it
    // stays inside its list.
    return state / 2147483647
  }
}
const many = Array.from({ length: 200 }, (_, seed) => seed + 1)
const ask = (source: Partial<QuestionSource>, seed = 1) => buildChoice({ ...course, ...source }, NOW, seeded(seed))

describe('multiple choice', () => {
  // The rest pattern takes the expected count out of the row, so that only fields of the source
  // reach the builder.
  it.each([
    { gameScreen: 'numbersFight', studyDifficulty: 1, options: 3 },
    { gameScreen: 'lettersFight', studyDifficulty: 1, options: 5 },
    { gameScreen: 'entranceOne', studyDifficulty: 1, options: 5 },
    { gameScreen: 'numbersFight', studyDifficulty: 2, options: 5 },
  ])('$gameScreen on level $studyDifficulty shows $options answers', ({ options, ...source }) => {
    const { finalArray, objectToPush } = ask(source)
    expect(finalArray).toHaveLength(options)
    expect(objectToPush).toMatchObject({ which: 'questions', startTime: NOW, attacker: 999_999_999_999 })
  })

  // The rows fit five questions to a section: 2, 7 and 37 are 2 + 5 × 0, 2 + 5 × 1 and 2 + 5 × 7,
  // and ask sections 0, 1 and 7.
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
    const kinds = (source: Partial<QuestionSource>) => new Set(many.map(seed => ask(source, seed).answerObj?.type))
    expect(many.every(seed => ask({ battleQuestions: 7 }, seed).type === 'verbs')).toBe(true)
    // Exact for Spanish, although the base source carries a grammar list too. For Thai, one
    // grammar draw among the 200 is enough.
    expect([...kinds({})]).toEqual(['questions'])
    expect(kinds({ language: 'Thai', vocabGrammar: grammar })).toContain('grammar')
  })

  it('never offers two right answers, also when it asks what is not mastered yet', () => {
    const rows = [...'abcdefghijkl'].map(
      (spanish): WordRecord => ({ type: 'questions', which: 'commonWords', spanish, english: spanish, grade: 0 }),
    )
    // With b and c barred as further meanings of a, nine rows, d to l, are left for the four wrong
    // options.
    rows[0]!.pairs = ['b', 'c']
    // Everything but a counts as mastered, which forces a to be the answer whatever the seed.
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
    expect(ask({ ...source, alreadyMastered: { ...mastered, a: 1 } }).allMastered).toBe(true)
  })

  it('avoids the last answer and takes a short list as it is', () => {
    const words: WordRecord[] = ['uno', 'dos'].map(spanish => ({ type: 'questions', spanish, english: spanish, grade: 0 }))
    const source = { vocabCommonWords: [{ words }], gameScreen: 'commonWordsFight', lastAnswerEnglish: 'uno' }
    const answers = many.map(seed => ask(source, seed))
    expect(answers.every(({ finalArray }) => finalArray.length === 2)).toBe(true)
    // Avoiding is a strong preference, not a ban: an even choice between two words would give uno
    // about 100 times in 200.
    expect(answers.filter(({ answer }) => answer === 'uno').length).toBeLessThan(30)
  })

  it('repeats a recorded question in its order', () => {
    const arenaQuestion = ask({ gameScreen: 'arenaBattleAttack' }).objectToPush!
    const replay = ask({ gameScreen: 'arenaBattleDefend', arenaQuestion })
    // Identity, not equality: a new shuffle or a copy would fail, as the defender gets the options
    // just as the attacker had them.
    expect(replay.finalArray).toBe(arenaQuestion.finalArray)
    expect(replay.answer).toBe(arenaQuestion.answer)
    // No further defined field is allowed, so the record of a replay must not carry the question
    // again.
    expect(replay.objectToPush).toEqual({ startTime: NOW, attacker: 999_999_999_999, sentenceMatches: [] })
  })

  it('romanizes only what has no reading of its own', () => {
    const question: WordRecord[] = [
      { type: 'questions', spanish: 'мать', english: 'mother', grade: 0 },
      { type: 'questions', spanish: 'дом', english: 'house', spanish2: 'DOM', grade: 0 },
    ]
    // The soft sign gives no letter, hence mat. Spelling дом would give dom in small letters, so
    // DOM shows that the word's own reading was kept.
    const { finalArray } = ask({ gameScreen: undefined, question, language: 'Russian', showNativeChars: true })
    expect(finalArray.map(({ spanish2 }) => spanish2).sort()).toEqual(['DOM', 'mat'])
  })

  it('counts each item where it belongs', () => {
    const item = (more: Partial<WordRecord>): WordRecord => ({ type: 'questions', spanish: 's', english: 'e', grade: 0, ...more })
    expect(statisticsOf(item({ which: 'verbs' }))).toEqual({ kind: 'word', key: 's' })
    expect(statisticsOf(item({ which: 'letters' }))).toEqual({ kind: 'letter', key: 's' })
    // A grammar item lists its forms in spanish, so its prompt is the key. A sentence is keyed by
    // its parts joined as they are, with the blank inside 'a ' kept.
    expect(statisticsOf(item({ type: 'grammar', spanish: ['a', 'b'] }))).toEqual({ kind: 'grammar', key: 'e' })
    expect(statisticsOf(item({ type: 'sentences', spanish: ['a ', 'b'] }))).toEqual({ kind: 'sentence', key: 'a b' })
  })
})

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
    // Only a names b, so the rule must also hold when b is drawn first. Leaving one of them out
    // still leaves six words to choose from.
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
    const pie: WordRecord[] = [
      { type: 'questions', spanish: 'pie', english: 'foot', grade: 0 },
      { type: 'questions', spanish: 'pastel', english: 'pie', grade: 0 },
    ]
    // Both tiles are on the English side. By their texts alone they would match the first row, so
    // the side has to count.
    expect(findPair(pie, { word: 'pie', which: 'english' }, { word: 'foot', which: 'english' })).toBeUndefined()
    expect(findPair(pie, { word: 'foot', which: 'english' }, { word: 'pie', which: 'spanish' })).toBe(pie[0])
  })
})

describe('sentences', () => {
  // The four parts and six of the seven options make ten tiles; on the easiest level two options
  // make six. The filler un equals a word of the sentence.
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
  // A refused tile gives undefined, and the && carries that to the end, so one wrong tap fails the
  // whole run. Matching ignores outer blanks but not capitals, hence the small letters in the
  // calls.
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
    // The first tile fits only the other order, which then becomes the box. It has three words,
    // and completeness is measured by it, not by the sentence's four.
    expect(isComplete(place(['tengo', 'un', 'perro'])!)).toBe(true)
    // The second word of the other order is un, but yo, already placed, doesn't fit its start.
    expect(place(['yo', 'un'])).toBeUndefined()
  })

  it('follows one of two orders to its end', () => {
    const orders = [['b', 'a', 'd', 'c']]
    const start: Building = { box: ['a', 'b', 'c', 'd'], placed: [] }
    const tap = (tiles: string) => [...tiles].reduce<Building | undefined>((now, tile) => now && checkPosition(now, tile, orders), start)
    expect(isComplete(tap('badc')!)).toBe(true)
    // The third word of the other order is d, yet a and b already lie the other way round, while
    // the order being followed wants c.
    expect(tap('abd')).toBeUndefined()
  })
})

describe('grammar', () => {
  const items: WordRecord[] = [{ type: 'grammar', english: 'Yo ___ aquí.', spanish: ['estoy', 'soy', 'es', 'está', 'eres'], grade: 0 }]

  it('always has the right form among four', () => {
    // The first form is the right one. Five forms for four options mean that one is dropped, and
    // no seed may drop that one.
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

it('builds a question from 500 items at once', () => {
  const words = [...vocab.commonWordsList, ...vocab.verbsList].flatMap(section => section.words).slice(0, 500)
  const source = { ...course, vocabCommonWords: [{ words }], gameScreen: 'commonWordsFight' }
  const start = performance.now()
  for (const seed of many) buildChoice(source, NOW, seeded(seed))
  // The mean of 200 builds is compared, so a single slow one, such as the first, weighs little.
  expect((performance.now() - start) / many.length).toBeLessThan(5)
})

// From 1000 to 8000 pass 7000 ms. The pause is not plainly subtracted: that would give 2000 for
// the second row, not 2100. A pause longer than the whole time gives 0, not a negative time.
it.each([
  { paused: 0, milliseconds: 7000 },
  { paused: 5000, milliseconds: 2100 },
  { paused: 9000, milliseconds: 0 },
])('takes a pause of $paused ms off the answer time', ({ paused, milliseconds }) => {
  expect(answerTime(1000, 8000, paused)).toBe(milliseconds)
})

describe('spoken answers', () => {
  const judge = (heard: string, answerSpanish: string, more = {}) =>
    isRightAnswer(heard, { answerSpanish, language: 'Spanish', preVerbsObj: {}, ...more })
  // Without a kind a near miss counts, so pero passes for perro; as grammar it fails. A rival form
  // heard beside the answer fails too, as in "bebo no bebe", and so does one that contains it, as
  // "to live" does live. Words of the prompt are excused: el is a rival of al, but the prompt
  // itself begins with El, so only the extra el fails. In numbers the grouping sign is ignored,
  // but not a digit.
  it.each([
    ['Hola.', 'hola', {}, true],
    ['ola', 'hola', {}, true],
    ['pero', 'perro', {}, true],
    ['pero', 'perro', { kind: 'grammar' }, false],
    ['un perro gris', 'perro', { kind: 'grammar' }, true],
    ['beber', 'bebe', { kind: 'grammar', forms: ['bebe', 'bebo', 'beben', 'beber'] }, false],
    ['ella bebe agua', 'bebe', { kind: 'grammar', forms: ['bebe', 'bebo', 'beben', 'beber'] }, true],
    ['bebo no bebe', 'bebe', { kind: 'grammar', forms: ['bebe', 'bebo', 'beben', 'beber'] }, false],
    ['to live', 'live', { kind: 'grammar', forms: ['live', 'lives', 'to live'] }, false],
    ['à la', 'à la', { kind: 'grammar', forms: ['de la', 'à la', 'la', 'du'] }, true],
    ["j'ai faim", 'ai', { kind: 'grammar', forms: ['ai', 'as'] }, true],
    ['저는 리스예요', '는', { kind: 'grammar', forms: ['는', '은', '을'] }, true],
    ['Donne-moi la carte', 'moi', { kind: 'grammar', forms: ['moi', 'me'] }, true],
    ['el perro ve al gato', 'al', { kind: 'grammar', forms: ['al', 'el'], prompt: 'El perro ve ___ gato.' }, true],
    ['el perro ve al el gato', 'al', { kind: 'grammar', forms: ['al', 'el'], prompt: 'El perro ve ___ gato.' }, false],
    ['私はリスです', 'は', { kind: 'grammar', forms: ['は', 'で'], prompt: 'わたし___ リスです。' }, true],
    ['私でリスです', 'は', { kind: 'grammar', forms: ['は', 'で'], prompt: 'わたし___ リスです。' }, false],
    ['これは本ではありません', 'では ありません', { kind: 'grammar', forms: ['では ありません', 'ません'] }, true],
    ['赤い鳥がいます', 'あかい', { kind: 'grammar', forms: ['あかい', 'あか', 'あかいの'], pairs: ['赤い'] }, true],
    ['赤いの鳥がいます', 'あかい', { kind: 'grammar', forms: ['あかい', 'あか', 'あかいの'], pairs: ['赤い'] }, false],
    ['me voy a ir', 'ir', {}, true],
    ['vivir', 'ir', {}, false],
    ['1.500', '1 500', { isNumbers: true }, true],
    ['1501', '1 500', { isNumbers: true }, false],
    ['mil quinientos', 'x', { isNumbers: true, pairs: ['mil quinientos'] }, true],
    ['макс', 'мать', { language: 'Russian', kind: 'grammar' }, true],
    ['tengo un gat', 'tengo un gatito', { kind: 'sentence' }, true],
    ['tengo la', 'tengo sed', { kind: 'sentence' }, false],
    ['...', 'y', {}, false],
  ])('"%s" for "%s" %j: %s', (heard, answer, more, isRight) => expect(judge(heard, answer, more)).toBe(isRight))
})
