/*
 * Checks which story, delay and scene belong to a grade, for numbers and road levels alike.
 */
import type { GradeValue } from '../values'
import { extraDelay, getStoryPlace, shouldPlayStory } from './gradeStory'

it.each<[grade: GradeValue, entry: number, isGradeUp: boolean]>([
  [0, 0, false],
  [7, 7, true],
  ['L1', 9, true],
  ['L2', 0, false],
  ['L51', 10, false],
  ['L101', 11, false],
])('tells entry %#: %s', (grade, entry, isGradeUp) => {
  expect([getStoryPlace(grade), extraDelay(grade)]).toEqual([entry, isGradeUp])
})

it('plays a scene of the road on its own stage, once', () => {
  const unseen = Array.from({ length: 10 }, () => true)
  expect(['L11', 'L26', 'L51', 'L76', 'L101'].map(grade => shouldPlayStory(grade as GradeValue, unseen))).toEqual([0, 1, 2, 3, 4])
  // None of these begins a scene, though L50 and L12 lie right beside levels that do.
  expect([5, 'L50', 'L12'].map(grade => shouldPlayStory(grade as GradeValue, unseen))).toEqual([false, false, false])
  // L11 is scene 0, already seen here; the unseen scene 1 doesn't take its place.
  expect(shouldPlayStory('L11', [false, true])).toBe(false)
})
