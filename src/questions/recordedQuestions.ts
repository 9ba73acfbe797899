import type { AnswerRecord } from '../rules/battles/battleRecords'
import type { WordRecord } from '../rules/course/courseRecords'
import { joinParts } from '../rules/course/wordKeys'
import { parseList } from '../rules/json'
import { textOf } from './choiceQuestion'

const isText = (value: unknown): value is string => typeof value === 'string'
const isTextOrMore = (value: unknown): boolean => isText(value) || (Array.isArray(value) && value.every(isText))
/** What is drawn of a word. Its other language may be missing. */
const isWord = (word: unknown): boolean => {
  const { english, spanish } = (word ?? {}) as Partial<WordRecord>
  return (english !== undefined || spanish !== undefined) && [english ?? '', spanish ?? ''].every(isTextOrMore)
}
const isFilled = <Value>(list: Value[] | undefined, isRight: (value: unknown) => boolean): list is Value[] =>
  Array.isArray(list) && list.length > 0 && list.every(isRight)

const isTile = (tile: unknown): boolean => isText((tile as { word?: unknown } | null)?.word)

/** Whether each of the texts has a tile of its own. */
function areThere(texts: readonly string[], tiles: readonly string[]): boolean {
  const left = [...tiles]
  return texts.every(text => left.includes(text) && left.splice(left.indexOf(text), 1))
}
const trimmed = (texts: readonly string[]) => texts.map(text => text.trim())

/** What each kind of question can't be asked again without, a right answer among what is shown. */
const isComplete: Record<string, (record: AnswerRecord) => boolean> = {
  questions: ({ finalArray, answer }) =>
    isFilled(finalArray, isWord) && Boolean(answer) && finalArray.some(({ english }) => textOf(english) === answer),
  grammar: ({ finalArray, answer, title }) =>
    isFilled(finalArray, isWord) &&
    isText(title) &&
    Boolean(answer && title) &&
    finalArray.some(({ spanish }) => textOf(spanish) === answer),
  matching: ({ shuffledArrayFinal: tiles, answerArray }) =>
    isFilled(tiles, isTile) &&
    isFilled(answerArray, isWord) &&
    tiles.length === 2 * answerArray.length &&
    areThere(
      answerArray.flatMap(({ english, spanish }) => [`english ${joinParts(english)}`, `spanish ${joinParts(spanish)}`]),
      tiles.map(({ which, word }) => `${which} ${word}`),
    ),
  sentences: ({ box, spanishArray, alt = [] }) =>
    isFilled(box, isText) &&
    isFilled(spanishArray, isText) &&
    areThere(trimmed(box), trimmed(spanishArray)) &&
    Array.isArray(alt) &&
    alt.every(order => isFilled(order, isText)),
}

const isReadable = (record: AnswerRecord | null): record is AnswerRecord =>
  typeof record?.which === 'string' &&
  Object.hasOwn(isComplete, record.which) &&
  Number.isFinite(record.attacker) &&
  isComplete[record.which]!(record)

/** An attacker's answers, as the server keeps them, without those that can't be asked again. */
export const readableQuestions = (text: unknown): AnswerRecord[] => parseList<AnswerRecord | null>(text).filter(isReadable)
