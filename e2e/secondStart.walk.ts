import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { isOn, press, reload, settled, store } from './game'
import { startAsNewPlayer } from './newPlayer'

const MOMENT = 200
/** So many letters, with the title, stand around a book's page. */
const BUTTONS = 100

/** What is written there, once nothing comes any more. */
async function read(page: Page, place: 'screen' | 'question'): Promise<string> {
  const texts = page.getByTestId(place)
  let last = ''
  for (let next = await texts.innerText(); next !== last; next = await texts.innerText()) {
    last = next
    await page.waitForTimeout(MOMENT)
  }
  return last
}

/** Each of them writes the course in its own way. */
async function look(page: Page) {
  await page.evaluate(() => window.game.setScreen('commonWords'))
  await page.getByLabel('Hear it', { exact: true }).first().waitFor()
  const list = await read(page, 'screen')

  // With the same luck the same is asked.
  await page.evaluate(() => Object.assign(Math, { random: () => 0.6 }))
  await press(page, 'Ready?')
  await press(page, 'Begin!')
  await page.getByTestId('question').getByRole('button').first().waitFor()
  const question = await read(page, 'question')

  await page.evaluate(() => window.game.setScreen('library'))
  await press(page, 'Read Book')
  await isOn(page, 'libraryBook')
  // The page comes after the buttons around it.
  await page.waitForFunction(buttons => document.querySelector('[data-testid=screen]')!.textContent.length > buttons, BUTTONS)
  return { list, question, book: await read(page, 'screen') }
}

it.concurrent.each(['Spanish', 'Russian', 'Japanese', 'Thai'])('writes the %s course after a second start as before it', async course => {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page, undefined, undefined, course)
  await page.evaluate(state => {
    const { game } = window
    game.update({ ...state, grade: 2, xp: 2_000 })
    const word = game.state.vocabCommonWords[2]!.words[1]!
    game.setWordData(String(word.spanish), true, 900, 'word', word)
    return game.calculateWordData(game.state, false, 'stayOnScreen')
  }, settled)
  const before = await look(page)
  await store(page)
  await reload(page)
  expect(await look(page)).toEqual(before)
  expect(errors).toEqual([])
  await device.close()
})
