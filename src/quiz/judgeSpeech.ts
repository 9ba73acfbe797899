import { checkForPreVerbs, isNumber, levenshteinDistance, normalizeCharacters, type Pronouns, withoutMarks } from './answerHelpers'

/** What a spoken answer is held against. */
type Expected = {
  answerSpanish: string
  /** Other accepted answers. */
  pairs?: readonly string[]
  /** The forms that a gap offers. Saying a wrong one beside the right one doesn't count. */
  forms?: readonly string[]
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
/** "j'ai" holds "ai", but "can't" doesn't hold "can". */
const parted = (text: string): string => ` ${text.replace(/['’]/g, "' ")} `

const holdsWord = (text: string, word: string): boolean => (unparted.test(word) ? text.includes(word) : parted(text).includes(parted(word)))

/** A gap wants one form and no other: "lives" isn't "live". */
const isOnlyForm = (said: string, answer: string, forms: readonly string[]): boolean =>
  holdsWord(said, answer) && !forms.some(form => holdsWord(said, form) && !holdsWord(answer, form))

/** Tells whether one of the accepted answers was said. */
export function isRightAnswer(alternative: string, expected: Expected): boolean {
  const { answerSpanish, pairs = [], forms = [], kind, isNumbers = false, language, preVerbsObj } = expected
  const heard = withoutMarks(alternative, isNumbers)
  if (!heard) return false
  const accepted = [answerSpanish, ...pairs]
  return [...accepted, ...accepted.flatMap(spellings)].some(candidate => {
    const wanted = withoutMarks(candidate, isNumbers)
    if (!wanted) return false
    const compared = (text: string) => checkForPreVerbs(normalizeCharacters(text), language, wanted, heard, preVerbsObj)
    const [said, answer] = [compared(heard), compared(wanted)]
    if (kind === 'grammar')
      return isOnlyForm(
        said,
        answer,
        forms.map(form => normalizeCharacters(withoutMarks(form))),
      )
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
