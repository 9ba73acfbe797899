import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { isFinal } from '../../requests/ask'
import { sendResult } from '../../requests/fightResults'
import type { FightResult } from '../../rules/battles/battleRecords'
import { now, SECOND } from '../../rules/clock'
import type { Game } from '../game'

const GOOD_EXAM = 80

/** Keeps the result of a fight in the saved game until the server has answered. */
export function keepResult(game: Game, result: FightResult): void {
  game.update({ unsentResults: [...game.state.unsentResults.filter(({ id }) => id !== result.id), result] })
  game.saveAtOnce()
}

/** Hands a result in. Without an answer it is sent again later. Tells whether this was the first answer: that one counts. */
export async function handIn(game: Game, result: FightResult): Promise<boolean> {
  game.keepResult(result)
  try {
    await game.reply(sendResult(game.state, result))
  } catch (error) {
    if (isFinal(error)) game.forgetResult(result.id)
    throw error
  }
  if (!game.forgetResult(result.id)) return false
  if (result.request === 'update-exam') rewardExam(game, result.fields as [percentage: string])
  return true
}

/** Tells whether it was still kept. */
export function forgetResult(game: Game, id: string): boolean {
  const { unsentResults } = game.state
  const left = unsentResults.filter(result => result.id !== id)
  if (left.length === unsentResults.length) return false
  game.update({ unsentResults: left })
  game.saveAtOnce()
  return true
}

/** Sends what an earlier failure, or the end of the game, has left unanswered. */
export async function sendResults(game: Game): Promise<void> {
  for (const result of game.state.unsentResults) {
    // It may have been sent from elsewhere meanwhile.
    if (!game.state.unsentResults.some(({ id }) => id === result.id)) continue
    if (result.until && result.until < now()) game.forgetResult(result.id)
    else if (
      !(await game.handIn(result).then(
        () => true,
        error => isFinal(error) && giveBack(game, result),
      ))
    )
      return
  }
}

/** What an attack has cost that the server doesn't take. */
function giveBack(game: Game, { opens }: FightResult): true {
  if (opens?.spent) game.returnArenaAttack(opens.spent)
  return true
}

function rewardExam(game: Game, [percentage]: [string]): void {
  game.addXPoints(1)
  game.setShowAwardsModal('1 Point', SECOND)
  game.setAchievements('examsCompleted')
  const play = Number(percentage) >= GOOD_EXAM ? soundPlayer.playFinishedExam : soundPlayer.playPoint
  play(null, game.remote.value.globalVolume)
}
