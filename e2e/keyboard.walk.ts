import type { Page } from 'playwright-core'
import { organizeReply } from '../src/screens/letters/letterRules'
import { answerAll, plain } from './answering'
import { openDevice } from './browser'
import { isOn, settled } from './game'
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

/** What a screen reader is told, beside what has the focus, each with its language. */
const listen = (page: Page) =>
  page.evaluate(() => {
    const said: string[] = []
    Object.assign(window, { said })
    const languageOf = (node: Node) => (node as Element).closest('[lang]')?.getAttribute('lang')
    const note = (node: Node) => node.parentElement?.ariaLive && said.push(`${languageOf(node)}: ${node.textContent}`)
    new MutationObserver(changes => {
      for (const { addedNodes } of changes) addedNodes.forEach(note)
    }).observe(document.body, { childList: true, subtree: true })
  })

const heard = (page: Page) => page.evaluate(() => (window as unknown as { said: string[] }).said)

const isSaid = (page: Page, text: string) =>
  page.waitForFunction(text => (window as unknown as { said: string[] }).said.includes(text), text)

const isLedTo = (page: Page, name: RegExp) =>
  page.waitForFunction(name => {
    const { activeElement: element } = document
    // A window is called by its title, if it has one.
    const title = document.getElementById(element?.getAttribute('aria-labelledby') ?? '')
    return new RegExp(name).test(title?.textContent ?? element?.getAttribute('aria-label') ?? element?.textContent ?? '')
  }, name.source)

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

  // A pair takes two presses.
  const ways: number[] = []
  const pressAnswer = async (page: Page, name: string) => {
    ways.push(await goTo(page, name, MOST_IN_QUESTION))
    await page.keyboard.press('Enter')
  }
  const answers = await answerAll(page, undefined, pressAnswer)
  expect(answers).toBeGreaterThan(2)
  // The focus stays with the questions: it needn't come there anew for each.
  expect(ways.reduce((sum, way) => sum + way, 0) / ways.length).toBeLessThan(8)
  await page.getByRole('dialog', { name: 'You won!' }).waitFor()
  expect(await heard(page)).toEqual(
    expect.arrayContaining([expect.stringMatching(/^en: .* attacked you!$/), 'en: Correct!', expect.stringMatching(/: 0\/\d+$/)]),
  )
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

it('says what others see, in its language, and never loses the place', async () => {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page)
  await listen(page)
  await page.keyboard.press('Tab')

  // The first beast.
  await page.evaluate(() => window.game.setScreen('story'))
  await isLedTo(page, /^LYSSOh! You're not from here/)
  await press(page, /Infant Tiger$/)
  await isLedTo(page, /^LYSSGreat choice!/)
  await press(page, /^OK!$/)
  await isOn(page, 'mainMenu')

  // A chest.
  await page.evaluate(told => {
    window.game.update(told)
    window.game.showModal('chest')
  }, settled)
  const prize = page.getByRole('dialog', { name: 'Treasure Chest' }).getByText(/^\d+ (Coins|Food|Points?|Potions?|Traps?)$|Collar/)
  await isSaid(page, `en: ${await prize.first().textContent()}`)
  await press(page, /^Close$/)

  // A conversation in town.
  await page.evaluate(() => window.game.setScreen('town'))
  await isLedTo(page, /^Town$/)
  for (const name of [/^Lyss$/, /^Start!$/]) await press(page, name)
  await isLedTo(page, /^Write in Spanish: "Hello!"/)
  await isSaid(page, 'es: ¡Hola! Soy Lyss.')
  await page.keyboard.type('Adiós')
  await press(page, /^Submit$/)
  await isSaid(page, 'en: The correct answer was:')
  await isSaid(page, 'es: ¡Hola!')
  await isLedTo(page, /Lyss/)

  expect(errors).toEqual([])
  await device.close()
})

it('unfolds the replies to a letter, and answers it', async () => {
  const names = ['Ann', 'Bob'].map(name => `${name}${Date.now() % 1_000_000}`)
  const [ann, bob] = await Promise.all(
    names.map(async name => {
      const { page } = await openDevice()
      await startAsNewPlayer(page, name)
      await page.evaluate(calm => window.game.update(calm), settled)
      return page
    }),
  )
  await ann!.evaluate(messageUser => window.game.showModal('messages', { messageUser }), names[1])
  await ann!.getByRole('textbox', { name: 'Message' }).fill(`Well, thanks!${organizeReply('How are you?', names[1]!)}`)
  await press(ann!, /^Send Message$/)
  await ann!.getByText('Message sent!').waitFor()

  await bob!.evaluate(async () => {
    await window.game.setPrivateMessages()
    window.game.showModal('messages')
  })
  await press(bob!, /^VIEW ALL REPLIES$/)
  await bob!.getByText(/How are you\?$/).waitFor()
  await press(bob!, /^Reply$/)
  await bob!.getByRole('textbox', { name: 'Message' }).waitFor()
})
