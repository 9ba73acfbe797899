import { lookUp } from '../rules/lookUp'
import type { ModalKey } from '../rules/screenKeys'
import { helpOfEvent } from '../screens/help/onlineHelpTexts'
import type { State } from '../state/state'
import { given, type ModalRow, text, told } from './modalRow'

const onlineHelp = () => import('../screens/help/OnlineHelp')
const helpPage = () => import('../screens/help/HelpPage')
/** Each page lies in the place that it explains. */
const help = (title: ModalRow['title'], ground: ModalRow['ground']): ModalRow => ({
  load: helpPage,
  title,
  icon: 'ui/home_page/question-button',
  fits: true,
  ground,
})

const cabin = told(() => import('../screens/beasts/Cabin'), { isModal: true })
const store: ModalRow = { load: () => import('../screens/town/Store'), title: text('STORE'), icon: 'ui/home_page/shop', ground: 'town' }
const share: ModalRow = {
  load: () => import('../screens/profile/ShareModal'),
  title: 'Share',
  icon: 'icons/share',
  fits: true,
  ground: 'meadow',
}

const arena = { fits: true, ground: 'arena' } as const
const battles = { subtitle: 'Press a battle to see final results.', ...arena }
const matches = () => import('../screens/arena/ArenaMatchList')
const matchesOfOthers = told(matches, { isAttackResults: true })

