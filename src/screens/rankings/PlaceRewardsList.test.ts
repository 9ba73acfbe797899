import { placesOf } from './PlaceRewardsList'

it('names the last of four competitors by place', () => {
  const rewards = ['1st', '2nd', '3rd', '4th - 10th', '11th'].map(name => ({ name, rewards: { amount: 1, type: 'coins' as const } }))
  const names = (rows?: number) => placesOf({ rewards, arrayOfData: rows ? Array(rows) : undefined }).map(({ name }) => name)
  expect(names(4)).toEqual(['1st', '2nd', '3rd', '4th'])
  for (const rows of [undefined, 3, 5]) expect(names(rows)).toHaveLength(5)
})
