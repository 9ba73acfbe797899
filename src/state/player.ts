import { createRewards } from '../rules/battles/arenaRewards'
import type { FightResult } from '../rules/battles/battleRecords'
import { getTrainingRewards } from '../rules/battles/trainingRewards'
import type { AttributesUsed, BeastRecord, CollarRecord, SpiritRecord } from '../rules/beasts/beastRecords'
import { DAY, endOfDay, now } from '../rules/clock'
import type { EventChallenge, MonthlyEvent, WeeklyEvent } from '../rules/contests/rankingRecords'
import type { BookQuestions, WordStats } from '../rules/course/courseRecords'
import type { IncorrectHistory } from '../rules/course/incorrectHistory'
import type { MapAnimation, MapCells, MapLocation, MapRecord, TriggerCounts } from '../rules/island/mapRecords'
import { startMap } from '../rules/island/startMap'
import { achievementTable } from '../rules/rewards/achievements'
import { lifetimeCounters, monthlyCounters, weeklyCounters } from '../rules/rewards/counters'
import { dailyQuestTable, seasonQuestTable } from '../rules/rewards/dailyQuests'
import type {
  AchievementRecord,
  Counters,
  GoalHistory,
  GoalRecord,
  PassQuestRecord,
  QuestRecord,
  TitleRecord,
} from '../rules/rewards/questRecords'
import type {
  ArenaRankReward,
  CountdownPrizes,
  CurrentShop,
  Purchase,
  RewardItem,
  SeasonRecord,
  SpecialOffer,
  TrainingReward,
} from '../rules/rewards/rewardRecords'
import type { GradeSection, GradeTeachers, StarReward } from '../rules/school/schoolRecords'
import { gradeBattlesArray, starRewards } from '../rules/school/starBattles'
import type { ChatMessage } from '../rules/social/messageRecords'
import type { GradeValue } from '../rules/values'

/** Stands for an end that isn't known yet. */
export const FAR_FUTURE = 9999999999999

/** A list of switches, all alike but those at the given places. */
const flags = (length: number, value: boolean, ...others: number[]): boolean[] =>
  Array.from({ length }, (_, place) => (others.includes(place) ? !value : value))

const screensWithHelp = [
  'mainMenu',
  'meadow',
  'home',
  'library',
  'battleOnline',
  'entrance',
  'town',
  'trapBeast',
  'exams',
  'arena',
  'theLeague',
  'weeklyEvents',
  'numbers',
  'rankings',
  'playAndLearn',
]

const undefeated = (): GradeTeachers => ({ bossOne: true, bossTwo: true, bossThree: true, finishedEntrance: false })

/** Every new player begins with this one. */
export const starterBeast = (): BeastRecord => ({
  name: 'Infant Wolf',
  level: 1,
  attack: 7,
  speed: 0,
  life: 30,
  loyalty: 0,
  attributesUsed: { attack: 0, speed: 0, life: 0 },
  pointsOfFive: 5,
  timesPet: 0,
  height: 100,
  width: 100,
  img: 'wolf',
  id: 0,
})

/** The worn collar of a beast; an empty record is none. */
export type WornCollar = CollarRecord | Record<string, never>
type Slot = BeastRecord | false

/** The player's game: saved here, uploaded, and replaced by a newer copy from the server. */
export class Player {
  username = ''
  language = 'Spanish'
  email = ''
  accountCreated = false
  startDate = now()
  class: string | null = ''
  classCreated = false
  referral = ''
  referralLink = ''
  countryCode = ''
  character = ''
  banned = false
  tracker = false
  enjoyingApp?: string = undefined
  lastDataUpload = 0
  /** The marks of the games of other devices that this one has taken over, or that it was preferred to; the newest last. */
  goesOnFrom: readonly string[] = []
  backEndNotSaved?: number = undefined

  grade: GradeValue = 0
  hiddenGrade = 0
  xp = 0
  nextPoint = 9
  previousPoint = 0
  points = 1
  entrance0 = undefeated()
  gradeOne = undefeated()
  gradeTwo = undefeated()
  gradeThree = undefeated()
  gradeFour = undefeated()
  gradeFive = undefeated()
  gradeSix = undefeated()
  gradeSeven = undefeated()
  gradeEight = undefeated()
  /** By grade: the teachers can't be challenged yet. */
  gradeBossDisable = flags(10, true, 0)
  /** By grade: the trap and the point for reaching it are still to be given. */
  gradeTrap = flags(11, true, 0)
  brightwayRoadTraps = flags(11, true, 0)
  brightwayRoadVocabTraps = flags(5, true)
  /** By grade: the scene is still to be played. */
  storyFinished = flags(10, true)
  brightwayRoadStoryFinished = flags(10, true)
  /** The grade whose ceremony has begun, until its scene opens. */
  unseenStory?: GradeValue = undefined
  guyGirlFinished = flags(4, false)
  lyssConversations = flags(13, false)
  liamConversations = flags(13, false)
  speechInstitution: Record<string, number> = Object.fromEntries(Array.from({ length: 15 }, (_, section) => [section, 0]))
  speechRoadLevel = 0
  gradeBattlesArray: GradeSection[] = structuredClone([...gradeBattlesArray])
  starRewards: StarReward[] = structuredClone([...starRewards])
  minimumStarsToTry = 1
  difficulty = 1
  studyDifficulty = 1
  allVocabActive = false
  tutorial = flags(8, false, 0)
  tutorialStage = 0
  tutorialFirst = 0
  tutorialArena = 0
  trapBeastsTutorial = 0
  /** By screen: its help is still to be shown on the first visit. */
  showHelp: Record<string, boolean> = Object.fromEntries(screensWithHelp.map(screen => [screen, true]))
  showedChangeSkillLevel?: boolean = undefined
  /** The open book, and how far each book has been read. */
  booksObj: Record<string, number> & { bookId: number } = { bookId: 0 }
  bookQuestions: BookQuestions | null = null

