import type { Game } from '../app/game'
import { courseValues } from '../app/screenValues'
import { questsOfDay } from '../quests/questsOfDay'
import { now } from '../rules/clock'
import { checkIfDailyQuestsPending } from '../rules/questSets'
import type { GradeBattleCategory, GradeSection } from '../rules/records'
import { countUnclaimedRewards, fillInBeasts, getStarsObj, gradeBattleCategories, type StarsSummary } from './gradeBattleHelpers'

/** The slot whose battle has just been won, with its new stars and those it had before. */
export type WonStars = { currentGradeIndex: number; category: GradeBattleCategory; index: number; starsToGoFor: number; stars: number }

/** What the screen works out once, when it opens. */
export type Visit = {
  sections: GradeSection[]
  stars: StarsSummary
  won?: WonStars
  unclaimedRewards: number
  canCollectTimeReward: boolean
  isDailyQuestsPending: boolean
}

/** Opens the screen: takes in the battle that the player comes back from, and draws the opponents that are missing. */
export function openVisit(game: Game): Visit {
  const { gameScreenProps, minimumStarsToTry, starRewards } = game.state
  const sections = structuredClone(game.state.gradeBattlesArray)
  const { item, didWin } = gameScreenProps || {}
  const won = didWin === true ? addStars(sections, item) : undefined
  // A teacher's battle has no category, and may have earned a chest.
  if (item && !(item as Partial<WonStars>).category) game.checkForRoadSuperChests('isMainMenu', 'isPlayAndLearn')
  if (item) game.update({ gameScreenProps: false })

  if (won || sections.some(lacksOpponents)) {
    fillInBeasts(sections)
    game.setCustom('gradeBattlesArray', sections, 'saveGame')
  }
  const stars = getStarsObj(sections, courseValues(game).useLetters, minimumStarsToTry)
  if (stars.total >= stars.totalPossible) game.setOneTimeTitle('all_star_title')
  return { sections, stars, won, unclaimedRewards: countUnclaimedRewards(stars.total, starRewards), ...lookForRewards(game) }
}

/** Keeps the stars of a battle as soon as it is won: the game may be closed before the player comes back here. */
export function keepStars(game: Game, item: unknown): void {
  const sections = structuredClone(game.state.gradeBattlesArray)
  if (addStars(sections, item)) game.setCustom('gradeBattlesArray', sections, 'saveGame')
}

const lacksOpponents = (section: GradeSection) => gradeBattleCategories.some(category => section[`${category}Beasts`]?.includes(''))

/** Writes the stars of a won battle into its slot. A slot that the player's sections don't have changes nothing. */
function addStars(sections: readonly GradeSection[], item: unknown): WonStars | undefined {
  const { currentGradeIndex = -1, category, index = -1, starsToGoFor = 0, stars = 0 } = (item ?? {}) as Partial<WonStars>
  const slots = gradeBattleCategories.includes(category!) ? sections[currentGradeIndex]?.[category!] : undefined
  if (!slots || slots[index] === undefined) return undefined
  slots[index] = starsToGoFor
  return { currentGradeIndex, category: category!, index, starsToGoFor, stars }
}

function lookForRewards({ state }: Game): Pick<Visit, 'canCollectTimeReward' | 'isDailyQuestsPending'> {
  const { countdownPrizesObj, whichDailyQuest } = state
  const { currentId } = countdownPrizesObj
  const prize = currentId === undefined ? undefined : countdownPrizesObj[currentId]
  const { quests } = questsOfDay(state)
  return {
    canCollectTimeReward: !!prize && now() > prize.collectionDate,
    isDailyQuestsPending: checkIfDailyQuestsPending(quests, whichDailyQuest),
  }
}
