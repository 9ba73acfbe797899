import { alerts } from '../kit/frames/alerts'
import { storage } from '../platform/storage'
import type { BookRecord, LanguageData, WordRecord } from '../rules/course/courseRecords'

const account = { id: '1', refresh: 'secret', displayName: 'Ada' }
/** The sign-in service, for a device that is signed in as Ada. */
export const signInAnswers = {
  'sign-in-anonymously': account,
  'set-display-name': account,
  'sign-out': true,
  token: { token: 'fresh' },
}

const word = { spanish: 'lobo', english: 'wolf', which: 'commonWords', type: 'questions', grade: 0 } as WordRecord
const section = [{ words: [word] }]

/** The smallest course. */
export const course: Required<LanguageData> = {
  vocab: {
    commonWordsList: section,
    numbersList: section,
    verbsList: section,
    sentencesList: section,
    grammarList: section,
    sentencesMatches: { commonWordsMatches: {}, verbsMatches: {} },
    preVerbsObj: {},
    dateUpdated: 7,
  },
  books: { books: [{ id: 0 } as BookRecord], questions: { 0: [] }, fileName: 'books', dateUpdated: 8 },
}

/** A device with nothing on it but Ada's account. */
export async function useNewDevice(): Promise<void> {
  await storage.clear()
  await storage.set('ACCOUNT', JSON.stringify(account))
  read()
}

/** What the dialogues have said. Each is answered with its last button. */
export function read(): string[] {
  const said: string[] = []
  for (let question = alerts.first(); question; question = alerts.first()) {
    said.push(question.title)
    alerts.close(question.id)
    question.buttons.at(-1)?.onPress?.()
  }
  return said
}
