import { classmatesIn, cutIntoLeagues, leagueOf, placeInLeague } from '../../screens/arena/leagues'
import { DAY, now, SECOND } from '../clock'
import type { ArenaRow } from '../contests/rankingRecords'
import { secondsToHms } from '../texts/timeTexts'
import { getChallengesWon, getUserRank, getUserRewards, interpretStatus, removeExpiredDefenses, removeFutureMatches } from './arenaMatches'
import { createRewards } from './arenaRewards'
import type { MatchRecord } from './battleRecords'

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2026, 0, 5) }))

const rows = (ranks: (number | undefined)[]): ArenaRow[] => ranks.map(rank => ({ username: `P${rank}`, rank, class: rank ? 7 : 'Owls' }))
const upTo = (length: number) => rows(Array.from({ length }, (_, place) => place + 1))

it('cuts a table into the leagues that it reaches', () => {
  const lengths = (table: (ArenaRow | false)[]) => cutIntoLeagues(table).map(({ rows }) => rows.length)
  expect(lengths([])).toEqual([])
  expect(lengths([false])).toEqual([0])
  expect([upTo(50), upTo(51), upTo(120), upTo(301)].map(lengths)).toEqual([[50], [50, 1], [50, 70], [50, 100, 150, 1]])
  // Of a long table come the best, the player's neighbours, and classmates without a place.
  const long = [...upTo(300), ...rows([4000, 4001, undefined])]
  expect(cutIntoLeagues(long).at(-1)).toMatchObject({ name: 'C League', rows: [{ rank: 4000 }, { rank: 4001 }] })
  expect(classmatesIn(long, 'owls')).toHaveLength(1)
  expect([classmatesIn(long, '7').length, classmatesIn(long, '').length]).toEqual([302, 0])
  expect([1, 50, 51, 150, 151, 301, 4000].map(rank => [leagueOf(rank), placeInLeague(rank)])).toEqual([
    ...[
      [0, 1],
      [0, 50],
      [1, 1],
      [1, 100],
      [2, 1],
      [3, 1],
    ],
    [3, 3700],
  ])
})

it('pays for a place', () => {
  const rewards = createRewards()
  const amount = (place: string) => getUserRewards(place, rewards)?.amount
  expect(['1st', '11th', '20th', '21st', '51st', '151st', '4000th', ''].map(amount)).toEqual([200, 80, 80, 60, 40, 30, 20, undefined])
  expect([getUserRank([false, ...rows([3999, 4011])], 'P4011'), getUserRank([false], 'P1')]).toEqual(['4011th', ''])
})

it.each([
  [3661, '1 hour, 1 minute, 1 second'],
  [7260, '2 hours, 1 minute, '],
  [59, '59 seconds'],
  [0, ''],
])('tells %d seconds as "%s"', (seconds, text) => expect(secondsToHms(seconds)).toBe(text))

it('sorts out what is over, and what has not begun', () => {
  const battle = (ago: number, expiration: number | null = null) =>
    ({ timestamp: (now() - ago) / SECOND, expiration: expiration && String(now() + expiration) }) as MatchRecord
  const cases = [battle(DAY), battle(DAY - SECOND), battle(-SECOND), battle(9 * DAY, 5), battle(SECOND, -5)]
  expect(removeExpiredDefenses(cases).map(one => cases.indexOf(one))).toEqual([1, 3])
  expect(removeFutureMatches(cases).map(one => cases.indexOf(one))).toEqual([0, 1, 3, 4])
})

it('counts the challenges that somebody has won', () => {
  const won = { challenge: 'clan', winner: 'ANN' } as const
  expect(getChallengesWon([won, { ...won, winner: 'Bob' }, { ...won, challenge: null }, { ...won, winner: null }, won], 'Ann')).toBe(2)
  expect(['forfeit', 'lost'].map(interpretStatus)).toEqual(['Forfeited', 'Unknown'])
})
