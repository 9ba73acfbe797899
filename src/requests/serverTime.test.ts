/*
 * Checks that `getServerTime` sets the shared clock by the server's answer and refuses when the
 * device's clock is more than five minutes off. The handler given to `testGame` plays the server,
 * and jest's fake timers move the time.
 */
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
  // Holds for the refused cases too, because `followClock` runs before the difference is judged.
  expect(now()).toBe(TODAY + ahead)
  await jest.advanceTimersByTimeAsync(SECOND)
  expect(now()).toBe(TODAY + ahead + SECOND)
})

it('sets the clock right on a slow line as well', async () => {
  // The server reads its time in the middle of an 8 s wait. The answer is therefore 4 s old on
  // arrival, and a clock set to it as it stands would run 4 s behind.
  const slowly = (ahead: number) => async () => {
    await new Promise(arrive => setTimeout(arrive, 4 * SECOND))
    const time = Date.now() + ahead
    await new Promise(arrive => setTimeout(arrive, 4 * SECOND))
    return time
  }
  for (const ahead of [0, MINUTE]) {
    testGame({}, { 'get-server-time': slowly(ahead) })
    // Awaited only after the timers have moved, as the answer can't arrive before that.
    const time = getServerTime(true)
    await jest.advanceTimersByTimeAsync(8 * SECOND)
    await time
    expect(now() - Date.now() - ahead).toBe(0)
  }
})

it('tells whole milliseconds, however long the answer took', async () => {
  const inThreeMilliseconds = async () => {
    const time = Date.now() + 3 * MINUTE
    await new Promise(arrive => setTimeout(arrive, 3))
    return time
  }
  testGame({}, { 'get-server-time': inThreeMilliseconds })
  const time = getServerTime(true)
  await jest.advanceTimersByTimeAsync(3)
  await time
  // Half of a 3 ms wait is 1.5 ms, so a clock set by the middle of the wait needs rounding.
  expect(now() - Date.now()).toBeGreaterThan(2 * MINUTE)
  expect(Number.isInteger(now())).toBe(true)
})
