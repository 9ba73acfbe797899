/*
 * Plays through purchases whose answers get lost, with a fake server and fake timers, and checks
 * that the price leaves the coins exactly once.
 */
import { testGame } from '../app/testGame'
import { useNewDevice } from '../app/testServer'
import { MINUTE } from '../rules/clock'
import { buyOfServer, settlePurchases } from './purchases'

beforeEach(useNewDevice)

it('pays for a clan once, when its founder presses again after lost answers', async () => {
  let isThere = false
  const game = testGame(
    { username: 'Ann', coins: 25_000 },
    {
      token: { token: 't' },
      'create-clan': () => isThere || Promise.reject(new Error('offline')),
      'get-clan-data': { clan: 'Inkwell', leader: 'Ann' },
    },
  )
  const found = async () => {
    const founded = game.foundClan('Inkwell', '')
    // Long enough for all three tries, with 1.5 seconds between them.
    await jest.advanceTimersByTimeAsync(5_000)
    return founded
  }
  expect([await found(), game.state.coins]).toEqual([false, 25_000])
  isThere = true
  expect([await found(), game.state.coins]).toEqual([true, 15_000])
  // Once the time in doubt is over, settling must find nothing left to charge.
  await jest.advanceTimersByTimeAsync(MINUTE)
  await settlePurchases(game)
  expect(game.state).toMatchObject({ coins: 15_000, openPurchases: [] })
})

it('pays for a gift once, when it is sent again after it was found', async () => {
  const gift = { kind: 'gift', time: 7, price: 500 } as const
  const game = testGame({ username: 'Ann', coins: 900 }, { token: { token: 't' }, 'get-sent-messages': [{ written: gift.time }] })
  const lost = buyOfServer(game, gift, () => Promise.reject(new Error('offline')))
  // Handles the rejection early, since it arrives while the timers advance, before `expect` is
  // attached.
  lost.catch(() => {})
  await jest.advanceTimersByTimeAsync(MINUTE)
  await expect(lost).rejects.toThrow('offline')
  // The server lists a message written at 7, the gift's time, so 900 coins become 400 here;
  // sending again then returns 12 without a second charge.
  await settlePurchases(game)
  expect(await buyOfServer(game, gift, async () => 12)).toBe(12)
  expect(game.state).toMatchObject({ coins: 400, openPurchases: [] })
})
