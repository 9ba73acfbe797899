import { alert } from '../../kit/frames/alerts'
import { signInWithEmail } from '../../platform/identity'
import { Refusal } from '../../requests/ask'
import { askLogin, sendNewPlayer } from '../../requests/savedGames'
import { parseJson } from '../../rules/json'
import type { State } from '../../state/state'
import type { Game } from '../game'
import { newPlayer } from '../newPlayer'
import { signInAnonymously } from '../signIn'
import { isOwnCopy } from '../storedCopy'

/**
 * With a new password, set on another device or by mail, the session of this one is over. Tells whether `error` says so; the
 * main menu then asks for the password, or with `now` a window opens at once.
 */
export function isSessionOver(game: Game, error: unknown, now = false): boolean {
  if ((error as { code?: string } | undefined)?.code !== 'auth/user-token-expired' || !game.state.accountCreated) return false
  game.update({ sessionEnded: true })
  if (now) game.showModal('signInAgain')
  return true
}

/** Without a password nobody can sign in anew, so the server has to know nothing of the player, or nothing of the game. */
const isForgotten = ({ accountCreated }: State, error: unknown): boolean =>
  !accountCreated && ((error as { code?: string }).code === 'auth/user-token-expired' || (error instanceof Refusal && error.status === 403))

/**
 * A server that had to take back an older copy of its database has forgotten who joined since. The game makes its player anew there, and
 * brings itself along.
 */
export async function joinAgain(game: Game, error: unknown): Promise<void> {
  if (!game.state.username || game.hasJoinedAgain || !isForgotten(game.state, error)) return
  game.hasJoinedAgain = true
  try {
    const { server, username } = game.state
    await game.reply(signInAnonymously(server, username))
    if (await game.reply(sendNewPlayer(game.state, newPlayer(game.state, username)))) await game.updateBackEndData(true)
  } catch {
    // The next upload tries it again.
    game.hasJoinedAgain = false
  }
}

/** Signs in with the new password and goes on with this game. Throws when the password is refused. */
export async function signInAgain(game: Game, password: string): Promise<void> {
  const { server, username, language } = game.state
  const row = await game.reply(askLogin(server, { username: username.toLowerCase(), password, language }))
  const isNewer = row.language === language && Number(row.upload_date) > game.state.lastDataUpload && !isOwnCopy(game.state, row)
  const other = isNewer && (parseJson(row.stored_data) as Partial<State> | undefined)
  // Until the player has chosen, nothing is signed in that could replace one game by the other.
  const takesOther = other && (await new Promise<boolean>(choose => ask(game.state, other, choose)))
  await game.reply(signInWithEmail(server, row.email ?? '', password))
  game.update({ sessionEnded: false })
  if (takesOther) await game.syncApp(Number(row.upload_date), row)
  else await game.updateBackEndData(true, false, 'loggingIn')
}

function ask(here: State, there: Partial<State>, choose: (takesOther: boolean) => void): void {
  const tell = ({ xp = 0, coins = 0 }: Partial<State>) => `${xp} XP and ${coins} coins`
  alert(
    'Which game do you want to go on with?',
    `You have played on another device too. This one has ${tell(here)}, the other one ${tell(there)}.`,
    [
      { text: 'The other one', onPress: () => choose(true) },
      { text: 'This one', onPress: () => choose(false) },
    ],
  )
}
