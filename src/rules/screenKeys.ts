/** The grades of the Institution, for its screen and its battles. */
export const gradeKeys = [
  'entrance',
  'gradeOne',
  'gradeTwo',
  'gradeThree',
  'gradeFour',
  'gradeFive',
  'gradeSix',
  'gradeSeven',
  'gradeEight',
] as const
/**
 * Derived from the array, so a grade added there also reaches `TeacherKey`, `teacherKeys`,
 * `institutionKeys`, the battles and the screens. Its three teachers then need entries in the
 * `teachers` table, which no type demands.
 */
export type GradeKey = (typeof gradeKeys)[number]
/**
 * The template pairs each grade with each ending: 9 grades by 3 endings make 27 keys, from
 * `entranceOne` to `gradeEightThree`.
 */
export type TeacherKey = `${GradeKey}${'One' | 'Two' | 'Three'}`
/**
 * `gradeOne` becomes `gradeOneOne`, `gradeOneTwo` and `gradeOneThree`, and `flatMap` lays these
 * triples end to end in the order of the grades. `satisfies` refuses a string that is no
 * `TeacherKey`, but it wouldn't notice if one of them were left out.
 */
export const teacherKeys = gradeKeys.flatMap(grade => [`${grade}One`, `${grade}Two`, `${grade}Three`] as const) satisfies TeacherKey[]

/** The Institution's map, by the grade or road that it shows. */
export const institutionKeys = [...gradeKeys, 'brightwayRoad', 'speechRoad'] as const

/** Every battle shows the battle screen, with a question beside it while it runs. */
export const battleKeys = [
  'numbersFight',
  'commonWordsFight',
  'verbsFight',
  'lettersFight',
  'sentencesFight',
  'grammarFight',
  'brightwayFight',
  'speechFight',
  'handsFreeFight',
  'clanBossesBattle',
  'arenaBattleAttack',
  'arenaBattleDefend',
  'placementTest',
  'allCategories',
  'explore',
  'legendaryBeasts',
  'theLeagueBattle',
  'speechInstitution',
  ...teacherKeys,
] as const
/**
 * A key added to `battleKeys` becomes a screen as well, through `screenKeys`, and `ScreenProps`
 * then demands a `BattleLaunch` for it.
 */
export type BattleKey = (typeof battleKeys)[number]

/** Each opens the item list of one category. */
export const listKeys = [
  'numbers',
  'commonWords',
  'verbs',
  'sentences',
  'letters',
  'brightwayVocab',
  'grammar',
  'speech',
  'handsFree',
] as const

/** The battle with the items of each list. */
export const listBattles = {
  numbers: 'numbersFight',
  commonWords: 'commonWordsFight',
  verbs: 'verbsFight',
  sentences: 'sentencesFight',
  letters: 'lettersFight',
  brightwayVocab: 'brightwayFight',
  grammar: 'grammarFight',
  speech: 'speechFight',
  handsFree: 'handsFreeFight',
} as const satisfies Record<(typeof listKeys)[number], BattleKey>

/**
 * Screens that belong to none of the other groups. Four of these names, `rankings`, `home`,
 * `allBeasts` and `trapBeast`, are modal keys too, so such a string alone doesn't tell whether a
 * screen or a modal is meant.
 */
const otherScreenKeys = [
  'blankScreen',
  'startScreen',
  'overview',
  'setVocabDifficulty',
  'selectDifficulty',
  'onboardingLanguages',
  'FirstInviteFriend',
  'mainMenu',
  'mainMenuAlt',
  'battleOnline',
  'library',
  'libraryBook',
  'meadow',
  'forest',
  'caves',
  'rankings',
  'theLeague',
  'banned',
  'home',
  'allBeasts',
  'trapBeast',
  'town',
  'superChest',
  'arena',
  'verbathlon',
  'weeklyEvents',
  'tournaments',
  'clanWars',
  'clanWarBosses',
  'brightway',
  'preStory',
  'story',
  'adventure',
  'exams',
  'playAndLearn',
  'installLanguage',
  'loadingAd',
  'shareImage',
] as const

/**
 * The grades come in through `institutionKeys` and their teachers through `battleKeys`: `gradeOne`
 * is a map, `gradeOneOne` a battle. No key stands in two of the four groups, so each is listed
 * once.
 */
