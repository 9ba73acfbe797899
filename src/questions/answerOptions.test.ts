import type { WordRecord } from '../rules/course/courseRecords'
import { eliminateDuplicates, getNextQuestionIndex, getUnmasteredWords, makeSentence, replaceQuestionOption } from './answerOptions'

const word = (spanish: string, english = spanish, more: Partial<WordRecord> = {}): WordRecord => ({
  type: 'questions',
  grade: 0,
  spanish,
  english,
  ...more,
})

it('parts a sentence into tiles', () => {
  const { spanishSentence, spanishArray, englishSentence, englishArray } = makeSentence(
    ['¿Cómo ', 'estás?'],
    ['How ', 'are ', 'you?'],
    false,
    'Spanish',
  )
  expect(spanishSentence).toBe('¿Cómo  estás?')
  expect(spanishArray).toEqual(['cómo ', 'estás'])
  expect(englishSentence).toBe('How are you?')
  expect(englishArray).toEqual(['how ', 'are ', 'you'])
  expect(makeSentence(['i', 'am', 'happy'], [], true, 'English-es').spanishArray).toEqual(['I', 'am', 'happy'])
  expect(eliminateDuplicates(['a', 'b', 'a'], makeSentence([], ['x', 'y', 'z'], false, 'Spanish'), 4)).toEqual(['a', 'b', 'z', 'y'])
})

it('leaves out what is mastered, also for words that name a method', () => {
  const items = [word('constructor'), word('sol'), word('Caption', 'Caption', { sectionHeader: true })]
  const sentence: WordRecord = { type: 'sentences', grade: 0, spanish: ['Tengo ', 'un gato.'], english: [] }
  expect(getUnmasteredWords([...items, sentence], { sol: 1, 'Tengo un gato.': 1 })).toEqual([items[0]])
})

it('exchanges options that would be right as well, while there is something to put there', () => {
  const asked = word('grande', 'big', { pairs: ['gran', 'enorme'] })
  const options = [word('gran'), asked, word('enorme'), word('sol')]
  const pool = [word('enorme'), word('luna')]
  expect(replaceQuestionOption(1, options, pool).map(({ spanish }) => spanish)).toEqual(['luna', 'grande', 'enorme', 'sol'])
  expect(replaceQuestionOption(3, options, pool)).toBe(options)
  const unknown = [
    word('しりません', "I don't know", { pairs: ['分かりません'] }),
    word('わかりません', '', { shown: '分《わ》かりません' }),
  ]
  expect(replaceQuestionOption(0, unknown, [word('いく')]).map(({ spanish }) => spanish)).toEqual(['しりません', 'いく'])
  const man = [word('Mann', 'man'), word('Ehemann', 'husband', { pairs: ['Mann'] })]
  expect(replaceQuestionOption(0, man, [word('Frau', 'woman')]).map(({ spanish }) => spanish)).toEqual(['Mann', 'Frau'])
})

it('avoids the last answer, but not for ever', () => {
  const items = [word('uno', 'one'), word('dos', 'two')]
  const draws = [0, 0, 0.9]
  expect(getNextQuestionIndex(2, items, 'one', false, () => draws.shift() ?? 0)).toBe(1)
  expect(getNextQuestionIndex(1, items, 'one', false, () => 0)).toBe(0)
})
