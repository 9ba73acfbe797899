/*
 * Walks two players through the comments on a word: Ann writes a tip, and Bo, on another device,
 * finds it and replies. Bo then proposes a correction, which is refused until a comment explains
 * it.
 */
import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { startAsNewPlayer } from './newPlayer'

/**
 * Without `exact`, "Submit" would also match "Submit Fixes", as Playwright otherwise looks for a
 * part of the name.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().click()

/** Opens what players say about the first of the common words. */
async function openWord(page: Page): Promise<void> {
  await startAsNewPlayer(page)
  await page.evaluate(() => {
    window.game.update({ tutorialFirst: 99, showHelp: {}, clickedPercentage: true, pressedPressAndHoldAnimation: true })
    window.game.setScreen('commonWords')
  })
  await press(page, 'Comments')
  await page.getByText('Create Comment').waitFor()
}

it('lets two players talk about a word, and takes a correction of it', async () => {
  const ann = await openDevice()
  const bo = await openDevice()
  // The time makes the title this run's own, so Bo cannot mistake an older tip for Ann's.
  const title = `Tip ${Date.now()}`
  await openWord(ann.page)
  await ann.page.getByLabel('Title').fill(title)
  await ann.page.getByLabel('Comment', { exact: true }).fill('Sing it in the shower.')
  await press(ann.page, 'Submit')
  await ann.page.getByText('Comment added.').waitFor()

  await openWord(bo.page)
  await bo.page.getByText(title).waitFor()
  await press(bo.page, 'Reply')
  await bo.page.getByRole('textbox', { name: 'Reply' }).fill('That works!')
  // The same name twice: the first press opened the text field, this one sends what is in it.
  await press(bo.page, 'Reply')
  await bo.page.getByText('Response successfully added.').waitFor()
  await press(bo.page, 'OK')

  await press(bo.page, 'Fix Mistake')
  await bo.page.getByRole('textbox', { name: 'English' }).fill('hello there')
  // Sent without a comment on purpose, to see the refusal.
  await press(bo.page, 'Submit Fixes')
  await bo.page.getByText('You must submit a comment.').waitFor()
  await press(bo.page, 'OK')
  await bo.page.getByLabel('Comment', { exact: true }).fill('Both are said.')
  await press(bo.page, 'Submit Fixes')
  await bo.page.getByText('Successfully submitted fix!').waitFor()
  expect(ann.errors).toEqual([])
  await ann.device.close()
  await bo.device.close()
})
