/*
 * Checks what a player sees while something is still missing: the type, the Spanish texts or a
 * phone held the right way. The first two tests catch the requests in a list and leave them
 * unanswered, look at the page meanwhile, then let them through and expect it to change. The third
 * turns the phone by swapping width and height.
 */
import type { Page, Route } from 'playwright-core'
import { openDevice } from './browser'
import { address, isOn, reachGame, reload, settled, store } from './game'
import { startAsNewPlayer } from './newPlayer'

/** Every text with its size. */
const sizes = (page: Page) =>
  page.evaluate(() => {
    // Gives strings such as `Map 14px`, so that a text drawn smaller differs from the same text at
    // its usual size.
    const texts = [...document.querySelectorAll('#root [dir=auto]')] as HTMLElement[]
    return texts.map(text => `${text.textContent} ${getComputedStyle(text).fontSize}`).sort()
  })

it('begins without its type, which nobody answers for, and draws every text anew when it comes', async () => {
  const { device, page } = await openDevice()
  // Spanish needs more room, so that many texts are made smaller.
  await startAsNewPlayer(page, undefined, address, 'English-es')
  await page.evaluate(state => {
    window.game.update({ ...state, xp: 50, grade: 1 })
    window.game.setScreen('mainMenu')
  }, settled)
  await isOn(page, 'mainMenu')
  // The second page starts from what is stored here; without it, its texts could not be compared
  // with these.
  await store(page)
  await reload(page)
  await page.waitForTimeout(2_000)
  const usual = await sizes(page)
  await page.close()

  const late = await device.newPage()
  const waiting: Route[] = []
  // Neither continued nor aborted, the request just hangs, as with a server that doesn't answer.
  await late.route(/woff2/, route => void waiting.push(route))
  // Returns as soon as the page begins to arrive. Waiting for it to load could last as long as the
  // type is held back.
  await late.goto(address, { waitUntil: 'commit' })
  await reachGame(late)
  await isOn(late, 'mainMenu')
  await late.waitForTimeout(2_000)
  // One usual text missing at its size is enough here, whereas the last check wants every one of
  // them back.
  expect(await sizes(late)).not.toEqual(expect.arrayContaining(usual))
  for (const route of waiting) await route.continue()
  await late.waitForTimeout(3_000)
  expect(await sizes(late)).toEqual(expect.arrayContaining(usual))
})

it('speaks English until the Spanish texts come', async () => {
  const { page } = await openDevice({ locale: 'es-ES' })
  const waiting: Route[] = []
  await page.route(/\/spanish-\w+\.js/, route => void waiting.push(route))
  await page.goto(address, { waitUntil: 'commit' })
  await page.getByText('Get Addicted to Learning').waitFor({ timeout: 60_000 })
  for (const route of waiting) await route.continue()
  await page.getByText('Engánchate a aprender').waitFor()
})

it('asks whoever holds a phone upright to turn it, and goes on by itself', async () => {
  const { page } = await openDevice({ hasTouch: true, size: { width: 390, height: 844 } })
  await page.goto(address)
  const request = page.getByText('Turn your phone to play.')
  await request.waitFor()
  await page.setViewportSize({ width: 844, height: 390 })
  await request.waitFor({ state: 'detached' })
  await page.getByText('Get Addicted to Learning').waitFor()
})
