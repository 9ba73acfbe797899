/*
 * Runs the text and option helpers on small fixed inputs, mostly as tables with the expected
 * result in the last column. The first tests cover plain text: distance, marks, numbers and gaps.
 * Then heard speech is brought into a form that can be compared or shown, and the last tests build
 * tiles and pick words, options and the next question. Chance is passed in as a function, so the
 * draws are fixed.
 */
import type { WordRecord } from '../rules/course/courseRecords'
import {
  checkForPreVerbs,
  eliminateDuplicates,
  getNextQuestionIndex,
  getUnmasteredWords,
  isNumber,
  levenshteinDistance,
  makeSentence,
  normalizeCharacters,
  onlyShowFirstTwo,
  removePunctuation,
  replaceQuestionOption,
  replaceSpaces,
  replaceSpaceWithAnswer,
  resultEditor,
} from './answers'

/**
 * With one argument both sides read the same. `more` is spread last and can override any field.
 */
const word = (spanish: string, english = spanish, more: Partial<WordRecord> = {}): WordRecord => ({
  type: 'questions',
  grade: 0,
  spanish,
  english,
  ...more,
})

// "kitten" becomes "sitting" in three steps: k to s, e to i, and a g added. The soft sign counts
// as a letter here, so "мать" and "мат" differ by one.
it.each([
  ['', 'sol', 3],
  ['casa', 'casa', 0],
  ['casa', 'cama', 1],
  ['мать', 'мат', 1],
  ['perro', 'pero', 1],
  ['kitten', 'sitting', 3],
])('"%s" and "%s" are %i letters apart', (one, other, distance) => {
  expect(levenshteinDistance(one, other)).toBe(distance)
  // The distance must not depend on which text is given first, even when the lengths differ.
  expect(levenshteinDistance(other, one)).toBe(distance)
})

it('takes marks and common accents off a text', () => {
  // Only marks go: the accents and the space between the words stay.
  expect(removePunctuation('¿Qué? ¡Sí!。、')).toBe('Qué Sí')
  expect(removePunctuation('猫，狗。')).toBe('猫狗')
  expect(removePunctuation('شايًا، قهوة؟')).toBe('شايًا قهوة')
  // Case, ñ and the capital Ё are kept, while á, ü and the small ё lose their marks.
  expect(normalizeCharacters('ÁrboL pingüino ñu ё Ё')).toBe('ArboL pinguino ñu е Ё')
  expect(normalizeCharacters(undefined)).toBeUndefined()
})

// A space or a comma may part the digits. One letter is enough to refuse a text, and so is a value
// that is no string, even the number 12.
it.each([
  ['1 500', true],
  ['2,5', true],
  ['a1', false],
  ['3 de mayo', false],
  ['', false],
  [12, false],
])('tells whether %p is a number', (value, expected) => expect(isNumber(value)).toBe(expected))

it('shows two meanings and fills gaps', () => {
  expect(onlyShowFirstTwo('big, large, great')).toBe('big, large')
  expect(onlyShowFirstTwo('big,large')).toBe('big,large')
  expect(replaceSpaces('El ___ come', 'Spanish')).toBe('El .. raya..  come')
  expect(replaceSpaces('I _____ here', 'English-es')).toBe('I .. blank..  here')
  // `$&` is a pattern in String.replace that stands for the matched text. The answer has to be put
  // in literally, or the underscores would come back.
  expect(replaceSpaceWithAnswer('Yo ____ aquí', 'como $&')).toBe('Yo como $& aquí')
})

