import { act, render, screen } from '@testing-library/react-native'
import { TimeLeft } from './TimeLeft'

const SECOND = 1000
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * SECOND))
const boxes = () => screen.getAllByText(/^\d+$/).map(({ props }) => props.children)
beforeEach(() => void jest.useFakeTimers({ now: 0 }))

it.each([
  { seconds: 3600, shown: ['01', '00', '00'] },
  { seconds: 360_000, shown: ['100', '00', '00'] },
  { seconds: 360_000, withDays: true, shown: ['04', '04', '00', '00'] },
])('$seconds seconds are $shown', ({ seconds, withDays, shown }) => {
  render(<TimeLeft until={seconds * SECOND} withDays={withDays} />)
  expect(boxes()).toEqual(shown)
})

it('takes a new time up, and finishes once, two seconds after zero', () => {
  const onEnd = jest.fn()
  render(<TimeLeft until={40 * SECOND} onEnd={onEnd} />)
  pass(10)
  expect(boxes()).toEqual(['00', '00', '30'])
  screen.rerender(<TimeLeft until={110 * SECOND} onEnd={onEnd} />)
  pass(99)
  expect(boxes()).toEqual(['00', '00', '01'])
  pass(2)
  expect([boxes(), onEnd.mock.calls]).toEqual([['00', '00', '00'], []])
  pass(60)
  expect(onEnd).toHaveBeenCalledTimes(1)
})

it('never finishes once it is gone', () => {
  const onEnd = jest.fn()
  render(<TimeLeft until={SECOND} onEnd={onEnd} />)
  screen.unmount()
  pass(10)
  expect(onEnd).not.toHaveBeenCalled()
})
