/**
 * Checks when a browser tab may play, with a simulated lock in place of the browser's. Each test
 * calls `browse` before it imports the module, because that looks for `BroadcastChannel` as it
 * loads. The lock is refused until a set time on the clock has passed, and every answer comes late
 * by a given delay.
 */
const later = (delay: number) => new Promise(resolve => setTimeout(resolve, delay))

/** A browser whose lock another tab holds for some time. Every answer takes as long as it says. Gives what the page listens to. */
function browse(heldFor: number, delay: number) {
  const until = Date.now() + heldFor
  const request = async (_name: string, _options: LockOptions, granted: (lock: unknown) => unknown) => {
    await later(delay)
    // Handing back what `granted` returns keeps the request pending for as long as the lock is
    // held, as in a browser.
    return granted(Date.now() >= until ? {} : null)
  }
  Object.defineProperty(globalThis, 'navigator', { value: { locks: { request } }, configurable: true })
  // Node would wait for its messages without end.
  Reflect.deleteProperty(globalThis, 'BroadcastChannel')
  const listeners: Record<string, (event: object) => void> = {}
  const location = { reload: jest.fn() }
  Object.assign(globalThis, { location, addEventListener: (name: string, act: () => void) => Object.assign(listeners, { [name]: act }) })
  return { listeners, location }
}

// With a lock held for 300 ms, an answer after 1 ms and a pause of 50 ms, tries are answered at 1,
// 52, 103 ms and so on; the seventh, at 307 ms, gets it. The second tab gives up after 15 tries.
it.each([
  { tab: 'the only tab', heldFor: 0, delay: 1, plays: true },
  { tab: 'the only tab of a busy browser', heldFor: 0, delay: 5_000, plays: true },
  { tab: 'a page that is loaded anew', heldFor: 300, delay: 1, plays: true },
  { tab: 'a second tab', heldFor: 1e9, delay: 1, plays: false },
])('$tab plays: $plays', async ({ heldFor, delay, plays }) => {
  jest.useFakeTimers()
  browse(heldFor, delay)
  const { soleTab } = await import('./soleTab.web')
  const answer = soleTab.claim(async () => {})
  await jest.advanceTimersByTimeAsync(10_000)
  expect(await answer).toBe(plays)
})

it('plays in a browser that gives no locks', async () => {
  browse(0, 1)
  navigator.locks.request = () => Promise.reject(new Error('SecurityError'))
  const { soleTab } = await import('./soleTab.web')
  expect(await soleTab.claim(async () => {})).toBe(true)
})

it('begins anew when the browser shows the page as it was left, since it holds no lock any more', async () => {
  const { listeners, location } = browse(0, 1)
  const { soleTab } = await import('./soleTab.web')
  // Needs no waiting: `claim` adds its `pageshow` listener before it first awaits anything.
  void soleTab.claim(async () => {})
  listeners.pageshow?.({ persisted: false })
  expect(location.reload).not.toHaveBeenCalled()
  listeners.pageshow?.({ persisted: true })
  expect(location.reload).toHaveBeenCalled()
})
