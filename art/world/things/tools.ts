/*
 * Holds the painting kit the things are made with: palettes, ground shadows, plants, rocks, beasts
 * and parts of buildings. Helpers that take a layer `on` paint straight onto it and return
 * nothing, for use inside a `picture` callback. The others return SVG strings, to be joined in
 * painting order, shadows first. Small helpers feed larger ones: `shrub` goes through `crown` to
 * `clumps`, and `statue` recolours what `beast` returns.
 */
import { drawings, fullBody } from '../../beasts/figures'
import { ellipse, fitting, intersect, type Layer, mix, moved, polygon, rectangle, subtract, unite } from '../../drawing'
import { corners, dot, inked, type Numbers, numbers, outline, picture, placed, plain, soft, trace } from '../paint'

export const WOOD = '#c98f58'
export const PALE = '#e3b47c'
export const DEEP = '#9a6440'
export const IRON = '#5d5a86'
export const GOLD = '#f2b23a'
export const BRIGHT = '#ffd978'

/** From dark to light. */
export type Tones = readonly [deep: string, mid: string, light: string]
export const OAK: Tones = ['#35894a', '#4aa552', '#74c45c']
export const HEDGE: Tones = ['#2f7d4a', '#459a54', '#76bf62']

// ---- shadows and light on the ground

const shadowOf =
  (usual: string, opacity: number) =>
  (x: number, y: number, radiusX: number, radiusY: number, colour = usual, seen = opacity): string =>
    dot(x, y, radiusX, radiusY, colour, seen)
/**
 * Each binds a usual colour and strength that a call may still override; the fountain, for one,
 * halves the strength to 0.14.
 */
export const shadow = shadowOf('#2c5a34', 0.28)
export const deepShadow = shadowOf('#123a3a', 0.3)
export const softShadow = shadowOf('#3a3560', 0.22)
export const roomShadow = shadowOf('#6b3f2a', 0.3)

/**
 * Three ovals lie on top of each other, so their opacities build up towards the middle: 0.16 at
 * the edge, about 0.33 further in and about 0.52 at the heart. `flat` below 1 presses the light
 * onto the ground.
 */
export const glow = (x: number, y: number, radius: number, colour: string, flat = 0.6): string =>
  numbers('1 0.16, 0.72 0.2, 0.45 0.28')
    .map(([share, opacity]) => dot(x, y, radius * share, radius * share * flat, colour, opacity))
    .join('')

// ---- what grows

/** Leaves in clumps, each with its middle and radius, lit from the upper left. */
export function clumps(on: Layer, places: readonly Numbers[], [deep, mid, light]: Tones): void {
  const clump = (x: number, y: number, radius: number) => ellipse(x, y, radius, radius * 0.92)
  // The fallback gives `unite` its first shape when `places` is empty; a dot of radius 1 at the
  // origin is then painted.
  const [first = clump(0, 0, 1), ...others] = places.map(([x, y, radius]) => clump(x, y, radius))
  const all = unite(first, ...others)
  on.fill(all, deep)
  for (const [x, y, radius] of places) {
    // Mid tone may spill over neighbouring clumps, being cut by the whole crown, while the light
    // below is cut by its own clump. For radius 20 the mid patch moves 2 left and 2.8 up, which
    // leaves dark edges at the lower right.
    on.fill(intersect(ellipse(x - radius * 0.1, y - radius * 0.14, radius * 0.86, radius * 0.78), all), mid)
    on.fill(intersect(ellipse(x - radius * 0.24, y - radius * 0.34, radius * 0.52, radius * 0.42), clump(x, y, radius)), light)
  }
}

/** The same with a few leaves drawn. */
export function crown(on: Layer, places: readonly Numbers[], tones: Tones): void {
  clumps(on, places, tones)
  for (const [x, y, radius] of places)
    for (const [right, down] of numbers('-0.1 0.28, 0.42 -0.02, 0.28 0.5'))
      on.line(trace('-6 -3, 0 3, 6 -3', x + right * radius, y + down * radius), 3, tones[0])
}

/**
 * The zeros fill up the tuple, of which `clumps` and `crown` read three numbers. The side clumps
 * reach 1.24 times `radius` from the middle, so leave more room than `radius` suggests.
 */
export const shrub = (on: Layer, x: number, y: number, radius: number, tones = OAK): void =>
  crown(
    on,
    numbers('-0.62 0 0.62, 0.62 0.04 0.6, 0 -0.34 0.74').map(([right, down, share]) => [
      x + right * radius,
      y + down * radius,
      share * radius,
      0,
      0,
      0,
    ]),
    tones,
  )

/**
 * `y` lies near the foot: at size 2 the stem runs from 24 above it to 4 below. The cap follows the
 * stem to hide its upper end.
 */
