import { getColor, getPassPoints } from './passPoints'

describe('the season points of the day', () => {
  const ranks = {
    arenaRank: { rank: 3, reward: 70 },
    examsRank: { rank: 11, reward: 30 },
    theLeagueRank: { rank: 1, reward: 50 },
    isExams: true,
  }

  it('counts one row for exams and League, and nothing for no place', () => {
    const { rows, total } = getPassPoints(ranks, 1)
    expect(rows.map(({ label, place, amount }) => `${label} ${place} ${amount}`)).toEqual([
      'Arena Rank: 3rd 70',
      'Exams Rank: 11th 30',
      'Weekly Event Rank: n/a 0',
      'Clan Rank: n/a 0',
      'Login Streak: 1 Day 4',
    ])
    expect(total).toBe(104)
    expect([0, 49, 50].map(getColor)).toEqual(['red', 'rgb(255, 230, 0)', 'rgb(18, 203, 2)'])
  })
})
