import { it } from 'node:test'
import { expect } from 'expect'
import { weekOf } from '../calendar/periods'
import { deedsIn } from './deeds'
import { simulatedPlayers } from './players'

it('leaves the first place of a week to whoever makes no mistake', () => {
  // Three exams of 25 points, and seven bosses of two points on seven days.
  const most = { exams: 75, theLeague: 98 }
  for (const [type, points] of Object.entries(most))
    for (let week = weekOf(Date.UTC(2026, 0)), count = 0; count < 52; week = weekOf(week.end), count++)
      expect(Math.max(...simulatedPlayers('Spanish').map(player => deedsIn(player, type, week, week.end)))).toBeLessThan(points)
})
