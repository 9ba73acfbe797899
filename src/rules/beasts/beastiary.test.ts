import { createBeastsObj } from './beastiary'
import { beasts } from './beastKinds'

it('counts each owned kind once', () => {
  const { beasts: count, total, array } = createBeastsObj([{ img: 'bull' }, null, { img: 'bull' }, { img: 'phantom' }], beasts)
  expect([count, total]).toEqual([1, 55])
  expect(array[1]).toEqual({
    img: 'Bull',
    sourceThumb: 'beasts/beastiary/brown-bull',
    silhouette: 'beasts/silhouettes/brown-bull',
    captured: true,
  })
  expect(array[0]).not.toHaveProperty('captured')
})
