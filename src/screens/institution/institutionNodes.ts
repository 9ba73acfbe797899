import { isOnRoad } from '../../rules/course/grades'
import { getSpeechGrade } from '../../rules/school/institution'
import {
  getBoss,
  getFinished,
  getIsLevelLocked,
  getStars,
  type RoadPosition,
  SECTION_LENGTH,
  type Teachers,
} from '../../rules/school/institutionGrades'
import type { GradeKey, TeacherKey } from '../../rules/screenKeys'
import type { ScreenProps } from '../../rules/screenProps'
import type { GradeValue } from '../../rules/values'

type Place = { top: number; left: number; reverse?: true }
export type InstitutionNode = Place & {
  grade: number
  name: string
  key: GradeKey
  words: string
  /** The section of Brightway Road. */
  bw?: number
}

/** The places of the map, in percent of the picture. `reverse` puts the text before the circle. */
export const institutionNodes: readonly InstitutionNode[] = [
  { grade: 0, name: 'Entrance', key: 'entrance', words: '40+', top: 13.5, left: 58.5 },
  { grade: 1, name: '1st Grade', key: 'gradeOne', words: '60+', top: 14.7, left: 26, reverse: true },
  { grade: 2, name: '2nd Grade', key: 'gradeTwo', words: '100+', top: 23.5, left: 29, reverse: true },
  { grade: 3, name: '3rd Grade', key: 'gradeThree', words: '140+', top: 31.5, left: 10.5 },
  { grade: 4, name: '4th Grade', key: 'gradeFour', words: '200+', top: 39.5, left: 10, reverse: true },
  { grade: 5, name: '5th Grade', key: 'gradeFive', words: '250+', top: 49, left: 10, reverse: true },
  { grade: 6, name: '6th Grade', key: 'gradeSix', words: '280+', top: 40, left: 50.5, reverse: true },
  { grade: 7, name: '7th Grade', key: 'gradeSeven', words: '310+', top: 31.9, left: 61.5, reverse: true },
  { grade: 8, name: '8th Grade', key: 'gradeEight', words: '350+', top: 22.5, left: 62.5, reverse: true },
  road(1, { top: 57, left: 27 }),
  road(2, { top: 63.5, left: 39 }),
  road(3, { top: 61.5, left: 65.3, reverse: true }),
  road(4, { top: 55, left: 74.5, reverse: true }),
  road(5, { top: 69.5, left: 60.5 }),
  road(6, { top: 70.5, left: 13.5 }),
]

function road(bw: number, place: Place): InstitutionNode {
  return { grade: 8 + bw, name: `Brightway Road ${bw}`, key: 'gradeEight', words: '350+', ...place, bw }
}

/** What the map shows, worked out once when it opens. */
export type MapView = {
  grade: GradeValue
  beastLevel: number
  teachers: Teachers
  road: RoadPosition
  /** The stars of the Speech Institute while its map is shown, which has the same places. */
  speech?: Readonly<Record<string, number>>
}

/** A place as it stands for the player. */
export type NodeLook = {
  /** For each teacher: beaten or not. */
  stars?: boolean[]
  /** Of a road section, in place of the stars. */
  finished?: string
  /** The level that the current beast still lacks for this grade. */
  levelNeeded?: number
  isBehind: boolean
  /** Where a press leads; nothing where it does nothing. */
  opens?: [screen: 'speechInstitution' | 'legendaryBeasts' | TeacherKey, props?: ScreenProps['legendaryBeasts']]
}

const THREE = [1, 2, 3]

export function lookAt(node: InstitutionNode, { grade, beastLevel, teachers, road, speech }: MapView): NodeLook {
  if (speech) {
    const won = speech[node.grade] ?? 0
    const current = getSpeechGrade(speech)
    const isOpen = node.grade === current && won < 3
    return {
      stars: THREE.map(star => star <= won),
      isBehind: node.bw ? won >= 3 : node.grade < current,
      opens: isOpen ? ['speechInstitution', { grade: node.grade, boss: won + 1 }] : undefined,
    }
  }
  if (node.bw) {
    return {
      finished: `${getFinished(road, node.bw)}/${SECTION_LENGTH}`,
      isBehind: road.grade > node.bw,
      opens: isOnRoad(grade) && road.grade === node.bw ? ['legendaryBeasts', { isInstitution: true }] : undefined,
    }
  }
  const next = getBoss(node.key, teachers)
  const levelNeeded = getIsLevelLocked(node.key, beastLevel) || undefined
  return {
    stars: getStars(node.key, teachers).map(Boolean),
    levelNeeded: next ? levelNeeded : undefined,
    isBehind: true,
    opens: grade === node.grade && !levelNeeded && next ? [next] : undefined,
  }
}

const gradeScrolls = [0, 0, 100, 250, 340, 430, 340, 250, 90]
const roadScrolls = [530, 590, 560, 500, 660, 670]

/** How far down the map the player's place lies; nothing where it is in view from the start. */
export function getScroll({ grade, road, speech }: MapView): number | undefined {
  const place = speech ? getSpeechGrade(speech) : grade
  if (typeof place === 'number' && place < gradeScrolls.length) return gradeScrolls[place] || undefined
  if (!isOnRoad(grade)) return undefined
  const section = typeof place === 'number' ? place - gradeScrolls.length : road.grade - 1
  return roadScrolls[Math.min(section, roadScrolls.length - 1)]
}
