import { fireEvent, render, screen } from '@testing-library/react-native'
import { act, createContext, useContext } from 'react'
import { Button } from '../buttons/Button'
import { Label } from '../texts/Label'
import { AlertHost } from './AlertHost'
import { type AlertRecord, alert, alerts, type Place } from './alerts'
import { CustomAlert } from './CustomAlert'
import { PopUp } from './PopUp'

const log: unknown[][] = []
const note =
  (what: string) =>
  (...rest: unknown[]) =>
    void log.push([what, ...rest])
beforeEach(() => {
  jest.useFakeTimers()
  log.length = 0
  for (let left = alerts.first(); left; left = alerts.first()) alerts.close(left.id)
})

it('asks one question after another', () => {
  render(<AlertHost />)
  act(() => {
    alert('Sell?', 'For 35 coins', [{ text: 'No' }, { text: 'Yes', onPress: note('sold') }])
    alert('Saved')
  })
  act(() => alert('Saved'))
  expect(screen.queryByText('Saved')).toBeNull()
  fireEvent.press(screen.getByText('Yes'))
  expect(log).toEqual([['sold']])
  fireEvent.press(screen.getByText('OK'))
  expect(screen.queryByText('Saved')).toBeNull()
})

it('asks within an open modal, and behind it once that has gone', () => {
  const view = (isVisible: boolean) => (
    <>
      <AlertHost />
      <PopUp isVisible={isVisible}>
        <Label>{'Options'}</Label>
      </PopUp>
    </>
  )
  render(view(true))
  act(() => alert('Log out?'))
  expect(screen.getAllByText('Log out?')).toHaveLength(1)
  screen.rerender(view(false))
  expect(screen.queryByText('Log out?')).toBeNull()
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.queryByText('Options')).toBeNull()
  fireEvent.press(screen.getByText('OK'))
  expect(screen.queryByText('Log out?')).toBeNull()
})

it('opens a modal only when every message has been read', () => {
  const view = (isVisible: boolean, showAlert: string) => (
    <>
      <AlertHost />
      <CustomAlert showAlert={showAlert} setCustom={note('clear')} />
      <PopUp isVisible={isVisible}>
        <Label>{'Offers'}</Label>
      </PopUp>
    </>
  )
  render(view(false, 'Welcome'))
  act(() => alert('Saved'))
  screen.rerender(view(true, 'Welcome'))
  screen.rerender(view(true, ''))
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.queryByText('Offers')).toBeNull()
  fireEvent.press(screen.getByText('OK'))
  expect(screen.queryByText('Saved')).toBeNull()
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.getByText('Offers')).toBeTruthy()
  act(() => alert('Sold out'))
  expect(screen.getByText('Offers')).toBeTruthy()
})

it('opens a window beside another one only when that has gone, and within it at once', () => {
  const view = (shown: 'Beast' | 'Items') => (
    <>
      <PopUp isVisible={shown === 'Beast'}>
        <Label>{'Beast'}</Label>
      </PopUp>
      <PopUp isVisible={shown === 'Items'}>
        <Label>{'Items'}</Label>
        <PopUp isVisible>
          <Label>{'Potion'}</Label>
        </PopUp>
      </PopUp>
    </>
  )
  render(view('Beast'))
  screen.rerender(view('Items'))
  expect(screen.queryByText('Items')).toBeNull()
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.queryByText('Beast')).toBeNull()
  expect(screen.getByText('Potion')).toBeTruthy()
})

it.each(['before', 'after'])('never opens two windows side by side, also when both are wanted in the same moment: %s', place => {
  const beside = new Set<Place>()
  let most = 0
  const { show } = alerts
  const spy = jest.spyOn(alerts, 'show').mockImplementation(one => {
    if (!one.within) beside.add(one)
    most = Math.max(most, beside.size)
    const gone = show(one)
    return () => {
      beside.delete(one)
      gone()
    }
  })
  const view = (isVisible: boolean) => (
    <>
      {place === 'before' && <AlertHost />}
      <PopUp isVisible={isVisible}>
        <Label>{'Create Account'}</Label>
      </PopUp>
      {place === 'after' && <AlertHost />}
    </>
  )
  render(view(false))
  act(() => {
    alert('Do this first')
    screen.rerender(view(true))
  })
  act(() => jest.advanceTimersByTime(1000))
  fireEvent.press(screen.getByText('OK'))
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.queryByText('Do this first')).toBeNull()
  expect(screen.getByText('Create Account')).toBeTruthy()
  screen.rerender(view(false))
  act(() => jest.advanceTimersByTime(1000))
  spy.mockRestore()
  expect(most).toBe(1)
  expect(beside.size).toBe(0)
})

const Asked = createContext('')
function Content({ name }: { name: string }) {
  log.push([name, useContext(Asked)])
  return <Label>{name}</Label>
}

it('holds only what is asked for now when it opens again on its way out', () => {
  const view = (name: string, isVisible: boolean) => (
    <Asked value={name}>
      <PopUp isVisible={isVisible}>
        <Content key={name} name={name} />
      </PopUp>
    </Asked>
  )
  render(view('Town', true))
  screen.rerender(view('Town', false))
  screen.rerender(view('Arena', true))
  expect(screen.getByText('Arena')).toBeTruthy()
  expect(log.filter(([name, asked]) => name !== asked)).toEqual([])
})

it('takes no presses on its way out', () => {
  const view = (isVisible: boolean) => (
    <PopUp isVisible={isVisible}>
      <Button text="Buy" onPress={note('bought')} />
    </PopUp>
  )
  render(view(true))
  fireEvent.press(screen.getByText('Buy'))
  screen.rerender(view(false))
  fireEvent.press(screen.getByText('Buy'))
  expect(log).toEqual([['bought']])
})

describe('the message box', () => {
  const show = (showAlert: string | AlertRecord | null, modal = false) =>
    render(<CustomAlert showAlert={showAlert} setCustom={note('clear')} setScreen={note('screen')} modal={modal} />)
  const cleared = ['clear', { showAlert: '', showAlertButton: null }]

  it.each([
    { message: 'Success!', press: 'OK', told: [cleared] },
    { message: { text: 'Locked', go: 'playAndLearn', buttonText: 'JOIN' }, press: 'GO', told: [['screen', 'playAndLearn'], cleared] },
    { message: { text: 'No food', buttonText: 'GO TO STORE', onPress: note('store') }, press: 'GO TO STORE', told: [['store'], cleared] },
    { message: { text: 'No food', buttonText: 'GO TO STORE', onPress: note('store') }, press: 'CLOSE', told: [cleared] },
  ])('$message.text $press', ({ message, press, told }) => {
    show(message)
    fireEvent.press(screen.getByText(press))
    expect(log).toEqual(told)
  })

  it('is hidden without a message, and clears its own field over a modal', () => {
    show('')
    expect(screen.toJSON()).toBeNull()
    show('Sent', true)
    fireEvent.press(screen.getByText('OK'))
    expect(log).toEqual([['clear', 'showModalAlert', '']])
  })
})
