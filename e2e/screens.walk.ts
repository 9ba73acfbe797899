import type { Page } from 'playwright-core'
import { modalKeys, screenKeys } from '../src/rules/screenKeys'
import { openDevice } from './browser'
import { findCovered } from './covered'
import { handed } from './handed'
import { startAsNewPlayer } from './newPlayer'
import { bringRules, findBarriers } from './readable'

/** The windows that all has to fit into, and how much the player has of everything there. */
const devices = [
  { width: 844, height: 390, owned: 3 },
  { width: 667, height: 375, owned: 482_300 },
  { width: 1024, height: 768, owned: 482_300 },
]
type Open<Key> = (page: Page, key: Key) => Promise<unknown>

/**
 * Opens one after the other and gives what went wrong: whatever shows no text, bars a screen reader or lies over a control, and every
 * error on the way.
 */
const visit = async <Key extends string>(keys: readonly Key[], place: string, open: Open<Key>) =>
  (await Promise.all(devices.map(device => visitOn(device, keys, place, open)))).flat()

async function visitOn<Key extends string>(
  { owned, ...size }: (typeof devices)[number],
  keys: readonly Key[],
  place: string,
  open: Open<Key>,
): Promise<string[]> {
  const { device, page, errors } = await openDevice({ size })
  await startAsNewPlayer(page, `Viewer${size.width}x${Date.now() % 1_000_000}`)
  await page.evaluate(owned => {
    // Here the way out of a map lies in the corner of the counters.
    const lastLocation = { mapName: 'yetisRavine', x: 25, y: 2, scrollY: 0 }
    window.game.update({ coins: owned, traps: owned, potions: owned, food: owned, points: owned, character: 'zBlonde', lastLocation })
  }, owned)
  await bringRules(page)
  errors.length = 0
  const wrong: string[] = []
  for (const key of keys) {
    try {
      await open(page, key)
      await page.waitForFunction(place => [...document.querySelectorAll(place)].some(part => part.textContent.trim()), place)
      const barriers = await findBarriers(page)
      // A tip lies over the screen on purpose, and so does a new title.
      await page.evaluate(() => window.game.update({ showWalkthrough: false, showTitleAnimation: undefined }))
      wrong.push(...[...barriers, ...(await findCovered(page))].map(fault => `${key} at ${size.width}: ${fault}`))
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
