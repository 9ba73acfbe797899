import { now } from '../rules/clock'
import { collectionDateOf, runningPrize } from '../rules/rewards/countdownPrizes'
import type { Game } from './game'
import { fullUntil } from './operations/beastCare'
import { ScheduleNotification } from './reminders'

/** What began by a device's clock that was ahead would wait for that date: nothing lasts longer than if it began now. */
export function shortenWaits(game: Game): void {
  const { foodTimer, currentShop, countdownPrizesObj, language } = game.state
  if (foodTimer > fullUntil()) game.update({ foodTimer: fullUntil() })
  if (currentShop.timeStarted > now()) game.update({ currentShop: { ...currentShop, timeStarted: now() } })
  const prize = runningPrize(countdownPrizesObj)
  if (!prize || prize.collectionDate <= collectionDateOf(prize)) return
  const collectionDate = collectionDateOf(prize)
  game.update({ countdownPrizesObj: { ...countdownPrizesObj, [prize.id]: { ...prize, collectionDate } } })
  ScheduleNotification(collectionDate, 'countdownReward', language, prize)
}
