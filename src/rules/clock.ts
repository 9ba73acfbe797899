/** The one place where the game reads the time. Tests fix it with fake timers. */
export const now = (): number => Date.now()

export const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** The last millisecond of the UTC day in which `time` lies. */
export const endOfDay = (time: number): number => (Math.floor(time / DAY) + 1) * DAY - 1
