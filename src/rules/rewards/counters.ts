/*
 * Names the counters of a player and builds the records in which they start at 0. The name lists
 * are the single source: the types are derived from them, and the functions at the end turn them
 * into records, so a name added to a list reaches both. The lifetime and weekly records have a key
 * for each deed, the monthly one a key for each type of event. A deed that counts for several of
 * these has to be added to each record by itself, as they share nothing.
 */
import type { Counters } from './questRecords'

/** What a player has done since the first day: it drives achievements and titles. */
const lifetime = [
  'gradesCompleted',
  'allBattlesWon',
  'studyAndBattleWon',
  'secondsRead',
  'arenaAttacks',
  'classArenaAttacks',
  'arenaDefenses',
  'examsCompleted',
  'theLeagueAttacksCompleted',
  'clanBossesAttacksCompleted',
  'arenaTopRank',
  'examsTopRank',
  'theLeagueTopRank',
  'pointsUsed',
  'collarsSold',
  'coinsCollectedTimes',
  'coinsCollectedAmount',
  'dailyQuestsFinished',
  'beastsTrapped',
  'placesExplored',
  'townQuestionsAnswered',
  'bookQuestionsAnswered',
  'questionsAnsweredCorrectly',
  'questionsAnsweredIncorrectly',
  'longestStreak',
  'teachersDefeated',
  'legendaryBeastsDefeated',
  'businessUpgraded',
  'chestsOpened',
  'ratedApp',
  'createAccount',
  'evenArenaAttacks',
  'evenArenaDefenses',
  'rareBeastsTrapped',
  'weeklyEventsWon',
  'examEventsWon',
  'leagueEventsWon',
  'feedBeast',
  'wordsMastered',
  'sentencesMastered',
  'grammarMastered',
  'friendsInvited',
  'shareToFacebook',
  'levelsCompleted',
  'pursesCollected',
  'mostCorrectTraining',
  'bwChallengesWon',
  'speechTeachersWon',
  'worstVocabBattlesWon',
  'slowestVocabBattlesWon',
  'suggestedVocabBattlesWon',
  'trainingModeCorrect',
  'voiceQuestionsAnsweredCorrectly',
  'voiceBattlesWon',
  'incorrectWordsStudied',
  'likes',
  'cw_wins',
  'distanceWalked',
  'verbathlonCorrect',
] as const

/** What counts in the running weekly event. */
const weekly = [
  'examsCompleted',
  'allBattlesWon',
  'studyAndBattleWon',
  'secondsRead',
  'arenaAttacks',
  'arenaDefenses',
  'evenArenaAttacks',
  'evenArenaDefenses',
  'theLeagueAttacksCompleted',
  'arenaTopRank',
  'examsTopRank',
  'theLeagueTopRank',
  'dailyQuestsFinished',
  'beastsTrapped',
  'placesExplored',
  'townQuestionsAnswered',
  'bookQuestionsAnswered',
  'questionsAnsweredCorrectly',
  'questionsAnsweredIncorrectly',
  'chestsOpened',
  'rareBeastsTrapped',
] as const

/** The deeds that count in a monthly event of each type. */
export const deedsOfMonth = {
  brightwayBattles: ['worstVocabBattlesWon', 'slowestVocabBattlesWon', 'suggestedVocabBattlesWon'],
  timesFeedingBeast: ['feedBeast'],
  correctCup: ['questionsAnsweredCorrectly'],
  trainingModeCorrect: ['trainingModeCorrect'],
  battlesWon: ['allBattlesWon'],
  speechCorrect: ['speechCorrect'],
  goalCorrect: ['goalCorrect'],
} as const

/** Counted from the first time on. */
type LaterCounter = 'timesShared' | 'townQuestionsCompleteed' | 'beastDex' | '100k_questions' | '500k_questions'

/** What `setAchievements` counts. An achievement and a quest name theirs. */
export type Counter = (typeof lifetime)[number] | LaterCounter
/**
 * `as const` on the list keeps the names as literals; without it this type would widen to `string`
 * and let a misspelt counter through.
 */
export type WeeklyCounter = (typeof weekly)[number]
/**
 * The first index takes the lists of all event types, the second their entries, which gives one
 * union of deeds. It isn't a part of `Counter`: `speechCorrect` and `goalCorrect` are only here.
 */
export type MonthlyDeed = (typeof deedsOfMonth)[keyof typeof deedsOfMonth][number]

/**
 * Makes a new object on every call, so a record can be changed without touching another. For a
 * rank such as `arenaTopRank` the 0 means that there is none yet, not the best one.
 */
const zeros = (names: readonly string[]): Counters => Object.fromEntries(names.map(name => [name, 0]))

/**
 * The names of `LaterCounter` get no key here. Until they are first counted they are absent, which
 * `getAmount` reads as 0.
 */
export const lifetimeCounters = (): Counters => zeros(lifetime)
export const weeklyCounters = (): Counters => zeros(weekly)
/**
 * The keys are the event types, not the deeds: the three vocabulary deeds share the one counter
 * `brightwayBattles`.
 */
export const monthlyCounters = (): Counters => zeros(Object.keys(deedsOfMonth))
