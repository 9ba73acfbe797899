import { act, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { soundPlayer } from '../sounds/soundPlayer'
import { RefillingBar } from './RefillingBar'

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))
const fill = () => Math.round(Number.parseFloat(String(StyleSheet.flatten(screen.getByTestId('fill').props.style).width)))
const playLevelUp = jest.spyOn(soundPlayer, 'playLevelUp').mockImplementation(() => {})
beforeEach(() => {
  jest.useFakeTimers({ now: 0 })
  playLevelUp.mockClear()
})

it('fills silently at first, then sounds and empties when it becomes full', () => {
  render(<RefillingBar current={100} total={200} />)
  pass(1000)
  expect(fill()).toBe(50)
  screen.rerender(<RefillingBar current={199} total={200} />)
  pass(950)
  expect(fill()).toBe(100)
  expect(playLevelUp).not.toHaveBeenCalled()
  pass(150)
  expect(playLevelUp).toHaveBeenCalledTimes(1)
  expect(fill()).toBe(0)
  expect(screen.getByText('199/200')).toBeTruthy()
})

it('stands full when it begins full, also without a whole', () => {
  render(<RefillingBar current={3} total={0} />)
  pass(2000)
  expect(fill()).toBe(100)
  expect(playLevelUp).not.toHaveBeenCalled()
  screen.rerender(<RefillingBar current={1} total={4} />)
  pass(150)
  expect(fill()).toBe(25)
})

it('sweeps once for each level gained, and not for a lost one', () => {
  render(<RefillingBar current={10} total={100} index={2} />)
  pass(1000)
  screen.rerender(<RefillingBar current={30} total={100} index={4} />)
  pass(890)
  expect(fill()).toBeGreaterThan(90)
  pass(500)
  expect(fill()).toBeLessThan(70)
  pass(400)
  expect(fill()).toBeGreaterThan(90)
  pass(1100)
  expect(fill()).toBe(30)
  screen.rerender(<RefillingBar current={20} total={100} index={0} />)
  pass(1000)
  expect(fill()).toBe(20)
})
