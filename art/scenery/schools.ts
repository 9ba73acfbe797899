import { curve, ellipse, type Layer, mix, polygon, rectangle } from '../drawing'
import { arch } from './tools'

/** A part of a house: its middle, how wide and high its wall is, and what covers it. */
type Wing = readonly [x: number, width: number, height: number, cover: keyof typeof covers, colour: string]

const shade = (colour: string) => mix(colour, '#3b1d6e', 0.22)

const covers = {
  gable: (on: Layer, x: number, y: number, half: number, colour: string) => {
    const top = y - half * 1.05
    on.fill(polygon([x - half - 5, y + 2], [x, top], [x + half + 5, y + 2]), colour)
    on.fill(polygon([x, top], [x + half + 5, y + 2], [x + half * 0.35, y + 2]), shade(colour))
  },
  spire: (on: Layer, x: number, y: number, half: number, colour: string) => {
    const top = y - half * 2.6
    on.fill(polygon([x - half - 3, y + 1], [x, top], [x + half + 3, y + 1]), colour)
    on.fill(polygon([x, top], [x + half + 3, y + 1], [x + half * 0.3, y + 1]), shade(colour))
  },
  dome: (on: Layer, x: number, y: number, half: number, colour: string) => {
    on.fill(
      curve([
        [x - half - 2, y + 1, 1],
        [x - half * 0.8, y - half * 0.8],
        [x, y - half * 1.2],
        [x + half * 0.8, y - half * 0.8],
        [x + half + 2, y + 1, 1],
      ]),
      colour,
    )
    on.fill(ellipse(x - half * 0.4, y - half * 0.55, half * 0.22, half * 0.34), '#ffffff', 0.45)
  },
  battlements: (on: Layer, x: number, y: number, half: number, colour: string) => {
    on.fill(rectangle(x - half - 2, y - 4, half * 2 + 4, 6), colour)
    for (const tooth of [-1, 0, 1]) on.fill(rectangle(x + tooth * (half - 1) - 2.5, y - 9, 5, 6), colour)
  },
}

const STONE = '#e8e2f2'
const PLASTER = '#fdeed2'

/** The schools on the map, from the gate to the castle: each larger than the one before. */
const schools: readonly (readonly Wing[])[] = [
  [
    [-20, 11, 26, 'battlements', '#b9aed6'],
    [20, 11, 26, 'battlements', '#b9aed6'],
    [0, 30, 19, 'gable', '#e5685f'],
  ],
  [[0, 32, 20, 'gable', '#6f9fd8']],
  [
    [17, 12, 34, 'dome', '#f2b04a'],
    [-5, 34, 20, 'gable', '#58a86a'],
  ],
  [
    [-16, 14, 30, 'spire', '#e5685f'],
    [7, 34, 22, 'gable', '#9a78d8'],
  ],
  [
    [0, 26, 36, 'dome', '#4fb0b8'],
    [-19, 18, 18, 'gable', '#e08a4a'],
    [19, 18, 18, 'gable', '#e08a4a'],
  ],
  [
    [-21, 12, 32, 'spire', '#58a86a'],
    [21, 12, 32, 'spire', '#58a86a'],
    [0, 34, 24, 'gable', '#d86a9a'],
  ],
  [
    [-18, 20, 24, 'battlements', '#b9aed6'],
    [18, 20, 24, 'battlements', '#b9aed6'],
    [0, 20, 36, 'gable', '#3f7fd0'],
  ],
  [
    [0, 13, 46, 'spire', '#f2b04a'],
    [-19, 24, 23, 'gable', '#8a5fd0'],
    [19, 24, 23, 'gable', '#8a5fd0'],
  ],
  [
    [-25, 11, 34, 'spire', '#e5685f'],
    [25, 11, 34, 'spire', '#e5685f'],
    [0, 15, 42, 'spire', '#f2b04a'],
    [0, 42, 24, 'battlements', '#b9aed6'],
  ],
]

const SIZE = 1.25

/** The school of a grade, with its feet at x, y. */
export function drawSchool(on: Layer, grade: number, x: number, y: number): void {
  const wings = schools[grade]!
  wings.forEach(([fromMiddle, wide, high, cover, colour], place) => {
    const [middle, width, height] = [x + fromMiddle * SIZE, wide * SIZE, high * SIZE]
    const [left, top] = [middle - width / 2, y - height]
    const wall = cover === 'gable' ? PLASTER : STONE
    on.fill(rectangle(left, top, width, height), wall).fill(rectangle(left + width * 0.7, top, width * 0.3, height), shade(wall))
    covers[cover](on, middle, top, width / 2, colour)
    const isFront = place === wings.length - 1
    if (isFront) on.fill(arch(middle, y - 17, 12, 17), '#8c5a40')
    if (high > 28) on.fill(arch(middle, top + 7, 6, 10), '#6f8fd8')
    if (isFront && wide > 30) for (const side of [-1, 1]) on.fill(rectangle(middle + side * width * 0.33 - 3.5, y - 16, 7, 7), '#8fc4ea')
  })
}
