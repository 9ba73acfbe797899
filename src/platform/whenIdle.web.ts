import type { whenIdle as whenPhoneIsIdle } from './whenIdle'

/** What is to be stored or sent can't wait for a player who never rests. */
const LONGEST = 100

/** A browser that has nothing else to do says so. Some can't. */
export const whenIdle: typeof whenPhoneIsIdle = run => {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(run)
    return () => clearTimeout(timer)
  }
  const asked = requestIdleCallback(run, { timeout: LONGEST })
  return () => cancelIdleCallback(asked)
}
