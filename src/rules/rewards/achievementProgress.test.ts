/*
 * Checks when an achievement has a step ready to collect, how the list is ordered, and how saved
 * progress is carried over to the current table. The rows come from the real `achievementTable`,
 * so a changed threshold or number of steps there can break these cases.
 */
import type { GradeValue } from '../values'
import { allAreasExplored, checkIfAchievementsPending, sortAchievements, updateAchievements } from './achievementProgress'
import { achievementTable } from './achievements'
import type { AchievementRecord } from './questRecords'

/**
 * Cloning keeps the shared table untouched. The first `collectedSteps` flags become true and the
 * rest false, so 2 on a ladder of seven steps gives two true and five false.
 */
const row = (id: string, collectedSteps = 0): AchievementRecord => {
  const found = structuredClone(achievementTable).find(achievement => achievement.id === id)
  if (!found) throw new Error(`No achievement ${id}`)
  return { ...found, collected: found.collected.map((_, step) => step < collectedSteps) }
}
const explored = (areas: number) => Array.from({ length: 36 }, (_, area) => area < areas)

it.each<{ id: string; count: number; collected?: number; grade?: GradeValue; areas?: number; pending: boolean }>([
  { id: 'allBattlesWon', count: 9, pending: false },
  { id: 'allBattlesWon', count: 12, pending: true },
  { id: 'allBattlesWon', count: 12, collected: 1, pending: false },
  { id: 'allBattlesWon', count: 99999, collected: 7, pending: false },
  { id: 'arenaTopRank', count: 3, collected: 3, pending: true },
  { id: 'arenaTopRank', count: 3, collected: 4, pending: false },
  { id: 'arenaTopRank', count: 999999999999, pending: false },
  { id: 'gradesCompleted', count: 1, grade: 'L1', collected: 8, pending: true },
  { id: 'legendaryBeastsDefeated', count: 1, grade: 'L26', collected: 2, pending: true },
  { id: 'legendaryBeastsDefeated', count: 1, grade: 'L25', collected: 2, pending: false },
  { id: 'placesExplored', count: 1, areas: 5, collected: 2, pending: true },
  { id: 'placesExplored', count: 0, areas: 5, pending: false },
])('$id at $count with $collected steps collected: pending $pending', ({ id, count, collected, grade = 0, areas = 0, pending }) => {
  // Pending means that the next uncollected step is already reached: 12 battles won count until
  // the first step is collected. For `arenaTopRank` a lower count is better, so 999999999999
  // reaches nothing. Some rows also depend on the grade or the explored areas: the same count is
  // pending at L26 but not at L25.
  expect(checkIfAchievementsPending([row(id, collected)], { [id]: count }, grade, explored(areas))).toBe(pending)
})

it('puts the rows without another step at the end', () => {
  const rows = [row('ratedApp', 1), row('allBattlesWon'), row('createAccount', 1), row('beastDex', 6)]
  // Both finished rows, `ratedApp` and `createAccount`, move behind the others but keep their
  // order among themselves.
  const sorted = sortAchievements(rows, [], 0, 40, { ratedApp: 1, allBattlesWon: 12, createAccount: 1 })
  expect(sorted.map(({ id }) => id)).toEqual(['allBattlesWon', 'beastDex', 'ratedApp', 'createAccount'])
})

it('keeps what was collected when the table has changed', () => {
  const saved = [
    { id: 'allBattlesWon', collected: [true, true] },
    { id: 'ratedApp', collected: [true, true] },
    { id: 'gone', collected: [true] },
  ]
  // The result follows the table's ids and order: `gone` is dropped, `createAccount` starts
  // uncollected, and the two saved flags of `allBattlesWon` are filled up with false to seven.
  const updated = updateAchievements(saved)
  const collected = (id: string) => updated.find(achievement => achievement.id === id)?.collected
  expect(updated.map(({ id }) => id)).toEqual(achievementTable.map(({ id }) => id))
  expect(collected('allBattlesWon')).toEqual([true, true, false, false, false, false, false])
  expect(collected('ratedApp')).toEqual([true, true])
  expect(collected('createAccount')).toEqual([false])
})

it('needs all 36 areas', () => {
  expect([35, 36].map(areas => allAreasExplored(explored(areas)))).toEqual([false, true])
})
