import type { Game } from '../../game/game'
import { launchOf } from '../../rules/battles/battleLaunch'
import { studyAreas } from '../../rules/course/studyAreas'
import { type ListKey, listKeys, type ScreenKey, teacherKeys } from '../../rules/screenKeys'
import { screenOpenerOf, type WayTo } from '../../rules/screenProps'
import type { State } from '../../state/state'

type View = Pick<State, 'gameScreen' | 'gameScreenProps' | 'examStarted' | 'studyDifficulty' | 'accountCreated'> &
  Partial<Pick<State, 'isBattleDecided'>>

/** Where Back leads, with what that screen is handed. `after` follows at once, also when the player is still being asked. */
type Way = WayTo & { after?: (game: Game) => void }
type Row = Way | ((view: View) => Way | undefined)

const handed = ({ gameScreenProps }: Pick<View, 'gameScreenProps'>) => screenOpenerOf(gameScreenProps)
const isFrom = (view: View, opener: 'exploreBattle' | 'playAndLearn') => handed(view).type === opener

/** A battle of one category goes back to its list, which stays in its Play and Learn mode. */
const toList =
  (to: ListKey): Row =>
  view => ({ to, props: isFrom(view, 'playAndLearn') ? handed(view) : {} })

function fromList(view: View): Way | undefined {
  if (isFrom(view, 'playAndLearn')) return { to: 'playAndLearn' }
  const to = studyAreas[view.studyDifficulty - 1]
  if (!to) return undefined
  const props = { bw: view.gameScreen === 'brightwayVocab', fromBack: true, wasVocab: true }
  return { to, props, after: to === 'meadow' ? undefined : game => game.passTutorialStage(6) }
}

function fromTeacher(view: View): Way {
  if (isFrom(view, 'exploreBattle')) return { to: 'adventure' }
  return { to: isFrom(view, 'playAndLearn') ? 'playAndLearn' : 'advanceAGrade' }
}

function leaveLibrary(game: Game): void {
  if (game.state.tutorialFirst !== 10) return
  game.setTutorial(10, 'tutorialFirst')
  game.setShowWalkthrough('finishFirstTutorial')
}

const toMenu: Way = { to: 'mainMenu' }
const toHub: Way = { to: 'battleOnline' }
const toPlayAndLearn: Way = { to: 'playAndLearn', props: { fromBack: true } }

/** Where Back leads from a screen. From every other one it leads to the main menu. */
const rows: { [Key in ScreenKey]?: Row } = {
  // Whoever took the wrong course chooses again, before it begins. An account may have games in the others: none begins anew.
  overview: ({ accountCreated }) =>
    accountCreated
      ? { to: 'overview', after: game => game.showModal('languages') }
      : { to: 'onboardingLanguages', props: { previousScreen: 'overview' } },
  numbersFight: toList('numbers'),
  sentencesFight: toList('sentences'),
  commonWordsFight: toList('commonWords'),
  verbsFight: toList('verbs'),
  grammarFight: toList('grammar'),
  lettersFight: toList('letters'),
  speechFight: { to: 'speech' },
  handsFreeFight: { to: 'handsFree' },
  brightwayFight: { to: 'brightwayVocab' },
  allCategories: { to: 'difficulties', props: { fromBack: true } },
  ...Object.fromEntries(listKeys.map(key => [key, fromList])),
  speechRoad: { to: 'playAndLearn' },
  meadow: toPlayAndLearn,
  forest: toPlayAndLearn,
  caves: toPlayAndLearn,
  library: { ...toMenu, after: leaveLibrary },
  libraryBook: { to: 'library', after: game => game.setTutorial(9, 'tutorialFirst') },
  rankings: toMenu,
  theLeagueBattle: { to: 'theLeague' },
  clanBossesBattle: { to: 'clanWarBosses' },
  legendaryBeasts: { to: 'brightwayRoad' },
  speechInstitution: { to: 'speechRoad' },
  setVocabDifficulty: { to: 'selectDifficulty' },
  arena: toHub,
  exams: toHub,
  theLeague: toHub,
  clanWarBosses: toHub,
  clanWars: toHub,
  tournaments: toHub,
  verbathlon: toHub,
  ...Object.fromEntries(teacherKeys.map(key => [key, fromTeacher])),
  placementTest: view => ({
    to: launchOf(view.gameScreenProps).redo ? 'mainMenu' : 'selectDifficulty',
    after: game => game.setCustom('questionCount', 1),
  }),
}
const otherwise: Way = {
  ...toMenu,
  after: game => {
    game.passTutorialStage(1)
    game.passTutorialStage(9)
  },
}

/** Nothing leads back from these, unless whoever opened them says so. */
const withoutWay: readonly ScreenKey[] = [
  'startScreen',
  'adventure',
  'arenaBattleAttack',
  'arenaBattleDefend',
  'banned',
  'FirstInviteFriend',
  'superChest',
  'selectDifficulty',
  'onboardingLanguages',
]
/** The first run ends with a beast and a scene of the story with its last page, whatever was open before. */
const untilTheEnd: readonly ScreenKey[] = ['preStory', 'story']

type BackRule = {
  /** "toggleMenu" opens or closes the menu of the main menu. */
  whichPressHandler?: Way | 'toggleMenu'
}

/** What Back does now, for the button and for the device's own. */
export function findWayBack(view: View): BackRule {
  const { gameScreen, examStarted, isBattleDecided } = view
  // Whoever opened the exam: it is lost when the player leaves it. So is a battle between its last blow and its results.
  if (isBattleDecided || (gameScreen === 'exams' && examStarted) || untilTheEnd.includes(gameScreen)) return {}

  const { previousScreen, toBattle } = screenOpenerOf<'brightwayVocab'>(view.gameScreenProps)
  if (previousScreen) {
    const props = toBattle ? { ...handed(view), toBattle: false } : undefined
    return { whichPressHandler: { to: previousScreen, ...(props && { props }) } }
  }
  if (withoutWay.includes(gameScreen)) return {}
  if (gameScreen === 'mainMenu') return { whichPressHandler: 'toggleMenu' }
  const row = rows[gameScreen] ?? otherwise
  return { whichPressHandler: typeof row === 'function' ? row(view) : row }
}
