import { chestRewards } from '../../rules/rewards/chestRewards'
import { drawFromChest, getRarity } from './chestDraw'

it('names the rarity of a prize by its weight', () => {
  expect([1, 10, 49, 99, 199, 200].map(getRarity)).toEqual(['Legendary', 'Extremely Rare', 'Very Rare', 'Rare', 'Uncommon', 'Common'])
})

describe('chests', () => {
  it.each([
    [0, 'Feather Collar'],
    [500 / 4971, 'Cloth Collar'],
    [4970 / 4971, 'Trap'],
  ])('holds by weight: %d is a %s', (luck, name) => expect(drawFromChest(() => luck).name).toBe(name))

  it('holds each prize as often as its weight says', () => {
    const draws = 100_000
    let seed = 1
    const luck = () => {
      seed = (seed * 48_271) % 2_147_483_647
      return seed / 2_147_483_647
    }
    const drawn = new Map<unknown, number>()
    for (let draw = 0; draw < draws; draw++) {
      const prize = drawFromChest(luck)
      drawn.set(prize, (drawn.get(prize) ?? 0) + 1)
    }
    const total = chestRewards.reduce((sum, { rarity }) => sum + rarity, 0)
    const squares = chestRewards.map(prize => {
      const expected = (draws * prize.rarity) / total
      return ((drawn.get(prize) ?? 0) - expected) ** 2 / expected
    })
    const freedom = chestRewards.length - 1
    const difference = squares.reduce((sum, square) => sum + square, 0) - freedom
    expect(Math.abs(difference)).toBeLessThan(2 * Math.sqrt(2 * freedom))
  })
})
