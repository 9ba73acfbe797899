import { alert } from '../kit/frames/alerts'
import type { UserRecord } from '../requests/savedGames'
import { parseJson } from '../rules/json'
import { isPlaying } from '../state/isPlaying'
import { isAnswerMissing, isComparable, markOf } from '../state/playedMark'
import type { State } from '../state/state'
import type { Game } from './game'
import { markedBy, readCopy } from './storedCopy'

/** Since this device and the server last agreed on a game, the player has done something here. */
export const hasNews = (here: State): boolean => markOf(here) !== here.agreed

/**
 * Which game goes on when the server holds a newer copy than the one that both last agreed on. Nobody who has played on one device only is
 * asked, and nothing that was played is given up unasked.
 */
function whichGoesOn(here: State, there: Partial<State> & { currentDate?: number }): 'here' | 'there' | 'asked' {
  // An answer was lost on its way: the server holds this device's own, older game.
  if (here.unansweredUploads.includes(Number(there.currentDate ?? -1))) return 'here'
  // On the other device nothing was played since.
  if (here.agreed !== undefined && markOf({ ...here, ...there }) === here.agreed) return 'here'
  // The other device had this game, and went on with it.
  if (there.goesOnFrom?.includes(markOf(here))) return 'there'
  // The server had to take back an older copy of its database, and a device that hadn't been played on for long was the first to come back.
  if (Number(there.lastDataUpload) < here.lastOwnUpload) return 'asked'
  // Former versions didn't note what they had agreed on, or counted other things: there a player may miss what the other game has less of.
  const isMissed = isComparable(here.agreed) ? hasNews(here) : here.xp > Number(there.xp) || isAnswerMissing(here, there)
  return isMissed ? 'asked' : 'there'
}

/** Tells whether the newer game in this row of the server goes on. If not, this one goes on from it: no device need ask again. */
export async function isOtherWanted(game: Game, row: UserRecord): Promise<boolean> {
  await untilPlayed(game)
  const there = (parseJson(row.stored_data) ?? {}) as Partial<State>
  const next = whichGoesOn(game.state, there)
  if (next === 'there' || (next === 'asked' && (await game.reply(takesOther(game.state, readCopy(row)))))) return true
  game.write({ lastDataUpload: Number(row.upload_date), ...markedBy(markOf({ ...game.state, ...there }), game.state) })
  return false
}

/** Nobody is torn out of a fight, an exam or a race. */
export const untilPlayed = (game: Game): Promise<void> =>
  new Promise(resolve => {
    if (!isPlaying(game.state)) return resolve()
    const stop = game.own(
      game.watch(() => {
        if (isPlaying(game.state)) return
        stop()
        resolve()
      }),
    )
  })

/** Asks with which game the player wants to go on. */
const takesOther = (here: State, there: Partial<State>): Promise<boolean> =>
  new Promise(choose => {
    const tell = ({ xp = 0, coins = 0 }: Partial<State>) => `${xp} XP and ${coins} coins`
    alert(
      'Which game do you want to go on with?',
      `You have played on another device too. This one has ${tell(here)}, the other one ${tell(there)}.`,
      [
        { text: 'The other one', onPress: () => choose(true) },
        { text: 'This one', onPress: () => choose(false) },
      ],
    )
  })