  curBeast = starterBeast()
  slot1: Slot = false
  slot2: Slot = false
  slot3: Slot = false
  slot4: Slot = false
  beasts: BeastRecord[] = []
  attributesUsed: AttributesUsed = { attack: 0, speed: 0, life: 0 }
  spirits: SpiritRecord[] = []
  collars: CollarRecord[] = []
  collarSelected: WornCollar = {}
  collarSelected1: WornCollar = {}
  collarSelected2: WornCollar = {}
  collarSelected3: WornCollar = {}
  collarSelected4: WornCollar = {}
  food = 6
  /** In seconds, unlike all other times. */
  foodTimer = 0
  caughtGoldenPegasus?: boolean = undefined
  coins = 0
  traps = 0
  potions = 2
  superChests = 0
  savedSuperChestChecks: (number | string)[] = []
  /** By size: the opening of super chests that the server has not answered yet. */
  chestOpenings: { 1?: number; 10?: number } = {}
  /** What opened super chests held, as long as the player hasn't got it. */
  chestRewards: RewardItem[] = []
  lastSuperChestAdded?: GradeValue = undefined
  /** Gifts that are in this game already, as long as the server may send them again. */
  takenGifts: string[] = []
  /** By letter: the claim to what lies in it, until the server has answered. */
  letterClaims: Record<string, string> = {}
  /** Chests that were given or paid, while their window may still be closed. */
  unopenedChests = 0
  chestMatchesWon = 0
  chestMatchesNeeded = 5
  exploreMatchesWon = 3
  exploreMatchesNeeded = 3
  treasureTime = 0
  currentShop: CurrentShop = { name: '', perHour: 0, maxHours: 0, price: 0, level: 0, timeStarted: 0 }
  countdownPrizesObj: CountdownPrizes = {}

  /** What the server has not answered yet: it is sent again. */
  unsentResults: FightResult[] = []
  /** Whether these were made isn't known yet: they are paid for when it is. */
  openPurchases: Purchase[] = []
  questionsAnsweredCorrectly = 0
  questionsAnsweredIncorrectly = 0
  currentStreak = 0
  longestStreak = 0
  actions = 0
  wordData: Record<string, WordStats> = {}
  sentenceData: Record<string, WordStats> = {}
  grammarData: Record<string, WordStats> = {}
  letterData: Record<string, WordStats> = {}
  alreadyMastered: Record<string, number> = {}
  incorrectHistory: IncorrectHistory = []
  mostCorrectTraining = 0
  trainingWeeklyCorrect = 0
  trainingRewards: TrainingReward[] = getTrainingRewards()
  showTrainingBadge = true
  goal: GoalRecord | Record<string, never> = {}
  goalHistory: GoalHistory = { finished: 0, totalCoins: 0, totalCorrect: 0, randomIndex: 2, isCampaign: false, campaign: 0 }
  lastCategorySelected: { id?: string | number; name?: string } = {}
  difficultyFavorites: Record<string, boolean | number> = {}
  bwDifficultyFavorites: Record<string, boolean | number> = {}
  clickedPercentage?: boolean = undefined
  pressedPressAndHoldAnimation = false
  mixInLetters = true

  dailyLogin = 0
  dailyLoginStreak = 0
  nextDay = endOfDay(now())
  dailyQuests: QuestRecord[] = structuredClone(dailyQuestTable)
  dailyQuestsCompleted = false
  whichDailyQuest = 0
  advanceInDailyQuest = 1
  useSpeechInDailyQuest = true
  brightwayQuests: PassQuestRecord[] = structuredClone(seasonQuestTable)
  brightwaySeason: SeasonRecord | false = false
  brightwayPoints = 0
  /** A date as text counts as due: the first reward waits for every new player. */
  dailyBrightwayPointsReward: number | string = new Date(endOfDay(now())).toISOString()
  achievements: Counters = lifetimeCounters()
  achievementsArray: AchievementRecord[] = structuredClone(achievementTable)
  titles: TitleRecord[] = []
  savedTitles: TitleRecord[] = []
  viewedTitlesObject: Record<string, number> = {}
  dailyStoreRewardCollected = false
  dailyExtraRewardCollected = false
  dailyPointsRewardCollected = false
  dailyCoinsRewardCollected = false
  allVocabRewards: 'coins' | boolean = 'coins'
  currentOffers: SpecialOffer[] = []
  nextOfferDay = now() + DAY
  canShareProfile = 30
  firstInviteFriendCollected = false
  completedFirstInviteFriend = false
  showRateApp = false
  phoenixTrapIndex = 36

