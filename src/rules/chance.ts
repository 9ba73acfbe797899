/** A draw of luck: a number from 0 up to, but not including, 1. Rules take it as their last argument, so that a test can fix it. */
export type Chance = () => number

export const chance: Chance = () => Math.random()

/** A whole number from `low` up to, but not including, `high`, all equally likely. */
export const getRandomNumber = (low: number, high: number, luck: Chance = chance): number => low + Math.floor(luck() * (high - low))

/** The same with `high` included. Gives `low` when `high` lies below it. */
export const getRandomInt = (low: number, high: number, luck: Chance = chance): number =>
  getRandomNumber(low, Math.max(low, high) + 1, luck)

export const drawOne = <Item>(items: readonly Item[], luck: Chance = chance): Item => items[getRandomInt(0, items.length - 1, luck)] as Item

/** The same items in a new order; every order is equally likely. */
export function shuffle<Item>(items: readonly Item[], luck: Chance = chance): Item[] {
  const shuffled = [...items]
  for (let last = shuffled.length - 1; last > 0; last--) {
    const place = getRandomInt(0, last, luck)
    ;[shuffled[last], shuffled[place]] = [shuffled[place] as Item, shuffled[last] as Item]
  }
  return shuffled
}

/** One of the items; false when there are none. */
export const getRandomInArray = <Item>(items: readonly Item[] | null | undefined, luck: Chance = chance): Item | false =>
  items?.length ? drawOne(items, luck) : false
