/*
 * Checks that a running game begins a new day and week at the right moment, by the server's time
 * and not by the clock of the device. `play` sets up a game just before midnight and lets
 * `followPeriods` tick once a second, while the tests move the fake clock past the boundary or
 * make it jump. The last group opens the menu without a server and connects it later, to show what
 * a doubtful clock may change.
 */
import { sentTo, testGame } from '../../app/testGame'
import { presence } from '../../platform/presence'
import { DAY, doubtTime, HOUR, MINUTE, now, SECOND } from '../../rules/clock'
import { freshState } from '../../state/freshState'
import type { State } from '../../state/state'

jest.mock('../../platform/identity', () => ({ getToken: async () => 'token' }))

const TODAY = Date.UTC(2026, 0, 1)
const midnight = TODAY + DAY

/** A player on the last day of a week, shortly before midnight. */
function play(state: Partial<State> = {}, before = 10 * SECOND) {
  const week = { type: 'totalCorrect', challenges: '[]', date_cron_ends: midnight + 7 * DAY }
  const answers = {
    'get-server-time': () => Date.now(),
    'get-weekly-event': [week],
    'submit-total-correct': ({ weeklyTotal, dailyTotal }: Record<string, unknown>) => ({ weeklyTotal, dailyTotal }),
  }
  const collected = { classDailyCollected: true, classWeeklyCollected: true, canShareProfile: 0 }
  // Day and week both run out at midnight: a day ends one millisecond after `nextDay`, a week
  // exactly at its reset. The month has nine days left and stays out of the way.
  const ends = { nextDay: midnight - 1, weeklyEventsReset: midnight, monthlyEventsReset: midnight + 9 * DAY }
  const game = testGame({ username: 'Ann', gameScreen: 'rankings', ...collected, ...ends, ...state }, answers)
  // The clock has to be set before `followPeriods`, which remembers its starting time and takes a
  // later jump of more than five minutes for a sleep or a changed clock.
  jest.setSystemTime(midnight - before)
  game.followPeriods()
  return game
}
const begun = { nextDay: midnight + DAY - 1, classDailyCollected: false, classWeeklyCollected: false, canShareProfile: 30 }

it.each<{ name: string; before: number; asleep?: number }>([
  { name: 'at midnight', before: 10 * SECOND },
  { name: 'after hours in the background', before: HOUR, asleep: 5 * HOUR },
])('begins the new day and week on every screen $name', async ({ before, asleep = 0 }) => {
  const game = play({}, before)
  await jest.advanceTimersByTimeAsync(5 * SECOND)
  expect(game.state.classDailyCollected).toBe(true)
  // With five hours asleep, the next tick sees the jump, doubts the time and asks the server
  // without beginning anything. A later tick begins the periods, hence several seconds of waiting.
  jest.setSystemTime(now() + asleep)
  await jest.advanceTimersByTimeAsync(10 * SECOND)
  expect(game.state).toMatchObject(begun)
})

it('counts a login when somebody is there, and not for a game that was left open', async () => {
  const game = play({ dailyLogin: midnight - 1, dailyLoginStreak: 4 }, HOUR)
  // This note is an hour old when the day begins. That is beyond the ten minutes of `A_LOOK_AWAY`,
  // so the day starts but the login waits for the next sign of the player.
  presence.note()
  await jest.advanceTimersByTimeAsync(HOUR + 10 * SECOND)
  expect(game.state).toMatchObject({ ...begun, dailyLoginStreak: 4 })
  presence.note()
  // The first note stops the watch before it counts the login, so a second one can't raise the
  // streak to 6.
  presence.note()
  expect(game.state).toMatchObject({ dailyLogin: midnight + DAY - 1, dailyLoginStreak: 5 })
})

it('lets a battle end first, whose answers count for the day on which it began', async () => {
  const game = play({ gameScreen: 'verbsFight' })
  await jest.advanceTimersByTimeAsync(5 * MINUTE)
  // Midnight passed minutes ago, but the fight holds the new day back. These 7 answers therefore
  // still go to the old day, and are sent with its date before the total starts again at 0.
  game.setDailyQuests(13, false, 7)
  expect(game.state.classDailyCollected).toBe(true)
  game.update({ gameScreen: 'forest' })
  await jest.advanceTimersByTimeAsync(2 * SECOND)
  expect(game.state).toMatchObject(begun)
  const [last, next] = sentTo('submit-total-correct')
  expect(last).toMatchObject({ dailyTotal: 7, currentDate: new Date(midnight - 1).toISOString() })
  expect(next).toMatchObject({ dailyTotal: 0 })
})

