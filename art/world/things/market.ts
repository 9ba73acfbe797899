/*
 * Draws the things of a market: stalls, carts, containers, rugs, tents, a balloon and the traders,
 * each registered with the cells it covers. Functions with parameters give several entries from
 * one shape, differing in colours, goods or kind. Small painters for a basket, crate, barrel or
 * wheel take the shared layer and a position, so groups are built by calling them from back to
 * front. The king's tent is put together from path strings instead, but it follows the same rule
 * that later parts cover earlier ones.
 */
import { ellipse, ink, intersect, type Layer, mix, moved, polygon, rectangle, stroke, subtract, turned } from '../../drawing'
import { area, bar, corners, inked, numbers, outline, picture, plain, soft, tinted, trace } from '../paint'
import { type Things, thing } from './thing'
import { beast, DEEP, GOLD, PALE, shadow, softShadow, tiled, WOOD } from './tools'

// Stalls, goods, tents and traders.

/** A stall with three kinds of goods under striped cloth. */
const openStall = ([one, two]: readonly [string, string], goods: readonly string[], height = 9) =>
  shadow(96, 122, 92, 12) +
  picture(on => {
    for (const x of [10, 172]) soft(on, rectangle(x, 40, 10, 80, 3), DEEP, plain)
    on.fill(rectangle(20, 56, 152, 34), '#5d3a4a', 0.55)
    // The place in the list picks the column, 50 units per kind, so the third kind starts at 138.
    // A fourth would start at 188, beyond the right-hand post. Each kind gets four pieces, with
    // the upper pair painted over the lower one.
    for (const [i, colour] of goods.entries())
      for (const [x, y] of numbers('38 82, 56 84, 38 69, 56 71'))
        inked(on, ellipse(x + i * 50, y, 10, height), colour, { outline: 2, shadow: [3, 3] })
    // The counter hides the lower part of the front goods, which makes them look piled up behind
    // it.
    soft(on, rectangle(6, 84, 180, 36, 5), WOOD, { shadow: [0, 9] })
    soft(on, rectangle(2, 80, 188, 12, 5), PALE, plain)
    for (let x = 14; x < 178; x += 28) on.fill(rectangle(x, 96, 3, 22), DEEP)
    on.fill(corners('18 14, 174 14, 192 60, 0 60'), '#5d2a4a', 0.28)
    // Eight strips fan out from a top edge of 156 to a hem of 192: each is 19.5 wide above and 24
    // below. Strip 3 goes from 76.5 to 96 at the top and from 72 to 96 at the hem. A change to the
    // number of strips needs new values for both steps.
    for (let i = 0; i < 8; i++) {
      const top = 18 + i * 19.5
      const hem = i * 24
      const stripe = `${top} 4!, ${top + 19.5} 4!, ${hem + 24} 48!, ${hem + 23} 56, ${hem + 12} 64, ${hem + 1} 56, ${hem} 48!`
      on.fill(outline(stripe), i % 2 ? two : one)
    }
    on.fill(rectangle(18, 2, 156, 7, 3), '#ffffff', 0.5)
  })

const basket = (on: Layer, x: number, y: number, colour: string) => {
  // The point x, y is near the basket's foot. The fruit goes in before the basket, whose rim at y
  // - 18 covers the lower halves.
  for (const [a, b] of numbers('-11 -20, 1 -23, 11 -19')) inked(on, ellipse(x + a, y + b, 8), colour, { outline: 2, shadow: [3, 2] })
  inked(on, outline('-22 -18!, 22 -18!, 17 2, 0 4, -17 2', x, y), PALE, { outline: 2.2, shadow: [4, 4] })
  on.fill(rectangle(x - 18, y - 10, 36, 3, 1), DEEP)
}

const baskets = () =>
  shadow(58, 50, 52, 9) +
  picture(on => {
    basket(on, 30, 48, '#ff7a59')
    basket(on, 88, 50, '#8ed05a')
  })

const crate = (on: Layer, x: number, y: number, w = 50, h = 40) => {
  inked(on, rectangle(x, y, w, h, 4), WOOD, { outline: 2.4, shadow: [5, 5] })
  // The lid sticks out by 2 on each side whatever the width, and hides the box's upper edge.
  inked(on, rectangle(x - 2, y - 6, w + 4, 11, 4), PALE, { outline: 2.4, shadow: null })
  // The brace keeps a fixed distance from the edges: for the crate at 36, 36 it runs from 43, 70
  // to 79, 46. A box less than 14 wide would turn it round.
  on.line(stroke([x + 7, y + h - 6], [x + w - 7, y + 10]), 5, DEEP)
}

