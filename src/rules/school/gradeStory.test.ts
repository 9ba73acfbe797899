import { type Moment, splashTimes } from '../../screens/story/splashTimes'
import type { GradeValue } from '../values'
import { extraDelay, getGrade, shouldPlayStory } from './gradeStory'

it.each<[grade: GradeValue, entry: number, isGradeUp: boolean]>([
  [0, 0, false],
  [7, 7, true],
  ['L1', 9, true],
  ['L2', 0, false],
  ['L51', 10, false],
  ['L101', 11, false],
])('tells entry %#: %s', (grade, entry, isGradeUp) => {
  expect([getGrade(grade), extraDelay(grade)]).toEqual([entry, isGradeUp])
})

it('plays a scene of the road on its own stage, once', () => {
  const unseen = Array.from({ length: 10 }, () => true)
  expect(['L11', 'L26', 'L51', 'L76', 'L101'].map(grade => shouldPlayStory(grade as GradeValue, unseen))).toEqual([0, 1, 2, 3, 4])
  expect([5, 'L50', 'L12'].map(grade => shouldPlayStory(grade as GradeValue, unseen))).toEqual([false, false, false])
  expect(shouldPlayStory('L11', [false, true])).toBe(false)
})

it.each<[grade: GradeValue, isNarrated: boolean, times: Partial<Record<Moment, number>>]>([
  [1, true, { clip: 6000, secondLines: 9500, pressable: 8500, replay: 13_000, narrationEnds: 14_000, reward: 15_200, continue: 16_000 }],
  [0, true, { skip: 1200, clip: 1500, pressable: 9000, continue: 9000 }],
  ['L51', false, { reward: 6000, continue: 3000 }],
])('times the splash of grade %s', (grade, isNarrated, times) => {
  expect(splashTimes(grade, isNarrated)).toMatchObject(times)
})
