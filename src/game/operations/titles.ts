import { DAY, now, SECOND } from '../../rules/clock'
import { oneTimeTitles } from '../../rules/rewards/titles'
import type { Game } from '../game'

const FIRST_DAY = DAY / SECOND
const FIRST_WEEK = 7 * FIRST_DAY
const FIRST_45_DAYS = 45 * FIRST_DAY

/** Awards a title that is earned once in a game. Tells whether it is new. */
export function setOneTimeTitle(game: Game, id: string): boolean {
  const { savedTitles, titles } = game.state
  const title = oneTimeTitles.find(row => row.id === id)
  if (!title || savedTitles.some(saved => saved.id === id)) return false
  game.update({ savedTitles: [...savedTitles, { ...title }], titles: [...titles, { ...title }] })
  game.saveGame()
  game.uploadSoon()
  return true
}

/** Since the player's first day. */
export const hasSecondsPassed = (game: Game, seconds: number): boolean => (now() - game.state.startDate) / SECOND > seconds

/** Awards what a player can only earn early on. */
export function checkForStartingTitles(game: Game, graduated?: 'justGraduated', arenaRating = 0): void {
  const { questionsAnsweredCorrectly: correct } = game.state
  const early = [
    { id: 'get_high_arena_rating_fast', within: FIRST_45_DAYS, isEarned: arenaRating >= 1600 },
    { id: 'first_day_correct', within: FIRST_DAY, isEarned: correct >= 2500 },
    { id: 'first_week_correct', within: FIRST_WEEK, isEarned: correct >= 10_000 },
    { id: 'first_week_correct_hard', within: FIRST_WEEK, isEarned: correct >= 100_000 },
    { id: 'graduate_institution_first_day', within: FIRST_DAY, isEarned: graduated !== undefined },
    { id: 'graduate_institution_first_week', within: FIRST_WEEK, isEarned: graduated !== undefined },
  ]
  for (const { id, within, isEarned } of early) {
    if (isEarned && !game.hasSecondsPassed(within)) game.setOneTimeTitle(id)
  }
}

/** Buys a title that the player doesn't have yet. */
export function buyTitle(game: Game, price: number, id: string): void {
  const { coins } = game.state
  if (coins < price || !game.setOneTimeTitle(id)) return
  game.update({ coins: coins - price })
  game.saveGame()
}
