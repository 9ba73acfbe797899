/*
 * Checks periods, events and the season track together, from one fixed moment.
 */
import { describe, it } from 'node:test'
import { expect } from 'expect'
import { DAY } from '../../src/rules/clock'
import { getBWLevel } from '../../src/rules/rewards/seasonLevel'
import { monthlyEventsAt, weeklyEventsAt } from './events'
import { dayOf, isA, month, monthOf, week, weekOf } from './periods'
import { brightwaySeason } from './season'

/**
 * A Thursday whose week began in the old year, so the week checked first spans two years.
 */
const today = Date.UTC(2026, 0, 1, 13)

describe('the calendar', () => {
  it('begins weeks on Monday and goes on without a gap', () => {
    expect(new Date(weekOf(today).start).toUTCString()).toBe('Mon, 29 Dec 2025 00:00:00 GMT')
    // Days come without a function from id to period; for them the comparison by id falls back to
    // the period itself.
    for (const [of, at] of [[dayOf], [weekOf, week], [monthOf, month]]) {
      const period = of!(today)
      expect(of!(period.end)).toMatchObject({ id: period.id + 1, start: period.end })
      expect(of!(period.end - 1)).toEqual(period)
      expect(at?.(period.id) ?? period).toEqual(period)
      // Neighbours must be on different sides, which follows from ids that rise by one.
      expect(isA(of!(period.end))).toBe(!isA(period))
    }
  })

  it('always has a running event of a new type, and the one before', () => {
    let [lastWeek, lastMonth] = ['', '']
    // Steps of seven days meet each week once, and 1500 days take the 13 monthly types round more
    // than three times.
    for (let time = today; time < today + 1500 * DAY; time += 7 * DAY) {
      const [running, before] = weeklyEventsAt(time)
      expect(running!.date_cron_ends).toBeGreaterThan(time)
      expect(running!.type).not.toBe(before!.type)
      if (lastWeek) expect(before!.type).toBe(lastWeek)
      lastWeek = running!.type
      expect(JSON.parse(running!.challenges)).toHaveLength(8)
      expect('beast' in running!).toBe(running!.type === 'evenArena')

      const [monthly, monthBefore] = monthlyEventsAt(time)
      expect(monthly!.end_time).toBeGreaterThan(time)
      expect(monthly!.type).not.toBe(monthBefore!.type)
      // Several steps fall into one month, so the month before is compared only when the type has
      // changed.
      if (lastMonth && lastMonth !== monthly!.type) expect(monthBefore!.type).toBe(lastMonth)
      lastMonth = monthly!.type
    }
  })

  it('keeps a season as it is until its end', () => {
    const season = brightwaySeason(today)
    // The end belongs to the next season; one millisecond earlier the old one must still come out
    // identical.
    expect(brightwaySeason(Number(season.end_date) - 1)).toEqual(season)
    expect(brightwaySeason(Number(season.end_date))).toMatchObject({ id: season.id + 1 })
    const rewards = JSON.parse(season.rewards)
    // Level 1 takes 100 tokens and level 2 takes 108, so 150 tokens finish one level, with its
    // free and its paid reward unclaimed.
    expect(getBWLevel(150, rewards, [])).toMatchObject({ index: 1, unclaimedRewards: 2, errorHappened: false })
    expect(rewards.at(-1)).toMatchObject({ level: 50, paid: { type: 'beast', details: { level: 20 } } })
  })
})
