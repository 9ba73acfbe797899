import { getMap } from '../../rules/island/maps'
import { cellsToDraw, openGates } from './drawnCells'

const start = getMap('start')
const codesAt = (cells: readonly { key: string; codes: readonly string[] }[], key: string) => cells.find(cell => cell.key === key)?.codes

it('draws alone what comes and goes, until it is taken', () => {
  const draw = (count: number) => cellsToDraw(start, start.data, start, { '2,11': count })
  expect(codesAt(draw(1).below, '2,11')).toEqual(['coinI'])
  expect(codesAt(draw(0).below, '2,11')).toEqual([])
  expect(draw(1)).toMatchObject({ hasBelow: true, hasAbove: true, above: [] })
})

it('covers the picture where the editor has changed a cell, and nowhere else', () => {
  const tiles = start.tiles.with(0, 'p--E')
  const { below, hasAbove } = cellsToDraw({ ...start, tiles }, start.data, start, {})
  expect(below.filter(({ covers }) => covers)).toMatchObject([{ key: '0,0', codes: ['p--E'] }])
  expect(hasAbove).toBe(true)
  const above = cellsToDraw({ ...start, assetsAbove: start.assetsAbove.with(0, 'pt-A') }, start.data, start, {})
  expect(above.hasAbove).toBe(false)
  expect(codesAt(above.above, '0,0')).toEqual(['pt-A'])
})

it('takes away the gates that stand open', () => {
  const entrance = getMap('entrance')
  const gate = 21 * 30 + 27
  expect(entrance.assets[gate]).toBe('ex031S')
  expect(openGates(entrance, { '21,27': 1 }).assets[gate]).toBe('ex031S')
  expect(openGates(entrance, { '21,27': 0 }).assets[gate]).toBeNull()
})
