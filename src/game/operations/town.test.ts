/*
 * Plays through the town's trades, conversations, shop, countdown prizes and special offers on a
 * test game, and compares the state afterwards. Many cases make the same call twice, because a
 * double press must neither pay nor charge twice. Times are counted from one fixed day, and the
 * cases that need a later moment move Jest's clock on themselves.
 */
import { testGame } from '../../app/testGame'
import { DAY, HOUR, now } from '../../rules/clock'
import { countdownPrizes } from '../../rules/rewards/countdownPrizes'
import type { CurrentShop } from '../../rules/rewards/rewardRecords'
import { offers } from '../../rules/rewards/specialOffers'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'
import { CancelNotification, ScheduleNotification } from '../reminders'

// Jest lifts this call above the imports, so the game gets the mocks as well. The calls can then
// be counted without planning a real notification.
jest.mock('../reminders', () => ({ CancelNotification: jest.fn(), ScheduleNotification: jest.fn() }))

const today = Date.UTC(2026, 0, 1)
/**
 * `answers` gives the server's replies by the name of the request, such as `get-server-time`.
 */
const play = (state?: Partial<State>, answers?: Record<string, unknown>) =>
  Object.assign(testGame(state, answers), {
    saveGame: jest.fn(async () => true),
    setWeeklyAchievement: jest.fn(),
    setMonthlyEventAmount: jest.fn(),
  })

describe('buying', () => {
  // With 299 coins the price of 300 is one short and nothing changes. The last argument, 10,
  // raises the food from 6 to 16, yet the same 10 brings a single trap.
  it.each([
    { kind: 'buyFood' as const, coins: 299, change: { coins: 299, food: 6, traps: 0 } },
    { kind: 'buyFood' as const, coins: 300, change: { coins: 0, food: 16, traps: 0 } },
    { kind: 'buyTrap' as const, coins: 301, change: { coins: 1, food: 6, traps: 1 } },
  ])('$kind with $coins coins', ({ kind, coins, change }) => {
    const game = play({ coins })
    game.setTrade(kind, false, 300, 10)
    expect(game.state).toMatchObject(change)
  })

  it('opens a chest after a while, and takes the coins of one press', () => {
    const game = play({ coins: 70, isModalVisible: true, whichModal: 'store' })
    game.setTrade('coins', false, 30)
    // The second press comes before the chest has opened and must cost nothing: 70 - 30 leaves 40,
    // not 10. The store closes at once, and the chest shows only after the timer has run.
    game.setTrade('coins', false, 30)
    expect(game.state).toMatchObject({ coins: 40, isModalVisible: false, isTownModalVisible: false })
    jest.advanceTimersByTime(500)
    expect(game.state).toMatchObject({ isModalVisible: true, whichModal: 'chest', modalProps: { back: 'store', price: 30, amount: 1 } })
  })
})

it('rewards a conversation once', () => {
  const game = play()
  game.setTownQuestionsFinished('girl', 3, { type: 'coins', amount: 20 })
  game.setTownQuestionsFinished('girl', 3, { type: 'coins', amount: 20 })
  expect(game.state).toMatchObject({ xp: 15, coins: 20 })
  // The first `true` has to sit at index 3, the number of the conversation, and only in the list
  // that belongs to 'girl'.
  expect(game.state.lyssConversations.indexOf(true)).toBe(3)
  expect(game.state.liamConversations).not.toContain(true)
  expect(game.state.achievements.townQuestionsCompleteed).toBe(1)
})

/**
 * Full after eight hours: 7 coins × 8 hours = 56, the amount collected in the cases below.
 */
const bakery: CurrentShop = { name: 'Bakery', perHour: 7, maxHours: 8, price: 800, level: 3, timeStarted: 0 }

it('sells a shop once, for coins that are there', () => {
  const game = play({ coins: 1700 })
  game.setCurrentShop(bakery)
  // The 900 coins left would pay for a second bakery at 800, so it is owning the shop that stops
  // this purchase, not the price.
  game.setCurrentShop(bakery)
  expect(game.state).toMatchObject({ coins: 900, currentShop: { name: 'Bakery', timeStarted: now() } })
  // The constant is shared between cases, so the start time has to be set on a copy.
  expect(bakery.timeStarted).toBe(0)
  game.setCurrentShop({ ...bakery, name: 'Pub', price: 2000 })
  expect(game.state).toMatchObject({ coins: 900, showAlert: 'You do not have sufficient coins to buy Pub.' })
})

