import { getNumbersFromString, ofTier } from '../beasts/beastBonuses'
import type { BonusValue } from '../values'
import type { TitleRecord } from './questRecords'

const isPercentage = (value: BonusValue): boolean => typeof value === 'string' && value.includes('%')

/** What a bonus is worth: a percentage counts whole, a flat amount by what makes it as good. */
function worth(value: BonusValue, textDivisor: number, numberDivisor: number): number {
  if (typeof value === 'number') return Math.round(value / numberDivisor)
  const number = Number(getNumbersFromString(value))
  return isPercentage(value) ? number : Math.round(number / textDivisor)
}

type RankedTitle<Title> = Title & { value: number; typeWeight: 1 | 2 | 3 }
type Bonuses = Pick<TitleRecord, 'attack' | 'life' | 'index' | 'type'>

/** The best titles first; those that count for one kind of beast or for spirits come last. */
export function sortTitles<Title extends Bonuses>(titles: readonly Title[]): RankedTitle<Title>[] {
  const ranked = titles.map((title): RankedTitle<Title> => {
    const [attack = 0, life = 0] = [title.attack, title.life].map(value => ofTier(value, title.index))
    return {
      ...title,
      value: worth(attack, 6, 8) + worth(life, 260, 360),
      typeWeight: typeof life === 'number' ? 1 : isPercentage(life) ? 3 : 2,
    }
  })
  const ofBeasts = ({ type }: Bonuses) => Number(type === 'beasts')
  return ranked.sort((one, other) => ofBeasts(one) - ofBeasts(other) || other.value - one.value || other.typeWeight - one.typeWeight)
}

/** The titles that the player hasn't been shown. With `markAsSeen` they are noted in `viewedTitlesObject` itself. */
export function checkForUnseenTitles<Title extends Bonuses & { id: string }>(
  viewedTitlesObject: Record<string, number>,
  titles: readonly Title[],
  markAsSeen = false,
): RankedTitle<Title>[] {
  const unseen = titles.filter(({ id }) => !Object.hasOwn(viewedTitlesObject, id))
  if (markAsSeen) for (const { id } of unseen) viewedTitlesObject[id] = 1
  return sortTitles(unseen)
}

/** The titles on sale that the player doesn't have yet. */
export const removeOwnedTitles = <Entry extends { linkName?: string }>(
  onSale: readonly Entry[],
  titles: readonly Pick<TitleRecord, 'id'>[],
): Entry[] => onSale.filter(({ linkName }) => !titles.some(({ id }) => id === linkName))
