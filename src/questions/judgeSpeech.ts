import type { OfferedCourse } from '../rules/course/languages'
import { lookUp } from '../rules/lookUp'
import { earOf } from './speech/courseEar'
import type { Expected } from './speech/expected'
import { gapAnswer } from './speech/gapAnswer'
import { japaneseAnswer } from './speech/japaneseAnswer'
import { spokenWords } from './speech/spokenWords'
import { isNumber, normalizeCharacters } from './textForms'

/** Words in training that pass over a question. Recognisers of other languages write no accents. */
const skipWords = ['proximo', 'proxima', 'следующий']
export const isSkipWord = (heard: string): boolean => skipWords.includes(String(normalizeCharacters(heard.toLowerCase())))

/** Gives for a question what tells of a heard text whether it is right: a recogniser hands over several. */
export function listenFor(expected: Expected): (heard: string) => boolean {
  const ear = earOf(expected.language)
  if (expected.kind === 'grammar') return gapAnswer(expected, ear)
  return expected.language === 'Japanese' ? japaneseAnswer(expected, ear) : spokenWords(expected, ear)
}

const marksOfAnswers = /[.,/#!$%^&*;:{}=\-_`~()]/g
/** The answer as it is shown under the microphone. */
export const shownAnswer = (answer: string): string => answer.replace(marksOfAnswers, '')

/** How long a wrong result may still be followed by a right one. */
export function noMatchWait(
  { answerSpanish, answer, isSentence }: { answerSpanish: string; answer: string; isSentence?: boolean },
  isIos: boolean,
): number {
  if (isSentence && answerSpanish) return 180 * answerSpanish.length
  if (isNumber(answer)) return 3300
  return isIos ? 1500 : 2500
}

const pronounHints = {
  Spanish: 'Try using yo, tú, él, la, nos, etc. before verb',
  Russian: 'Try using Я, ты, он, она, мы, они etc. before verb',
  French: 'Try using je, tu, il, nous, vous, ils etc. before verb',
  German: 'Try using ich, sie, wir, er, ihr etc. before verb',
  Italian: 'Try using io, tu, lui, lei, noi, loro, voi etc. before verb',
  Portuguese: 'Try using eu, tu, você, ele, ela, nós, eles, vocês etc. before verb',
  'English-es': 'Intenta usar I, you, he, she, use, they, etc. antes del verbo',
  // Their verbs are the same for everybody.
  Thai: '',
  Japanese: '',
} satisfies Record<OfferedCourse, string>

/** What helps after so many attempts that were cleared away. */
export function hintFor(attempts: number, isVerb: boolean, language: string): string | undefined {
  if (attempts === 2 && isVerb) return lookUp<string>(pronounHints, language) ?? ''
  return attempts === 2 || attempts === 4 ? 'Try using it in a sentence' : undefined
}
