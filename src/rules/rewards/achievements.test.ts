import { achievementsArrayDS } from './achievements'

it('has an entry for each step in every list', () => {
  expect(achievementsArrayDS).toHaveLength(40)
  for (const { title, neededToComplete, reward, amount, collected } of achievementsArrayDS) {
    const steps = title.length
    expect([neededToComplete, reward, amount, collected].map(list => list.length)).toEqual([steps, steps, steps, steps])
  }
})
