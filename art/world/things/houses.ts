/*
 * Draws village houses, a belfry, an aisle piece and a snowed-in lodge, and files each under a
 * name with a map of letters for the cells it covers. One drawing function makes most of the
 * buildings: its options pick roof, colours and extras, and a hook lets a caller paint first,
 * behind everything else. Shapes are laid down back to front, so the order of the calls decides
 * what hides what. Heights count downwards, and a drawing that rises above its own zero line has
 * to be moved down by whole cells to fit its map.
 */
import { ellipse, ink, intersect, type Layer, mix, moved, polygon, rectangle, subtract } from '../../drawing'
import { CELL, inked, numbers, outline, picture, placed, plain, soft, trace } from '../paint'
import { type Things, thing } from './thing'
import { DEEP, flower, shadow, tiled } from './tools'

// Houses of the villages: cream walls, timber, flowers at the windows. Most of them are schools.

export const CREAM = '#f8e8c8'
const TIMBER = '#b5794e'
export const SILL = '#cbbdb4'
export const PLINTH = '#b9a9a4'

/**
 * Order matters, because the tuple is read by position: the wing takes base and light for its two
 * rows of tiles and deep for the ridge, while a dormer's gable takes deep.
 */
type Roof = readonly [base: string, light: string, deep: string]
const RED: Roof = ['#e2604a', '#ea7456', '#a83a4a']
const GREEN: Roof = ['#4fa08a', '#6cbca2', '#2f7566']
const PLUM: Roof = ['#8a6fc9', '#a68be0', '#5f4a9e']
const BLUE: Roof = ['#5f8fd0', '#76a3de', '#3d69ad']

/** A lit window of four panes. */
export function pane(on: Layer, x: number, y: number, width = 40, height = 38, hasSill = true): void {
  // Here x is the middle of the window and y the top of its glass. The frame is a larger dark
  // shape laid underneath, 5 units wider on every side: a window at 132, 222 has glass from 112 to
  // 152 and a frame from 107 to 157.
  soft(on, rectangle(x - width / 2 - 5, y - 5, width + 10, height + 10, 6), DEEP, plain)
  on.fill(rectangle(x - width / 2, y, width, height, 3), '#ffe79a')
  const left = x - width / 2
  // A paler slanting patch over the glass. For a window at 132, 222 it climbs from 112, 260 to
  // 136, 222 and narrows to the right edge at 152, 226.
  on.fill(polygon([left, y + height], [left, y + height / 2], [x + width * 0.1, y], [x + width / 2, y], [x + width / 2, y + 4]), '#fff6cf')
  // The bars have to follow both glass colours, or the bright patch would cut through them.
  on.fill(rectangle(x - 2, y, 4, height), DEEP).fill(rectangle(left, y + height * 0.48, width, 4), DEEP)
  if (hasSill) soft(on, rectangle(left - 8, y + height + 3, width + 16, 11, 4), '#b5714a', { shadow: [0, 4] })
}

/**
 * The default petal colours, used in turn along a sill. An empty list of petals still works: the
 * remainder by zero gives NaN, nothing is found there, and the first colour here steps in. Every
 * second flower sits 4 units higher, so the house's flowers at 112 and 126 land at heights 266 and
 * 262.
 */
const PETALS = ['#ff8ab5', '#fffdf4', '#ffb84d', '#c79af5'] as const
/** Flowers on the window sills. */
export const sillFlowers = (places: readonly number[], y: number, petals: readonly string[] = PETALS): string =>
  places.map((x, i) => flower(x, y - (i % 2) * 4, 5, petals[i % petals.length] ?? PETALS[0])).join('')

/** Straw on the walls of the plain house. */
function thatch(on: Layer): void {
  // The ragged lower edge, 17 points from right to left: 397 189, 375 197 and so on to 45 189. The
  // direction matters, since the roof outline reaches the fringe from its right corner at 410 and
  // leaves it for the left corner at 38.
  const fringe = Array.from({ length: 17 }, (_, i) => `${397 - i * 22} ${i % 2 ? 197 : 189}`).join(', ')
  const roof = outline(`122 40, 326 40, 340 52, 410 180, ${fringe}, 38 180, 108 52`)
  on.fill(moved(roof, 0, 10), '#5d2a4a', 0.3).fill(roof, '#e2b65a')
  // Six rows of short straws, odd rows shifted by 9, half the step of 18. The grid is wider than
  // the upper roof, so each straw is cut to the roof's shape instead of being tested against the
  // slopes.
  for (let row = 0; row < 6; row++)
    for (let x = 40 + (row % 2) * 9; x < 417; x += 18)
      on.fill(intersect(rectangle(x, 60 + row * 24.3, 4, 17, 2), roof), row % 2 ? '#c9963f' : '#f2cf7e')
  on.fill(intersect(outline('102 38!, 346 38!, 342 64, 224 70, 106 64'), roof), '#c9963f')
  for (let x = 120; x < 312; x += 26) on.line(trace('0 46, 13 60!, 26 46', x, 0), 3, '#f2cf7e')
  // Taking away a copy moved 14 to the left leaves a strip along the right-hand edge, which
  // becomes the shaded side.
  on.fill(subtract(roof, moved(roof, -14, 0)), '#5d1538', 0.16)
}

