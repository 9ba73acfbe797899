import { type Chance, chance, drawOne } from '../chance'
import type { StudyCategory } from '../school/schoolRecords'

/** The names of a course's fifteen sections. */
export const sectionNames: readonly string[] = [
  ...[0, 1, 2, 3, 4, 5, 6, 7, 8].map(grade => `Grade ${grade}`),
  ...[1, 2, 3, 4, 5, 6].map(pack => `Brightway Pack ${pack}`),
]
const allTabs = ['All', 'Common Words', 'Numbers', 'Verbs', 'Sentences', 'Grammar', ...sectionNames]
const matchingTabs = ['All', 'Common Words', 'Numbers', 'Verbs', ...sectionNames]

const conjugations = [
  'Infinitive',
  'Present',
  'Past',
  'Future',
  'Irregular Verbs',
  'Imperative',
  'Past Participle',
  'Perfect',
  'Imperfect',
  'Reflexive',
  'Progressive',
  'Conditional',
]
const vocabPacks = [
  'Time',
  'Kitchen',
  'Clothing',
  'Hobby',
  'House',
  'Colors',
  'Nature',
  'Social',
  'Personality',
  'City',
  'Directions',
  'Travel',
  'Fantasy',
  'Religion',
  'Animals',
]
const grammarPacks = [
  'Adjectives',
  'Difficult Pairs',
  'Estar vs Ser',
  'Gender',
  'Para Vs Por',
  'Past',
  'Perfect',
  'Reflexive',
  'Subjunctive',
  'Conditional',
  'Pronouns',
]

/** The id of the category that is made of the player's own recent mistakes. */
export const LAST_INCORRECT = 9

/** The categories beside the plain word lists. The navigation opens the first four by their place. */
export const brightwayButtons: readonly StudyCategory[] = [
  {
    name: 'Suggested',
    id: 0,
    info: "'Suggested' is your least seen, worst and slowest vocabulary. Best for improving online results.",
    items: allTabs,
  },
  { name: 'Worst', id: 1, info: 'Your worst vocabulary. The vocab that you answer incorrectly most often.', items: allTabs },
  { name: 'Slowest', id: 2, info: 'Your slowest vocabulary. The vocab that you answer the slowest.', items: allTabs },
  { name: 'Last Seen', id: 8, info: "The vocab that you haven't seen in a long time.", items: allTabs },
  { name: 'Last Incorrect', id: LAST_INCORRECT, info: 'The vocab that you have answered incorrectly in this session.', items: allTabs },
  { name: 'Vocab Mastery', id: 7, info: 'This category helps you quickly master vocabulary.', items: allTabs },
  { name: 'Matching', id: 5, info: 'Practice matching only.', items: matchingTabs },
  { name: 'Conjugation', id: 6, info: 'Select the category you want to study & practice.', items: conjugations },
  { name: 'Vocab Packs', id: 3, info: 'Select the category you want to study & practice.', items: vocabPacks },
  { name: 'Grammar Packs', id: 4, info: 'Select the category you want to study & practice.', items: grammarPacks },
]

export const speechButton: StudyCategory = { name: 'Speech', id: 7, info: "'Practice your speaking", items: allTabs }

/** Common words come twice as often as each other list. */
const automaticIds = ['commonWords', 'commonWords', 'numbers', 'verbs', 'sentences', 'grammar']

/** A category for a player without a favourite. */
export function getAutoCategory<Category extends { id: string | number }>(
  categories: readonly Category[],
  luck: Chance = chance,
): Category | undefined {
  const id = drawOne(automaticIds, luck)
  return categories.find(category => category.id === id) ?? categories[0]
}

/** By id; an id that is 0 or false was one once. */
export type Favorites = Record<string, boolean | number>

export const getDifficultyFavorites = (difficultyFavorites: Favorites, bwDifficultyFavorites: Favorites = {}): string[] =>
  [difficultyFavorites, bwDifficultyFavorites].flatMap(favorites => Object.keys(favorites).filter(id => favorites[id]))
