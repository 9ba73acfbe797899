/*
 * Checks the coins paid for arena places, the filters that drop matches by time, and the count of
 * won challenges. The fake date is set before each test, so the time can't move between building a
 * case and judging it.
 */
import { DAY, now, SECOND } from '../clock'
import type { ArenaRow } from '../contests/rankingRecords'
import { getArenaRank, getChallengesWon, getUserRewards, interpretStatus, removeExpiredDefenses, removeFutureMatches } from './arenaMatches'
import { createRewards } from './arenaRewards'
import type { MatchRecord } from './battleRecords'

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2026, 0, 5) }))

const rows = (ranks: (number | undefined)[]): ArenaRow[] => ranks.map(rank => ({ username: `P${rank}`, rank, class: rank ? 7 : 'Owls' }))

it('pays for a place', () => {
  const rewards = createRewards()
  const amount = (place: string) => getUserRewards(place, rewards)?.amount
  // The 20th place still earns 80, although the label of the next bracket begins with "20th" too;
  // 60 starts at the 21st.
  expect(['1st', '11th', '20th', '21st', '51st', '151st', '4000th', ''].map(amount)).toEqual([200, 80, 80, 60, 40, 30, 20, undefined])
  expect([getArenaRank([false, ...rows([3999, 4011])], 'P4011'), getArenaRank([false], 'P1')]).toEqual(['4011th', ''])
})

it('sorts out what is over, and what has not begun', () => {
  // `ago` is in milliseconds while the timestamp is in seconds, and a negative `ago` lies in the
  // future. `expiration` counts from now.
  const battle = (ago: number, expiration: number | null = null) =>
    ({ timestamp: (now() - ago) / SECOND, expiration: expiration && String(now() + expiration) }) as MatchRecord
  const cases = [battle(DAY), battle(DAY - SECOND), battle(-SECOND), battle(9 * DAY, 5), battle(SECOND, -5)]
  // A defence exactly a day old is over, one a second younger is not. The nine-day-old one stays
  // because its own end is still 5 ms away.
  expect(removeExpiredDefenses(cases).map(one => cases.indexOf(one))).toEqual([1, 3])
  expect(removeFutureMatches(cases).map(one => cases.indexOf(one))).toEqual([0, 1, 3, 4])
})

it('counts the challenges that somebody has won', () => {
  const won = { challenge: 'clan', winner: 'ANN' } as const
  // "ANN" counts for "Ann", as case is ignored.
  expect(getChallengesWon([won, { ...won, winner: 'Bob' }, { ...won, challenge: null }, { ...won, winner: null }, won], 'Ann')).toBe(2)
  expect(['forfeit', 'lost'].map(interpretStatus)).toEqual(['Forfeited', 'Unknown'])
})
