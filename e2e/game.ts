import type { Locator, Page } from 'playwright-core'
import type { Game } from '../src/game/game'
import type { State } from '../src/state/state'

declare global {
  interface Window {
    game: Game
  }
}

export const address = process.env.GAME_ADDRESS ?? 'http://localhost:4000/'

type Fiber = { child: Fiber | null; sibling: Fiber | null; memoizedProps?: { value?: unknown } }

/** Makes the running game reachable as `window.game`. The page doesn't offer it, but React knows where it is. */
export async function reachGame(page: Page): Promise<void> {
  await page.waitForFunction(() => {
    const root = document.getElementById('root')
    const key = root && Object.keys(root).find(name => name.startsWith('__reactContainer$'))
    const waiting: (Fiber | null)[] = key ? [Reflect.get(root, key) as Fiber] : []
    while (waiting.length) {
      const fiber = waiting.pop()
      if (!fiber) continue
      const value = fiber.memoizedProps?.value
      if (value && typeof value === 'object' && 'setScreen' in value) {
        window.game = value as Game
        return true
      }
      waiting.push(fiber.sibling, fiber.child)
    }
    return false
  })
}

/** A player with all ways open and nothing that is due: whatever opens by itself would stand in the way. */
export const settled: Partial<State> = {
  tutorialFirst: 999,
  tutorialArena: 999,
  showHelp: {},
  showWalkthrough: false,
  completedFirstInviteFriend: true,
  class: 'Walkers',
  isModalVisible: false,
}

/** The button of that name, or on which it stands among other texts; of several the one that lies on top. */
export const buttonOf = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: true })
    .or(page.getByRole('button').filter({ has: page.getByText(name, { exact: true }) }))
    .last()

export const press = (page: Page, name: string | RegExp) => buttonOf(page, name).click()

export const isOn = (page: Page, screen: string) => page.waitForFunction(screen => window.game.state.gameScreen === screen, screen)

/** Stores the game as it stands. Its promise isn't awaited from here: now and then the browser forgets one that only a test waits for. */
export async function store(page: Page): Promise<void> {
  await page.evaluate(() => void window.game.saveAtOnce().then(() => Reflect.set(window, 'done', true)))
  await page.waitForFunction(() => 'done' in window)
}

/** Loads the page anew, as a player who comes back. */
export async function reload(page: Page): Promise<void> {
  await page.reload()
  await reachGame(page)
  await isOn(page, 'mainMenu')
}

export async function fill(page: Page, fields: Record<string, string>): Promise<void> {
  for (const [name, text] of Object.entries(fields)) await page.getByLabel(name, { exact: true }).fill(text)
}

/** Reads a message and puts it away. */
export async function isTold(page: Page, text: string | RegExp): Promise<void> {
  await page.getByText(text).last().waitFor()
  await page.getByText('OK', { exact: true }).last().click()
  await page.getByText(text).last().waitFor({ state: 'detached' })
}

/** What the game has stored on the device: its keys, and the saved game itself. */
export const stored = (page: Page) =>
  page.evaluate(async () => {
    const answer = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result)
        request.onerror = reject
      })
    const texts = (await answer(indexedDB.open('keyval-store'))).transaction('keyval').objectStore('keyval')
    const [keys, game] = await Promise.all([answer(texts.getAllKeys()), answer(texts.get('GAME'))])
    return { keys: keys.map(String), game: JSON.parse(game ? await new Response(game).text() : '{}') as Partial<State> }
  })

/** Opens a screen again and again, as somebody who waits for news, until this is there. Tables may be some seconds old. */
export async function lookAgain(page: Page, screen: 'rankings' | 'exams', sight: Locator): Promise<void> {
  while (!(await sight.isVisible())) {
    for (const next of ['battleOnline', screen] as const) {
      await page.evaluate(next => window.game.setScreen(next), next)
      await isOn(page, next)
    }
    await sight.waitFor({ timeout: 3_000 }).catch(() => {})
  }
}