describe('spoken answers', () => {
  const pronouns = { yo: true, él: true, el: true }
  // The last two columns are the forms of the expected and the heard text. They are equal where
  // one passes for the other: "bonita" and "bonito" both become "bonit", but the plural "bonitos"
  // stays apart from "bonita".
  it.each([
    ['Spanish', 'como', 'yo como', 'como', 'como'],
    ['Spanish', 'bonita', 'bonito', 'bonit', 'bonit'],
    ['Spanish', 'bonita', 'bonitos', 'bonita', 'bonitos'],
    ['Spanish', 'voy', 'buey', 'voy', 'voy'],
    ['Spanish', 'regresar', 'luis césar', 'regresar', 'regresar'],
    ['Spanish', 'y', 'hotel', 'y', 'y'],
    ['Russian', 'линия', 'линии', 'лини', 'линии'],
    // The soft sign is no letter while answers are compared.
    ['Russian', 'доля', 'даря', 'доля', 'доля'],
    ['Russian', 'мат', 'макс', 'мат', 'мат'],
    ['French', 'été', 'ete', 'ete', 'ete'],
  ])('in %s "%s" meets "%s"', (course, expected, heard, answerForm, heardForm) => {
    // Each side is reshaped by its own call, and both calls need the same pair of expected and
    // heard text.
    expect(checkForPreVerbs(expected, course, expected, heard, pronouns)).toBe(answerForm)
    expect(checkForPreVerbs(heard, course, expected, heard, pronouns)).toBe(heardForm)
  })

  it('leaves a text alone without a list of pronouns', () => {
    expect(checkForPreVerbs('Yo como', 'Spanish', 'como', 'yo como')).toBe('Yo como')
  })

  // Known mishearings give way to the word that was meant, per course: "buey" turns into "voy" in
  // Spanish but stays in French. Other speech keeps its capitals and accents.
  it.each([
    ['BUEY', 'Spanish', 'voy', 'voy'],
    ['Luis Cesar', 'Spanish', undefined, 'regresar'],
    ['Mañana Él', 'Spanish', 'mañana', 'Mañana Él'],
    ['hotel', 'Spanish', 'y', 'y'],
    ['Дарья', 'Russian', undefined, 'доля'],
    ['buey', 'French', undefined, 'buey'],
  ])('shows "%s" in %s as said', (heard, course, expected, shown) => expect(resultEditor(heard, course, expected)).toBe(shown))
})

it('parts a sentence into tiles', () => {
  const { spanishSentence, spanishArray, englishSentence, englishArray } = makeSentence(
    ['¿Cómo ', 'estás?'],
    ['How ', 'are ', 'you?'],
    false,
    'Spanish',
  )
  // The Spanish pieces are joined with a space of their own, so a piece that ends in one leaves
  // two. The tiles lose capitals and marks but keep that trailing space.
  expect(spanishSentence).toBe('¿Cómo  estás?')
  expect(spanishArray).toEqual(['cómo ', 'estás'])
  expect(englishSentence).toBe('How are you?')
  expect(englishArray).toEqual(['how ', 'are ', 'you'])
  expect(makeSentence(['i', 'am', 'happy'], [], true, 'English-es').spanishArray).toEqual(['I', 'am', 'happy'])
  // The second "a" is dropped, then the list is filled up to 4 from the English tiles, last one
  // first.
  expect(eliminateDuplicates(['a', 'b', 'a'], makeSentence([], ['x', 'y', 'z'], false, 'Spanish'), 4)).toEqual(['a', 'b', 'z', 'y'])
})

// Every plain object inherits `constructor`, so a bare lookup would take that word for mastered. A
// sentence is looked up by its joined pieces, and section headers are left out.
it('leaves out what is mastered, also for words that name a method', () => {
  const items = [word('constructor'), word('sol'), word('Caption', 'Caption', { sectionHeader: true })]
  const sentence: WordRecord = { type: 'sentences', grade: 0, spanish: ['Tengo ', 'un gato.'], english: [] }
  expect(getUnmasteredWords([...items, sentence], { sol: 1, 'Tengo un gato.': 1 })).toEqual([items[0]])
})

it('exchanges options that would be right as well, while there is something to put there', () => {
  const asked = word('grande', 'big', { pairs: ['gran', 'enorme'] })
  const options = [word('gran'), asked, word('enorme'), word('sol')]
  const pool = [word('enorme'), word('luna')]
  // "gran" gives way to "luna", because "enorme" in the pool would be right as well. Nothing is
  // left for the option "enorme", so it stays.
  expect(replaceQuestionOption(1, options, pool).map(({ spanish }) => spanish)).toEqual(['luna', 'grande', 'enorme', 'sol'])
  expect(replaceQuestionOption(3, options, pool)).toBe(options)
  // A pair counts from either side: only "Ehemann" names "Mann", yet it is exchanged when "Mann"
  // is asked.
  const man = [word('Mann', 'man'), word('Ehemann', 'husband', { pairs: ['Mann'] })]
  expect(replaceQuestionOption(0, man, [word('Frau', 'woman')]).map(({ spanish }) => spanish)).toEqual(['Mann', 'Frau'])
})

it('avoids the last answer, but not for ever', () => {
  const items = [word('uno', 'one'), word('dos', 'two')]
  const draws = [0, 0, 0.9]
  // Two draws of 0 hit "one", the last answer, and are thrown away; 0.9 then gives index 1. With a
  // single item below, the repeat has to be accepted, or the search would not end.
  expect(getNextQuestionIndex(2, items, 'one', false, () => draws.shift() ?? 0)).toBe(1)
  expect(getNextQuestionIndex(1, items, 'one', false, () => 0)).toBe(0)
})
