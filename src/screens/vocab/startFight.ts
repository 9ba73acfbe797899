import type { Game } from '../../game/game'
import { type BattleLaunch, launchOf } from '../../rules/battles/battleLaunch'
import { LAST_INCORRECT } from '../../rules/course/studyCategories'
import { lookUp } from '../../rules/lookUp'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import { listBattles, type ScreenKey } from '../../rules/screenKeys'
import type { State } from '../../state/state'
import { removeHeaders } from './itemLists'
import { getItems, type StudyRow } from './studyRows'

/** What the study list shows when the player is ready. */
type FightView = {
  gameScreen: ScreenKey
  /** Only of a category. */
  category?: Pick<StudyCategory, 'id' | 'name'>
  /** All rows of the tab, and those that the search or the filter has left of them. */
  tabRows: readonly StudyRow[]
  shownRows: readonly StudyRow[]
  search: string
  battleWithSearchResults: boolean
  /** The items of the tabs that the player chose for the battle, if there are any. */
  chosenItems?: readonly StudyRow[]
  tab: number
  value: number
}

const FEWEST = 5

/** Who opened the list: the fight belongs to them. */
export function getContext(gameScreenProps: State['gameScreenProps']): BattleLaunch {
  const { type, item, backgroundImage } = launchOf(gameScreenProps)
  if (type === 'exploreBattle') return { type, item }
  return type === 'playAndLearn' ? { type, item, backgroundImage } : {}
}

/** "Ready?": leads into the fight with the chosen vocabulary, or says why not. */
export function startFight(game: Game, view: FightView): void {
  const fight = lookUp(listBattles, view.gameScreen)
  if (!fight) return
  const context = getContext(game.state.gameScreenProps)
  if (view.category) {
    startCategory(game, view, fight, { ...context, which: view.category.name })
    return
  }
  // An alphabet has one section, which can't be left out.
  const removed = view.gameScreen === 'letters' ? [] : game.state.sectionsToRemove
  // The vocabulary is in place before the fight draws from it.
  game.modifyBattleVocab('normal', removed, view.gameScreen)
  game.setScreen(fight, context)
  if (view.gameScreen === 'commonWords') game.passTutorialStage(5)
}

function startCategory(game: Game, view: FightView, fight: ScreenKey, props: Record<string, unknown>): void {
  const { gameScreen, category, tabRows, shownRows, search, battleWithSearchResults, chosenItems, tab, value } = view
  const isBrightway = gameScreen === 'brightwayVocab'
  const usesSearch = isBrightway && battleWithSearchResults
  const rows = search && !usesSearch ? tabRows : shownRows
  const found = getItems(rows).length
  if (isBrightway && found < FEWEST && (search && usesSearch ? true : category?.id === LAST_INCORRECT)) {
    game.setCustom('showAlert', `You need at least 5 items to battle with your search results, you have ${found}.`)
    return
  }
  const items = chosenItems ?? getItems(rows)
  if (!isEnough(items)) {
    game.setCustom('showAlert', `You need at least 5 items to battle, you have ${items.length}.`)
    return
  }
  game.setBattleVocab(removeHeaders(items))
  game.setScreen(fight, props, tab, value)
}

/** A word is asked among others; sentences and grammar questions bring their own choice. */
const isEnough = (items: readonly StudyRow[]): boolean =>
  items.length >= FEWEST || (items.length > 0 && items.every(({ type }) => type !== 'questions'))
