import type { ReactNode } from 'react'
import type { AlertRecord } from '../kit/frames/alerts'
import { defaultServer, defaultSocketServer } from '../platform/addresses'
import type { AnswerRecord, MatchRecord } from '../rules/battles/battleRecords'
import type { BeastRecord } from '../rules/beasts/beastRecords'
import { now } from '../rules/clock'
import type { ArenaRow } from '../rules/contests/rankingRecords'
import type {
  BookRecord,
  CourseList,
  CourseLists,
  FormerText,
  SentenceMatch,
  SentencesMatches,
  WordRecord,
} from '../rules/course/courseRecords'
import type { TitleRecord } from '../rules/rewards/questRecords'
import type { RewardItem } from '../rules/rewards/rewardRecords'
import type { StudyCategory } from '../rules/school/schoolRecords'
import type { ModalKey, ScreenKey } from '../rules/screenKeys'
import type { ChatMessage, PrivateMessage } from '../rules/social/messageRecords'
import type { Country } from '../rules/texts/countries'

const loadedAt = now()

/** A wrong answer of the current battle, for the list after it. */
export type WrongAnswer = {
  correctEnglish: string
  correctSpanish: string
  incorrectSpanish: string
  grade?: number
  sentenceMatches?: SentenceMatch[]
  type?: string
}

/** This run of the program: gone when it ends. */
export class Session {
  // What is shown
  gameScreen: ScreenKey = 'blankScreen'
  gameScreenProps: Record<string, unknown> | false = false
  /** Counts the screens shown: a battle launched again is another battle. */
  screenCount = 0
  lastScreenOrModal = 'startScreen'
  timeOnScreen = loadedAt
  startOfSession = loadedAt
  isModalVisible = false
  isTownModalVisible = true
  whichModal: ModalKey | '' = ''
  modalProps: Record<string, unknown> | '' = ''
  /** Counts the modals opened: each starts anew, also a second one under the same key. */
  modalCount = 0
  showAlert: string | AlertRecord | '' = ''
  showModalAlert = ''
  menuOpen = false
  loadingPercentage = 0
  showAwardsModal: string | false = false
  pointsAwardsModal: string | false = false
  showTitleAnimation?: TitleRecord = undefined
  /** The menu has shown the online modes with their lock: when it goes, the player sees it go. */
  hasSeenOnlineLock = false
  /** A beast's new level, where its player left the results before it was celebrated. */
  unseenLevel?: Pick<BeastRecord, 'img' | 'level'> = undefined
  /** Rare prizes whose arrival the player hasn't seen yet. */
  arrivedBeasts: readonly BeastRecord[] = []
  showWalkthrough: string | false = false
  /** A drawn picture of the chat. */
  showFullScreenImage: ReactNode = false
  doNotNavigate = false
  playing?: 'song' | 'battleSong' | 'bosses' = undefined
  chooseTileIndex = 0
  assetLevel = 1
  assetIndex?: number = undefined
  chooseTileScrollPosition = 0

  // Room on the screen
  dimensionsWidth?: number = undefined
  dimensionsHeight?: number = undefined
  width = 0
  height = 0
  horizontalPadding = 0
  verticalPadding = 0
  dontChangeLayout = false

  // Connection and program
  server = defaultServer
  server2 = defaultSocketServer
  version = '7.5.6'
  buildNumber = ''
  deepLink?: string = undefined
  country: Partial<Country> = {}
  loadingLogOut = false
  /** The server wants the account's password again. */
  sessionEnded = false
  updatingBackEndData = false
  updateBackEndTimerGoing = false
  updateRankingsTimerGoing = false
  league = false
  updatingAllData = false
  finishedUploadingData = false
  /** The name that a new player has chosen; it becomes `username` once the server knows the player. */
  newUsername = ''
  usernameSubmitted = false
  languageSubmitted = false
  downloadingVocab = false
  noAudio = false
  onboardingStage = 0

  // Voices
  voice?: string = undefined
  defaultLanguage?: string = undefined
  playTtsAudio = false
  voiceSwitch = false
  isLowVolume = false

