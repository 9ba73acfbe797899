import type { BookRecord } from '../rules/course/courseRecords'
import { slur } from './latinAnswer'
import { romanizeWord, usesNonRomanAlphabet } from './romanizer'
import { earOf } from './speech/courseEar'
import { isFigure } from './speech/heardWord'

/** What players write, to a question on a book or to somebody in the street. Here it is told what counts as the same text. */

const unparted = /[\u0e00-\u0e7f\u3040-\u30ff\u4e00-\u9fff\uac00-\ud7af]/

/** Accents, vowel signs and punctuation never make an answer wrong. */
const plain = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u064b-\u0655]/g, '')
    .normalize('NFC')
    .replace(/ß/g, 'ss')
    .replace(/[.,;:!?¡¿…'’"«»“”„‚「」—–、。，！？؟،؛]/g, '')
    .replace(/[\s-]+/g, ' ')
    .trim()

/** Nor do blanks in scripts that go without them. */
const simplify = (text: string): string => plain(text).replace(/ (?=[\u0e00-\u0e7f\u3040-\u30ff\u4e00-\u9fff\uac00-\ud7af])/g, '')

/** A number beside these is part of a greater one. */
const greaterBefore = /(?:[〇零一二三四五六七八九十百千万]|じゅう|[ひびぴ]ゃく|[せぜ]ん|まん|สิบ|ร้อย|[십백열]|ty|sip|ju+)$/
const greaterBehind =
  /^(?:[一二三四五六七八九十百千万]|じゅう|[ひびぴ]ゃく|[せぜ]ん|まん|สิบ|ร้อย|[십백]|sip|ju+|teen|ty|zehn|zig|н?а?дцат|n?a?dtsat)/
/** Behind these a Japanese word may begin where nothing parts them. */
const mayBegin = /(?:^|[^\u3041-\u3096]|[がはをにのもとでお])$/
/** Arabic writes "and", "the" and others together with the word behind them. */
const arabicPrefix = /^[وف]?(?:[بك]?ال|لل|[بلك])?(?=[\u0621-\u064a]{2})/

/** In "l'eau" stand two words. */
const wordsOf = (text: string): string[] => plain(text.toLowerCase().replace(/['’]/g, ' ')).split(' ')

type Book = Pick<BookRecord, 'words'>

/** Every form in which a word stands in a book or its translation, also as it is read. */
function formsIn({ words }: Book, language: string): Set<string> {
  const texts = words.flatMap(({ w, t }) => [w, t])
  if (usesNonRomanAlphabet(language)) texts.push(...words.map(({ w }) => romanizeWord(w, language)))
  return new Set(texts.flatMap(wordsOf).map(slur))
}

/** From this length on a word is known within a longer one: "Karte" in "Landkarte". */
const KNOWN_WITHIN = 5

/** Whether a text holds a whole word. Blanks and hyphens don't count, as nobody agrees on them in Latin letters for another script. */
function holdsWord(words: readonly string[], answer: string, isNumber: boolean, forms: () => ReadonlySet<string>): boolean {
  const wanted = simplify(answer).replaceAll(' ', '')
  // に is two, but it also begins and follows other words.
  if (/^[\u3041-\u3096]$/.test(wanted)) return words.some(word => word === wanted || word === `${wanted}です`)
  if (unparted.test(wanted)) {
    const parts = words.join('').split(wanted)
    const starts = words.map((_, place) => words.slice(0, place).join('').length)
    return parts.slice(1).some((rest, place) => {
      const before = parts.slice(0, place + 1).join(wanted)
      if (isNumber && (greaterBefore.test(before) || greaterBehind.test(rest))) return false
      return !/^[\u3041-\u3096]/.test(wanted) || mayBegin.test(before) || starts.includes(before.length)
    })
  }
  /** Any form of the word that the book has. */
  const isForm = (run: string, last: string) => {
    const isLonger = run.startsWith(wanted) ? !(isNumber && greaterBehind.test(run.slice(wanted.length))) : !isNumber && isKnownWithin(run)
    return isLonger && forms().has(slur(last))
  }
  const isKnownWithin = (run: string) => wanted.length >= KNOWN_WITHIN && run.includes(wanted)
  return words.some((_, start) => {
    if (isNumber && greaterBefore.test(words[start - 1] ?? '')) return false
    let run = ''
    for (const word of words.slice(start)) {
      run += word
      if (run === wanted || run.replace(arabicPrefix, '') === wanted || (!isFigure(wanted) && isForm(run, word))) return true
      if (run.length > wanted.length) return false
    }
    return false
  })
}

/** "San juu" is thirty. */
const isTen = (word = '') => /^(?:sip|ju+)$/.test(word)

/** Whether a text holds a word as the game itself reads it: "khlep" is хлеб. */
function holdsReading(words: readonly string[], answer: string, isNumber: boolean, language: string): boolean {
  const reading = romanizeWord(answer, language)
  if (reading === '' || reading === answer) return false
  const wanted = slur(plain(reading.toLowerCase()).replaceAll(' ', ''))
  return words.some((_, start) => {
    let run = ''
    return words.slice(start).some((word, place, rest) => {
      run += word
      return slur(run) === wanted && !(isNumber && (greaterBefore.test(words[start - 1] ?? '') || isTen(rest[place + 1])))
    })
  })
}

/** Whether an answer to a question on a book holds one of the accepted ones: a word in any form that the book has, or a whole number. */
export function answersBook(typed: string, answers: readonly string[], language: string, book?: Book): boolean {
  if (typed === '') return false
  const figures = answers.filter(isFigure)
  const heard = figures.length ? earOf(language).hear(typed) : []
  const numbers = heard.flatMap(({ sound }) => sound.match(/\d+/g) ?? [])
  if (numbers.some(number => figures.includes(number))) return true
  let known: Set<string> | undefined
  const forms = () => {
    known ??= book ? formsIn(book, language) : new Set()
    return known
  }
  const words = wordsOf(typed)
  // "Treinta y un" is a number that has no figure yet.
  const isOpen = (answer: string) => !numbers.length || answer.includes(' ')
  const isNumber = figures.length > 0
  return answers.some(
    answer =>
      answer === '' || (isOpen(answer) && holdsWord(words, answer, isNumber, forms)) || holdsReading(words, answer, isNumber, language),
  )
}

const phraseEnd = /[,;.!?¡¿。、，！？؟،]+|(?<=[\u0e00-\u0e7f])\s+(?=[\u0e00-\u0e7f])/
const isEdge = (letter = ' ') => !/\p{L}/u.test(letter) || /[\u0e00-\u0e7f\u3040-\u30ff\u4e00-\u9fff]/.test(letter)

/** All phrases stand in the text, one after another: "Fine, and you?" is said in "I'm fine, thank you. And you?" */
function holdsPhrases(text: string, answer: string): boolean {
  const phrases = answer.split(phraseEnd).map(fold).filter(Boolean)
  let rest = text
  return (
    phrases.length > 1 &&
    phrases.every(phrase => {
      let at = rest.indexOf(phrase)
      while (at >= 0 && !(isEdge(rest[at - 1]) && isEdge(rest[at + phrase.length]))) at = rest.indexOf(phrase, at + 1)
      rest = rest.slice(at + phrase.length)
      return at >= 0
    })
  )
}

const fold = (text: string): string => simplify(text.toLowerCase())

/** "Hi" is a word of its own, and not said in "this". */
const holdsText = (text: string, answer: string): boolean =>
  /^[a-z]{1,3}$/.test(answer) ? text.split(' ').includes(answer) : text.includes(answer)

/**
 * Whether what the player writes to somebody in the street holds one of the accepted answers. Where his own words belong to it, these must be
 * there too: "soy de" names no country.
 */
export function answersTalk(typed: string, accepted: readonly string[], hasOwnWords = false): boolean {
  const text = fold(typed)
  const isSaid = accepted.some(answer => holdsText(text, fold(answer)) || holdsPhrases(text, answer))
  if (!hasOwnWords || !isSaid) return isSaid
  const isComplete = (answer: string) => /[.。]$/.test(answer)
  if (accepted.some(answer => isComplete(answer) && text.includes(fold(answer)))) return true
  const [longest = ''] = accepted
    .map(fold)
    .filter(opening => text.includes(opening))
    .sort((one, other) => other.length - one.length)
  return /[\p{L}\p{N}]/u.test(text.replace(longest, ' '))
}
