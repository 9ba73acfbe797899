/*
 * Checks how many right answers a trap asks for and at which share of life it works.
 */
import { checkIfCanTrap, getTrapInfo } from './trapping'

// For the goldenpegasus, 8 answers times 0.7 round to 6, and three stars take off 2.
it.each([
  ['wolf', 1, false, 5],
  ['wolf', 3, true, 2],
  ['dragon', 2, false, 5],
  ['basilisk', 3, false, 5],
  ['goldenpegasus', 3, true, 4],
  ['phantom', 1, false, 5],
])('trapping a %s with %s stars, in sentences %s, takes %s answers', (kind, stars, inSentences, amount) => {
  expect(getTrapInfo(kind, stars, inSentences)).toEqual({ time: 16_000, amount })
})

it('traps only weak beasts that still stand', () => {
  const tries = [
    [20, 1],
    [19.9, 1],
    [0, 1],
    [10, 0],
  ] as const
  expect(tries.map(([life, traps]) => checkIfCanTrap(life, 'wolf', traps))).toEqual([false, true, false, false])
})
