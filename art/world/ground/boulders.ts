import { bar, CELL, dot, numbers } from '../paint'
import { colours } from './colours'

/** One stone of a wall, lit from above. */
export const boulder = (x: number, y: number, width: number, height: number, isWarm: boolean): string =>
  bar(x, y, width, height, colours.gap, 13) +
  bar(x + 1, y, width - 2, height - 2, colours.stoneDark, 12) +
  bar(x + 1, y, width - 5, height - 9, isWarm ? colours.stoneWarm : colours.stone, 11) +
  dot(x + width * 0.36, y + height * 0.26, width * 0.2, height * 0.1, colours.stoneLight)

/** Courses of stones as top, height, and twice left and width. They go on in the cells on both sides. */
const upper = numbers('14 44 -10 39 30 23, 52 30 4 27 32 35')
const lower = numbers('-12 30 4 27 32 35, 14 31 -14 36 23 26')

function courses(rows: typeof upper, seed: number): string {
  let stones = ''
  for (const [top, height, ...pairs] of rows)
    for (const wrap of [-CELL, 0, CELL])
      for (const i of [0, 1] as const) {
        const x = (pairs[i * 2] ?? 0) + wrap
        const width = pairs[i * 2 + 1] ?? 0
        if (x > 66 || x + width < -2) continue
        stones += boulder(x, top + ((i + seed) % 2 ? 2 : -1), width, height + (i ? 2 : -1), !i)
      }
  return stones
}

/** The upper cell of a wall of boulders, from `top` down. */
export const wallTop = (top: number, seed = 0): string => bar(-1, top, 66, 66 - top, colours.gap) + courses(upper, seed)

/** The cell below it, where the wall ends. */
export const wallFoot = (seed = 0): string => bar(-1, -1, 66, 30, colours.gap) + courses(lower, seed)
