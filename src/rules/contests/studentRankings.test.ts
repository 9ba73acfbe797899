/*
 * Checks the order of ranking tables and the completing of their rows with the device's values.
 * Both functions report through callbacks, so the tests also look at what was reported: the place
 * by grade, the counters and the search for a class.
 */
import type { RankingRow } from './rankingRecords'
import { NO_SEASON_RANK } from './seasons'
import { completeRankings, type PlayerData, type RankingColumn, type RankingsVisit, sortTables } from './studentRankings'

const names = (rows: { username: string | number }[]) => rows.map(({ username }) => username).join(' ')

describe('ordering a table', () => {
  // Built anew for each call, because `sortTables` reorders the array it gets and turns road
  // stages into numbers in the rows themselves.
  const rows = (): RankingRow[] => [
    { username: 'ann', grade: '8', likes: 20, questions_answered_correctly: 9, top_arena_rank: 3 },
    { username: 'Ben', grade: 'L1', questions_answered_correctly: 5, top_arena_rank: NO_SEASON_RANK },
    { username: 'cat', grade: 'L12', likes: 30, questions_answered_correctly: 1, top_arena_rank: 3 },
    { username: 'Dan', grade: '8', likes: 20, questions_answered_correctly: 10, top_arena_rank: 1 },
  ]

  // Capitals sort before small letters in the names. By grade, "L12" counts as 20 and "L1" as 9,
  // and the two with "8" are parted by 10 against 9 right answers.
  it.each<[RankingColumn, string]>([
    ['username', 'Ben Dan ann cat'],
    ['grade', 'cat Ben Dan ann'],
    ['top_arena_rank', 'Dan ann cat Ben'],
    // Ben has no likes and stands by his right answers, but cat stays above those with fewer likes.
    ['likes', 'cat Dan ann Ben'],
  ])('by %s: %s', (column, order) => expect(names(sortTables(rows(), column))).toBe(order))

  it('reports the place by grade, and shows road stages again', () => {
    const setRank = jest.fn()
    const table = sortTables(rows(), 'grade', 'class', { username: 'Ben' }, setRank)
    expect(setRank.mock.calls).toEqual([['classRank', 2]])
    expect(table.map(({ gradeString }) => gradeString)).toEqual(['L12', 'L1', '8', '8'])
    sortTables(rows(), 'grade', 'all', { username: 'nobody' }, setRank)
    // An absent player has the index -1, which makes place 0 and isn't reported, so the count
    // stays at the one call from before.
    expect(setRank).toHaveBeenCalledTimes(1)
  })
})

describe('preparing a table', () => {
  const player: PlayerData = {
    username: 'me',
    xp: 150,
    grade: 'L2',
    level: 7,
    curBeast: 'Infant Wolf',
    beasts: 3,
    class: 'Owls',
    questionsAnsweredCorrectly: 12,
    questionsAnsweredIncorrectly: 4,
    longestStreak: 5,
    dailyLoginStreak: 6,
  }
  const other: RankingRow = { username: 'ann', xp: 9, questions_answered_correctly: 30 }

  it("puts the device's values into the player's row and copies the server's counters", () => {
    const counters: Record<string, number> = {}
    const received = {
      username: 'me',
      xp: 0,
      grade: '8',
      questions_answered_correctly: 3,
      likes: 8,
      season_finishes: '{"rank":12};{"rank":3};',
    }
    const setAchievements = (key: string, amount: number) => Object.assign(counters, { [key]: amount })
    const rows = completeRankings([other, { ...other, username: 'bob', xp: 0 }, received], player, setAchievements, 'all')
    // In the "all" table bob drops out for having 0 XP; the player's own row would stay even then.
    expect(names(rows)).toBe('ann me')
    expect(rows[1]).toMatchObject({ xp: 150, grade: 'L2', questions_answered_correctly: 12, likes: 8, top_arena_rank: 3 })
    // Counters that the row lacks are set to 0, and the arena rank is the lowest of the seasons, 3
    // rather than 12.
    expect(counters).toEqual({ arenaTopRank: 3, weeklyEventsWon: 0, examEventsWon: 0, leagueEventsWon: 0, likes: 8, cw_wins: 0 })
  })

  it('looks for the class of a player whom the class table lacks, once in a visit', () => {
    // Shared by the calls below, since the mark that a search was made is kept in this object.
    const visit: RankingsVisit = { findClass: jest.fn() }
    const weak = { ...other, username: 'bob', questions_answered_correctly: 29 }
    const prepare = (rows: RankingRow[], data = player) => names(completeRankings(rows, data, jest.fn(), 'class', visit))
    expect(prepare([])).toBe('me')
    // Neither an empty table nor 149 XP, one short of the 150 needed, starts a search or uses up
    // the only one.
    expect(prepare([other], { ...player, xp: 149 })).toBe('ann me')
    expect(visit.findClass).not.toHaveBeenCalled()
    // Bob's 29 right answers are one too few for a class table, while ann's 30 suffice. The first
    // call searches and the second finds the mark set.
    expect([prepare([other, weak]), prepare([other])]).toEqual(['ann me', 'ann me'])
    expect(visit.findClass).toHaveBeenCalledTimes(1)
    expect(names(completeRankings([other], player, jest.fn(), 'all', visit))).toBe('ann')
  })
})
