/*
 * Paints farm animals, crops and village props and registers them as things. A drawing joins SVG
 * strings, mostly a ground shadow followed by a picture whose callback paints shapes on a layer
 * from back to front, so a later shape hides the seams of an earlier one. Coordinates follow cells
 * 64 units wide: a one-cell drawing centres near x 32 and a three-cell one on x 96. Positions,
 * sizes and tints sit in compact strings that become rows of values for the loops.
 */
import { ellipse, ink, mix, moved, rectangle, stroke, turned, unite } from '../../drawing'
import { colours } from '../ground/colours'
import { dot, inked, numbers, outline, oval, picture, plain, soft, tinted, trace } from '../paint'
import { type Things, thing } from './thing'
import { blossom, clumps, DEEP, OAK, shadow, WOOD } from './tools'

// Fields, animals and the village green.

const maypole = () =>
  shadow(96, 300, 84, 15) +
  picture(on => {
    soft(on, ellipse(96, 296, 40, 13), '#cfc6d2', { shadow: [0, 6] })
    for (const [colour, x, y] of tinted(
      '#ff7a9c 8 268, #ffc53d 38 284, #5b8df0 154 284, #fff6e6 184 268, #c79af5 70 292, #ff9a5a 122 292',
    )) {
      // Half the distance from the pole, signed, sets how far the ribbon bows. For x 8 the lean is
      // -44, so the ribbon passes x 56.4 and 41 before it ends at 8.
      const lean = (x - 96) / 2
      const ribbon = stroke([96, 52], [96 + lean * 0.9, 120], [96 + lean * 1.25, 200], [x, y])
      // The wide dark line lies beneath, and the narrower one shifted up and left leaves a dark
      // edge showing mostly below and to the right.
      on.line(ribbon, 10, mix(colour, '#3b1d6e', 0.25)).line(moved(ribbon, -1, -2), 7, colour)
    }
    inked(on, rectangle(91, 30, 11, 264, 4), '#fff6e6', { outline: 2.2, shadow: [4, 0] })
    // Eight slanted stripes, from y 66 to 276, sit on the pole and so must follow it.
    for (let y = 66; y < 290; y += 30) on.fill(outline('92 0!, 101 -8!, 101 4!, 92 12!', 0, y), '#e5583f')
    // The foliage covers the pole's top and the point at y 52 where the ribbons meet, so it has to
    // come after both.
    clumps(on, numbers('72 44 13, 120 44 13, 84 54 12, 108 54 12, 96 36 14'), OAK)
    inked(on, ellipse(96, 18, 9), '#ffcf5a', { outline: 2.2, shadow: null })
  }) +
  tinted('#ff8ab5 70 40, #fffdf4 96 50, #ffcf5a 121 40, #c79af5 84 56, #ff8ab5 109 57')
    .map(([petals, x, y]) => blossom(x, y, 5, petals))
    .join('')

/**
 * The pale water patch takes the place of a ground shadow. With chicks, a second picture is
 * appended, which puts them in front of the duck.
 */
const duck = (hasChicks: boolean) =>
  dot(32, 47, 25, 7, colours.waterLight, 0.8) +
  picture(on => {
    inked(on, outline('10 34!, 22 32, 32 36, 48 34, 55 42, 46 50, 24 50, 13 43'), '#fffdf4', { outline: 2.2, shadow: [4, 4] })
    inked(on, outline('40 30, 38 18, 46 11, 55 16, 55 26, 50 34, 44 36'), '#3f9a6c', { outline: 2.2, shadow: [3, 2] })
    inked(on, outline('54 20, 63 22, 54 26'), '#ffb02e', { outline: 2, shadow: null })
    on.fill(ellipse(50, 19, 2.2), ink)
  }) +
  (hasChicks
    ? picture(on => {
        // x is the left offset of a chick: for 18 the body centres on 24 and the head on 28,
        // facing the same way as the duck.
        for (const x of [4, 18]) {
          inked(on, ellipse(x + 6, 56, 6, 4.5), '#ffe07a', { outline: 1.8, shadow: null })
          inked(on, ellipse(x + 10, 51, 4), '#ffe07a', { outline: 1.8, shadow: null })
        }
      })
    : '')

