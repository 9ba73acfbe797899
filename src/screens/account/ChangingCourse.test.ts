import { figureOf } from './ChangingCourse'

it.each([
  ['speech_level', 47, 'L2'],
  ['grade_number', 11, 'L3'],
  ['last_arena_wins', 1234.5, '1234.5'],
  ['words_mastered', 1284, '1,284'],
])('shows %s %s as %s', (key, value, shown) => {
  expect(figureOf({ username: 'Ada', rank: 1, percentile: 1, key, [key]: value } as Parameters<typeof figureOf>[0])).toBe(shown)
})
