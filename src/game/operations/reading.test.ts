/*
 * Plays the library's reading clock and its book questions on a test game, with time moved by
 * hand. Seconds counted by the clock turn into XP when it is stopped or the game goes to the
 * background, while a right answer changes coins, achievement and question together.
 */
import { testGame } from '../../app/testGame'

function library() {
  // The mock takes the place of the game's own counting, so a test sees the exact seconds handed
  // over.
  const watched = { setAchievements: jest.fn() }
  const game = Object.assign(testGame({ gameScreen: 'library' }), watched)
  game.timer()
  return { game, ...watched }
}

it.each([
  { seconds: 60, xp: 0, banner: false },
  { seconds: 61, xp: 2, banner: '2 XP' },
  { seconds: 201, xp: 6, banner: '6 XP' },
  { seconds: 501, xp: 15, banner: '15 XP' },
])('pays $xp XP for $seconds seconds', ({ seconds, xp, banner }) => {
  const { game, setAchievements } = library()
  // The idle check after 360 seconds needs this tap, or the 501-second row would end in the main
  // menu unpaid.
  game.addClick()
  jest.advanceTimersByTime(seconds * 1_000)
  game.timer()
  jest.advanceTimersByTime(1_000)
  expect(game.state).toMatchObject({ readingTimer: false, xp, showAwardsModal: banner })
  expect(setAchievements).toHaveBeenCalledWith('secondsRead', seconds)
})

it('pays a reader who leaves the game over the book, and goes on from there', () => {
  const { game } = library()
  const xpAfter = (seconds: number) => {
    game.addClick()
    jest.advanceTimersByTime(seconds * 1_000)
    game._handleAppStateChange('background')
    return game.state.xp
  }
  // 60 seconds earn nothing and are kept, so one more makes 61 and pays 2 XP. Counting restarts at
  // 0: 40 earn nothing, and 21 more make 61 again.
  expect([xpAfter(60), xpAfter(1), xpAfter(40), xpAfter(21)]).toEqual([0, 2, 2, 4])
})

it('sends an idle reader back to the main menu without pay', () => {
  const { game, setAchievements } = library()
  game.addClick()
  jest.advanceTimersByTime(360_000)
  expect(game.state.gameScreen).toBe('library')
  // The first check used up the tap and set the count to 0, so this second one finds an idle
  // reader.
  jest.advanceTimersByTime(360_000)
  expect(game.state).toMatchObject({ gameScreen: 'mainMenu', readingTimer: false, xp: 0 })
  game.timer()
  expect(game.state.readingTimer).toBe(true)
  expect(setAchievements).not.toHaveBeenCalled()
})

it('pays for a question on a book once', () => {
  const question = { question: 'Who?', answers: ['wolf'], book: '', reward: { amount: 20, type: 'coins' }, completed: false } as const
  const bookQuestions = { 3: [question, question] } as never
  const game = testGame({ coins: 5, bookQuestions })
  expect(['lion', 'Wolf', 'lion', 'wolf'].map(typed => game.answerBookQuestion(3, 1, typed))).toEqual([false, true, true, true])
  expect(game.answerBookQuestion(4, 0, 'wolf')).toBe(false)
  const { coins, achievements } = game.state
  expect({ coins, answered: achievements.bookQuestionsAnswered }).toEqual({ coins: 25, answered: 1 })
  // The first question stays open although it is the same object: answers are marked by place.
  // That also keeps the achievement at 1 instead of lifting it to its last step.
  expect(game.state.bookQuestions).toEqual({ 3: [question, { ...question, completed: true }] })
})

it.each([
  { asked: 48, answered: 54 },
  { asked: 88, answered: 88 },
])('completes the achievement with the last of $asked questions', ({ asked, answered }) => {
  const reward = { amount: 20, type: 'coins' }
  const questions = Array.from({ length: asked }, (_, place) => ({ question: 'Who?', answers: ['wolf'], reward, completed: place > 1 }))
  const game = testGame({ bookQuestions: { 0: questions } as never, achievements: { bookQuestionsAnswered: asked - 2 } })
  // With 48 asked, 46 are done beforehand. This answer makes 47, and the next makes 48 and
  // completes the book, which lifts the count to 54. 88 is already beyond that and stays.
  game.answerBookQuestion(0, 0, 'wolf')
  expect(game.state.achievements.bookQuestionsAnswered).toBe(asked - 1)
  game.answerBookQuestion(0, 1, 'wolf')
  expect(game.state.achievements.bookQuestionsAnswered).toBe(answered)
})
