import { categoriesOf, chooseCategory, type Visit } from './categories'

const visit: Visit = { regular: categoriesOf(false, 2), grade: 2, difficultyFavorites: {}, bwDifficultyFavorites: {} }
const low = () => 0
const high = () => 0.99

it.each<{ what: string; visit: Visit; luck: () => number; name: string; isFavorite: boolean }>([
  { what: 'any category', visit, luck: high, name: 'Grammar', isFavorite: false },
  { what: 'a favourite', visit: { ...visit, difficultyFavorites: { numbers: 0, verbs: 1 } }, luck: low, name: 'Verbs', isFavorite: true },
  {
    what: 'one of the other map',
    visit: { ...visit, difficultyFavorites: { verbs: 1 }, bwDifficultyFavorites: { 8: 1 } },
    luck: high,
    name: 'Last Seen',
    isFavorite: true,
  },
  { what: 'speech', visit: { ...visit, bwDifficultyFavorites: { handsFree: 1 } }, luck: low, name: 'Hands Free (beta)', isFavorite: true },
  {
    what: 'the last one again',
    visit: { ...visit, last: 'allCategories', difficultyFavorites: { verbs: 1 } },
    luck: low,
    name: 'All Categories',
    isFavorite: false,
  },
  {
    what: 'no alphabet where there is none',
    visit: { ...visit, difficultyFavorites: { letters: 1 } },
    luck: low,
    name: 'Common Words',
    isFavorite: false,
  },
])('begins with $what', ({ visit, luck, name, isFavorite }) => {
  expect(chooseCategory(visit, luck)).toMatchObject({ category: { name }, isFavorite })
})

it('puts the alphabet first at school and last on the road', () => {
  const places = ([0, 'L3'] as const).map(grade => categoriesOf(true, grade).findIndex(({ id }) => id === 'letters'))
  expect(places).toEqual([0, 6])
})
