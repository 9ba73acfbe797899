import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { Context } from 'react'
import { ScrollView } from 'react-native'
import { soundPlayer } from '../sounds/soundPlayer'
import { Button } from './Button'
import { SpringWrapper } from './SpringWrapper'

const log: string[] = []
const note = (what: string) => () => void log.push(what)
beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 })
  log.length = 0
  for (const name of ['playClick', 'playPoint'] as const) jest.spyOn(soundPlayer, name).mockImplementation(note(name))
})

it('tells a press in its order, and sounds once', () => {
  render(
    <SpringWrapper label="Play" onPress={note('press')} onPressIn={note('in')} onPressOut={note('out')}>
      {null}
    </SpringWrapper>,
  )
  const button = screen.getByRole('button', { name: 'Play' })
  fireEvent(button, 'pressIn')
  fireEvent(button, 'pressOut')
  fireEvent.press(button)
  expect(log).toEqual(['in', 'out', 'playClick', 'press'])

  // A finger that scrolls the list around it.
  log.length = 0
  fireEvent(button, 'pressIn')
  fireEvent(button, 'pressOut')
  expect(log).toEqual(['in', 'out'])

  // A quick touch: the toolkit reports the release after the press.
  log.length = 0
  fireEvent(button, 'pressIn')
  fireEvent.press(button)
  fireEvent(button, 'pressOut')
  expect(log).toEqual(['in', 'out', 'playClick', 'press'])
})

it.each([
  { where: 'on a screen', list: null, told: ['in', 'out'] },
  { where: 'in a list', list: { horizontal: false }, told: [] },
])('a finger that soon scrolls moves a button $where: $told', ({ list, told }) => {
  const { Context: InList } = ScrollView as unknown as { Context: Context<unknown> }
  render(
    <InList value={list}>
      <SpringWrapper label="Play" onPressIn={note('in')} onPressOut={note('out')}>
        {null}
      </SpringWrapper>
    </InList>,
  )
  const touch = { persist() {}, nativeEvent: { pageX: 0, pageY: 0 }, currentTarget: 1 }
  fireEvent(screen.getByRole('button'), 'responderGrant', touch)
  act(() => void jest.advanceTimersByTime(50))
  fireEvent(screen.getByRole('button'), 'responderTerminate', touch)
  act(() => void jest.advanceTimersByTime(500))
  expect(log).toEqual(told)
})

it('reports a double press at the second touch within 400 ms', () => {
  render(
    <SpringWrapper label="Play" onDoublePress={note('double')}>
      {null}
    </SpringWrapper>,
  )
  const button = screen.getByRole('button')
  for (const pause of [300, 300, 400]) {
    fireEvent(button, 'pressIn')
    jest.advanceTimersByTime(pause)
  }
  fireEvent(button, 'pressIn')
  expect(log).toEqual(['double', 'double'])
})

it.each([
  { name: 'none', props: { sound: 'none' }, heard: [] },
  { name: 'playPoint', props: { sound: 'playPoint' }, heard: ['playPoint'] },
  { name: 'a name that no sound has', props: { sound: 'constructor' }, heard: ['playClick'] },
  { name: 'disabled', props: { disabled: true }, heard: [] },
])('sounds when pressed: $name', ({ props, heard }) => {
  render(
    <SpringWrapper label="Play" {...props}>
      {null}
    </SpringWrapper>,
  )
  fireEvent.press(screen.getByRole('button'))
  expect(log).toEqual(heard)
})

describe('a button', () => {
  const press = (props: Partial<Parameters<typeof Button>[0]>) => {
    render(<Button onPress={note('press')} {...props} />)
    fireEvent.press(screen.getByRole('button'))
  }

  it('can be reached by its text, and adds its own sound', () => {
    render(<Button onPress={note('press')} text="Ready?" sound="point" />)
    fireEvent.press(screen.getByText('Ready?'))
    expect(log).toEqual(['playClick', 'press', 'playPoint'])
  })

  it.each([
    { what: 'text "Loading"', props: { text: 'Loading' }, pressed: false },
    { what: 'customText "Loading"', props: { customText: 'Loading' }, pressed: true },
    { what: 'locked', props: { text: 'Grade 5', locked: true }, pressed: true },
    { what: 'disabled', props: { text: 'OK', disabled: true }, pressed: false },
  ])('with $what takes presses: $pressed', ({ what, props, pressed }) => {
    press(props)
    expect(log.includes('press')).toBe(pressed)
    expect(screen.queryByRole('button', { name: 'Loading', busy: true }) !== null).toBe(what.includes('Loading'))
  })
})
