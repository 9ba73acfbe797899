import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Keyboard, StyleSheet, View } from 'react-native'
import { TextField } from '../buttons/TextField'
import { FieldContext, useLift } from './useLift'

function Layer() {
  const [lifted, tellField] = useLift()
  return (
    <View testID="layer" style={lifted}>
      <FieldContext value={tellField}>
        <TextField label="Name" />
        <TextField label="Password" />
      </FieldContext>
    </View>
  )
}
const lift = () => 0 - (StyleSheet.flatten(screen.getByTestId('layer').props.style)?.top ?? 0)

it('lifts the field in which the player writes above the keyboard, and no further than it must', () => {
  jest.useFakeTimers()
  const hear: Record<string, (event?: object) => void> = {}
  jest.spyOn(Keyboard, 'addListener').mockImplementation(((name: string, heard: () => void) => {
    hear[name] = heard
    return { remove: () => {} }
  }) as never)
  const places = [60, 300]
  render(<Layer />)
  // The stand-in of a view measures nothing.
  const measure = (place: number) =>
    jest
      .spyOn(View.prototype as never, 'measureInWindow')
      .mockImplementation(((tell: (...box: number[]) => void) => tell(0, places[place]! - lift(), 200, 40)) as never)
  const write = (label: string, place: number) => {
    measure(place)
    fireEvent(screen.getByLabelText(label), 'focus', {})
    act(() => jest.advanceTimersByTime(1000))
  }
  write('Password', 1)
  expect(lift()).toBe(0)
  act(() => hear.keyboardDidShow!({ endCoordinates: { height: 200, screenY: 190 } }))
  act(() => jest.advanceTimersByTime(1000))
  expect(lift()).toBe(156)
  write('Name', 0)
  expect(lift()).toBe(0)
  write('Password', 1)
  act(() => hear.keyboardDidHide!())
  expect(lift()).toBe(0)
})
