import { getRarity } from './chestDraw'

it('names the rarity of a prize by its weight', () => {
  expect([1, 10, 49, 99, 199, 200].map(getRarity)).toEqual(['Legendary', 'Extremely Rare', 'Very Rare', 'Rare', 'Uncommon', 'Common'])
})
