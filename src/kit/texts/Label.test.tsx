import { render, screen } from '@testing-library/react-native'
import { PixelRatio, StyleSheet } from 'react-native'
import { look } from '../colors'
import { Label } from './Label'

it('on phones the copies that outline a text are as wide as the text, so that they wrap where it does', () => {
  render(<Label outline>hello</Label>)
  const copies = screen.getAllByText('hello', { includeHiddenElements: true }).map(({ props }) => StyleSheet.flatten(props.style))
  const moved = copies.filter(({ position }) => position === 'absolute')
  expect(moved).toHaveLength(2)
  for (const { left, right } of moved) expect(left + right).toBe(0)
})

it('on phones a coloured word within an outlined text is ink in the copies below', () => {
  render(
    <Label outline>
      {'up to '}
      <Label outline color="gold">
        ten
      </Label>
    </Label>,
  )
  const words = screen.getAllByText('ten', { includeHiddenElements: true }).map(({ props }) => StyleSheet.flatten(props.style).color)
  expect(words).toEqual([look.ink, look.ink, 'gold'])
})

it.each([
  [1, 20],
  [1.1, 22],
  [2, 24],
])('where the system writes %s times as large, 20 points become %s', (scale, size) => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(scale)
  render(<Label style={{ fontSize: 20 }}>hello</Label>)
  expect(screen.getByText('hello').props.allowFontScaling).toBe(false)
  expect(StyleSheet.flatten(screen.getByText('hello').props.style).fontSize).toBeCloseTo(size)
})

it('on phones kana and the characters below them look like the text around, since a view in a text takes no style from it', () => {
  render(<Label outline pieces={[{ text: '私', above: 'わたし' }, { text: 'は' }]} />)
  for (const part of ['私', 'わたし']) {
    const colors = screen.getAllByText(part, { includeHiddenElements: true }).map(text => {
      let found = text
      while (found.parent && found.type !== 'View' && !StyleSheet.flatten(found.props.style)?.color) found = found.parent
      return StyleSheet.flatten(found.props.style).color
    })
    expect(new Set(colors)).toEqual(new Set([look.ink, look.white]))
  }
})
