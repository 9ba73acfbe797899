import { challengeProgressOf } from './challengeProgress'

it.each([
  { counter: 12, reversed: false, text: '12/10', percent: 100, isComplete: true },
  { counter: 3, reversed: false, text: '3/10', percent: 30, isComplete: false },
  { counter: 0, reversed: true, text: 'Unranked', percent: 0, isComplete: false },
  { counter: 999_999_999_999, reversed: true, text: 'Unranked', percent: 0, isComplete: false },
  { counter: 11, reversed: true, text: '11', percent: 0, isComplete: false },
  { counter: 10, reversed: true, text: '10', percent: 100, isComplete: true },
])('a challenge at $counter (rank: $reversed) reads $text', ({ counter, reversed, ...progress }) => {
  expect(challengeProgressOf({ key: 'done', neededToComplete: 10, reversed }, { done: counter })).toEqual(progress)
})
