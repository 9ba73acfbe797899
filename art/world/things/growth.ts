/*
 * Paints plants, stones, mushrooms and small creatures and registers them as things. Larger
 * drawings stand as functions of their own, while short ones are written inside the table at the
 * end. Most put a shadow first, then a picture painted from back to front, then loose flowers on
 * top; the ground marks and floating bits do without a shadow. Scattered details come from strings
 * of numbers, so they look random yet come out the same at each drawing.
 */
import { ellipse, type Layer, rectangle, star, turned } from '../../drawing'
import { colours } from '../ground/colours'
import { tuft } from '../ground/marks'
import { area, bar, dot, inked, numbers, outline, oval, picture, plain, soft, streak, tinted, trace } from '../paint'
import { type Things, thing } from './thing'
import { clumps, deepShadow, flower, glow, HEDGE, mushroom, rock, shadow, shrub, softShadow } from './tools'

// What grows, lies about or flies: bushes, flowers, mushrooms, stones, butterflies.

const butterfly = (left: string, right: string) =>
  picture(on => {
    // One wing is mirrored about x 32 by s. Side -1 takes the left colour, and the body line that
    // follows covers the seam.
    for (const s of [-1, 1])
      inked(on, outline('0 32, 8 20, 20 16, 20 30, 14 44, 4 40', 32, 0, s, 1), s < 0 ? left : right, { outline: 1.8, shadow: null })
    on.line(trace('32 24, 32 42'), 4)
  })

const mossRocks = () =>
  shadow(66, 112, 60, 14) +
  picture(on => {
    rock(on, 46, 112, 1.75, '#b9b2c6')
    rock(on, 98, 116, 1.05, '#c9c2d2')
    rock(on, 14, 118, 0.5, '#c9c2d2')
    soft(on, outline('14 76, 24 62, 44 56, 62 60, 70 74, 58 74, 50 84, 40 76, 28 86, 22 78'), '#5aa34c', { shadow: [4, 3] })
  }) +
  flower(84, 70, 4.5, '#fffdf4')

const log = () =>
  shadow(64, 114, 62, 11) +
  picture(on => {
    soft(on, outline('18 76!, 104 76!, 114 96, 104 116!, 18 116!'), '#a8744c', { shadow: [0, 10] })
    for (const [x, y, w] of numbers('42 88 26, 70 100 22, 84 86 14')) on.fill(rectangle(x, y, w, 4, 2), '#8a5a3c')
    // The pale cut end goes over the trunk's squared left end, and its two rings are flattened
    // like the ellipse to keep the perspective.
    soft(on, ellipse(18, 96, 13, 20), '#e8c08a', plain)
    on.line(ellipse(18, 96, 7, 12), 2.5, '#c2925c')
    on.fill(ellipse(18, 96, 2.5, 4), '#c2925c')
    soft(on, outline('62 78, 64 66, 78 62, 96 66, 104 78, 92 82, 80 78, 72 86'), '#5aa34c', { shadow: [4, 3] })
    soft(on, outline('94 76!, 96 52, 104 44!, 108 50, 106 78!'), '#a8744c', { shadow: [4, 0] })
  }) +
  tinted('#fffdf4 40 74, #ff8ab5 52 70')
    .map(([p, x, y]) => flower(x, y - 8, 4.5, p))
    .join('')

const boxed = () =>
  shadow(32, 58, 31, 6) +
  picture(on => {
    soft(on, rectangle(3, 8, 58, 50, 12), HEDGE[1], { shadow: [0, 14] })
    soft(on, rectangle(3, 4, 58, 32, 12), HEDGE[2], plain)
    // Marks with y above 40 fall on the front face below the lid and take a different tone from
    // those nearer the top.
    for (const [x, y] of numbers('16 16, 38 12, 28 26, 48 26, 18 46, 42 48'))
      on.line(trace('-5 -2, 0 3, 5 -2', x, y), 2.6, HEDGE[y > 40 ? 0 : 1])
  })

const agave = () =>
  shadow(32, 54, 24, 7, '#6b4128', 0.28) +
  picture(on => {
    // Leaves are listed from the flattest to the most upright, so the middle ones land on top. The
    // angles come in mirrored pairs.
    for (const a of [-70, 70, -42, 42, -16, 16]) {
      const leaf = turned(outline('32 54!, 25 30, 32 6!, 39 30'), a, 32, 52)
      // The absolute value treats both sides alike: only the pair at 70 degrees exceeds 50 and
      // gets the duller green.
      soft(on, leaf, Math.abs(a) > 50 ? '#5f9f7a' : '#7dbb8c', { shadow: [4, 2] })
    }
  })

