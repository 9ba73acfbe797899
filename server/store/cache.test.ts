/*
 * Plays through the life of a value kept for 60 seconds, with made-up times: served, renewed,
 * cleared away, and kept through a failure.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { keepAWhile, keepRenewed } from './cache'
import type { Store } from './store'

it('serves what is old while it is worked out anew, but not for long', async () => {
  const store = {} as Store
  let found = 0
  let isDown = false
  const ask = (seconds: number) =>
    keepRenewed(store, 'marks', seconds * 1000, async () => (isDown ? Promise.reject(new Error('down')) : ++found), 60)
  // Others are kept beside it, and clear away what is over.
  const tidyAt = (seconds: number) => keepAWhile(store, `other ${seconds}`, seconds * 1000, async () => 0)

  expect([await ask(0), await ask(59)]).toEqual([1, 1])
  // The value of second 0 goes only at 120, so clearing at 61 leaves it there to serve once more.
  await tidyAt(61)
  expect([await ask(61), await ask(62)]).toEqual([1, 2])
  await tidyAt(300)
  expect(await ask(300)).toBe(3)

  isDown = true
  expect([await ask(361), await ask(362)]).toEqual([3, 3])
  // The failed renewal at 361 had already moved the end to 481, so at 600 nothing old is left to
  // serve and the error comes through.
  await expect(ask(600)).rejects.toThrow('down')
  isDown = false
  expect(await ask(601)).toBe(4)
})