/**
 * What a caller leaves out falls back to the defaults of the drawing function: cream walls, a
 * brown door, a dormer and flowers, but no chimney.
 */
type House = {
  /** Without tiles, it is thatched. */
  roof?: Roof
  /**
   * Paints the dormer's front as well as the main wall.
   */
  wall?: string
  /**
   * The door's frame and plank lines are mixed from this colour, so one value recolours them all.
   */
  door?: string
  hasDormer?: boolean
  hasChimney?: boolean
  hasFlowers?: boolean
  /** Draws what rises behind the roof. */
  behind?: (on: Layer) => void
}

/** Seven cells wide and five high, its door in the middle of the lowest row. */
const house = ({ roof, wall = CREAM, door = '#d0894e', hasDormer = true, hasChimney, hasFlowers = true, behind }: House) =>
  shadow(224, 307, 159, 13) +
  picture(on => {
    // Must stay first: the walls and roof painted afterwards hide the foot of whatever rises here.
    behind?.(on)
    // The wall begins at 158, above the eaves at about 190, so the roof overlaps it and no gap can
    // open between them.
    soft(on, rectangle(78, 158, 292, 150, 4), wall, { shadow: [12, 0] })
    on.fill(rectangle(78, 188, 292, 16), '#5d2a4a', 0.18)
    for (const x of [78, 356]) soft(on, rectangle(x, 168, 14, 140), TIMBER, plain)
    for (const x of [176, 258]) on.fill(rectangle(x, 192, 10, 116), TIMBER)
    // Three foundation stones on each side of the door, 34.5 wide at steps of 36.5. They end at
    // 186.5 and start again at 261.5, which leaves the door frame from 190 to 258 free.
    for (const x of [79, 115.5, 152, 261.5, 298, 334.5]) soft(on, rectangle(x, 286, 34.5, 22, 7), PLINTH, { shadow: [3, 4] })
    pane(on, 132, 222)
    pane(on, 314, 222)
    // The frame is a darker door shape, 7 units wider on each side, and shows only where the door
    // painted next does not cover it.
    soft(on, outline('190 314!, 190 238, 204 216, 224 210, 244 216, 258 238, 258 314!'), mix(door, '#3a1d2e', 0.4), plain)
    soft(on, outline('197 314!, 197 242, 208 223, 224 217, 240 223, 251 242, 251 314!'), door, { shadow: [7, 0] })
    for (const x of [215, 233]) on.fill(rectangle(x - 1.5, 221, 3, 92), mix(door, '#3a1d2e', 0.25))
    inked(on, ellipse(242, 270, 4.5), '#ffd24d', { outline: 1.6, shadow: null })
    // The step covers the feet of door and frame, which run down to 314.
    soft(on, rectangle(184, 308, 80, 12, 4), SILL, { shadow: [0, 4] })
    // The stack reaches down to 82 and is painted before the roof, which hides its lower end and
    // makes it seem to come through.
    if (hasChimney) {
      soft(on, rectangle(292, 12, 36, 70, 4), '#c9a08c', { shadow: [9, 0] })
      soft(on, rectangle(286, 4, 48, 14, 5), '#e0c0ac', { shadow: [0, 5] })
    }
    if (roof) tiled(on, [112, 336, 40], [40, 408, 192], roof)
    else thatch(on)
    // The dormer stands on the finished roof, so it has to come after it. Without tiles its gable
    // takes a straw colour, and its small window has no sill.
    if (hasDormer) {
      soft(on, outline('182 138!, 182 98, 224 60!, 266 98, 266 138!'), wall, { shadow: [8, 0] })
      soft(on, outline('166 108!, 224 48!, 282 108!, 270 120!, 224 72!, 178 120!'), roof?.[2] ?? '#c9963f', plain)
      pane(on, 224, 96, 28, 26, false)
    }
  }) +
  (hasFlowers ? sillFlowers([112, 126, 140, 152, 294, 308, 322, 334], 266) : '')

/**
 * The body, the clapper and the height of the hook all follow size, but the hook's line stays 4
 * thick. Around y the bell reaches further up than down, so y is not its top: at size 1.35 and y
 * 146 the hook starts near 116.
 */
