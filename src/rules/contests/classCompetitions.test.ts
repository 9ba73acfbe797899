/*
 * Checks the path from raw a/b totals to sorted standings, and from a name in such a list to its
 * place and reward. The fixture serves the standings test alone; the second test builds short rows
 * of its own, because a place is looked up by `username` only.
 */
import { getClassPlace, getUserReward, organizeTotals } from './classCompetitions'
import type { ClassCompetitionTotals } from './classRecords'

const names = (rows: { username: string | number }[]) => rows.map(({ username }) => username).join(' ')

describe('class competitions', () => {
  const totals = {
    classObj: { daily_is_a: false, weekly_is_a: true },
    dailyWeekly: [
      { username: 'ann', daily_class_total_a: 4, daily_class_total_b: 0, weekly_class_total_a: 5, rating: 1 },
      { username: 'Ben', daily_class_total_b: 2, weekly_class_total_a: 5, rating: 2 },
    ],
    classRoyale: [{ name: 12, weekly_class_total_a: 7, class_mascot: 'lion' }],
  } as ClassCompetitionTotals

  it('sorts the running and the finished totals into standings', () => {
    const { currentDaily, lastDaily, currentWeekly, lastWeekly, currentClasses } = organizeTotals(totals)
    // Ann's running daily total (b) is 0, so she drops out; Ben has no a total, so yesterday holds
    // only Ann. Both have 5 for the week, and Ben's rating of 2 beats her 1.
    expect([currentDaily, lastDaily, currentWeekly, lastWeekly].map(names)).toEqual(['Ben', 'ann', 'Ben ann', ''])
    expect(currentClasses).toMatchObject([{ username: 12, total: 7, class_mascot: 'lion' }])
  })

  it('finds a place whatever its capitals, and the reward for it', () => {
    const rows = [{ username: 12 }, { username: 'Owls' }, { username: 'BEN' }]
    // "ben" meets "BEN" at index 2, so place 3, and the class 12 matches as a number. Without a
    // class name, or with an unknown one, the place is 0.
    expect([
      getClassPlace(rows, false, 'ben'),
      getClassPlace(rows, true, 'ben', 12),
      getClassPlace(rows, true, 'ben'),
      getClassPlace(rows, false, 'x'),
    ]).toEqual([3, 1, 0, 0])
    const rewards = [{ name: '2nd', rewards: { type: 'coins', amount: 50 } as const }]
    expect(getUserReward(rows, true, 'ben', 'owls', false, rewards)).toEqual({ type: 'coins', amount: 50, position: '2nd', rank: 2 })
    expect(getUserReward(rows, true, 'ben', 'owls', true, rewards)).toBeUndefined()
    expect(getUserReward(rows, false, 'ben', 'owls', false, rewards)).toBeUndefined()
    // In that period the player was in no class, or in one that came in second.
    expect(getUserReward(rows, true, 'ben', 'owls', false, rewards, 0)).toBeUndefined()
    // A given rank replaces the lookup, so even an empty list leads to the second reward.
    expect(getUserReward([], true, 'ben', 'cats', false, rewards, 2)).toMatchObject({ rank: 2 })
  })
})
