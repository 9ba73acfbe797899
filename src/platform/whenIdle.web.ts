import type { whenIdle as whenPhoneIsIdle } from './whenIdle'

/** Whoever plays without a break waits for nothing, but gets everything. */
const LONGEST = 1_000

/** A browser that has nothing else to do says so. Some can't. */
export const whenIdle: typeof whenPhoneIsIdle = run => {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(run)
    return () => clearTimeout(timer)
  }
  const asked = requestIdleCallback(run, { timeout: LONGEST })
  return () => cancelIdleCallback(asked)
}
