import { modalKeys, screenKeys } from '../src/app/screenKeys'
import { openDevice } from './browser'
import { startAsNewPlayer } from './newPlayer'

/** These show nothing without what their opener hands over. */
const emptyAlone = ['clanWarMemberSettings', 'viewBossesClan']

it('opens every screen and every modal, and closes them without an error', async () => {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page)
  errors.length = 0
  const wrong: string[] = []
  const note = (key: string, complaint?: string) => {
    if (complaint) wrong.push(`${key} ${complaint}`)
    wrong.push(...errors.splice(0).map(error => `${key}: ${error}`))
  }
  const hasText = (selector: string) =>
    page
      .waitForFunction(selector => [...document.querySelectorAll<HTMLElement>(selector)].some(part => part.textContent.trim()), selector, {
        timeout: 3_000,
      })
      .then(
        () => true,
        () => false,
      )

  for (const key of screenKeys) {
    if (key === 'blankScreen') continue
    await page.evaluate(key => window.game.setScreen(key), key)
    note(key, (await hasText('#root')) ? undefined : 'shows no text')
  }
  await page.evaluate(() => window.game.setScreen('mainMenu'))
  for (const key of modalKeys) {
    await page.evaluate(key => window.game.showModal(key), key)
    if (!emptyAlone.includes(key)) note(key, (await hasText('[aria-modal=true]')) ? undefined : 'shows no text')
    await page.evaluate(() => window.game.hideModal())
    await page.waitForFunction(() => !document.querySelector('[aria-modal=true]')).catch(() => note(key, 'stays open'))
  }
  expect(wrong).toEqual([])
  await device.close()
})
