import { type Chance, chance, drawOne } from '../../rules/chance'
import { isOnRoad } from '../../rules/course/grades'
import type { getMasteredWordsByType } from '../../rules/course/mastery'
import { brightwayButtons, type Favorites, getAutoCategory, getDifficultyFavorites } from '../../rules/course/studyCategories'
import type { StudyCategory } from '../../rules/school/schoolRecords'
import type { GradeValue } from '../../rules/values'

type Counted = 'commonWords' | 'numbers' | 'verbs' | 'sentences' | 'grammar' | 'all' | 'letters' | 'speech'

/** What can be studied from the hub. Most of its ids are the keys of the screens that they open. */
export type HubCategory = { id: string; name: string; counted?: Counted } | (StudyCategory & { counted?: undefined })
export type MasteryCounts = ReturnType<typeof getMasteredWordsByType>

const categories: readonly HubCategory[] = [
  { id: 'commonWords', name: 'Common Words', counted: 'commonWords' },
  { id: 'numbers', name: 'Numbers', counted: 'numbers' },
  { id: 'verbs', name: 'Verbs', counted: 'verbs' },
  { id: 'sentences', name: 'Sentences', counted: 'sentences' },
  { id: 'grammar', name: 'Grammar', counted: 'grammar' },
  { id: 'allCategories', name: 'All Categories', counted: 'all' },
]
const alphabet: HubCategory = { id: 'letters', name: 'Alphabet', counted: 'letters' }

export const speechCategories: readonly HubCategory[] = [
  { id: 'speech', name: 'Speech (beta)', counted: 'speech' },
  { id: 'handsFree', name: 'Hands Free (beta)', counted: 'speech' },
]

export const INSTITUTION = 'institution'
export const institutionOf = (grade: GradeValue): HubCategory => ({
  id: INSTITUTION,
  name: isOnRoad(grade) ? 'BRIGHTWAY ROAD' : 'INSTITUTION',
})

/** Whoever is still at school begins with the alphabet, if the course has one. */
export function categoriesOf(hasLetters: boolean, grade: GradeValue): readonly HubCategory[] {
  if (!hasLetters) return categories
  return isOnRoad(grade) ? [...categories, alphabet] : [alphabet, ...categories]
}

export type Visit = {
  regular: readonly HubCategory[]
  grade: GradeValue
  difficultyFavorites: Favorites
  bwDifficultyFavorites: Favorites
  /** Chosen at the last visit, for a player who comes back to it. */
  last?: string | number
}
type Selection = { category: HubCategory; isFavorite: boolean }

export const isBrightway = (category: HubCategory): category is StudyCategory => typeof category.id === 'number'

/** What is selected when the hub opens: the last category again, one of the favourites, or any. */
export function chooseCategory({ regular, grade, last, ...favorites }: Visit, luck: Chance = chance): Selection {
  const all = [...regular, ...speechCategories, ...brightwayButtons, institutionOf(grade)]
  const find = (id?: string | number) => all.find(category => id !== undefined && String(category.id) === String(id))
  const before = find(last)
  if (before) return { category: before, isFavorite: false }
  const favorite = find(drawOne(getDifficultyFavorites(favorites.difficultyFavorites, favorites.bwDifficultyFavorites), luck))
  return { category: favorite ?? getAutoCategory(regular, luck)!, isFavorite: favorite !== undefined }
}
