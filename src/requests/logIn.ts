import { keepingAccount, signInWithEmail } from '../platform/identity'
import { ask, Refusal } from './ask'
import type { UserRecord } from './savedGames'

const firstOf = (rows: unknown): UserRecord => {
  if (!Array.isArray(rows) || rows.length === 0) throw new Refusal(404)
  return rows[0] as UserRecord
}

type Credentials = { username: string; password: string; language?: string }

/** The player's game for a name and its password, in a course or the one played last. Nobody is signed in by that. */
export async function askLogin(server: string, { language, ...credentials }: Credentials): Promise<UserRecord> {
  try {
    return firstOf(await ask({ server, language }, 'get-user-with-login', credentials))
  } catch (error) {
    if (pauseAfter(error)) throw error
    throw new Error(error instanceof Refusal && error.status === 401 ? 'Incorrect login details.' : 'Unable to login.')
  }
}

/** Logs in by user name. The record names the account's e-mail, with which the player is signed in then. */
export async function submitLogin(server: string, credentials: Credentials): Promise<UserRecord> {
  const row = await askLogin(server, credentials)
  if (row.email) {
    await signInWithEmail(server, row.email, credentials.password).catch(error => {
      throw pauseAfter(error) ? error : new Error('Unable to login.')
    })
  }
  return row
}

/** The seconds for which the server takes no more tries, if that is why it refused. */
export const pauseAfter = (error: unknown): number | undefined => (error as { seconds?: number } | undefined)?.seconds

/** The signed-in account's game in a course, or the one played last when no course is named. */
export async function getUserData(
  server: string,
  language?: string,
  isSwitchingLanguages?: 'isSwitchingLanguages' | null,
  isLogginIn?: 'isLogginIn',
) {
  return firstOf(await ask({ server, language }, 'get-user-data', { isSwitchingLanguages, isLogginIn }, { token: true }))
}

/** Logs in by e-mail. */
export const signIn = (server: string, email: string, password: string): Promise<UserRecord> =>
  keepingAccount(async () => {
    await signInWithEmail(server, email, password)
    return getUserData(server, undefined, null, 'isLogginIn')
  })