export const screenKeys = [...otherScreenKeys, ...listKeys, ...institutionKeys, ...battleKeys] as const
/**
 * Aliases such as `lastSeen` or `difficulties` are not part of this type. `SetScreen` takes them
 * beside it, while fields such as `previousScreen` accept real screens only.
 */
export type ScreenKey = (typeof screenKeys)[number]

/** A table that holds the same for each of these keys. */
export const allOf = <Key extends string, Value>(keys: readonly Key[], value: Value) =>
  Object.fromEntries(keys.map(key => [key, value])) as Record<Key, Value>

/** Lists of a category, or at once the battle with it. */
type CategoryAlias =
  'suggestedVocab' | 'suggestedFight' | 'worstVocab' | 'worstFight' | 'slowestVocab' | 'slowestFight' | 'lastSeen' | 'lastSeenFight'
/**
 * `ScreenProps` gives every key of this union the props of a study list, so the aliases can carry
 * a category and a tab just as the nine real lists do. Only those nine are in `screenKeys`.
 */
export type ListKey = (typeof listKeys)[number] | CategoryAlias
/** `setScreen` takes these too; each stands for a screen of the table above. */
export type ScreenAlias = CategoryAlias | 'difficulties' | 'advanceAGrade'

/**
 * The prefix doesn't decide what stands here: `rankings` is in this list, while `helpArena` and
 * `helpWeeklyEvents` are in the next one. Both lists are private and meet in `modalKeys`.
 */
const helpKeys = [
  'help',
  'helpBattleOnline',
  'helpTown',
  'helpExams',
  'helpVerbathlon',
  'helpPlayAndLearn',
  'helpTheLeague',
  'helpLibrary',
  'helpInstitution',
  'createMapsHelp',
  'helpStudyAndPractice',
  'rankings',
  'helpHome',
  'helpCabinLeft',
  'helpCabinRight',
  'helpVocab',
  'helpTrapBeasts',
  'helpClanWars',
  'helpBrightway',
  'helpTournaments',
  'helpSuperChests',
] as const

const otherModalKeys = [
  'home',
  'allBeasts',
  'trapBeast',
  'fullGameOptions',
  'userProfile',
  'helpArena',
  'helpWeeklyEvents',
  'collars',
  'chest',
  'createAccount',
  'admins',
  'rateApp',
  'contactUs',
  'sorry',
  'login',
  'notifications',
  'logOut',
  'changeSkillLevel',
  'languages',
  'upgradeTrap',
  'trainingPopUp',
  'checkRewards',
  'allVocabPopup',
  'setBeastSlot',
  'setSpirit',
  'backEndNotSaved',
  'signInAgain',
  'animationTest',
  'incorrectList',
  'wordData',
  'nftSpirit',
  'store',
  'buyCoins',
  'showOffer',
  'dailyQuests',
  'achievements',
  'onlineRewards',
  'goalModal',
  'rewardPopUp',
  'playAndLearnRewards',
  'playAndLearnConfirmation',
  'chooseLanguageLevel',
  'chooseTile',
  'exploreModal',
  'share',
  'shareWithFriend',
  'shareToFacebook',
  'shareProfile',
  'shareMatch',
  'classPlacement',
  'createClass',
  'classCompetition',
  'arenaMatchList',
  'evenArenaMatchList',
  'classArenaMatchList',
  'arenaUnseenAttacks',
  'warAttacksDefenses',
  'tournamentAttacksDefenses',
  'arenaRewards',
  'arenaResults',
  'arenaHallOfFame',
  'arenaDefenseModal',
  'clanModal',
  'clanWarsHallOfFame',
  'warHistory',
  'clanWarMemberSettings',
  'viewBossesClan',
  'medalRankings',
  'weeklyEventsResults',
  'monthlyEventsResults',
  'tournamentsResults',
  'tournamentResultList',
  'matchRecordModal',
  'fixMistake',
  'fixBookTranslation',
  'vocabInfo',
  'recentComments',
  'chat',
  'messages',
] as const

export const modalKeys = [...helpKeys, ...otherModalKeys] as const
/**
 * Shares some names with `ScreenKey`, so TypeScript accepts `'home'` for either and can't catch a
 * mix-up of the two.
 */
export type ModalKey = (typeof modalKeys)[number]
/**
 * Not a member of `ModalKey`: whatever takes both has to name both types.
 */
export type ModalAlias = 'userProfilePersonal'
