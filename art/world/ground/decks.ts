/*
 * Draws wooden decks over open air, and two kinds of hanging bridge, one running north, one east.
 * `deck` cuts the open sides out of a square of boards and then adds ropes and posts, working from
 * the corners that lie outside. The bridges are built in parts, an end, a repeating middle and
 * another end, and are laid as soon as the module loads. They paint no ground, so the gaps between
 * their planks stay open.
 */
import { ink, mix, rectangle, type Shape, subtract } from '../../drawing'
import { bar, CELL, cover, flipped, streak } from '../paint'
import { borders, clipped, countOf, inside, type Kind, pathOf } from './borders'
import { lay } from './pieces'

// Boards over the sky, with rope rails, and bridges that hang on ropes.

const wood = { base: '#cf9760', light: '#e3b47c', dark: '#8f5c3c', post: '#b5794e' }
/**
 * The dark line below is 1.75 times as wide, so a rope of 4 gets an edge of 1.5 on both sides.
 */
const rope = (path: string, width = 4) => streak(path, '#a5794a', width * 1.75) + streak(path, '#f2dcae', width)

/** How much of a cell the boards leave free on an open side. */
const EDGE = 13
const FAR = CELL - EDGE

const boards =
  cover(wood.dark) +
  [0, 1, 2, 3]
    .map(i => {
      const y = i * 16
      const nail = (x: number) => bar(x + (i % 2) * 3, y + 7, 2.6, 2.6, wood.dark, 1.3)
      return (
        bar(-1, y + 1, 66, 14, i % 2 ? wood.base : mix(wood.base, wood.light, 0.35)) +
        bar(-1, y + 2, 66, 2.4, wood.light) +
        nail(6) +
        nail(54)
      )
    })
    .join('')

const post = (x: number, y: number) =>
  bar(x - 6.5, y - 21, 13, 27, ink, 5) + bar(x - 4.5, y - 19, 9, 23, wood.post, 4) + bar(x - 4.5, y - 19, 9, 5, wood.light, 3)

function deck(corners: number): string {
  const has = (...bits: number[]) => bits.every(bit => corners & bit)
  // A side is open when both of its corners are outside. Corners 13 open the top and the left; a
  // single corner opens none and becomes a notch instead.
  const open = { top: has(8, 4), bottom: has(2, 1), left: has(8, 1), right: has(4, 2) }
  const isCorner = countOf(corners) === 1
  const west = has(8) || has(1)
  const north = has(8) || has(4)

  // Straight edges: a strip without boards along every open side, or a notch in one corner
  const gaps = [
    open.top && rectangle(-20, -20, 104, 20 + EDGE),
    open.bottom && rectangle(-20, FAR, 104, 40),
    open.left && rectangle(-20, -20, 20 + EDGE, 104),
    open.right && rectangle(FAR, -20, 40, 104),
    isCorner && rectangle(west ? -20 : FAR, north ? -20 : FAR, 20 + EDGE, 20 + EDGE),
  ]
  // The boards start 10 units beyond the cell, so a closed side runs on into the next cell without
  // an edge.
  const shape = gaps.reduce<Shape>((left, gap) => (gap ? subtract(left, gap) : left), rectangle(-10, -10, 84, 84))

  let rails = ''
  // A rail stops at the corner when the side next to it is open too, and otherwise runs 4 units
  // past the cell to meet its neighbour. With corners 12 it goes from -4 to 68, with 13 from 13 to
  // 68.
  if (open.top) rails += rope(`M${has(1) ? EDGE : -4} ${EDGE - 9}Q32 ${EDGE - 3} ${has(2) ? FAR : 68} ${EDGE - 9}`)
  if (open.left) rails += rope(`M${EDGE - 4} ${has(4) ? EDGE - 9 : -4}V${has(2) ? FAR - 9 : 68}`)
  if (open.right) rails += rope(`M${68 - EDGE} ${has(8) ? EDGE - 9 : -4}V${has(1) ? FAR - 9 : 68}`)
  if (open.bottom) rails += rope(`M${has(8) ? EDGE : -4} ${FAR - 6}Q32 ${FAR} ${has(4) ? FAR : 68} ${FAR - 6}`)
  // Posts come after the ropes to hide where they meet. A notch has no rope of its own, but those
  // of the two cells beside it end there.
  if (countOf(corners) === 3) rails += post(open.left ? EDGE - 3 : 67 - EDGE, open.top ? EDGE + 4 : FAR + 4)
  if (isCorner) rails += post(west ? EDGE - 3 : 67 - EDGE, north ? EDGE + 4 : FAR + 8)
  return pathOf(shape, '#6b4030', 0, 8) + clipped(`deck${corners}`, shape, boards) + rails
}

