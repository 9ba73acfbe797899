import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { Label } from './Label'

it('on phones the copies that outline a text are as wide as the text, so that they wrap where it does', () => {
  render(<Label outline>hello</Label>)
  const copies = screen.getAllByText('hello', { includeHiddenElements: true }).map(({ props }) => StyleSheet.flatten(props.style))
  const moved = copies.filter(({ position }) => position === 'absolute')
  expect(moved).toHaveLength(8)
  for (const { left, right } of moved) expect(left + right).toBe(0)
})