describe("the shop's coins", () => {
  const open = { currentShop: { ...bakery, timeStarted: today - 8 * HOUR } }

  it('pays once for two presses, and starts anew at the time of the server', async () => {
    const game = play(open, { 'get-server-time': today + 5 })
    // Both calls start before either has its answer, so the second can't rely on the first having
    // finished. The server's time is 5 ms ahead of `today`, which shows that the new start comes
    // from there and not from the device.
    await Promise.all([game.collectCoins(56, true), game.collectCoins(56, true)])
    expect(game.state).toMatchObject({ coins: 56, currentShop: { timeStarted: today + 5 } })
    expect(game.state.achievements).toMatchObject({ coinsCollectedTimes: 1, coinsCollectedAmount: 56 })
  })

  // Neither case may touch the coins or the shop's start time. Only an amount of 0 gives a
  // message; without the server's time the alert stays empty.
  it.each([
    { amount: 0, answers: { 'get-server-time': today }, alert: 'No coins have been collected.' },
    { amount: 40, answers: {}, alert: '' },
  ])('stay where they are for $amount and $answers', async ({ amount, answers, alert }) => {
    const game = play(open, answers)
    await game.collectCoins(amount, true)
    expect(game.state).toMatchObject({ coins: 0, ...open, showAlert: alert })
  })
})

describe('countdown prizes', () => {
  it('come one after another, each once and at its time', () => {
    const game = play({ curBeast: { ...starterBeast(), level: 12 } })
    game.getNextBeastReward()
    const [tiger, collar] = countdownPrizes
    expect(game.state.countdownPrizesObj).toMatchObject({ currentId: 0, 0: { collected: false, collectionDate: today + DAY } })
    expect(ScheduleNotification).toHaveBeenCalledWith(today + DAY, 'countdownReward', 'Spanish', tiger)
    // A day too early, so no beast may arrive yet.
    game.collectCountdownReward(tiger!)
    expect(game.state.beasts).toEqual([])
    jest.setSystemTime(today + DAY)
    game.collectCountdownReward(tiger!)
    // The repeated call must change nothing: one beast, one cancelled reminder, and `currentId`
    // moves on by just one.
    game.collectCountdownReward(tiger!)
    expect(CancelNotification).toHaveBeenCalledTimes(1)
    // The beast comes one level above the current one, 12 + 1 = 13, although the prize itself is
    // listed with level 1.
    expect(game.state.beasts).toMatchObject([{ img: 'whitetiger', level: 13 }])
    expect(game.state).toMatchObject({ gameScreen: 'allBeasts', countdownPrizesObj: { currentId: 1, 1: { collected: false } } })
    jest.setSystemTime(today + 7 * DAY)
    game.collectCountdownReward(collar!)
    expect(game.state).toMatchObject({ gameScreen: 'home', collars: [{ name: 'Dragonplate Collar' }] })
    // The level was worked out for this player, so the shared prize list must still hold its own
    // value.
    expect(tiger).toMatchObject({ reward: { level: 1 } })
  })

  it('end with the last', () => {
    const game = play()
    for (const _ of countdownPrizes) game.getNextBeastReward()
    const { countdownPrizesObj } = game.state
    game.getNextBeastReward()
    // `toBe` compares identity: once the prizes have run out, the state must keep the very same
    // object, not an equal copy.
    expect(game.state.countdownPrizesObj).toBe(countdownPrizesObj)
  })
})

describe('special offers', () => {
  // Both offers have the same key and differ only in expiring 1 ms before or after `today`. One
  // key left in the results therefore means that one of the two was dropped.
  const [deal] = offers
  const old = { ...deal!, expiration: today - 1 }
  const running = { ...deal!, expiration: today + 1 }

  // 1099 and 1100 XP lie on either side of the limit for a new offer. A stored day a year ahead is
  // replaced by one about a day and a half from now, so a wrong clock can't block offers for long.
  it.each([
    { name: 'not yet', nextOfferDay: today, xp: 5000, keys: [deal!.key], next: today },
    { name: 'too few XP', nextOfferDay: today - 1, xp: 1099, keys: [deal!.key], next: today + 1.5 * DAY - 1 },
    {
      name: 'put off by a clock that was ahead',
      nextOfferDay: today + 365 * DAY,
      xp: 1099,
      keys: [deal!.key],
      next: today + 1.5 * DAY - 1,
    },
    { name: 'a new one', nextOfferDay: today - 1, xp: 1100, keys: [deal!.key, 'coinDealOneCollar'], next: today + 1.5 * DAY - 1 },
  ])('$name', ({ nextOfferDay, xp, keys, next }) => {
    const game = play({ currentOffers: [old, running], nextOfferDay, xp })
    game.selectNextOffer()
    expect(game.state.currentOffers.map(({ key }) => key)).toEqual(keys)
    expect(game.state.nextOfferDay).toBe(next)
    // Without a second key both sides are undefined; with one, the new offer has to run for
    // exactly a day.
    expect(game.state.currentOffers[1]?.expiration).toBe(keys[1] && today + DAY)
    game.removeDeal(deal!.key)
    expect(game.state.currentOffers).toHaveLength(keys.length - 1)
  })
})
