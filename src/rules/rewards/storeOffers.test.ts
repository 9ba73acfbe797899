/*
 * Checks which entries a day shows. A kept first entry is taken out before the others are counted
 * from 0.
 */
import { entriesOfDay } from './storeOffers'

it.each([
  { day: 2, keepFirst: true, shown: [1, 2, 4] },
  { day: 3, keepFirst: true, shown: [1, 3, 5] },
  { day: 2, keepFirst: false, shown: [1, 3, 5] },
  { day: 3, keepFirst: false, shown: [2, 4] },
])('day $day, first kept $keepFirst: $shown', ({ day, keepFirst, shown }) => {
  expect(entriesOfDay([1, 2, 3, 4, 5], day, keepFirst)).toEqual(shown)
})
