/*
 * Checks the legs that `calculateAnimationPath` plans from a fixed starting cell to a target, and
 * what the hero meets at the end of them. `land` builds a field of open grass and lays single
 * codes, cell entries or figures over it, and `legs` turns the result into short texts such as
 * 'right 2 sign' for comparing. Chance is replaced by a constant, so the outcome depends on the
 * map alone. Targets are given column first, but the keys of codes and counts row first.
 */
import { GRID_SIZE_HORIZONTAL } from '../../rules/island/layers'
import type { MapAnimation, MapCells } from '../../rules/island/mapRecords'
import type { GradeValue } from '../../rules/values'
import { cellKey, type Layers } from './grid'
import { calculateAnimationPath, type Surroundings } from './paths'

const ROWS = 16
/**
 * Codes that end in 'S' block the way, so this ground is open everywhere. Each call makes new
 * arrays, which `land` can then write to.
 */
const grass = (): Layers => {
  const layer = (code: string | null) => Array<string | null>(GRID_SIZE_HORIZONTAL * ROWS).fill(code)
  return { tiles: layer('g--E'), assets: layer(null), assetsAbove: layer(null) }
}
/** Codes by layer and cell: `{ assets: { '5,7': 'ps-S' } }`, the row first. */
type Codes = { [Layer in keyof Layers]?: Record<string, string> }
function land(codes: Codes = {}, more: Partial<Surroundings> = {}): Surroundings {
  const layers = grass()
  for (const [layer, cells] of Object.entries(codes))
    for (const [key, code] of Object.entries(cells)) {
      const [row = 0, column = 0] = key.split(',').map(Number)
      // The same place that `indexOf` computes: '5,7' is row 5, column 7, hence 5 * width + 7.
      layers[layer as keyof Layers][row * GRID_SIZE_HORIZONTAL + column] = code
    }
  // `more` is spread last and replaces whole fields: a case that passes `data` starts from its own
  // cells.
  return { layers, data: {}, animations: [], grade: 0, version: 0, difficulty: 3, ...more }
}
const hero = { x: 5, y: 5 }
/** Every draw of chance is there. */
const always = () => 0
/**
 * The label is the first of beast, trigger, line-up and map that the item has. 'road' stands for
 * an item with none of these.
 */
const legs = (target: [x: number, y: number], around: Surroundings) =>
  calculateAnimationPath(hero, { x: target[0], y: target[1] }, around, always).map(
    ({ direction, distance, item }) =>
      `${direction} ${distance}${item ? ` ${item.beast ?? item.trigger ?? item.lineup ?? item.to?.map ?? 'road'}` : ''}`,
  )

// Distances to the left and up are negative. In the fourth case column 6 of row 5 is solid, so the
// hero goes down first and then right.
it.each<[what: string, target: [number, number], codes: Codes, path: string[]]>([
  ['own cell', [5, 5], {}, []],
  ['two legs, the row first', [8, 7], {}, ['right 3', 'down 2']],
  ['back and up', [2, 4], {}, ['left -3', 'up -1']],
  ['the other order where the first is blocked', [7, 7], { assets: { '5,6': 'ps-S' } }, ['down 2', 'right 2']],
  ['as far as it goes', [9, 5], { tiles: { '5,8': 'w--S' } }, ['right 2']],
  ['a bridge over water', [9, 5], { tiles: { '5,8': 'w--S' }, assets: { '5,8': 'b--E' } }, ['right 4']],
  ['what stands above blocks a bridge too', [9, 5], { assets: { '5,8': 'b--E' }, assetsAbove: { '5,8': 'clearS' } }, ['right 2']],
])('finds the way: %s', (_, target, codes, path) => {
  expect(legs(target, land(codes))).toEqual(path)
})

