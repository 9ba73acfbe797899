import { answersBook } from '../../questions/typedAnswer'
import { getReadingXp } from '../../rules/battles/experience'
import { MINUTE, SECOND } from '../../rules/clock'
import { lookUp } from '../../rules/lookUp'
import { getAmount } from '../../rules/rewards/achievementProgress'
import { achievementTable } from '../../rules/rewards/achievements'
import type { Game } from '../game'

const IDLE_CHECK = 6 * MINUTE

/** Starts the library's clock, or stops it and pays for the time read. */
export function timer(game: Game): void {
  const { reading } = game
  if (reading) {
    stop(game)
    pay(game, reading.seconds)
  } else start(game)
}

/** A reader who leaves the game may not come back to the book: what has earned something by then is paid. */
export function payReader(game: Game): void {
  const { reading } = game
  if (!reading || getReadingXp(reading.seconds) === 0) return
  pay(game, reading.seconds)
  reading.seconds = 0
}

function pay(game: Game, seconds: number): void {
  const xp = getReadingXp(seconds)
  game.addXp(xp)
  game.setAchievements('secondsRead', seconds)
  if (xp > 0) game.setShowAwardsModal(`${xp} XP`)
}

function start(game: Game): void {
  const reading = { seconds: 0, ends: [game.every(IDLE_CHECK, () => checkReader(game))] }
  reading.ends.push(game.every(SECOND, () => reading.seconds++))
  game.reading = reading
  game.update({ readingTimer: true, clicks: 0 })
}

function stop(game: Game): void {
  for (const end of game.reading?.ends ?? []) end()
  game.reading = undefined
  game.update({ readingTimer: false })
}

/** Whoever leaves the book open without a tap doesn't read. */
function checkReader(game: Game): void {
  const isIdle = game.state.clicks === 0 && game.state.gameScreen === 'library'
  game.write({ clicks: 0 })
  if (!isIdle) return
  stop(game)
  game.setScreen('mainMenu')
}

export const addClick = (game: Game): void => game.write({ clicks: game.state.clicks + 1 })

/** Checks what the player answers to a question on a book. The first right answer is paid; true means answered. */
export function answerBookQuestion(game: Game, book: number, place: number, typed: string): boolean {
  const bookQuestions = game.state.bookQuestions ?? {}
  const questions = lookUp(bookQuestions, book) ?? []
  const question = questions[place]
  if (!question) return false
  if (question.completed) return true
  const { language, books } = game.state
  const text = books?.find(({ id }) => id === Number(book))
  if (!answersBook(typed, question.answers, language, text)) return false
  const answered = questions.map((old, index) => (index === place ? { ...old, completed: true } : old))
  game.update({ bookQuestions: { ...bookQuestions, [book]: answered } })
  game.setRewards(question.reward)
  game.setAchievements('bookQuestionsAnswered')
  reachLastStep(game)
  return true
}

/** Some courses ask fewer questions than the achievement's last step wants: who has answered them all has reached it. */
function reachLastStep(game: Game): void {
  const { bookQuestions, achievements } = game.state
  const last = achievementTable.find(({ id }) => id === 'bookQuestionsAnswered')?.neededToComplete.at(-1) ?? 0
  const isAllAnswered = Object.values(bookQuestions ?? {}).every(questions => questions.every(({ completed }) => completed))
  if (isAllAnswered && getAmount(achievements, 'bookQuestionsAnswered') < last)
    game.setAchievements('bookQuestionsAnswered', last, true, 'normal')
}
