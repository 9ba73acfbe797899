import { Platform } from 'react-native'
import { alert } from '../../kit/frames/alerts'
import { analytics } from '../../platform/analytics'
import { logNewUserEvent } from '../../requests/logs'
import { profileLineup } from '../../rules/beasts/lineupPlaces'
import { now } from '../../rules/clock'
import { getDifficultyScreen, studyAreas } from '../../rules/course/studyAreas'
import { brightwayButtons, LAST_INCORRECT, speechButton } from '../../rules/course/studyCategories'
import { whereToSendToAdvanceGrade } from '../../rules/school/institution'
import type { ModalAlias, ModalKey, ScreenAlias, ScreenKey } from '../../rules/screenKeys'
import { screenOpenerOf } from '../../rules/screenProps'
import { mayRead, wordsIn } from '../../rules/social/chatMessages'
import { isClass } from '../../rules/social/classNames'
import { secondsToHms } from '../../rules/texts/timeTexts'
import { isFree } from '../../state/isFree'
import { FAR_FUTURE } from '../../state/player'
import type { State } from '../../state/state'
import type { Game } from '../game'
import type { Track } from '../musicOfScreens'

type ScreenProps = Record<string, unknown>

const listScreens = ['brightwayVocab', 'speech', 'handsFree']
/** Positions among the study categories. */
const categoryAliases = new Map<string, { position: number; toBattle: boolean }>(
  ['suggested', 'worst', 'slowest', 'lastSeen'].flatMap((name, position) => [
    [name === 'lastSeen' ? 'lastSeen' : `${name}Vocab`, { position, toBattle: false }],
    [`${name}Fight`, { position, toBattle: true }],
  ]),
)
/** New players are followed from screen to screen until they have this much XP. */
const FUNNEL_XP = 800
const HALF_FADE = 700
/** A screen or a modal has been drawn by then, and what flies in has arrived. */
const UNTIL_OPEN = 1_200

/** Goes to a screen. `vocabTab` and `totalItems` come from the lists when they start a battle. */
export function setScreen(
  game: Game,
  key: ScreenKey | ScreenAlias,
  props: ScreenProps | false = false,
  vocabTab?: number,
  totalItems?: number,
): void {
  game.keepsMoving(UNTIL_OPEN)
  const track = game.setSongs(key)
  const category = categoryAliases.get(key)
  if (category) {
    game.setScreen('brightwayVocab', { ...brightwayButtons[category.position], ...(props || {}), toBattle: category.toBattle })
    return
  }
  let own = keepCategory(game.state, key, props)
  leaveRace(game, own)
  own = keepTournament(game.state, key, own)
  if (key === 'brightwayVocab' && own && own.id === LAST_INCORRECT) game.organizeIncorrectHistory()
  reportMove(game, key, '>')
  const help = game.setShowHelp(key)
  const target = key === 'difficulties' ? getDifficultyScreen(game.state.studyDifficulty) : key
  own = keepList(game, target, own, vocabTab, totalItems)
  if (help) own = { ...(own || {}), showHelp: true }
  if (target === 'story') fadeToStory(game, key, own, track)
  else show(game, target, key, own, track)
}

/** A wild beast is fought with the category studied last, unless it brings its own. */
function keepCategory({ lastBrightwayType }: State, key: string, props: ScreenProps | false): ScreenProps | false {
  return key === 'brightwayVocab' && props && props.type === 'exploreBattle' && lastBrightwayType
    ? { ...lastBrightwayType, ...props }
    : props
}

/** Whoever leaves a live race lands in its lobby, or back in the tournament that it belongs to. */
function leaveRace(game: Game, props: ScreenProps | false): void {
  const { gameScreen, isInLiveDash, gameScreenProps } = game.state
  if (gameScreen !== 'verbathlon' || !isInLiveDash) return
  const race = screenOpenerOf<'verbathlon'>(gameScreenProps)
  const { autoJoin, password } = screenOpenerOf<'verbathlon'>(props)
  game.update({ isInLiveDash: false }, () => {
    if (race.tournamentObj && race.previousScreen === 'tournaments') {
      game.setScreen('tournaments', { tournamentObj: race.tournamentObj })
      return
    }
    game.after(50, () =>
      game.setScreen('verbathlon', {
        previousScreen: race.previousScreen ?? 'battleOnline',
        tournamentObj: race.tournamentObj,
        closedDash: true,
        ...(props && { autoJoin, password }),
      }),
    )
  })
}

