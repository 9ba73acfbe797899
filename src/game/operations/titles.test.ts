/*
 * Checks the titles a player gets once, both those earned early on and those bought with coins. A
 * player's age is made by setting the start date back from a fixed day; then the check runs and
 * the saved ids are compared in order, so the expected lists follow the order of the table in
 * `checkForStartingTitles`.
 */
import { testGame } from '../../app/testGame'
import { DAY, HOUR } from '../../rules/clock'
import { oneTimeTitles } from '../../rules/rewards/titles'
import type { State } from '../../state/state'

const today = Date.UTC(2026, 0, 1)
const play = (state?: Partial<State>) => Object.assign(testGame(state), { saveGame: jest.fn(async () => true) })

// The limits are inclusive, because `hasSecondsPassed` compares with `>`: exactly 45 days still
// count, while one millisecond over seven days earns nothing.
it.each([
  {
    name: 'graduates after 20 hours',
    age: 20 * HOUR,
    graduated: true,
    titles: ['graduate_institution_first_day', 'graduate_institution_first_week'],
  },
  { name: 'graduates after three days', age: 3 * DAY, graduated: true, titles: ['graduate_institution_first_week'] },
  { name: 'graduates after a week', age: 7 * DAY + 1, graduated: true, titles: [] },
  { name: 'has 2,500 right on the first day', age: HOUR, correct: 2500, titles: ['first_day_correct'] },
  { name: 'has 2,500 right on the second day', age: 2 * DAY, correct: 2500, titles: [] },
  {
    name: 'has 100,000 right in the first week',
    age: 6 * DAY,
    correct: 100_000,
    titles: ['first_week_correct', 'first_week_correct_hard'],
  },
  { name: 'is rated 1600 after 45 days', age: 45 * DAY, rating: 1600, titles: ['get_high_arena_rating_fast'] },
  { name: 'is rated 1599 on the first day', age: HOUR, rating: 1599, titles: [] },
])('a player who $name earns $titles', ({ age, graduated, correct = 0, rating, titles }) => {
  const game = play({ startDate: today - age, questionsAnsweredCorrectly: correct })
  // The second check must add nothing, since `setOneTimeTitle` refuses an id that is already
  // saved.
  for (let check = 0; check < 2; check++) game.checkForStartingTitles(graduated ? 'justGraduated' : undefined, rating)
  expect(game.state.savedTitles.map(({ id }) => id)).toEqual(titles)
  expect(game.state.titles).toEqual(game.state.savedTitles)
})

it('sells a title that exists, once, for coins that are there', () => {
  const game = play({ coins: 250 })
  const { id } = oneTimeTitles[0]!
  // One coin short, so the price check refuses it. The next call could be paid, but fails on the
  // unknown id before coins are taken.
  game.buyTitle(251, id)
  game.buyTitle(100, 'no such title')
  expect(game.state).toMatchObject({ coins: 250, titles: [] })
  game.buyTitle(100, id)
  game.buyTitle(100, id)
  expect(game.state.coins).toBe(150)
  expect(game.state.titles).toHaveLength(1)
})
