import type { Page } from 'playwright-core'
import { modalKeys, screenKeys } from '../src/rules/screenKeys'
import { openDevice } from './browser'
import { handed } from './handed'
import { startAsNewPlayer } from './newPlayer'
import { bringRules, findBarriers } from './readable'

/** Opens one after the other and gives what went wrong: whatever shows no text or bars a screen reader, and every error on the way. */
async function visit<Key extends string>(keys: readonly Key[], place: string, open: (page: Page, key: Key) => Promise<unknown>) {
  const { device, page, errors } = await openDevice()
  await startAsNewPlayer(page)
  await bringRules(page)
  errors.length = 0
  const wrong: string[] = []
  for (const key of keys) {
    try {
      await open(page, key)
      await page.waitForFunction(place => [...document.querySelectorAll(place)].some(part => part.textContent.trim()), place)
      wrong.push(...(await findBarriers(page)).map(barrier => `${key}: ${barrier}`))
    } catch {
      wrong.push(`${key} shows nothing`)
    }
    wrong.push(...errors.splice(0).map(error => `${key}: ${error}`))
  }
  await device.close()
  return wrong
}

it('opens every screen without an error', async () => {
  // The arena's battles need an opponent whom the server knows.
  const apart = ['blankScreen', 'arenaBattleAttack', 'arenaBattleDefend']
  const keys = screenKeys.filter(key => !apart.includes(key))
  const wrong = await visit(keys, '[data-testid=screen], [aria-modal=true]', async (page, key) => {
    await page.evaluate(key => window.game.setScreen(key), key)
    // A story fades in: whatever is opened meanwhile would be replaced by it.
    await page.waitForFunction(() => !window.game.state.doNotNavigate)
  })
  expect(wrong).toEqual([])
})

it('opens every modal without an error, and closes it', async () => {
  // One leads out of the game, the other is handed what can't be written here.
  const apart = ['shareToFacebook', 'shareMatch']
  const keys = modalKeys.filter(key => !apart.includes(key))
  const wrong = await visit(keys, '[aria-modal=true]', async (page, key) => {
    const answer = page.getByText('OK', { exact: true }).last()
    // A message may leave by itself.
    while (await answer.isVisible()) await answer.click({ timeout: 1_000 }).catch(() => {})
    await page.evaluate(() => {
      window.game.hideModal()
      // Nothing opens by itself here.
      if (window.game.state.gameScreen !== 'banned') window.game.setScreen('banned')
    })
    await page.waitForFunction(() => !document.querySelector('[aria-modal=true]'))
    await page.evaluate(to => window.game.showModal(to.key, to.props), { key, props: handed[key] })
  })
  expect(wrong).toEqual([])
})
