/** A browser that hands out a lock after that time. What asks only for a free one is answered at once. */
function browse(isFree: boolean, delay: number): void {
  const request = (_name: string, { signal, ifAvailable }: LockOptions, granted: (lock: unknown) => unknown) =>
    new Promise((resolve, reject) => {
      if (ifAvailable) return resolve(granted(isFree ? {} : null))
      signal?.addEventListener('abort', () => reject(new Error('Given up')))
      if (isFree) setTimeout(() => !signal?.aborted && resolve(granted({})), delay)
    })
  Object.defineProperty(globalThis, 'navigator', { value: { locks: { request } }, configurable: true })
}

it.each([
  { tab: 'the only tab', isFree: true, delay: 0, plays: true },
  { tab: 'the only tab of a busy browser', isFree: true, delay: 5_000, plays: true },
  { tab: 'a second tab', isFree: false, delay: 0, plays: false },
])('$tab plays: $plays', async ({ isFree, delay, plays }) => {
  jest.useFakeTimers()
  browse(isFree, delay)
  // Node would wait for its messages without end.
  Reflect.deleteProperty(globalThis, 'BroadcastChannel')
  const { soleTab } = await import('./soleTab.web')
  const answer = soleTab.claim(async () => {})
  await jest.advanceTimersByTimeAsync(1_000)
  expect(await answer).toBe(plays)
})
