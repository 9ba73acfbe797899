/*
 * Walks two new players through a class of their own: Ann creates it, Bob joins it with the
 * password, and both hand in a score. Bob then has to find both players and the class in the
 * rankings, and can open Ann's row to challenge her.
 */
import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { isOn, lookAgain } from './game'
import { startAsNewPlayer } from './newPlayer'

/**
 * Up to five digits from the clock, which set the names of this run apart from those of runs
 * shortly before.
 */
const tag = Date.now() % 100_000

async function student(name: string) {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page, `${name}${tag}`)
  await page.evaluate(() => {
    window.game.update({ showHelp: {} })
    window.game.setScreen('banned')
    window.game.showModal('createClass')
  })
  return { device, page, errors }
}
const press = (page: Page, text: string) => page.getByText(text, { exact: true }).last().click()

/** Answers some questions, and looks at the class. */
async function answer(page: Page, correct: number) {
  await isOn(page, 'rankings')
  await page.evaluate(correct => {
    window.game.setAchievements('questionsAnsweredCorrectly', correct)
    // The total is submitted before the screen opens, so that the rankings can already count it.
    return window.game.shouldSubmitTotalCorrect(true).then(() => window.game.setScreen('rankings'))
  }, correct)
}

it('lets two players compete in a class of their own', async () => {
  const [ann, bob] = await Promise.all([student('Ann'), student('Bob')])
  await press(ann.page, 'Create Class')
  await ann.page.getByLabel('Class Name').fill(`Los Lobos ${tag}`)
  await ann.page.getByLabel('Set Password').fill('aullido')
  await ann.page.getByLabel('Re-enter password').fill('aullido')
  await press(ann.page, 'Create Class')
  await answer(ann.page, 12)

  // Written otherwise than Ann did, without spaces or capitals, and it must still lead to her
  // class. The rankings show it as "LosLobos" and the tag.
  await bob.page.getByLabel('Class Name').fill(`loslobos${tag}`)
  await bob.page.getByLabel('Class Password').fill('aullido')
  await press(bob.page, 'Join Class')
  await answer(bob.page, 9)
  for (const row of [`Ann${tag}`, `Bob${tag}`, `LosLobos${tag}`])
    await lookAgain(bob.page, 'rankings', bob.page.getByRole('button', { name: row }).first())

  await bob.page
    .getByRole('button', { name: `Ann${tag}` })
    .first()
    .click()
  await bob.page.getByText('Challenge!').waitFor()
  expect([...ann.errors, ...bob.errors]).toEqual([])
  await ann.device.close()
  await bob.device.close()
})
