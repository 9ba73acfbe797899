import { getWeeklyEventText } from './events'

it.each([
  { type: 'evenArena', attacked: ['ann'], left: 0, text: 'You have been attacked!' },
  { type: 'evenArena', attacked: [], left: 2, text: 'Use your attacks!' },
  { type: 'evenArena', attacked: [], left: 0, text: 'Attacks refill daily.' },
  { type: 'exams', attacked: ['ann'], left: 2, text: "Don't miss an exam!" },
  { type: 'constructor', attacked: [], left: 0, text: 'Use your league attacks!' },
])('$type with $left attacks left: $text', ({ type, attacked, left, text }) => {
  expect(getWeeklyEventText(type, attacked, left)).toBe(text)
})