const dry = () =>
  shadow(32, 54, 24, 7, '#6b4128', 0.28) +
  picture(on => clumps(on, numbers('18 40 14, 46 41 14, 32 30 17'), ['#b98a3c', '#d3a54e', '#ecc873']))

/**
 * x and y mark the foot, and s scales the measures around it. The stem runs from 16 s above y to 2
 * s below, and the cap tops out at 34 s above. The ink line stays 2 wide at any size.
 */
const shroom = (on: Layer, x: number, y: number, s: number, colour: string) => {
  inked(on, rectangle(x - 5.5 * s, y - 16 * s, 11 * s, 18 * s, 5 * s), '#fdf3d8', { outline: 2, shadow: [3 * s, 0] })
  // The cap follows the stem because its underside, 10 to 13 s above the foot, must overlap the
  // stem's top.
  inked(on, outline('-17 -13, -12 -28, 0 -34, 12 -28, 17 -13, 0 -10', x, y, s), colour, { outline: 2, shadow: [5 * s, 4 * s] })
  for (const [a, b, r] of numbers('-6 -21 3, 6 -24 3.4, 0 -15 2.4')) on.fill(ellipse(x + a * s, y + b * s, r * s), '#fffdf0')
}

const glowShroom = () =>
  glow(32, 48, 31, '#d8ffd0', 0.5) +
  picture(on => {
    shroom(on, 26, 54, 1, '#5fe0c8')
    shroom(on, 47, 56, 0.62, '#b99af5')
  })

const lampShroom = () =>
  glow(96, 160, 94, '#d8ffd0', 0.36) +
  picture(on => {
    // At a scale of 3.1 the cap reaches y 66.6, so the mushroom rises through the middle row of
    // three; the small ones in front hide part of the ground around it.
    shroom(on, 96, 172, 3.1, '#5fe0c8')
    shroom(on, 138, 178, 1.2, '#ffb84d')
    shroom(on, 58, 180, 0.95, '#b99af5')
  })

/**
 * The tuft is placed before the picture, so the stone stands in front of it.
 */
const whisperStone = () =>
  deepShadow(32, 118, 30, 9) +
  tuft(8, 122, 0.8, '#56a27c') +
  picture(on => {
    soft(on, outline('8 120!, 6 70, 14 34, 32 18, 50 34, 58 72, 56 120!'), '#8fa0ad', { shadow: [9, 5] })
    on.fill(outline('12 44, 24 24, 42 26, 34 36, 22 40'), '#5aa87c')
    // Dark sockets at equal distance from the middle line, with a pale spot set one unit lower
    // inside.
    for (const x of [22, 42]) {
      on.fill(ellipse(x, 64, 5.5, 7), '#43515f')
      on.fill(ellipse(x, 65, 2.4, 3), '#b8ffe6')
    }
    on.fill(ellipse(32, 88, 6, 7.5), '#43515f')
  })

/**
 * The values are x, y and the radius of the core. A faint halo of 2.6 times that radius goes under
 * it: 3 gives 7.8.
 */
const fireflies = () =>
  numbers('14 20 3, 44 12 2.4, 32 44 3.2, 54 52 2.2')
    .map(
      ([x, y, r]) =>
        `<circle cx="${x}" cy="${y}" r="${r * 2.6}" fill="#f6ffae" fill-opacity=".28"/><circle cx="${x}" cy="${y}" r="${r}" fill="#fbffc9"/>`,
    )
    .join('')

const potTree = () =>
  softShadow(32, 120, 24, 7) +
  picture(on => {
    // The trunk runs from y 50 to 92, longer than what shows, because crown and pot are painted
    // over its two ends.
    soft(on, rectangle(28, 50, 8, 42, 2), '#9a6a58', plain)
    soft(on, ellipse(32, 34, 26), '#4aa552', { shadow: [9, 9] })
    on.fill(ellipse(24, 24, 11, 8), '#74c45c')
    inked(on, outline('12 88!, 52 88!, 46 118, 32 121, 18 118'), '#f6f2fb', { shadow: [8, 0] })
    inked(on, rectangle(8, 82, 48, 11, 5), '#4a8be4', { shadow: [0, 4] })
  }) +
  flower(24, 36, 4, '#fff', '#ffd34d') +
  flower(42, 26, 4, '#ff9cc4') +
  flower(38, 46, 4, '#fff')

/**
 * The bars run from -1 to 65, one unit past the cell on both sides, so hedges set next to each
 * other meet without a seam.
 */
