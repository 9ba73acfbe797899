import { analytics } from '../../platform/analytics'
import { type Milestone, postClassMilestone } from '../../requests/classes'
import { getNFTRewards } from '../../requests/superChests'
import { launchOf } from '../../rules/battles/battleLaunch'
import type { NewBeast } from '../../rules/beasts/beastRecords'
import { now } from '../../rules/clock'
import { convertGradeToNumber, isOnRoad } from '../../rules/course/grades'
import { ARENA_LVL } from '../../rules/levelGates'
import type { GradeTeachers } from '../../rules/school/schoolRecords'
import {
  countBeaten,
  getReachedGrade,
  getTeacherProgress,
  readTeacherKey,
  type TeacherProgress,
  teachersField,
} from '../../rules/school/teacherProgress'
import { type GradeKey, gradeKeys } from '../../rules/screenKeys'
import type { ScreenProps } from '../../rules/screenProps'
import { extractNumber } from '../../rules/texts/numberTexts'
import type { GradeValue } from '../../rules/values'
import { isFree } from '../../state/isFree'
import type { State } from '../../state/state'
import type { Game } from '../game'

/** The battle's results come first. */
const SAVE_AFTER_WIN = 10_000
const LAST_GRADE = 8
const LAST_ROAD_LEVEL = 400
/** On these road levels a player without an account is reminded of the danger of losing the game. */
const reminderLevels: GradeValue[] = ['L1', 'L23', 'L53']
const GRADUATION_STORY = 9
const WINS_PER_SPEECH_GRADE = 3
const LAST_SPEECH_GRADE = 14
/** Where the road opens new vocabulary, and gives a trap for it. */
const roadTrapLevels: GradeValue[] = ['L26', 'L51', 'L76', 'L101', 'L126']
const TUTORIAL_CLEARED = 999

const setFlag = (flags: readonly boolean[], place: number, value: boolean): boolean[] =>
  flags.map((flag, other) => (other === place ? value : flag))

/** Where a battle met on the map leads back to. */
type MapRoute = ScreenProps['adventure']

/** Records a win against a teacher of a grade or against a beast of the road, while that battle's screen is still open. */
export function setBossFinished(game: Game, which: GradeKey | 'legendaryBeasts'): void {
  game.setAchievements('teachersDefeated')
  if (which === 'legendaryBeasts') climbRoad(game)
  else beatTeacher(game, which)
  game.after(SAVE_AFTER_WIN, () => {
    game.saveGame()
    game.uploadNext().catch(() => {})
  })
}

function beatTeacher(game: Game, gradeKey: GradeKey): void {
  const { gameScreen } = game.state
  const field = teachersField(gradeKey)
  const beaten = readTeacherKey(gameScreen)
  if (beaten?.grade === gradeKey && game.state[field][beaten.teacher]) {
    const teachers = { ...game.state[field], [beaten.teacher]: false }
    game.update({ [field]: teachers })
    if (gameScreen === 'entranceOne') game.addToAnalytics('check_point_firstTeacherDefeated')
    game.addSuperChestForBossWin(teachers, gradeKeys.indexOf(gradeKey))
  }
  advance(game)
}

/** On the map teachers of higher grades can be met early: a grade counts once the player has come to it. */
function advance(game: Game): void {
  const { state } = game
  const { grade: left } = state
  if (typeof left !== 'number') return
  const reached = getReachedGrade(left, state)
  if (reached === left) return

  const graduates = reached > LAST_GRADE
  const inSchool = Math.min(reached, LAST_GRADE)
  const route = getMapRoute(state)
  game.checkIfBackendSaved()
  if (graduates) {
    game.checkForStartingTitles('justGraduated')
    game.postMilestone('graduation')
  }
  game.update({
    grade: graduates ? 'L1' : reached,
    gradeBossDisable: state.gradeBossDisable.map((disabled, grade) => (grade < left || grade > reached ? disabled : grade !== reached)),
    traps: state.traps + inSchool - left + (graduates ? 4 : 0),
    animateStudy: true,
    showMasteredWords: true,
    ...(inSchool > left && { gradeBattlesCurrentSection: inSchool }),
    ...(left === 0 && { tutorialFirst: 10.5 }),
    ...(graduates && { coins: state.coins + 2000, points: state.points + 5, showNativeChars: false }),
  })
  game.saveGame()
  openVocab(game)
  if (left === 0) game.addToAnalytics('check_point_enteredInstitution')
  if (graduates) game.addToAnalytics('check_point_graduatedInstitution')
  game.playStory(graduates ? GRADUATION_STORY : reached, route)
}

/** New sections get their example sentences and the player's statistics, and the search finds what is in them. */
const openVocab = (game: Game): void => void game.calculateWordData(game.state, false, 'stayOnScreen')

function getMapRoute({ gameScreenProps }: State): MapRoute | undefined {
  const { type, dialogue, coordsKey } = launchOf(gameScreenProps)
  return type === 'exploreBattle' && dialogue ? { dialogue, coordsKey, winLose: 'win' } : undefined
}

