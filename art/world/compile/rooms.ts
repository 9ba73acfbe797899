import { codesOf, things } from '../allThings'
import { type Compiled, emptyLayers, type LayerName, type MapText, readPlan, WIDTH } from './grid'
import { lettersOf, type Placing } from './letters'

/** A code of the inner sheet. */
const inner = (number: number, end = 'S') => `in${String(number).padStart(3, '0')}${end}`

/**
 * Turns the text of a room into three layers of tile codes. Walls, the stage's edge, its carpet and rails find their own pieces.
 * The ground: # wall, ! wall with a column or a lamp, . floor, o stage with carpet, u step, d door, " sand of a tent,
 * - darkness that can be walked on.
 */
export function compileRoom({ plan, cells = {} }: MapText): Compiled {
  const { ground: rows, things: marks } = readPlan(plan)
  const height = rows.length
  const { layers, faults, report, put } = emptyLayers(height)
  const at = (x: number, y: number) => rows[y]?.[x] ?? ' '
  const isFloor = (x: number, y: number) => '.oud'.includes(at(x, y))
  const isRoom = (x: number, y: number) => '.ou'.includes(at(x, y))
  const isStage = (x: number, y: number) => 'ou'.includes(at(x, y))

  /** Which half of a wall seen from the front a cell shows. */
  const faceAt = (x: number, y: number): 'upper' | 'lower' | undefined => {
    if (isFloor(x, y) || at(x, y) === ' ') return undefined
    return isFloor(x, y + 1) ? 'lower' : isFloor(x, y + 2) ? 'upper' : undefined
  }
  /** The lower halves stand one row below the upper ones on the sheet. */
  const halfOf = (face: 'upper' | 'lower') => (face === 'lower' ? 16 : 0)

  const frontWall = (x: number, y: number, low: number) => {
    const isOpen = (side: number) => isFloor(x + side, y)
    const isWide = (side: number) => isOpen(side) && isOpen(side + Math.sign(side))
    if (isOpen(1) && !isOpen(2)) return inner(105 + low)
    if (isOpen(-1) && !isOpen(-2)) return inner(107 + low)
    if (isWide(1)) return inner(85 + low)
    if (isWide(-1)) return inner(82 + low)
    if (isWide(2)) return inner(84 + low)
    if (isWide(-2)) return inner(83 + low)
    return inner((at(x, y) === '!' ? 43 : 21) + low)
  }

  const wall = (x: number, y: number) => {
    const face = faceAt(x, y)
    if (face) return frontWall(x, y, halfOf(face))
    const isLeft = x < 15
    const hasLamp = at(x, y) === '!'

    // Beside a wall seen from the front
    const west = [
      [1, 17],
      [2, 16],
    ] as const
    const east = [
      [-1, 22],
      [-2, 23],
    ] as const
    for (const [side, number] of isLeft ? [...west, ...east] : [...east, ...west]) {
      const beside = faceAt(x + side, y)
      if (beside) return inner(number + halfOf(beside))
    }

    // Beside the floor; with a lamp or without
    const far = [
      [2, 48, 74],
      [-2, 55, 92],
    ] as const
    for (const [side, plain, lamp] of [[1, 49, 75], [-1, 54, 91], ...(isLeft ? far : [...far].reverse())] as const)
      if (isFloor(x + side, y) && at(x + side, y) !== 'd') return inner(hasLamp ? lamp : plain)

    // The wall below a room is two rows deep.
    const low = [-2, -1, 0, 1, 2].some(side => isRoom(x + side, y - 1)) ? 0 : 16
    if (at(x + 1, y) === 'd') return inner(137 + low)
    if (at(x - 1, y) === 'd') return inner(139 + low)
    const isUnder = (side: number) => isRoom(x + side, y - 1 - (low ? 1 : 0))
    const number = isUnder(0) ? (hasLamp ? 115 : 114) : isUnder(1) ? 113 : isUnder(2) ? 112 : isUnder(-1) ? 118 : 119
    return inner(number + low)
  }

  /** Boards and carpet with marks. */
  const worn: Readonly<Record<string, string>> = { '5,14': 'in001', '8,17': 'in001' }
  const woven: Readonly<Record<string, string>> = { '10,14': 'in003', '11,12': 'in003', '11,17': 'in003' }

  const platform = (x: number, y: number) => {
    const [left, right, top, bottom] = [!isStage(x - 1, y), !isStage(x + 1, y), !isStage(x, y - 1), !isStage(x, y + 1)]
    if (top) return inner(left ? 24 : right ? 26 : 25)
    if (bottom) return inner(left ? 56 : right ? 58 : 57)
    if (left || right) return inner(left ? 40 : 42)
    // The border of the carpet, one cell farther in
    const [west, east, north, south] = [!isStage(x - 2, y), !isStage(x + 2, y), !isStage(x, y - 2), !isStage(x, y + 2)]
    const border = north ? (west ? 11 : east ? 12 : 46) : south ? (west ? 27 : east ? 28 : 14) : west ? 31 : east ? 29 : 0
    if (border) put('assets', x, y, inner(border, ''))
    return woven[`${y},${x}`] ?? 'in002'
  }

  const ground: Readonly<Record<string, (x: number, y: number) => string>> = {
    ' ': () => 'S',
    '-': () => 'null',
    '"': () => 'p--E',
    '.': (x, y) => worn[`${y},${x}`] ?? 'in000',
    d: (x, y) => (at(x, y - 1) === 'd' ? 'in154' : 'in138'),
    u: () => 'in005',
    o: platform,
    '#': wall,
    '!': wall,
  }
  rows.forEach((row, y) => {
    ;[...row].forEach((letter, x) => {
      const code = ground[letter]?.(x, y)
      if (!code) report(x, y, `unknown letter ${letter}`)
      layers.tiles.push(code ?? 'S')
    })
  })

  const letters = lettersOf('room')
  const rail = (x: number, y: number) => {
    const [above, below] = [marks[y - 1]?.[x] === '+', marks[y + 1]?.[x] === '+']
    const [through, end, start] = x < 15 ? [160, 178, 144] : [165, 179, 149]
    return inner(above && below ? through : above ? end : below ? start : 145)
  }
  /** In rooms a letter stands on the lowest left cell. */
  const stand = (x: number, y: number, { names: [name = ''], right = 0, down = 0, layer }: Placing) => {
    const mask = things[name]?.mask
    if (!mask) return put(layer ?? 'assets', x + right, y + down, name)
    codesOf(name)?.forEach((codes, j, all) => {
      codes.forEach((code, i) => {
        const usual = 'As'.includes(mask[j]?.[i] ?? '') ? 'assetsAbove' : 'assets'
        put(layer ?? usual, x + right + i, y + down + j - all.length + 1, code)
      })
    })
  }
  marks.forEach((line, y) => {
    ;[...line].forEach((letter, x) => {
      if (letter === ' ') return
      const placings = letters[letter]
      if (letter === '+') put('assets', x, y, rail(x, y))
      else if (!placings) report(x, y, `unknown letter ${letter}`)
      else for (const placing of placings) stand(x, y, placing)
    })
  })

  for (const [cell, change] of Object.entries(cells)) {
    const [y = 0, x = 0] = cell.split(',').map(Number)
    for (const [layer, code] of Object.entries(change)) layers[layer as LayerName][y * WIDTH + x] = code
  }
  return { layers, height, faults }
}
