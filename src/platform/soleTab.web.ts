import type { Leave, soleTab as phoneTab } from './soleTab'

const NAME = 'quillmere'
const BETWEEN_TRIES = 50
/** A page that is being closed or loaded anew holds on for a moment. */
const TRIES_UNTIL_CLOSED = 15
/** The other tab saves its game first, unless the browser has put it to sleep. */
const TRIES_UNTIL_SAVED = 60

let release: (() => void) | undefined
const others = typeof BroadcastChannel === 'undefined' ? undefined : new BroadcastChannel(NAME)

/** Holds the browser's lock until `release`. Gives false when another tab has it. */
const hold = (options: LockOptions, leave: Leave): Promise<boolean> =>
  new Promise(resolve => {
    const untilReleased = (lock: Lock | null) => {
      resolve(Boolean(lock))
      if (!lock) return
      return new Promise<void>(free => {
        release = free
      })
    }
    navigator.locks.request(NAME, options, untilReleased).catch(() => {
      // A browser that may store nothing gives no locks either: there is no game that another tab could spoil.
      resolve(true)
      // It was stolen while it was held.
      if (release) void leave(false)
      release = undefined
    })
  })

/** Tries are counted, not timed: a busy browser is late with its answers, but each of them is true. */
async function holdSoon(tries: number, leave: Leave): Promise<boolean> {
  for (let left = tries; left > 0; left--) {
    if (await hold({ ifAvailable: true }, leave)) return true
    await new Promise(resolve => setTimeout(resolve, BETWEEN_TRIES))
  }
  return false
}

function listen(leave: Leave): void {
  if (!others) return
  others.onmessage = async () => {
    if (!release) return
    await leave(true)
    release?.()
    release = undefined
  }
}

/** Whoever comes back to the page may get it as it was left, but without its lock. */
function beginAnew({ persisted }: PageTransitionEvent): void {
  if (persisted) location.reload()
}

/** One tab plays, so that none writes over the other's newer game. */
export const soleTab: typeof phoneTab = {
  async claim(leave) {
    listen(leave)
    addEventListener('pageshow', beginAnew)
    if (navigator.locks) return holdSoon(TRIES_UNTIL_CLOSED, leave)
    // Pages without encryption have no locks: there the newest tab plays.
    await soleTab.takeOver(leave)
    return true
  },
  async takeOver(leave) {
    others?.postMessage('leave')
    if (!navigator.locks) release = () => {}
    else if (!(await holdSoon(TRIES_UNTIL_SAVED, leave))) await hold({ steal: true }, leave)
  },
}
