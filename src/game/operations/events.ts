import { getMonthlyEvent, getWeeklyEvent } from '../../requests/calendar'
import { type CorrectTotals, type MonthlyAmount, sendCurrentCorrect, updateLeaderBoard } from '../../requests/events'
import { getTrainingRewards } from '../../rules/battles/trainingRewards'
import { DAY, now, STILL_COUNTS } from '../../rules/clock'
import { isOnRoad } from '../../rules/course/grades'
import { lookUp } from '../../rules/lookUp'
import { type Counter, deedsOfMonth, type MonthlyDeed, monthlyCounters, weeklyCounters } from '../../rules/rewards/counters'
import { CORRECT_ANSWERS } from '../../rules/rewards/questNumbers'
import type { Game } from '../game'
import { CancelNotification, ScheduleNotification } from '../reminders'

/** The screen comes first. */
const BEFORE_ASKING = 300
/** What the next shared profile pays. */
const COINS_FOR_SHARING = 30

const pause = (game: Game): Promise<void> => new Promise(resolve => game.after(BEFORE_ASKING, resolve))

/** Counts for the weekly event. With `best` the amount is a rank, of which the best one stays. */
export function setWeeklyAchievement(game: Game, key: Counter, amount: number, best = false): void {
  const { weeklyEventsAchievements } = game.state
  const current = lookUp(weeklyEventsAchievements, key)
  if (current === undefined) return
  const rank = current === 0 ? amount : Math.min(current, amount)
  game.write({ weeklyEventsAchievements: { ...weeklyEventsAchievements, [key]: best ? rank : current + amount } })
}

/** Counts a deed for the monthly event, if it is what the running one is about. */
export function setMonthlyEventAmount(game: Game, deed: MonthlyDeed, amount: number): void {
  const { monthlyEvent, monthlyEventsAchievements } = game.state
  const { type } = monthlyEvent
  if (!amount || !type || !lookUp<readonly MonthlyDeed[]>(deedsOfMonth, type)?.includes(deed)) return
  game.write({ monthlyEventsAchievements: { ...monthlyEventsAchievements, [type]: (monthlyEventsAchievements[type] ?? 0) + amount } })
}

/** Begins a new week once the old one has ended, and fetches the defences in any case. */
export async function fetchWeeklyEvent(game: Game): Promise<true> {
  const time = now()
  const isOver = game.state.weeklyEventsReset <= time
  await pause(game)
  const week = isOver ? await game.reply(getWeeklyEvent(game.state)).catch(() => undefined) : undefined
  // A week that has begun already keeps its flags.
  if (week?.weeklyEventsReset && week.weeklyEventsReset > game.state.weeklyEventsReset) beginWeek(game, week, time)
  const { weeklyEvent } = game.state
  const isKnown = !isOver || week !== undefined
  game.getArenaDefenses(isKnown && weeklyEvent !== '' && weeklyEvent.type === 'evenArena')
  return true
}

function beginWeek(game: Game, week: Awaited<ReturnType<typeof getWeeklyEvent>>, time: number): void {
  const { weeklyEvent, weeklyEventsReset = 0 } = week
  const { weeklyEventNotifications, previousWeeklyEventRewardCollected, achievements, grade } = game.state
  const isFirst = game.state.weeklyEventsReset === 0
  // Whoever was away for weeks may come back to an event of the same type, but not to the same event.
  if (weeklyEventsReset > game.state.weeklyEventsReset + 7 * DAY) game.update({ clearedWeeklyEvent: false })
  if (weeklyEvent) game.clearPreviousWeeklyValues(weeklyEvent.type)
  if (weeklyEventNotifications) {
    CancelNotification('weeklyEvents')
    ScheduleNotification(weeklyEventsReset, 'weeklyEvents', game.state.language)
  }
  game.update({
    ...week,
    previousWeeklyEventRewardCollected: weeklyEventsReset < time && previousWeeklyEventRewardCollected,
    animateMonthlyEvents: true,
    showTrainingBadge: true,
    animateComments: true,
    animateTournaments: true,
    trainingRewards: getTrainingRewards(),
    trainingWeeklyCorrect: 0,
    collectedBossesAllAttacks: false,
    classWeeklyCollected: false,
    // Newcomers have had no part in the last Class Cup.
    classRoyaleCollected: isFirst,
    canShareProfile: COINS_FOR_SHARING,
    showRateApp: !achievements.ratedApp && isOnRoad(grade),
  })
  game.saveGame()
}

/** Begins a new month once the old one has ended. */
export async function fetchMonthlyEvent(game: Game): Promise<void> {
  const time = now()
  const isOver = game.state.monthlyEventsReset <= time
  await pause(game)
  if (!isOver) return
  const month = await game.reply(getMonthlyEvent(game.state)).catch(() => undefined)
  const { monthlyEvent, monthlyEventsReset = 0 } = month ?? {}
  if (!month || !monthlyEvent?.type || monthlyEventsReset < time || monthlyEventsReset <= game.state.monthlyEventsReset) return
  game.update(month)
  game.clearPreviousMonthlyValues(monthlyEvent.type)
}