/** Every modal by its key. Those in the small frame, which has no title bar, say theirs to screen readers only. */
export const modals: Record<ModalKey, ModalRow> = {
  // Help
  help: help(text('Main Menu Help'), 'mainmenu'),
  helpBattleOnline: help(text('Battle Online'), 'arena'),
  helpTown: help(text('Town'), 'town'),
  helpExams: help(text('Exams'), 'examHall'),
  helpVerbathlon: help(text('Verbathlon'), 'arena'),
  helpPlayAndLearn: help(text('Play & Learn'), 'forest'),
  helpTheLeague: help('The League', 'arena'),
  helpLibrary: help('Library Help', 'library'),
  helpInstitution: help('Institution Help', 'examHall'),
  createMapsHelp: help('Create Maps', 'meadow'),
  helpStudyAndPractice: help('Study & Battle Help', 'forest'),
  rankings: help('Class Competions & Rankings', 'examHall'),
  helpHome: help('Cabin Help', 'cabin'),
  helpCabinLeft: help('Cabin Help', 'cabin'),
  helpCabinRight: help('Cabin Help', 'cabin'),
  helpVocab: help('Cabin Help', 'cabin'),
  helpTrapBeasts: help('Explore & Trap Beasts', 'forest'),
  helpClanWars: help('Clan Wars Help', 'camp'),
  helpBrightway: help('Brightway Help', 'meadow'),
  helpTournaments: help('Tournaments Help', 'arena'),
  helpSuperChests: help('Super Chests Help', { light: '#4b2f9e' }),
  helpArena: { ...help('The Arena', 'arena'), load: onlineHelp },
  helpWeeklyEvents: { ...help(({ weeklyEvent }) => helpOfEvent(weeklyEvent).title, 'arena'), load: onlineHelp, wide: 140 },

  // Account and settings
  backEndNotSaved: {
    load: () => import('../screens/account/NoPasswordYet'),
    title: 'Set Password',
    icon: 'icons/warning',
    fits: true,
    wide: 160,
    ground: 'mainmenu',
  },
  fullGameOptions: { load: () => import('../screens/account/Options'), title: 'Options', icon: 'icons/gear', ground: 'cabin' },
  createAccount: {
    load: () => import('../screens/account/CreateAccount'),
    title: ({ accountCreated }) => (accountCreated ? 'Update Password' : 'Create Account'),
    icon: 'icons/lock',
    fits: true,
    wide: 180,
    ground: 'mainmenu',
  },
  login: { load: () => import('../screens/account/LogIn'), title: 'Login', icon: 'icons/lock', fits: true, wide: 150, ground: 'mainmenu' },
  signInAgain: {
    load: () => import('../screens/account/SignInAgain'),
    title: 'Log In',
    icon: 'icons/lock',
    fits: true,
    wide: 160,
    ground: 'mainmenu',
  },
  logOut: {
    load: () => import('../screens/account/LogOut'),
    title: 'Log Out',
    icon: 'icons/exit',
    fits: true,
    wide: 150,
    ground: 'mainmenu',
  },
  languages: {
    load: () => import('../screens/account/CourseChoice'),
    title: 'Choose Language',
    icon: 'icons/flag',
    fits: true,
    ground: 'town',
  },
  changeSkillLevel: {
    load: () => import('../screens/account/ChangeSkillLevel'),
    title: 'Change Difficulty?',
    icon: 'icons/warning',
    fits: true,
    wide: 190,
    ground: 'examHall',
  },
  notifications: {
    load: () => import('../screens/account/Notifications'),
    title: 'Notifications',
    icon: 'icons/bell',
    fits: true,
    ground: 'cabin',
  },
  contactUs: {
    load: () => import('../screens/account/ContactUs'),
    title: 'Contact Us',
    icon: 'icons/envelope',
    fits: true,
    wide: 196,
    ground: 'mainmenu',
  },
  rateApp: {
    load: () => import('../screens/account/RateApp'),
    title: 'Enjoying Quillmere?',
    fits: true,
    wide: 190,
    ground: 'mainmenu',
  },
  sorry: { load: () => import('../screens/account/DataResetNotice'), title: 'Sorry', fits: true, wide: 196, ground: 'library' },
  admins: { load: () => import('../screens/account/AdminTools'), title: 'Admins', icon: 'icons/star', fits: true, ground: 'cabin' },

  // The first steps, Play and Learn
  allVocabPopup: { load: () => import('../screens/onboarding/StartingLevelNotice'), title: 'Vocab' },
  rewardPopUp: { load: () => import('../screens/playAndLearn/RewardPopUp'), title: 'Rewards' },
  playAndLearnRewards: {
    load: () => import('../screens/playAndLearn/StarRewards'),
    title: text('Rewards'),
    icon: 'icons/star',
    ground: { light: '#4b2f9e' },
  },
  playAndLearnConfirmation: {
    load: () => import('../screens/playAndLearn/ConfirmationModal'),
    title: 'How many stars do you want to go for?',
  },
  chooseLanguageLevel: { load: () => import('../screens/playAndLearn/LanguageLevelModal'), title: 'Level' },

  // Study
  wordData: { load: () => import('../screens/vocab/VocabMastery'), title: 'Vocab Mastery', icon: 'icons/check', ground: 'library' },
  goalModal: { load: () => import('../screens/study/Goals'), title: 'Set a Goal', ground: 'arena' },

  // Battles
  upgradeTrap: { load: () => import('../screens/battle/UpgradeTrap'), title: 'Which would you like to upgrade to?' },
  trainingPopUp: { load: () => import('../screens/battle/TrainingPopUp'), title: 'Training' },
  incorrectList: { load: () => import('../screens/battle/WrongAnswers'), title: 'Incorrect Answers', fits: true, ground: 'arena' },

  // Beasts
  home: { load: cabin, frame: 'screen', cross: true, title: 'BEASTS CABIN' },
  allBeasts: { load: cabin, frame: 'screen', cross: true, title: 'BEASTS CABIN' },
  trapBeast: { load: told(() => import('../screens/beasts/TrapBeasts'), { isModal: true }), frame: 'screen' },
  collars: { load: () => import('../screens/beasts/Collars'), title: 'Collars', fits: true, wide: 160, ground: 'cabin' },
  setBeastSlot: {
    load: () => import('../screens/beasts/SetBeastSlot'),
    title: 'Set Beast As',
    icon: 'icons/paw',
    fits: true,
    ground: 'cabin',
  },
  setSpirit: { load: () => import('../screens/beasts/SetSpirit'), title: 'Set Spirit', fits: true, wide: 180, ground: 'cabin' },
  animationTest: { load: () => import('../screens/beasts/AnimationTest'), title: 'Animations', ground: 'arena', tall: 104 },
  nftSpirit: { load: () => import('../screens/beasts/SpiritCard'), title: 'Spirit' },

  // Town, chests, quests and the season
  store,
  buyCoins: store,
  showOffer: { load: () => import('../screens/town/SpecialOfferModal') },
  chest: {
    load: () => import('../screens/chests/TreasureChest'),
    title: 'Treasure Chest',
    icon: 'icons/chest',
    ground: { light: '#4b2f9e' },
    tall: 92,
  },
  dailyQuests: {
    load: () => import('../screens/quests/DailyQuests'),
    title: text('Daily Quests'),
    icon: 'ui/home_page/quest',
    ground: 'forest',
  },
  achievements: {
    load: () => import('../screens/quests/AchievementsList'),
    title: text('Achievements'),
    icon: 'icons/trophy',
    ground: 'arena-night',
  },
  onlineRewards: {
    load: () => import('../screens/season/DailySeasonPoints'),
    title: 'Daily BW Rewards',
    ground: { light: '#4b2f9e', at: 79 },
    tall: 92,
  },

  // Exploring
  exploreModal: {
    load: () => import('../screens/explore/JourneyMenu'),
    title: 'Journey Menu',
    needs: 'mapName',
    ground: 'forest',
    tall: 100,
  },
  chooseTile: {
    load: () => import('../screens/explore/editor/EditorTiles'),
    title: 'Choose Tile',
    needs: 'selectedPositions',
    ground: 'meadow',
    wide: 154,
    tall: 100,
  },

  // Profiles
  userProfile: {
    load: () => import('../screens/profile/UserProfile'),
    title: given('username', undefined, 'User Profile'),
    ground: 'meadow',
    tall: 104,
  },
  share,
  shareWithFriend: share,
  shareToFacebook: share,
  shareProfile: { load: () => import('../screens/profile/ShareProfile'), frame: 'card' },
  shareMatch: { load: () => import('../screens/profile/ShareMatchCard'), frame: 'card' },

  // Rankings and classes
  checkRewards: { load: () => import('../screens/rankings/PlaceRewardsList') },
  classPlacement: {
    load: () => import('../screens/rankings/ClassPlacement'),
    title: 'Class Sorting',
    ground: { light: '#4b2f9e', at: 73 },
    tall: 92,
  },
  createClass: {
    load: () => import('../screens/rankings/CreateJoinClass'),
    title: 'Create/Join Class',
    icon: 'icons/people',
    ground: 'examHall',
    tall: 92,
  },
  classCompetition: { load: () => import('../screens/rankings/ClassCompetitionModal'), title: 'Class Competition', ground: 'examHall' },

  // Arena
  arenaMatchList: { load: matches, title: 'Arena Match List', ...battles },
  evenArenaMatchList: { load: told(matches, { evenArena: true }), title: 'Even Arena Match List', ...battles },
  classArenaMatchList: { load: told(matches, { classArena: true }), title: 'Class Match List', ...battles },
  arenaUnseenAttacks: { load: matches, title: 'Attack Results', ...battles },
  warAttacksDefenses: { load: matchesOfOthers, title: 'War Results', subtitle: 'Press a war to see final results.', ...arena },
  tournamentAttacksDefenses: { load: matchesOfOthers, title: 'Tournament Results', ...battles },
  arenaRewards: {
    load: () => import('../screens/arena/ArenaRewards'),
    title: 'Daily Arena Rewards',
    ground: 'arena-night',
    tall: 100,
  },
  arenaResults: { load: () => import('../screens/arena/ArenaResults'), title: 'Arena Top 10 Results', ground: 'arena-night', tall: 100 },
  arenaHallOfFame: {
    load: () => import('../screens/arena/ArenaHallOfFame'),
    title: 'Arena Legends',
    icon: 'icons/trophy',
    ground: 'arena-night',
  },
  arenaDefenseModal: {
    load: () => import('../screens/arena/ArenaDefenseModal'),
    title: 'You have been attacked!',
    ground: 'arena',
    tall: 92,
  },

  // Clans
  clanModal: {
    load: () => import('../screens/clans/ClanModal'),
    title: view => `${given('data', 'name', 'Clan')(view)} Info`,
    ground: 'camp',
  },
  clanWarsHallOfFame: {
    load: () => import('../screens/clans/ClanWarsHallOfFame'),
    title: 'Hall of Fame',
    icon: 'icons/trophy',
    ground: 'camp',
  },
  warHistory: { load: () => import('../screens/clans/WarHistory'), title: 'War History', ground: 'camp' },
  clanWarMemberSettings: {
    load: () => import('../screens/clans/MemberModal'),
    title: given('item', 'username'),
    needs: 'item',
    ground: 'camp',
    tall: 92,
  },
  viewBossesClan: { load: () => import('../screens/clans/BossesModal'), title: given('clan'), needs: 'clan', ground: 'camp' },

  // Events, tournaments and races
  weeklyEventsResults: {
    load: () => import('../screens/events/EventResults'),
    title: 'Weekly Event Results',
    ground: 'arena-night',
    tall: 100,
  },
  monthlyEventsResults: {
    load: told(() => import('../screens/events/EventResults'), { monthly: true }),
    title: 'Monthly Event Results',
    ground: 'arena-night',
    tall: 100,
  },
  tournamentsResults: {
    load: () => import('../screens/tournaments/TournamentsResults'),
    title: 'Past Results',
    icon: 'icons/trophy',
    ground: 'arena',
  },
  medalRankings: { load: () => import('../screens/races/MedalRankings'), title: 'Medal Rankings', icon: 'icons/trophy', ground: 'arena' },
  tournamentResultList: {
    load: () => import('../screens/races/RaceRecords'),
    title: 'Results',
    subtitle: 'Press a battle to see results & chat.',
    fits: true,
    ground: 'arena',
  },
  matchRecordModal: { load: () => import('../screens/races/RaceRecordModal'), title: 'Match Record', ground: 'arena' },

  // Chat, letters, comments and corrections
  chat: { load: () => import('../screens/chat/Chat'), title: 'Chat', frame: 'window' },
  messages: { load: () => import('../screens/letters/Letters'), title: 'Messages', frame: 'window' },
  vocabInfo: { load: () => import('../screens/comments/ItemComments'), title: 'Vocab Info', needs: 'id', ground: 'library' },
  recentComments: {
    load: () => import('../screens/comments/RecentComments'),
    title: 'Comments',
    ground: 'library',
    tall: 112,
  },
  fixMistake: {
    load: () => import('../screens/corrections/FixMistake'),
    title: 'Fix Mistake',
    ground: 'library',
    icon: 'icons/wrench',
    needs: 'id',
    fits: true,
  },
  fixBookTranslation: {
    load: () => import('../screens/corrections/FixBookTranslation'),
    title: 'Fix Book Mistake',
    ground: 'library',
    icon: 'icons/wrench',
    fits: true,
    needs: 'paragraph',
  },
}

/** The line of a key, while it is one and its opener hands over what it can't do without. */
export function findModal(key: string, modalProps: State['modalProps']): ModalRow | undefined {
  const row = lookUp(modals, key)
  const handed: Record<string, unknown> = modalProps || {}
  return row?.needs && !handed[row.needs] ? undefined : row
}
