import { render, screen } from '@testing-library/react-native'
import { StyleSheet, View } from 'react-native'
import { look } from '../colors'
import { cards, metals } from './cards'
import { figureColor, PaperRow } from './columns'

const columns = [{ name: 'name', share: 1, cell: (name: string) => name }]
const faceOf = (name: string) => {
  let node = screen.getByText(name).parent
  while (node && !StyleSheet.flatten(node.props.style)?.backgroundColor) node = node.parent
  return StyleSheet.flatten(node?.props.style).backgroundColor
}

it('lays a row on the metal of its place, and the own one on navy wherever it stands', () => {
  const placeOf = (name: string, index: number) => name !== 'unfinished' && index + 1
  const names = ['first', 'own', 'unfinished', 'fourth']
  render(
    <View>
      {names.map((name, index) => (
        <PaperRow key={name} item={name} index={index} columns={columns} placeOf={placeOf} isOwn={name => name === 'own'} />
      ))}
    </View>,
  )
  expect(names.map(faceOf)).toEqual([metals[0]![0], cards.own[0], cards.plain[0], cards.plain[0]])
})

it.each([
  ['-', look.nothing],
  ['0-0-0', look.nothing],
  ['0%', look.nothing],
  ['10', look.ink],
  ['1-0', look.ink],
])('is quiet about what has not happened: %s', (figure, color) => expect(figureColor(figure)).toBe(color))
