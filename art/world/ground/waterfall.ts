/*
 * Builds one step of falling water as SVG text. A fixed frame of rock and turf comes first, then
 * the water, then streaks that move with the step, then foam and ripples at the foot; this order
 * matters because later shapes cover earlier ones. The sheet in index.ts asks for the steps from 0
 * to STEPS - 1 and lays them side by side.
 */
import { area, bar, CELL, dot, numbers, placed, streak } from '../paint'
import { wallFoot, wallTop } from './boulders'
import { colours } from './colours'

/**
 * A step moves the streaks by 132 / 7, about 18.9, so a seventh shift would bring them back to
 * where step 0 has them.
 */
export const STEPS = 7
const HEIGHT = 132

const rocks = [0, CELL].map(x => placed(wallTop(8) + placed(wallFoot(), 0, CELL), x, 0)).join('')
/** Rocks and turf on both sides of the water. */
const sides = 'M0 0H34C30 40 30 80 24 112H0ZM128 0H94C98 40 98 80 104 112H128Z'
/**
 * The clip path cuts the rocks to the two banks. The dark turf hangs to 20 at the outer edges and
 * the light turf to 15, which leaves a dark rim.
 */
const frame =
  `<clipPath id="sides"><path d="${sides}"/></clipPath><g clip-path="url(#sides)">${bar(0, 0, 128, 112, colours.gap)}${rocks}</g>` +
  area('M0 0H36V14C26 22 12 12 0 20ZM128 0H92V14C102 22 116 12 128 20Z', colours.grassDark) +
  area('M0 0H36V9C26 17 12 8 0 15ZM128 0H92V9C102 17 116 8 128 15Z', colours.grass)

/** Streaks in the water: where they begin, how they lean, width, start, length, and whether they are light. */
const streaks = numbers(
  '37 -9 6 12 62 0, 45 -6 9 40 70 1, 54 -3 5 6 40 1, 62 0 8 66 58 0, 68 2 6 18 46 1, 77 5 9 34 76 1, 86 8 5 8 50 0, 92 11 6 70 50 1',
)

function falling(step: number): string {
  let lines = ''
  for (const [x, lean, width, start, length, light] of streaks)
    for (const turn of [0, HEIGHT]) {
      // The remainder wraps a streak at HEIGHT, and the second turn draws it again one HEIGHT
      // higher, so what leaves below comes in above. With start 66 and length 58, step 1 gives
      // 84.9 to 132 and, from the copy, 6 to 10.9.
      const top = ((start + (step * HEIGHT) / STEPS) % HEIGHT) - turn
      const from = Math.max(6, top)
      const to = Math.min(HEIGHT, top + length)
      const at = (y: number) => `${x + (lean * y) / 130} ${y}`
      // Pieces of 4 or shorter are dropped, also those whose end lies above their beginning
      // because the copy is wholly out of sight.
      if (to > from + 4) lines += streak(`M${at(from)}L${at(to)}`, light ? '#e4f6ff' : colours.waterLight, width)
    }
  return lines
}

/** Two cells wide and three high. The steps make it fall without end. */
export const waterfall = (step: number): string =>
  frame +
  area('M30 -2H98C100 50 106 96 112 140H16C22 96 28 50 30 -2Z', colours.water) +
  area('M30 -2H98C99 6 99 10 99 16C84 24 44 24 29 16C29 10 29 6 30 -2Z', colours.waterLight, 'fill-opacity=".55"') +
  falling(step) +
  numbers('18 142 14, 38 148 16, 62 150 18, 88 148 16, 110 142 14, 50 138 13, 78 138 13')
    .map(([x, y, radius]) => dot(x, y + ((x + step * 3) % 5) - 2, radius, radius, '#e4f6ff'))
    .join('') +
  numbers('30 146 8, 64 146 10, 98 145 8')
    .map(([x, y, radius]) => dot(x, y, radius, radius, '#ffffff'))
    .join('') +
  streak('M20 172q12 -6 24 0t24 0M70 182q9 -5 18 0t18 0', '#bfe6fb', 4)
