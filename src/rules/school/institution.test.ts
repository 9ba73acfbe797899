/*
 * Pins down the rules of the Institution by grade and beast level: notice and unlock flags, the
 * screen a grade leads to, the areas open for exploring, and the stars counted in the speech
 * section. The cases sit on both sides of the thresholds, so a comparison that slips from "at
 * least" to "more than" fails here. Numeric grades and road grades such as 'L1' take different
 * branches, and the tables hold both kinds. The speech test also relies on getSpeechLevel writing
 * into the map it is given.
 */
import type { GradeValue } from '../values'
import { checkWhichInstitute, getExplores, getSpeechLevel, whereToSendInstitute } from './institution'
import { getIsLevelLocked } from './institutionGrades'

// For grade 0 the unlock level is 5 and the notice level 7, so level 4 is locked, 6 is open
// without a notice, and 7 has both. A road grade is open at level 1 already and gives no notice.
it.each<{ grade: GradeValue; level: number; flags: object }>([
  { grade: 0, level: 4, flags: { institution: false, unlockInstitution: false, unlockLevel: 5 } },
  { grade: 0, level: 6, flags: { institution: false, unlockInstitution: true } },
  { grade: 0, level: 7, flags: { institution: true, unlockInstitution: true } },
  { grade: 8, level: 45, flags: { institution: false, unlockInstitution: false, unlockLevel: 46 } },
  { grade: 8, level: 50, flags: { institution: true, unlockInstitution: true } },
  { grade: 'L1', level: 1, flags: { institution: false, unlockInstitution: true } },
])('grade $grade with a beast of level $level', ({ grade, level, flags }) => {
  // toEqual treats a missing key like an undefined one, so the open cases simply leave out
  // unlockLevel.
  expect(checkWhichInstitute(grade, level)).toEqual({ ...flags, trapBeast: false })
  // The fifth argument is the number of explores; one is enough to set trapBeast, whatever the
  // grade.
  expect(checkWhichInstitute(grade, level, 0, 0, 1).trapBeast).toBe(true)
})

// Numeric grades give grade * 3 + 2, so 8 gives 26. Road grades give 27 plus one for every full
// ten: 'L9' stays at 27, 'L10' reaches 28.
it.each<{ grade: GradeValue; screen: string; explores: number }>([
  { grade: 0, screen: 'entrance', explores: 2 },
  { grade: 8, screen: 'gradeEight', explores: 26 },
  { grade: 'L9', screen: 'brightwayRoad', explores: 27 },
  { grade: 'L10', screen: 'brightwayRoad', explores: 28 },
])('grade $grade leads to $screen', ({ grade, screen, explores }) => {
  const setScreen = jest.fn()
  whereToSendInstitute(grade, setScreen, { disabled: 5 })
  // The props must arrive unchanged beside the screen.
  expect(setScreen).toHaveBeenCalledWith(screen, { disabled: 5 })
  expect(getExplores(grade)).toBe(explores)
})

// Fifteen missing sections count 3 stars each, and the road stage 2 is added: 15 * 3 + 2 = 47.
it('counts a missing speech section as finished, and keeps it so', () => {
  const stars = {}
  expect(getSpeechLevel(stars, 2)).toBe(47)
  // Depends on the call above, which has filled the empty map with a 3 for sections 0 to 14.
  expect(stars).toEqual(Object.fromEntries(Array.from({ length: 15 }, (_, section) => [section, 3])))
  // A stored 0 is a real value and not a gap, so 14 * 3 = 42 remain. The spread keeps the filled
  // map itself untouched.
  expect(getSpeechLevel({ ...stars, 0: 0 }, 0)).toBe(42)
})

// The needed level comes back while the beast is below it, and false from that level on. A key or
// number without a grade, such as 'brightwayRoad' or 9, is never locked.
it.each([
  ['gradeFour', 21, false, 22],
  ['gradeFour', 22, false, false],
  ['brightwayRoad', 1, false, false],
  [8, 45, true, 46],
  [9, 1, true, false],
])('asks for the level of %s from a beast of level %i', (grade, level, byNumber, needed) => {
  expect(getIsLevelLocked(grade, level, byNumber)).toBe(needed)
})