function keepTournament({ gameScreenProps }: State, key: string, props: ScreenProps | false): ScreenProps | false {
  const { tournamentObj } = screenOpenerOf<'verbathlon'>(gameScreenProps)
  return tournamentObj && (key === 'verbathlon' || key === 'tournaments') ? { ...(props || {}), tournamentObj } : props
}

/** Remembers the study list that a battle starts from, so that the way back leads to the same category and tab. */
function keepList(game: Game, target: string, props: ScreenProps | false, tab?: number, totalItems?: number): ScreenProps | false {
  const { gameScreen, lastBrightwayType, vocabTab } = game.state
  if (!listScreens.includes(target)) {
    const fight = gameScreen === 'brightwayVocab' ? 'brightwayFight' : `${gameScreen}Fight`
    if (tab !== undefined && listScreens.includes(gameScreen) && target === fight) game.write({ vocabTab: tab, totalItems })
    else if (studyAreas.some(area => area === target)) game.write({ totalItems: undefined })
    return props
  }
  if (props) {
    // Whom the player met on the way to the list isn't met again in the next one.
    const { type, item, lineup, ...category } = props
    game.write({ lastBrightwayType: category })
    return props
  }
  return { ...(target !== 'brightwayVocab' && speechButton), ...lastBrightwayType, tab: vocabTab }
}

function fadeToStory(game: Game, asked: string, props: ScreenProps | false, track?: Track): void {
  if (game.state.doNotNavigate) return
  const timeOnScreen = now()
  game.update({ doNotNavigate: true })
  game.fadeOut()
  game.after(HALF_FADE, () =>
    game.update({
      gameScreen: 'story',
      gameScreenProps: props,
      timeOnScreen,
      isModalVisible: false,
      doNotNavigate: false,
      menuOpen: false,
      actions: game.state.actions + 1,
      lastScreenOrModal: asked,
      playing: track,
    }),
  )
}

function show(game: Game, target: string, asked: string, props: ScreenProps | false, track?: Track): void {
  const { grade, voiceSwitch, actions, screenCount } = game.state
  let gameScreen = target as ScreenKey
  if (target === 'advanceAGrade') {
    gameScreen = whereToSendToAdvanceGrade(grade) as ScreenKey
    game.stopMusic()
  }
  const { battle }: ScreenProps = props || {}
  if (target === 'legendaryBeasts' && grade === 'L100' && !battle) gameScreen = 'story'
  game.update({
    gameScreen,
    gameScreenProps: props,
    timeOnScreen: now(),
    isModalVisible: false,
    animationArray: [],
    incorrectArray: [],
    showWalkthrough: false,
    menuOpen: false,
    pause: false,
    voiceSwitch: gameScreen === 'mainMenu' ? false : voiceSwitch,
    actions: actions + 1,
    screenCount: screenCount + 1,
    startedBattle: false,
    lastScreenOrModal: asked,
    playing: target === 'advanceAGrade' ? undefined : track,
  })
}

/** Opens a modal over the screen. */
export function showModal(game: Game, key: ModalKey | ModalAlias, props?: ScreenProps): void {
  const { username } = game.state
  const words = wordsIn(key)
  // A parent may have shut or opened it elsewhere a moment ago.
  if (words) void game.shareParentalControls()
  if (words && !mayRead(game.state, words)) {
    alert('You do not have access to this area.')
    return
  }
  reportMove(game, key, '->')
  let modalProps: ScreenProps | '' = props ?? ''
  if (key === 'userProfilePersonal') modalProps = { username, back: 'achievements' }
  const whichModal = key === 'userProfilePersonal' ? 'userProfile' : key
  if (whichModal === 'userProfile' && modalProps && isOwnName(modalProps.username, username)) {
    modalProps = { ...modalProps, img: game.state.curBeast.img, item: ownProfile(game.state) }
  }
  game.keepsMoving(UNTIL_OPEN)
  game.update({
    isModalVisible: true,
    whichModal,
    modalProps,
    modalCount: game.state.modalCount + 1,
    isTownModalVisible: true,
    lastScreenOrModal: key,
    timeOnScreen: now(),
  })
}

