import { launchOf } from '../../rules/battles/battleLaunch'
import type { CourseList } from '../../rules/course/courseRecords'
import { getOpenSection, LAST_SECTION } from '../../rules/course/grades'
import { LAST_INCORRECT } from '../../rules/course/studyCategories'
import { percentCorrect } from '../../rules/course/wordStatistics'
import { getSpeechGrade } from '../../rules/school/institution'
import { screenOpenerOf } from '../../rules/screenProps'
import { listOfCategory } from '../../state/courseLists'
import type { State } from '../../state/state'
import type { Game } from '../game'

/** The choice that leaves the head start as it is. */
const KEEP_HIDDEN_GRADE = 8
/** Whoever has answered so many and so few of them right may want to begin lower. */
const EASIER = { answers: 40, percent: 60 }

const none: CourseList = []

/** The last section of the course that is open now: 0 to 14. */
export function getVocabGrade(game: Game): number {
  const { gameScreen, gameScreenProps, grade } = game.state
  if (gameScreen === 'clanBossesBattle') return LAST_SECTION
  if (gameScreen === 'explore' && grade === 1) return 0
  const { type, item } = launchOf(gameScreenProps)
  return (type === 'playAndLearn' ? item?.currentGradeIndex : undefined) ?? getOwnSection(game.state)
}

const getOwnSection = ({ gameScreen, speechInstitution, grade, hiddenGrade }: State): number =>
  gameScreen === 'speechInstitution' ? getSpeechGrade(speechInstitution) : getOpenSection(grade, hiddenGrade)

/** The course list of a category. While the player studies the last mistakes, these stand in its place. */
export function getVocab(game: Game, category: string): CourseList {
  const { gameScreen, gameScreenProps, incorrectHistoryList } = game.state
  const list = listOfCategory(category)
  const isHistory = gameScreen === 'brightwayVocab' && screenOpenerOf<'brightwayVocab'>(gameScreenProps).id === LAST_INCORRECT
  return (isHistory ? incorrectHistoryList : game.state)[list] ?? none
}

/** The open sections of a list without those that the player leaves out. */
export function removeGradesFromVocab(game: Game, removed: readonly number[], list: CourseList): CourseList {
  const last = game.getVocabGrade()
  return list.filter((_, section) => section <= last && !removed.includes(section))
}

/** Narrows the next study battle to the sections that the player has kept. */
export function modifyBattleVocab(game: Game, mode: string, removed: readonly number[] | undefined, category: string): void {
  if (mode !== 'normal' || !removed?.length) return
  const currentBattleVocab = game.removeGradesFromVocab(removed, game.getVocab(category))
  if (currentBattleVocab.length) game.update({ currentBattleVocab })
}

/** Gives the player a head start in the course. */
export function setHiddenGrade(game: Game, grade: number): void {
  const before = game.getVocabGrade()
  const hiddenGrade = grade === KEEP_HIDDEN_GRADE ? game.state.hiddenGrade : grade
  game.update({ hiddenGrade })
  game.saveGame()
  // Only open sections show the player's statistics.
  if (before < hiddenGrade) game.calculateWordData(game.state, false, 'stayOnScreen')
}

/** Offers a beginner with a head start an easier one when most answers are wrong. */
export function checkToShowSkillLevelModal(game: Game): void {
  const { grade, showedChangeSkillLevel, hiddenGrade, questionsAnsweredCorrectly, questionsAnsweredIncorrectly } = game.state
  if (grade !== 0 || showedChangeSkillLevel || hiddenGrade === 0) return
  const isWeak = percentCorrect(questionsAnsweredCorrectly, questionsAnsweredIncorrectly) <= EASIER.percent
  if (questionsAnsweredCorrectly + questionsAnsweredIncorrectly >= EASIER.answers && isWeak) game.showModal('changeSkillLevel')
}

/** Chooses between coins and points as the store's daily gift. */
export function setAllVocabRewards(game: Game): void {
  game.update({ allVocabRewards: !game.state.allVocabRewards })
  game.saveGame()
}
