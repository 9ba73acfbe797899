import { getBeastInfo, getBeastPrice, getRarityIcon, getRarityName, getRarityObject } from './beastInfo'

it('reads a kind, or the wolf at plain size for what is no kind', () => {
  expect(getBeastInfo('side', 'wolf')).toBe(0)
  expect(getBeastInfo('speed', 'wolf')).toBe(0)
  expect(getBeastInfo('top', 'dreamphoenix')).toBe(1.3)
  expect(getBeastInfo('name', 'Wolf')).toBe('Unknown')
  expect(getBeastInfo('rarityString', 'blackbull')).toBe('Rare')
  const fields = ['size', 'attackTiming', 'side', 'top', 'speed', 'advantage', 'source'] as const
  expect(fields.map(field => getBeastInfo(field, 'phantom'))).toEqual([1, 1, 0, 0, 0, 0, 'wolf'])
  expect(getBeastInfo('idleAnimationAsset', 'constructor')).toBe('quillmere-common-wolf-idle')
})

it.each([
  ['wolf', 35],
  ['lion', 100],
  ['troll', 250],
  ['dragon', 700],
  ['trex', 2000],
  ['GoldenPegasus', 60_000],
  ['phantom', 35],
])('pays for a %s %s coins', (kind, coins) => {
  expect(getBeastPrice(kind)).toBe(coins)
})

it('names the rarity of an advantage', () => {
  expect([1, 3, 8, 11].map(advantage => getRarityObject(advantage).title)).toEqual(['Common', 'Uncommon', 'Epic', 'Mythical'])
  expect([0, 2, 9, 10].map(getRarityName)).toEqual(['Common', 'Rare', 'Legendary', 'Mythical'])
  expect(getRarityIcon(5)).toBe('icons/rarity/very-rare')
})
