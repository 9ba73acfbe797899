/*
 * Draws the things of a snowy place: a snowman, a cave with eyes in it, ice, footprints and a
 * snow-capped rock. Most put a bluish `deepShadow` first and then paint a layer from back to
 * front, with white shapes over darker ones as snow. The footprints are SVG text instead, flat on
 * the ground and without a shadow.
 */
import { ellipse, ink, rectangle } from '../../drawing'
import { corners, dot, inked, numbers, outline, picture, soft } from '../paint'
import { type Things, thing } from './thing'
import { crystals, deepShadow, rock } from './tools'

// Snow and ice.

const snowman = () =>
  deepShadow(32, 118, 27, 8, '#5f7fb5', 0.35) +
  picture(on => {
    soft(on, ellipse(32, 96, 25, 23), '#ffffff', { shadow: [8, 8], shade: '#c4d8f0' })
    soft(on, ellipse(32, 58, 19, 18), '#ffffff', { shadow: [6, 6], shade: '#c4d8f0' })
    // The balls overlap between y 73 and 76; the scarf is painted after both and hides that seam.
    inked(on, outline('12 72!, 32 80, 52 72!, 51 81, 32 88, 13 81'), '#e5583f', { outline: 2, shadow: null })
    on.fill(ellipse(25, 54, 2.8, 3.4), ink)
    on.fill(ellipse(39, 54, 2.8, 3.4), ink)
    inked(on, corners('32 59, 50 63, 32 66'), '#ff9a3d', { outline: 1.6, shadow: null })
    inked(on, rectangle(16, 30, 32, 9, 3), '#5b63b5', { outline: 2, shadow: null })
    inked(on, rectangle(21, 12, 22, 20, 3), '#5b63b5', { outline: 2, shadow: [5, 0] })
    for (const y of [92, 104]) on.fill(ellipse(32, y, 2.8), ink)
  })

const den = () =>
  deepShadow(160, 246, 154, 16, '#5f7fb5', 0.35) +
  picture(on => {
    soft(on, outline('4 250!, 14 176, 58 116, 104 58, 156 26, 212 46, 262 110, 304 172, 316 250!, 160 256'), '#9fb2d4', {
      shadow: [16, 6],
      rim: 4,
    })
    for (const [x, y, s] of numbers('46 232 1.4, 274 234 1.5')) rock(on, x, y, s, '#b5c4e0')
    soft(
      on,
      outline(
        '10 190, 58 110, 104 54, 156 22, 212 42, 264 106, 312 188, 276 164, 250 172, 224 122, 196 118, 160 94, 124 112, 98 150, 72 148, 46 184',
      ),
      '#ffffff',
      { shadow: [8, 9], shade: '#c4d8f0' },
    )
    on.fill(outline('84 254!, 92 186, 122 144, 160 132, 200 144, 228 186, 236 254!'), '#2b2f5c')
    on.fill(outline('104 254!, 112 200, 160 158, 208 200, 216 254!'), '#1f2148')
    // Each icicle is a triangle of unit height stretched by `h`. Its root follows the arch, half a
    // unit lower for each unit away from x 160: at 112 it hangs from y 172 to 198, at 150 from 153
    // to 183.
    for (const [x, h] of numbers('112 26, 130 18, 150 30, 172 20, 192 30, 210 20'))
      on.fill(outline('-7 0!, 7 0!, 0 1!', x, 0.5 * Math.abs(x - 160) + 148, 1, h), '#d8f3ff')
    for (const x of [142, 178]) {
      on.fill(ellipse(x, 204, 9, 8), '#9fe8ff')
      on.fill(ellipse(x + 1, 205, 3.6, 5.4), ink)
    } // somebody is at home
  })

/** `side` 1 is the left foot, -1 the right one. */
const footPrint = (side: 1 | -1) => {
  // Drawn around the origin with the toes up, because the transform mirrors first, then turns by
  // 84 degrees and only then moves to the cell. The toes thus end up pointing right for either
  // foot.
  const toes = numbers('-13 -16 5, -4 -21 5.4, 6 -21 5, 14 -15 4.4').map(([x, y, radius]) => dot(x, y, radius, radius, '#a9c2e4'))
  const sole = dot(0, 6, 14, 19, '#a9c2e4') + dot(1, 8, 11, 15, '#93b0d8')
  return `<g transform="translate(32 34) rotate(84) scale(${side} 1)">${sole}${toes.join('')}</g>`
}

const mound = () =>
  deepShadow(32, 54, 29, 8, '#5f7fb5', 0.3) +
  picture(on => {
    rock(on, 32, 54, 1.15, '#a9b9d6')
    // The snow stops at y 44 or above, so the rock's foot at 54 stays bare.
    soft(on, outline('4 42, 14 22, 34 14, 54 26, 60 44, 44 38, 32 44, 18 38'), '#ffffff', { shadow: [6, 6], shade: '#c4d8f0' })
  })

export const snow: Things = {
  iceCrystals: thing('S|S', () => crystals('#8fd8f8', '#5f7fb5')),
  snowman: thing('S|S', snowman),
  den: thing('SSSSS|SSSSS|SSSSS|SSSSS', den),
  printLeft: thing('o', () => footPrint(1)),
  printRight: thing('o', () => footPrint(-1)),
  mound: thing('S', mound),
}
