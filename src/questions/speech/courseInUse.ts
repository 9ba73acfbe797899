import type { VocabPart } from '../../rules/course/courseRecords'

export type Lists = Pick<VocabPart, 'commonWordsList' | 'numbersList' | 'verbsList' | 'sentencesList' | 'grammarList'>

let inUse: { course: string; lists: Lists } | undefined

/** Takes over the lists of the course that is played: what else it teaches tells whether an answer is a slip or another word. */
export function bringLists(course: string, lists: Lists): void {
  inUse = { course, lists }
}

export const listsOf = (course: string): Lists | undefined => (inUse?.course === course ? inUse.lists : undefined)