it('pays nothing for a day before it has begun, and once from then on', async () => {
  const game = play()
  game.drop()
  jest.setSystemTime(midnight + SECOND)
  const collect = () => game.setRewards({ type: 'coins', amount: 60 }, true, 'classDailyCollected')
  game.update({ classDailyCollected: false })
  // The first attempt meets a day that is over but not begun: it begins the day and pays nothing.
  // Of the two that follow, only one pays, so there are 60 coins and not 120.
  const first = collect()
  await jest.advanceTimersByTimeAsync(SECOND)
  await first
  expect(game.state).toMatchObject({ ...begun, coins: 0 })
  collect()
  collect()
  expect(game.state).toMatchObject({ coins: 60, classDailyCollected: true })
})

it('begins the periods of a game that takes the place of another one meanwhile', async () => {
  const game = play()
  jest.setSystemTime(midnight + SECOND)
  game.beginPeriods()
  game.replace({ username: 'Ann', gameScreen: 'rankings', nextDay: midnight - 1 })
  await jest.advanceTimersByTimeAsync(5 * SECOND)
  const done = jest.fn()
  // `beginPeriods` hands out the run in progress until that has settled. Had the run of the
  // replaced game been left hanging, this call would wait for it forever.
  game.beginPeriods().then(done)
  await jest.advanceTimersByTimeAsync(5 * SECOND)
  expect(done).toHaveBeenCalled()
})

it('goes by the right time again when the player has corrected the clock of the device', async () => {
  const answers = { time: midnight + HOUR }
  const game = testGame({ username: 'Ann', gameScreen: 'rankings', nextDay: midnight - 1 }, { 'get-server-time': () => answers.time })
  // A day ahead, and then right.
  jest.setSystemTime(midnight + HOUR + DAY)
  game.followPeriods()
  await jest.advanceTimersByTimeAsync(5 * SECOND)
  expect(game.state.nextDay).toBe(midnight - 1)
  // A new player's first day ends when it does for everybody.
  expect(freshState(game.state).nextDay).toBe(midnight + DAY - 1)
  // Going back a day is a jump too, as `followPeriods` compares the absolute difference. It asks
  // the server again, and a later tick begins the day.
  jest.setSystemTime(midnight + HOUR)
  await jest.advanceTimersByTimeAsync(5 * SECOND)
  expect([Math.abs(now() - answers.time) < MINUTE, game.state.nextDay]).toEqual([true, midnight + DAY - 1])
})

describe('while nobody knows the time', () => {
  const yesterday = midnight - 1
  /** The menu opens on a device whose clock is `ahead`, and the server is reached later. */
  async function open(ahead: number) {
    // The game keeps this very object, so an answer added by `reachServer` counts from the next
    // request on. Until then no time can be had.
    const answers: Record<string, unknown> = {}
    const game = testGame({ username: 'Ann', dailyLogin: yesterday, dailyLoginStreak: 87, nextOfferDay: yesterday }, answers)
    jest.setSystemTime(midnight + HOUR + ahead)
    doubtTime()
    presence.note()
    const visit = async () => {
      game.beginPeriods()
      await jest.advanceTimersByTimeAsync(SECOND)
      return game.state
    }
    return { game, visit, reachServer: () => Object.assign(answers, { 'get-server-time': () => Date.now() - ahead }) }
  }

  it.each([
    { clock: 'right', ahead: 0, offline: 88 },
    { clock: 'a year ahead', ahead: 365 * DAY, offline: 87 },
    { clock: 'a week behind', ahead: -7 * DAY, offline: 87 },
  ])('no streak ends by a clock that is $clock, and no deal is put off', async ({ ahead, offline }) => {
    const { visit, reachServer } = await open(ahead)
    // Offline, the login counts only if more than nothing and at most a day has passed since the
    // last one. The right clock gives an hour and a millisecond, so 87 becomes 88; a year ahead is
    // too much and a week behind is negative. Offers wait for a known time in all three cases.
    expect(await visit()).toMatchObject({ dailyLoginStreak: offline, nextOfferDay: yesterday })
    reachServer()
    expect(await visit()).toMatchObject({ dailyLoginStreak: 88, dailyLogin: yesterday + DAY, nextOfferDay: yesterday + 1.5 * DAY })
  })

  it('nothing that is begun by a clock a year ahead waits for that date', async () => {
    const { game, visit, reachServer } = await open(365 * DAY)
    await visit()
    game.getNextBeastReward()
    jest.setSystemTime(now() + DAY)
    game.collectCountdownReward({ id: 0 })
    game.useFood()
    game.setCurrentShop({ name: 'Bakery', perHour: 7, maxHours: 8, price: 0, level: 3, timeStarted: 0 })
    reachServer()
    const { countdownPrizesObj, foodTimer, currentShop } = await visit()
    expect(countdownPrizesObj[1]?.collectionDate).toBeLessThanOrEqual(now() + 6 * DAY)
    // `foodTimer` is in seconds, while `now()` gives milliseconds.
    expect(foodTimer * SECOND).toBeLessThanOrEqual(now() + HOUR)
    expect(currentShop.timeStarted).toBeLessThanOrEqual(now())
  })
})
