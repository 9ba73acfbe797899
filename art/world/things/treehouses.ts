/*
 * Builds two large pictures as markup, painted from back to front, and hands their drawing
 * functions to `thing` with a pattern of cells. Both houses share `roundDoor`, which measures
 * upwards from the sill. Inside `picture` the shapes go onto one layer in the order of the calls,
 * so moving a call changes what covers what.
 */
import { ellipse, type Layer, mix, rectangle } from '../../drawing'
import { inked, numbers, outline, picture, plain, soft, trace } from '../paint'
import { type Things, thing } from './thing'
import { DEEP, deepShadow, glow, litWindow, shrub, WOOD } from './tools'

// Schools in trees: the hollow oak of the Whispering Wood, the nest on the Sky Trees.

const BARK = '#6f4a36'

/** A round-topped door that stands on `bottom`. */
function roundDoor(on: Layer, x: number, bottom: number, width: number, height: number, colour: string): void {
  // The frame is the door's own shape, 8 wider on either side. For a height of 104 it is 110 -
  // 0.98 * 104, about 8, higher too. Both stand on the same `bottom`, so no frame shows under the
  // sill.
  soft(on, outline('-0.5 0!, -0.5 -0.64, 0 -1, 0.5 -0.64, 0.5 0!', x, bottom, width + 16, height + 6), DEEP, plain)
  soft(on, outline('-0.5 0!, -0.5 -0.64, 0 -0.98, 0.5 -0.64, 0.5 0!', x, bottom, width, height), colour, { shadow: [6, 0] })
  for (const share of [-0.17, 0.17])
    on.fill(rectangle(x + width * share - 1.5, bottom - height * 0.9, 3, height * 0.88), mix(colour, '#5d2a2a', 0.35))
  inked(on, ellipse(x + width * 0.3, bottom - height * 0.4, 4.5), '#ffd24d', { outline: 1.6, shadow: null })
}

const treeSchool = () =>
  deepShadow(224, 490, 206, 22) +
  picture(on => {
    // The trunk stops at y 190; the leaves have to come later to hide its upper end.
    soft(
      on,
      outline(
        '24 506!, 78 476, 116 414, 126 300, 116 190, 332 190, 322 300, 332 414, 370 476, 424 506!, 340 502, 290 512!, 158 512!, 108 502',
      ),
      '#946846',
      { shadow: [18, 6], rim: 4 },
    )
    const grooves = ['146 300, 140 380, 112 452', '164 330, 160 420, 146 480', '300 290, 308 380, 336 452', '286 340, 292 420, 304 480']
    for (const groove of [...grooves, '204 240, 200 290', '256 230, 252 276']) on.line(trace(groove), 5, BARK)
    for (const [x, y, r] of numbers('84 170 60, 364 172 60, 132 112 74, 318 112 74, 224 90 80, 224 176 86, 136 190 56, 312 190 56'))
      shrub(on, x, y, r, ['#1d5f52', '#2f8265', '#58ab74'])
    litWindow(on, 168, 296, 34, 40, BARK)
    litWindow(on, 280, 296, 34, 40, BARK)
    // A small roof over the door, two lamps
    roundDoor(on, 224, 508, 56, 104, '#c98246')
    // The underside peaks at y 382 and the door frame at 508 - 110 = 398, so the roof clears it by
    // 16.
    soft(on, outline('158 404!, 224 356!, 290 404!, 280 416!, 224 382, 168 416!'), '#3f9a7c', { shadow: [6, 6] })
    for (const x of [170, 278]) {
      on.line(trace('0 410, 0 424', x, 0), 3, '#5d3d30')
      inked(on, rectangle(x - 9, 422, 18, 23, 7), '#ffe08a', { outline: 2.2, shadow: null })
    }
    // Mushrooms as steps up to a window
    for (const [x, y, s] of numbers('112 398 1.2, 126 362 1, 330 372 1.1, 344 410 1.3'))
      soft(on, outline('-17 0!, -10 -12, 10 -12, 17 0!', x, y, s), '#ffb84d', { shadow: [4, 4] })
  }) +
  glow(224, 500, 60, '#ffe08a', 0.2)

const nestHouse = () =>
  picture(on => {
    soft(on, ellipse(160, 352, 150, 26), '#8f5c3c', plain)
    // The same ellipse 8 higher: what still shows of the one below is the thickness of the
    // platform.
    soft(on, ellipse(160, 344, 150, 26), WOOD, plain)
    soft(on, outline('44 346!, 52 200!, 268 200!, 276 346!, 160 364'), '#e0b27a', { shadow: [14, 0] })
    for (const x of [78, 104, 216, 242]) on.fill(rectangle(x, 210, 3.5, 138), '#b5814f')
    litWindow(on, 84, 246, 32, 38)
    litWindow(on, 236, 246, 32, 38)
    roundDoor(on, 160, 366, 54, 104, '#5a9fd6')
    soft(on, outline('6 214!, 60 130, 120 60, 160 10!, 200 60, 260 130, 314 214!, 236 228, 160 232, 84 228'), '#b5533a', {
      shadow: [16, 6],
      rim: 4,
    })
    // Here `w` is half a leaf's width, while its height stays 48. The colour follows from the
    // place alone: 160 + 44 = 204 divides by 3 and gives the lighter tone, 184 + 90 = 274 the
    // darker.
    for (const [x, y, w] of numbers(
      '160 44 24, 130 92 30, 184 90 30, 96 142 34, 160 144 36, 224 142 34, 56 196 36, 124 198 36, 196 198 36, 264 196 36',
    ))
      soft(on, outline('-1 -14, 0 -24, 1 -14, 0.5 14, 0 24!, -0.5 14', x, y, w, 1), (x + y) % 3 ? '#e88440' : '#f7a94e', { shadow: [5, 6] })
    inked(on, ellipse(160, 12, 9), '#ffcf5a', { outline: 2.2, shadow: null })
  })

export const treehouses: Things = {
  treeSchool: thing('sssssss|sssssss|AAAAAAA|AAAAAAA|SSSSSSS|SSSSSSS|SSSSSSS|SSSoSSS', treeSchool),
  nestHouse: thing('SSSSS|SSSSS|SSSSS|SSSSS|SSSSS|SSpSS', nestHouse),
}