const cutHedge = () =>
  softShadow(32, 56, 33, 7) +
  bar(-1, 16, 66, 40, '#35894a', 4) +
  bar(-1, 12, 66, 26, '#4aa552', 6) +
  numbers('6 16, 26 20, 46 15')
    .map(([x, y]) => oval(x + 6, y + 4, 9, 5, '#74c45c'))
    .join('') +
  numbers('14 44, 36 48, 54 43')
    .map(([x, y]) => `<path d="M${x - 5} ${y - 3}q5 7 10 0" fill="none" stroke="#2c7440" stroke-width="3" stroke-linecap="round"/>`)
    .join('')

/**
 * x and y are the middle of the pad; the toes are offsets from it and move along.
 */
const pawPrint = (x: number, y: number) =>
  oval(x, y, 7.5, 6, '#b98a35') +
  numbers('-8 -7, -3 -11, 4 -11, 9 -7')
    .map(([a, b]) => oval(x + a, y + b, 2.6, 3.2, '#b98a35'))
    .join('')

const tracks = () => pawPrint(20, 26) + pawPrint(44, 52)

/**
 * The values are x, top and lean. The stalk bends from x at the ground to x + lean, and the ear
 * there tilts by three degrees per unit, so a lean of 5 gives 15 degrees. Blades come last and
 * cover the feet of the stalks. Their third value chooses between two tones.
 */
const ears = () =>
  numbers('4 30 -5, 14 16 4, 24 28 -3, 33 10 3, 42 24 5, 52 14 -4, 61 30 4')
    .map(
      ([x, top, lean]) =>
        `<path d="M${x} 65Q${x} ${top + 26} ${x + lean} ${top + 8}" fill="none" stroke="#c08f38" stroke-width="4" stroke-linecap="round"/>` +
        oval(x + lean, top, 5, 11, '#a8742a', `transform="rotate(${lean * 3} ${x + lean} ${top})"`) +
        oval(x + lean - 0.8, top - 0.8, 3.8, 9.6, '#ffe08a', `transform="rotate(${lean * 3} ${x + lean} ${top})"`),
    )
    .join('') +
  numbers('9 60 0, 28 62 1, 47 60 0, 57 62 1')
    .map(([x, y, t]) =>
      area(
        `M${x - 8} ${y + 5}Q${x - 6} ${y - 12} ${x - 10} ${y - 22}Q${x} ${y - 14} ${x} ${y - 4}Q${x + 2} ${y - 16} ${x + 9} ${y - 20}Q${x + 5} ${y - 8} ${x + 8} ${y + 5}Z`,
        t ? '#d9a840' : '#cc9a38',
      ),
    )
    .join('')

/**
 * Passing three tones replaces the shrub's default colouring; the shape and position match the
 * plain shrub in the table.
 */
const goldBush = () => softShadow(32, 54, 27, 8, '#8a5a1c') + picture(on => shrub(on, 32, 36, 25, ['#c07a2c', '#dd9a3a', '#f5bf5c']))

