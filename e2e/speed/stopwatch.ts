import type { BrowserContext, Locator, Page } from 'playwright-core'

declare global {
  interface Window {
    /** When the finger left the page. */
    released: number
    /** The time at which the text of a screen or modal has been painted; without a key that of the first screen. */
    painted: (key?: string) => Promise<number>
    /** Counts frames until the given function is called, which tells how many there were in a second. */
    countFrames: () => () => number
    /** What `countFrames` has given, kept for later. */
    endCount: () => number
    /** How long each touch on a question's answers waited for its frame. */
    answers: number[]
  }
}

/** Runs in the page, before everything else. */
function install(): void {
  // The loader of this file gives functions their names by a helper that pages don't know.
  Reflect.set(globalThis, '__name', (named: unknown) => named)
  addEventListener('pointerup', ({ timeStamp }) => Object.assign(window, { released: timeStamp }), true)

  window.painted = key =>
    new Promise(done => {
      const look = () => {
        const { isModalVisible, whichModal, gameScreen } = key ? window.game.state : {}
        const place = isModalVisible ? '[aria-modal=true]' : '[data-testid=screen]'
        const isThere = key === (isModalVisible ? whichModal : gameScreen) && document.querySelector(place)?.textContent
        // What was drawn for this frame is painted before the next task.
        if (isThere) setTimeout(() => done(performance.now()))
        else requestAnimationFrame(look)
      }
      requestAnimationFrame(look)
    })

  window.countFrames = () => {
    const begin = performance.now()
    let frames = 0
    const count = () => {
      frames++
      next = requestAnimationFrame(count)
    }
    let next = requestAnimationFrame(count)
    return () => {
      cancelAnimationFrame(next)
      return (frames * 1_000) / (performance.now() - begin)
    }
  }

  window.answers = []
  const watch = new PerformanceObserver(list => {
    for (const { name, target, duration } of list.getEntries() as PerformanceEventTiming[])
      if (name === 'pointerup' && target instanceof Element && target.closest('[data-testid=question]')) window.answers.push(duration)
  })
  watch.observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit)
}

export const carryStopwatch = (device: BrowserContext): Promise<unknown> => device.addInitScript(install)

/** Lets the page run as on a processor that is so many times slower. */
export async function slowDown(page: Page, times: number): Promise<void> {
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setCPUThrottlingRate', { rate: times })
}

/** The browser tells of it some time after it was painted. */
const firstPicture = () =>
  new Promise<number>(done => {
    const watch = new PerformanceObserver(list => {
      for (const { startTime } of list.getEntriesByName('first-contentful-paint')) done(startTime)
    })
    watch.observe({ type: 'paint', buffered: true })
  })

/** Opens the page: when was there something to see, and when the first screen? */
export async function timeStart(device: BrowserContext, address: string, slowed: number): Promise<{ picture: number; screen: number }> {
  const page = await device.newPage()
  await slowDown(page, slowed)
  await page.goto(address, { waitUntil: 'commit' })
  const screen = await page.evaluate(() => window.painted())
  const picture = await page.evaluate(firstPicture)
  await page.close()
  return { picture, screen }
}

/** A finger stays on the glass for so long. What its coming causes is done by then. */
const DWELL = 80

/** From the finger's leaving a button until what it opens is seen. */
export async function timeTouch(page: Page, button: Locator, opens: string): Promise<number> {
  const seen = page.evaluate(async opens => (await window.painted(opens)) - window.released, opens)
  await button.click({ delay: DWELL })
  return seen
}

const LOOK = 2_000

/** Frames in a second, of a screen as it is or while the longest list of its modal scrolls. */
export const countFrames = (page: Page, scrolls = false): Promise<number> =>
  page.evaluate(
    async ({ time, scrolls }) => {
      const hidden = ({ scrollHeight, clientHeight }: Element) => scrollHeight - clientHeight
      const lists = scrolls ? [...document.querySelectorAll('[aria-modal=true] *')].sort((a, b) => hidden(b) - hidden(a)) : []
      const stop = window.countFrames()
      const begin = performance.now()
      for (let now = begin; now < begin + time; now = await new Promise(requestAnimationFrame)) {
        // The toolkit has given its lists a `scrollTo` of another kind.
        if (lists[0]) lists[0].scrollTop = now - begin
      }
      return stop()
    },
    { time: LOOK, scrolls },
  )
