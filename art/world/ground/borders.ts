import { intersect, moved, pathData, rectangle, type Shape, shapeOf, subtract } from '../../drawing'
import { colours } from './colours'
import { lay } from './pieces'

/**
 * Kinds of ground meet in the middle of a cell: some of its corners belong to the one, some to the other.
 * A border is named by the corners that lie outside: 8 top left, 4 top right, 2 bottom right, 1 bottom left.
 */
const BORDERS = [13, 12, 14, 6, 7, 3, 11, 9, 2, 1, 8, 4] as const

/** A code and the share of cells that get it; the first fills what the others leave. */
export type Share = readonly [code: string, share: number]

/** A kind of ground: its inside, its border by the corners outside, and what hangs from it into the row below. */
export type Kind = {
  full: readonly Share[]
  edge?: Readonly<Record<number, string>>
  under?: Readonly<Record<string, string | readonly string[]>>
}

const list = (codes: string) => codes.split(' ')

/** Draws the variants of an inside. */
export const inside = (codes: string, variants: readonly (readonly [picture: string | (() => string), share: number])[]): Share[] =>
  list(codes).map((code, i) => {
    const [picture, share] = variants[i] ?? ['', 0]
    lay(code, picture)
    return [code, share]
  })

/** Draws twelve borders; the codes stand in the order of `BORDERS`. */
export const borders = (codes: string, draw: (corners: number, wave: number) => string): Record<number, string> =>
  Object.fromEntries(
    list(codes).map((code, i) => {
      const corners = BORDERS[i] ?? 0
      lay(code, () => draw(corners, corners % 3))
      return [corners, code]
    }),
  )

const places: Record<number, string> = { 13: 'tl', 12: 't-', 14: 'tr', 6: 'r-', 7: 'br', 3: 'b-', 11: 'bl', 9: 'l-' }
const innerPlaces: Record<number, string> = { 2: 'tl', 1: 'tr', 8: 'br', 4: 'bl' }

/** The meadow's borders have names in place of numbers: `named('g', 'p', 'E')` gives gtlE, gt-E … ptlE … */
export const named = (outer: string, inner: string, end: string): Record<number, string> =>
  Object.fromEntries(BORDERS.map(corners => [corners, (places[corners] ? outer + places[corners] : inner + innerPlaces[corners]) + end]))

/** The corner outside of an inner border, by its place in the name. */
export const cornerAt = { tl: 2, tr: 1, br: 8, bl: 4 } as const
/** The corners outside of an outer border, by its place in the name. */
export const sideAt = { tl: 13, t: 12, tr: 14, r: 6, br: 7, b: 3, bl: 11, l: 9 } as const

export const countOf = (corners: number): number => [8, 4, 2, 1].filter(bit => corners & bit).length

/** Turns the path for one border into the same with other corners. */
export function turnedTo(corners: number, [from, path]: readonly [corners: number, path: string]): string {
  let mask = from
  let result = path
  for (let turn = 0; turn < 4 && mask !== corners; turn++) {
    mask = (mask >> 1) | ((mask & 1) << 3)
    result = result.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) => `${64 - y} ${x}`)
  }
  return result
}

/** How far a border lies from the outer corner where it crosses an edge, at a right angle: so any two neighbours fit. */
const OUT = 23
/** Three ways to go across, or long borders would look like a saw. */
const WAVES = [
  'C54 23 50 20 42 21 S22 26 14 25 S8 23 0 23',
  'C52 23 46 26 36 25 S14 19 0 23',
  'C56 23 52 26 46 25 S34 19 26 21 S10 25 0 23',
] as const

/** The surroundings of a cell's ground as a path. */
export function region(corners: number, wave = 0): string {
  if (!corners) return ''
  if (corners === 15) return 'M-40 -40 L104 -40 L104 104 L-40 104Z'
  const one = `M-40 -40 L${OUT} -40 L${OUT} 0 C${OUT} 13 13 ${OUT} 0 ${OUT} L-40 ${OUT}Z`
  const two = `M-40 -40 L104 -40 L104 ${OUT} L64 ${OUT} ${WAVES[wave % 3]} L-40 ${OUT}Z`
  const three = `M-40 -40 L104 -40 L104 ${OUT} L64 ${OUT} C40 ${OUT} ${OUT} 40 ${OUT} 64 L${OUT} 104 L-40 104Z`
  const first = countOf(corners) === 1 ? ([8, one] as const) : countOf(corners) === 2 ? ([12, two] as const) : ([13, three] as const)
  return turnedTo(corners, first)
}

/** A path moved down by some units and painted, perhaps with a rim. */
export function laid(path: string, y: number, colour: string, rim = 0, opacity = 1, rimColour = colour): string {
  const line = rim ? ` stroke="${rimColour}" stroke-width="${rim}" stroke-linejoin="round"` : ''
  return `<path d="${path}" transform="translate(0 ${y})" fill="${colour}"${line}${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`
}

/** Grass that ends above something lower: its shadow, its dark lip, the turf. */
export const turfOver = (corners: number, wave: number, shadow: string, opacity: number): string => {
  const shape = region(corners, wave)
  return laid(shape, 7.5, shadow, 0, opacity) + laid(shape, 3.5, colours.grassDark) + laid(shape, 0, colours.grass)
}

// The same as shapes, which can be joined and cut

export const surrounded = (corners: number, wave?: number): Shape => shapeOf(region(corners, wave) || 'M0 0Z')

export const cell = (corners: number, wave?: number): Shape => {
  const whole = rectangle(-40, -40, 144, 144)
  return corners ? subtract(whole, surrounded(corners, wave)) : whole
}

/** The shape without a strip along its lower edge: what lies flat on top of a wall. */
export const above = (shape: Shape, x: number, y: number): Shape => intersect(shape, moved(shape, x, y))

export const pathOf = (shape: Shape, fill: string, x = 0, y = 0, opacity = 1): string =>
  `<path d="${pathData(shape)}" transform="translate(${x} ${y})" fill="${fill}" fill-opacity="${opacity}" fill-rule="evenodd"/>`

export const clipped = (id: string, shape: Shape, elements: string): string =>
  `<clipPath id="${id}"><path clip-rule="evenodd" d="${pathData(shape)}"/></clipPath><g clip-path="url(#${id})">${elements}</g>`
