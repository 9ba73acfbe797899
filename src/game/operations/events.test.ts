/*
 * Checks how weekly and monthly events begin, count and get submitted, on a fake clock that starts
 * at `today`. The games are real ones with saving and the arena defences stubbed, and the server
 * is a table of answers by request name. Much of it is about timing: an answer may come late,
 * twice, or not at all, and must then touch neither the counters nor the marks of a newer period.
 * The marks of what was submitted decide whether the next call sends anything, so several tests
 * submit repeatedly and compare the full list of requests.
 */
import { testGame } from '../../app/testGame'
import { DAY, now } from '../../rules/clock'
import type { MonthlyEvent, WeeklyEvent } from '../../rules/contests/rankingRecords'
import type { Counter } from '../../rules/rewards/counters'
import type { State } from '../../state/state'
import { CancelNotification, ScheduleNotification } from '../reminders'

jest.mock('../reminders', () => ({ CancelNotification: jest.fn(), ScheduleNotification: jest.fn() }))
jest.mock('../../platform/identity', () => ({ getToken: async () => 'token' }))
// The calls of the mocks are read as a list of what was sent, so those of an earlier test would be
// counted here as well.
beforeEach(() => jest.clearAllMocks())

const today = Date.UTC(2026, 0, 1)
/**
 * Challenges travel as a JSON string; the state holds them parsed, as
 * weeklyEventsAchievementsArray.
 */
const week = (type: string, end = today + DAY): WeeklyEvent => ({ type, date_cron_ends: end, challenges: '[{"key":"arenaAttacks"}]' })
const month = (type: string, end = today + DAY): MonthlyEvent => ({ type, end_time: end })

/**
 * The operations call these two through the game, so replacing them on the instance is enough:
 * nothing gets stored, and the calls for defences can be inspected.
 */
const play = (state?: Partial<State>, answers?: Record<string, unknown>) =>
  Object.assign(testGame({ username: 'Ann', ...state }, answers), { saveGame: jest.fn(async () => true), getArenaDefenses: jest.fn() })
const sent = () => jest.mocked(fetch).mock.calls.map(([address, init]) => ({ address, ...JSON.parse(String(init?.body)) }))

// A rank of 0 means that there is none yet, so 12 replaces it. After that the lower number wins:
// min(5, 12) and min(12, 5) both give 5.
it.each([
  { current: 0, rank: 12, kept: 12 },
  { current: 5, rank: 12, kept: 5 },
  { current: 12, rank: 5, kept: 5 },
])('of the ranks $current and $rank the week keeps $kept', ({ current, rank, kept }) => {
  const game = play({ weeklyEventsAchievements: { arenaTopRank: current, arenaAttacks: 1 } })
  game.setWeeklyAchievement('arenaTopRank', rank, true)
  game.setWeeklyAchievement('arenaAttacks', 2)
  // Every plain object inherits a constructor, so ordinary property access would find one and add
  // to it. lookUp has to give undefined here, and then nothing is written.
  game.setWeeklyAchievement('constructor' as Counter, 2)
  expect(game.state.weeklyEventsAchievements).toEqual({ arenaTopRank: kept, arenaAttacks: 3 })
})

// The first deed is one of those listed for this event type, and it is counted under the type, not
// under its own name. The other two leave every counter alone.
it('counts for the month only what its event is about', () => {
  const game = play({ monthlyEvent: month('brightwayBattles') })
  game.setAchievements('worstVocabBattlesWon')
  game.setAchievements('feedBeast')
  game.setAchievements('questionsAnsweredCorrectly', 4)
  expect(game.state.monthlyEventsAchievements).toMatchObject({ brightwayBattles: 1, timesFeedingBeast: 0, correctCup: 0 })
})

