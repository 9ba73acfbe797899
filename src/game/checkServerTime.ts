import { alert } from '../kit/frames/alerts'
import { getServerTime } from '../requests/serverTime'
import type { Game } from './game'

const told = new WeakSet<Game>()

/** For what the game asks by itself, at every return to the menu: the player hears once that something is wrong, until it is right again. */
export async function checkServerTime(game: Game): Promise<number> {
  const isTold = told.has(game)
  told.add(game)
  const time = await game.reply(getServerTime(true)).catch((error: Error) => {
    if (!isTold) game.whenFree(() => alert(error.message))
    throw error
  })
  told.delete(game)
  return time
}
