import { fireEvent, render, screen } from '@testing-library/react-native'
import { act } from 'react'
import { Button } from '../buttons/Button'
import { Label } from '../texts/Label'
import { AlertHost } from './AlertHost'
import { type AlertRecord, alert } from './alerts'
import { CustomAlert } from './CustomAlert'
import { PopUp } from './PopUp'

const log: unknown[] = []
const note =
  (what: string) =>
  (...rest: unknown[]) =>
    void log.push([what, ...rest])
beforeEach(() => {
  jest.useFakeTimers()
  log.length = 0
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
  fireEvent.press(screen.getAllByText('OK')[0]!)
  expect(screen.queryByText('Saved')).toBeNull()
  expect(screen.queryByText('Offers')).toBeNull()
  screen.rerender(view(true, ''))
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
