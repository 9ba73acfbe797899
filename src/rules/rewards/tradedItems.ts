/** What the trader buys from everybody, with what he pays for one. */
export const tradedItems = [
  { title: 'Points', which: 'points', price: 30 },
  { title: 'Potions', which: 'potions', price: 10 },
  { title: 'Traps', which: 'traps', price: 100 },
  { title: 'Food', which: 'food', price: 10 },
] as const

export type TradedItem = (typeof tradedItems)[number]['which']
