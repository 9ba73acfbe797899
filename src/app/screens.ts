import type { ComponentType } from 'react'
import type { BattleValues, QuestionValues } from './battleValues'
import type { QuestionMode } from './router'
import { allOf, type BattleKey, institutionKeys, type ScreenKey } from './screenKeys'

/** Loads a screen when it is first shown. The screen takes everything from the game, so it asks for no properties here. */
export type Load = () => Promise<{ default: ComponentType }>

// Keys that share a screen share its line: going from one to the other keeps the screen and what it shows.
const mainMenu: Load = () => import('../menu/MainMenuV2')
const library: Load = () => import('../study/library/Library')
const difficulties: Load = () => import('../study/hub/Difficulties')
const vocab: Load = () => import('../study/Vocab')
const homeV2: Load = () => import('../beasts/HomeV2')
const clanWars = () => import('../clans/ClanWars')
const institution: Load = () => import('../institution/InstitutionV2')

/** Every screen by its key. The battles stand below. */
export const screens: Record<Exclude<ScreenKey, BattleKey | 'blankScreen'>, Load> = {
  startScreen: () => import('../account/StartMenu'),
  overview: () => import('../menu/Overview'),
  setVocabDifficulty: () => import('../menu/SetVocabDifficulty'),
  selectDifficulty: () => import('../menu/SelectDifficulty'),
  onboardingLanguages: () => import('../menu/OnboardingLanguages'),
  FirstInviteFriend: () => import('../profile/FirstInviteFriend'),
  mainMenu,
  mainMenuAlt: () => import('../menu/MainMenuAlt'),
  battleOnline: mainMenu,
  library,
  libraryBook: library,
  meadow: difficulties,
  forest: difficulties,
  caves: difficulties,
  numbers: vocab,
  commonWords: vocab,
  verbs: vocab,
  sentences: vocab,
  letters: vocab,
  brightwayVocab: vocab,
  grammar: vocab,
  speech: vocab,
  handsFree: vocab,
  rankings: () => import('../rankings/Rankings'),
  theLeague: () => import('../rankings/TheLeague'),
  banned: () => import('./BannedScreen'),
  home: homeV2,
  allBeasts: homeV2,
  trapBeast: () => import('../beasts/TrapBeasts'),
  town: () => import('../town/Town'),
  superChest: () => import('../town/SuperChest'),
  arena: () => import('../arena/Arena'),
  verbathlon: () => import('../races/LanguageDash'),
  weeklyEvents: () => import('../tournaments/WeeklyEvents'),
  tournaments: () => import('../tournaments/Tournaments'),
  clanWars,
  clanWarBosses: clanWars,
  brightway: () => import('../quests/Brightway'),
  preStory: () => import('../institution/PreStory'),
  story: () => import('../institution/Story'),
  adventure: () => import('../explore/Explore'),
  exams: () => import('../exams/ExamHome'),
  playAndLearn: () => import('../playAndLearn/PlayAndLearn'),
  installLanguage: () => import('./InstallLanguage'),
  loadingAd: () => import('./LoadingAd'),
  shareImage: () => import('../profile/ShareImage'),
  ...allOf(institutionKeys, institution),
}

type LoadWith<Given> = () => Promise<{ default: ComponentType<Given> }>

export const battle: LoadWith<BattleValues> = () => import('../battle/Battle')

/** They stand beside the battle, one for each question. */
export const questionModes: Record<QuestionMode, LoadWith<QuestionValues>> = {
  Questions: () => import('../quiz/Questions'),
  Matching: () => import('../quiz/Matching'),
  Sentences: () => import('../quiz/Sentences'),
  Grammar: () => import('../quiz/Grammar'),
  ArenaQuestions: () => import('../arena/ArenaQuestions'),
}

const nothingYet: Load = async () => ({ default: () => null })

/** What lies around every screen, or over it. */
export const overlays = {
  Nav: () => import('../menu/Nav'),
  NavDropdown: () => import('../menu/NavDropdown'),
  ShowAd: nothingYet, // src/menu/ShowAd
  BeastArrival: () => import('../beasts/BeastArrival'),
  Walkthrough: () => import('../institution/Walkthrough'),
  RemotePushController: () => import('./RemotePushController'),
} satisfies Record<string, Load>
