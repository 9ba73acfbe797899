/*
 * Plays goals through on a test game: the bet and the reminder at the start, the refusal of a bet
 * that can't be paid or comes twice, and the payout at the end. The reminder module is mocked, so
 * what would be scheduled or cancelled is read from the mock's calls.
 */
import { testGame } from '../../app/testGame'
import { DAY, HOUR, MINUTE, now } from '../../rules/clock'
import { campaignGoals, goals } from '../../rules/rewards/goals'
import { CancelNotification, ScheduleNotification } from '../reminders'

jest.mock('../reminders')

/**
 * Amount and time are both needed to pick a goal: 500 answers are asked for within a day as well
 * as within four hours.
 */
const goalOf = (needed: number, time: number) => goals.flat().find(goal => goal.amountNeeded === needed && goal.timeNeeded === time)!

it.each([
  { goal: goalOf(1_000, 7 * DAY), coins: 100, before: 12 * HOUR, timeLeft: '12 hours' },
  { goal: goalOf(500, DAY), coins: 65, before: HOUR, timeLeft: '1 hour' },
  { goal: goalOf(500, 4 * HOUR), coins: 80, before: 30 * MINUTE, timeLeft: '30 minutes' },
  { goal: goalOf(300, HOUR), coins: 50, before: 10 * MINUTE, timeLeft: '10 minutes' },
])('takes the last $coins coins for "$goal.name" and reminds of it', ({ goal, coins, before, timeLeft }) => {
  const game = testGame({ coins, language: 'Spanish' })
  expect(game.setGoal(goal)).toBe(true)
  // Equals the stored end only because the test clock stands still between setGoal and this line.
  const until = now() + goal.timeNeeded
  expect(game.state).toMatchObject({ coins: 0, goal: { name: goal.name, completed: 0, until, type: 'normal' } })
  const amountNeeded = goal.amountNeeded === 1_000 ? '1,000' : String(goal.amountNeeded)
  expect(ScheduleNotification).toHaveBeenLastCalledWith(until - before, 'goal', 'Spanish', { timeLeft, amountNeeded, language: 'Spanish' })
})

it('takes no bet that the player can not pay, and none twice', () => {
  const game = testGame({ coins: 99 })
  expect(game.setGoal(goalOf(1_000, 7 * DAY))).toBe(false)
  expect(game.state).toMatchObject({ coins: 99, goal: {} })
  game.setGoal(goalOf(300, HOUR))
  game.setGoal(goalOf(300, HOUR))
  // The refused bet left 99 coins. The first bet of 50 leaves 49, and the second call finds a goal
  // running and takes nothing.
  expect(game.state.coins).toBe(49)
})

it('pays a reached goal once, also after its time', () => {
  const game = testGame({ coins: 0 })
  game.setGoal(campaignGoals[0]!, 'campaign')
  game.collectGoal()
  expect(game.state).toMatchObject({ coins: 0, goal: { completed: 0 } })
  game.addToArrayOfLoaded(Array(150).fill('right'))
  expect(CancelNotification).toHaveBeenLastCalledWith('goal')
  // The end only stops the counting: collectGoal looks at the answers reached, not at the time.
  jest.advanceTimersByTime(2 * DAY)
  game.collectGoal()
  game.collectGoal()
  // Of the 150 answers only the 100 that the goal needs are counted, and the 40 coins come once
  // although it is collected twice.
  const goalHistory = { finished: 1, totalCoins: 40, totalCorrect: 100, campaign: 1 }
  expect(game.state).toMatchObject({ coins: 40, goal: {}, goalHistory })
})
