import type { GradeValue } from '../../rules/values'
import { type Moment, splashTimes } from './splashTimes'

it.each<[grade: GradeValue, isNarrated: boolean, times: Partial<Record<Moment, number>>]>([
  [1, true, { clip: 6000, secondLines: 9500, pressable: 8500, replay: 13_000, narrationEnds: 14_000, reward: 15_200, continue: 16_000 }],
  [0, true, { skip: 1200, clip: 1500, pressable: 9000, continue: 9000 }],
  ['L51', false, { reward: 6000, continue: 3000 }],
])('times the splash of grade %s', (grade, isNarrated, times) => {
  expect(splashTimes(grade, isNarrated)).toMatchObject(times)
})