export function mushroom(on: Layer, x: number, y: number, size: number, colour = '#e5583f'): void {
  inked(on, rectangle(x - 5 * size, y - 12 * size, 10 * size, 14 * size, 4 * size), '#fff1d6', { outline: 2 })
  inked(on, outline('-14 -10, -10 -22, 0 -27, 10 -22, 14 -10, 0 -8', x, y, size), colour, { outline: 2 })
  for (const [right, down, radius] of numbers('-5 -17 2.6, 5 -19 3, 0 -12 2'))
    on.fill(ellipse(x + right * size, y + down * size, radius * size), '#fffdf4')
}

/** Five petals round a heart. */
export const blossom = (x: number, y: number, radius: number, petals: string, heart = '#ffd34d'): string =>
  [0, 72, 144, 216, 288]
    .map(degrees => {
      // Sine for x and minus cosine for y put 0 degrees at the top, as y grows downwards. With
      // radius 5 the first petal sits 5 above the middle.
      const angle = (degrees * Math.PI) / 180
      return dot(x + Math.sin(angle) * radius, y - Math.cos(angle) * radius, radius * 0.78, radius * 0.78, petals)
    })
    .join('') + dot(x, y, radius * 0.62, radius * 0.62, heart)

/** The same on its stem. */
export const flower = (x: number, y: number, radius: number, petals: string, heart?: string): string =>
  `<path d="M${x} ${y}v${radius * 2.6}" stroke="#3f8f3f" stroke-width="${radius * 0.6}" stroke-linecap="round"/>` +
  blossom(x, y, radius, petals, heart)

// ---- stone and crystal

export function rock(on: Layer, x: number, y: number, size: number, colour = '#b9b2c6'): void {
  // The outline is scaled by `size` but the shadow's offset is not, so it is multiplied here: 9.8
  // at size 1.4.
  soft(on, outline('-24 0, -22 -18, -8 -32, 10 -30, 23 -14, 24 0, 0 4', x, y, size), colour, { shadow: [7 * size, 7 * size] })
  on.fill(outline('-14 -18, -5 -27, 7 -25, -2 -18', x, y, size), mix(colour, '#ffffff', 0.5))
}

export const crystals = (colour: string, ground: string, halo = ''): string =>
  deepShadow(32, 118, 29, 8, ground, 0.4) +
  halo +
  picture(on => {
    // The tallest shaft comes last and stands in front. Its corners are in units of width and
    // height, with minus 1 as the tip: the first shaft rises from y 116 to 64.
    for (const [x, y, height, width] of numbers('16 116 52 8, 48 118 44 8, 32 121 92 12')) {
      inked(on, corners('-1 0, -1.1 -0.68, -0.2 -1, 1 -0.62, 0.9 0', x, y, width, height), colour, { outline: 2, shadow: [width * 0.7, 0] })
      on.fill(corners('-0.7 -0.04, -0.8 -0.64, -0.25 -0.88, -0.2 -0.04', x, y, width, height), '#ffffff', 0.55)
    }
  })

const STONE = ['#857f9b', '#eeeaf2'] as const

/** A beast of the game, standing in a square. */
export function beast(kind: string, x: number, y: number, size: number): string {
  const drawing = drawings[kind]
  // Fails at once on an unknown name, so a misspelt kind stops the drawing instead of leaving a
  // hole.
  if (!drawing) throw new Error(`there is no ${kind}`)
  const figure = fullBody(drawing)
  const fit = fitting(figure, size, size)
  return placed(figure.elements(), x + fit.x, y + fit.y, fit.scale)
}

/** The same hewn in stone. */
export const statue = (kind: string, x: number, y: number, size: number): string =>
  beast(kind, x, y, size).replace(/#([0-9a-f]{6})/gi, (colour: string) => {
    if (colour === '#2a1a3a') return '#6d6883'
    const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(i => Number.parseInt(colour.slice(i, i + 2), 16))
    // The weights add up to 1, and dividing by 245 lets very light colours pass 1, hence the cap:
    // white gives 1.04 and becomes 1. '#ffcf5a' comes to 208.65, a share of about 0.85 between the
    // dark and the light stone.
    return mix(...STONE, Math.min(1, (red * 0.4 + green * 0.45 + blue * 0.15) / 245))
  })

// ---- buildings

/** A line of a roof: its left and right end, and how low it lies. */
type RoofLine = readonly [left: number, right: number, y: number]

