import { useRef, useState } from 'react'
import type { Game } from '../../game/game'
import { look, soundPlayer } from '../../kit'
import { useOwner } from '../../platform/owner'
import { getServerTime } from '../../requests/serverTime'
import { getLoyaltyLevel } from '../../rules/beasts/beastBonuses'
import { TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import { shownName } from '../../rules/beasts/beastNames'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { lineupPlaces, placeAt } from '../../rules/beasts/lineupPlaces'
import { now, SECOND } from '../../rules/clock'
import { getMinutesSeconds } from '../../rules/texts/timeTexts'

const FED_TEXT_AFTER = 1_600
const STORE_AFTER = 500
const CELEBRATES = 2_200
const POINTS_PER_LEVEL = 5
/** The count with which the last level is reached. */
const LAST_LEVEL_UP = 345

/** The next point of a beast that stands at this count raises its level. */
const isLevelDue = (pointsOfFive: number): boolean =>
  pointsOfFive >= POINTS_PER_LEVEL && pointsOfFive <= LAST_LEVEL_UP && pointsOfFive % POINTS_PER_LEVEL === 0

/** A meal brings a beast to its next loyalty level, but not past it. */
const loyaltyOfMeal = ({ loyalty, timesPet }: Pick<BeastRecord, 'loyalty' | 'timesPet'>): 1 | 2 =>
  getLoyaltyLevel(loyalty + 1, timesPet).level > getLoyaltyLevel(loyalty, timesPet).level ? 1 : 2

const secondsLeft = (foodTimer: number): number => Math.max(0, Math.floor(foodTimer - now() / SECOND))

const plain = { weight: 700, color: look.white } as const
const flashing = { weight: 900, color: look.gold } as const
export type LevelLine = typeof plain | typeof flashing

/** What was shown stays in the list, so that nothing appears twice. */
type Shown<Text> = { id: number; text: Text }
const added =
  <Text>(text: Text) =>
  (shown: readonly Shown<Text>[]) => [...shown, { id: shown.length, text }]

/** Feeding and raising the beast at a place of the line-up, with what the cabin shows of it. */
export function useCare(game: Game, place: number) {
  const owner = useOwner()
  const [texts, setTexts] = useState<readonly Shown<string>[]>([])
  const [levels, setLevels] = useState<readonly Shown<number>[]>([])
  const [loyaltyAnimation, setLoyaltyAnimation] = useState(0)
  const [letFeed, setLetFeed] = useState(false)
  const [levelLine, setLevelLine] = useState<LevelLine>(plain)
  const [hasGrown, setGrown] = useState(false)
  const isFeeding = useRef(false)
  const isTimerReady = now() / SECOND >= game.state.foodTimer
  const { beast: key } = placeAt(place)
  const rise = (text: string) => setTexts(added(text))

  /** The count is taken from the game, not from the screen: of two quick presses only one raises the level. */
  const addPoint = () => {
    const { [key]: beast, points } = game.state
    const gained = game.addPoint(null, place)
    if (!beast || beast.level >= TOP_LEVEL || gained === false) return
    if (gained) rise(gained)
    if (!isLevelDue(beast.pointsOfFive)) return
    game.addPoint('level', place, points)
    soundPlayer.playLevelUp(null, game.remote.value.globalVolume)
    setLevels(added(beast.level + 1))
    celebrate()
    setLevelLine(flashing)
    owner.after(1_000, () => setLevelLine(plain))
    owner.after(2_000, () => setLevelLine(flashing))
    owner.after(3_000, () => setLevelLine(plain))
  }

  /** The beast jumps, and whatever tip is due waits until then: it would lie over the banner. */
  const celebrate = () => {
    const tip = game.state.showWalkthrough
    game.setShowWalkthrough(false)
    setGrown(true)
    owner.after(CELEBRATES, () => {
      setGrown(false)
      if (tip && !game.state.achievements.feedBeast) game.setShowWalkthrough(tip)
    })
  }

  const feedPressHandler = async () => {
    const { food, foodTimer, [key]: pressed } = game.state
    if (food <= 0) return game.update({ showAlert: needsFood(game) })
    game.setShowWalkthrough(false)
    if (!isTimerReady && !letFeed) {
      const left = secondsLeft(foodTimer)
      if (!left) setLetFeed(true)
      const wait = `Your beast is all fed. You can feed your beast again in ${getMinutesSeconds(left)}.`
      return game.update({ showAlert: left ? wait : 'You can now feed your pet!' })
    }
    if (isFeeding.current) return
    isFeeding.current = true
    const isClockRight = await game.reply(getServerTime()).then(
      () => true,
      () => false,
    )
    isFeeding.current = false
    const { food: left, foodTimer: lock } = game.state
    // Meanwhile it may have changed its place, and a cabin that was closed may have fed as well.
    const stands = lineupPlaces.findIndex(({ beast: key }) => pressed && game.state[key] && game.state[key].id === pressed.id)
    const beast = stands < 0 ? false : game.state[placeAt(stands).beast]
    if (!isClockRight || !beast || left <= 0 || secondsLeft(lock) > 0) return
    // biome-ignore lint/correctness/useHookAtTopLevel: a meal, not a hook.
    game.useFood(loyaltyOfMeal(beast), stands)
    game.setAchievements('feedBeast')
    setLoyaltyAnimation(count => count + 1)
    setLetFeed(false)
    owner.after(FED_TEXT_AFTER, () => rise(`You fed your ${shownName(beast.name)}`))
  }

  return { addPoint, feedPressHandler, isTimerReady, letFeed, texts, levels, loyaltyAnimation, hasGrown, ...levelLine }
}

const needsFood = (game: Game) => ({
  text: 'Need more food to feed beast. You can find it in chests or buy it with coins in the store.',
  buttonText: 'GO TO STORE',
  buttonWidth: 21,
  onPress: () => void game.after(STORE_AFTER, () => game.showModal('store')),
})
