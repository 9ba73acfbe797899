/*
 * Holds the parallel lists of an achievement to one length, since a step is the same place in all
 * of them.
 */
import { achievementTable } from './achievements'

it('has an entry for each step in every list', () => {
  for (const { title, neededToComplete, reward, amount, collected } of achievementTable) {
    const steps = title.length
    expect([neededToComplete, reward, amount, collected].map(list => list.length)).toEqual([steps, steps, steps, steps])
  }
})
