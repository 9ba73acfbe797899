/*
 * Draws whatever is hewn, built or worn from stone, with some ironwork, as SVG strings for the
 * table at the end. Part of it paints shapes on a layer inside `picture`; the marble pieces are
 * joined from `bar`, `oval` and `area` strings and share one palette, `plinth` and `shaft`. Either
 * way the order of joining is the order of painting: ground shadow, body, then statues, moss and
 * flowers. Statues come from the beasts' own drawings, recoloured by `statue`, and a mask tells
 * which cells stop the hero.
 */
import { ellipse, ink, intersect, type Layer, mix, rectangle, unite } from '../../drawing'
import { colours } from '../ground/colours'
import { lily, tuft } from '../ground/marks'
import { area, bar, flipped, inked, numbers, outline, oval, picture, plain, soft, trace } from '../paint'
import { type Things, thing } from './thing'
import { BRIGHT, clumps, flower, GOLD, IRON, OAK, shadow, softShadow, statue } from './tools'

// Stone: stairs, statues, columns, gates, rocks of the plateau.

const stairs = () =>
  picture(on => {
    on.fill(rectangle(0, 16, 192, 96), colours.gap)
    for (let i = 0; i < 6; i++) {
      // Steps lie 17 apart but are 18 high, so no gap opens between them. The light tread is 12
      // high, which leaves 5 units of dark riser before the next step covers the rest.
      on.fill(rectangle(26, 10 + i * 17, 140, 18, 3), colours.stoneDark)
      on.fill(rectangle(26, 10 + i * 17, 140, 12, 4), mix(colours.stone, '#fff3d6', 0.35))
    }
    // The side blocks come after the steps and cover their ends at x 26 and 166.
    for (const x of [0, 164])
      for (let i = 0; i < 4; i++) soft(on, rectangle(x + 1, 6 + i * 26, 27, 26, 8), colours.stone, { shadow: [4, 5] })
  })

/**
 * Here `x` is the middle of the post. The flame's foot reaches y 37, just inside the cap that
 * starts at 36, so the flame must follow it.
 */
const torch = (on: Layer, x: number) => {
  soft(on, rectangle(x - 12, 44, 24, 84, 6), '#c3b9cb', { shadow: [7, 0] })
  soft(on, rectangle(x - 17, 36, 34, 13, 5), '#dcd4de', { shadow: [0, 4] })
  on.fill(outline('0 0!, 13 24, 5 37, -5 37, -13 24', x, 0), '#f2872e')
  on.fill(outline('0 14!, 6 27, 0 36, -6 27', x, 0), '#ffd95a')
}

/**
 * Handed out in turn by `i % 4`. The third, itself yellow, is given a paler heart, as the usual
 * heart is yellow too.
 */
const PETALS = ['#ff8ab5', '#fffdf4', '#ffcf5a', '#b99af5'] as const
const fountain = () =>
  shadow(224, 220, 214, 116, '#2c5a34', 0.14) +
  picture(on => {
    // `r` changes the size of the five bays but not their middles, so the pool of 78 lies inside
    // the basin of 97 and leaves a stone rim, 19 units wide at the sides of the lowest bay. `dy`
    // moves the whole outline down; filled first with 12, it shows as the basin's outer side.
    const bays = (r: number, dy: number) =>
      unite(
        ellipse(224, 150 + dy, r * 0.92, r * 0.84),
        ellipse(224, 278 + dy, r, r * 0.9),
        ellipse(108, 194 + dy, r, r * 0.86),
        ellipse(340, 194 + dy, r, r * 0.86),
        ellipse(224, 200 + dy, r * 1.2, r),
      )
    on.fill(bays(97, 12), '#857b95')
    soft(on, bays(97, 0), '#cfc6d2', { shadow: null, rim: 4 })
    on.fill(bays(78, 0), '#7d9cc4')
    // Water lowered by 10 and trimmed by the pool leaves a darker strip along the upper edges, the
    // shade under the rim.
    on.fill(intersect(bays(78, 10), bays(78, 0)), colours.water)
    // The wave is one unit long and is stretched by `w`: the first runs from x 62 to 98, still 4
    // units up and down.
    for (const [x, y, w] of numbers('62 188 36, 330 222 40, 60 218 20, 346 180 30, 166 320 30, 256 330 34, 262 116 22'))
      on.line(trace('0 0, 0.25 -4, 0.5 0, 0.75 4, 1 0', x, y, w, 1), 3.5, colours.foam)
    torch(on, 152)
    torch(on, 296)
    on.fill(ellipse(224, 300, 92, 20), colours.foam)
    soft(on, outline('138 296!, 150 262, 298 262, 310 296!, 306 306, 224 314, 142 306'), '#aaa0b6', { shadow: [10, 0] })
    soft(on, rectangle(148, 250, 152, 22, 9), '#dcd4de', { shadow: [0, 6] })
    on.fill(ellipse(224, 290, 13), '#857b95')
    on.fill(ellipse(224, 290, 9), '#ffd24d')
  }) +
  statue('lion', 124, 62, 202) +
  lily(78, 168, 1, true) +
  lily(372, 206, 1, true) +
  numbers('26 40, 70 26, 22 84, 420 36, 376 26, 426 82, 24 318, 70 352, 20 356, 424 312, 378 352, 426 354')
    .map(([x, y], i) => tuft(x + 12, y + 18, 0.7) + flower(x, y, 6.5, PETALS[i % 4] ?? PETALS[0], i % 4 === 2 ? '#fff3c0' : undefined))
    .join('')

