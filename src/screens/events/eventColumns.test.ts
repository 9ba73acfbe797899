import { columnsOf, placeOf } from './eventColumns'

it.each([
  ['exams', false, { points: 9, first_place: 2 }, ['Points', 9], ['1st Place Finishes', 2]],
  ['exams', true, { m_exams: 8, m_exams_first_place: 1 }, ['Points', 8], ['1st Place Finishes', 1]],
  ['totalCorrect', false, { correct: 2, incorrect: 1 }, ['Correct', 2], ['% Correct', '66.7%']],
  ['totalCorrect', false, { correct: 0, incorrect: 0 }, ['Correct', 0], ['% Correct', '0%']],
  ['evenArena', false, { e_rating: 1300, e_wins: 4, e_losses: 1 }, ['Rating', 1300], ['Wins/Losses', '4-1']],
  ['timesFeedingBeast', true, { m_times_feeding_beast: 7 }, ['Times', 7]],
  ['constructor', true, {}, ['Wins', 0]],
] as const)('ranks %s by its own numbers', (type, isMonthly, row, ...cells) => {
  const shown = columnsOf(type, isMonthly).map(({ title, read }) => [title, read({ username: 'Ada', ...row })])
  expect(shown).toEqual(cells)
})

it('takes the place from the row: a long table comes in parts', () => {
  const rows = [{ username: 'Bob', rank: 1 }, { username: 'Ada', rank: 412 }, { username: 'Cyd' }]
  expect(['Bob', 'Ada', 'Cyd', 'Dan'].map(name => placeOf(rows, name))).toEqual([1, 412, 0, 0])
})
