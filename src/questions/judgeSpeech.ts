import { checkForPreVerbs, type Pronouns, withoutMarks } from './spokenForms'
import { isNumber, levenshteinDistance, normalizeCharacters } from './textForms'
import { plainSentence } from './written'

/** What a spoken answer is held against. */
type Expected = {
  answerSpanish: string
  /** Other accepted answers. */
  pairs?: readonly string[]
  /** Near to the answer, but not right: a slip of one letter doesn't excuse them. */
  apart?: readonly string[]
  /** The forms that a gap offers. Saying a wrong one beside the right one doesn't count. */
  forms?: readonly string[]
  /** The sentence with the gap. */
  prompt?: string
  /** How strictly to judge. */
  kind?: string
  isNumbers?: boolean
  language: string
  preVerbsObj?: Pronouns
}

/** Words in training that pass over a question. */
const skipWords = ['próximo', 'próxima', 'следующий']
export const isSkipWord = (heard: string): boolean => skipWords.includes(heard.toLowerCase())

/** Recognisers part the figures of a long number as they like. */
const spellings = (answer: string): string[] =>
  answer.includes(' ') && isNumber(answer) ? ['.', ',', ''].map(gap => answer.replace(/\s+/g, gap)) : []

/** How many letters may differ. */
function tolerance(kind: string | undefined, isNumbers: boolean, length: number): number {
  if (isNumbers) return 0
  if (kind !== 'sentence') return 1
  return length > 20 ? 4 : length > 10 ? 3 : 2
}

/** The answer stands inside what was heard. A short one needs a blank beside it. */
const isWithin = (heard: string, answer: string): boolean =>
  answer.length > 3 ? heard.includes(answer) : heard.includes(` ${answer}`) || heard.includes(`${answer} `)

/** Thai, Japanese and Chinese leave no blanks between words, and Korean none before its particles. */
const unparted = /[\u0e00-\u0e7f\u3040-\u30ff\u4e00-\u9fff\uac00-\ud7af]/
/** Courses part such words for learners and add marks. Recognisers write neither. */
const joined = (text: string): string => (unparted.test(text) ? text.replace(/[\s。、「」？！]/g, '') : text)
/** "j'ai" holds "ai", but "can't" doesn't hold "can". Each word has blanks of its own. */
const parted = (text: string): string => ` ${text.replace(/['’]/g, "' ").replace(/[\s:-]+/g, '  ')} `

/** How often a text holds a word. */
const timesHeld = (text: string, word: string): number =>
  (unparted.test(word) ? joined(text).split(joined(word)) : parted(text).split(parted(word))).length - 1

/** うれしくて is heard as 嬉しくて where うれしい is 嬉しい: the forms of a word share its spelling. */
function respell(forms: readonly string[], answer: string, spelling: string): string[] {
  let ending = 0
  while (ending < answer.length && answer.at(-1 - ending) === spelling.at(-1 - ending)) ending++
  const stem = answer.slice(0, answer.length - ending)
  const spelt = spelling.slice(0, spelling.length - ending)
  return stem && spelt ? forms.filter(form => form.startsWith(stem)).map(form => spelt + form.slice(stem.length)) : []
}

/** A gap wants one form and no other: "lives" isn't "live". What stands around the gap may be read out with it. */
const isOnlyForm = (said: string, answer: string, forms: readonly string[], prompt: string): boolean =>
  timesHeld(said, answer) > 0 && !forms.some(form => timesHeld(said, form) > timesHeld(prompt, form) && !timesHeld(answer, form))

const plain = (text: string): string => normalizeCharacters(withoutMarks(text))

/** Tells whether one of the accepted answers was said. */
export function isRightAnswer(alternative: string, expected: Expected): boolean {
  const {
    answerSpanish,
    pairs = [],
    apart = [],
    forms: writtenForms = [],
    prompt = '',
    kind,
    isNumbers = false,
    language,
    preVerbsObj,
  } = expected
  const heard = withoutMarks(alternative, isNumbers)
  if (!heard) return false
  const accepted = [answerSpanish, ...pairs].map(plainSentence)
  const forms = writtenForms.map(plainSentence)
  const isSaid = (text: string) => plain(text) === plain(heard)
  if (apart.some(isSaid) && !accepted.some(isSaid)) return false
  return [...accepted, ...accepted.flatMap(spellings)].some(candidate => {
    const wanted = withoutMarks(candidate, isNumbers)
    if (!wanted) return false
    const compared = (text: string) => checkForPreVerbs(normalizeCharacters(text), language, wanted, heard, preVerbsObj)
    const [said, answer] = [compared(heard), compared(wanted)]
    if (kind === 'grammar') {
      const wrong = [...forms, ...respell(forms, accepted[0]!, candidate)].map(plain)
      return isOnlyForm(said, answer, wrong, plain(plainSentence(prompt).replace(/_+/, ' | ')))
    }
    const near = levenshteinDistance(said, answer) <= tolerance(kind, isNumbers, answer.length)
    return near || (!isNumbers && answer !== '' && isWithin(said, answer))
  })
}

/** How long a wrong result may still be followed by a right one. */
export function noMatchWait(
  { answerSpanish, answer, isSentence }: { answerSpanish: string; answer: string; isSentence?: boolean },
  isIos: boolean,
): number {
  if (isSentence && answerSpanish) return 180 * answerSpanish.length
  if (isNumber(answer)) return 3300
  return isIos ? 1500 : 2500
}

const pronounHints = new Map([
  ['Spanish', 'Try using yo, tú, él, la, nos, etc. before verb'],
  ['Russian', 'Try using Я, ты, он, она, мы, они etc. before verb'],
  ['French', 'Try using je, tu, il, nous, vous, ils etc. before verb'],
  ['German', 'Try using ich, sie, wir, er, ihr etc. before verb'],
  ['Italian', 'Try using io, tu, lui, lei, noi, loro, voi etc. before verb'],
  ['Portuguese', 'Try using eu, tu, você, ele, ela, nós, eles, vocês etc. before verb'],
  ['English-es', 'Intenta usar I, you, he, she, use, they, etc. antes del verbo'],
])

/** What helps after so many attempts that were cleared away. */
export function hintFor(attempts: number, isVerb: boolean, language: string): string | undefined {
  if (attempts === 2 && isVerb) return pronounHints.get(language) ?? ''
  return attempts === 2 || attempts === 4 ? 'Try using it in a sentence' : undefined
}
