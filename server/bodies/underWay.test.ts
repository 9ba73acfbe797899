/*
 * Checks the limits that requests share through the counters per address and sender. All loads
 * here come from one address, so the order of the steps matters: each builds on the bytes that the
 * earlier ones still hold.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { Load } from './underWay'

it('bounds what one player and one address have under way, and refuses only who has more than a share', () => {
  const load = (sender: string) => {
    const own = new Load('school')
    own.belongsTo(sender)
    return own
  }
  // A refused load is ended at once, so its bytes stop counting against its sender.
  const isTaken = (own: Load, megabytes: number) => {
    try {
      own.add(megabytes * 1e6)
      return true
    } catch {
      own.end()
      return false
    }
  }
  // Nine times 33 MB is 297 MB, just below the 300 MB of an address.
  const greedy = Array.from({ length: 9 }, (_, place) => load(`greedy ${place}`))
  expect(greedy.map(own => isTaken(own, 33))).toEqual(greedy.map(() => true))
  expect(isTaken(load('greedy 0'), 2)).toBe(false)
  const honest = Array.from({ length: 20 }, (_, place) => load(`pupil ${place}`))
  expect(honest.map(own => isTaken(own, 5))).toEqual(honest.map(() => true))
  // With 29 senders a share is about 10.3 MB: 33.1 MB is refused where 5 MB got through.
  expect(isTaken(greedy[1]!, 0.1)).toBe(false)
  for (const own of [...greedy, ...honest]) own.end()
  expect(isTaken(load('greedy 0'), 33)).toBe(true)
})
