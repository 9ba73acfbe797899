import type { notify as phoneNotify } from './notify'

export type { Reminder } from './notify'

/** A page that is closed reminds nobody. */
export const notify: typeof phoneNotify = { schedule: () => {}, cancel: () => {}, isUndecided: async () => false, ask: async () => true }
