import { courseValues } from '../../game/courseValues'
import type { Game } from '../../game/game'
import { addStars, type WonStars } from '../../game/wonStars'
import { now } from '../../rules/clock'
import { runningPrize } from '../../rules/rewards/countdownPrizes'
import { checkIfDailyQuestsPending } from '../../rules/rewards/questSets'
import type { GradeSection } from '../../rules/school/schoolRecords'
import { countUnclaimedRewards, fillInBeasts, getStarsObj, gradeBattleCategories, type StarsSummary } from '../../rules/school/starCounts'
import { screenOpenerOf } from '../../rules/screenProps'
import { questsOfDay } from '../../state/questsOfDay'

/** What the screen works out once, when it opens. */
export type Visit = {
  sections: GradeSection[]
  stars: StarsSummary
  won?: WonStars
  /** The sections are other than those of the game. */
  isNew: boolean
  unclaimedRewards: number
  canCollectTimeReward: boolean
  isDailyQuestsPending: boolean
}

/** Takes in the battle that the player comes back from, and draws the opponents that are missing. */
export function planVisit(game: Game): Visit {
  const { gameScreenProps, minimumStarsToTry, starRewards } = game.state
  const sections = structuredClone(game.state.gradeBattlesArray)
  const { item, didWin } = screenOpenerOf<'playAndLearn'>(gameScreenProps)
  const won = didWin === true ? addStars(sections, item) : undefined
  const isNew = !!won || sections.some(lacksOpponents)
  if (isNew) fillInBeasts(sections)
  const stars = getStarsObj(sections, courseValues(game).useLetters, minimumStarsToTry)
  return { sections, stars, won, isNew, unclaimedRewards: countUnclaimedRewards(stars.total, starRewards), ...lookForRewards(game) }
}

/** Tells the game what the visit began with. */
export function beginVisit(game: Game, { sections, stars, isNew }: Visit): void {
  const { item } = screenOpenerOf<'playAndLearn'>(game.state.gameScreenProps)
  // A teacher's battle has no category, and may have earned a chest.
  if (item && !item.category) game.checkForRoadSuperChests('isMainMenu', 'isPlayAndLearn')
  if (item) game.update({ gameScreenProps: false })
  if (isNew) game.setCustom('gradeBattlesArray', sections, 'saveGame')
  if (stars.total >= stars.totalPossible) game.setOneTimeTitle('all_star_title')
}

const lacksOpponents = (section: GradeSection) => gradeBattleCategories.some(category => section[`${category}Beasts`]?.includes(''))

function lookForRewards({ state }: Game): Pick<Visit, 'canCollectTimeReward' | 'isDailyQuestsPending'> {
  const { countdownPrizesObj, whichDailyQuest } = state
  const prize = runningPrize(countdownPrizesObj)
  const { quests } = questsOfDay(state)
  return {
    canCollectTimeReward: !!prize && now() > prize.collectionDate,
    isDailyQuestsPending: checkIfDailyQuestsPending(quests, whichDailyQuest),
  }
}