const crates = () =>
  shadow(62, 120, 58, 9) +
  picture(on => {
    // The upper crate comes first, so the two lower ones with lids at 72 and 74 cover its bottom
    // edge at 76.
    crate(on, 36, 36)
    crate(on, 8, 78)
    crate(on, 66, 80, 50, 38)
    inked(on, ellipse(100, 66, 9), '#ffc53d', { outline: 2, shadow: [3, 3] })
  })

const barrel = (on: Layer, x: number, y: number) => {
  // Here y is the foot of the barrel, so barrels further back have a smaller y and must be painted
  // earlier.
  inked(on, outline('-18 -42!, 18 -42!, 23 -20, 18 0!, -18 0!, -23 -20', x, y), WOOD, { outline: 2.4, shadow: [7, 3] })
  for (const d of [-34, -12]) on.fill(rectangle(x - 21, y + d, 42, 5, 2), '#8f86a2')
  inked(on, ellipse(x, y - 42, 18, 6), PALE, { outline: 2.4, shadow: null })
}

const barrels = () =>
  shadow(60, 118, 56, 9) +
  picture(on => {
    barrel(on, 40, 94)
    barrel(on, 30, 118)
    barrel(on, 88, 116)
  })

const sacks = () =>
  shadow(32, 54, 27, 8) +
  picture(on => {
    for (const [x, y, s] of numbers('40 50 0.85, 22 55 1')) {
      inked(on, outline('-5 -34!, 5 -34!, 4 -27, 17 -12, 14 0, -14 0, -17 -12, -4 -27', x, y, s), '#e0bd86', {
        outline: 2.2,
        shadow: [5, 4],
      })
      // The tie is not part of the scaled outline, so its place and width are multiplied by s
      // here. For s = 0.85 it is 10.2 wide, while its height stays 4.
      on.fill(rectangle(x - 6 * s, y - 29 * s, 12 * s, 4, 1), '#c9414f')
    }
  })

const wheel = (on: Layer, x: number, y: number, r: number) => {
  inked(on, ellipse(x, y, r), DEEP, { outline: 2.4, shadow: null })
  on.fill(ellipse(x, y, r - 6), '#6b4634')
  // Four bars across the whole wheel make eight spokes. The loop stops before 180, where a bar
  // would lie exactly on the first one. With r = 21 a bar is 34 long and reaches 2 units into the
  // rim at both ends.
  for (let a = 0; a < 180; a += 45) {
    const b = turned(rectangle(x - r + 4, y - 2.5, r * 2 - 8, 5), a, x, y)
    on.fill(b, PALE)
  }
  // The hub hides the place where the bars cross.
  inked(on, ellipse(x, y, 5), PALE, { outline: 2, shadow: null })
}

const fruitCart = () =>
  shadow(96, 118, 84, 11) +
  picture(on => {
    soft(on, rectangle(150, 82, 44, 7, 3), DEEP, plain)
    for (const [col, x, y] of tinted('#8a5cf0 46 54, #ffc53d 74 44, #ff7a59 104 52, #57b84a 128 58'))
      inked(on, ellipse(x, y, 21, 17), col, { outline: 2.2, shadow: [6, 5] })
    // Covers the lower halves of the fruit, so they seem to lie in the cart; the rail at 52 then
    // hides the upper edge of the box.
    inked(on, outline('18 58!, 156 58!, 148 96!, 28 96!'), WOOD, { outline: 2.4, shadow: [0, 8] })
    on.fill(rectangle(24, 74, 126, 4), DEEP)
    inked(on, rectangle(14, 52, 146, 11, 4), PALE, { outline: 2.4, shadow: null })
    // The wheels come last because they stand in front of the box. Their lowest point, 98 + 21 =
    // 119, meets the shadow at 118.
    wheel(on, 54, 98, 21)
    wheel(on, 122, 98, 21)
  })

