import { keepingAccount, signInWithEmail } from '../../platform/identity'
import { pauseAfter } from '../../requests/ask'
import { askLogin, type Credentials, getUserData, type UserRecord } from '../../requests/savedGames'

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

/** Logs in by e-mail. */
export const signIn = (server: string, email: string, password: string): Promise<UserRecord> =>
  keepingAccount(server, async () => {
    await signInWithEmail(server, email, password)
    return getUserData(server, undefined, null, 'isLogginIn')
  })
