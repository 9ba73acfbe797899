/*
 * Paints a barn, its tower, a connecting passage and a windmill, and registers them as things.
 * Small helpers draw on a layer they are given: boards, a crossed door and a corridor, so the
 * buildings share one look. The corridor appears both in the passage and at the right of the tower
 * with the same height, which lets the two join side by side. Paint order carries the depth, from
 * walls through roofs to doors and steps.
 */
import { curve, ellipse, intersect, type Knot, type Layer, moved, rectangle, type Shape, stroke, subtract, turned } from '../../drawing'
import { inked, numbers, outline, picture, plain, soft } from '../paint'
import { bell, CREAM, PLINTH, pane, SILL, sillFlowers } from './houses'
import { type Things, thing } from './thing'
import { DEEP, shadow, tiled } from './tools'

// The farm: a red barn that is a school, its tower, the windmill.

const SLATE = ['#6f86a8', '#8ba2c4', '#4b5d80'] as const
const WHITE = '#fff3e2'

/** Upright red boards. */
function planks(on: Layer, shape: Shape): void {
  // Boards are laid across the bounding box, so the shape may have any outline; cutting them to it
  // is what keeps a gable clean.
  const { left, right, top, height } = shape.bounds
  on.fill(shape, '#cf4f43')
  for (let x = left, i = 0; x < right; x += 16, i++) {
    // The intersection also trims the last board, which may run past the right edge when the width
    // is no multiple of 16.
    if (i % 2) on.fill(intersect(rectangle(x, top, 16, height), shape), '#d95f50')
    on.fill(intersect(rectangle(x, top, 2, height), shape), '#a8393a')
  }
  // Taking away a copy moved 12 to the left leaves a strip along the right-hand edges, which is
  // darkened as the shaded side.
  on.fill(subtract(shape, moved(shape, -12, 0)), '#3b1d3e', 0.2)
}

/** A barn door with its white cross, standing on `bottom`. */
function barnDoor(on: Layer, x: number, bottom: number, width: number, height: number): void {
  const [left, right, top] = [x - width / 2, x + width / 2, bottom - height]
  // The frame adds 7 at the left, right and top but none below, so door and frame both stand on
  // `bottom`.
  soft(on, rectangle(left - 7, top - 7, width + 14, height + 7, 4), WHITE, plain)
  soft(on, rectangle(left, top, width, height, 2), '#a8393a', { shadow: [6, 0] })
  on.line(stroke([left + 3, bottom - 3], [right - 3, top + 3]), 5, WHITE)
  on.line(stroke([left + 3, top + 3], [right - 3, bottom - 3]), 5, WHITE)
  inked(on, ellipse(right - 9, bottom - height / 2 + 10, 4.5), '#ffd24d', { outline: 1.6, shadow: null })
}

const barnSchool = () =>
  shadow(224, 436, 210, 16) +
  picture(on => {
    const front = outline('40 438!, 40 214!, 92 112!, 224 44!, 356 112!, 408 214!, 408 438!')
    planks(on, front)
    // Stones whose middle lies within 44 of the door line are left out. Starting from 42, those at
    // 162, 202 and 242 are skipped and 122 and 282 remain, which clears the framed door between
    // 186 and 262.
    for (let x = 42; x < 400; x += 40) if (Math.abs(x + 20 - 224) > 44) soft(on, rectangle(x, 414, 38, 24, 7), PLINTH, { shadow: [3, 4] })
    on.fill(rectangle(40, 246, 368, 12), WHITE)
    on.fill(rectangle(40, 258, 368, 8), '#3b1d3e', 0.2)
    for (const x of [40, 396]) on.fill(rectangle(x, 214, 12, 200), WHITE)
    // One roof line serves four strokes; drop moves it down, or up when negative.
    const gable = (drop: number) =>
      curve(
        numbers('16 226, 76 100, 224 26, 372 100, 432 226').map(([x, y]): Knot => [x, y + drop, 1]),
        false,
      )
    // The widest, darkest stroke goes first as an edge, then the slate, a light ridge above and a
    // white board below.
    on.line(gable(8), 34, '#2f3a58').line(gable(0), 30, SLATE[0]).line(gable(-8), 8, SLATE[1]).line(gable(14), 6, WHITE)
    soft(on, outline('184 214!, 184 150, 198 126, 224 116, 250 126, 264 150, 264 214!'), WHITE, plain)
    soft(on, outline('192 208!, 192 152, 204 134, 224 126, 244 134, 256 152, 256 208!'), '#5d3a4a', plain)
    bell(on, 224, 172, 1.5)
    for (const x of [104, 344]) {
      pane(on, x, 296, 48, 46)
      // The shutters touch the 48-wide pane on both sides: for x 104 they cover 70 to 80 and 128
      // to 138.
      on.fill(rectangle(x - 34, 291, 10, 56, 2), SLATE[0])
      on.fill(rectangle(x + 24, 291, 10, 56, 2), SLATE[0])
    }
    barnDoor(on, 224, 442, 62, 116)
    soft(on, rectangle(184, 436, 80, 12, 4), SILL, { shadow: [0, 4] })
    inked(on, rectangle(222, 2, 5, 22, 1), '#ffcf5a', { outline: 2, shadow: null })
  }) +
  sillFlowers([84, 96, 110, 124, 324, 336, 350, 364], 350, ['#ffcf5a', '#fffdf4', '#ff9a5a', '#ffcf5a'])