/** An old gate of stone, walked through from the south. */
const gateRuin = () =>
  shadow(96, 118, 94, 12) +
  picture(on => {
    // Blocks are 28 high at steps of 27, so they overlap by one. The middle block is moved in by 3
    // and is 4 narrower: on the left 9 to 59 between two of 6 to 60. The lintel follows, since it
    // has to cover the tops.
    for (const [x, top] of numbers('6 34, 130 34'))
      for (let i = 0; i < 3; i++)
        soft(on, rectangle(x + (i % 2) * 3, top + i * 27, 54 - (i % 2) * 4, 28, 7), i % 2 ? '#cfc6d2' : '#bdb3c6', { shadow: [8, 5] })
    soft(on, outline('0 40!, 4 18, 40 4, 96 2, 150 6, 188 20, 192 40!, 132 40!, 120 32, 96 28, 72 32, 60 40!'), '#cfc6d2', {
      shadow: [0, 9],
    })
    // Joints left of the middle lean right and the others left, by 5 units, as in an arch.
    for (const x of [46, 78, 112, 146]) on.line(trace('0 6, 1 34', x, 0, x < 96 ? 5 : -5, 1), 3, '#9d92ab')
    on.fill(ellipse(96, 17, 9), '#9d92ab')
    on.fill(ellipse(96, 17, 6), '#ffd24d')
    soft(on, outline('2 24, 14 12, 36 6, 52 8, 44 18, 34 18, 30 38, 22 22, 12 34'), '#6fbb57', { shadow: [4, 3] })
    soft(on, outline('160 10, 184 18, 190 34, 182 52, 176 30, 166 24'), '#6fbb57', { shadow: [4, 3] })
  }) +
  flower(16, 92, 5, '#ff8ab5') +
  flower(178, 96, 5, '#ffcf5a')

/**
 * `y0` is the top of the rod, not of the spike, which rises 9 units higher.
 */
const ironBar = (on: Layer, x: number, y0: number, y1: number) => {
  on.fill(rectangle(x - 2.5, y0, 5, y1 - y0, 2), IRON)
  on.fill(outline('0 -9!, 5 1, -5 1', x, y0), '#ffcf5a')
}

/** A piece of iron fence that ends in a stone post on one side. */
const iron = (end: 'left' | 'right') =>
  shadow(64, 58, 62, 5) +
  picture(on => {
    const x = end === 'left' ? 12 : 116
    for (let rod = 10; rod < 126; rod += 18) ironBar(on, rod, 12, 56)
    // The rails overrun the picture by 2 units on the side without a post, ending at x 130 or
    // starting at -2, so that they can meet the next piece.
    for (const y of [20, 46]) on.fill(rectangle(end === 'left' ? 14 : -2, y, 116, 6, 2), IRON)
    // Painted after the rods because the one at x 10 or 118 falls behind the post.
    soft(on, rectangle(x - 10, 4, 20, 54, 3), '#cfc6d2', { shadow: [6, 0] })
    soft(on, rectangle(x - 13, -1, 26, 9, 3), '#e6dfe8', plain)
  })

