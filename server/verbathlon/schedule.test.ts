/*
 * Checks the timetable by pure calculation, without a server: the next run must lie ahead at many
 * moments, with normal days and with days of five minutes, and the first Monday's times are
 * compared exactly.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { HOUR, MINUTE } from '../../src/rules/clock'
import { eventWeekAt, nextRun, raceSchedule, runOf } from './schedule'

const normal = { verbathlonMinutes: 24 * 60 }

it('always has a next run ahead, for the tracks and for the menu', () => {
  for (const rules of [normal, { verbathlonMinutes: 5 }]) {
    const monday = eventWeekAt(Date.UTC(2027, 0, 4, 13), rules)
    const length = monday.end - monday.start
    // 500 steps of 1/250 week cover two weeks, so the change of week is crossed as well.
    for (let step = 0; step < 500; step++) {
      const now = monday.start + (step * length) / 250
      for (const track of ['bw', 'reg'] as const) expect(nextRun(eventWeekAt(now, rules), track, now, rules)).toBeGreaterThan(now)
      expect(raceSchedule(now, rules).next_run_timestamp).toBeGreaterThan(now)
    }
  }
  // The week starts on Monday at 12:00 UTC, and ten hours later the first track opens. The second
  // follows half an hour after it.
  const first = Date.UTC(2027, 0, 4, 22)
  expect(runOf(eventWeekAt(first, normal), 'bw', 0)).toMatchObject({ opens: first, begins: first + 10 * MINUTE })
  expect(raceSchedule(first - HOUR, normal)).toMatchObject({ phase: 'started', next_run_timestamp: first, second_run: first + HOUR / 2 })
  expect(raceSchedule(first, normal)).toMatchObject({ phase: 'waiting', badge_start: first, badge_end: first + 10 * MINUTE })
})
