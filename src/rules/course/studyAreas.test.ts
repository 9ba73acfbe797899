/*
 * Checks that a selected Institution name outranks the area, and that a key in neither map, even
 * "constructor", gives an empty record.
 */
import { getDifficulty, getDifficultyScreen } from './studyAreas'

it('heads the hub with the Institution rather than the area', () => {
  expect([1, 2, 3].map(difficulty => getDifficulty(getDifficultyScreen(difficulty)).source)).toEqual(['meadow', 'forest', 'cave'])
  expect(getDifficulty('caves', 'INSTITUTION')).toMatchObject({ title: 'INSTITUTION', source: 'arena' })
  expect(getDifficulty('constructor', 'Verbs')).toEqual({})
})
