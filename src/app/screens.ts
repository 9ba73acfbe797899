import type { ComponentType } from 'react'
import type { BattleValues, QuestionValues } from '../game/battleValues'
import type { LoadWith } from '../kit/componentOf'
import { allOf, type BattleKey, institutionKeys, type ScreenKey } from '../rules/screenKeys'
import { plainModes } from '../screens/quiz/plainModes'
import type { QuestionMode } from '../state/router'

/** Loads a screen when it is first shown. The screen takes everything from the game, so it asks for no properties here. */
export type Load = () => Promise<{ default: ComponentType }>

// Keys that share a screen share its line: going from one to the other keeps the screen and what it shows.
const mainMenu: Load = () => import('../screens/menu/MainMenu')
const library: Load = () => import('../screens/library/Library')
const studyHub: Load = () => import('../screens/study/StudyHub')
const vocab: Load = () => import('../screens/vocab/Vocab')
const cabin: Load = () => import('../screens/beasts/Cabin')
const clanWars = () => import('../screens/clans/ClanWars')
const institution: Load = () => import('../screens/institution/Institution')

/** Every screen by its key. The battles stand below. */
export const screens: Record<Exclude<ScreenKey, BattleKey | 'blankScreen'>, Load> = {
  startScreen: () => import('../screens/account/StartMenu'),
  overview: () => import('../screens/onboarding/CourseOverview'),
  setVocabDifficulty: () => import('../screens/onboarding/SetVocabDifficulty'),
  selectDifficulty: () => import('../screens/onboarding/SelectDifficulty'),
  onboardingLanguages: () => import('../screens/onboarding/OnboardingLanguages'),
  FirstInviteFriend: () => import('../screens/onboarding/FirstInviteFriend'),
  mainMenu,
  mainMenuAlt: () => import('../screens/menu/TrialMenu'),
  battleOnline: mainMenu,
  library,
  libraryBook: library,
  meadow: studyHub,
  forest: studyHub,
  caves: studyHub,
  numbers: vocab,
  commonWords: vocab,
  verbs: vocab,
  sentences: vocab,
  letters: vocab,
  brightwayVocab: vocab,
  grammar: vocab,
  speech: vocab,
  handsFree: vocab,
  rankings: () => import('../screens/rankings/Rankings'),
  theLeague: () => import('../screens/league/TheLeague'),
  banned: () => import('../screens/service/BannedScreen'),
  home: cabin,
  allBeasts: cabin,
  trapBeast: () => import('../screens/beasts/TrapBeasts'),
  town: () => import('../screens/town/Town'),
  superChest: () => import('../screens/chests/SuperChest'),
  arena: () => import('../screens/arena/Arena'),
  verbathlon: () => import('../screens/races/LiveRaces'),
  weeklyEvents: () => import('../screens/events/WeeklyEvents'),
  tournaments: () => import('../screens/tournaments/Tournaments'),
  clanWars,
  clanWarBosses: clanWars,
  brightway: () => import('../screens/season/Season'),
  preStory: () => import('../screens/story/PreStory'),
  story: () => import('../screens/story/Story'),
  adventure: () => import('../screens/explore/Explore'),
  exams: () => import('../screens/exams/ExamHome'),
  playAndLearn: () => import('../screens/playAndLearn/PlayAndLearn'),
  installLanguage: () => import('../screens/service/InstallLanguage'),
  loadingAd: () => import('../screens/service/LoadingAd'),
  shareImage: () => import('../screens/profile/ShareImage'),
  ...allOf(institutionKeys, institution),
}

export const battle: LoadWith<BattleValues> = () => import('../screens/battle/Battle')

/** They stand beside the battle, one for each question. */
export const questionModes: Record<QuestionMode, LoadWith<QuestionValues>> = {
  ...plainModes,
  ArenaQuestions: () => import('../screens/quiz/ArenaQuestions'),
}

/** So far nothing in the game offers an ad. */
const noAd: Load = async () => ({ default: () => null })

/** What lies around every screen, or over it. */
export const overlays = {
  Nav: () => import('../screens/menu/Nav'),
  NavDropdown: () => import('../screens/menu/NavDropdown'),
  ShowAd: noAd,
  BeastArrival: () => import('../screens/beasts/BeastArrival'),
  Walkthrough: () => import('../screens/shared/Walkthrough'),
  RemotePushController: () => import('./RemotePushController'),
} satisfies Record<string, Load>
