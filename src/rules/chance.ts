/** A draw of luck: a number from 0 up to, but not including, 1. Rules take it as their last argument, so that a test can fix it. */
export type Chance = () => number

export const chance: Chance = () => Math.random()

/** A whole number from `least` to `most`, both included, all equally likely. */
export const drawNumber = (least: number, most: number, luck: Chance = chance): number => least + Math.floor(luck() * (most - least + 1))

export const drawOne = <Item>(items: readonly Item[], luck: Chance = chance): Item => items[drawNumber(0, items.length - 1, luck)]!

/** The same items in a new order; every order is equally likely. */
export function shuffle<Item>(items: readonly Item[], luck: Chance = chance): Item[] {
  const shuffled = [...items]
  for (let last = shuffled.length - 1; last > 0; last--) {
    const place = drawNumber(0, last, luck)
    ;[shuffled[last], shuffled[place]] = [shuffled[place]!, shuffled[last]!]
  }
  return shuffled
}
