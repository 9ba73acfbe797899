import { render, screen } from '@testing-library/react-native'
import { Platform, StyleSheet, View } from 'react-native'
import { Vector } from './vector'

it.each([
  { os: 'android', size: 100, isEnlarged: false },
  { os: 'android', size: 2_000, isEnlarged: true },
  { os: 'ios', size: 2_000, isEnlarged: false },
] as const)('on $os a drawing $size points wide is enlarged: $isEnlarged', ({ os, size, isEnlarged }) => {
  jest.replaceProperty(Platform, 'OS', os)
  render(<Vector box={[0, 0, 1, 1]} shapes={[]} width={size} height={size} />)
  const { width } = screen.UNSAFE_getByProps({ viewBox: '0 0 1 1' }).props
  const [{ scale } = { scale: 1 }] = screen
    .UNSAFE_queryAllByType(View)
    .flatMap(({ props }) => StyleSheet.flatten(props.style)?.transform ?? [])
  expect(width < size).toBe(isEnlarged)
  expect(width * scale).toBeCloseTo(size)
})
