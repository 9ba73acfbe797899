import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Dimensions, StyleSheet } from 'react-native'
import { createLayout } from '../layout'
import { Label } from './Label'

it.each([
  { drawn: ['amigo por ', 'correspondencia'], smaller: false },
  { drawn: ['amigo por ', 'corresponde', 'ncia'], smaller: true },
  { drawn: ['ещё ', 'достопримеча', 'тельность'], smaller: true },
  // Thai breaks between words without blanks.
  { drawn: ['ยินดี', 'ที่ได้', 'รู้จัก'], smaller: false },
])('shrinks a text of which a word is cut in two, even if it has enough lines: $drawn', ({ drawn, smaller }) => {
  const text = drawn.join('')
  render(
    <Label verbatim size={10} lines={3}>
      {text}
    </Label>,
  )
  const sizeNow = () => StyleSheet.flatten(screen.getByText(text).props.style).fontSize
  const before = sizeNow()
  fireEvent(screen.getByText(text), 'textLayout', { nativeEvent: { lines: drawn.map(text => ({ text })) } })
  expect(sizeNow() < before).toBe(smaller)
})

it('tries its full size again when the window has changed', () => {
  render(
    <Label verbatim size={10} lines={1}>
      Long name
    </Label>,
  )
  const scaleNow = () => StyleSheet.flatten(screen.getByText('Long name').props.style).fontSize / createLayout().u
  const before = scaleNow()
  fireEvent(screen.getByText('Long name'), 'textLayout', { nativeEvent: { lines: [{ text: 'Long ' }, { text: 'name' }] } })
  expect(scaleNow()).toBeLessThan(before)
  const window = Dimensions.get('window')
  act(() => Dimensions.set({ window: { ...window, width: window.width + 100 } }))
  expect(scaleNow()).toBeCloseTo(before)
})

it('lets Android part a word only where it has marks for it', () => {
  render(
    <>
      <Label verbatim>{'siebenhundert\u00adsiebzig'}</Label>
      <Label verbatim>{'siebenhundert'}</Label>
    </>,
  )
  const frequencies = screen.getAllByText(/^sieben/).map(({ props }) => props.android_hyphenationFrequency)
  expect(frequencies).toEqual(['full', undefined])
})
