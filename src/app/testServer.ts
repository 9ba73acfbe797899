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

type Held = { upload_date: number; stored_data: string; mark?: unknown }

/** A server that keeps the newest game, as the real one does. */
export function keeper(held: Held = { upload_date: 0, stored_data: '' }) {
  const server = { held, loses: 0 }
  const answer = ({ stored_data, lastDataUpload, isLogin, mark }: Record<string, unknown>) => {
    const { upload_date } = server.held
    const isNewer = !server.held.stored_data || (isLogin && !mark) || Number(lastDataUpload) >= upload_date
    const isPlayed = mark === undefined || mark !== server.held.mark
    if (isNewer && isPlayed) server.held = { stored_data: String(stored_data), upload_date: upload_date + 10, mark }
    if (server.loses-- > 0) throw new Error('The answer was lost')
    const row = { username: 'Ada', language: 'Spanish', ...server.held }
    return isNewer ? { success: true, upload_date: row.upload_date } : { upload_date, userData: [row] }
  }
  /** The last words of a page that is being closed: the held copy has the rest. */
  const complete = ({ news, ...sent }: Record<string, unknown>) => {
    const { game, answered } = JSON.parse(String(news))
    const copy = JSON.parse(server.held.stored_data)
    for (const name of Object.keys(answered)) game[name] = { ...copy[name], ...answered[name].items }
    if (Number(sent.lastDataUpload) !== server.held.upload_date) return new Response('', { status: 409 })
    return answer({ ...sent, stored_data: JSON.stringify(game) })
  }
  return Object.assign(server, { answer, complete })
}
