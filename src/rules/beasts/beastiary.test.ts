/*
 * Checks the catalogue view of owned kinds and the plain count of distinct kinds, both with empty
 * places in the list.
 */
import { createBeastiary, getTotalBeastsInDex } from './beastiary'
import { beasts } from './beastKinds'

it('counts each owned kind once', () => {
  // The second bull adds nothing, and the phantom has no catalogue entry to mark, so the count is
  // 1.
  const { beasts: count, total, array } = createBeastiary([{ img: 'bull' }, null, { img: 'bull' }, { img: 'phantom' }], beasts)
  expect([count, total]).toEqual([1, Object.keys(beasts).length])
  expect(array[1]).toEqual({
    img: 'Bull',
    sourceThumb: 'beasts/beastiary/brown-bull',
    silhouette: 'beasts/silhouettes/brown-bull',
    captured: true,
  })
  // A kind not owned lacks the key altogether; it isn't set to false.
  expect(array[0]).not.toHaveProperty('captured')
})

it('counts kinds, not beasts', () => {
  expect(getTotalBeastsInDex([{ img: 'wolf' }, { img: 'wolf' }, null, { img: 'lion' }])).toBe(2)
  expect(getTotalBeastsInDex([null, undefined])).toBe(0)
})
