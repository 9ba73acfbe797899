import { now } from '../clock'
import { convertGradeToNumber, isOnRoad } from '../course/grades'
import type { GradeValue } from '../values'
import { countMapExplored } from './achievementProgress'
import type { BySet, QuestRecord } from './questRecords'

/** The sets that a player can choose, in the order of a quest's lists. Only who has a clan can choose the last two. */
export const questSets = [
  { name: 'Long', needed: 10 },
  { name: 'Short', needed: 10 },
  { name: 'Offline', needed: 6 },
  { name: 'BW/Clan', needed: 6, clan: true },
  { name: 'BW/Clan', needed: 6, clan: true },
] as const

/** Their places. */
const LONG = 0
const SHORT = 1
export const OFFLINE = 2
const CLAN_SPECIAL = 3
const CLAN_SMALL = 4

/** By set: the most quests of a day, beside the online one. */
const mostQuests = [9, 9, 6, 5, 5]

/** What a quest's field says for a set. A quest has no value for the sets in which it never appears. */
export const valueForSet = <Value extends string | number>(value: BySet<Value>, set: number): Value | undefined =>
  typeof value === 'object' ? value[set] || undefined : value

/** The one vocabulary quest of the day, by its id: 14 worst, 15 suggested, 16 slowest. */
export const getSuggestedWorstSlowest = (time = now()): number => 14 + (new Date(time).getUTCDate() % 3)

export const isComplete = (quest: QuestRecord, set: number): boolean =>
  quest.completed >= (valueForSet(quest.neededToComplete, set) ?? Number.POSITIVE_INFINITY)

type Day = { areasExplored: number; road: number; teacherToday: boolean; vocabularyQuest: number; teacherTaken: boolean }

const withoutClan = [LONG, SHORT, OFFLINE]
const inEverySet = [...withoutClan, CLAN_SPECIAL, CLAN_SMALL]
const onItsDay = (id: number) => (day: Day) => day.vocabularyQuest === id

/** By quest id: the sets that it belongs to, and on which days. */
const conditions: Record<number, [sets: readonly number[], isDue?: (day: Day) => boolean]> = {
  1: [withoutClan],
  2: [[LONG, SHORT, CLAN_SPECIAL]],
  3: [[LONG, SHORT, CLAN_SPECIAL, CLAN_SMALL]],
  6: [withoutClan],
  7: [withoutClan, ({ road }) => road < 20],
  8: [[LONG, SHORT, CLAN_SMALL]],
  9: [inEverySet],
  10: [withoutClan, ({ areasExplored }) => areasExplored <= 27],
  11: [inEverySet],
  12: [withoutClan, ({ road, teacherToday }) => road <= 150 && teacherToday],
  13: [inEverySet],
  14: [inEverySet, onItsDay(14)],
  15: [inEverySet, onItsDay(15)],
  16: [inEverySet, onItsDay(16)],
  17: [withoutClan, ({ road, teacherTaken }) => road >= 30 && !teacherTaken],
  18: [[CLAN_SPECIAL, CLAN_SMALL]],
}

const EXPLORING = 10
const onlineQuests = [4, 5]

/**
 * The quests of the day, and apart from them the two online quests, of which the daily quests add one.
 * `advance` says how often a teacher or road beast is to be defeated: 0 never, 1 every other day, 2 daily.
 */
export function chooseQuests(
  rows: readonly QuestRecord[],
  mapExplored: readonly boolean[],
  grade: GradeValue,
  set: number,
  advance: number,
  time = now(),
): { quests: QuestRecord[]; addToState: QuestRecord[] } {
  const day: Day = {
    // An area explored for the quest doesn't take the quest away.
    areasExplored: countMapExplored(mapExplored) - (rows.find(({ id }) => id === EXPLORING)?.completed ?? 0),
    road: isOnRoad(grade) ? convertGradeToNumber(grade) : 0,
    teacherToday: advance === 2 || (advance === 1 && new Date(time).getUTCDate() % 2 === 0),
    vocabularyQuest: getSuggestedWorstSlowest(time),
    teacherTaken: false,
  }
  // What was done stays until it is collected, though the player may have climbed beyond it.
  const stays = (row: QuestRecord) => row.collected || (!!row.kept && isComplete(row, set))
  const fitting: QuestRecord[] = []
  for (const row of rows) {
    const [sets = [], isDue] = conditions[row.id] ?? []
    if (!sets.includes(set) || (isDue && !stays(row) && !isDue(day))) continue
    fitting.push(row)
    if (row.id === 12) day.teacherTaken = true
  }
  // A quest that can be done only since noon may come before one that was done in the morning: that one keeps its place.
  let places = (mostQuests[set] ?? 0) - fitting.filter(stays).length
  const quests = fitting.filter(row => stays(row) || places-- > 0)
  return { quests, addToState: rows.filter(row => onlineQuests.includes(row.id)) }
}

/** Tells whether a finished quest waits to be collected. */
export const checkIfDailyQuestsPending = (quests: readonly QuestRecord[], set: number): boolean =>
  quests.some(quest => !quest.collected && isComplete(quest, set))
