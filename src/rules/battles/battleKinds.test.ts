/*
 * Checks how long an opponent waits between strikes, and which background, attack length,
 * placement grade and points come out for given battles. The strike cases share one pace, from
 * which each changes only what it is about.
 */
import { getPlacementGrade } from '../../screens/battle/outcome'
import { getShownPoints } from '../../screens/battle/results'
import { getAttackLength, getBackground, getPaceFactor, getStrikeInterval } from './battleKinds'

describe('an opponent strikes', () => {
  const pace = { xp: 5000, difficulty: 3, studyDifficulty: 1, voiceSwitch: false, isIos: false }
  it.each([
    { case: 'a teacher of speed 33', key: 'gradeOneOne', change: {}, own: 333.5, interval: 3334 },
    { case: 'the same, spoken', key: 'gradeOneOne', change: { voiceSwitch: true }, own: 333.5, interval: 4234.45 },
    { case: 'on the road', key: 'legendaryBeasts', change: { voiceSwitch: true }, own: 333.5, interval: 4734.7 },
    { case: 'for a beginner', key: 'numbersFight', change: {}, own: 1537.5, interval: 41_821.25 },
    { case: 'in Play and Learn', key: 'numbersFight', launch: { type: 'playAndLearn' as const }, change: {}, own: 1000, interval: 6000 },
  ])('every $interval ms: $case', ({ key, launch = {}, change, own, interval }) => {
    // Difficulty 3 has the factor 4, and speaking adds 2.7: 333.5 * 6.7 + 2000 = 4234.45. A study
    // battle goes by `studyDifficulty` 1 with its factor 25.9, but in Play and Learn by
    // `difficulty`, so 1000 * 4 + 2000 = 6000.
    expect(getStrikeInterval(own, getPaceFactor(key, launch, { ...pace, ...change }))).toBeCloseTo(interval)
  })
})

it('names places, lengths and grades by the kind of battle', () => {
  const difficulties = { difficulty: 3, studyDifficulty: 1 }
  expect(getBackground('verbsFight', {}, difficulties)).toBe('meadow')
  // The same battle turns from a meadow into a cave because Play and Learn reads `difficulty` 3 in
  // place of `studyDifficulty` 1.
  expect(getBackground('verbsFight', { type: 'playAndLearn' }, difficulties)).toBe('cave')
  expect(getBackground('speechInstitution', {}, difficulties)).toBe('arena')
  // `clan_war` is tested first, so its 21 answers win over the 7 of `evenArena`; even the text
  // "{}" counts as set.
  expect(getAttackLength({ clan_war: '{}', evenArena: true }, 0)).toBe(21)
  expect([getPlacementGrade(1, 0, false), getPlacementGrade(12, 4, true), getPlacementGrade(41, 2, true)]).toEqual([0, 2, 7])
  expect([getShownPoints({ level: 14, pointsOfFive: 3 }), getShownPoints({ level: 55, pointsOfFive: 0 })]).toEqual([2, 4.5])
})
