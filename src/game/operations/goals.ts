/*
 * Carries a goal from bet to payout, all of it through the one `goal` record in the state.
 * Starting it fixes its end and schedules a reminder, right answers then raise `completed`, and
 * collecting empties the record and pays. As an empty record is no goal, only one can run at a
 * time.
 */
import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { getRandomInt } from '../../rules/chance'
import { now } from '../../rules/clock'
import { betOf, isGoal, prizeOf, reminderOf } from '../../rules/rewards/goals'
import type { GoalRecord, GoalTemplate } from '../../rules/rewards/questRecords'
import { numberWithCommas } from '../../rules/texts/numberTexts'
import type { Game } from '../game'
import { CancelNotification, ScheduleNotification } from '../reminders'

/** Starts a goal and takes the bet on it; a campaign goal costs nothing. Gives false when there are too few coins. */
export function setGoal(game: Game, template: GoalTemplate, type: GoalRecord['type'] = 'normal'): boolean {
  const { goal, coins, goalHistory, language } = game.state
  // A running goal is kept and nothing is charged, yet the answer is true: false stands only for
  // too few coins.
  if (isGoal(goal)) return true
  const stake = type === 'campaign' ? 0 : template.bet.amount
  if (stake > coins) return false
  const until = now() + template.timeNeeded
  game.update({
    goal: { ...template, completed: 0, until, type },
    coins: coins - stake,
    goalHistory: { ...goalHistory, randomIndex: getRandomInt(0, 4) },
  })
  game.saveGame()
  const { before, timeLeft } = reminderOf(template)
  CancelNotification('goal')
  ScheduleNotification(until - before, 'goal', language, { timeLeft, language, amountNeeded: numberWithCommas(template.amountNeeded) })
  game.offerReminders()
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
  return true
}

/** Counts right answers towards the goal, up to its end. */
export function advanceGoal(game: Game, count: number): void {
  const { goal } = game.state
  // Written as a negation so that a goal without a valid end stops counting too.
  if (!isGoal(goal) || !(goal.until > now()) || goal.completed >= goal.amountNeeded) return
  // Capped, so with 95 of 100 done, 10 more answers give 100.
  const completed = Math.min(goal.completed + count, goal.amountNeeded)
  if (completed === goal.amountNeeded) CancelNotification('goal')
  game.write({ goal: { ...goal, completed } })
}

/** Pays a reached goal, once. */
export function collectGoal(game: Game): void {
  const { goal, goalHistory } = game.state
  // The time isn't checked, so a goal reached before its end can still be collected later.
  if (!isGoal(goal) || goal.completed < goal.amountNeeded) return
  const prize = prizeOf(goal)
  const { finished, totalCoins, totalCorrect, campaign = 0 } = goalHistory
  // The goal is emptied before the reward is given, so a second call finds none and pays nothing.
  game.update({
    goal: {},
    goalHistory: {
      ...goalHistory,
      finished: finished + 1,
      totalCoins: totalCoins + prize,
      totalCorrect: totalCorrect + goal.amountNeeded,
      ...(goal.type === 'campaign' && { campaign: campaign + 1 }),
    },
  })
  game.setMonthlyEventAmount('goalCorrect', goal.amountNeeded)
  game.setRewards({ type: betOf(goal).type, amount: prize })
  game.addToAnalytics('goalsCompleted')
}
