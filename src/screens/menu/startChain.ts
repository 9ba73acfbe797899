import type { Game } from '../../game/game'
import { settlePurchases } from '../../game/purchases'
import { getTotalBeastsInDex } from '../../rules/beasts/beastiary'
import { isOnRoad } from '../../rules/course/grades'
import { shouldPlayStory } from '../../rules/school/gradeStory'
import { extractNumber } from '../../rules/texts/numberTexts'
import { isFree } from '../../state/isFree'
import type { State } from '../../state/state'
import { checkPopUp } from './popUpChain'

const MESSAGES_AFTER = 1_000
/** The first steps are behind a player with such a beast. */
const LEVEL_WITHOUT_TUTORIAL = 20

/**
 * What is due whenever the main menu opens. Each step knows by itself whether its day, week or month has come. The
 * conditions are those of the moment of opening, whatever the steps before have changed.
 */
export async function startChain(game: Game, atOpening: State = { ...game.state }): Promise<void> {
  const { tutorialFirst, curBeast, grade, noAudio, gameScreen, beasts } = atOpening
  // A quick player has gone on by now.
  const isHere = isFree(game.state, gameScreen)

  game.setTutorial(4, 'tutorialFirst', 2)
  const begun = game.beginPeriods()
  game.sendResults()
  void settlePurchases(game)
  game.setNextSlot()
  if (isHere) game.checkToShowSkillLevelModal()
  game.setLayout()
  if (grade !== 'L1' && tutorialFirst === 5 && curBeast.level < 5 && !noAudio) game.setLanguages()

  const wasClosed = isHere && atOpening.unseenStory === grade
  const story = isHere && shouldPlayStory(grade, atOpening.brightwayRoadStoryFinished)
  if (wasClosed) game.setScreen('preStory')
  else if (story !== false) game.playStory(story)
  const isInStory = wasClosed || story !== false || tutorialFirst === 0
  if (isOnRoad(grade) && grade !== 'L1' && !isInStory) {
    if (isHere) game.addTraps()
    game.setAchievements('levelsCompleted', extractNumber(grade), true)
  }
  if (curBeast.level >= LEVEL_WITHOUT_TUTORIAL && tutorialFirst < 100) game.setTutorial('clear', 'tutorialFirst')
  game.after(MESSAGES_AFTER, () => {
    game.setMessages(1, undefined, true)
    game.setPrivateMessages()
  })
  if (tutorialFirst === 0 && game.remote.value.store.alternate_main_screen_2 === 'false') game.setShowWalkthrough('mainMenuToBattle')

  // What is shown of a period that has ended needs the one that has begun.
  if (gameScreen === 'mainMenu' && !isInStory) begun.then(() => checkPopUp(game, atOpening))
  const beastDex = getTotalBeastsInDex(beasts)
  if (beastDex > 0) game.setCustom('beastDex', beastDex)
  await begun
}
