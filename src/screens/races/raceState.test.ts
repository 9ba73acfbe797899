import type { RacePlayer } from '../../rules/contests/raceRecords'
import { racer } from '../../rules/contests/testRacer'
import { acceptPositions, noRace, placingOf } from './raceState'

it('keeps the time at which a racer reached a position, and drops observers who are gone', () => {
  const members = (...all: RacePlayer[]) => Object.fromEntries(all.map(member => [member.username, member]))
  const first = { ...noRace, ...acceptPositions(noRace, members(racer('Ann', { position: 2 }), racer('Bob')), 'ann', 100) }
  expect(first).toMatchObject({ isCurrentUserPlaying: true, highestMatchIndex: 0, allPlayersFinished: false })
  const watching = [racer('Cleo', { isPlaying: false }), racer('Dan', { isPlaying: false, disconnected: true })]
  const update = members(racer('Ann', { position: 2, questionIndex: 4 }), racer('Bob', { position: 2, questionIndex: 3 }), ...watching)
  const second = { ...first, ...acceptPositions(first, update, 'Eve', 200) }
  expect(second.players.map(({ timestamp }) => timestamp)).toEqual([100, 200])
  expect(second).toMatchObject({ isCurrentUserPlaying: false, highestMatchIndex: 3, observers: [{ username: 'Cleo' }] })
  expect(acceptPositions(noRace, {}, 'Ann', 0)).toMatchObject({ highestMatchIndex: 99_999, allPlayersFinished: true })
  expect(placingOf(second, racer('Eve', { time: 30 }))?.rank).toBe('Unknown')
})
