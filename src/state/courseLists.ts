import type { CourseLists, WordRecord } from '../rules/course/courseRecords'
import type { StatisticsKind } from '../rules/course/wordKeys'
import { lookUp } from '../rules/lookUp'
import type { State } from './state'

type ListName = keyof CourseLists

const listNames = new Map<string, ListName>([
  ['commonWords', 'vocabCommonWords'],
  ['numbers', 'vocabNumbers'],
  ['verbs', 'vocabVerbs'],
  ['sentences', 'sentences'],
  ['letters', 'vocabLetters'],
])

/** The list of a category; whatever is none of the others is grammar. */
export const listOfCategory = (category: string): ListName => listNames.get(category) ?? 'vocabGrammar'

/** The list in which an answered item stands. */
export function listOfItem({ which }: WordRecord, kind: StatisticsKind): ListName {
  if (kind === 'letter') return 'vocabLetters'
  if (kind === 'sentence') return 'sentences'
  if (kind === 'grammar') return 'vocabGrammar'
  return which === 'commonWords' || which === 'numbers' ? listOfCategory(which) : 'vocabVerbs'
}

/** Where the answers to a kind of item are counted. */
export const statisticsOf = {
  word: 'wordData',
  letter: 'letterData',
  sentence: 'sentenceData',
  grammar: 'grammarData',
} as const satisfies Record<StatisticsKind, keyof State>

export type StatisticsField = (typeof statisticsOf)[StatisticsKind]
export const statisticsFields = Object.values(statisticsOf)

export type AnsweredItem = { field: StatisticsField; key: string }
export type Statistics = Partial<Pick<State, StatisticsField>>

/** The statistics of these items alone. */
export function statisticsFor(items: readonly AnsweredItem[], from: Statistics): Statistics {
  const found: Statistics = {}
  for (const { field, key } of items) {
    const stats = lookUp(from[field] ?? {}, key)
    if (!stats) continue
    found[field] ??= {}
    found[field][key] = stats
  }
  return found
}
