import type { UserRecord } from '../requests/savedGames'
import type { BeastRecord, CollarRecord } from '../rules/beasts/beastRecords'
import { lineupPlaces } from '../rules/beasts/lineupPlaces'
import { joinStreaks } from '../rules/rewards/loginStreak'
import { getExplores } from '../rules/school/institution'
import { updateGradeBattles, updateStarRewards } from '../rules/school/starBattles'
import { joinParentalControls } from '../rules/social/parentalControls'
import { Device } from '../state/device'
import { markOf } from '../state/playedMark'
import { Player } from '../state/player'
import { playerFields, type State, take } from '../state/state'
import { lockParentalControls } from './parentalLock'

const AREAS = 36

/**
 * A game that comes back, from this device or from the server. What former versions kept otherwise is put right, and today's tables hold
 * for it too. A field that it lacks stays as it is in the game that this one is laid over.
 */
export function mendGame<Saved extends Partial<State>>(saved: Saved): Saved {
  const game: Partial<State> = ofTheirKind(saved)
  const { beasts, collars, mapExplored, starRewards, gradeBattlesArray } = game
  // Early copies hold a beast or collar that stood in two places only once, with null in its other place.
  if (beasts) game.beasts = fill(beasts, lineupPlaces.map(({ beast }) => game[beast]).filter(isBeast))
  if (collars) game.collars = fill(collars, lineupPlaces.map(({ collar }) => game[collar]).filter(isCollar))
  if (mapExplored && mapExplored.length < AREAS) {
    game.mapExplored = [...mapExplored, ...Array.from({ length: 16 }, () => false)]
    game.explores = getExplores(game.grade ?? 0)
  }
  if (starRewards) game.starRewards = updateStarRewards(starRewards)
  if (gradeBattlesArray) game.gradeBattlesArray = updateGradeBattles(gradeBattlesArray)
  if (typeof game.unansweredPlayer !== 'string') delete game.unansweredPlayer
  // The program ended in the background, where only its absence had silenced the music.
  if (game.awayMuted) Object.assign(game, { muted: false, awayMuted: false })
  return lockParentalControls(game) as Saved
}

/** The first value of a field tells what it holds: a list, a record, a number. What was kept otherwise is left out. */
function ofTheirKind(saved: Partial<State>): Partial<State> {
  const first = { ...new Player(), ...new Device() }
  const fits = (field: string, value: unknown) => {
    const wanted: unknown = Reflect.get(first, field)
    if (typeof wanted === 'number') return value !== null
    if (!wanted || typeof wanted !== 'object') return true
    return !!value && typeof value === 'object' && Array.isArray(value) === Array.isArray(wanted)
  }
  return Object.fromEntries(Object.entries(saved).filter(([field, value]) => fits(field, value)))
}

/** Reads the copy in a row of the server. */
export function readCopy({ stored_data = '' }: Pick<UserRecord, 'stored_data'>): Partial<State> {
  const copy = JSON.parse(stored_data)
  if (!copy || typeof copy !== 'object' || Array.isArray(copy)) throw new Error('Not a stored game')
  return take(playerFields, mendGame(copy))
}

const MOST_MARKS = 50

/** The marks of a game that goes on from another one. */
export const markedBy = (mark: string, { goesOnFrom = [] }: Partial<State>): Pick<State, 'goesOnFrom'> => ({
  goesOnFrom: [...goesOnFrom, mark].slice(-MOST_MARKS),
})

/**
 * What the server's copy changes in the game `here`. Every game from elsewhere comes in by this door: from another device, from another
 * course, and for a player who logs in or whom the browser has forgotten.
 */
export function comeIn(here: State, row: UserRecord): Partial<State> {
  const copy = readCopy(row)
  // The server gives copies only to players who aren't banned any more.
  Object.assign(copy, joinParentalControls(row.parentalControls ?? {}, here, copy), { banned: false })
  if (copy.dailyLogin !== undefined) Object.assign(copy, joinStreaks(here, { dailyLoginStreak: 0, ...copy, dailyLogin: copy.dailyLogin }))
  const agreed = markOf({ ...here, ...copy })
  return {
    ...copy,
    ...markedBy(agreed, copy),
    lastDataUpload: Number(row.upload_date),
    agreed,
    unansweredUploads: [],
    unsentAnswers: [],
  }
}

const isBeast = (value: unknown): value is BeastRecord => Boolean(value) && typeof value === 'object'
const isCollar = (value: unknown): value is CollarRecord => isBeast(value) && 'id' in value

/** Puts what the list lacks into its gaps, in order. */
function fill<Item extends { id?: string | number }>(list: (Item | null)[], others: Item[]): Item[] {
  const present = new Set(list.map(item => item?.id))
  const missing = others.filter(({ id }) => !present.has(id))
  return list.map(item => (item ? item : missing.shift())).filter(item => item !== undefined && item !== null)
}
