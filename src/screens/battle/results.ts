import { getPointsOfFiveToAdd, TOP_LEVEL } from '../../rules/beasts/beastGrowth'
import type { BeastRecord } from '../../rules/beasts/beastRecords'
import { beastFields, placeAt } from '../../rules/beasts/lineupPlaces'
import { shuffle } from '../../rules/chance'
import { now } from '../../rules/clock'
import { getNewMasteredWords, type MasteryRow } from '../../rules/course/mastery'
import { quickMessages } from '../../rules/social/quickMessages'
import type { Fight } from './fight'

/** Everybody sees the loser fall before the results cover it. */
const FALLS = 700

export type Ending = {
  winLose: 'win' | 'lose'
  rewards: string
  /** Why a battle that the beast won is lost all the same. */
  lostBecausePercent: string
  percentageForTheLeague?: number | string
  addedLoyalty: boolean
  didRunAway: boolean
  /** What the battle has brought. */
  xp: number
  points: number
}

/** What the results show. All of it is worked out once, when they open. */
export type Results = Ending & {
  /** The place in the line-up of the beast that fought last, and how it stood before it got its points. */
  place: number
  level: number
  pointsOfFive: number
  levelsUp: boolean
  /** Items mastered since the last battle. */
  mastered: MasteryRow[]
  masteredTotal: number
  messageArray: string[]
}

/** Points on the way to the beast's next level, of five. The stored figure is a step ahead. */
export function getShownPoints({ level, pointsOfFive }: Pick<BeastRecord, 'level' | 'pointsOfFive'>): number {
  return (pointsOfFive + 5 - getPointsOfFiveToAdd(level)) % 5
}

/** The place of the beast that fights now: empty slots have no row. */
export function getPlace({ state }: Fight): number {
  const key = state.orderedBeasts?.[state.onBeastIndex]?.key ?? 'curBeast'
  return beastFields.indexOf(key)
}

/** Both are given by the results when their animation has come so far, or when the battle closes. */
export type Growth = { givePoints: () => void; raiseLevel: () => void }

/** Hands the battle's points to the beast that fought, which may reach its next level, or to the player if it has grown up. */
export function owePoints(fight: Fight, points: number): Growth | undefined {
  const { game } = fight
  const place = getPlace(fight)
  const beast = game.state[placeAt(place).beast]
  if (!beast || points <= 0) return undefined
  if (beast.level >= TOP_LEVEL) {
    game.setRewards({ type: 'points', amount: points, mute: true })
    return undefined
  }
  const levelsUp = reachesLevel(beast, points)
  const raiseLevel = () => {
    game.addPoint('level', place, points, 'dontRemovePoints')
    // Whoever leaves early sees it on the next screen.
    if (fight.hasLeft) game.update({ unseenLevel: { img: beast.img, level: beast.level + 1 } })
  }
  return {
    givePoints: fight.owe(() => {
      for (let point = 0; point < points; point++) game.addPoint(undefined, place, undefined, 'dontRemovePoints')
    }),
    raiseLevel: levelsUp ? fight.owe(raiseLevel) : () => {},
  }
}

const reachesLevel = (beast: BeastRecord, points: number): boolean =>
  beast.level < TOP_LEVEL && getShownPoints(beast) + points * getPointsOfFiveToAdd(beast.level) >= 5

/** Each item newly mastered brings a coin, once: when the results are left, or when the game ends over them. It is no longer new then. */
export function payMastered(fight: Fight, coins: number): void {
  const { game, mastered } = fight
  if (coins === 0 || !mastered) return
  fight.mastered = undefined
  game.setAlreadyMastered(mastered)
  game.setRewards({ type: 'coins', amount: coins })
}

export function openResults(fight: Fight, ending: Ending): void {
  if (fight.ended) return
  const { game, key } = fight
  const { wordData, grammarData, sentenceData, alreadyMastered, language } = game.state
  const achievements = { ...game.state.achievements }
  const found = getNewMasteredWords(wordData, grammarData, sentenceData, alreadyMastered, achievements, mastered => {
    fight.mastered = mastered
  })
  game.update({ achievements })
  fight.owe(() => payMastered(fight, found.new.length))
  const place = getPlace(fight)
  const beast = game.state[placeAt(place).beast] || game.state.curBeast
  const lists = quickMessages(language)
  const show = () => fight.update({ isModalVisible: true })
  const untilSeen = fight.fellAt + FALLS - now()
  if (untilSeen > 0) fight.after(untilSeen, show)
  else show()
  fight.update({
    results: {
      ...ending,
      place,
      level: beast.level,
      pointsOfFive: getShownPoints(beast),
      levelsUp: reachesLevel(beast, ending.points),
      mastered: found.new,
      masteredTotal: found.total,
      messageArray: shuffle(key === 'arenaBattleAttack' ? lists.attack : lists[ending.winLose]),
    },
  })
}