const well = () =>
  shadow(64, 178, 62, 12) +
  picture(on => {
    for (const x of [16, 102]) soft(on, rectangle(x, 48, 11, 88, 3), WOOD, { shadow: [4, 0] })
    soft(on, rectangle(12, 62, 104, 8, 3), DEEP, plain)
    on.line(trace('64 66, 64 104'), 3, DEEP)
    // The bucket goes down to 120, but the stone rim painted later begins at 114 in the middle, so
    // the bucket appears to hang into the well.
    inked(on, outline('54 102!, 74 102!, 71 120!, 57 120!'), PALE, { outline: 2, shadow: [3, 3] })
    soft(on, outline('6 128, 64 116, 122 128, 120 168, 64 184, 8 168'), '#b3a7bd', { shadow: [10, 8] })
    // Two rows of five stones, the second 16 lower and 8 to the left so that the joints do not
    // line up. Stones sink towards the middle by 0, 2, 4, 2, 0 to follow the round wall.
    for (let r = 0; r < 2; r++)
      for (let i = 0; i < 5; i++)
        on.fill(
          rectangle(12 + i * 22 - r * 8, 142 + r * 16 + (i === 2 ? 4 : i % 4 ? 2 : 0), 20, 14, 5),
          (i + r) % 2 ? '#cfc6d2' : '#c0b5c9',
        )
    soft(on, ellipse(64, 130, 58, 16), '#dcd4de', plain)
    on.fill(ellipse(64, 131, 45, 10), '#3a6fae')
    on.fill(ellipse(58, 133, 28, 5), '#5db5f2')
    // The roof comes after everything else and covers the tops of the posts, which begin at 48,
    // above its lower edge at 58.
    tiled(on, [36, 92, 8], [0, 128, 58], ['#5b8df0', '#7ba6f7', '#3d62b8'])
  })

const rugOf = (main: string, pattern: string, dark: string) =>
  picture(on => {
    on.fill(rectangle(8, 14, 176, 106, 8), '#6b4128', 0.25)
    // The fringe is painted under the rug: tassels from 6 to 15 and from 113 to 122 lose their
    // inner ends to the body, which lies between 12 and 116.
    for (let x = 14; x < 180; x += 12) for (const y of [6, 113]) on.fill(rectangle(x, y, 5, 9, 2), '#fff0c8')
    on.fill(rectangle(8, 12, 176, 104, 8), dark)
    on.fill(rectangle(16, 20, 160, 88, 5), main)
    // One rectangle cut out of another leaves a border 5 units wide, with the main colour still
    // showing inside.
    on.fill(subtract(rectangle(26, 30, 140, 68, 4), rectangle(31, 35, 130, 58, 3)), pattern)
    // Three diamonds at 60, 96 and 132, so the middle one is centred on a rug 192 wide.
    for (let i = 0; i < 3; i++) {
      const x = 60 + i * 36
      on.fill(corners('0 46, 14 64, 0 82, -14 64', x, 0), pattern)
      on.fill(corners('0 54, 7 64, 0 74, -7 64', x, 0), dark)
    }
  })

const vane = () =>
  shadow(32, 246, 16, 6, '#6b4128', 0.3) +
  picture(on => {
    inked(on, rectangle(28, 26, 8, 220, 3), WOOD, { outline: 2.2, shadow: [4, 0] })
    inked(on, ellipse(32, 20, 8), '#ffcf5a', { outline: 2.2, shadow: null })
    // Each band starts 3 lower and is 6 shorter than the last, which keeps the middle of its left
    // edge at 61: 38 + 23 for the first, 41 + 20 for the second. Bands are 19 wide at steps of 17,
    // so they overlap by 2 and leave no gaps.
    for (let i = 0; i < 5; i++) {
      const height = 46 - i * 6
      const band = corners(`0 0, 19 4, 19 ${height - 4}, 0 ${height}`, 38 + i * 17, 38 + i * 3)
      inked(on, band, i % 2 ? '#fff6e6' : '#e5583f', { outline: 2.2, shadow: [0, 7] })
    }
  })

const fire = () =>
  shadow(32, 52, 27, 9, '#6b4128', 0.3) +
  picture(on => {
    // The ring of stones and the log come before the flames, which rise in front of them.
    for (const [x, y] of numbers('10 46, 20 54, 34 57, 48 53, 55 44')) soft(on, ellipse(x, y, 8, 6), '#b9b2c6', { shadow: [3, 3] })
    soft(on, rectangle(14, 40, 36, 8, 3), DEEP, plain)
    on.fill(outline('14 44, 14 26, 24 16, 28 0!, 42 16, 46 10!, 52 30, 48 46, 32 50'), '#f2772e')
    on.fill(outline('22 44, 22 30, 32 16!, 42 32, 40 45, 32 48'), '#ffd24d')
  })

