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

type Day = { set: number; areasExplored: number; road: number; teacherToday: boolean; vocabularyQuest: number; teacherTaken: boolean }

const inSets =
  (...sets: number[]) =>
  ({ set }: Day) =>
    sets.includes(set)
const withoutClan = inSets(LONG, SHORT, OFFLINE)
const always = () => true
const onItsDay = (id: number) => (day: Day) => day.vocabularyQuest === id

/** By quest id: whether the quest belongs to a day. */
const conditions: Record<number, (day: Day) => boolean> = {
  1: withoutClan,
  2: inSets(LONG, SHORT, CLAN_SPECIAL),
  3: inSets(LONG, SHORT, CLAN_SPECIAL, CLAN_SMALL),
  6: withoutClan,
  7: day => withoutClan(day) && day.road < 20,
  8: inSets(LONG, SHORT, CLAN_SMALL),
  9: always,
  10: day => withoutClan(day) && day.areasExplored <= 27,
  11: always,
  12: day => withoutClan(day) && day.road <= 150 && day.teacherToday,
  13: always,
  14: onItsDay(14),
  15: onItsDay(15),
  16: onItsDay(16),
  17: day => withoutClan(day) && day.road >= 30 && !day.teacherTaken,
  18: inSets(CLAN_SPECIAL, CLAN_SMALL),
}

const EXPLORING = 10
const onlineQuests = [4, 5]

/**
 * The quests of the day, and apart from them the two online quests, of which the daily quests add one.
 * `advance` says how often a teacher or road beast is to be defeated: 0 never, 1 every other day, 2 daily.
 */
export function setQuests(
  rows: readonly QuestRecord[],
  mapExplored: readonly boolean[],
  grade: GradeValue,
  set: number,
  advance: number,
  time = now(),
): { quests: QuestRecord[]; addToState: QuestRecord[] } {
  const day: Day = {
    set,
    // An area explored for the quest doesn't take the quest away.
    areasExplored: countMapExplored(mapExplored) - (rows.find(({ id }) => id === EXPLORING)?.completed ?? 0),
    road: isOnRoad(grade) ? convertGradeToNumber(grade) : 0,
    teacherToday: advance === 2 || (advance === 1 && new Date(time).getUTCDate() % 2 === 0),
    vocabularyQuest: getSuggestedWorstSlowest(time),
    teacherTaken: false,
  }
  const fitting: QuestRecord[] = []
  for (const row of rows) {
    if (!conditions[row.id]?.(day)) continue
    fitting.push(row)
    if (row.id === 12) day.teacherTaken = true
  }
  // A quest that can be done only since noon may come before one that was collected in the morning: that one keeps its place.
  let places = (mostQuests[set] ?? 0) - fitting.filter(({ collected }) => collected).length
  const quests = fitting.filter(({ collected }) => collected || places-- > 0)
  return { quests, addToState: rows.filter(row => onlineQuests.includes(row.id)) }
}

/** Tells whether a finished quest waits to be collected. */
export const checkIfDailyQuestsPending = (quests: readonly QuestRecord[], set: number): boolean =>
  quests.some(quest => !quest.collected && quest.completed >= (valueForSet(quest.neededToComplete, set) ?? Number.POSITIVE_INFINITY))
