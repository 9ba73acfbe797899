import type { Chance } from '../../src/rules/chance'

/** Each item with its weight: of all weights together, so many draws give it. */
export type Weighted<Item> = readonly (readonly [weight: number, item: Item])[]

export function weighted<Item>(items: Weighted<Item>, luck: Chance): Item {
  let left = luck() * items.reduce((sum, [weight]) => sum + weight, 0)
  const drawn = items.find(([weight]) => {
    left -= weight
    return left < 0
  })
  return (drawn ?? items.at(-1)!)[1]
}