describe('a new week', () => {
  it('begins once, with new counters and flags', async () => {
    const game = play({ classWeeklyCollected: true, grade: 'L3' }, { 'get-weekly-event': [week('evenArena')] })
    // Both calls see that the old week is over and both ask. The first answer moves
    // weeklyEventsReset to today + DAY; the second brings the same end, which is no longer later
    // than the stored one, so it must not begin the week again.
    const both = [game.fetchWeeklyEvent(), game.fetchWeeklyEvent()]
    // This is the pause before asking. The async variant also lets the promises behind the timers
    // run, so the answers are in afterwards.
    await jest.advanceTimersByTimeAsync(300)
    expect(await both[0]).toBe(true)
    expect(game.state).toMatchObject({
      weeklyEventsReset: today + DAY,
      clearedWeeklyEvent: 'evenArena',
      classWeeklyCollected: false,
      canShareProfile: 30,
      showRateApp: true,
      weeklyEventsAchievementsArray: [{ key: 'arenaAttacks' }],
    })
    expect(game.state.weeklyEventsAchievements.examsCompleted).toBe(0)
    expect(CancelNotification).toHaveBeenCalledTimes(1)
    expect(ScheduleNotification).toHaveBeenCalledWith(today + DAY, 'weeklyEvents', 'Spanish')
    expect(game.getArenaDefenses).toHaveBeenCalledWith(true)
  })

  // The new week ends at today - 1. One week back, the stored end lies exactly 7 days earlier,
  // which is not more than 7 days, so the type still counts as cleared and the 7 stays. Four weeks
  // back the gap is 28 days, the mark is dropped and the counter returns to 0.
  it.each([
    { weeks: 1, kept: 7 },
    { weeks: 4, kept: 0 },
  ])('keeps $kept of what was counted for an event of the same type $weeks weeks ago', async ({ weeks, kept }) => {
    const weeklyEventsReset = today - 1 - weeks * 7 * DAY
    const state = { weeklyEventsReset, clearedWeeklyEvent: 'exams', weeklyEventsAchievements: { examsCompleted: 7 } } as const
    const game = play(state, { 'get-weekly-event': [week('exams', today - 1)] })
    // The flag survives because the fetched week ended before the fetch began. A week that is
    // still running would reset it to false.
    game.write({ previousWeeklyEventRewardCollected: true })
    game.fetchWeeklyEvent()
    await jest.advanceTimersByTimeAsync(300)
    expect(game.state.weeklyEventsAchievements.examsCompleted).toBe(kept)
    // The server was late: this week is over already.
    expect(game.state.previousWeeklyEventRewardCollected).toBe(true)
  })

  // While the old week runs the server isn't asked, so its evenArena still holds and the defences
  // are fetched with true. When the week is over and no answer comes, the running event is
  // unknown, and the stored evenArena must not count: false.
  it.each([
    { name: 'while the old one runs', weeklyEventsReset: today + 5000, answers: { 'get-weekly-event': [week('exams')] }, even: true },
    { name: 'without an answer', weeklyEventsReset: today - 1, answers: {}, even: false },
  ])('does not begin $name', async ({ weeklyEventsReset, answers, even }) => {
    const game = play({ weeklyEventsReset, weeklyEvent: week('evenArena'), classWeeklyCollected: true }, answers)
    game.fetchWeeklyEvent()
    await jest.advanceTimersByTimeAsync(300)
    expect(game.state).toMatchObject({ weeklyEventsReset, classWeeklyCollected: true })
    expect(jest.mocked(game.getArenaDefenses).mock.calls).toEqual([[even]])
  })
})

// An ended month is turned down before anything is written, so the 9 stays and monthlyEventsReset
// remains 0. That is why a non-zero `counted` goes with a reset of 0 below.
it.each([
  { name: 'a running month', end: today + DAY, counted: 0 },
  { name: 'a month that has ended too', end: today - 1, counted: 9 },
])('$name leaves $counted counted', async ({ end, counted }) => {
  const game = play({ monthlyEventsAchievements: { correctCup: 9 } }, { 'get-monthly-event': [month('correctCup', end)] })
  game.fetchMonthlyEvent()
  await jest.advanceTimersByTimeAsync(300)
  expect(game.state.monthlyEventsAchievements.correctCup).toBe(counted)
  expect(game.state.monthlyEventsReset).toBe(counted ? 0 : end)
})

