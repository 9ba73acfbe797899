/** What every course holds, by its key. */
export const categoryNames = {
  commonWords: 'Common Words',
  numbers: 'Numbers',
  verbs: 'Verbs',
  sentences: 'Sentences',
  grammar: 'Grammar',
} as const