/** The counters begin anew when the type of the event changes. */
export function clearPreviousWeeklyValues(game: Game, type: string): void {
  if (game.state.clearedWeeklyEvent === type) return
  game.update({ clearedWeeklyEvent: type, weeklyEventsAchievements: weeklyCounters(), submittedTotalCorrect: 0 })
}

export function clearPreviousMonthlyValues(game: Game, type: string): void {
  if (game.state.clearedMonthlyEvent === type) return
  game.update({ clearedMonthlyEvent: type, monthlyEventsAchievements: monthlyCounters(), submittedTotalCorrectMonthly: 0 })
  game.saveGame()
}

/** The time of the period that a total belongs to, as long as it counts. */
const timeOf = (end: number): number | undefined => (now() <= end ? now() : now() <= end + STILL_COUNTS ? end : undefined)

/** The correct answers of the day and the week, for the weekly event and for the class. Nothing if all of them are known. */
function newTotals(game: Game, force: boolean): CorrectTotals | undefined {
  const { state } = game
  const time = timeOf(state.nextDay)
  // On the first day of a week that hasn't begun here yet, last week's answers would count for it.
  if (time === undefined || (game.isPeriodOver('week') && !game.isPeriodOver('day'))) return undefined
  const { questionsAnsweredCorrectly: correct = 0, questionsAnsweredIncorrectly: incorrect = 0 } = state.weeklyEventsAchievements
  const isCounting = state.weeklyEvent !== '' && state.weeklyEvent.type === 'totalCorrect'
  const shouldDoWeekly = isCounting && correct > 0 && state.submittedTotalCorrect < correct
  const dailyTotal = state.dailyQuests.find(({ id }) => id === CORRECT_ANSWERS)?.completed ?? 0
  const shouldDoClass = force || correct !== state.classWeeklyTotalUploaded || dailyTotal !== state.classDailyTotalUploaded
  if (!shouldDoWeekly && !shouldDoClass) return undefined

  const { dailyIsA, weeklyIsA, username, class: className, curBeast: beast } = state
  const totals = { shouldDoWeekly, correct, incorrect, time, shouldDoClass, dailyIsA, weeklyIsA, dailyTotal, weeklyTotal: correct }
  return { ...totals, username, className, beast }
}

/** What counts in the running monthly event, if it has grown. */
function newAmount({ state }: Game): MonthlyAmount | undefined {
  const { monthlyEvent, monthlyEventsAchievements, submittedTotalCorrectMonthly, monthlyEventsReset, username } = state
  const time = timeOf((monthlyEventsReset || Infinity) - 1)
  const { type } = monthlyEvent
  const amount = type ? (lookUp(monthlyEventsAchievements, type) ?? 0) : 0
  return type && time && amount > 0 && submittedTotalCorrectMonthly < amount ? { amount, type, username, time } : undefined
}

/** Sends the totals of the day and the week when they have changed. */
export const shouldSubmitTotalCorrect = async (game: Game, force = false): Promise<void> => {
  const totals = newTotals(game, force)
  if (totals) await recorded(game, totals, sendCurrentCorrect(game.state, totals))
}

async function recorded(game: Game, { correct }: CorrectTotals, answer: ReturnType<typeof sendCurrentCorrect>): Promise<void> {
  const { weeklyEventsReset } = game.state
  const totals = await game.reply(answer).catch(() => undefined)
  // A new week may have begun meanwhile, with totals of its own.
  if (!totals || game.state.weeklyEventsReset !== weeklyEventsReset) return
  game.update({
    submittedTotalCorrect: correct,
    classWeeklyTotalUploaded: totals.weeklyTotal,
    classDailyTotalUploaded: totals.dailyTotal,
  })
}

/** Sends what counts in the running monthly event when it has grown. */
export async function shouldSubmitMonthlyAmount(game: Game): Promise<void> {
  const amount = newAmount(game)
  if (amount) await ranked(game, amount, updateLeaderBoard(game.state, amount))
}

async function ranked(game: Game, { type, amount }: MonthlyAmount, answer: Promise<unknown>): Promise<void> {
  const sent = await game.reply(answer).catch(() => false)
  // A new month may have begun meanwhile, with counters of its own.
  if (sent && game.state.monthlyEvent.type === type) game.update({ submittedTotalCorrectMonthly: amount })
}

/**
 * Sends what was answered for the day, the week and the month, in one request: after each battle, and when the game leaves the screen
 * and may never come back.
 */
export async function submitAnswers(game: Game, isLeaving = false): Promise<void> {
  if (!game.state.username) return
  const amount = newAmount(game)
  const totals = newTotals(game, amount !== undefined)
  if (!totals) return
  const answer = sendCurrentCorrect(game.state, totals, amount, isLeaving)
  await Promise.all([
    recorded(game, totals, answer),
    amount &&
      ranked(
        game,
        amount,
        answer.then(({ isRanked }) => isRanked),
      ),
  ])
}
