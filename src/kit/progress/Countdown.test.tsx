import { act, render, screen } from '@testing-library/react-native'
import { Countdown } from './Countdown'

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000))
beforeEach(() => void jest.useFakeTimers({ now: 0 }))

it.each([
  { seconds: 3600, boxes: ['01', '00', '00'] },
  { seconds: 360_000, boxes: ['100', '00', '00'] },
])('$seconds seconds are $boxes', ({ seconds, boxes }) => {
  render(<Countdown seconds={seconds} isCustom />)
  expect(screen.getAllByText(/^\d+$/).map(({ props }) => props.children)).toEqual(boxes)
})

it('takes a new time up, and finishes once, two seconds after zero', () => {
  const onFinish = jest.fn()
  render(<Countdown seconds={40} onFinish={onFinish} />)
  pass(10)
  expect(screen.getByText('30s')).toBeTruthy()
  screen.rerender(<Countdown seconds={100} onFinish={onFinish} />)
  pass(99)
  expect(screen.getByText('1s')).toBeTruthy()
  pass(2)
  expect(screen.toJSON()).toBeNull()
  expect(onFinish).not.toHaveBeenCalled()
  pass(60)
  expect(onFinish).toHaveBeenCalledTimes(1)
})

it('never finishes once it is gone', () => {
  const onFinish = jest.fn()
  render(<Countdown seconds={1} onFinish={onFinish} />)
  screen.unmount()
  pass(10)
  expect(onFinish).not.toHaveBeenCalled()
})
