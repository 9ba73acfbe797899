/*
 * Paints an arena at night, from the farthest row of seats down to the sand. `sag` bends the
 * crowd, the wall, the torches and the banners along one curve, so whatever hangs on the stands
 * has to add it to its height. The wall is painted before the ground, whose upper edge covers the
 * wall's foot. The variety in the crowd comes from remainders of seat and row numbers, so the same
 * people cheer on each run.
 */
import { ellipse, type Layer, mix, polygon, rectangle, unite } from '../drawing'
import { HEIGHT, type Scene, WIDTH } from './tools'

const middle = WIDTH / 2
const columns = Array.from({ length: 41 }, (_, i) => (i / 40) * WIDTH)
/** The stands curve around the ring: everything on them hangs a little lower in the middle. */
const sag = (x: number) => 16 * (1 - ((x - middle) / middle) ** 2)
const strip = (on: Layer, from: number, to: number, colour: string) =>
  on.fill(polygon(...columns.map(x => [x, from + sag(x)] as const), ...[...columns].reverse().map(x => [x, to + sag(x)] as const)), colour)

const night = '#2b2360'
const dresses = ['#e0564f', '#4a92e0', '#e6a23c', '#52b788']

/** From far above down to the wall, each row larger and in more light. */
const rows = [
  { y: 28, size: 0.62, light: 0.1 },
  { y: 62, size: 0.72, light: 0.25 },
  { y: 100, size: 0.82, light: 0.4 },
  { y: 144, size: 0.94, light: 0.6 },
  { y: 194, size: 1.06, light: 0.8 },
]

/** The stands are full. Here and there somebody cheers, or wears a bright colour. */
function crowd(on: Layer): void {
  rows.forEach(({ y, size, light }, row) => {
    const width = 38 * size
    const usual = mix(night, '#8467c4', light)
    strip(on, y + 8 * size, y + 60, mix(night, '#4a3d92', light))
    // Counts on until a seat starts a whole width beyond the right edge, so that no row ends short
    // of it.
    for (let seat = 0; seat * width < WIDTH + width; seat++) {
      const x = (seat + (row % 2) / 2) * width
      const place = y + sag(x) + ((seat * 7 + row * 3) % 4)
      // Neighbouring seats run through all values from 0 to 30, since 13 and 31 share no factor.
      // Four of them (3, 10, 17, 24) give a bright dress and six (1, 6, 11, 16, 21, 26) raised
      // arms; none gives both.
      const draw = (seat * 13 + row * 29) % 31
      const dress = draw % 7 === 3 ? mix(usual, dresses[(seat + row) % dresses.length]!, 0.35 + 0.4 * light) : usual
      const body = unite(
        ellipse(x, place + 20 * size, 15 * size, 14 * size),
        rectangle(x - 15 * size, place + 20 * size, 30 * size, 34 * size),
      )
      on.fill(body, dress)
      if (draw % 5 === 1) for (const side of [-1, 1]) on.fill(arm(x, place, side * size), dress)
      on.fill(ellipse(x, place, 10.5 * size, 11.5 * size), mix(night, '#c9a2d6', 0.2 + 0.75 * light))
    }
  })
}

/** A raised arm; a negative size is the other one. */
function arm(x: number, y: number, size: number) {
  // Only the sideways offsets may change sign. The heights need the absolute size, or the mirrored
  // arm would point down.
  const tall = Math.abs(size)
  return polygon(
    [x + 6 * size, y + 26 * tall],
    [x + 15 * size, y - 20 * tall],
    [x + 24 * size, y - 18 * tall],
    [x + 17 * size, y + 30 * tall],
  )
}

function torch(on: Layer, x: number, y: number): void {
  on.fill(ellipse(x, y - 22, 66), '#ffb45e', 0.14).fill(ellipse(x, y - 22, 42), '#ffc978', 0.2)
  on.fill(polygon([x - 13, y], [x + 13, y], [x + 7, y + 44], [x - 7, y + 44]), '#4a3168')
  on.fill(polygon([x, y - 50], [x + 14, y - 20], [x + 11, y + 1], [x - 11, y + 1], [x - 14, y - 20]), '#ff8a3c')
  on.fill(polygon([x + 1, y - 28], [x + 7, y - 10], [x + 5, y], [x - 5, y], [x - 7, y - 12]), '#ffe08a')
}

function banner(on: Layer, x: number, y: number, colour: string): void {
  on.fill(polygon([x - 30, y], [x + 30, y], [x + 30, y + 72], [x, y + 58], [x - 30, y + 72]), colour)
  on.fill(polygon([x + 16, y], [x + 30, y], [x + 30, y + 72], [x + 16, y + 65]), mix(colour, '#3b1d6e', 0.28))
  on.fill(ellipse(x, y + 28, 12), '#ffe9b0')
}

/** The arena in the evening: the seats are taken, and the light falls on the sand. */
const arena: Scene = {
  name: 'arena-night',
  back: [
    [0, '#1f1a50'],
    [1, night],
  ],
  draw: on => {
    crowd(on)
    strip(on, 208, 222, '#c193c0')
    strip(on, 222, 372, '#7d5b98')
    strip(on, 222, 230, '#5b3f80')
    // Torches stand 291 apart from 116 on; the banners start at 262, about halfway between the
    // first two.
    for (let i = 0; i < 6; i++) torch(on, 116 + i * 291, 250 + sag(116 + i * 291))
    const cloths = ['#d94f54', '#e6a23c', '#4a92e0', '#8b62e0', '#d94f54']
    for (const [i, cloth] of cloths.entries()) banner(on, 262 + i * 291, 224 + sag(262 + i * 291), cloth)

    // Bends against `sag`: 308 in the middle and 358 at both sides.
    const edge = (x: number) => 308 + 50 * ((x - middle) / middle) ** 2
    const below = (drop: number) => polygon(...columns.map(x => [x, edge(x) + drop] as const), [WIDTH, HEIGHT], [0, HEIGHT])
    // Each layer starts 12 lower than the one before, which leaves a band of the first two
    // colours.
    on.fill(below(0), '#5b3f80').fill(below(12), '#9c6a72').fill(below(24), '#b97d5c')
    on.fill(ellipse(middle, 560, 830, 214), '#cf9a60').fill(ellipse(middle, 548, 720, 172), '#e0b070')
    // The smaller ellipse in the sand's colour turns the light one into a ring, 18 wide at the
    // sides and 9 at top and bottom.
    on.fill(ellipse(middle, 548, 690, 160), '#f5d491').fill(ellipse(middle, 548, 672, 151), '#e0b070')
    on.fill(ellipse(middle, 540, 520, 112), '#eec583')
  },
}

export const evening: readonly Scene[] = [arena]