const marketTent = (cloth: string, stripes: string) =>
  shadow(96, 182, 92, 13, '#6b4128', 0.3) +
  picture(on => {
    inked(on, rectangle(92, 4, 8, 30, 2), WOOD, { outline: 2.2, shadow: null })
    inked(on, outline('99 6!, 126 13!, 99 22!'), '#ffcf5a', { outline: 2.2, shadow: null })
    const cone = outline('96 24!, 134 76, 184 104!, 176 182!, 16 182!, 8 104!, 58 76')
    on.fill(cone, cloth)
    // Three wedges from a point just above the peak, each 34 wide at the foot and 34 apart: 11 to
    // 45, 79 to 113 and 147 to 181. They end below the tent at 190, and the cone cuts them to its
    // curved sides.
    for (const i of [-2, 0, 2]) on.fill(intersect(polygon([96, 20], [96 + i * 34 - 17, 190], [96 + i * 34 + 17, 190]), cone), stripes)
    on.fill(
      intersect(outline('0 104!, 60 116, 96 118, 132 116, 192 104!, 192 118, 132 132, 96 134, 60 132, 0 118'), cone),
      mix(cloth, '#3b1d6e', 0.25),
    )
    // Only a strip along the right-hand side is left after the shifted copy is taken away, so the
    // shade follows the tent's outline by itself.
    on.fill(subtract(cone, moved(cone, -16, 0)), '#3b1d6e', 0.18)
    on.fill(outline('72 184!, 80 140, 96 122!, 112 140, 120 184!'), '#5d3a4a')
    // The cloth flap shares the left edge of the dark entrance and covers just that part, so it
    // must follow it.
    on.fill(outline('72 184!, 80 140, 96 122!, 88 150, 84 184!'), '#fff0d0')
  })

const greatBalloon = () =>
  shadow(160, 436, 60, 12, '#6b4128', 0.3) +
  picture(on => {
    const skin = outline('160 6, 250 34, 304 104, 300 178, 252 252, 196 320!, 124 320!, 68 252, 20 178, 16 104, 70 34')
    // The ropes begin at 318, just above the lower edge of the balloon, and end at 384 behind the
    // basket's rail, so both ends are hidden by what is painted later.
    for (const [top, foot] of numbers('126 134, 194 186')) on.line(stroke([top, 318], [foot, 384]), 4, DEEP)
    on.line(trace('186 420, 262 436'), 3.5, DEEP)
    soft(on, rectangle(256, 424, 12, 16, 3), DEEP, plain)
    on.fill(skin, '#e5583f')
    // The number is half the stripe's width and stretches an outline that is 1 wide to each side.
    // Each narrower shape covers the middle of the one before: cream stays visible from 118 to 84,
    // blue from 84 to 50. The order from wide to narrow is therefore essential.
    for (const [colour, half] of tinted('#fff6e6 118, #4f86e8 84, #fff6e6 50, #e5583f 18'))
      on.fill(intersect(outline('0 -10, 1 90, 1 160, 0.42 330, -0.42 330, -1 160, -1 90', 160, 0, half, 1), skin), colour)
    // The golden band is drawn across the full 320 and cut to the skin, as are the stripes and the
    // highlight, so none of them needs to match the curve.
    on.fill(intersect(outline('0 166!, 80 196, 160 204, 240 196, 320 166!, 320 194, 240 226, 160 234, 80 226, 0 194'), skin), '#ffc53d')
    on.fill(subtract(skin, moved(skin, -26, -8)), '#3b1d6e', 0.2)
    on.fill(intersect(ellipse(96, 92, 26, 44, 24), skin), '#ffffff', 0.3)
    soft(on, outline('122 316!, 198 316!, 190 332!, 130 332!'), DEEP, plain)
    inked(on, outline('128 388!, 192 388!, 186 432, 134 432'), PALE, { outline: 2.6, shadow: [8, 8] })
    for (const y of [400, 412]) on.fill(rectangle(134, y, 52, 4, 1), DEEP)
    inked(on, rectangle(130, 380, 60, 12, 5), WOOD, { outline: 2.6, shadow: null })
    // The sacks hang at 128 and 192, the upper corners of the basket, and have to move with it.
    for (const x of [128, 192]) inked(on, outline('-7 398, 7 398, 8 416, -8 416', x, 0), '#e0bd86', { outline: 2, shadow: [2, 2] })
  })