  // The course
  vocabCommonWords: CourseList = []
  vocabNumbers: CourseList = []
  vocabVerbs: CourseList = []
  sentences: CourseList = []
  vocabGrammar: CourseList = []
  vocabLetters: CourseList | null = null
  sentencesMatches: SentencesMatches = {}
  preVerbsObj?: Record<string, true> = undefined
  formerTexts: FormerText[] = []
  books?: BookRecord[] = undefined
  dateUpdatedVocab = 0
  dateUpdatedBooks = 0
  totalVocabFromGrades: Record<number, number> = {}
  incorrectHistoryList: Partial<CourseLists> = {}
  sectionsToRemove: number[] = []
  sectionsToAdd: string[] = []
  lastBrightwayType?: Partial<StudyCategory> & Record<string, unknown> = undefined
  vocabTab?: number = undefined
  totalItems?: number = undefined
  libraryTranslationBox = true

  // The running battle
  battling = false
  startedBattle: boolean | string = false
  /** The last blow has fallen: only the results lead on. */
  isBattleDecided = false
  pause = false
  pauseTime = 0
  curXp = 0
  attackNow = false
  attackNowNumber = 1
  attackTime = 0
  attackSpeed = 2000
  battleQuestions: number | 'unmount' = 2
  battleQuestionsOverride: WordRecord[] = []
  /** The place of the next question among these. */
  randomNumberOverride = 0
  battleVocab?: WordRecord[] = undefined
  currentBattleVocab?: CourseList = undefined
  questionCount = 1
  questionSize: 'normal' | 'small' = 'normal'
  matchResetCount = 0
  heroConfused = false
  correct = false
  incorrect = false
  lastAnswerEnglish?: string = undefined
  incorrectArray: WrongAnswer[] = []
  animationArray: unknown[] = []
  isTraining = false
  /** The vocabulary that the battle is fought with: "Last Seen", "Worst" … */
  battleMode?: string | null = undefined
  masteredVocabOnly = false
  goUntilCorrect = true
  arenaQuestions: AnswerRecord[] = []
  arenaDefenseQuestions: AnswerRecord[] = []

  // Other activities
  /** A beast is being petted: its animation runs. */
  petting = false
  clicks = 0
  readingTimer = false
  examStarted = false
  isInLiveDash = false
  whichGrid?: number = undefined
  gradeBattlesCurrentSection = 0
  loadingCoins = false
  /** A chest is paid for and about to open. */
  isChestOpening = false

  // Points and badges
  beastDex = 0
  differencePoints = 0
  blink = 0
  animateTournaments = false
  showMasteredWords = false
  /** After a weak battle the study list asks whether to begin lower. */
  showChooseStartingVocab = false
  animateQuests = false

  // Online
  arenaDefenses: MatchRecord[] = []
  evenArenaDefenses: MatchRecord[] = []
  warDefenses: MatchRecord[] = []
  tournamentDefenses: MatchRecord[] = []
  unseenAttacks: MatchRecord[] = []
  /** The single value false stands for a table without rows. */
  arenaRankings: (ArenaRow | false)[] = []
  arenaRankingsLoaded = false
  /** The player's own row of the table. */
  arenaUserData: Partial<ArenaRow> = {}
  classArenaRankings?: ArenaRow[] = undefined
  classArenaUserData: Partial<ArenaRow> = {}
  /** The next run of the Verbathlon: `Infinity` while one is under way, 0 when none is planned. */
  nextVerbathlonTimestamp?: number = undefined
  /** The main menu had nothing to tell: a reminder may open. */
  modalClear = false
  /** What waits in the online modes: numbers for the badges of the buttons that lead there. */
  onlineBadges?: { redBadges: number; yellowBadges: number } = undefined
  /** The player has left the super chests for later. */
  ignoreSuperChests = false
  submittedTotalCorrect = 0
  practiceMessages: ChatMessage[] | false = false
  newsMessages: ChatMessage[] | false = false
  privateMessages: PrivateMessage[] = []
  /** When the player last posted in the chat. */
  lastMessageTimestamp?: number = undefined

  // A rewarded offer under way
  isAdShown = false
  showAdType?: string = undefined
  showAdReward?: RewardItem = undefined
  showAdWhichCollected?: string = undefined
  finishedAd = false
}