export function bell(on: Layer, x: number, y: number, size = 1): void {
  on.line(trace('0 -22, 0 -12', x, y, 1, size), 4, DEEP)
  inked(on, outline('-7 -14, 0 -18, 7 -14, 11 4, 18 12!, -18 12!, -11 4', x, y, size), '#ffc53d', { outline: 2.2, shadow: [5, 3] })
  inked(on, ellipse(x, y + 14 * size, 4.5 * size), '#e08a2e', { outline: 1.8, shadow: null })
}

/**
 * A facing of -1 mirrors the outline and the wing line about x. The eye is a plain ellipse, so its
 * offset has to be multiplied by facing separately.
 */
const dove = (on: Layer, x: number, y: number, facing: 1 | -1) => {
  inked(on, outline('-16 -4!, -4 -8, 2 -14, 9 -13, 10 -6, 6 2, -4 5', x, y, facing, 1), '#fffdf4', { outline: 1.8, shadow: [3, 3] })
  on.fill(ellipse(x + 6 * facing, y - 10, 1.4), ink)
  on.line(trace('-9 -3, -2 0, 4 -4', x, y, facing, 1), 1.8, '#b3a7bd')
}

/** A bell tower for a roof: five cells wide on the sheet, its foot stands on the tiles. */
const belfry = () =>
  picture(on => {
    on.fill(rectangle(98, 178, 124, 12, 4), '#5d2a4a', 0.3)
    soft(on, rectangle(100, 96, 120, 88, 4), CREAM, { shadow: [12, 0] })
    on.fill(rectangle(100, 96, 120, 14), '#5d2a4a', 0.2)
    soft(on, outline('122 180!, 122 132, 136 112, 160 106, 184 112, 198 132, 198 180!'), '#6b4658', plain)
    bell(on, 160, 146, 1.35)
    for (const x of [98, 210]) soft(on, rectangle(x, 96, 12, 88, 3), TIMBER, plain)
    soft(on, rectangle(92, 176, 136, 14, 5), TIMBER, { shadow: [0, 5] })
    // Painted after walls and posts, because the eaves at 100 must cover their tops at 96.
    tiled(on, [144, 176, 30], [76, 244, 100], RED)
    inked(on, rectangle(157, 6, 6, 28, 2), '#ffcf5a', { outline: 2, shadow: null })
    inked(on, outline('162 6!, 192 14!, 162 24!'), '#5b8df0', { outline: 2, shadow: [0, 3] })
    dove(on, 34, 106, 1)
    dove(on, 288, 98, -1)
    dove(on, 40, 176, 1)
    dove(on, 284, 180, -1)
  })

/** The side aisle of the great house: roof above, a tall window below; repeats to the side. */
const wing = () =>
  shadow(64, 122, 66, 10) +
  picture(on => {
    // Two cells are 128 wide, and the wall runs from -2 to 130 without rim or shadow, so
    // neighbouring copies overlap and show no seam.
    soft(on, rectangle(-2, 40, 132, 78, 0), CREAM, { shadow: null, rim: 0 })
    on.fill(rectangle(-2, 52, 132, 12), '#5d2a4a', 0.18)
    for (const x of [-2, 58]) on.fill(rectangle(x, 48, 10, 70), TIMBER)
    for (let i = 0; i < 4; i++) soft(on, rectangle(i * 32 + 1, 98, 30, 22, 7), PLINTH, { shadow: [3, 4] })
    for (const x of [33, 97]) {
      soft(on, outline('-17 96!, -17 72, 0 56, 17 72, 17 96!', x, 0), DEEP, plain)
      on.fill(outline('-12 92!, -12 74, 0 62, 12 74, 12 92!', x, 0), '#ffe79a')
      on.fill(rectangle(x - 1.5, 62, 3, 30), DEEP)
    }
    for (const [y, k] of numbers('0 0, 22 1'))
      for (let x = -32 + k * 16; x < 130; x += 32) {
        // Cutting at 0 and 128 makes the roof repeat. In the second row, shifted by half a tile,
        // the tile at 112 is cut after 16 units, and the next copy's tile at -16 supplies the
        // other half.
        on.fill(intersect(outline('0 0!, 32 0!, 32 16, 16 30, 0 16', x, y), rectangle(0, 0, 128, 60)), k ? RED[0] : RED[1])
        on.fill(intersect(rectangle(x + 8, y + 4, 12, 4, 2), rectangle(0, 0, 128, 60)), '#ffffff', 0.22)
      }
    on.fill(rectangle(0, 0, 128, 5), RED[2])
  })