  arenaAttacks = 3
  arenaAttacksMax = 3
  classArenaAttacks = 3
  classArenaAttacksMax = 3
  evenArenaAttacks = 5
  evenArenaAttacksMax = 5
  arenaAttacksExtra = 0
  dailyExtraAttacksUsed = 0
  arenaAttacksNextFill = endOfDay(now())
  arenaRewards: ArenaRankReward[] = createRewards()
  /** Today's reward and the rank that brought it; true once collected. */
  arenaReward: { rank: number | string; reward?: ArenaRankReward } | boolean = false
  arenaRewardCollected = false
  arenaRank?: number = undefined
  globalRank?: number = undefined
  classRank?: number = undefined
  isInTournament = false
  nextArenaSeasonEnd = FAR_FUTURE
  nextArenaDefenseModal = 0
  leagueRewardCollected = false
  examsRewardCollected?: boolean = undefined
  usedBossesTry = false
  collectedBossesAllAttacks = false
  weeklyEvent: WeeklyEvent | '' = ''
  previousWeeklyEvent: WeeklyEvent | '' = ''
  previousWeeklyEventRewardCollected = false
  weeklyEventsReset = 0
  clearedWeeklyEvent: string | false = false
  nextWeeklyEventEnd = FAR_FUTURE
  weeklyEventsAchievements: Counters = { ...weeklyCounters(), examsCompleted: 4 }
  weeklyEventsAchievementsArray?: EventChallenge[] = undefined
  monthlyEvent: MonthlyEvent | Record<string, never> = {}
  previousMonthlyEvent?: MonthlyEvent = undefined
  previousMonthlyEventRewardCollected?: boolean = undefined
  monthlyEventsReset = 0
  clearedMonthlyEvent?: string = undefined
  nextMonthlyEventEnd = FAR_FUTURE
  monthlyEventsAchievements: Counters = monthlyCounters()
  submittedTotalCorrectMonthly = 0
  classroomMode = false
  dailyIsA?: boolean = undefined
  weeklyIsA?: boolean = undefined
  classDailyTotalUploaded = 0
  classWeeklyTotalUploaded = 0
  classDailyCollected = false
  classWeeklyCollected = false
  classRoyaleCollected = true
  clan: string | null = null
  isClanAdmin = false
  quillmereSettingsObj: Record<string, unknown> = {}
  quillmerePersonalRecordsObj: Record<string, unknown> = {}

  globalMessages: ChatMessage[] | false = false
  classMessages: ChatMessage[] | false = false
  clanMessages: ChatMessage[] | false = false
  lastPrivateMessageId: number | string | null = null
  lastSeenClassChatId: number | string | null = null
  lastSeenClanChatId: number | string | null = null
  lastSeenNewsId: number | string | null = null
  lastSeenPracticeChatId: number | string | null = null
  blockedUsers: Record<string, boolean> = {}
  deletedBulkMessages: Record<string, boolean> = {}
  dailyCoinsSent = 0
  showChat = true
  showPrivateMessages = true
  /** Salted and hashed; absent or empty means no lock. */
  parentalControlsPassword?: string = undefined
  parentalControlsChanged = 0

  muteTts = false
  showNativeChars = true
  usesOppositeLanguage = false
  sleepMode?: boolean = undefined
  hideBattleSpiritAnimations = false
  attackNotifications = true
  clanWarNotifications = true
  messageNotifications = true
  loginStreakNotifications = true
  feedNotifications = true
  weeklyEventNotifications = true
  verbathlonNotifications = true

  animateWeeklyEvents = true
  animateExams = true
  animateStore = true
  animateTheLeague = true
  animateClanWars = true
  animateStudy = true
  animateLegendaryBeasts = true
  animateChat = true
  animateClanChat = true
  animatePracticeChat = true
  animateComments = true
  animateRankings = false
  animateMessages = false
  animateNewsChat?: boolean = undefined
  animateMonthlyEvents?: boolean = undefined
  animateGrid: number | false = 6

  mapExplored = flags(42, false, 6)
  explores = 1
  currentMap: MapRecord['tiles'] = []
  currentAssetMap: MapRecord['assets'] = []
  currentAssetMapAbove: MapRecord['assetsAbove'] = []
  currentMapObject: MapCells = structuredClone(startMap.data)
  animationsArray: MapAnimation[] = structuredClone(startMap.animations)
  /** By the name of the map. */
  triggers: Record<string, TriggerCounts> = {}
  lastLocation: MapLocation = { map: 'start', x: 3, y: 3, scrollY: 0, beastShowing: { beast: 'anaconda', chance: 8 } }
}
