/*
 * Reports a player's answer totals and monthly points to the server. Both requests are dated at
 * the moment of sending and name the player in the query.
 */
import type { BeastRecord } from '../rules/beasts/beastRecords'
import { dateText, demandFilled, type Where } from './ask'

export type CorrectTotals = {
  shouldDoWeekly: boolean
  correct: number
  incorrect: number
  shouldDoClass: boolean
  dailyIsA?: boolean
  weeklyIsA?: boolean
  dailyTotal: number
  weeklyTotal: number
  username: string
  className: string | null
  beast: BeastRecord | null
}

/** The server answers with the totals that it recorded. */
export async function sendCurrentCorrect(
  where: Where,
  { beast, ...totals }: CorrectTotals,
): Promise<{ weeklyTotal: number; dailyTotal: number }> {
  // A beast travels as JSON text, while null stays null instead of becoming the text 'null'.
  const fields = { ...totals, currentDate: dateText(), beast: beast && JSON.stringify(beast) }
  return demandFilled(where, 'submit-total-correct', fields, { query: totals.username })
}

export async function updateLeaderBoard(where: Where, amount: number, type: string, username: string): Promise<number> {
  const fields = { amount, type, username, currentDate: dateText() }
  await demandFilled(where, 'update-monthly-leaderboard', fields, { query: username })
  // Gives back the amount that was passed in; the server's answer is awaited but not used.
  return amount
}
