import type { Page } from 'playwright-core'
import { answerAll, plain } from './answering'
import { openDevice } from './browser'
import { isOn } from './game'
import { startAsNewPlayer } from './newPlayer'

/** No screen has as many things to press, nor a question. */
const MOST = 120
const MOST_IN_QUESTION = 25

const focused = (page: Page) =>
  page.evaluate(() => {
    const { activeElement: element } = document
    return element?.getAttribute('aria-label') ?? element?.textContent ?? ''
  })

/** Goes on to what is called so, from where the focus is, and gives the number of keys. */
async function goTo(page: Page, name: RegExp | string, most = MOST): Promise<number> {
  for (let keys = 0; keys < most; keys++) {
    const here = await focused(page)
    if (typeof name === 'string' ? name === plain(here) : name.test(here)) return keys
    await page.keyboard.press('Tab')
  }
  throw new Error(`No key leads to ${name}`)
}

async function press(page: Page, name: RegExp): Promise<void> {
  await page.getByRole('button', { name }).last().waitFor()
  await goTo(page, name)
  await page.keyboard.press('Enter')
}

/** What a screen reader is told, beside what has the focus. */
const listen = (page: Page) =>
  page.evaluate(() => {
    const said: string[] = []
    Object.assign(window, { said })
    const note = (node: Node) => node.parentElement?.ariaLive && said.push(node.textContent ?? '')
    new MutationObserver(changes => {
      for (const { addedNodes } of changes) addedNodes.forEach(note)
    }).observe(document.body, { childList: true, subtree: true })
  })

it('lets somebody win their first battle by keys alone, and hear it', async () => {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page)
  await page.evaluate(() => window.game.setScreen('mainMenu'))
  await listen(page)
  for (const name of [/^PLAY & LEARN/, /^Beginner$/, /^Common Words 1: 0/, /^Easy$/]) await press(page, name)
  await isOn(page, 'commonWords')
  // Whoever comes to a screen hears its name.
  await page.waitForFunction(() => document.activeElement?.textContent === 'Common Words')
  for (const name of [/^Ready\?/, /^Begin!$/]) await press(page, name)

  let keys = 0
  const pressAnswer = async (page: Page, name: string) => {
    keys += await goTo(page, name, MOST_IN_QUESTION)
    await page.keyboard.press('Enter')
  }
  const answers = await answerAll(page, undefined, pressAnswer)
  expect(answers).toBeGreaterThan(2)
  // The focus stays with the questions: it needn't come there anew for each.
  expect(keys / answers).toBeLessThan(8)
  await page.getByRole('dialog', { name: 'You won!' }).waitFor()
  const said = await page.evaluate(() => (window as unknown as { said: string[] }).said)
  expect(said).toEqual(expect.arrayContaining(['Correct!', expect.stringMatching(/: 0\/\d+$/)]))
  await press(page, /^OK$/)
  await isOn(page, 'playAndLearn')
  expect(errors).toEqual([])
  await device.close()
})

it('chooses by Space, and moves sliders by arrows', async () => {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page)
  await page.evaluate(() => window.game.showModal('fullGameOptions'))
  await page.getByRole('dialog').waitFor()
  const before = await page.evaluate(() => window.game.state)
  await page.getByRole('slider', { name: 'Music' }).focus()
  await page.keyboard.press('Home')
  await page.keyboard.press('ArrowRight')
  await page.getByRole('switch', { name: 'Vocab Sound' }).focus()
  await page.keyboard.press(' ')
  expect(await page.evaluate(() => [window.game.state.soundLevel, window.game.state.muteTts])).toEqual([2, !before.muteTts])
  expect(errors).toEqual([])
  await device.close()
})
