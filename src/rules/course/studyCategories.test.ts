/*
 * Tests the automatic draw of a category and the joined favourites.
 */
import { getAutoCategory, getDifficultyFavorites } from './studyCategories'

it('chooses common words twice as often as each other list', () => {
  const categories = ['speech', 'commonWords', 'numbers', 'verbs', 'sentences'].map(id => ({ id }))
  // Six even steps of luck reach each of the six places once. The last draws `grammar`, which
  // isn't offered here, so the first category, speech, stands in.
  const drawn = [0, 1, 2, 3, 4, 5].map(part => getAutoCategory(categories, () => part / 6)?.id)
  expect(drawn).toEqual(['commonWords', 'commonWords', 'numbers', 'verbs', 'sentences', 'speech'])
})

it('joins the favourites of both kinds', () => {
  // Keys that look like whole numbers come out in ascending order, however they were written.
  expect(getDifficultyFavorites({ verbs: true, numbers: false }, { 3: true, 1: true })).toEqual(['verbs', '1', '3'])
  expect(getDifficultyFavorites({}, {})).toEqual([])
})
