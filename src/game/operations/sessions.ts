import { alert } from '../../kit/frames/alerts'
import { signInAnonymously as signInAsNobody, signInWithEmail } from '../../platform/identity'
import { Refusal } from '../../requests/ask'
import { doesUserExist } from '../../requests/players'
import { askLogin, sendNewPlayer } from '../../requests/savedGames'
import type { Game } from '../game'
import { newPlayer } from '../newPlayer'
import { isOtherWanted } from '../otherGame'
import { signInAnonymously } from '../signIn'

const codeOf = (error: unknown) => (error as { code?: string } | undefined)?.code

/**
 * With a new password, set on another device or by mail, the session of this one is over. Tells whether `error` says so; the
 * main menu then asks for the password, or with `now` a window opens at once.
 */
export function isSessionOver(game: Game, error: unknown, now = false): boolean {
  if (codeOf(error) === 'auth/user-disabled') {
    // The player was deleted elsewhere. No password leads back, and the game stays here until it is deleted too.
    game.update({ accountCreated: false })
    return true
  }
  if (codeOf(error) !== 'auth/user-token-expired' || !game.state.accountCreated) return false
  game.update({ sessionEnded: true })
  if (now) game.showModal('signInAgain')
  return true
}

/** The server knows nothing of the account, or nothing of its player. */
const isUnknown = (error: unknown): boolean =>
  codeOf(error) === 'auth/user-token-expired' || (error instanceof Refusal && error.status === 403)

/**
 * A server that had to take back an older copy of its database has forgotten who joined since. The game makes its player anew there, and
 * brings itself along.
 */
export async function joinAgain(game: Game, error: unknown): Promise<void> {
  const { server, username, accountCreated } = game.state
  if (!username || game.hasJoinedAgain || !isUnknown(error)) return
  game.hasJoinedAgain = true
  try {
    // Whoever has a password signs in anew with it, as long as there is somebody whom it belongs to.
    if (accountCreated && (await game.reply(doesUserExist(game.state, username)))) {
      game.hasJoinedAgain = false
      return
    }
    if (accountCreated) await game.reply(signInAsNobody(server))
    await game.reply(signInAnonymously(server, username))
    await joinAs(game, username)
    if (accountCreated) forgetPassword(game)
    await game.updateBackEndData(true)
  } catch {
    // The next upload tries it again.
    game.hasJoinedAgain = false
  }
}

/** The password has gone with the account: the game asks for one as it does newcomers. */
function forgetPassword(game: Game): void {
  game.update({ accountCreated: false, sessionEnded: false })
  if (game.state.isModalVisible && game.state.whichModal === 'signInAgain') game.hideModal()
}

const LONGEST_NAME = 19
const MOST_NAMES = 6

/** Somebody else may have taken the name meanwhile: then the next free one has to do. */
async function joinAs(game: Game, name: string, number = 1): Promise<void> {
  const username = number === 1 ? name : `${name.slice(0, LONGEST_NAME - 1)}${number}`
  try {
    if (!(await game.reply(sendNewPlayer(game.state, newPlayer(game.state, username))))) throw new Error('No answer of the server')
  } catch (error) {
    if (!(error instanceof Refusal) || error.status !== 401 || number === MOST_NAMES) throw error
    return joinAs(game, name, number + 1)
  }
  if (username === name) return
  game.update({ username })
  alert('Username taken.', `You are ${username} now.`)
  await game.reply(signInAnonymously(game.state.server, username)).catch(() => {})
}

/** Signs in with the new password and goes on with this game. Throws when the password is refused. */
export async function signInAgain(game: Game, password: string): Promise<void> {
  const { server, username, language } = game.state
  const row = await game.reply(askLogin(server, { username: username.toLowerCase(), password, language }))
  const isNewer = row.language === language && Number(row.upload_date) > game.state.lastDataUpload
  // Until the player has chosen, nothing is signed in that could replace one game by the other.
  const isOther = isNewer && (await isOtherWanted(game, row))
  await game.reply(signInWithEmail(server, row.email ?? '', password))
  game.update({ sessionEnded: false })
  if (isOther) await game.syncApp(Number(row.upload_date), row)
  else await game.updateBackEndData(true, false, 'loggingIn')
}
