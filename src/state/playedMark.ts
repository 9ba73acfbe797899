import { sha256 } from '@noble/hashes/sha2'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils'
import { lineupPlaces } from '../rules/beasts/lineupPlaces'
import { lookUp } from '../rules/lookUp'
import { statisticsFields } from './courseLists'
import type { Player } from './player'
import { type State, take } from './state'

/**
 * What a player answers, wins, spends and chooses. All else changes by itself, at a start or with the time: a device on which the game was
 * only opened must not seem to have played it.
 */
const played: readonly (keyof Player)[] = [
  'questionsAnsweredCorrectly',
  'questionsAnsweredIncorrectly',
  'xp',
  'points',
  'coins',
  'traps',
  'potions',
  'food',
  'arenaAttacksExtra',
  'dailyBrightwayPointsReward',
  'goal',
  'grade',
  'hiddenGrade',
  'speechInstitution',
  'speechRoadLevel',
  'storyFinished',
  'brightwayRoadStoryFinished',
  'mapExplored',
  'explores',
  'openPurchases',
  'chestOpenings',
  'character',
  'difficulty',
  'studyDifficulty',
  'minimumStarsToTry',
  'allVocabActive',
  'mixInLetters',
  'difficultyFavorites',
  'bwDifficultyFavorites',
  'whichDailyQuest',
  'advanceInDailyQuest',
  'useSpeechInDailyQuest',
  'blockedUsers',
  'muteTts',
  'showNativeChars',
  'usesOppositeLanguage',
  'hideBattleSpiritAnimations',
  'attackNotifications',
  'clanWarNotifications',
  'messageNotifications',
  'loginStreakNotifications',
  'feedNotifications',
  'weeklyEventNotifications',
  'verbathlonNotifications',
]
const playedCounters = ['secondsRead', 'distanceWalked', 'createAccount', 'ratedApp', 'friendsInvited']

const kind = `${played.length}.`
/** A version that counts other things makes other marks: nothing follows from a difference to an older one. */
export const isComparable = (mark?: string): boolean => mark?.startsWith(kind) ?? false

/** The item that was answered last, and when. */
function lastAnswer(state: State) {
  let last = { field: statisticsFields[0]!, key: '', time: 0 }
  for (const field of statisticsFields) {
    for (const [key, { lastSeen: time = 0 }] of Object.entries(state[field])) if (time > last.time) last = { field, key, time }
  }
  return last
}

/** Whether the other game lacks what was answered last in this one. */
export function isAnswerMissing(here: State, there: Partial<State>): boolean {
  const { field, key, time } = lastAnswer(here)
  return time > (lookUp(there[field] ?? {}, key)?.lastSeen ?? 0)
}

/** Tells games apart by what was done in them: the same mark, and neither has anything that the other lacks. */
export function markOf(state: State): string {
  const idsOf = (things: readonly ({ id?: string | number } | false | null)[]) => things.map(thing => (thing || undefined)?.id ?? 0)
  const beasts = idsOf(lineupPlaces.map(({ beast }) => state[beast]))
  const collars = idsOf(lineupPlaces.map(({ collar }) => state[collar]))
  // Which book lies open changes with a look into the library.
  const { bookId: _, ...placesInBooks } = state.booksObj
  const figures = [
    take(played, state),
    // Two devices on which as much was won have still answered at different times.
    lastAnswer(state).time,
    playedCounters.map(name => state.achievements[name] ?? 0),
    Object.entries(placesInBooks).filter(([, place]) => place > 0),
    lineupPlaces.map(({ beast }) => (state[beast] || undefined)?.timesPet ?? 0),
    beasts,
    collars,
    // A start puts what the line-up holds among the others.
    [...new Set([...beasts, ...idsOf(state.beasts)])].sort(),
    [...new Set([...collars, ...idsOf(state.collars)])].sort(),
  ]
  return kind + bytesToHex(sha256(utf8ToBytes(JSON.stringify(figures)))).slice(0, 12)
}
