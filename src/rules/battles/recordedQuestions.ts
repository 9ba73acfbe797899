import type { WordRecord } from '../course/courseRecords'
import { parseList } from '../json'
import type { AnswerRecord } from './battleRecords'

const isText = (value: unknown): boolean => typeof value === 'string'
const isTextOrMore = (value: unknown): boolean => isText(value) || (Array.isArray(value) && value.every(isText))
/** What is drawn of a word. Its other language may be missing. */
const isWord = (word: unknown): boolean => {
  const { english, spanish } = (word ?? {}) as Partial<WordRecord>
  return (english !== undefined || spanish !== undefined) && [english ?? '', spanish ?? ''].every(isTextOrMore)
}
const isFilled = (list: unknown, isRight: (value: unknown) => boolean): boolean =>
  Array.isArray(list) && list.length > 0 && list.every(isRight)

const isTile = (tile: unknown): boolean => isText((tile as { word?: unknown } | null)?.word)

/** What each kind of question can't be asked again without. */
const isComplete: Record<string, (record: AnswerRecord) => boolean> = {
  questions: ({ finalArray, answer }) => isFilled(finalArray, isWord) && isText(answer) && Boolean(answer),
  grammar: ({ finalArray, answer, title }) => isFilled(finalArray, isWord) && isText(answer) && isText(title) && Boolean(answer && title),
  matching: ({ shuffledArrayFinal, answerArray }) => isFilled(shuffledArrayFinal, isTile) && isFilled(answerArray, isWord),
  sentences: ({ box, spanishArray }) => isFilled(box, isText) && isFilled(spanishArray, isText),
}

const isReadable = (record: AnswerRecord | null): record is AnswerRecord =>
  typeof record?.which === 'string' &&
  Object.hasOwn(isComplete, record.which) &&
  Number.isFinite(record.attacker) &&
  isComplete[record.which]!(record)

/** An attacker's answers, as the server keeps them, without those that can't be asked again. */
export const readableQuestions = (text: unknown): AnswerRecord[] => parseList<AnswerRecord | null>(text).filter(isReadable)