/** The corridor between tower and barn runs on behind the tower. */
const corridor = (on: Layer, x: number, y: number, w: number) => {
  // Tiles are cut to this box, since their loop starts one tile early and the shifted row would
  // otherwise stick out at both ends.
  const all = rectangle(x, y, w, 128)
  planks(on, rectangle(x, y + 26, w, 94))
  on.fill(rectangle(x, y + 108, w, 14), PLINTH)
  // The second row sits 22 lower and half a tile across. It is painted over the points of the
  // first, which reach down to 30.
  for (const [dy, k] of numbers('0 0, 22 1'))
    for (let i = -1; i * 32 < w; i++)
      on.fill(intersect(outline('0 0!, 32 0!, 32 16, 16 30, 0 16', x + i * 32 + k * 16, y + dy), all), SLATE[k ? 0 : 1])
  on.fill(rectangle(x, y + 3, w, 7), SLATE[2])
}

const passage = () =>
  picture(on => {
    corridor(on, 0, 0, 128)
    pane(on, 40, 66, 26, 22, false)
  })

const barnTower = () =>
  shadow(96, 308, 84, 14) +
  picture(on => {
    // This must precede the tower, whose wall covers x 128 to 164 of it. It starts at y 192, so it
    // fills the last two of five rows.
    corridor(on, 128, 192, 64)
    planks(on, rectangle(28, 112, 136, 196, 3))
    for (const x of [28, 154]) on.fill(rectangle(x, 112, 10, 196), WHITE)
    // The same clearing rule as at the barn, with a limit of 34: stones at 30 and 132 stay, those
    // at 64 and 98 give way to the door.
    for (let x = 30; x < 160; x += 34) if (Math.abs(x + 16 - 96) > 34) soft(on, rectangle(x, 286, 32, 22, 7), PLINTH, { shadow: [3, 4] })
    tiled(on, [80, 112, 18], [6, 186, 124], SLATE)
    pane(on, 96, 144, 32, 30, false)
    barnDoor(on, 96, 312, 50, 92)
    soft(on, rectangle(62, 306, 68, 11, 4), SILL, { shadow: [0, 4] })
    inked(on, rectangle(93, 0, 6, 24, 1), '#ffcf5a', { outline: 2, shadow: null })
    inked(on, outline('98 2!, 124 9!, 98 18!'), '#5b8df0', { outline: 2, shadow: null })
  })

const windmill = () =>
  shadow(160, 430, 84, 16) +
  picture(on => {
    soft(on, outline('112 160!, 208 160!, 234 434!, 86 434!'), CREAM, { shadow: [20, 0] })
    for (let r = 0; r < 3; r++)
      for (let i = 0; i < 5; i++)
        soft(on, rectangle(88 + i * 29 + (r % 2) * 8 + (2 - r) * 2, 416 - r * 18, 27, 17, 5), (i + r) % 2 ? SILL : PLINTH, {
          shadow: [2, 3],
        })
    for (const [x, y] of numbers('128 250, 190 300, 140 330')) on.fill(rectangle(x, y, 22, 9, 3), '#e6cfa4')
    pane(on, 160, 222, 28, 28, false)
    pane(on, 160, 292, 28, 28)
    soft(on, outline('138 436!, 138 384, 148 368, 160 364, 172 368, 182 384, 182 436!'), '#8a5a3c', { shadow: [6, 0] })
    soft(on, outline('98 170!, 104 128, 132 96, 160 86, 188 96, 216 128, 222 170!, 160 182'), '#e2604a', { shadow: [16, 8] })
    // Four sails a quarter turn apart. Changing the first angle means changing all four by the
    // same amount.
    for (const degrees of [28, 118, 208, 298]) {
      // Parts are given as if the sail pointed straight up, then turned about the hub at 160, 142.
      const sail = (x: number, y: number, width: number, height: number, corner: number) =>
        turned(rectangle(x, y, width, height, corner), degrees, 160, 142)
      on.fill(sail(164, 12, 40, 108, 3), '#fff8ea').fill(sail(190, 12, 14, 108, 3), '#e9d7b8')
      for (let y = 22; y < 120; y += 19) on.fill(sail(164, y, 40, 4, 1), '#c98f58')
      on.fill(sail(200, 12, 5, 108, 2), '#c98f58')
      // The spar is painted over the cloth edge, and the hub that follows hides the inner ends of
      // all the spars.
      soft(on, sail(156, 6, 9, 138, 3), DEEP, plain)
    }
    inked(on, ellipse(160, 142, 13), '#ffcf5a', { outline: 2.4, shadow: [4, 4] })
  })

/**
 * Spaces keep the lower mill rows at five characters; the body, from x 86 to 234, fits in the
 * middle three columns.
 */
export const farmhouses: Things = {
  barnSchool: thing('AAAAAAA|ASSSSSA|ASSSSSA|SSSSSSS|SSSSSSS|SSSSSSS|SSSoSSS', barnSchool),
  barnTower: thing('AAA|SSS|SSS|SSS|SoS', barnTower),
  passage: thing('SS|SS', passage),
  windmill: thing('AASAA|ASSSA|ASSSA|ASSSA| SSS | SSS | SSS ', windmill),
}
