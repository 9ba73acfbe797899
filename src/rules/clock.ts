/** By how much the server's clock is ahead of the device's. */
let ahead = 0
let isTold = false

/** The one place where the game reads the time: the server's, as soon as that is known. Tests fix it with fake timers. */
export const now = (): number => Date.now() + ahead

/** Whether the server has told it. Until then the device's clock may be off by years: nobody may lose a day by it. */
export const isTimeKnown = (): boolean => isTold

/** After a sleep, or when the device's clock was set, only the server knows what time it is. */
export function doubtTime(): void {
  isTold = false
}

/**
 * Goes by the server's clock from now on. It told its `time` at some moment since it was `asked`: as long as the clock at hand agrees with
 * that, it stays, or a slow line would put a right one wrong. Ids begin with the time: it is always whole milliseconds.
 */
export function followClock(time: number, asked: number): void {
  isTold = true
  const [least, most] = [time - Date.now(), time - asked]
  if (ahead <= least - SECOND || ahead >= most + SECOND) ahead = Math.round((least + most) / 2)
}

export const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** What was begun before a day, week or month ended still counts for it if it is there within this time. */
export const STILL_COUNTS = 15 * MINUTE

/** The last millisecond of the UTC day in which `time` lies. */
export const endOfDay = (time: number): number => (Math.floor(time / DAY) + 1) * DAY - 1
