import type { UserRecord } from '../requests/savedGames'
import type { BeastRecord, CollarRecord } from '../rules/beasts/beastRecords'
import { lineupPlaces } from '../rules/beasts/lineupPlaces'
import { sentAt } from '../rules/sentAt'
import type { State } from '../state/state'
import { lockParentalControls } from './parentalLock'

/**
 * A copy of a game as the server kept it. Early versions wrote a beast or collar that stood in two places only once,
 * with null in its other place: those gaps are filled again.
 */
export function mendCopy(copy: unknown): Partial<State> {
  if (!copy || typeof copy !== 'object' || Array.isArray(copy)) throw new Error('Not a stored game')
  const game = { ...copy } as Partial<State>
  if (game.beasts) game.beasts = fill(game.beasts, lineupPlaces.map(({ beast }) => game[beast]).filter(isBeast))
  if (game.collars) game.collars = fill(game.collars, lineupPlaces.map(({ collar }) => game[collar]).filter(isCollar))
  return lockParentalControls(game)
}

const isBeast = (value: unknown): value is BeastRecord => Boolean(value) && typeof value === 'object'
const isCollar = (value: unknown): value is CollarRecord => isBeast(value) && 'id' in value

/** Puts what the list lacks into its gaps, in order. */
function fill<Item extends { id?: string | number }>(list: (Item | null)[], others: Item[]): Item[] {
  const present = new Set(list.map(item => item?.id))
  const missing = others.filter(({ id }) => !present.has(id))
  return list.map(item => (item ? item : missing.shift())).filter(item => item !== undefined && item !== null)
}

/** An answer was lost on its way: what the server holds is this device's own, older game. */
export const isOwnCopy = ({ unansweredUploads }: State, copy?: UserRecord): boolean => unansweredUploads.includes(sentAt(copy?.stored_data))
