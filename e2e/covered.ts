import type { Page } from 'playwright-core'

/** As often as that it is looked at again: what has just flown in still moves. */
const LOOKS = 12

/** Each control of the topmost window that takes no touch in its middle, or a part of the island, with what lies over it. */
export async function findCovered(page: Page): Promise<string[]> {
  for (let looks = 1; ; looks++) {
    const found = await page.evaluate(look)
    if (!found.length || looks === LOOKS) return found
    await page.waitForTimeout(250)
  }
}

function look(): string[] {
  const pressable = 'button, a[href], input, textarea, [role=button], [role=link], [role=tab], [role=switch], [role=radio], [role=checkbox]'
  const top = [...document.querySelectorAll('[aria-modal=true]')].at(-1) ?? document.body
  const nameOf = (part: Element) => (part.getAttribute('aria-label') || part.textContent || part.outerHTML).trim().slice(0, 80)

  /** What is left of it between the edges of lists and of the page. */
  const seen = (control: Element) => {
    let { left, top, right, bottom } = control.getBoundingClientRect()
    const cut = (edge: Pick<DOMRect, 'left' | 'top' | 'right' | 'bottom'>) => {
      left = Math.max(left, edge.left)
      top = Math.max(top, edge.top)
      right = Math.min(right, edge.right)
      bottom = Math.min(bottom, edge.bottom)
    }
    cut({ left: 0, top: 0, right: innerWidth, bottom: innerHeight })
    for (let part = control.parentElement; part; part = part.parentElement)
      if (getComputedStyle(part).overflow !== 'visible') cut(part.getBoundingClientRect())
    return { left, top, width: right - left, height: bottom - top }
  }
  /** Whatever takes the touches there in its place. */
  const over = (control: Element, shares: readonly number[]) => {
    const { left, top, width, height } = seen(control)
    return shares.flatMap(x =>
      shares.flatMap(y => {
        const on = document.elementFromPoint(left + width * x, top + height * y)
        return !on || control.contains(on) || on.contains(control) ? [] : [on]
      }),
    )
  }
  const isWhole = (control: Element) => {
    const { width, height } = control.getBoundingClientRect()
    // A list can be moved until the rest of it is there.
    return width > 0 && seen(control).width > 0.9 * width && seen(control).height > 0.9 * height
  }
  const controls = [...top.querySelectorAll(pressable)].filter(isWhole)
  const covered = controls.flatMap(control => over(control, [0.35, 0.5, 0.65]).map(on => `${nameOf(control)} lies under ${nameOf(on)}`))
  // Buttons have their corners of the island. Nothing else may keep the hero from going there.
  const cells = Array.from({ length: 60 }, (_, cell) => (cell + 0.5) / 60)
  const island = [...top.querySelectorAll('[data-testid=map]')].flatMap(map => over(map, cells).filter(on => !on.closest(pressable)))
  return [...new Set([...covered, ...island.map(on => `the island lies under ${nameOf(on)}`)])]
}
