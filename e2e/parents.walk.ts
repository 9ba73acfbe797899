/*
 * One account is used on two devices and in two courses, and the chat that a parent shuts on one
 * has to be shut in all four combinations. begin creates the account on the computer, and logIn
 * then brings it to the phone. switchChat changes the setting, and canChat reports what a child
 * would meet. The helpers share name and home, and home is empty until beforeAll has started the
 * server.
 */
import type { Page } from 'playwright-core'
import { openDevice } from './browser'
import { fill, isOn, isTold, press, reachGame, settled } from './game'
import { startAsNewPlayer } from './newPlayer'
import { ownServer } from './ownServer'

const server = ownServer()
let home = ''
beforeAll(async () => {
  home = await server.start()
})

/**
 * The time in base 36 keeps the name short and differs from run to run.
 */
const name = `Parent${Date.now().toString(36)}`

/** Starts the game anew, until it has heard all that the server has to tell. */
async function comeBack(page: Page): Promise<void> {
  // Listening starts before the page loads, because the game asks for this during its start.
  const told = page.waitForResponse(/get-remote-rewards/)
  await page.goto(home)
  await reachGame(page)
  // waitForResponse is done when the headers are there; finished waits for the whole body.
  await (await told).finished()
  await page.waitForFunction(() => !window.game.state.updatingBackEndData)
}

async function logIn(page: Page): Promise<void> {
  await page.goto(home)
  await reachGame(page)
  await isOn(page, 'startScreen')
  await page.getByText('Log In').last().click()
  await fill(page, { 'Email or username': name, Password: 'secret1' })
  const told = page.waitForResponse(/get-remote-rewards/)
  await press(page, 'Enter')
  await isOn(page, 'mainMenu')
  await (await told).finished()
}

async function begin(page: Page): Promise<void> {
  await startAsNewPlayer(page, name, home)
  await page.evaluate(state => {
    window.game.update({ ...state, class: '', xp: 50 })
    window.game.setScreen('mainMenu')
    window.game.showModal('createAccount')
  }, settled)
  await fill(page, { 'Email:': `${name}@example.org`, 'Password:': 'secret1', 'Re-type Password:': 'secret1' })
  await press(page, 'Create Account')
  await isTold(page, 'Success!')
  // The phone logs in to this account next, so its data must have been uploaded by then.
  await page.waitForFunction(() => window.game.state.lastDataUpload > 0 && !window.game.state.updatingBackEndData)
}

/** Goes on in the other course, or begins it. */
async function changeCourse(page: Page, language: string, isBegun: boolean): Promise<void> {
  await page.waitForFunction(() => !window.game.state.updatingBackEndData)
  await page.evaluate(({ language, isBegun }) => void window.game.startNewLanguage(language, isBegun), { language, isBegun })
  // The language alone isn't enough: the course must also be loaded to 100 before the screen is
  // changed.
  await page.waitForFunction(language => window.game.state.language === language && window.game.state.loadingPercentage === 100, language)
  await page.evaluate(() => window.game.setScreen('mainMenu'))
}

/** A parent logs in, or sets the password, and presses the switch of the chat. */
async function switchChat(page: Page, button: 'Set Password' | 'Login'): Promise<void> {
  await page.evaluate(() => window.game.showModal('fullGameOptions'))
  await fill(page, { Password: 'luz del sol' })
  await press(page, button)
  await isTold(page, 'Success!')
  // The click turns the switch over, whatever it was. The first call therefore shuts the chat and
  // the second opens it.
  await page.getByRole('switch', { name: 'Chat', exact: true }).click()
  await page.evaluate(() => window.game.hideModal())
}

/** What a child finds who opens the chat and waits a moment. */
async function canChat(page: Page): Promise<boolean> {
  await page.evaluate(() => window.game.showModal('chat'))
  await page.waitForTimeout(1500)
  // Read after the wait, because a modal that opens at first may be closed again once the server
  // has answered.
  const isOpen = await page.evaluate(() => window.game.state.isModalVisible && window.game.state.whichModal === 'chat')
  if (isOpen) await page.evaluate(() => window.game.hideModal())
  else if (await page.getByText('You do not have access to this area.').isVisible()) await press(page, 'OK')
  return isOpen
}

it('keeps shut what a parent has shut, on two devices and in two courses, until the password opens it', async () => {
  const [computer, phone] = [(await openDevice()).page, (await openDevice()).page]
  await begin(computer)
  await logIn(phone)
  await changeCourse(phone, 'French', false)
  // The four results are gathered and compared at once, so a failure shows every combination and
  // not just the first that is wrong.
  const seen: Record<string, boolean> = {}
  await switchChat(computer, 'Set Password')
  seen['phone, French'] = await canChat(phone)
  await changeCourse(phone, 'Spanish', true)
  seen['phone, Spanish'] = await canChat(phone)
  await comeBack(computer)
  seen['computer, Spanish'] = await canChat(computer)
  await changeCourse(computer, 'French', true)
  seen['computer, French'] = await canChat(computer)
  expect(seen).toEqual({ 'phone, French': false, 'phone, Spanish': false, 'computer, Spanish': false, 'computer, French': false })

  // The password was set on the computer and now has to work on the phone. The calls in the array
  // below run from left to right, and the computer is asked twice: the first time it is still
  // refused, the second time it is let in.
  await switchChat(phone, 'Login')
  // Whoever is refused hears of it for the next time.
  expect([await canChat(phone), await canChat(computer), await canChat(computer)]).toEqual([true, false, true])
})
