import { capitalizeFirstLetter } from './texts'

/** A beast's name begins with the first of these words whose level it reaches. */
const ages: readonly [fromLevel: number, age: string][] = [
  [65, 'Mythical'],
  [55, 'Legendary'],
  [45, 'Elite'],
  [35, 'Alpha'],
  [20, 'Adult'],
  [13, 'Young'],
  [6, 'Juvenile'],
  [2, 'Infant'],
]
const getAge = (level: number): string => ages.find(([fromLevel]) => level >= fromLevel)?.[1] ?? 'Newborn'

/** "Infant Grizzlybear". Ranking tables take the kind from the second word. */
export const getName = (img: string, level: number): string => `${getAge(level)} ${capitalizeFirstLetter(img)}`
