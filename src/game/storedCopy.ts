import { alert } from '../kit/frames/alerts'
import type { UserRecord } from '../requests/savedGames'
import type { BeastRecord, CollarRecord } from '../rules/beasts/beastRecords'
import { lineupPlaces } from '../rules/beasts/lineupPlaces'
import { parseJson } from '../rules/json'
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

/**
 * A newer copy goes on from the last one that this device has sent. Where it doesn't, the server had to take back an older copy of its
 * database, and a device that hadn't been played on for long was the first to come back.
 */
export const isForked = ({ lastOwnUpload }: State, copy?: UserRecord): boolean =>
  Number((parseJson(copy?.stored_data) as Partial<State> | undefined)?.lastDataUpload) < lastOwnUpload

/** Asks with which game the player wants to go on. */
export const takesOther = (here: State, there: Partial<State>): Promise<boolean> =>
  new Promise(choose => {
    const tell = ({ xp = 0, coins = 0 }: Partial<State>) => `${xp} XP and ${coins} coins`
    alert(
      'Which game do you want to go on with?',
      `You have played on another device too. This one has ${tell(here)}, the other one ${tell(there)}.`,
      [
        { text: 'The other one', onPress: () => choose(true) },
        { text: 'This one', onPress: () => choose(false) },
      ],
    )
  })
