import { ARENA_LVL, CLAN_WARS_LVL, EXAMS_LVL, LEAGUE_LVL } from '../levelGates'
import { checkWhichInstitute } from '../school/institution'
import type { GradeValue } from '../values'
import type { Counter } from './counters'
import {
  CLAN_BOSS,
  CLAN_SMALL,
  CLAN_SPECIAL,
  CORRECT_ANSWERS,
  EXAM,
  EXPLORING,
  FIRST_VOCABULARY,
  LEAGUE,
  LONG,
  OFFLINE,
  type QuestSet,
  READING,
  SHORT,
  TEACHER,
} from './questNumbers'
import type { PassQuestRecord, QuestRecord } from './questRecords'

/** `road`: the player's stage on Brightway Road, 0 before it. */
export type QuestDay = { areasExplored: number; road: number; teacherToday: boolean; vocabularyQuest: number; teacherTaken: boolean }

/** What quests ask of a player. */
export type QuestPlayer = {
  /** Whether a place that opens at this level is open. */
  mayEnter: (level: number) => boolean
  hasFreeCollar: () => boolean
  currentShop: { level: number }
  curBeast: { level: number }
  grade: GradeValue
  traps: number
  explores: number
  mapExplored: readonly boolean[]
}

/** The way in which the player is answering. */
type Playing = { battleMode?: string | null; useSpeechInDailyQuest: boolean }

type DailyQuest = Pick<QuestRecord, 'id' | 'title' | 'title1' | 'neededToComplete' | 'reward' | 'amount'> & {
  go: string
  go1?: string
  /** Of the online quests one joins the others each day. */
  sets: readonly [QuestSet, ...QuestSet[]] | 'online'
  /** The days on which it is there. It always is without this. */
  isDue?: (day: QuestDay) => boolean
  /** What it takes to do it, besides a place that is there. */
  canBeDone?: (player: QuestPlayer) => boolean
  /** The deeds that advance it by one, or by as much as was done. */
  countedBy: readonly [Counter, ...Counter[]]
  byAmount?: true
  isCounted?: (deed: Counter, playing: Playing) => boolean
}

const withoutClan = [LONG, SHORT, OFFLINE] as const
const inEverySet = [...withoutClan, CLAN_SPECIAL, CLAN_SMALL] as const

/** The vocabulary quests are alike but for the category. */
const vocabularyQuest = (place: number, category: string) => ({
  id: FIRST_VOCABULARY + place,
  title: [3, 1, 4, 1, 1].map(battles => `Win ${battles} ${battles === 1 ? 'battle' : 'battles'} with ${category} Vocab`),
  neededToComplete: [3, 1, 4, 1, 1],
  reward: 'coins' as const,
  amount: [40, 15, 40, 15, 15],
  sets: inEverySet,
  isDue: (day: QuestDay) => day.vocabularyQuest === FIRST_VOCABULARY + place,
})

/**
 * The tasks of a day. Where quests differ by the chosen set, a list has a value for each: Long, Short, Offline, clan special,
 * clan small. Their order counts: a set is filled from the top.
 */
