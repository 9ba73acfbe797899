import { getSelectedTiles, lay, layerOf, toggle, withLast, describe as write } from './editing'

const a = { x: 5, y: 3 }
const b = { x: 6, y: 3 }

it('selects cells in the order in which they were pressed', () => {
  expect(toggle([a], [b])).toEqual([a, b])
  expect(toggle([a, b], [a])).toEqual([b])
  expect(withLast([a, b], a)).toEqual([b, a])
  expect(getSelectedTiles({ x: 2, y: 5 }, { x: 0, y: 4 }).map(({ x, y }) => `${x},${y}`)).toEqual([
    '0,4',
    '1,4',
    '2,4',
    '0,5',
    '1,5',
    '2,5',
  ])
})

it.each([
  { tab: 0, level: 2, which: undefined, layer: 'tiles' },
  { tab: 2, level: 1, which: 'tile', layer: 'tiles' },
  { tab: 2, level: 2, which: 'tile', layer: 'assetsAbove' },
  { tab: 2, level: 1, which: undefined, layer: 'assets' },
  { tab: 7, level: 1, which: undefined, layer: undefined },
] as const)('lays a piece of tab $tab on level $level into $layer', ({ tab, level, which, layer }) => {
  expect(layerOf([{ name: 'x', which }], tab, level)).toBe(layer)
})

it('lays one piece everywhere, or each onto its own cell', () => {
  const [one, two] = [{ name: 'one' }, { name: 'two' }]
  const cells = [
    { x: 0, y: 1 },
    { x: 0, y: 2 },
    { x: 9, y: 0 },
  ]
  const row = Array<string | null>(30).fill('old')
  expect(lay(row, cells, [one, two]).slice(0, 4)).toEqual(['old', 'one', 'one', 'old'])
  expect(lay(row, cells.slice(0, 2), [one, two]).slice(0, 4)).toEqual(['old', 'one', 'two', 'old'])
  expect(lay(row, cells, [{ name: 'clear' }])).toHaveLength(30)
  expect(lay(row, cells, [{ name: 'clear' }])[1]).toBeNull()
})

it('describes cells, and forgets those without content', () => {
  const data = { areaName: 'Home', '5,3': { trigger: 'sign' } }
  expect(write(data, [a, b], { times: '2' })).toEqual({ areaName: 'Home', '5,3': { times: '2' }, '6,3': { times: '2' } })
  expect(write(data, [a], { key: '5,3', trigger: '' })).toEqual({ areaName: 'Home' })
})