const strawCone = (on: Layer) => {
  const hat = outline('224 -118!, 256 -80, 292 -36, 276 -28, 258 -34, 242 -27, 224 -34, 206 -27, 190 -34, 172 -28, 156 -36, 192 -80')
  on.fill(moved(hat, 0, 8), '#5d2a4a', 0.3)
  on.fill(hat, '#e2b65a')
  for (const [x, y] of numbers('222 -104, 206 -82, 236 -84, 190 -56, 214 -60, 240 -58, 262 -54, 178 -42, 226 -44, 252 -42'))
    on.fill(intersect(rectangle(x, y, 4, 15, 2), hat), '#c9963f')
  on.fill(subtract(hat, moved(hat, -14, 0)), '#5d1538', 0.16)
}

/** A small tower with a bell under a hat of straw. */
const bellCote = (on: Layer) => {
  // Drawn in the house's own coordinates, mostly above zero. The walls go down to 60 so that the
  // roof, which starts near 40, hides their lower edge.
  soft(on, rectangle(180, -50, 88, 110, 4), CREAM, { shadow: [11, 0] })
  soft(on, outline('200 44!, 200 -2, 210 -18, 224 -23, 238 -18, 248 -2, 248 44!'), '#6b4658', plain)
  bell(on, 224, 14, 1.15)
  for (const x of [178, 259]) soft(on, rectangle(x, -50, 11, 100, 3), TIMBER, plain)
  strawCone(on)
  inked(on, ellipse(224, -120, 7), '#ffcf5a', { outline: 2.2, shadow: null })
}
/**
 * The knob on the straw hat reaches up to -127. Two cells of 64 move it down to 1, just inside the
 * picture.
 */
const villageSchool = () => placed(house({ door: '#5b8df0', behind: bellCote }), 0, 2 * CELL)

/** The blue house of the mountains, deep in snow. */
const lodge = () =>
  placed(house({ roof: BLUE, wall: '#c9935f', hasChimney: true, hasFlowers: false }), 0, 3 * CELL) +
  picture(on => {
    // The const assertion keeps the shadow a fixed pair instead of a list of numbers of unknown
    // length.
    const white = { shadow: [4, 7], shade: '#b4cbe9' } as const
    // Icicles along the eaves, 14 apart, with each i that leaves 1 when divided by 4 skipped. The
    // tips vary by remainder: i = 0 ends at 392, 2 at 402 and 3 at 397.
    for (let i = 0; i < 26; i++)
      if (i % 4 !== 1) on.fill(outline(`0 378!, 10 378!, 5 ${392 + ((i * 7) % 4) * 5}!`, 46 + i * 14, 0), '#d8f3ff')
    const drift =
      '104 226!, 344 226!, 356 246, 340 270, 316 252, 296 280, 270 256, 256 240, 224 232, 190 242, 176 268, 150 250, 128 286, 104 262, 92 262'
    // The snow is not moved with the house, so its numbers already include the three cells, 192
    // units: the ridge at 40 lies at 232 here, and the drift starts just above it at 226.
    soft(on, outline(drift), '#ffffff', white)
    // Snow on the chimney cap, whose middle is 310 and whose top moves from 4 to 196. It must
    // follow if the chimney moves.
    on.fill(ellipse(310, 198, 30, 9), '#ffffff')
    soft(on, ellipse(108, 500, 40, 13), '#ffffff', white)
    soft(on, ellipse(340, 500, 44, 13), '#ffffff', white)
  })

/**
 * Each letter stands for one cell and each bar starts a new row, so a map has to grow with its
 * drawing: the school has two rows more than the cabin and the lodge three, the same as the cells
 * they are moved down. In the maps with an o, it sits in the middle of the lowest row, where the
 * door is.
 */
export const houses: Things = {
  cabin: thing(' SSSSS | SSSSS |ASSSSSA| SSSSS | SSoSS ', () => house({ roof: RED, hasChimney: true })),
  belfry: thing(' AAA |AAAAA|AAAAA', belfry),
  wing: thing('SS|SS', wing),
  villageSchool: thing('  SSS  |  SSS  |SSSSSSS|SSSSSSS|SSSSSSS| SSSSS | SSoSS ', villageSchool),
  cottageGreen: thing('SSSSSSS|SSSSSSS|SSSSSSS| SSSSS | SSSSS ', () =>
    house({ roof: GREEN, wall: '#fff3dc', door: '#e5884a', hasDormer: false }),
  ),
  cottagePlum: thing('SSSSSSS|SSSSSSS|SSSSSSS| SSSSS | SSSSS ', () => house({ roof: PLUM, wall: '#fdeee0', door: '#57a86a' })),
  lodge: thing('SSSSSSS|SSSSSSS|SSSSSSS|SSSSSSS|SSSSSSS|SSSSSSS|SSSSSSS|SSSoSSS', lodge),
}
