import type { Page } from 'playwright-core'

/** One that goes unheard may come too early; so many don't. */
const MOST_TAPS = 12

/** Taps a cell of the map, wherever the camera shows it, until the hero is there. A map that still moves takes no tap. */
export async function walkTo(page: Page, x: number, y: number): Promise<void> {
  const isThere = ({ x, y }: { x: number; y: number }) => window.game.state.lastLocation.x === x && window.game.state.lastLocation.y === y
  for (let taps = 0; !(await page.evaluate(isThere, { x, y })); taps++) {
    if (taps === MOST_TAPS) throw new Error(`The hero never came to column ${x}, row ${y}`)
    const map = await page.evaluate(() => {
      const { x = 0, y = 0, width = 0 } = document.querySelector('[data-testid=map]')?.getBoundingClientRect() ?? {}
      return { x, y, width }
    })
    const cell = map.width / 30
    await page.mouse.click(map.x + (x + 0.5) * cell, map.y + (y + 0.5) * cell)
    await page.waitForFunction(isThere, { x, y }, { timeout: 5_000 }).catch(() => {})
  }
}