function climbRoad(game: Game): void {
  const { grade, gameScreen, traps } = game.state
  if (gameScreen !== 'legendaryBeasts' || !isOnRoad(grade)) return
  const level = Math.min(extractNumber(grade) + 1, LAST_ROAD_LEVEL)
  const reached: GradeValue = `L${level}`
  // The battle still shows the beast of the old level.
  game.write({ grade: reached, traps: level % 10 === 0 ? traps + 1 : traps })
  noteRoadCheck(game)
  if (roadTrapLevels.includes(reached)) openVocab(game)
  if (reminderLevels.includes(reached)) game.checkIfBackendSaved()
  if (reached === 'L100') game.postMilestone('defeatedDirector')
  game.addToAnalytics('brightwayRoadBattlesWon')
}

/** What the key of a teacher's battle, or of a grade alone, says about that grade. Nothing for another key. */
export function checkIfTeacherFinished(game: Game, key: string): TeacherProgress | undefined {
  const named = readTeacherKey(key)
  return named && getTeacherProgress(game.state[teachersField(named.grade)], named.teacher)
}

/** The first and the second teacher beaten in a grade each bring a super chest, which the server grants. */
export function addSuperChestForBossWin(game: Game, teachers: GradeTeachers | undefined, gradeNumber?: number): void {
  const { grade, savedSuperChestChecks } = game.state
  if (typeof grade !== 'number' || !teachers) return
  const beaten = countBeaten(teachers)
  if (beaten !== 1 && beaten !== 2) return
  game.update({ savedSuperChestChecks: [...savedSuperChestChecks, 2 * (gradeNumber ?? grade) + beaten - 1] })
  game.saveGame()
}

/** Every fifth road level brings a super chest. */
function noteRoadCheck(game: Game): void {
  const { grade, lastSuperChestAdded, savedSuperChestChecks } = game.state
  if (!isOnRoad(grade) || grade === lastSuperChestAdded) return
  const level = extractNumber(grade)
  if (level % 5 !== 0) return
  game.update({ savedSuperChestChecks: [...savedSuperChestChecks, String(level)], lastSuperChestAdded: grade })
  game.saveGame()
}

/** Asks the server for the super chests earned since the last time, and opens them. Without an answer they wait. */
export async function checkForRoadSuperChests(
  game: Game,
  fromMenu?: 'isMainMenu' | boolean,
  fromPlayAndLearn?: 'isPlayAndLearn' | boolean,
): Promise<void> {
  noteRoadCheck(game)
  const { savedSuperChestChecks: sent, username, grade, gameScreen } = game.state
  if (!sent.length) return
  try {
    const granted = await game.reply(getNFTRewards(game.state, username, 'game', sent, grade))
    const { savedSuperChestChecks: waiting, superChests } = game.state
    // Asked twice, the server answers twice: the first answer has settled it.
    if (!sent.some(check => waiting.includes(check))) return
    game.update({
      savedSuperChestChecks: waiting.filter(check => !sent.includes(check)),
      superChests: superChests + granted,
    })
    // The main menu offers them again when the player is back from what was begun meanwhile.
    if (!isFree(game.state, gameScreen)) return
    game.update({ showAlert: chestText(grade, granted) })
    game.setScreen('superChest', { isExplore: !fromMenu, ...(fromPlayAndLearn && { type: 'playAndLearn' }) })
  } catch (error) {
    console.log('error getting super chests', error)
  }
}

function chestText(grade: GradeValue, granted: number): string {
  const chests = granted <= 1 ? 'a Super Chest' : `${granted} Super Chests`
  const beaten =
    isOnRoad(grade) && grade !== 'L1'
      ? `${5 * granted} levels on Brightway Road`
      : `${granted} Institution Teacher${granted === 1 ? '' : 's'}`
  return `For beating ${beaten}, you were given ${chests}!`
}

/** Plays the story scene of a grade or of the road. A `route` leads from it back to the map. */
export function playStory(game: Game, index: number, route?: MapRoute): void {
  const { grade, language, storyFinished, brightwayRoadStoryFinished } = game.state
  if (isOnRoad(grade) && grade !== 'L1') {
    game.update({ brightwayRoadStoryFinished: setFlag(brightwayRoadStoryFinished, index, false) })
    openStory(game, index === 2 || index === 4 ? 'preStory' : 'story')
    return
  }
  const opensOnMap = index === 0 && language !== 'Spanish' && language !== 'English-es'
  game.update({ storyFinished: setFlag(storyFinished, index, false) })
  if (route) game.setScreen(opensOnMap ? 'adventure' : 'preStory', route)
  else openStory(game, opensOnMap ? 'story' : 'preStory')
}

/** Who closes the page during the ceremony hasn't seen its scene: the next start begins with them. */
function openStory(game: Game, gameScreen: 'preStory' | 'story'): void {
  game.update({ gameScreen, unseenStory: gameScreen === 'preStory' ? game.state.grade : undefined })
  game.saveGame()
}

