import type { Leave, soleTab as phoneTab } from './soleTab'
import { inTime } from './timeLimit'

const NAME = 'quillmere'
/** A page that is being closed or loaded anew holds on for a moment. */
const UNTIL_CLOSED = 700
/** The other tab saves its game first, unless the browser has put it to sleep. */
const UNTIL_SAVED = 3_000

let release: (() => void) | undefined
const others = typeof BroadcastChannel === 'undefined' ? undefined : new BroadcastChannel(NAME)

/** Holds the browser's lock until `release`. Gives false when it can't be had. */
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
      resolve(false)
      // It was stolen while it was held.
      if (release) leave(false)
      release = undefined
    })
  })

function listen(leave: Leave): void {
  if (!others) return
  others.onmessage = async () => {
    if (!release) return
    await leave(true)
    release?.()
    release = undefined
  }
}

/** One tab plays, so that none writes over the other's newer game. */
export const soleTab: typeof phoneTab = {
  async claim(leave) {
    listen(leave)
    // A busy device may not hand out a free lock in time: only its last answer tells whether another tab plays.
    if (navigator.locks) return (await inTime(UNTIL_CLOSED, signal => hold({ signal }, leave))) || hold({ ifAvailable: true }, leave)
    // Pages without encryption have no locks: there the newest tab plays.
    await soleTab.takeOver(leave)
    return true
  },
  async takeOver(leave) {
    others?.postMessage('leave')
    if (!navigator.locks) release = () => {}
    else if (!(await inTime(UNTIL_SAVED, signal => hold({ signal }, leave)))) await hold({ steal: true }, leave)
  },
}