/** A roof of round tiles. */
export function tiled(
  on: Layer,
  [left, right, top]: RoofLine,
  [eaveLeft, eaveRight, eave]: RoofLine,
  [base, light, deep]: readonly [string, string, string],
): void {
  const roof = outline(
    [
      `${left + 8} ${top}!`,
      `${right - 8} ${top}!`,
      `${right} ${top + 8}`,
      `${eaveRight} ${eave - 12}`,
      `${eaveRight - 4} ${eave}!`,
      `${eaveLeft + 4} ${eave}!`,
      `${eaveLeft} ${eave - 12}`,
      `${left} ${top + 8}`,
    ].join(', '),
  )
  // Rows are about 24 high and at least two: a roof 130 deep gets 5 rows of 26.
  const rows = Math.max(2, Math.round((eave - top) / 24))
  const height = (eave - top) / rows
  on.fill(moved(roof, 0, 9), '#5d2a4a', 0.32)
  on.fill(roof, deep)
  // Works from the eave up, because each tile hangs 3 units over the row below and must be painted
  // after it. Odd rows are shifted by 17, half a tile, and the start 40 left of the eave lets the
  // roof's outline cut the first tiles.
  for (let row = rows - 1; row >= 0; row--)
    for (let x = eaveLeft - 40 + (row % 2) * 17; x < eaveRight + 20; x += 34) {
      const y = top + row * height
      const low = height * 0.62
      const tile = intersect(outline(`1 -6!, 33 -6!, 33 ${low}, 17 ${height + 3}, 1 ${low}`, x, y), roof)
      if (tile.isEmpty()) continue
      // The choice depends on row and column alone, so a roof looks the same each time. Row 1 with
      // column 1 gives 10, divisible by 5, and so a light tile.
      on.fill(tile, (row * 7 + Math.round(x / 34) * 3) % 5 === 0 ? light : base)
      on.fill(intersect(rectangle(x + 7, y + 1, 13, 4, 2), roof), '#ffffff', 0.22)
    }
  on.fill(intersect(rectangle(left - 10, top, right - left + 20, 13, 6), roof), light)
  // Taking away the roof moved 14 to the left leaves a shaded strip along the right edge.
  on.fill(subtract(roof, moved(roof, -14, 0)), '#5d1538', 0.18)
}

/** A round-topped window with somebody at home. */
export function litWindow(on: Layer, x: number, y: number, width: number, height: number, frame = DEEP): void {
  // `x` is the middle of the window and `y` lies below the top of its arch, which rises 0.18 of
  // the height above it. The frame goes first, 5 units wider on each side and at the foot, so it
  // shows around the pane.
  soft(on, outline('-0.5 1!, -0.5 0.2, 0 -0.2, 0.5 0.2, 0.5 1!', x, y, width + 10, height + 5), frame, plain)
  on.fill(outline('-0.5 1!, -0.5 0.25, 0 -0.18, 0.5 0.25, 0.5 1!', x, y, width, height), '#ffdf7e')
  on.fill(rectangle(x - 1.8, y - height * 0.1, 3.6, height * 1.1), frame)
  on.fill(rectangle(x - width / 2, y + height * 0.48, width, 3.6), frame)
}

/** Five cells wide and high, with the way in at the middle of the lowest row. */
export const circusTent = ([one, two, three]: readonly [string, string, string]): string =>
  deepShadow(160, 306, 158, 15, '#6a4a3a', 0.32) +
  picture(on => {
    const whole = outline('160 54!, 196 128, 318 176!, 304 306!, 16 306!, 2 176!, 124 128')
    const roof = outline('160 54!, 196 128, 318 176!, 300 196, 160 186, 20 196, 2 176!, 124 128')
    soft(on, whole, two, plain)
    for (const x of [8, 96, 184, 272]) on.fill(intersect(corners('0 170, 44 170, 42 310, 2 310', x, 0), whole), mix(one, two, 0.12))
    on.fill(intersect(rectangle(0, 186, 320, 16), whole), '#5d2a4a', 0.2)
    soft(on, roof, two, { shadow: [12, 0] })
    // The wedges meet at y 40, above the roof's tip at 54, and end below its hem; the roof's
    // outline trims both.
    for (const [left, right] of numbers('2 52, 98 142, 178 222, 268 318'))
      on.fill(intersect(polygon([160, 40], [left, 210], [right, 210]), roof), one)
    for (let i = 0; i < 7; i++)
      soft(on, outline('0 184!, 42 184!, 38 200, 21 207, 4 200', 14 + i * 42, 0), i % 2 ? three : one, { shadow: null, rim: 1.5 })
    // The way in, with a warm light inside
    on.fill(outline('112 310!, 136 236, 160 206!, 184 236, 208 310!'), '#5a3350')
    on.fill(outline('128 310!, 146 250, 160 224!, 174 250, 192 310!'), '#ffcf6a')
    on.fill(ellipse(160, 304, 26, 10), '#fff0b8')
    // `side` mirrors the curtain around x 160, so one outline serves for both and covers the edges
    // of the doorway.
    for (const side of [-1, 1]) soft(on, outline('4 204!, 30 240, 50 308!, 62 308!, 40 214', 160, 0, side, 1), three, plain)
    // The third number turns the flag: the right one flies left, from x 303 to 272, and stays
    // within the 320 units of the tent.
    for (const [x, y, side] of numbers('160 6 1, 14 128 1, 306 128 -1')) {
      const isTop = x === 160
      inked(on, rectangle(x - 3, y, 6, isTop ? 56 : 54, 3), PALE, { outline: 2, shadow: null })
      inked(on, outline('3 4!, 34 13!, 3 24!', x, y, side, 1), isTop ? three : one, { outline: 2, shadow: [0, 4] })
    }
  })
