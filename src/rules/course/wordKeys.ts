import type { WordRecord } from './courseRecords'

type Item = Pick<WordRecord, 'type' | 'which' | 'spanish' | 'english'>

/** A sentence is a list of parts; its whole text names it. */
export const joinParts = (text: string | readonly string[]): string => (typeof text === 'string' ? text : text.join(''))

/** Names a course item in comments and corrections, whichever list holds it. */
export function createIdString({ type, which, spanish, english }: Item): string {
  if (type === 'grammar') return `g-${joinParts(english)}`
  if (type === 'sentences') return `s-${joinParts(spanish)}`
  const prefix = { commonWords: 'cw', numbers: 'n', verbs: 'v', letters: 'l' }[which ?? 'letters'] ?? 'l'
  return `${prefix}-${joinParts(spanish)}`
}

/** The lists that keep statistics of their own: common words, numbers and verbs share one. */
export type StatisticsKind = 'word' | 'letter' | 'sentence' | 'grammar'

/** The key of an item in the statistics of its kind. */
export const statisticsKey = ({ spanish, english }: Pick<Item, 'spanish' | 'english'>, kind: StatisticsKind): string =>
  joinParts(kind === 'grammar' ? english : spanish)
