/*
 * Two browsers, one of them set up as iOS, meet in a room, exchange a chat message and run a race
 * to the end. The host has to create the room before the guest can find it by its number, and the
 * greeting shows that both are connected before the race begins.
 */
import type { Page } from 'playwright-core'
import { answerAll } from './answering'
import { openDevice } from './browser'
import { startAsNewPlayer } from './newPlayer'

/**
 * Four digits in every case: the remainder runs from 0 to 8999, so the room lies between 1000 and
 * 9999.
 */
const room = String(1000 + (Date.now() % 9000))

async function openRaces(system?: 'ios') {
  const { device, page, errors } = await openDevice({ system })
  await startAsNewPlayer(page, `Racer${Math.floor(Math.random() * 1e9)}`)
  await page.waitForFunction(() => window.game.state.gameScreen === 'overview')
  await page.evaluate(() => window.game.setScreen('verbathlon', { previousScreen: 'battleOnline' }))
  return { device, page, errors }
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Handed to answerAll as its condition; it turns false once the page shows a text such as "You
 * finished 1".
 */
const isRacing = async (page: Page) => !(await page.getByText(/^You finished \d/).isVisible())

it('lets two browsers race in one room', async () => {
  const host = await openRaces()
  const guest = await openRaces('ios')
  await host.page.getByRole('tab', { name: 'Create Room' }).click()
  await host.page.getByRole('radio', { name: 'Verbs' }).click()
  await host.page.getByRole('textbox', { name: 'Room Number' }).fill(room)
  await button(host.page, 'CREATE').click()

  await guest.page.getByRole('tab', { name: 'Join Room' }).click()
  await button(guest.page, `Room ${room}`).click()
  await guest.page.getByRole('textbox', { name: 'Your message' }).fill('¡Hola!')
  await button(guest.page, 'Send').click()
  await host.page.getByText('¡Hola!').waitFor()

  // It beats without end, so it never stands still.
  await button(host.page, 'Begin').click({ force: true })
  // Both answer at the same time, as the race runs for both at once.
  await Promise.all([host, guest].map(({ page }) => answerAll(page, isRacing)))
  for (const { device, errors } of [host, guest]) {
    expect(errors).toEqual([])
    await device.close()
  }
})