const ironGate = () =>
  shadow(32, 58, 32, 5) +
  picture(on => {
    on.fill(outline('-2 26!, 32 2, 66 26!, 66 56!, -2 56!'), '#5d5a86', 0.35)
    // The four rods less than 20 from the middle start at y 13, the outer two at 22, following the
    // arch above them.
    for (const x of [4, 15, 26, 38, 49, 60]) ironBar(on, x, 22 - (Math.abs(x - 32) < 20 ? 9 : 0), 58)
    on.line(trace('-2 28, 32 8, 66 28'), 6, IRON)
    on.fill(rectangle(-2, 44, 68, 6), IRON)
    inked(on, ellipse(32, 36, 11), '#ffcf5a', { outline: 2.2, shadow: [3, 3] })
    on.fill(rectangle(30, 33, 4, 9, 2), ink)
  })

const urn = () =>
  shadow(32, 118, 22, 7) +
  picture(on => {
    soft(on, rectangle(14, 96, 36, 22, 4), '#b3a7bd', { shadow: [6, 4] })
    soft(on, outline('10 58!, 54 58!, 46 82, 38 96!, 26 96!, 18 82'), '#cfc6d2', { shadow: [8, 3] })
    // The lower clumps end at 44 + 15 * 0.92 = 57.8, right at the urn's rim of y 58; move both
    // together.
    clumps(on, numbers('18 44 15, 46 44 15, 32 32 18'), OAK)
  }) +
  flower(16, 36, 5, '#ff8ab5') +
  flower(32, 20, 5.5, '#ffcf5a') +
  flower(47, 36, 5, '#ff8ab5') +
  flower(32, 44, 5, '#fffdf4')

const gardenGlobe = () =>
  shadow(32, 118, 22, 7) +
  picture(on => {
    soft(on, rectangle(12, 104, 40, 14, 4), '#b3a7bd', { shadow: [6, 4] })
    soft(on, outline('24 104!, 28 74, 36 74, 40 104!'), '#cfc6d2', { shadow: [5, 0] })
    // The ring goes under the globe, so the ball hides whatever part of it runs behind.
    on.line(trace('8 24, 4 50, 22 72, 46 70, 60 48'), 5, '#e0a02e')
    const ball = ellipse(32, 42, 24)
    inked(on, ball, '#4aa8ee', { outline: 2.4 })
    on.fill(intersect(outline('12 32, 26 20, 38 30, 30 46, 18 50'), ball), '#74c45c')
    on.fill(intersect(outline('40 46, 56 42, 52 60, 40 62'), ball), '#74c45c')
    on.fill(ellipse(24, 30, 6, 4), '#ffffff', 0.5)
  })

const SAND = ['#c58d62', '#dba77a', '#efc79b'] as const

const hoodoo = () =>
  shadow(64, 182, 62, 13, '#6b4128', 0.3) +
  picture(on => {
    // Listed from the ground up, so each layer is painted over the top of the one below. The
    // second ends at y 156, six units into the first, which starts at 150.
    const layers = numbers('4 150 120 36, 14 122 98 34, 26 94 84 34, 18 64 90 34, 30 40 66 30')
    for (const [i, [x, y, w, h]] of layers.entries()) {
      // Corners follow from width and height, to be moved by `x` and `y` afterwards. For 120 by 36
      // the left side bulges at y 25.2 and the flat foot runs from x 4 to 116.
      const layer = `0 ${h * 0.7}, 6 5!, ${w * 0.4} 0!, ${w - 8} 4!, ${w} ${h * 0.6}, ${w - 4} ${h}!, 4 ${h}!`
      soft(on, outline(layer, x, y), SAND[i % 2 ? 2 : 1], { shadow: [12, 6] })
    }
    for (const [x, y, w] of numbers('22 164 40, 30 136 26, 44 108 30, 34 78 24, 42 52 20'))
      on.fill(rectangle(x, y, w, 4, 2), '#fbe3c0', 0.8)
  })

const slab = () =>
  shadow(62, 114, 58, 11, '#6b4128', 0.3) +
  picture(on => {
    soft(on, outline('8 112, 14 74, 40 50, 82 56, 112 86, 118 112, 64 118'), SAND[1], { shadow: [13, 10] })
    soft(on, outline('20 74, 40 52, 80 58, 96 74, 62 80'), SAND[2], plain)
    on.line(trace('70 80, 66 98, 74 112'), 4, SAND[0])
  })

const marble = {
  face: '#d6cde0',
  light: '#ece6f1',
  side: '#aca2be',
  gap: '#8c819f',
}

/**
 * The four numbers give the body alone: the slabs stand out 5 units at each side, the lid begins 7
 * above and the foot ends 1 below. For the lion's 14, 134, 100, 52 the lid spans x 9 to 119 from y
 * 127. The right fifth is the shaded side.
 */
