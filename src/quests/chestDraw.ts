import type { PictureName } from '../assets/pictures'
import { type Chance, chance, getRandomInArray, getRandomNumber } from '../rules/chance'
import { arrayOfChestRewards } from '../rules/chestRewards'
import { getCollarImage } from '../rules/collars'
import type { CourseList, WordRecord } from '../rules/course'
import type { ChestReward } from '../rules/records'

/** A row comes as often as its weight says. */
export function drawFromChest(luck: Chance = chance, rows: readonly ChestReward[] = arrayOfChestRewards): ChestReward {
  // The roll falls somewhere along all weights laid end to end. With weights 3 and 2, a roll of 4
  // isn't below 3, becomes 1, and takes the second row. The weights needn't add up to a fixed sum.
  let left = getRandomNumber(
    0,
    rows.reduce((sum, { rarity }) => sum + rarity, 0),
    luck,
  )
  for (const row of rows) {
    if (left < row.rarity) return row
    left -= row.rarity
  }
  // Reached when no row took the roll, as with an empty list.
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

/**
 * A missing amount marks a collar, whose picture goes by its name. An amount of 0 still counts as
 * one and leads to the icons.
 */
export const getPrizePicture = (prize: ChestReward): PictureName =>
  prize.amount === undefined ? getCollarImage(prize.name) : icons[prize.name]
