import { DAY } from '../clock'

/** The end of the last day on which the player has come, and how many days in a row that was. */
export type LoginStreak = { dailyLogin: number; dailyLoginStreak: number }

const begin = ({ dailyLogin, dailyLoginStreak }: LoginStreak) => dailyLogin - dailyLoginStreak * DAY

/** Joins what two devices know: days that overlap or follow one another are one streak, whichever device the player has opened. */
export function joinStreaks(one: LoginStreak, other: LoginStreak): LoginStreak {
  const [older, newer] = one.dailyLogin < other.dailyLogin ? [one, other] : [other, one]
  const { dailyLogin } = newer
  const first = older.dailyLogin < begin(newer) ? begin(newer) : Math.min(begin(older), begin(newer))
  return { dailyLogin, dailyLoginStreak: Math.round((dailyLogin - first) / DAY) }
}
