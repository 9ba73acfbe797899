import {
  checkIfSpeechFinished,
  getBoss,
  getBrightwayGrade,
  getFinished,
  getStars,
  type Teachers,
} from '../../rules/school/institutionGrades'
import type { GradeTeachers } from '../../rules/school/schoolRecords'
import type { GradeValue } from '../../rules/values'
import { getScroll, institutionNodes, lookAt, type MapView } from './institutionNodes'

const teachersOf = (...waiting: boolean[]): GradeTeachers => {
  const [bossOne = true, bossTwo = true, bossThree = true] = waiting
  return { bossOne, bossTwo, bossThree, finishedEntrance: false }
}
const none = teachersOf(false, false, false)
const fresh: Teachers = {
  entrance: teachersOf(),
  gradeOne: teachersOf(),
  gradeTwo: teachersOf(),
  gradeThree: teachersOf(),
  gradeFour: teachersOf(),
  gradeFive: teachersOf(),
  gradeSix: teachersOf(),
  gradeSeven: teachersOf(),
  gradeEight: teachersOf(),
}
const speechStars = (...stars: number[]) => Object.fromEntries(Array.from({ length: 15 }, (_, grade) => [grade, stars[grade] ?? 0]))

const mapFor = (grade: GradeValue, beastLevel: number, more: Partial<MapView> = {}): MapView => ({
  grade,
  beastLevel,
  teachers: fresh,
  road: getBrightwayGrade(grade),
  ...more,
})
const at = (place: number, view: MapView) => lookAt(institutionNodes[place]!, view)

it('opens the teachers of a grade in order', () => {
  const grades = [teachersOf(), teachersOf(false), teachersOf(false, true, false), none].map(entrance => ({ ...fresh, entrance }))
  expect(grades.map(teachers => getBoss('entrance', teachers))).toEqual(['entranceOne', 'entranceTwo', 'entranceTwo', ''])
  expect(getStars('entrance', grades[2]!)).toEqual([1, 0, 1])
  expect(at(0, mapFor(0, 5))).toMatchObject({ opens: ['entranceOne'], levelNeeded: undefined })
  expect(at(0, mapFor(0, 4))).toMatchObject({ opens: undefined, levelNeeded: 5 })
  expect(at(1, mapFor(0, 50)).opens).toBeUndefined()
})

it.each<[GradeValue, number, number, string | undefined, number | undefined]>([
  [8, 0, 0, undefined, 90],
  ['L1', 1, 0, '0/25', 530],
  ['L25', 1, 24, '24/25', 530],
  ['L26', 2, 0, '25/25', 590],
  ['L151', 7, 0, '25/25', 670],
])('finds %s on the road', (grade, section, level, first, scroll) => {
  const view = mapFor(grade, 60)
  expect(view.road).toEqual({ grade: section, level })
  if (first) expect(at(9, view).finished).toBe(first)
  expect(institutionNodes.filter(node => node.bw && lookAt(node, view).opens).map(({ bw }) => bw)).toEqual(
    section > 0 && section < 7 ? [section] : [],
  )
  expect(getScroll(view)).toBe(scroll)
  expect([1, 2, 3].map(place => getFinished({ grade: 2, level: 7 }, place))).toEqual([25, 7, 0])
})

it('leads to the speech teachers on the other map', () => {
  const view = mapFor('L1', 60, { speech: speechStars(3, 3, 3, 3, 3, 1) })
  expect(at(5, view)).toMatchObject({ opens: ['speechInstitution', { grade: 5, boss: 2 }], isBehind: false })
  expect([at(4, view).isBehind, at(4, view).opens, at(9, view).isBehind, getScroll(view)]).toEqual([true, undefined, false, 430])
  const all = speechStars(...Array<number>(15).fill(3))
  expect([checkIfSpeechFinished(view.speech!), checkIfSpeechFinished(all)]).toEqual([false, true])
  expect(institutionNodes.some(node => lookAt(node, { ...view, speech: all }).opens)).toBe(false)
})
