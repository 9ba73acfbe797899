import { addSuffix } from '../texts/numberTexts'

type Ranked = { username: string; rank?: number }

/** The place of a user in a table; none if the user isn't there. Rows far from the top know their own. */
export function getUserRankWithSuffix(rows: readonly Ranked[], username: string): { number?: number; string?: string } {
  const index = rows.findLastIndex(row => row.username === username)
  if (index < 0) return {}
  const number = rows[index]?.rank ?? index + 1
  return { number, string: addSuffix(number) }
}

/** The server's rewards carry these labels, so they match to the letter; "20th-50th" begins at 21. */
const brackets: [last: number, label: string][] = [
  [1, '1st'],
  [2, '2nd'],
  [3, '3rd'],
  [5, '4th-5th'],
  [10, '6th-10th'],
  [20, '11th-20th'],
  [50, '20th-50th'],
  [150, 'B League'],
  [300, 'C League'],
  [Number.POSITIVE_INFINITY, 'D League'],
]

/** The bracket of rewards for a rank. */
export const getPosition = (rank: number | null | undefined): string =>
  (rank && rank > 0 && brackets.find(([last]) => rank <= last)?.[1]) || 'none'
