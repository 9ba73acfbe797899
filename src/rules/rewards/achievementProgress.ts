import { isOnRoad } from '../course/grades'
import { lookUp } from '../lookUp'
import { extractNumber } from '../texts/numberTexts'
import type { GradeValue } from '../values'
import { achievementTable } from './achievements'
import type { AchievementRecord, Counters } from './questRecords'

export const getAmount = (counters: Counters, key: string): number => lookUp(counters, key) || 0

export const countMapExplored = (mapExplored: readonly boolean[]): number => mapExplored.filter(explored => explored === true).length

export const allAreasExplored = (mapExplored: readonly boolean[]): boolean => countMapExplored(mapExplored) >= 36

/** The place of the step to collect next; of the last one when all are collected. */
export function currentStep({ collected }: Pick<AchievementRecord, 'collected'>): number {
  const next = collected.indexOf(false)
  return next === -1 ? collected.length - 1 : next
}

type Progress = { achievements: Counters; mapExplored: readonly boolean[]; grade: GradeValue; beastDex?: number }

/** What the player has done for an achievement. Most are counted under its id. */
export function achievementValue(id: string, { achievements, mapExplored, grade, beastDex }: Progress): number {
  if (id === 'placesExplored') return countMapExplored(mapExplored)
  if (id === 'gradesCompleted') return isOnRoad(grade) ? 9 : grade
  if (id === 'legendaryBeastsDefeated') return isOnRoad(grade) ? extractNumber(grade) - 1 : 0
  if (id === 'beastDex' && beastDex !== undefined) return beastDex
  return getAmount(achievements, id)
}

/** Of a rank, the lower is the better, and 0 is none. */
export function isStepReached(row: Pick<AchievementRecord, 'neededToComplete' | 'reverse'>, step: number, value: number): boolean {
  const need = row.neededToComplete[step]
  if (need === undefined) return false
  return row.reverse ? value !== 0 && value <= need : value >= need
}

/** The rows with those that are wholly reached and collected at the end. */
export function sortAchievements(
  rows: readonly AchievementRecord[],
  mapExplored: readonly boolean[],
  grade: GradeValue,
  beastDex: number,
  achievements: Counters,
): AchievementRecord[] {
  const isFinished = (row: AchievementRecord) => {
    const step = currentStep(row)
    const value = achievementValue(row.id, { achievements, mapExplored, grade, beastDex })
    return row.collected[step] === true && isStepReached(row, step, value)
  }
  return [...rows.filter(row => !isFinished(row)), ...rows.filter(isFinished)]
}

/** Tells whether a reached step waits to be collected. An achievement whose counter stands at 0 never does. */
export const checkIfAchievementsPending = (
  rows: readonly AchievementRecord[],
  achievements: Counters,
  grade: GradeValue,
  mapExplored: readonly boolean[],
): boolean =>
  rows.some(row => {
    if (getAmount(achievements, row.id) === 0) return false
    // An old row without marks has nothing collected yet.
    const step = row.collected?.indexOf(false) ?? 0
    return step !== -1 && isStepReached(row, step, achievementValue(row.id, { achievements, mapExplored, grade }))
  })

/** The built-in rows with the saved marks of what was collected. A step that is new in the table is still to be collected. */
export function updateAchievements(
  saved: readonly Pick<AchievementRecord, 'id' | 'collected'>[],
  table: readonly AchievementRecord[] = achievementTable,
): AchievementRecord[] {
  const collected = new Map(saved.map(row => [row.id, row.collected]))
  return table.map(row => {
    const marks = collected.get(row.id) ?? []
    return { ...row, collected: [...marks, ...row.collected.slice(marks.length)] }
  })
}