const plank = (x: number, y: number, width: number, height: number, i: number) =>
  bar(x, y, width, height, wood.dark, 4) + bar(x + 1, y, width - 2, height - 3, i % 3 === 1 ? wood.light : wood.base, 4)
const planks = [0, 1, 2, 3]
const stout = (x: number, y: number, width: number, height: number) =>
  bar(x, y, width, height, ink, 6) + bar(x + 2, y + 2, width - 4, height - 4, wood.post, 5) + bar(x + 2, y + 2, width - 4, 7, wood.light, 4)

/** Its left half; the right one is the same, flipped. Part 0 is the upper end, 1 repeats, 2 is the lower end. */
const hangingNorth = (part: number) => {
  // Only the upper end has this strip, where the bridge meets its far side.
  const shadow = part === 0 ? bar(6, -1, 60, 18, '#8f9fc4', 3) + bar(6, -1, 60, 12, '#b9c8e2', 3) : ''
  const end = part === 1 ? '' : stout(0, part ? 22 : 0, 18, 44)
  // Adding the part shifts which planks are light: the second in part 0, the first and fourth in
  // part 1, the third in part 2.
  return shadow + planks.map(i => plank(10, i * 16 + 1, 56, 12, i + part)).join('') + rope('M9 -4V68', 4.6) + end
}

/** Its upper or lower half. It sags in the middle. */
const hangingEast = (part: number, isLow: boolean) => {
  // Sinks from 0 to 7 over the first part, stays at 7 and rises again over the last, so ropes and
  // planks meet at each joint.
  const sag = (x: number) => 7 * (part === 1 ? 1 : part === 0 ? x / CELL : 1 - x / CELL)
  const top = isLow ? -12 : 16
  const rail = isLow ? 40 : 12
  const steps = planks.map(i => plank(i * 16 + 1, top + sag(i * 16), 13, isLow ? 56 : 60, i + part)).join('')
  const end = part === 1 ? '' : stout(part ? 49 : 5, rail - 22, 15, 38)
  return steps + rope(`M-2 ${rail + sag(0)}L66 ${rail + sag(CELL)}`, 4.6) + end
}

export const hangingBridgeNorth = ['sn122 sn123', 'sn124 sn125', 'sn126 sn127']
export const hangingBridgeEast = ['mn093 mn094 mn095', 'mn077 mn078 mn079']
// Here each row is one part with a left and a right half; in the eastern bridge each row is a
// half, and its codes are the parts.
hangingBridgeNorth.forEach((row, part) => {
  const [left = '', right = ''] = row.split(' ')
  lay(left, hangingNorth(part))
  lay(right, flipped(hangingNorth(part)))
})
hangingBridgeEast.forEach((row, i) => {
  row.split(' ').forEach((code, part) => {
    lay(code, hangingEast(part, i === 1))
  })
})

export const walkway: Kind = {
  full: inside('mn061', [[() => deck(0), 1]]),
  edge: borders('mn062 mn063 mn128 mn129 mn130 mn131 mn132 mn133 mn134 mn137 mn138 mn139', deck),
}
