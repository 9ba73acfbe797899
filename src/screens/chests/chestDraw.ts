import type { PictureName } from '../../assets/pictures'
import { getCollarImage } from '../../rules/beasts/collars'
import { type Chance, chance, getRandomInArray, getRandomNumber } from '../../rules/chance'
import type { CourseList, WordRecord } from '../../rules/course/courseRecords'
import { chestRewards } from '../../rules/rewards/chestRewards'
import type { ChestReward } from '../../rules/rewards/rewardRecords'

/** A row comes as often as its weight says. */
export function drawFromChest(luck: Chance = chance, rows: readonly ChestReward[] = chestRewards): ChestReward {
  let left = getRandomNumber(
    0,
    rows.reduce((sum, { rarity }) => sum + rarity, 0),
    luck,
  )
  for (const row of rows) {
    if (left < row.rarity) return row
    left -= row.rarity
  }
  throw new Error('An empty chest')
}

/** One word of the course, from any of its grades. */
export const getRandomWord = (lists: readonly CourseList[], luck: Chance = chance): WordRecord | false =>
  getRandomInArray(
    lists.flatMap(sections => sections.flatMap(({ words }) => words.filter(({ sectionHeader }) => !sectionHeader))),
    luck,
  )

const icons = {
  Coins: 'icons/coins',
  Point: 'icons/point',
  Potion: 'icons/potion',
  Trap: 'icons/trap',
  Food: 'icons/food',
} as const satisfies Record<string, PictureName>

export const getPrizePicture = (prize: ChestReward): PictureName =>
  prize.amount === undefined ? getCollarImage(prize.name) : icons[prize.name]

const rarities: [most: number, name: string][] = [
  [1, 'Legendary'],
  [10, 'Extremely Rare'],
  [49, 'Very Rare'],
  [99, 'Rare'],
  [199, 'Uncommon'],
]

/** Names how rarely a reward of this weight is drawn. */
export const getRarity = (weight: number): string => rarities.find(([most]) => weight <= most)?.[1] ?? 'Common'
