/*
 * Checks the dated log with a clock that the test moves by hand.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { MINUTE } from '../src/rules/clock'
import { datedLines } from './log'

it('says when something went wrong, and once a minute what goes on being wrong', () => {
  const lines: string[] = []
  let now = Date.UTC(2027, 0, 1)
  const tell = datedLines(
    line => lines.push(line),
    () => now,
  )
  // Digits don't tell faults apart, so these 30 lines are one fault: the first is written and 29
  // are counted, to be told with the next.
  for (let time = 0; time < 30; time++) tell(`Player ${time}: no database`)
  tell('Something else')
  now += 2 * MINUTE
  tell('Player 99: no database')
  expect(lines).toEqual([
    '2027-01-01T00:00:00.000Z Player 0: no database',
    '2027-01-01T00:00:00.000Z Something else',
    '2027-01-01T00:02:00.000Z Player 99: no database\n  (and 29 times before that)',
  ])
})
