import { lookUp } from '../rules/lookUp'
import { given, type ModalRow, text, told } from './modalRow'
import { helpOfEvent } from './popUps/helpTexts'
import type { ModalKey } from './screenKeys'
import type { State } from './state'

const onlineHelp = () => import('./popUps/OnlineHelp')
const helpPage = () => import('../account/MyComponent')
const help = (title: ModalRow['title']): ModalRow => ({ load: helpPage, title, icon: 'ui/home_page/question-button' })

const cabin = told(() => import('../beasts/HomeV2'), { isModal: true })
const store: ModalRow = { load: () => import('../town/Store'), title: text('STORE'), icon: 'ui/home_page/shop' }
const share: ModalRow = { load: () => import('../profile/ShareModal'), title: 'Share', icon: 'icons/share' }

const battles = { subtitle: 'Press a battle to see final results.' }
const matches = () => import('../arena/ArenaMatchList')
const matchesOfOthers = told(matches, { isAttackResults: true })

/** Every modal by its key. Those in the small frame, which has no title bar, go without a title. */
export const modals: Record<ModalKey, ModalRow> = {
  home: { load: cabin, frame: 'screen', cross: true },
  allBeasts: { load: cabin, frame: 'screen', cross: true },
  trapBeast: { load: told(() => import('../beasts/TrapBeasts'), { isModal: true }), frame: 'screen' },
  collars: { load: () => import('./popUps/Collars'), title: 'Collars' },
  upgradeTrap: { load: () => import('./popUps/UpgradeTrap') },
  trainingPopUp: { load: () => import('./popUps/TrainingPopUp') },
  checkRewards: { load: () => import('./popUps/PlaceRewardsList') },
  setBeastSlot: { load: () => import('./popUps/SetBeastSlot'), title: 'Set Beast As', icon: 'icons/paw' },
  setSpirit: { load: () => import('./popUps/SetSpirit'), title: 'Set Spirit' },
  backEndNotSaved: { load: () => import('./popUps/NotSavedToBackEnd'), title: 'Set Password', icon: 'icons/warning' },
  animationTest: { load: () => import('./popUps/AnimationTest'), title: 'Animations' },

  // Help
  help: help(text('Main Menu Help')),
  helpBattleOnline: help(text('Battle Online')),
  helpTown: help(text('Town')),
  helpExams: help(text('Exams')),
  helpVerbathlon: help(text('Verbathlon')),
  helpPlayAndLearn: help(text('Play & Learn')),
  helpTheLeague: help('The League'),
  helpLibrary: help('Library Help'),
  helpInstitution: help('Institution Help'),
  createMapsHelp: help('Create Maps'),
  helpStudyAndPractice: help('Study & Battle Help'),
  rankings: help('Class Competions & Rankings'),
  helpHome: help('Cabin Help'),
  helpCabinLeft: help('Cabin Help'),
  helpCabinRight: help('Cabin Help'),
  helpVocab: help('Cabin Help'),
  helpTrapBeasts: help('Explore & Trap Beasts'),
  helpClanWars: help('Clan Wars Help'),
  helpBrightway: help('Brightway Help'),
  helpTournaments: help('Tournaments Help'),
  helpSuperChests: help('Super Chests Help'),
  helpArena: { ...help('The Arena'), load: onlineHelp },
  helpWeeklyEvents: { ...help(({ weeklyEvent }) => helpOfEvent(weeklyEvent).title), load: onlineHelp },

  // Account and settings: src/account
  fullGameOptions: { load: () => import('../account/FullGameOptions'), title: 'Options', icon: 'icons/gear' },
  createAccount: {
    load: () => import('../account/CreateAccount'),
    title: ({ accountCreated }) => (accountCreated ? 'Update Password' : 'Create Account'),
    icon: 'icons/lock',
  },
  login: { load: () => import('../account/Login'), title: 'Login', icon: 'icons/lock' },
  signInAgain: { load: () => import('../account/SignInAgain'), title: 'Log In', icon: 'icons/lock' },
  logOut: { load: () => import('../account/LogOut'), title: 'Log Out', icon: 'icons/exit' },
  languages: { load: () => import('../account/CheckRewards'), title: 'Choose Language', icon: 'icons/flag' },
  changeSkillLevel: { load: () => import('../account/ChangeSkillLevel'), title: 'Change Difficulty?', icon: 'icons/warning' },
  notifications: { load: () => import('../account/Notifications'), title: 'Notifications', icon: 'icons/bell' },
  contactUs: { load: () => import('../account/ContactUs'), title: 'Contact Us', icon: 'icons/envelope' },
  rateApp: { load: () => import('../account/RateApp'), title: 'Enjoying Quillmere?' },
  sorry: { load: () => import('../account/DataResetNotice'), title: 'Sorry' },
  admins: { load: () => import('../account/Admins'), title: 'Admins', icon: 'icons/star' },

  // Study: src/study
  wordData: { load: () => import('../study/WordData'), title: 'Vocab Mastery', icon: 'icons/check' },
  incorrectList: { load: () => import('../study/IncorrectModal'), title: 'Incorrect Answers' },

  // Beasts: src/beasts
  nftSpirit: { load: () => import('../beasts/NFTSpirt') },

  // Town: src/town
  store,
  buyCoins: store,
  showOffer: { load: () => import('../town/SpecialOfferModal') },

  // Quests: src/quests
  chest: { load: () => import('../quests/ChestModal'), title: 'Treasure Chest', icon: 'icons/chest' },
  dailyQuests: { load: () => import('../quests/DailyQuests'), title: text('Daily Quests'), icon: 'ui/home_page/quest' },
  achievements: { load: () => import('../quests/AchievementsList'), title: text('Achievements'), icon: 'ui/home_page/quest' },
  onlineRewards: { load: () => import('../quests/PassRewards'), title: 'Daily BW Rewards' },
  goalModal: { load: () => import('../quests/OfferModal'), title: 'Set a Goal' },

  // Play and Learn: src/playAndLearn
  rewardPopUp: { load: () => import('../playAndLearn/RewardPopUp') },
  allVocabPopup: { load: () => import('../playAndLearn/AllVocabPopup') },
  playAndLearnRewards: { load: () => import('../playAndLearn/BrightwayRewards'), title: text('Rewards'), icon: 'icons/star' },
  playAndLearnConfirmation: { load: () => import('../playAndLearn/ConfirmationModal') },
  chooseLanguageLevel: { load: () => import('../playAndLearn/LanguageLevelModal') },

  // Exploring: src/explore
  exploreModal: { load: () => import('../explore/ExploreModal'), title: 'Journey Menu', needs: 'mapName' },
  chooseTile: { load: () => import('../explore/ChooseTile'), title: 'Choose Tile', needs: 'selectedPositions' },

  // Profiles: src/profile
  userProfile: { load: () => import('../profile/UserProfile'), title: given('username', undefined, 'User Profile') },
  share,
  shareWithFriend: share,
  shareToFacebook: share,
  shareProfile: { load: () => import('../profile/ShareProfile'), frame: 'card' },
  shareMatch: { load: () => import('../profile/ShareMatchCard'), frame: 'card' },

  // Rankings and classes: src/rankings
  classPlacement: { load: () => import('../rankings/ClassPlacement'), title: 'Class Sorting' },
  createClass: { load: () => import('../rankings/CreateJoinClass'), title: 'Create/Join Class', icon: 'icons/people' },
  classCompetition: { load: () => import('../rankings/ClassCompetition'), title: 'Class Competition' },

  // Arena: src/arena
  arenaMatchList: { load: matches, title: 'Arena Match List', ...battles },
  evenArenaMatchList: { load: told(matches, { evenArena: true }), title: 'Even Arena Match List', ...battles },
  classArenaMatchList: { load: told(matches, { classArena: true }), title: 'Class Match List', ...battles },
  arenaUnseenAttacks: { load: matches, title: 'Attack Results', ...battles },
  warAttacksDefenses: { load: matchesOfOthers, title: 'War Results', subtitle: 'Press a war to see final results.' },
  tournamentAttacksDefenses: { load: matchesOfOthers, title: 'Tournament Results', ...battles },
  arenaRewards: { load: () => import('../arena/ArenaRewards'), title: 'Daily Arena Rewards' },
  arenaResults: { load: () => import('../arena/ResultsPopUp'), title: 'Arena Top 10 Results' },
  arenaHallOfFame: { load: () => import('../arena/ArenaHallOfFame'), title: 'Arena Legends', icon: 'icons/trophy' },
  arenaDefenseModal: { load: () => import('../arena/ArenaDefenseModal'), title: 'You have been attacked!' },

  // Clans: src/clans
  clanModal: { load: () => import('../clans/ClanModal'), title: view => `${given('data', 'name', 'Clan')(view)} Info` },
  clanWarsHallOfFame: { load: () => import('../clans/ClanWarsHallOfFame'), title: 'Hall of Fame', icon: 'icons/trophy' },
  warHistory: { load: () => import('../clans/WarHistory'), title: 'War History' },
  clanWarMemberSettings: { load: () => import('../clans/MembersModal'), title: given('item', 'username'), needs: 'item' },
  viewBossesClan: { load: () => import('../clans/BossesModal'), title: given('clan'), needs: 'clan' },

  // Races: src/races
  medalRankings: { load: () => import('../races/MedalRankings'), title: 'Medal Rankings', icon: 'icons/trophy' },

  // Tournaments and events: src/tournaments
  weeklyEventsResults: { load: () => import('../tournaments/ResultsPopUpWeekly'), title: 'Weekly Event Results' },
  monthlyEventsResults: {
    load: told(() => import('../tournaments/ResultsPopUpWeekly'), { monthly: true }),
    title: 'Monthly Event Results',
  },
  tournamentsResults: { load: () => import('../tournaments/TournamentsResults'), title: 'Past Results', icon: 'icons/trophy' },
  tournamentResultList: {
    load: () => import('../tournaments/TournamentResultList'),
    title: 'Results',
    subtitle: 'Press a battle to see results & chat.',
  },
  matchRecordModal: { load: () => import('../tournaments/MatchRecord'), title: 'Match Record' },

  // Chat and comments: src/social
  chat: { load: () => import('../social/Chat'), frame: 'window' },
  messages: { load: () => import('../social/Messages'), frame: 'window' },
  fixMistake: { load: () => import('../social/FixMistake'), title: 'Fix Mistake', icon: 'icons/wrench', needs: 'id' },
  fixBookTranslation: {
    load: () => import('../study/library/FixBookTranslation'),
    title: 'Fix Book Mistake',
    icon: 'icons/wrench',
    needs: 'paragraph',
  },
  vocabInfo: { load: () => import('../social/VocabInfo'), title: 'Vocab Info', needs: 'id' },
  recentComments: { load: () => import('../social/VocabRecentComments'), title: 'Comments' },
}

/** The line of a key, while it is one and its opener hands over what it can't do without. */
export function findModal(key: string, modalProps: State['modalProps']): ModalRow | undefined {
  const row = lookUp(modals, key)
  const handed: Record<string, unknown> = modalProps || {}
  return row?.needs && !handed[row.needs] ? undefined : row
}