const sheep = () =>
  shadow(32, 55, 25, 7) +
  picture(on => {
    // Legs come first, so the wool hides their upper ends at y 44.
    for (const x of [18, 40]) inked(on, rectangle(x, 44, 6, 12, 2), '#5d4a5a', { outline: 2, shadow: null })
    // Joining the four ellipses into one shape gives a single ink line around the fleece; inked
    // one by one they would show lines inside it.
    const wool = unite(ellipse(18, 36, 12), ellipse(30, 28, 14), ellipse(44, 33, 12), ellipse(32, 40, 16, 11))
    inked(on, wool, '#fffaf0', { outline: 2.4, shadow: [5, 5] })
    inked(on, outline('46 26, 54 20, 62 27, 60 38, 53 42, 47 37'), '#6b5666', { outline: 2.2, shadow: [3, 3] })
    on.fill(ellipse(56, 29, 2), '#fff')
    inked(on, ellipse(47, 25, 5, 3, -30), '#6b5666', { outline: 1.8, shadow: null })
  })

const washing = () =>
  shadow(96, 118, 84, 7) +
  picture(on => {
    for (const x of [10, 176]) soft(on, rectangle(x, 22, 8, 96, 3), WOOD, { shadow: [3, 0] })
    on.line(trace('14 30, 96 40, 180 30'), 3, DEEP)
    // Towel and shirt are drawn near x 0 and shifted along the rope by the loop. Their top edges,
    // at y 35 to 42, hang close to the rope, which sags from 30 to 40.
    const towel = '0 36!, 26 37!, 28 80, -2 78'
    const shirt = '-6 40!, 4 35!, 20 36!, 30 42!, 26 52!, 21 49!, 21 76!, 3 75!, 3 48!, -2 50!'
    // The last value picks the garment: 1 is a towel, 0 a shirt.
    for (const [colour, x, isTowel] of tinted('#ff9cc4 30 0, #fffdf4 66 1, #8fc4ff 102 0, #ffe08a 138 1'))
      inked(on, outline(isTowel ? towel : shirt, x, 0), colour, { outline: 2.2, shadow: [4, 3] })
  })

const bale = () =>
  shadow(32, 54, 28, 8) +
  picture(on => {
    soft(on, rectangle(10, 16, 44, 40, 14), '#e5b548', { shadow: [6, 6] })
    soft(on, ellipse(24, 36, 18, 20), '#f6d57c', plain)
    // The largest ring is 13 wide and about 14.6 tall in radius, so it stays within the 18 by 20
    // end face.
    for (const r of [13, 8, 3]) on.line(ellipse(24, 36, r, r * 1.12), 2.6, '#d29a34')
  })

const haystack = () =>
  shadow(64, 116, 58, 11) +
  picture(on => {
    soft(on, outline('8 116, 12 76, 34 36, 64 14, 94 36, 116 76, 120 116, 64 122'), '#efc35a', { shadow: [15, 8] })
    // The values are x, y and an angle in degrees. Both straws of a pair turn about the same
    // point, so they keep their spacing at any tilt.
    for (const [x, y, a] of numbers('40 56 20, 62 36 5, 84 58 -20, 28 88 18, 54 78 6, 78 90 -8, 100 92 -18, 44 104 10, 66 106 0')) {
      on.fill(turned(rectangle(x, y, 5, 20, 2), a, x, y), '#cf9734')
      on.fill(turned(rectangle(x + 9, y - 4, 4, 16, 2), a, x, y), '#fbe2a0')
    }
    on.line(trace('92 8, 84 70'), 6, DEEP)
  })

const scarecrow = () =>
  shadow(32, 120, 18, 6) +
  picture(on => {
    soft(on, rectangle(28, 40, 8, 80, 2), DEEP, plain)
    soft(on, rectangle(2, 52, 60, 7, 3), DEEP, plain)
    inked(on, outline('12 48!, 52 48!, 48 92!, 40 86!, 32 94!, 24 86!, 16 92!'), '#5b8df0', { outline: 2.2, shadow: [5, 4] })
    on.fill(rectangle(24, 66, 11, 11, 1), '#ffcf5a')
    // s mirrors the straw outwards and d scales its height, so three wisps fan out from a sleeve
    // to -5, 0 and 5 units off level.
    for (const [x, s] of numbers('4 -1, 60 1')) for (const d of [-5, 0, 5]) on.line(trace('0 0, 5 1', x, 55, s, d), 2.6, '#e5b548')
    inked(on, ellipse(32, 34, 14, 13), '#f2d79c', { outline: 2.2, shadow: [4, 3] })
    for (const x of [27, 37]) on.fill(ellipse(x, 33, 2), ink)
    on.line(trace('26 39, 32 42, 38 39'), 2)
    // The hat follows the head, because its brim at y 26 has to cover the crown of the head, which
    // starts at 21.
    inked(on, outline('10 26!, 22 22, 26 6, 38 6, 42 22, 54 26!, 32 30'), '#c98f58', { outline: 2.2, shadow: [4, 3] })
  })

