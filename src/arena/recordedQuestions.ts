import { parseList } from '../rules/json'
import type { AnswerRecord } from '../rules/records'

const isFilled = (list: unknown): boolean => Array.isArray(list) && list.length > 0

/** What each kind of question can't be asked again without. */
const isComplete: Record<string, (record: AnswerRecord) => boolean> = {
  questions: ({ finalArray, answer }) => isFilled(finalArray) && Boolean(answer),
  grammar: ({ finalArray, answer, title }) => isFilled(finalArray) && Boolean(answer) && Boolean(title),
  matching: ({ shuffledArrayFinal, answerArray }) => isFilled(shuffledArrayFinal) && isFilled(answerArray),
  sentences: ({ box, spanishArray }) => isFilled(box) && isFilled(spanishArray),
}

const isReadable = (record: AnswerRecord | null): record is AnswerRecord =>
  typeof record?.which === 'string' &&
  Object.hasOwn(isComplete, record.which) &&
  Number.isFinite(record.attacker) &&
  isComplete[record.which]!(record)

/** An attacker's answers, as the server keeps them, without those that can't be asked again. */
export const readableQuestions = (text: unknown): AnswerRecord[] => parseList<AnswerRecord | null>(text).filter(isReadable)
