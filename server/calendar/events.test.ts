/*
 * Walks through some four years of events a week at a time and compares each pair with the step
 * before.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { DAY } from '../../src/rules/clock'
import { monthlyEventsAt, weeklyEventsAt } from './events'

const today = Date.UTC(2026, 0, 1, 13)

it('always has a running event of a new type, and the one before', () => {
  let [lastWeek, lastMonth] = ['', '']
  // The loop carries the last types along, so that "before" is checked against what really ran.
  for (let time = today; time < today + 1500 * DAY; time += 7 * DAY) {
    const [running, before] = weeklyEventsAt(time)
    expect(running!.date_cron_ends).toBeGreaterThan(time)
    expect(running!.type).not.toBe(before!.type)
    if (lastWeek) expect(before!.type).toBe(lastWeek)
    lastWeek = running!.type
    expect(JSON.parse(running!.challenges)).toHaveLength(8)
    // Tests for the key itself: other types must lack it, not hold false or undefined.
    expect('beast' in running!).toBe(running!.type === 'evenArena')

    const [monthly, monthBefore] = monthlyEventsAt(time)
    expect(monthly!.end_time).toBeGreaterThan(time)
    expect(monthly!.type).not.toBe(monthBefore!.type)
    if (lastMonth && lastMonth !== monthly!.type) expect(monthBefore!.type).toBe(lastMonth)
    lastMonth = monthly!.type
  }
})
