import type { Answer, Fields } from '../../server/requests/contract'
import { deviceMarks } from '../platform/identity'
import type { ServerTime } from '../rules/values'
import { ask, askAtOnce, demandFilled, explain, filled, holdsNothing, pauseAfter, Refusal, type Where } from './ask'

export type UploadAnswer = Answer<'update-user'> & { setUpload?: ServerTime }
/** A player's game as the server keeps it: `stored_data` is the state as JSON text. */
export type UserRecord = { username: string } & Partial<Answer<'get-user-with-login'>[number]>

export const sendPlayer = (where: Where, upload: Fields<'update-user'> & { username: string }) =>
  demandFilled(where, 'update-user', upload, { query: upload.username })

/** The same for a page that is being closed. Without an answer the server has to know which of the copies it holds are older ones. */
export const sendPlayerAtOnce = (where: Where, upload: Fields<'update-user'> & { username: string; unansweredUploads: number[] }) =>
  askAtOnce(where, 'update-user', upload, upload.username)?.then(filled)

/** The same for a game that is too long for that: the server has the rest of it. */
export const sendNewsAtOnce = (where: Where, upload: Fields<'complete-user'> & { username: string; unansweredUploads: number[] }) =>
  askAtOnce(where, 'complete-user', upload, upload.username)?.then(filled)

/** Creates the player on the server, or a further course of one. Tells whether it did. */
export const sendNewPlayer = async (where: Where, player: { username: string }): Promise<boolean> =>
  !holdsNothing(await ask(where, 'new-user', player, { token: true }))

function firstOf(rows: unknown): UserRecord {
  if (!Array.isArray(rows) || rows.length === 0) throw new Refusal(404)
  return rows[0] as UserRecord
}

export type Credentials = { username: string; password: string; language?: string }

/** The player's game for a name and its password, in a course or the one played last. Nobody is signed in by that. */
export async function askLogin(server: string, { language, ...credentials }: Credentials): Promise<UserRecord> {
  try {
    return firstOf(await ask({ server, language }, 'get-user-with-login', { ...credentials, devices: await deviceMarks() }))
  } catch (error) {
    if (pauseAfter(error)) throw error
    return explain({ 401: 'Incorrect login details.', otherwise: 'Unable to login.' })(error)
  }
}

/** The signed-in account's game in a course, or the one played last when no course is named. */
export async function getUserData(
  server: string,
  language?: string,
  isSwitchingLanguages?: 'isSwitchingLanguages' | null,
  isLogginIn?: 'isLogginIn',
) {
  return firstOf(await ask({ server, language }, 'get-user-data', { isSwitchingLanguages, isLogginIn }, { token: true }))
}