const dailyQuests: readonly DailyQuest[] = [
  {
    id: 1,
    title: ['Win 3 battles in Play & Learn', 'Win 1 battle in Play & Learn', 'Win 4 battles in Play & Learn'],
    neededToComplete: [3, 1, 4, 3, 3],
    reward: 'coins',
    amount: [30, 10, 40, 30, 30],
    go: 'forest',
    sets: withoutClan,
    countedBy: ['studyAndBattleWon'],
  },
  {
    id: 2,
    title: 'Do three online arena attacks',
    neededToComplete: 3,
    reward: 'coins',
    amount: 30,
    go: 'arena',
    sets: [LONG, SHORT, CLAN_SPECIAL],
    canBeDone: ({ mayEnter }) => mayEnter(ARENA_LVL),
    countedBy: ['arenaAttacks'],
  },
  {
    id: 3,
    title: 'Feed beast 2 times',
    neededToComplete: 2,
    reward: 'points',
    amount: 1,
    go: 'home',
    sets: [LONG, SHORT, CLAN_SPECIAL, CLAN_SMALL],
    countedBy: ['feedBeast'],
  },
  {
    id: EXAM,
    title: 'Complete an online exam',
    neededToComplete: 1,
    reward: 'points',
    amount: 1,
    go: 'exams',
    sets: 'online',
    canBeDone: ({ mayEnter }) => mayEnter(EXAMS_LVL),
    countedBy: ['examsCompleted'],
  },
  {
    id: LEAGUE,
    title: [5, 5, 5, 5, 3].map(attacks => `Complete ${attacks} League attacks(min 0.1%)`),
    neededToComplete: [5, 5, 5, 5, 3],
    reward: 'points',
    amount: 1,
    go: 'theLeague',
    sets: 'online',
    canBeDone: ({ mayEnter }) => mayEnter(LEAGUE_LVL),
    countedBy: ['theLeagueAttacksCompleted'],
  },
  {
    id: READING,
    title: [120, 60, 120].map(seconds => `Read a book for ${seconds} Seconds`),
    neededToComplete: [120, 60, 120, 120, 120],
    reward: 'coins',
    amount: [20, 10, 20, 20, 20],
    go: 'library',
    sets: withoutClan,
    countedBy: ['secondsRead'],
    byAmount: true,
  },
  {
    id: 7,
    title: 'Use 3 Points',
    neededToComplete: 3,
    reward: 'coins',
    amount: 20,
    go: 'home',
    sets: withoutClan,
    isDue: ({ road }) => road < 20,
    countedBy: ['pointsUsed'],
    byAmount: true,
  },
  {
    id: 8,
    title: 'Collect coins from your shop 2 times',
    neededToComplete: 2,
    reward: 'potions',
    amount: 1,
    go: 'town',
    sets: [LONG, SHORT, CLAN_SMALL],
    canBeDone: ({ currentShop }) => currentShop.level > 0,
    countedBy: ['coinsCollectedTimes'],
  },
  {
    id: EXPLORING,
    title: 'Explore an area of the map',
    neededToComplete: 1,
    reward: 'points',
    amount: 1,
    go: 'trapBeast',
    sets: withoutClan,
    isDue: ({ areasExplored }) => areasExplored <= 27,
    canBeDone: ({ explores }) => explores > 0,
    countedBy: ['placesExplored'],
  },
  {
    id: TEACHER,
    title: 'Defeat a teacher/Brightway Road beast',
    neededToComplete: 1,
    reward: 'points',
    amount: 1,
    go: 'advanceAGrade',
    sets: withoutClan,
    isDue: ({ road, teacherToday }) => road <= 150 && teacherToday,
    canBeDone: ({ grade, curBeast }) => checkWhichInstitute(grade, curBeast.level).unlockInstitution,
    countedBy: ['teachersDefeated', 'legendaryBeastsDefeated'],
  },
  {
    id: CORRECT_ANSWERS,
    title: [250, 125, 250, 150, 100].map(questions => `Answer ${questions} questions correctly`),
    neededToComplete: [250, 125, 250, 150, 100],
    reward: 'points',
    amount: 1,
    go: 'forest',
    sets: inEverySet,
    countedBy: ['questionsAnsweredCorrectly'],
    byAmount: true,
  },
  { ...vocabularyQuest(0, 'Worst'), go: 'worstVocab', countedBy: ['worstVocabBattlesWon'] },
  { ...vocabularyQuest(1, 'Suggested'), go: 'suggestedVocab', countedBy: ['suggestedVocabBattlesWon'] },
  { ...vocabularyQuest(2, 'Slowest'), go: 'slowestVocab', countedBy: ['slowestVocabBattlesWon'] },
  {
    id: 17,
    title: [50, 20, 50].map(questions => `Answer ${questions} speech questions correct`),
    title1: [50, 20, 50].map(questions => `Answer ${questions} Last Seen correct`),
    neededToComplete: [50, 20, 50, 50, 50],
    reward: 'coins',
    amount: [40, 15, 40, 40, 40],
    go: 'speech',
    go1: 'lastSeen',
    sets: withoutClan,
    isDue: ({ road, teacherTaken }) => road >= 30 && !teacherTaken,
    countedBy: ['voiceQuestionsAnsweredCorrectly', 'questionsAnsweredCorrectly'],
    byAmount: true,
    isCounted: (deed, { battleMode, useSpeechInDailyQuest }) =>
      deed === 'voiceQuestionsAnsweredCorrectly' ? useSpeechInDailyQuest : !useSpeechInDailyQuest && battleMode === 'Last Seen',
  },
  {
    id: CLAN_BOSS,
    title: 'Attack 1 Clan Boss',
    neededToComplete: 1,
    reward: 'coins',
    amount: 30,
    go: 'clanWarBosses',
    sets: [CLAN_SPECIAL, CLAN_SMALL],
    canBeDone: ({ mayEnter }) => mayEnter(CLAN_WARS_LVL),
    countedBy: ['clanBossesAttacksCompleted'],
  },
  {
    id: 11,
    title: 'Sell 1 collar',
    neededToComplete: 1,
    reward: 'potions',
    amount: 1,
    go: 'town',
    sets: inEverySet,
    canBeDone: ({ hasFreeCollar }) => hasFreeCollar(),
    countedBy: ['collarsSold'],
  },
  {
    id: 9,
    title: 'Trap 1 beast',
    neededToComplete: 1,
    reward: 'coins',
    amount: 30,
    go: 'trapBeast',
    sets: inEverySet,
    canBeDone: ({ traps, mapExplored }) => traps > 0 && mapExplored.includes(true),
    countedBy: ['beastsTrapped'],
  },
]

