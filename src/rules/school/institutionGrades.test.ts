/*
 * Checks that getIsLevelLocked returns the needed level below the threshold and false at it or for
 * unknown grades.
 */
import { getIsLevelLocked } from './institutionGrades'

it.each([
  ['gradeFour', 21, false, 22],
  ['gradeFour', 22, false, false],
  ['brightwayRoad', 1, false, false],
  [8, 45, true, 46],
  [9, 1, true, false],
])('asks for the level of %s from a beast of level %i', (grade, level, byNumber, needed) => {
  expect(getIsLevelLocked(grade, level, byNumber)).toBe(needed)
})
