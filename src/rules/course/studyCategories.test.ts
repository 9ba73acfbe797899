import { getTrainingRewards } from '../battles/trainingRewards'
import { getDifficulty, getDifficultyScreen } from './studyAreas'
import { getAutoCategory, getDifficultyFavorites } from './studyCategories'

it('chooses common words twice as often as each other list', () => {
  const categories = ['speech', 'commonWords', 'numbers', 'verbs', 'sentences'].map(id => ({ id }))
  const drawn = [0, 1, 2, 3, 4, 5].map(part => getAutoCategory(categories, () => part / 6)?.id)
  expect(drawn).toEqual(['commonWords', 'commonWords', 'numbers', 'verbs', 'sentences', 'speech'])
})

it('joins the favourites of both kinds', () => {
  expect(getDifficultyFavorites({ verbs: true, numbers: false }, { 3: true, 1: true })).toEqual(['verbs', '1', '3'])
  expect(getDifficultyFavorites({}, {})).toEqual([])
})

it('heads the hub with the Institution rather than the area', () => {
  expect([1, 2, 3].map(difficulty => getDifficulty(getDifficultyScreen(difficulty)).source)).toEqual(['meadow', 'forest', 'cave'])
  expect(getDifficulty('caves', 'INSTITUTION')).toMatchObject({ title: 'INSTITUTION', source: 'arena' })
  expect(getDifficulty('constructor', 'Verbs')).toEqual({})
})

it('draws each training reward from its own row', () => {
  const rewards = [0, 0.99].map(luck => getTrainingRewards(() => luck)[6])
  expect(rewards.map(row => row?.reward)).toEqual([
    { type: 'points', amount: 10 },
    { type: 'food', amount: 10 },
  ])
})
