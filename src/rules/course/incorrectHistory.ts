import type { CourseLists, WordRecord } from './courseRecords'
import { createIdString } from './wordKeys'

/** A wrong answer to an item of the course, by the item's name: what was answered, when, and whether it was spoken. */
type WrongAnswer = readonly [item: string, answer?: string, date?: number, type?: WordRecord['lastType']]
export type IncorrectHistory = readonly (WordRecord | WrongAnswer)[]

type Course = { readonly [List in keyof CourseLists]?: CourseLists[List] | null }
const listNames = ['vocabCommonWords', 'vocabNumbers', 'vocabVerbs', 'vocabLetters', 'sentences', 'vocabGrammar'] as const

const isShort = (entry: WordRecord | WrongAnswer | null): entry is WrongAnswer => Array.isArray(entry)

function itemsByName(course: Course): Map<string, WordRecord> {
  const words = listNames.flatMap(list => course[list] ?? []).flatMap(section => section.words)
  return new Map(words.filter(({ sectionHeader, isPoint }) => !sectionHeader && !isPoint).map(item => [createIdString(item), item]))
}

/** The history as it is kept: thousands of copies of items would weigh more than the rest of the game. What the course lacks stays whole. */
export function shortenHistory(history: IncorrectHistory, course: Course): IncorrectHistory {
  if (history.every(isShort)) return history
  const items = itemsByName(course)
  return history.map(entry => {
    if (!entry || isShort(entry)) return entry
    const { lastIncorrect, lastIncorrectDate, lastType } = entry
    const name = createIdString(entry)
    if (!items.has(name)) return entry
    return lastIncorrectDate ? [name, lastIncorrect, lastIncorrectDate, lastType] : [name]
  })
}

/** The items that were answered wrong, each with that answer. */
export function readHistory(history: IncorrectHistory, course: Course): (WordRecord | undefined)[] {
  const items = itemsByName(course)
  return history.map(entry => {
    if (!isShort(entry)) return entry
    const [name, lastIncorrect, lastIncorrectDate, lastType] = entry
    const item = items.get(name)
    return item && lastIncorrectDate ? { ...item, lastIncorrect, lastIncorrectDate, lastType } : item
  })
}
