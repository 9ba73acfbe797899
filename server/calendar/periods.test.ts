/*
 * Checks that days, weeks and months join without gap or overlap, and that ids and times lead to
 * the same periods.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { dayOf, isA, month, monthOf, week, weekOf } from './periods'

const today = Date.UTC(2026, 0, 1, 13)

it('begins weeks on Monday and goes on without a gap', () => {
  expect(new Date(weekOf(today).start).toUTCString()).toBe('Mon, 29 Dec 2025 00:00:00 GMT')
  for (const [of, at] of [[dayOf], [weekOf, week], [monthOf, month]]) {
    const period = of!(today)
    expect(of!(period.end)).toMatchObject({ id: period.id + 1, start: period.end })
    // The last millisecond still belongs to the period, its end no longer.
    expect(of!(period.end - 1)).toEqual(period)
    expect(at?.(period.id) ?? period).toEqual(period)
    expect(isA(of!(period.end))).toBe(!isA(period))
  }
})