const plinth = (x: number, y: number, w: number, h: number) =>
  softShadow(x + w / 2, y + h - 2, w * 0.6, 9) +
  bar(x, y, w, h, marble.face, 5) +
  bar(x + w * 0.8, y, w * 0.2, h, marble.side, 5) +
  bar(x - 5, y - 4, w + 10, 13, marble.gap, 4) +
  bar(x - 5, y - 7, w + 10, 12, marble.light, 4) +
  bar(x - 5, y + h - 12, w + 10, 13, marble.side, 4)

/**
 * The statue's square ends at y 142, below the plinth's top at 134, so the beast has to come after
 * the plinth to stand on its lid.
 */
const lion = () => plinth(14, 134, 100, 52) + statue('lion', -4, 4, 138) + oval(64, 160, 11, 11, GOLD) + oval(64, 160, 7, 7, BRIGHT)

const king = () =>
  plinth(22, 196, 148, 56) +
  statue('whitelion', -2, 6, 198) +
  area('M66 224L62 206L74 213L86 200L98 213L110 206L106 224Z', GOLD, `stroke="${ink}" stroke-width="3" stroke-linejoin="round"`) +
  tuft(18, 250, 1, '#d2a440') +
  tuft(172, 252, 1, '#d2a440')

/** One of the two kings has left his place. */
const emptyPlinth = () =>
  plinth(22, 68, 148, 56) +
  oval(96, 64, 52, 9, marble.side) +
  numbers('76 62, 112 65')
    .map(([x, y]) => oval(x, y, 11, 4, marble.gap))
    .join('') +
  area('M66 96L62 78L74 85L86 72L98 85L110 78L106 96Z', GOLD, `stroke="${ink}" stroke-width="3" stroke-linejoin="round"`) +
  tuft(18, 122, 1, '#d2a440') +
  tuft(172, 124, 1, '#d2a440')

const stray = () => softShadow(96, 184, 84, 9, '#8a5a1c') + statue('whitelion', 0, 0, 192)

/**
 * `x` is the middle axis. Grooves sit at shares of the width, but they and the light edge keep a
 * fixed thickness. The shade starts at 0.26 of the width and takes 0.24, which ends exactly on the
 * right edge: with 34 around x 32, from 40.84 to 49.
 */
const shaft = (x: number, y0: number, y1: number, w = 34) =>
  bar(x - w / 2, y0, w, y1 - y0, marble.face) +
  [0.14, 0.38, 0.62].map(k => bar(x - w / 2 + k * w, y0, 4, y1 - y0, marble.side)).join('') +
  bar(x + w * 0.26, y0, w * 0.24, y1 - y0, marble.side) +
  bar(x - w / 2, y0, 5, y1 - y0, marble.light)

/**
 * The shaft runs from y 30 to 240, under both the capital and the base, which therefore come later
 * and hide its ends.
 */
const column = () =>
  softShadow(32, 250, 28, 7) +
  shaft(32, 30, 240) +
  bar(8, 232, 48, 18, marble.side, 4) +
  bar(8, 229, 48, 14, marble.light, 4) +
  bar(6, 8, 52, 14, marble.light, 4) +
  bar(10, 20, 44, 12, marble.side, 4)

/**
 * Matches the lower part of `column`: the same 34 units of width, and a base lying exactly 128
 * higher, which is two cells. Grooves begin at y 50, below the lowest notch of the break at 46.
 */
const broken = () =>
  softShadow(32, 122, 28, 7) +
  area('M15 46L24 32L33 44L42 26L49 40V112H15Z', marble.face) +
  area('M41 28L42 26L49 40V112H41Z', marble.side) +
  [20, 28].map(x => bar(x, 50, 4, 60, marble.side)).join('') +
  bar(8, 104, 48, 18, marble.side, 4) +
  bar(8, 101, 48, 14, marble.light, 4) +
  tuft(12, 122, 0.8, '#d2a440')

/**
 * The light oval is the cut end of the drum: its middle is at the bar's right edge, x 90, and its
 * radius of 17 is half the bar's height of 34.
 */
