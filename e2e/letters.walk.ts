/*
 * Ann mentions Bob in the chat, Bob gets to her mention and clicks it, and then Ann sends him a
 * private message with 250 coins that he collects. Buttons and text fields are used for what the
 * walk is about, while window.game opens the modals and sets the balances. Each step waits for its
 * text on the page before the other player goes on.
 */
import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { startAsNewPlayer } from './newPlayer'

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click({ force: true })
const write = (page: Page, field: string, text: string) => page.getByRole('textbox', { name: field }).fill(text)

async function open(name: string): Promise<Page> {
  const { page } = await openDevice()
  await startAsNewPlayer(page, name)
  await page.evaluate(() => {
    // Both start from 1,000, which the sums below rest on: 1,000 - 250 = 750 for Ann, 1,000 + 250
    // = 1,250 for Bob.
    window.game.update({ coins: 1_000, showHelp: {} })
    window.game.setScreen('mainMenu')
  })
  return page
}

it('lets two players talk, and one collect what the other has sent', async () => {
  const time = Date.now() % 1_000_000
  const [ann, bob] = [await open(`Ann${time}`), await open(`Bob${time}`)]
  await ann.evaluate(() => window.game.showModal('chat'))
  await write(ann, 'Message', `Hola @Bob${time}`)
  await press(ann, 'Send')
  await ann.getByText(`@Bob${time}`).waitFor()
  await bob.evaluate(() => window.game.showModal('chat'))
  // Whoever is mentioned is one press away.
  await bob.getByText(`@Bob${time}`).click()
  await bob.waitForFunction(name => Reflect.get(window.game.state.modalProps || {}, 'username') === name, `Bob${time}`)

  await ann.evaluate(messageUser => window.game.showModal('messages', { messageUser }), `Bob${time}`)
  await write(ann, 'Message', 'For your tiger')
  await write(ann, 'Coins', '250')
  await press(ann, 'Send Message')
  await ann.getByText('Message sent!').waitFor()
  expect(await ann.evaluate(() => window.game.state.coins)).toBe(750)

  await bob.evaluate(() => window.game.setPrivateMessages())
  await bob.evaluate(() => window.game.showModal('messages'))
  await press(bob, 'Collect')
  await bob.getByText('REWARD COLLECTED').waitFor()
  expect(await bob.evaluate(() => window.game.state.coins)).toBe(1_250)
})