/**
 * For what leads somewhere or opens a window by itself: does it as soon as nobody is torn out of anything. Returns a function that
 * ends the waiting.
 */
export function whenFree(game: Game, lead: () => void): () => void {
  if (isFree(game.state)) {
    lead()
    return () => {}
  }
  let stop = game.own(
    game.watch(() => {
      if (!isFree(game.state)) return
      stop()
      // Others may have waited as well: one opens after the other.
      stop = game.after(0, () => {
        stop = game.whenFree(lead)
      })
    }),
  )
  return () => stop()
}

const isOwnName = (name: unknown, username: string) => username !== '' && String(name).toLowerCase() === username.toLowerCase()

/** What the player's profile shows before the server has answered. */
const ownProfile = (state: State) => ({
  global_rank: state.globalRank,
  clan: state.clan,
  class: state.class,
  grade: state.grade,
  xp: state.xp,
  login_streak: state.dailyLoginStreak,
  beast_dex: state.beastDex,
  words_mastered: state.achievements.wordsMastered,
  questions_answered_correctly: state.questionsAnsweredCorrectly,
  longest_streak: state.longestStreak,
  class_rank: state.classRank,
  arena_rank: state.arenaRank,
  titles: state.titles,
  current_beast: JSON.stringify(state.curBeast),
  ...profileLineup(state),
})

export function _hideModal(game: Game): void {
  const { whichModal, nextArenaSeasonEnd } = game.state
  const seen = whichModal === 'arenaResults' && nextArenaSeasonEnd < now()
  game.update({
    isModalVisible: false,
    unseenAttacks: [],
    loadingCoins: false,
    ...(seen && { nextArenaSeasonEnd: FAR_FUTURE }),
  })
}

/** The name under which modals close themselves. */
export const hideModal = _hideModal

export const _hideTownModal = (game: Game): void => game.update({ isTownModalVisible: false })

/** Counts the move, and tells the server how new players find their way. */
function reportMove(game: Game, key: string, arrow: '>' | '->'): void {
  const { timeOnScreen, startOfSession, lastScreenOrModal, gameScreen, username, xp, startDate, curBeast, referral, tracker } = game.state
  const time = now()
  const timeOnPreviousScreen = Math.trunc((time - timeOnScreen) / 1000)
  const timeOfSessionNumber = Math.trunc((time - startOfSession) / 1000)
  if (key) analytics.logEvent(key)
  analytics.logEvent('navigate', {
    toScreen: key,
    fromScreen: gameScreen,
    username,
    timeOnPreviousScreen,
    timeOfSessionNumber,
    timeOfSession: secondsToHms(timeOfSessionNumber),
    fromTo: `${lastScreenOrModal}-${key}`,
    ...(arrow === '->' ? { type: 'modal' } : { oS: Platform.OS, usernameOs: `${username}-${Platform.OS}` }),
  })
  if (xp >= FUNNEL_XP || !username) return
  const fromToScreen = `${lastScreenOrModal}(${timeOnPreviousScreen})${arrow}${key}`
  logNewUserEvent(game.state, {
    username,
    fromToScreen,
    currentDate: time,
    startDate,
    xp,
    level: curBeast.level,
    timeOnPreviousScreen,
    referral,
    tracker,
  })
}

/** True once for a screen whose help hasn't been shown yet. */
export function setShowHelp(game: Game, key: string): boolean {
  const { showHelp } = game.state
  if (key === 'rankings' && !isClass(game.state.class)) return false
  if (!Object.hasOwn(showHelp, key) || !showHelp[key]) return false
  game.write({ showHelp: { ...showHelp, [key]: false } })
  game.saveGame()
  return true
}

export const toggleMenu = (game: Game): void => game.update({ menuOpen: !game.state.menuOpen })