const fallen = () =>
  softShadow(66, 56, 60, 8) +
  bar(6, 20, 84, 34, marble.face, 6) +
  bar(6, 44, 84, 10, marble.side, 5) +
  [28, 36].map(y => bar(10, y, 78, 3.5, marble.side)).join('') +
  oval(90, 37, 10, 17, marble.light) +
  oval(90, 37, 5, 9, marble.side) +
  area('M104 54L100 40L112 32L124 42L122 55Z', marble.face) +
  tuft(36, 58, 0.8, '#d2a440') +
  tuft(98, 58, 0.7, '#d2a440')

/**
 * The joints are plain bars that nothing trims, so their numbers alone keep them below the broken
 * edge; change the outline and they must be checked again.
 */
const wallRuin = () =>
  softShadow(96, 122, 92, 8, '#8a5a1c') +
  area('M6 118V40L22 26L40 34L58 12L84 20L96 48L124 44L138 66L166 70L184 92V118Z', marble.face) +
  area('M6 118V100H184V118Z', marble.side) +
  numbers('6 62 92, 6 82 170, 6 100 178')
    .map(([x, y, w]) => bar(x, y, w, 2.5, marble.gap))
    .join('') +
  numbers('34 40 22, 70 40 22, 20 62 20, 56 62 20, 88 62 20, 38 82 18, 74 82 18, 112 82 18, 146 82 18')
    .map(([x, y, h]) => bar(x, y, 2.5, h, marble.gap))
    .join('') +
  area('M6 44L22 30L40 38L58 16L84 24L82 30L60 24L42 46L24 38L6 52Z', marble.light) +
  tuft(14, 124, 1, '#d2a440') +
  tuft(120, 124, 0.9, '#d2a440') +
  tuft(176, 124, 1, '#d2a440')

/**
 * Stacked ovals rising from y 82 to 70 give the slab its thickness. The toes mirror each other
 * around x 96, and each turns about its own middle.
 */
const paw = () =>
  oval(96, 82, 88, 42, '#7f8a6a', 'fill-opacity=".45"') +
  oval(96, 76, 87, 42, '#aaa3b8') +
  oval(96, 70, 86, 41, '#e2dde9') +
  oval(96, 70, 74, 33, '#cdc6d8') +
  oval(96, 70, 70, 30, '#d9d3e2') +
  area('M96 92C80 92 74 84 80 77S88 68 96 68S106 70 112 77S112 92 96 92Z', '#958cae') +
  numbers('70 68 -24, 86 55 -8, 106 55 8, 122 68 24')
    .map(([x, y, a]) => oval(x, y, 7, 8.5, '#958cae', `transform="rotate(${a} ${x} ${y})"`))
    .join('')

const stele = () =>
  softShadow(32, 120, 26, 8) +
  picture(on => {
    soft(on, outline('12 118!, 10 52, 16 20, 34 8, 50 24, 54 60, 52 118!'), '#c9c2d2', { shadow: [10, 6] })
  }) +
  `<path d="M32 30L42 46L32 62L22 46ZM32 72V92M24 80H40" fill="none" stroke="#6fc6ee" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>` +
  tuft(12, 122, 0.8) +
  tuft(52, 124, 0.7)

/**
 * Masks must match the size of the drawings at 64 units a cell: the 128 used to flip the lion is
 * the width of its two columns. In a tall piece such as the column, the lowest row alone blocks,
 * and the hero passes behind the rest.
 */
export const stone: Things = {
  stairs: thing('SoS|SoS', stairs),
  fountain: thing('ooS Soo|ooSSSoo|SSSSSSS|SSSSSSS|ooSSSoo|ooSSSoo', fountain),
  stoneGate: thing('SAS|SoS', gateRuin),
  gate: thing('S', ironGate),
  ironLeft: thing('SS', () => iron('left')),
  ironRight: thing('SS', () => iron('right')),
  urn: thing('A|S', urn),
  globe: thing('A|S', gardenGlobe),
  hoodoo: thing('SS|SS|SS', hoodoo),
  slab: thing('SS|SS', slab),
  lion: thing('AA|SS|SS', lion),
  lionRight: thing('AA|SS|SS', () => flipped(lion(), 128)),
  king: thing('AAA|AAA|SSS|SSS', king),
  emptyPlinth: thing('SSS|SSS', emptyPlinth),
  strayLion: thing('AAA|SSS|SSS', stray),
  column: thing('A|A|A|S', column),
  brokenColumn: thing('A|S', broken),
  fallenColumn: thing('SS', fallen),
  brokenWall: thing('AAA|SSS', wallRuin),
  pawStone: thing('ooo|ooo', paw),
  stele: thing('A|S', stele),
}
