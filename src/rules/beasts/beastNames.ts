import { lookUp } from '../lookUp'
import { capitalizeFirstLetter } from '../texts/words'
import { beasts } from './beastKinds'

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
const YOUNGEST = 'Newborn'
const getAge = (level: number): string => ages.find(([fromLevel]) => level >= fromLevel)?.[1] ?? YOUNGEST
const isAge = (word?: string) => word === YOUNGEST || ages.some(([, age]) => age === word)

/** "Infant Grizzlybear". Ranking tables take the kind from the second word. */
export const getName = (img: string, level: number): string => `${getAge(level)} ${capitalizeFirstLetter(img)}`

/** The same for a wild beast, whose two highest ages are the other way round. */
export function getWildName(img: string, level: number): string {
  const turned = { Mythical: 'Legendary', Legendary: 'Mythical' } as const
  return getName(img, level).replace(/^(Mythical|Legendary)/, age => turned[age as keyof typeof turned])
}

/** A beast's name as players read it, with the kind as the catalogue writes it: "Infant Grizzly Bear". "Black Bear" is one already. */
export function shownName(name: string): string {
  const [age, key] = name.split(/ (.*)/)
  const kind = isAge(age) ? lookUp(beasts, key?.toLowerCase()) : undefined
  return kind ? `${age} ${kind.name}` : name
}

/** All that follows the first blank: the kind of "Infant Wolf". */
export const getSecondWord = <Text extends string | null | undefined>(text: Text): Text | string =>
  text ? text.slice(text.indexOf(' ') + 1) : text

/** The same as pictures are named: "wolf". */
export const kindOf = (name?: string | null): string | undefined => getSecondWord(name)?.toLowerCase()