describe('what the hero meets', () => {
  const sign = { trigger: 'sign', times: '9' }
  const door = { x: 7, y: 5, to: { map: 'town', which: 'exit' } }
  const at = (x: number, y: number, entry: object): MapCells => ({ [cellKey(x, y)]: entry })
  // The post is solid, so the hero stops one cell short, at column 6, and still gets the sign.
  // Right beside it the leg has length 0 but stays in the path, because it carries the direction
  // and the item.
  it.each<[what: string, target: [number, number], around: Surroundings, path: string[]]>([
    ['a sign on its post', [9, 5], land({ assets: { '5,7': 'ps-S' } }, { data: at(7, 5, sign), counts: { '5,7': 9 } }), ['right 1 sign']],
    [
      'the same, right beside',
      [9, 5],
      land({ assets: { '5,6': 'ps-S' } }, { data: at(6, 5, sign), counts: { '5,6': 1 } }),
      ['right 0 sign'],
    ],
    ['a cell that is used up', [9, 5], land({}, { data: at(7, 5, sign), counts: { '5,7': 0 } }), ['right 4']],
    ['a door', [9, 5], land({}, { data: at(7, 5, door) }), ['right 2 town']],
    ['a point of arrival that leads nowhere', [9, 5], land({}, { data: { entrance: { x: 7, y: 5, looking: 'up' } } }), ['right 4']],
    [
      'a teacher, however often',
      [5, 9],
      land({}, { data: at(5, 7, { trigger: 'institution', lineup: 'entranceOne' }) }),
      ['down 2 institution'],
    ],
  ])('%s', (_, target, around, path) => expect(legs(target, around)).toEqual(path))

  // A chance of 100 becomes 1000 in `getProbability`, the top of the range, so these wolves are
  // there on any draw.
  const wolves = (...cells: [number, number][]) =>
    land({}, { data: Object.assign({}, ...cells.map(([x, y]) => at(x, y, { beast: 'wolf', chance: '100' }))) })
  // A beast is passed over on the first cell of a leg, unless that single step is the whole way.
  // Going to column 6, row 8, a wolf in row 6 is the first cell after the turn and is ignored,
  // while one in row 7 ends the leg at 'down 2'.
  it.each<[what: string, target: [number, number], around: Surroundings, path: string[]]>([
    ['on a step of one cell', [5, 4], wolves([5, 4]), ['up -1 wolf']],
    ['not on the first cell of a longer way', [9, 5], wolves([6, 5]), ['right 4']],
    ['on the second of a straight way', [9, 5], wolves([7, 5]), ['right 2 wolf']],
    ['not right after a turn', [6, 8], wolves([6, 6]), ['right 1', 'down 3']],
    ['anywhere later', [6, 8], wolves([6, 7]), ['right 1', 'down 2 wolf']],
  ])('a wild beast attacks %s', (_, target, around, path) => expect(legs(target, around)).toEqual(path))

  it('puts the beast that is sought in the place of beasts, and of nothing else', () => {
    const around = { ...wolves([7, 5]), nextBeast: 'goldenpegasus' }
    expect(legs([9, 5], around)).toEqual(['right 2 goldenpegasus'])
    // The sign keeps its place although a beast is sought, since `chooseKind` returns items
    // without a `beast` unchanged.
    expect(legs([9, 5], { ...around, data: at(7, 5, sign), counts: { '5,7': 1 } })).toEqual(['right 2 sign'])
  })
})

describe('people and the beasts of the road stand in the way', () => {
  // With `y` 4 this person blocks row 5, the row below, so the hero halts at column 6.
  const person: MapAnimation = { x: 7, y: 4, which: 'bald', level: 1 }
  const beasts: MapAnimation[] = [1, 2].map(index => ({ x: 6 + index, y: 5, which: 'randomRoadBeast', level: 1, index }))
  const road = (grade: GradeValue, version: number) =>
    land({}, { animations: beasts, grade, version, data: { brightwayRoadBeastLocations: true } })
  // The beasts stand in columns 7 and 8. With L23 the hero gets to column 7 in segment 2 and meets
  // the road there, but walks past both in segment 1. Grade 8 isn't on the road: he is stopped at
  // column 6 and meets nothing.
  it.each<[Surroundings, string[]]>([
    [land({}, { animations: [person] }), ['right 1']],
    [land({}, { animations: [{ ...person, which: 'waterfall' }] }), ['right 4']],
    [road('L23', 2), ['right 2 road']],
    [road('L23', 1), ['right 4']],
    [road(8, 0), ['right 1']],
  ])('case %#', (around, path) => expect(legs([9, 5], around)).toEqual(path))
})
