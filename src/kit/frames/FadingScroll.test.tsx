import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { FadingScroll } from './FadingScroll'
import { Frame } from './Frame'

const ROOM = 200
const fades = () =>
  screen.UNSAFE_getAllByType(View).flatMap(({ props }) => {
    const style = StyleSheet.flatten(props.style)
    return style?.experimental_backgroundImage ? [style.top === 0 ? 'above' : 'below'] : []
  })

function show(long: number, ground?: 'arena') {
  render(
    <Frame ground={ground}>
      <FadingScroll>
        <Text>A row</Text>
      </FadingScroll>
    </Frame>,
  )
  const list = screen.UNSAFE_getByType(ScrollView)
  fireEvent(list, 'layout', { nativeEvent: { layout: { height: ROOM } } })
  act(() => list.props.onContentSizeChange(300, long))
  return (y: number) => fireEvent.scroll(list, { nativeEvent: { contentOffset: { y } } })
}

it('promises nothing more where only the room below the last row is hidden', () => {
  show(ROOM + 3)
  expect(fades()).toEqual([])
})

it('fades out where there is more, also in a place', () => {
  const scroll = show(500)
  expect(fades()).toEqual(['below'])
  scroll(150)
  expect(fades()).toEqual(['above', 'below'])
  scroll(300)
  expect(fades()).toEqual(['above'])
  screen.unmount()
  show(ROOM)
  expect(fades()).toEqual([])
  screen.unmount()
  show(500, 'arena')
  expect(fades()).toEqual(['below'])
})
