import { soundPlayer } from '../../kit/sounds/soundPlayer'
import { analytics } from '../../platform/analytics'
import { getCurrentBeast, getDifference, getPointsOfFiveToAdd, TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import type { BeastRecord, CollarRecord, NewBeast } from '../../rules/beasts/beastRecords'
import { getCollarSellPrice } from '../../rules/beasts/collars'
import { getBestFreeBeast, getHighestLevel, getOpenSlot, lineupPlaces, placeAt } from '../../rules/beasts/lineupPlaces'
import { HOUR, now, SECOND } from '../../rules/clock'
import { getFreshTime } from '../freshId'
import type { Game } from '../game'
import { CancelNotification, notificationTime, ScheduleNotification } from '../reminders'

/** A beast of level 1 joins one level above the main beast, but not above these. */
const TOP_GIVEN_LEVEL = 50
const POINTS_PER_LEVEL = 5
const FEEDING_PAUSE = HOUR / SECOND
/** Until when a beast is full that eats now, in seconds. */
export const fullUntil = (): number => Math.floor(now() / SECOND) + FEEDING_PAUSE

/** Every place holds a copy of its own, down to the spirit in it. */
const copy = <Value>(value: Value): Value => structuredClone(value)

/** The collection with one beast changed. */
const changeBeast = (beasts: readonly BeastRecord[], id: BeastRecord['id'], change: (beast: BeastRecord) => BeastRecord) =>
  beasts.map(beast => (beast?.id === id ? change(beast) : beast))

/** Adds a beast to the collection, if the coins suffice for its price. With `toTop` a beast of level 1 may join at the highest level. */
export function addBeast(game: Game, given: NewBeast, price = 0, makeCurrent = false, toTop = false): boolean {
  const { coins, curBeast, beasts, achievements } = game.state
  if (price > coins) return false
  soundPlayer.playCaughtBeast(undefined, game.remote.value.globalVolume)
  const timestamp = now()
  const idAt = (time: number) => `${given.img}-${time}-${achievements.beastsTrapped ?? 0}`
  const id = idAt(getFreshTime(timestamp, time => beasts.some(beast => beast?.id === idAt(time))))
  const joining: BeastRecord = { ...copy(given), id, timestamp, pointsOfFive: 1 }
  const level = Math.min(curBeast.level + 1, toTop ? TOP_LEVEL : TOP_GIVEN_LEVEL)
  const beast =
    given.level === 1
      ? getCurrentBeast({ ...joining, level, attack: 0, speed: 0, life: 0 })
      : { ...getCurrentBeast(joining), name: given.name }
  game.update({ beasts: [...beasts, beast], coins: coins - price })
  if (makeCurrent) game.setCurBeast(beast)
  else game.saveGame()
  game.uploadSoon()
  return true
}

/**
 * Spends a point on a beast of the line-up, or raises its level. Gives what has grown ("+5 Attack"), or false without a
 * point to spend. With "dontRemovePoints" the growth is a gift.
 */
export function addPoint(
  game: Game,
  kind?: 'level' | null | false,
  place?: number,
  amount?: number | null,
  gift?: 'dontRemovePoints' | boolean,
): string | 0 | false | undefined {
  const { beast: key } = placeAt(place)
  const { [key]: beast, points } = game.state
  if (!beast || beast.level >= TOP_LEVEL) {
    game.update({ showAlert: beast ? 'You have maxed out your beast.' : 'Error adding points.' })
    return undefined
  }
  if (kind === 'level' && (gift || (amount ?? points) >= 1)) {
    raiseLevel(game, key, beast)
    return undefined
  }
  if (!gift && points < 1) return false
  return grow(game, key, beast, gift ? 0 : 1)
}

/** The collection is a level ahead until the beast in the line-up has celebrated its own. */
const atReachedLevel = ({ state }: Game, beast: BeastRecord): BeastRecord => {
  const listed = state.beasts.find(other => other?.id === beast.id)
  return { ...beast, level: Math.max(beast.level, listed?.level ?? 0) }
}

function raiseLevel(game: Game, key: ReturnType<typeof placeAt>['beast'], beast: BeastRecord): void {
  const raised = getCurrentBeast({ ...beast, level: beast.level + 1 })
  game.update({ [key]: raised, beasts: changeBeast(game.state.beasts, beast.id, () => copy(raised)) })
  game.saveGame()
  analytics.logEvent('level_up', { level: raised.level, character: beast.img })
}

function grow(game: Game, key: ReturnType<typeof placeAt>['beast'], beast: BeastRecord, cost: number): string | 0 {
  if (cost) game.setAchievements('pointsUsed', cost)
  const reached = atReachedLevel(game, beast)
  const grown = getCurrentBeast(reached, 1)
  const pointsOfFive = grown.pointsOfFive + getPointsOfFiveToAdd(reached.level)
  const level = beast.pointsOfFive % POINTS_PER_LEVEL === 0 ? grown.level + 1 : grown.level
  game.update({
    [key]: { ...grown, pointsOfFive, level: beast.level },
    points: game.state.points - cost,
    beasts: changeBeast(game.state.beasts, beast.id, () => copy({ ...grown, pointsOfFive, level })),
  })
  game.saveGame()
  game.setAttackSpeed()
  return getDifference(beast, grown)
}

/** Puts a beast into a place of the line-up. The main place is never left empty, not even for a slot. */
export function setCurBeast(game: Game, beast: BeastRecord | false, place = 0): void {
  const { beast: key } = placeAt(place)
  const { curBeast, beasts } = game.state
  const isMain = key === 'curBeast'
  if (isMain ? !beast : beast && beast.id === curBeast.id && !game.state[key]) return
  game.update({ [key]: beast && copy(beast), beasts: beasts.filter(Boolean) })
  if (isMain) game.setAttackSpeed()
  game.saveGame()
}

export function sellBeast(game: Game, id: BeastRecord['id'], price: number): void {
  const { beasts, coins } = game.state
  const left = beasts.filter(beast => beast && beast.id !== id)
  if (!beasts.some(beast => beast?.id === id)) return
  if (!left.length) {
    game.update({ showAlert: 'You cannot sell your only beast' })
    return
  }
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
  game.update({ beasts: left, coins: coins + price })
  game.saveGame()
}

/** Feeds a beast of the line-up, which makes it more loyal. */
export function useFood(game: Game, loyalty = 1, place?: number): void {
  const { beast: key } = placeAt(place)
  const { [key]: beast, food, curBeast, beasts, feedNotifications } = game.state
  if (!beast || food < 1) return
  if (feedNotifications) {
    CancelNotification('feed')
    ScheduleNotification(notificationTime('day'), 'feed', game.state.language, curBeast.name)
    game.offerReminders()
  }
  const feed = (fed: BeastRecord) => ({ ...fed, loyalty: fed.loyalty + loyalty })
  game.update({
    food: food - 1,
    foodTimer: fullUntil(),
    [key]: feed(beast),
    beasts: changeBeast(beasts, beast.id, feed),
  })
  game.saveGame()
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
}

export function petBeast(game: Game, place?: number): void {
  const { beast: key } = placeAt(place)
  const { [key]: beast, beasts } = game.state
  if (!beast) return
  const timesPet = (beast.timesPet ?? 0) + 1
  const pet = (petted: BeastRecord) => ({ ...petted, timesPet })
  game.update({ [key]: pet(beast), beasts: changeBeast(beasts, beast.id, pet), petting: true })
  game.saveGame()
}

/** The strongest beast outside the line-up. */
export function getNextHighestBeast(game: Game): BeastRecord | undefined {
  const { state } = game
  return getBestFreeBeast(
    state.beasts,
    lineupPlaces.map(({ beast }) => state[beast]),
  )
}

/** Gives the first open slot that is empty to the strongest beast without a place. */
export function setNextSlot(game: Game): void {
  const slot = getOpenSlot(game.state.grade, game.state)
  const beast = slot && game.getNextHighestBeast()
  if (beast) game.update({ [slot]: copy(beast) })
}

/** The level at which a player's beasts count for opponents; `capped` keeps it just short of the top. @public */
export const getHighestRatedBeast = (_game: Game, beasts: readonly (BeastRecord | null | false)[], capped = false): number =>
  getHighestLevel(beasts, capped)

/** Works the beasts of the line-up out anew, and brings the collections of beasts and collars in step with it. */
export function updateAllBeasts(game: Game): void {
  const { state } = game
  const beasts = state.beasts.filter(Boolean).map(beast => getCurrentBeast(beast))
  const collars = [...state.collars]
  const lineup: Record<string, BeastRecord> = {}
  for (const { beast: beastKey, collar: collarKey } of lineupPlaces) {
    const held = state[beastKey]
    if (held) {
      const beast = getCurrentBeast(atReachedLevel(game, held))
      lineup[beastKey] = beast
      const place = beasts.findIndex(({ id }) => id === beast.id)
      beasts[place < 0 ? beasts.length : place] = copy(beast)
    }
    const collar = state[collarKey]
    if (isCollar(collar) && !collars.some(({ id }) => id === collar.id)) collars.push({ ...collar })
  }
  game.update({ ...lineup, beasts, collars })
}

const isCollar = (collar: CollarRecord | Record<string, never>): collar is CollarRecord => Boolean(collar.name)

export function setCollar(game: Game, collar: CollarRecord, place?: number): void {
  game.update({ [placeAt(place).collar]: { ...collar } })
  game.saveGame()
  game._hideModal()
}

/** Sells a collar that no beast wears. @public */
export function sellCollar(game: Game, id: CollarRecord['id']): void {
  const { state } = game
  const sold = state.collars.find(collar => collar.id === id)
  if (!sold || lineupPlaces.some(({ collar }) => state[collar].id === id)) return
  game.update({ collars: state.collars.filter(collar => collar !== sold), coins: state.coins + getCollarSellPrice(sold.name) })
  game.setAchievements('collarsSold')
  soundPlayer.playPoint(undefined, game.remote.value.globalVolume)
}
