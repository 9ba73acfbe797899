/*
 * Lets walks written for a Playwright page run on a browser that speaks WebDriver. Each call of
 * the page becomes a command for the driver's `tell`; functions travel as source text and answer
 * through a callback. Pressing a button and `waitForFunction` share one polling loop, which asks
 * again until the answer is truthy or the time is up.
 */
import { setTimeout as pause } from 'node:timers/promises'
import type { Page } from 'playwright-core'
import type { Driver } from './driver'

const PATIENCE = 60_000

type Asked = { name: string | RegExp }

const fail = (what: unknown, cause?: unknown): never => {
  throw new Error(`It never came: ${what}`, { cause })
}

/** The middle of the topmost button of that name, or on which it stands, if it rests and can be pressed there. */
async function findButton({ source, isPattern, isFirst }: { source: string; isPattern: boolean; isFirst: boolean }) {
  // The whole function runs in the browser, so it can use only its argument and what the page
  // offers. A plain name must match entirely: "OK" does not find "OK!".
  const suits = (name = '') => (isPattern ? new RegExp(source).test(name.trim()) : name.trim() === source)
  const isCalled = (button: Element) => {
    const label = button.getAttribute('aria-label')
    // A label outranks the text: if it does not suit, the text is not looked at.
    return label ? suits(label) : [button, ...button.querySelectorAll('*')].some(({ textContent }) => suits(textContent ?? ''))
  }
  const all = [...document.querySelectorAll('button:not([disabled]), [role=button]:not([aria-disabled=true])')]
  const found = all.filter(button => isCalled(button) && button.getClientRects().length > 0)
  const button = isFirst ? found[0] : found.at(-1)
  if (!button) return null
  button.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  const { x, y, width, height } = button.getBoundingClientRect()
  // Two looks 50 ms apart show whether the button still moves. Null is no failure: `until` simply
  // asks again.
  await new Promise(resolve => setTimeout(resolve, 50))
  const next = button.getBoundingClientRect()
  if (next.x !== x || next.y !== y) return null
  const middle = { x: x + width / 2, y: y + height / 2 }
  return button.contains(document.elementFromPoint(middle.x, middle.y)) ? middle : null
}

/** A browser that speaks WebDriver, with as much of Playwright's page as the walks need that are made there. */
export function ledPage({ tell }: Driver): Page {
  async function evaluate(work: unknown, given?: unknown): Promise<unknown> {
    // The driver's callback follows the one given argument, hence `arguments[1]`. Starting from a
    // resolved promise sends even a synchronous throw to `done`, as text.
    const script = `const done = arguments[1]
      Promise.resolve().then(() => (${work})(arguments[0])).then(value => done({ value }), error => done({ error: String(error) }))`
    const { value, error } = (await tell('run', { script, args: [given ?? null] })) as { value?: unknown; error?: string }
    if (error) throw new Error(error)
    return value
  }
  async function until<Result>(ask: () => Promise<Result>, what: unknown, timeout = PATIENCE): Promise<Result> {
    const end = Date.now() + timeout
    for (;;) {
      // A page that is being left answers with an error.
      const answer = await ask().catch((error: unknown) => void (Date.now() > end && fail(what, error)))
      // Falsy answers such as 0 or '' count as "not yet". The deadline is checked only after
      // asking, so even a timeout of 0 gets one try.
      if (answer) return answer
      if (Date.now() > end) fail(what)
      await pause(50)
    }
  }
  async function click(x: number, y: number): Promise<void> {
    const to = { type: 'pointerMove', duration: 0, x: Math.round(x), y: Math.round(y) }
    const steps = [to, ...['pointerDown', 'pointerUp'].map(type => ({ type, button: 0 }))]
    await tell('act', { actions: [{ type: 'pointer', id: 'mouse', parameters: { pointerType: 'mouse' }, actions: steps }] })
  }
  // Nothing is asked of the browser before `click`. Without `first`, the last match in the
  // document is pressed.
  const button = ({ name }: Asked, isFirst = false) => ({
    first: () => button({ name }, true),
    // The other way to ask for a button finds the same ones here.
    or: () => button({ name }),
    filter: () => button({ name }),
    last: () => button({ name }),
    async click({ timeout }: { timeout?: number } = {}) {
      const wanted = { source: typeof name === 'string' ? name : name.source, isPattern: typeof name !== 'string', isFirst }
      const place = (await until(() => evaluate(findButton, wanted), `the button ${name}`, timeout)) as { x: number; y: number }
      await click(place.x, place.y)
    },
  })
  const page = {
    goto: (url: string) => tell('open', { url }),
    reload: () => tell('reload'),
    goBack: () => tell('back'),
    evaluate,
    waitForFunction: (work: unknown, given?: unknown, { timeout }: { timeout?: number } = {}) =>
      until(() => evaluate(work, given), work, timeout),
    mouse: { click },
    waitForTimeout: (ms: number) => pause(ms),
    getByRole: (_role: 'button', asked: Asked = { name: '' }) => button(asked),
    getByText: () => undefined,
  }
  // The cast silences the compiler: a member of `Page` that is absent above shows up only when a
  // walk uses it.
  return page as unknown as Page
}
