import type { Reminder } from './notify'

export type { Reminder } from './notify'

/** A page that is closed reminds nobody. */
export const notify = {
  schedule(_reminder: Reminder): void {},
  cancel(_id: number): void {},
}
