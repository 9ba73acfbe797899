import { isOnRoad, LAST_SECTION } from '../course/grades'
import { INSTITUTION } from '../levelGates'
import { type GradeKey, gradeKeys } from '../screenKeys'
import { extractNumber } from '../texts/numberTexts'
import type { GradeValue } from '../values'

type InstitutionScreen = GradeKey | 'brightwayRoad'

/** The screen on which the player advances a grade. */
export const whereToSendToAdvanceGrade = (grade: GradeValue): InstitutionScreen =>
  (typeof grade === 'number' && gradeKeys[grade]) || 'brightwayRoad'

export const whereToSendInstitute = <Props>(
  grade: GradeValue,
  setScreen: (screen: InstitutionScreen, props: Props) => unknown,
  screenProps: Props,
): void => void setScreen(whereToSendToAdvanceGrade(grade), screenProps)

/** By grade: the level of the current beast from which the Institution calls for a visit. */
const noticeLevels = [7, 12, 16, 21, 26, 30, 35, 41, 50]

type InstitutionFlags = {
  /** Show a notice. */
  institution: boolean
  unlockInstitution: boolean
  /** The beast level that unlocks it; only while it is locked. */
  unlockLevel?: number
  trapBeast: boolean
}

export function checkWhichInstitute(
  grade: GradeValue,
  beastLevel: number,
  _matchesWon?: number,
  _matchesNeeded?: number,
  explores = 0,
): InstitutionFlags {
  const trapBeast = explores > 0
  if (isOnRoad(grade)) return { institution: false, unlockInstitution: true, trapBeast }

  const institution = beastLevel >= (noticeLevels[grade] ?? 0)
  const unlockLevel = INSTITUTION[grade] ?? 0
  if (beastLevel >= unlockLevel) return { institution, unlockInstitution: true, trapBeast }
  return { institution, unlockInstitution: false, unlockLevel, trapBeast }
}

/** How many areas the player may explore on reaching a grade. */
export const getExplores = (grade: GradeValue): number => (isOnRoad(grade) ? 27 + Math.floor(extractNumber(grade) / 10) : grade * 3 + 2)

const STARS_OF_SECTION = 3

/** The section of the speech Institution that the player is at: the first that still lacks a star. */
export function getSpeechGrade(speechInstitution: Readonly<Record<string, number>>): number {
  for (let section = 0; section < LAST_SECTION; section++) {
    if ((speechInstitution[section] ?? STARS_OF_SECTION) < STARS_OF_SECTION) return section
  }
  return LAST_SECTION
}

/** All stars won in the speech Institution and the stage of its road. A missing section counts, and is noted in the map, as finished. */
export function getSpeechLevel(speechInstitution: Record<string, number>, speechRoadLevel: number): number {
  let level = speechRoadLevel
  for (let section = 0; section <= LAST_SECTION; section++) {
    const stars = speechInstitution[section] ?? 3
    speechInstitution[section] = stars
    level += stars
  }
  return level
}