describe('what is submitted', () => {
  const counters = (correct: number) => ({ questionsAnsweredCorrectly: correct, questionsAnsweredIncorrectly: 3 })

  it('are the totals, and what was sent counts as submitted', async () => {
    const state = { weeklyEvent: week('totalCorrect'), weeklyEventsAchievements: counters(40) }
    const game = play(state, { 'submit-total-correct': { weeklyTotal: 40, dailyTotal: 0 } })
    // The totals are taken when the call is made, so this request carries 40 although 5 more
    // answers follow before it is answered. Marking 45 as submitted would lose those 5; with 40
    // marked, the next call sends 45.
    const submission = game.shouldSubmitTotalCorrect()
    game.setWeeklyAchievement('questionsAnsweredCorrectly', 5)
    await submission
    expect(game.state).toMatchObject({ submittedTotalCorrect: 40, classWeeklyTotalUploaded: 40 })
    await game.shouldSubmitTotalCorrect()
    expect(sent()).toMatchObject([
      { shouldDoWeekly: true, shouldDoClass: true, correct: 40, incorrect: 3, weeklyTotal: 40 },
      { shouldDoWeekly: true, correct: 45 },
    ])
  })

  // The new week begins after 300 ms and the answer comes after 2000. By then weeklyEventsReset
  // has changed, so the 40 must not be marked in the new week.
  it('belongs to its own week, however late it is answered', async () => {
    const slowly = () => new Promise(resolve => setTimeout(resolve, 2000, { weeklyTotal: 40, dailyTotal: 0 }))
    const answers = { 'submit-total-correct': slowly, 'get-weekly-event': [week('totalCorrect')] }
    const game = play({ weeklyEvent: week('evenArena'), weeklyEventsAchievements: counters(40) }, answers)
    const submission = game.shouldSubmitTotalCorrect()
    game.fetchWeeklyEvent()
    await jest.advanceTimersByTimeAsync(2000)
    await submission
    expect(game.state).toMatchObject({ weeklyEvent: { type: 'totalCorrect' }, submittedTotalCorrect: 0, classWeeklyTotalUploaded: 0 })
  })

  // The week ended at today - 1 while the day still runs. The 40 would otherwise go out for the
  // class, as it differs from the uploaded total.
  it('is nothing of last week, as long as the new one hasn’t come', async () => {
    const game = play({ weeklyEvent: week('exams'), weeklyEventsAchievements: counters(40), weeklyEventsReset: today - 1 })
    await game.submitAnswers()
    expect(sent()).toEqual([])
  })

  it('is nothing when nothing changed, unless a new class wants it', async () => {
    const submitted = { submittedTotalCorrect: 40, classWeeklyTotalUploaded: 40 }
    const game = play({ weeklyEvent: week('totalCorrect'), weeklyEventsAchievements: counters(40), ...submitted })
    await game.shouldSubmitTotalCorrect()
    expect(sent()).toEqual([])
    // Forcing concerns the class only: the weekly event has its 40 already, so shouldDoWeekly
    // stays false.
    await game.shouldSubmitTotalCorrect(true)
    expect(sent()).toMatchObject([{ shouldDoWeekly: false, shouldDoClass: true }])
    expect(game.state).toMatchObject(submitted)
  })

  it('is the amount of the month, again after a refusal', async () => {
    const answers: Record<string, unknown> = {}
    const game = play({ monthlyEvent: month('goalCorrect'), monthlyEventsAchievements: { goalCorrect: 50 } }, answers)
    await game.shouldSubmitMonthlyAmount()
    expect(game.state.submittedTotalCorrectMonthly).toBe(0)
    // The answers are looked up at each request, so changing the table now turns the refusal into
    // a success. The third call then sends nothing, because 50 is already marked.
    answers['update-monthly-leaderboard'] = true
    await game.shouldSubmitMonthlyAmount()
    await game.shouldSubmitMonthlyAmount()
    expect(game.state.submittedTotalCorrectMonthly).toBe(50)
    expect(sent()).toMatchObject([{ amount: 50, type: 'goalCorrect' }, { amount: 50 }])
  })

  // The totals and the month share a request but are marked separately. With isRanked false the 40
  // is recorded and the month isn't, so the second call sends again, forced by the month alone.
  // The third finds both marked and sends nothing.
  it('is all in one request after a battle, and again until it counts', async () => {
    const monthly = { monthlyEvent: month('goalCorrect'), monthlyEventsAchievements: { goalCorrect: 50 } }
    const answers = { 'submit-total-correct': { weeklyTotal: 40, dailyTotal: 0, isRanked: false } }
    const game = play({ ...monthly, weeklyEventsAchievements: counters(40) }, answers)
    await game.submitAnswers()
    expect(game.state).toMatchObject({ classWeeklyTotalUploaded: 40, submittedTotalCorrectMonthly: 0 })
    answers['submit-total-correct'].isRanked = true
    await game.submitAnswers()
    await game.submitAnswers(true)
    expect(game.state).toMatchObject({ classWeeklyTotalUploaded: 40, submittedTotalCorrectMonthly: 50 })
    expect(sent()).toMatchObject([{ weeklyTotal: 40, month: { type: 'goalCorrect', amount: 50 } }, { month: { amount: 50 } }])
  })

  // The type has changed by the time the answer arrives. Marking 50 anyway would hold back the
  // first 50 of correctCup.
  it('leaves the new month alone when the old one is answered late', async () => {
    const slowly = () => new Promise(resolve => setTimeout(resolve, 2000, true))
    const answers = { 'update-monthly-leaderboard': slowly, 'get-monthly-event': [month('correctCup')] }
    const game = play({ monthlyEvent: month('goalCorrect'), monthlyEventsAchievements: { goalCorrect: 50, correctCup: 0 } }, answers)
    const submission = game.shouldSubmitMonthlyAmount()
    game.fetchMonthlyEvent()
    await jest.advanceTimersByTimeAsync(2000)
    await submission
    expect(game.state).toMatchObject({ monthlyEvent: { type: 'correctCup' }, submittedTotalCorrectMonthly: 0 })
  })

  // The request is already out when the game ends, so its answer must no longer change the state:
  // a mark of 4 would show that it did.
  it('ends with the game', async () => {
    const game = play({ weeklyEventsAchievements: counters(4) }, { 'submit-total-correct': { weeklyTotal: 4, dailyTotal: 0 } })
    game.shouldSubmitTotalCorrect()
    game.end()
    await jest.advanceTimersByTimeAsync(10)
    expect(game.state.submittedTotalCorrect).toBe(0)
    expect(now()).toBe(today + 10)
  })
})
