/*
 * Runs the bracket rules on made-up players and records, and compares the names, places and coins
 * that follow. The order of the players decides who meets whom: P2 and P3 are the second pair of
 * round one.
 */
import * as rules from './brackets'
import type { TournamentRecord, TournamentUser } from './tournamentRecords'

/** Players by number, with their wins of each round. */
const field = (size: number, wins: { [place: number]: number[] | undefined } = {}): TournamentUser[] =>
  Array.from({ length: size }, (_, place) => {
    // Rounds that a case leaves out count as 0 wins.
    const [round_one = 0, round_two = 0, round_three = 0, round_four = 0] = wins[place] ?? []
    return {
      id: place,
      username: `P${place}`,
      beast: 'wolf',
      tournament: 'Gold-1',
      league: 'Gold',
      round_one,
      round_two,
      round_three,
      round_four,
    }
  })

// Four rows lead to each match of round two: the winner of rows 0 and 1 meets that of rows 2 and
// 3. Of 7 players the last one has no pair, hence 3 matches and then 1.
it.each([
  { size: 8, wins: { 0: [2], 3: [2] }, second: ['P0', 'P3', '0-r2', 'P0-P3(r2)'] },
  // Nobody of the upper half has won yet: its side stays open.
  { size: 8, wins: { 3: [2] }, second: ['', 'P3', '-r2', '-P3(r2)'] },
  { size: 7, wins: {}, second: ['', '', '-r2', '-(r2)'] },
])('$size players lead to $second', ({ size, wins, second }) => {
  const { round1, round2 } = rules.buildBracket(field(size, wins), 2)
  expect(round1).toHaveLength(Math.floor(size / 2))
  expect(round2).toHaveLength(Math.floor(size / 4))
  const { username_a, username_b, match_id, match_vs_id } = round2![0]!
  expect([username_a, username_b, match_id, match_vs_id]).toEqual(second)
})

const open = { first: '', second: '', thirdOne: '', thirdTwo: '' }
// With 8 players round three is the final and round two holds the semi-finals, where P0 beats P2
// by 2 to 1. At 1 to 1 nobody has the two wins needed, so the final stays open. Seven players
// don't fill the eight rows of a round-three match: there is no final, and all places stay empty.
it.each([
  {
    size: 8,
    wins: { 0: [2, 2, 2], 2: [2, 1], 4: [2, 2, 1], 7: [2, 0] },
    places: { first: 'P0', second: 'P4', thirdOne: 'P2', thirdTwo: 'P7' },
  },
  { size: 8, wins: { 0: [2, 2, 1], 4: [2, 2, 1] }, places: { first: '', second: '' } },
  { size: 7, wins: { 0: [2, 2, 2] }, places: open },
  {
    size: 16,
    wins: { 0: [2, 2, 2, 2], 8: [2, 2, 2, 0], 4: [2, 2, 1], 12: [2, 2, 0] },
    places: { first: 'P0', second: 'P8', thirdOne: 'P4', thirdTwo: 'P12' },
  },
])('a field of $size ends with $places', ({ size, wins, places }) => {
  expect(rules.buildBracket(field(size, wins), 2).results).toMatchObject({ ...places, size })
})

it.each([
  [16, [5000, 4000, 3000]],
  [32, [7500, 6000, 4500]],
  [64, [10_000, 7500, 5000]],
])('%i players fight for %j coins', (size, coins) => expect(rules.coinsFor(size)).toEqual(coins))

it('finds the player’s own match on either side, and none while there is nothing to fight', () => {
  const users = field(8)
  const { round1 } = rules.buildBracket(users, 2)
  const own = (cycle: number, name: string) => rules.getCurrentUserMatchUp({ round1 }, users, cycle, name)
  expect(own(2, 'p3')).toMatchObject({ username: 'P3', opponent: 'P2', match_id: '2-r1', index: 1 })
  // Cycle 1 has no round yet, and cycle 4 asks for round two, which `own` doesn't hand over.
  expect([own(1, 'P3'), own(2, 'Nobody'), own(4, 'P3')]).toEqual([{}, {}, {}])
})

it('opens the own tournament, or the last one of the league', () => {
  const record = (tournament: string, league: 'Gold' | 'Silver'): TournamentRecord => ({ tournament, league, timestamp: 0 })
  const sorted = rules.sortTournaments([record('Silver-1', 'Silver'), record('Gold-1', 'Gold'), record('Silver-2', 'Silver')])
  expect(sorted.map(({ tournament }) => tournament)).toEqual(['Gold-1', 'Silver-1', 'Silver-2'])
  // A name that isn't found gives -1 and doesn't fall back to the league.
  expect([undefined, 'Silver-1', 'Gold-9'].map(name => rules.getCurrentId(name, 'Silver', sorted))).toEqual([2, 1, -1])
  expect(sorted.map(rules.getTournamentLabel)).toEqual(['Gold', 'Silver', 'Silver 2'])
})

it('counts the tournaments of a winner whose name is written in two ways', () => {
  const won = (first: string, user_count: number) =>
    ({ tournament: '', league: 'Gold', timestamp: 0, results: JSON.stringify({ first }), user_count }) as const
  // Names are tallied in lower case and shown as first met. Wins weigh before `user_count`, so
  // Ana's 2 wins beat Bo's 64 players. The record without a winner is skipped.
  const { winnersArray } = rules.getTournamentWinnerData([won('Ana', 8), won('Bo', 64), won('ana', 16), { ...won('', 8), results: '' }])
  expect(winnersArray).toEqual([
    { username: 'Ana', wins: 2, user_count: 24 },
    { username: 'Bo', wins: 1, user_count: 64 },
  ])
})

it('closes the gaps of a race’s places', () => {
  const times = rules.getTopTen({ first: 'Ana', first_time: 9.5, second_time: 11, fourth: 'Bo', show_flags: true })
  // Second place has a time but no name and stays; third has no name, time or flag and is dropped.
  expect(times).toEqual([
    { username: 'Ana', time: 9.5, show_flags: true },
    { time: 11, show_flags: true },
    { username: 'Bo', show_flags: true },
  ])
})
