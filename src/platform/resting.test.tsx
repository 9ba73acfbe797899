/*
 * Checks when moving things are told to rest, by idle time and by windows in front of them. Each
 * `Moves` draws nothing and only writes what `followRest` tells it into `resting` under its name,
 * so a name is missing there until its state first changes.
 */
import { act, render } from '@testing-library/react-native'
import { useEffect } from 'react'
import { presence } from './presence'
import { followRest, InWindow, usePlace } from './resting'

const SECOND = 1_000
let resting: Record<string, boolean>

function Moves({ name, isTireless = false }: { name: string; isTireless?: boolean }) {
  const place = usePlace()
  useEffect(() => followRest(place, isTireless, rests => Object.assign(resting, { [name]: rests })), [place, name, isTireless])
  return null
}

// The fake clock has to come first: `note` stamps the current time, and idling is then measured on
// that same clock.
beforeEach(() => {
  jest.useFakeTimers()
  presence.note()
  resting = {}
})

it('rests half a minute after the last touch, and goes on with the next one', async () => {
  await render(
    <>
      <Moves name="beast" />
      <Moves name="loading" isTireless />
    </>,
  )
  jest.advanceTimersByTime(20 * SECOND)
  presence.note()
  // The timer set at the start fires after 30 s, finds only 10 s of idling and waits 20 s more, so
  // at 49 s nothing rests yet.
  jest.advanceTimersByTime(29 * SECOND)
  expect(resting).toEqual({})
  jest.advanceTimersByTime(SECOND)
  expect(resting).toEqual({ beast: true })
  presence.note()
  expect(resting).toEqual({ beast: false })
  jest.advanceTimersByTime(30 * SECOND)
  expect(resting).toEqual({ beast: true })
})

it('rests behind a window at once, until that closes', async () => {
  const windows = (...open: string[]) => (
    <>
      <Moves name="screen" />
      {['one', 'two'].map(name => (
        <InWindow key={name} isOpen={open.includes(name)}>
          <Moves name={name} />
        </InWindow>
      ))}
    </>
  )
  const { rerender } = await render(windows())
  for (const { open, rest } of [
    { open: ['one'], rest: { screen: true, one: false, two: true } },
    { open: ['one', 'two'], rest: { screen: true, one: true, two: false } },
    { open: ['two'], rest: { screen: true, one: true, two: false } },
    { open: [], rest: { screen: false, one: false, two: false } },
  ]) {
    await act(() => rerender(windows(...open)))
    // Whoever starts out moving isn't told so: when `one` opens, its follower has heard nothing,
    // hence the `false` filled in.
    expect({ open, rest: { one: false, ...resting } }).toEqual({ open, rest })
  }
})