const pumpkin = () =>
  shadow(32, 53, 24, 7) +
  picture(on => {
    // The middle lobe is listed last so that it overlaps the two side ones.
    for (const [x, w] of numbers('18 13, 46 13, 32 15')) inked(on, ellipse(x, 40, w, 15), '#f28a2e', { outline: 2.2, shadow: [4, 4] })
    inked(on, outline('29 27!, 30 17, 38 14!, 36 27!'), '#57a84f', { outline: 2, shadow: null })
  })

const cabbage = () =>
  shadow(32, 52, 22, 6, '#5d3a24', 0.35) +
  picture(on => {
    // The outer leaves go down before the heart, which then covers the place where they meet.
    for (const [x, y, a] of numbers('17 42 -30, 47 42 30, 32 46 0')) soft(on, ellipse(x, y, 14, 11, a), '#57a84f', { shadow: [3, 3] })
    soft(on, ellipse(32, 36, 16, 15), '#8ed05a', { shadow: [5, 5] })
    for (const vein of ['32 24, 30 36, 32 50', '30 36, 21 30', '31 42, 43 35']) on.line(trace(vein), 2.2, '#c8eb9c')
  })

const hen = () =>
  shadow(32, 54, 18, 5) +
  picture(on => {
    for (const x of [27, 36]) on.line(trace('0 46, 0 54', x, 0), 3, '#f2872e')
    // The body reaches down to y 50 and hides the tops of the legs, which start at 46.
    inked(on, outline('12 22!, 22 32, 34 30, 40 16, 50 16, 54 26, 50 42, 36 50, 20 46, 12 36'), '#fffaf0', { outline: 2.2, shadow: [5, 4] })
    inked(on, outline('41 15, 43 8, 47 12, 51 8, 52 17'), '#e5483f', { outline: 1.8, shadow: null })
    inked(on, outline('53 22, 61 25, 53 28'), '#ffb02e', { outline: 1.8, shadow: null })
    on.fill(ellipse(48, 22, 2), ink)
    on.line(trace('24 36, 32 41, 38 35'), 2.4, '#e0cfc0')
  })

const hive = () =>
  shadow(32, 56, 22, 6) +
  picture(on => {
    for (const x of [14, 44]) soft(on, rectangle(x, 46, 7, 11, 2), DEEP, plain)
    // Bands run from the wide bottom one to the narrow top one, overlapping by 2 or 3 units: the
    // first spans y 35 to 47, the next 25 to 37. Halving w keeps them centred on x 32.
    for (const [y, w] of numbers('44 46, 34 40, 24 30, 15 18'))
      inked(on, rectangle(32 - w / 2, y - 9, w, 12, 6), '#ffcf5a', { outline: 2.2, shadow: [5, 2] })
    on.fill(ellipse(32, 41, 5, 4), ink)
  }) +
  numbers('54 16, 8 24')
    .map(([x, y]) => oval(x, y, 4, 3, '#ffcf5a', `stroke="${ink}" stroke-width="1.6"`) + dot(x, y - 4, 3, 2.2, '#ffffff'))
    .join('')

/**
 * The two duck entries wrap one function in closures that fix its flag, so a change to the duck
 * shows in both.
 */
export const farm: Things = {
  bale: thing('S', bale),
  haystack: thing('SS|SS', haystack),
  scarecrow: thing('A|S', scarecrow),
  pumpkin: thing('S', pumpkin),
  cabbage: thing('S', cabbage),
  hen: thing('S', hen),
  hive: thing('S', hive),
  sheep: thing('S', sheep),
  duck: thing('S', () => duck(false)),
  ducks: thing('S', () => duck(true)),
  maypole: thing('SSS|SSS|SSS|SSS|SSS', maypole),
  washing: thing('SSS|SSS', washing),
}
