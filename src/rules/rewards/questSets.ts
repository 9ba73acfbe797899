import { now } from '../clock'
import { convertGradeToNumber, isOnRoad } from '../course/grades'
import type { GradeValue } from '../values'
import { countMapExplored } from './achievementProgress'
import { type QuestDay, questOf } from './dailyQuests'
import { EXPLORING, FIRST_VOCABULARY, TEACHER } from './questNumbers'
import type { BySet, QuestRecord } from './questRecords'

/**
 * The sets that a player can choose, in the order of a quest's lists. Only who has a clan can choose the last two. `most`: the most quests
 * of a day, beside the online one.
 */
export const questSets = [
  { name: 'Long', needed: 10, most: 9 },
  { name: 'Short', needed: 10, most: 9 },
  { name: 'Offline', needed: 6, most: 6 },
  { name: 'BW/Clan', needed: 6, most: 5, clan: true },
  { name: 'BW/Clan', needed: 6, most: 5, clan: true },
] as const

/** What a quest's field says for a set. A quest has no value for the sets in which it never appears. */
export const valueForSet = <Value extends string | number>(value: BySet<Value>, set: number): Value | undefined =>
  typeof value === 'object' ? value[set] || undefined : value

/** The one vocabulary quest of the day, by its id: 14 worst, 15 suggested, 16 slowest. */
export const getSuggestedWorstSlowest = (time = now()): number => FIRST_VOCABULARY + (new Date(time).getUTCDate() % 3)

export const isComplete = (quest: QuestRecord, set: number): boolean =>
  quest.completed >= (valueForSet(quest.neededToComplete, set) ?? Number.POSITIVE_INFINITY)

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
  const day: QuestDay = {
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
    const { sets, isDue } = questOf(row) ?? {}
    if (!sets || sets === 'online' || !sets.some(own => own === set) || (isDue && !stays(row) && !isDue(day))) continue
    fitting.push(row)
    if (row.id === TEACHER) day.teacherTaken = true
  }
  // A quest that can be done only since noon may come before one that was done in the morning: that one keeps its place.
  let places = (questSets[set]?.most ?? 0) - fitting.filter(stays).length
  const quests = fitting.filter(row => stays(row) || places-- > 0)
  return { quests, addToState: rows.filter(row => questOf(row)?.sets === 'online') }
}

/** Tells whether a finished quest waits to be collected. */
export const checkIfDailyQuestsPending = (quests: readonly QuestRecord[], set: number): boolean =>
  quests.some(quest => !quest.collected && isComplete(quest, set))
