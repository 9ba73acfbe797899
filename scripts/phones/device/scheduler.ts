/*
 * Runs React's work by handing each piece to the device's clock with no delay; the priority passed
 * in has no effect on the order.
 */
import { later, now } from './clock'

type Work = (late: boolean) => unknown
type Task = { cancel: () => void }

/** Runs React's work, one piece after the other, as soon as nothing else is being done. */
export const nativeRuntimeScheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  // Work that returns a function isn't finished: that function is scheduled as the next piece.
  // Each piece puts its own cancel into the same task, so cancelling stops whichever is still
  // waiting.
  unstable_scheduleCallback(_priority: number, work: Work): Task {
    const task: Task = { cancel: () => {} }
    const run = (piece: Work) => {
      task.cancel = later(0, () => {
        const rest = piece(false)
        if (typeof rest === 'function') run(rest as Work)
      })
    }
    run(work)
    return task
  },
  unstable_cancelCallback: (task: Task) => task.cancel(),
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_shouldYield: () => false,
  unstable_requestPaint: () => {},
  unstable_now: now,
}
