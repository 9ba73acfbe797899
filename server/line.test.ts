/*
 * Checks the order in which `Line` serves waiting senders, and its refusal of one who asks too
 * often.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { Line } from './line'

it('gives everybody a turn before anybody has the next one, and takes only so much of one', async () => {
  const line = new Line({ atOnce: 1, waitingOfOne: 3 })
  const done: string[] = []
  const ask = (sender: string) =>
    line
      .take({ origin: sender[0]!, name: sender }, async () => void done.push(sender))
      .catch(({ status }) => void done.push(`${sender} ${status}`))
  await Promise.all(['a1', 'a1', 'a1', 'a1', 'a1', 'a2', 'b1', 'b2'].map(ask))
  // The first a1 runs, three wait and the fifth is refused. Then b1 comes before a2, because
  // address b has had no turn yet, and a2 before a1 for the same reason within a.
  expect(done).toEqual(['a1', 'a1 429', 'b1', 'a2', 'b2', 'a1', 'a1', 'a1'])
})
