/*
 * Plays one battle from the main menu to its end with all motion left on. `touch` clicks at a
 * point on the glass rather than on an element, so whatever lies on top there receives it, and a
 * covered button brings the walk to a halt.
 */
import type { Page } from 'playwright-core'
import { answerAll } from './answering'
import { openDevice } from './browser'
import { buttonOf } from './game'
import { startAsNewPlayer } from './newPlayer'

/** Every motion that a button comes with is over by then. */
const UNTIL_STILL = 1_500

/** As a finger: in the middle of the button, if it can still be seen there once it has come. */
async function touch(page: Page, name: string | RegExp): Promise<void> {
  const button = buttonOf(page, name)
  await button.waitFor({ state: 'attached' })
  await page.waitForTimeout(UNTIL_STILL)
  const seen = await button.evaluate(element => {
    const { x, y, width, height } = element.getBoundingClientRect()
    let opacity = 1
    // Opacity multiplies through all parents: a button at 1 inside two parts at 0.5 is seen at
    // 0.25, which is too faint to count as there.
    for (let part: Element | null = element; part; part = part.parentElement) opacity *= Number(getComputedStyle(part).opacity)
    return { x: x + width / 2, y: y + height / 2, isThere: width > 10 && height > 10 && opacity > 0.3 }
  })
  // The name stands on both sides only so that a failure tells which button it was.
  expect([name, seen.isThere]).toEqual([name, true])
  await page.mouse.click(seen.x, seen.y)
}

it('can be played with all its motion', async () => {
  const { page, errors } = await openDevice({ motion: true })
  await startAsNewPlayer(page)
  await page.evaluate(() => window.game.setScreen('mainMenu'))
  for (const name of ['PLAY & LEARN', 'Beginner', /^Common Words 1: 0\/3/, 'Easy', 'Ready?', 'Begin!']) await touch(page, name)
  const answer = page.getByTestId('question').getByRole('button').first()
  await answer.waitFor()
  await page.waitForTimeout(UNTIL_STILL)
  expect((await answer.boundingBox())?.width).toBeGreaterThan(50)
  expect(await answerAll(page)).toBeGreaterThan(2)
  await page.getByText('You won!').waitFor()
  await touch(page, 'OK')
  expect(errors).toEqual([])
})
