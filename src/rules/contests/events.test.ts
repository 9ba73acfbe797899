/*
 * Checks the texts of the weekly events, the test for challenges waiting to be collected, and the
 * lookups for monthly events. "constructor" appears as a type because plain objects inherit a
 * property of that name, which must not pass for an event.
 */
import { checkIfChallengesPending, getEventKey, getGoLocation, getWeeklyEventText } from './events'

it.each([
  { type: 'evenArena', attacked: ['ann'], left: 0, text: 'You have been attacked!' },
  { type: 'evenArena', attacked: [], left: 2, text: 'Use your attacks!' },
  { type: 'evenArena', attacked: [], left: 0, text: 'Attacks refill daily.' },
  { type: 'exams', attacked: ['ann'], left: 2, text: "Don't miss an exam!" },
  { type: 'constructor', attacked: [], left: 0, text: 'Use your league attacks!' },
])('$type with $left attacks left: $text', ({ type, attacked, left, text }) => {
  expect(getWeeklyEventText(type, attacked, left)).toBe(text)
})

// The goal is 5 in each case. Reversed, 3 is enough and 6 is too many, but 0 doesn't count
// although it is below 5.
it.each([
  { counter: 5, reversed: false, pending: true },
  { counter: 4, reversed: false, pending: false },
  { counter: 3, reversed: true, pending: true },
  { counter: 6, reversed: true, pending: false },
  { counter: 0, reversed: true, pending: false },
])('a challenge of 5 with $counter (reversed: $reversed) waits: $pending', ({ counter, reversed, pending }) => {
  const challenge = { key: 'rank', neededToComplete: 5, reversed }
  expect(checkIfChallengesPending([challenge], { rank: counter })).toBe(pending)
  // The same counter no longer waits once the reward is collected.
  expect(checkIfChallengesPending([{ ...challenge, collected: true }], { rank: counter })).toBe(false)
})

it('knows no place for a strange event', () => {
  expect([getEventKey('likes'), getGoLocation('likes')]).toEqual(['m_likes', 'forest'])
  expect([getEventKey('constructor'), getGoLocation('constructor')]).toEqual([false, false])
})
