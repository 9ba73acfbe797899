import type { Page } from 'playwright-core'
import type { Game } from '../src/game/game'

declare global {
  interface Window {
    game: Game
  }
}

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