export const growth: Things = {
  shrub: thing('S', () => shadow(32, 52, 27, 9) + picture(on => shrub(on, 32, 36, 25))),
  berries: thing(
    'S',
    () =>
      shadow(32, 52, 27, 9) +
      picture(on => {
        shrub(on, 32, 36, 25, ['#2f7d54', '#45986a', '#6db986'])
        // A small white dot up and to the left of the centre gives the berry its shine, so it has
        // to follow the red.
        for (const [x, y] of numbers('20 34, 32 22, 42 38, 30 44, 48 26')) {
          on.fill(ellipse(x, y, 4), '#ef4f5f')
          on.fill(ellipse(x - 1.2, y - 1.4, 1.3), '#fff')
        }
      }),
  ),
  stump: thing(
    'S',
    () =>
      shadow(32, 52, 24, 8) +
      picture(on => {
        soft(on, outline('12 26!, 52 26!, 54 50, 32 56, 10 50'), '#a8744c', { shadow: [7, 3] })
        // The top is centred on y 26, where the sides begin, so it closes the trunk and hides
        // their straight upper edge.
        soft(on, ellipse(32, 26, 20, 10), '#e8c08a', plain)
        on.line(ellipse(32, 26, 11, 5), 2.5, '#c2925c')
        on.line(ellipse(32, 26, 4, 1.8), 2.5, '#c2925c')
      }),
  ),
  mushrooms: thing(
    'S',
    () =>
      shadow(32, 50, 22, 7) +
      picture(on => {
        mushroom(on, 24, 50, 1.25)
        mushroom(on, 46, 52, 0.85, '#f2a52e')
      }),
  ),
  bush: thing(
    'S',
    () =>
      shadow(32, 54, 29, 9) +
      picture(on => shrub(on, 32, 34, 28, ['#3f9a4c', '#5bb455', '#8ad269'])) +
      flower(20, 30, 4, '#fffdf4') +
      flower(44, 36, 4, '#fffdf4') +
      flower(34, 18, 4, '#fffdf4'),
  ),
  boulder: thing(
    'S',
    () =>
      shadow(32, 52, 28, 9) +
      picture(on => {
        rock(on, 36, 50, 1.05)
        rock(on, 16, 54, 0.5, '#c9c2d2')
      }),
  ),
  bigRock: thing(
    'o|S',
    () =>
      shadow(32, 116, 30, 9) +
      picture(on => {
        rock(on, 32, 114, 1.25)
        // A paler slab is laid over the upper part of the rock, so the two read as one tall stone.
        soft(on, outline('10 84, 18 60, 34 52, 50 64, 54 86, 32 92'), '#c9c2d2', { shadow: [6, 6] })
      }),
  ),
  flowersLarge: thing(
    'o',
    () =>
      flower(18, 20, 6.5, '#ff8ab5') +
      flower(42, 16, 6, '#fffdf4') +
      flower(30, 36, 6.5, '#ffcf5a', '#e8842e') +
      flower(50, 40, 5.5, '#ff8ab5'),
  ),
  flowersSmall: thing('o', () => flower(22, 24, 5, '#fffdf4') + flower(42, 36, 5, '#b99af5')),
  reeds: thing(
    'o',
    () =>
      streak('M20 56C18 40 14 30 10 22M26 56C26 38 26 26 26 12M34 56C36 40 40 30 46 24M40 56C44 46 50 40 56 38', '#4fa545', 4) +
      bar(22.5, 6, 7, 16, '#9a6440', 3.5) +
      bar(43, 16, 6.5, 14, '#9a6440', 3),
  ),
  orangeFlowers: thing('o', () => flower(20, 22, 6, '#ff9a3d') + flower(44, 34, 6, '#ffb84d')),
  shells: thing('o', () =>
    picture(on => {
      inked(on, outline('14 40!, 10 28, 18 18, 28 20, 32 30, 26 42!'), '#ffc9b0', { outline: 2 })
      inked(on, outline('40 52!, 36 42, 44 34, 54 40, 50 52!'), '#f7ecd0', { outline: 2 })
    }),
  ),
  starfish: thing('o', () =>
    picture(on => {
      inked(on, star(32, 34, 21, { inner: 0.43 }), '#ff8f5a', { outline: 2.2 })
    }),
  ),
  bigLily: thing(
    'A|A',
    () =>
      dot(32, 104, 27, 16, colours.waterDark) +
      area('M32 98L56 90A27 15 0 1 0 58 102Z', '#58b85a') +
      picture(on => {
        // Petals go from the outermost pair inwards, and the upright one is painted last, in
        // front.
        for (const [a, w] of numbers('-38 9, 38 9, -19 10, 19 10, 0 11')) {
          // The pivot at y 94 is the lower end of the ellipse, 72 + 22, so the petals fan out from
          // one shared point.
          const p = turned(ellipse(32, 72, w, 22), a, 32, 94)
          // An angle of 0 counts as false and gives the middle petal the lighter pink.
          inked(on, p, a ? '#ff9cc4' : '#ffc0da', { outline: 1.8, shadow: [3, 4] })
        }
        on.fill(ellipse(32, 86, 6, 3.5), '#ffd24d')
      }),
  ),
  butterflyBlue: thing('A', () => butterfly('#7fc4ff', '#5aa8f5')),
  butterflyYellow: thing('A', () => butterfly('#ffd95a', '#ffc02e')),
  petals: thing('A', () =>
    numbers('14 20 30, 44 14 -20, 30 42 60, 52 48 10')
      .map(([x, y, a]) => `<ellipse cx="${x}" cy="${y}" rx="5" ry="2.8" transform="rotate(${a} ${x} ${y})" fill="#ffb9d2"/>`)
      .join(''),
  ),
  leaves: thing('A', () =>
    numbers('12 30 30, 40 18 -30, 32 48 50')
      .map(([x, y, a]) => `<ellipse cx="${x}" cy="${y}" rx="6" ry="3" transform="rotate(${a} ${x} ${y})" fill="#74c45c"/>`)
      .join(''),
  ),
  mossRocks: thing('AA|SS', mossRocks),
  log: thing('AA|SS', log),
  agave: thing('S', agave),
  dryBush: thing('S', dry),
  boxHedge: thing('S', boxed),
  goldBush: thing('S', goldBush),
  wheatEars: thing('A', ears),
  pawPrints: thing('o', tracks),
  lowHedge: thing('S', cutHedge),
  potTree: thing('A|S', potTree),
  glowShroom: thing('S', glowShroom),
  lampShroom: thing('AAA|AAA|oSo', lampShroom),
  whisperStone: thing('S|S', whisperStone),
  fireflies: thing('A', fireflies),
}