const byId = new Map(dailyQuests.map(quest => [quest.id, quest]))
/** What isn't saved with a quest. A game may hold one that has left the table. */
export const questOf = ({ id }: Pick<QuestRecord, 'id'>): DailyQuest | undefined => byId.get(id)

/** The quests that a deed advances, and by how much. */
export const advancedBy = (deed: Counter, amount: number, playing: Playing): { id: number; steps: number }[] =>
  dailyQuests
    .filter(({ countedBy, isCounted }) => countedBy.includes(deed) && (isCounted?.(deed, playing) ?? true))
    .map(({ id, byAmount }) => ({ id, steps: byAmount ? amount : 1 }))

const bonus: QuestRecord = {
  id: 0,
  title: [
    'Complete all daily quests - Long',
    'Complete all daily quests - Short',
    'Complete all daily quests - Offline',
    'Complete all daily quests - BW/Clan Special',
    'Complete all daily quests - BW/Clan Small',
  ],
  neededToComplete: [10, 10, 6, 6, 6],
  rewardBW: ['superChests', 'superChests', 'traps', 'superChests', 'superChests'],
  amountBW: [3, 2, 1, 2, 1],
  goType: 'screen',
  completed: 0,
  collected: false,
}

/** The quests as a game holds them at the beginning of a day, with the bonus for all of them. */
export const dailyQuestTable: QuestRecord[] = [
  bonus,
  ...dailyQuests.map(({ id, title, title1, neededToComplete, reward, amount, go, go1 }) => ({
    ...{ id, title, neededToComplete, reward, amount, go },
    ...(title1 && { title1 }),
    ...(go1 && { go1 }),
    goType: 'screen' as const,
    completed: 0,
    collected: false,
  })),
]

/** The quests that earn Brightway points: `amount` for every step. Progress is counted by a row's place in this list. */
export const seasonQuestTable: PassQuestRecord[] = [
  {
    id: 0,
    order: 0,
    title: 'Complete Daily Quests',
    amount: 200,
    completed: 0,
    neededToComplete: 1,
    go: 'dailyQuests',
    goType: 'modal',
  },
  { id: 1, order: 1, title: 'Win a Battle', amount: 5, completed: 0, neededToComplete: 50, go: 'forest', goType: 'screen' },
  { id: 3, order: 2, title: 'Do an Arena Attack', amount: 10, completed: 0, neededToComplete: 8, go: 'arena', goType: 'screen' },
  { id: 2, order: 3, title: 'Feed Your Beasts', amount: 10, completed: 0, neededToComplete: 10, go: 'home', goType: 'screen' },
]
