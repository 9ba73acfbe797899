import type { Page } from 'playwright-core'
import { address, reachGame } from './game'

/** Walks side by side may begin in the same moment: their players still need names of their own. */
const newName = () => `Walker${process.env.JEST_WORKER_ID ?? ''}x${Date.now() % 1_000_000}`

/** Opens the game as a player who has just been created, without the steps of the first run. */
export async function startAsNewPlayer(page: Page, name = newName(), at = address, course = 'Spanish'): Promise<void> {
  await page.goto(at)
  await reachGame(page)
  await page.waitForFunction(() => window.game.state.gameScreen === 'startScreen')
  // Nobody waits for its promise: where another game takes over, that never comes.
  await page.evaluate(({ name, course }) => void window.game.setUsername(name, '', course), { name, course })
  await page.waitForFunction(() => window.game.state.username !== '' && window.game.state.gameScreen === 'overview')
}
