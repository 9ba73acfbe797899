import { render, screen } from '@testing-library/react-native'
import { Image, Platform, StyleSheet } from 'react-native'
import { Picture } from '../kit'
import { Captured } from './captured'

it.each([
  { system: 'android', copied: 1 },
  { system: 'ios', copied: 0 },
] as const)('draws pictures that $system can copy', ({ system, copied }) => {
  jest.replaceProperty(Platform, 'OS', system)
  render(
    <>
      <Picture name="logo" />
      <Captured>
        <Picture name="logo" fit="fill" style={StyleSheet.absoluteFill} />
      </Captured>
    </>,
  )
  const drawn = screen.UNSAFE_queryAllByType(Image)
  expect(drawn).toHaveLength(copied)
  for (const { props } of drawn) expect([props.resizeMode, StyleSheet.flatten(props.style).left]).toEqual(['stretch', 0])
})
