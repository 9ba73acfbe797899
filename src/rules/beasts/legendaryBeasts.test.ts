/*
 * Checks grades as stages and the road's cycle of 39 beasts: 25, 64 and 103 share a place, while
 * 100 is an exception.
 */
import { extractRoadLevel, getLegendaryBeast } from './legendaryBeasts'

it('knows the road', () => {
  expect([null, 7, 'L12'].map(extractRoadLevel)).toEqual([0, 7, 12])
  expect([25, 64, 100, 103].map(getLegendaryBeast)).toEqual(['phantom', 'phantom', 'goldenpegasus', 'phantom'])
})