/**
 * The kind is handed on unchanged to pick the figure, and the shadow is the same for both traders.
 */
const trader = (kind: string) => shadow(64, 180, 50, 12, '#6b4128', 0.3) + beast(kind, -22, 12, 172)

const PURPLE = '#8a5cc9'
/**
 * A paler tone than the colour of the same name exported by the houses, and not interchangeable
 * with it.
 */
const CREAM = '#fbf3e2'
/**
 * Goes from back to front: wall, stripes, dark entrance with light in it, curtains, roof, hanging
 * points, flag. The five stripes step by 57.8 at the top and 63 at the ground, so they spread with
 * the wall: the first covers 30 to 56 above and 16 to 46 below. The nine points are 33 wide each
 * and run from 12 to 309 along the roof's edge. Lists of paths are joined with an empty separator,
 * as an array added to a string would put commas between them.
 */
const pavilion = () =>
  softShadow(160, 250, 150, 12) +
  area('M30 150H290L304 250H16Z', CREAM) +
  [0, 1, 2, 3, 4].map(i => area(`M${30 + i * 57.8} 150H${56 + i * 57.8}L${46 + i * 63} 250H${16 + i * 63}Z`, PURPLE)).join('') +
  area('M130 252L160 158L190 252Z', '#4b2f6e') +
  area('M130 252L160 158L150 252Z', '#ffe79a', 'fill-opacity=".6"') +
  area('M120 252Q126 196 160 152Q146 210 142 252ZM200 252Q194 196 160 152Q174 210 178 252Z', GOLD) +
  area('M160 18Q176 96 312 142Q318 160 304 164H16Q2 160 8 142Q144 96 160 18Z', PURPLE) +
  area('M160 18Q146 96 68 150L116 160Q154 96 160 18ZM160 18Q174 96 204 146L252 160Q166 96 160 18Z', CREAM) +
  Array.from({ length: 9 }, (_, i) => area(`M${12 + i * 33} 158H${45 + i * 33}L${28 + i * 33} 178Z`, i % 2 ? CREAM : GOLD)).join('') +
  bar(157, 0, 6, 24, ink) +
  area('M162 2L198 10L162 20Z', '#e5483f', `stroke="${ink}" stroke-width="2.5" stroke-linejoin="round"`)

/**
 * Entries that share a painter differ only in its arguments; the cloth stall also passes 7 for
 * flatter goods. Each map has to match its drawing in cells of 64: the balloon's basket ends at
 * 432 and needs seven rows, while the king's tent has its o in the middle of the lowest row, at
 * the entrance.
 */
export const market: Things = {
  stall: thing('SSS|SSS', () => openStall(['#e5583f', '#fff6e6'], ['#ff7a59', '#ffc53d', '#8ed05a'])),
  stallJars: thing('SSS|SSS', () => openStall(['#4f86e8', '#fff6e6'], ['#8fd0f8', '#c79af5', '#ff9cc4'])),
  stallCloth: thing('SSS|SSS', () => openStall(['#f2a52e', '#7a4fd0'], ['#5a8ff0', '#ff8ab5', '#57b84a'], 7)),
  baskets: thing('SS', baskets),
  crates: thing('AA|SS', crates),
  well: thing('AA|SS|SS', well),
  barrels: thing('SS|SS', barrels),
  sacks: thing('S', sacks),
  cart: thing('SSS|SSS', fruitCart),
  rugRed: thing('ooo|ooo', () => rugOf('#c9414f', '#ffcf7a', '#8f2c46')),
  rugBlue: thing('ooo|ooo', () => rugOf('#3f77cf', '#bfe0ff', '#2c4f9e')),
  windSock: thing('AA|AA|A |S ', vane),
  fire: thing('S', fire),
  tentRed: thing('SSS|SSS|SSS', () => marketTent('#fff0d6', '#e5583f')),
  tentBlue: thing('SSS|SSS|SSS', () => marketTent('#fff0d6', '#7a5fd6')),
  balloon: thing('SSSSS|SSSSS|SSSSS|SSSSS|SSSSS| SSS | SSSo', greatBalloon),
  troll: thing('SS|SS|SS', () => trader('troll')),
  trollLady: thing('SS|SS|SS', () => trader('femaletroll')),
  kingsTent: thing('AAAAA|SSSSS|SSSSS|SSoSS', pavilion),
}
