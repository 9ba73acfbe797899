import { alert } from '../../kit/frames/alerts'
import { isRefused, Refusal } from '../../requests/ask'
import { getUserData, type UserRecord } from '../../requests/savedGames'
import type { Game } from '../game'
import { comeBack, currentAccount, signOut } from '../signIn'

/**
 * There is a game on this device, but it can't be read. Its account is still signed in: what the server keeps goes on here.
 * Without such a copy the player begins anew, under the old name if that is wanted. A game that wasn't put aside may be
 * readable another time: only who chooses so loses it.
 */
export async function recoverGame(game: Game, isPutAside = false): Promise<void> {
  const account = await game.reply(currentAccount()).catch(() => undefined)
  const begin = () => {
    game.sealed = false
    game.update({ unansweredPlayer: account?.displayName })
    game.setScreen('startScreen')
  }
  const again = () => void game.recoverGame(isPutAside)
  const notNow = { text: 'Not now', onPress: isPutAside ? begin : () => void game.loadGame() }
  const tell = (message: string, ...buttons: Parameters<typeof alert>[2] & {}) =>
    alert('Your game on this device can’t be read.', message, buttons)
  const goOn = async (row: UserRecord) => (await goOnWith(game, row)) || again()
  try {
    const row = account && (await game.reply(getUserData(game.state.server)))
    if (!row?.stored_data) throw new Refusal(404)
    const date = new Date(Number(row.upload_date)).toLocaleString()
    tell(`The server has a copy from ${date}.`, notNow, { text: 'Go on with it', onPress: () => void goOn(row) })
  } catch (error) {
    if (error instanceof Refusal) tell('The server has no copy of it.', { text: 'Begin anew', onPress: begin })
    else if ((error as { code?: string }).code === 'auth/user-token-expired') {
      tell('Log in to get the copy on the server.', { text: 'Log In', onPress: begin })
    } else tell('Connect to the internet to get the copy on the server.', notNow, { text: 'Try again', onPress: again })
  }
}

async function goOnWith(game: Game, row: UserRecord): Promise<boolean> {
  if (!(await game.takeOver(row))) return false
  game.sealed = false
  game.saveGame()
  game.calculateWordData(game.state)
  return true
}

/**
 * There is no game on this device. Where the browser has cleared it away, the server may still know who plays here: the copy that it keeps
 * goes on then. Tells whether the player is taken care of.
 */
export async function bringBack(game: Game): Promise<boolean> {
  const { server } = game.state
  try {
    const account = await game.reply(comeBack(server))
    if (!account) {
      await signOut(server)
      return false
    }
    // A player who was never uploaded begins anew, and may have the old name.
    game.update({ unansweredPlayer: account.displayName })
  } catch {
    return false
  }
  try {
    const row = await game.reply(getUserData(server))
    if (!row.stored_data) return false
    if (await goOnWith(game, row)) return true
  } catch (error) {
    if (error instanceof Refusal && error.status === 403) game.setUserBanned(true)
    if (isRefused(error)) return game.state.banned
  }
  alert('Connect to the internet to get the copy on the server.', undefined, [{ text: 'Try again', onPress: () => void game.loadGame() }])
  return true
}
