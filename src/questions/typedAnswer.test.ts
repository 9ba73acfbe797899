/*
 * Checks which typed texts count as right, by answersBook for a question on a book and by
 * answersTalk for a talk in the street. Rows that must fail stand beside those that must pass,
 * since both functions look for an answer inside a longer text and could easily take too much.
 */
import { loadCourse } from '../../content'
import { bringReadings } from './romanizer'
import { answersBook, answersTalk } from './typedAnswer'

describe('a question on a book', () => {
  const book = (w: string, t: string) => ({ words: [{ w, t }] })
  it.each([
    ['It was THE WOLF!', ['the wolf'], true],
    ['wolf', ['the wolf'], false],
    ['', ['the wolf'], false],
    ['the wolf', [], false],
    ['el ratón', ['raton'], true],
    ['tres', ['tres', 'three', '3'], true],
    ['3 preguntas', ['tres', 'three', '3'], true],
    // These were paid once.
    ['10', ['una', 'one', '1'], false],
    ['13', ['tres', 'three', '3'], false],
    ['thirty three', ['tres', 'three', '3'], false],
    ['stone', ['una', 'one', '1'], false],
  ])('takes "%s" for %j: %s', (typed, answers, isRight) => expect(answersBook(typed, answers, 'Spanish')).toBe(isRight))

  // The book decides on longer forms: "хлеба" begins with "хлеб" and stands in the text,
  // "хлебница" begins the same way but doesn't. "karte" has the five letters needed to be found
  // inside "Landkarte". For a number the neighbours count too, so "san" passes alone but not
  // behind or before "juu".
  it.each([
    ['Russian', 'хлеба', ['хлеб', 'hleb'], book('Нет хлеба.', 'No bread.'), true],
    ['Russian', 'khleba', ['хлеб', 'khleb'], book('Нет хлеба.', 'No bread.'), true],
    ['Russian', 'хлебница', ['хлеб', 'hleb'], book('Нет хлеба.', 'No bread.'), false],
    ['German', 'eine Landkarte', ['karte'], book('die Landkarte', 'the map'), true],
    ['French', "avec l'échelle", ['echelle'], book("l'échelle", 'the ladder'), true],
    ['Arabic', 'والخبز', ['خبز'], book('خبز', 'bread'), true],
    ['Thai', 'phuu khao', ['ภูเขา', 'phuukhao'], book('ภูเขา', 'mountain'), true],
    ['Thai', 'สิบสาม', ['สาม', '3'], book('สาม', 'three'), false],
    ['Japanese', 'ねこが さんびき', ['さん', '3'], book('さんびき', 'three'), true],
    ['Japanese', 'くろい ねこ', ['ねこ'], book('くろい ねこ', 'a black cat'), true],
    ['Japanese', 'san', ['さん', '3'], book('さんびき', 'three'), true],
    ['Japanese', 'juu san', ['さん', '3'], book('さんびき', 'three'), false],
    ['Japanese', 'san juu', ['さん', '3'], book('さんびき', 'three'), false],
    ['Japanese', 'にわ', ['に', '2'], book('にひき', 'two'), false],
    ['Japanese', 'おばあさん', ['さん', '3'], book('おばあさん', 'grandmother'), false],
  ])('in %s "%s" for %j, as the book has it: %#', (language, typed, answers, text, isRight) =>
    expect(answersBook(typed, answers, language, text)).toBe(isRight),
  )
})

it('takes a word as the lists read it', () => {
  bringReadings('Russian', loadCourse('Russian')!.vocab.readings)
  // No book is given, so there are no further forms and only the reading of "хлеб" can match.
  // Case, accent and exclamation mark fall away before "Khlép!" is compared.
  expect(['khlep', 'Khlép!', 'vadá'].map(typed => answersBook(typed, ['хлеб', 'bread'], 'Russian'))).toEqual([true, true, false])
})

describe('somebody in the street', () => {
  it.each([
    ['Spanish', 'bien y tu', ['Bien, ¿y tú?'], true],
    ['Spanish', 'bien', ['Bien, ¿y tú?'], false],
    ['Spanish', '!', ['¡Hola!'], false],
    ['Spanish', '¡HOLA, cómo estás hoy', ['hola, como estas', 'hola como estás'], true],
    ['Spanish', 'hola como estas', ['hola, como estas', 'hola como estás'], true],
    ['Spanish', 'hola, como', ['hola, como estas', 'hola como estás'], false],
    ['English', "I'm fine, thank you. And you?", ['Fine, and you?'], true],
    ['English', 'And you? I am fine.', ['Fine, and you?'], false],
    ['English', 'Hi, Lyss!', ['Hello!', 'Hi'], true],
    ['English', 'this is bad', ['Hello!', 'Hi'], false],
    ['Spanish', 'así que gracias', ['Sí, gracias.'], false],
    ['Thai', 'สบายดีครับ คุณล่ะครับ', ['สบายดี คุณล่ะ'], true],
    ['German', 'wie heisst du', ['Wie heißt du?'], true],
    ['French', 'comment vas tu?', ['Comment vas-tu ?'], true],
    ['Japanese', 'わたしの なまえは', ['わたしのなまえは'], true],
    ['Arabic', 'انا من', ['أنا من'], true],
  ])('%s: "%s" for %s is %s', (_, typed, accepted, isRight) => expect(answersTalk(typed, accepted)).toBe(isRight))

  // With own words asked for, the longest accepted opening is cut out and a letter or figure must
  // remain: "soy de Perú" leaves "peru", "Soy de" leaves nothing. "はたち。" ends in a full stop and
  // so is complete by itself.
  it.each([
    ['Soy de', ['Soy de', 'Soy'], false],
    ['soy de Perú', ['Soy de', 'Soy'], true],
    ['はたち', ['わたしは', 'さい', 'はたち。'], true],
    ['20さい', ['わたしは', 'さい', 'はたち。'], true],
    ['わたしは', ['わたしは', 'さい', 'はたち。'], false],
  ])('"%s" has own words besides %j: %s', (typed, accepted, isRight) => expect(answersTalk(typed, accepted, true)).toBe(isRight))
})
