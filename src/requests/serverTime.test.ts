import { testGame } from '../app/testGame'
import { MINUTE, now, SECOND } from '../rules/clock'
import { getServerTime } from './serverTime'

const TODAY = Date.UTC(2026, 0, 1)

it.each([
  { ahead: 4 * MINUTE, isRefused: false },
  { ahead: 6 * MINUTE, isRefused: true },
  { ahead: -6 * MINUTE, isRefused: true },
])('goes by the server, whose clock is $ahead ms ahead', async ({ ahead, isRefused }) => {
  testGame({}, { 'get-server-time': () => Date.now() + ahead })
  expect(
    await getServerTime(true).then(
      () => false,
      () => true,
    ),
  ).toBe(isRefused)
  expect(now()).toBe(TODAY + ahead)
  await jest.advanceTimersByTimeAsync(SECOND)
  expect(now()).toBe(TODAY + ahead + SECOND)
})
