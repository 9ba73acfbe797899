import { alert } from '../../kit/frames/alerts'
import { Refusal } from '../../requests/ask'
import { getUserData, type UserRecord } from '../../requests/savedGames'
import type { Game } from '../game'
import { currentAccount } from '../signIn'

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
  const goOn = async (row: UserRecord) => {
    if (!(await game.takeOver(row))) return again()
    game.sealed = false
    game.saveGame()
    game.calculateWordData(game.state)
  }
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