/** Gives the trap of a road level that opens new vocabulary, once. Tells whether it did. */
export async function addTraps(game: Game): Promise<boolean> {
  const { grade, brightwayRoadVocabTraps, traps } = game.state
  const index = roadTrapLevels.indexOf(grade)
  if (!brightwayRoadVocabTraps[index]) return false
  game.update({ brightwayRoadVocabTraps: setFlag(brightwayRoadVocabTraps, index, false), traps: traps + 1 })
  game.saveGame()
  game.showModal('rewardPopUp', {
    small: true,
    showVocab: true,
    text: 'You unlocked another level of BW Vocab! You were given a trap.',
  })
  return true
}

/** Records a win against a speech teacher; after all of them, `onRoad`, one on the speech road. */
export function setSpeechFinished(game: Game, speechGrade: number, onRoad?: boolean): void {
  const { speechInstitution, speechRoadLevel } = game.state
  if (onRoad) {
    game.update({ speechRoadLevel: (speechRoadLevel || 1) + 1 })
    return
  }
  const wins = speechInstitution[speechGrade] ?? WINS_PER_SPEECH_GRADE
  if (wins >= WINS_PER_SPEECH_GRADE) return
  game.write({ speechInstitution: { ...speechInstitution, [speechGrade]: wins + 1 } })
  if (speechGrade === LAST_SPEECH_GRADE && wins + 1 === WINS_PER_SPEECH_GRADE) graduateInSpeech(game)
}

const skyPhoenix = (): NewBeast => ({
  name: 'Sky Phoenix',
  img: 'skyphoenix',
  level: 70,
  attack: 282,
  speed: 33,
  life: 31_018,
  loyalty: 0,
  pointsOfFive: 0,
  timesPet: 0,
  timestamp: now(),
})

function graduateInSpeech(game: Game): void {
  game.setRewards({ type: 'beast', details: skyPhoenix() })
  const { traps, coins, points } = game.state
  game.update({ traps: traps + 20, coins: coins + 10_000, points: points + 50 })
  game.saveGame()
  game.after(3_000, () => game.setScreen('preStory', { speechGraduation: true }))
  game.postMilestone('speechGraduation')
  game.addToAnalytics('check_point_graduatedSpeechInstitution')
}

/** Marks the chosen area of the trap grid as explored. */
export function setExplored(game: Game): void {
  const { whichGrid, mapExplored } = game.state
  if (whichGrid === undefined || mapExplored[whichGrid]) return
  game.setAchievements('placesExplored')
  game.update({ mapExplored: setFlag(mapExplored, whichGrid, true), animateGrid: whichGrid, explores: game.state.explores - 1 })
  game.saveGame()
}

type TutorialTrack = 'tutorialFirst' | 'tutorialArena' | 'trapBeastsTutorial'

const tutorialTracks: Record<TutorialTrack, { event: string; isOn: (state: State) => boolean }> = {
  tutorialFirst: { event: 'tutorial_', isOn: () => true },
  tutorialArena: { event: 'tutorial_arena_', isOn: ({ curBeast }) => curBeast.level >= ARENA_LVL },
  trapBeastsTutorial: { event: 'tutorial_trap_beasts_', isOn: ({ grade }) => grade === 1 },
}

/** Moves a tutorial on by `step` if it stands at `value`; "clear" ends it. */
export function setTutorial(game: Game, value: number | 'clear', track: TutorialTrack, step = 1): void {
  const { event, isOn } = tutorialTracks[track]
  const stage = game.state[track]
  if (!isOn(game.state)) return
  if (value === 'clear') {
    game.update({ [track]: TUTORIAL_CLEARED })
    return
  }
  if (track === 'tutorialFirst' && value === 12 && stage === 10) analytics.logEvent('tutorial_complete')
  if (value !== stage) return
  game.update({ [track]: value + step })
  if (value !== 0 || track !== 'tutorialFirst') analytics.logEvent(event + String(value).replace('.', 'point'))
}

/** Moves the older tutorial on if it stands at this stage. */
export function passTutorialStage(game: Game, stage: number): void {
  if (game.state.tutorialStage === stage) game.update({ tutorialStage: stage + 1 })
}

/** Lets the class know what the player has achieved. Nobody waits for it. */
export function postMilestone(game: Game, which: Milestone): void {
  const { username, class: className } = game.state
  postClassMilestone(game.state, which, username, className).catch(() => {})
}

/** Takes over the grade that the placement test has shown, from 0 to 8. */
export function setExamResults(game: Game, hiddenGrade: number): void {
  const { booksObj, grade } = game.state
  game.update({ hiddenGrade, ...(hiddenGrade >= 3 && { booksObj: { ...booksObj, bookId: 10 } }) })
  game.saveGame()
  if (convertGradeToNumber(grade) < hiddenGrade) game.calculateWordData(game.state, false, 'stayOnScreen')
}

/** Counts an event of the game's course. */
export const addToAnalytics = (_game: Game, event: string): void => analytics.logEvent(`game_${event}`)
