/*
 * Draws whole trees, and also crowns and trunks as separate things that can be combined. A drawing
 * is a string: the ground shadow comes first, then a `picture` whose shapes cover each other in
 * the order of the calls, so trunks come before leaves. Firs are stacked from tiers in unit
 * coordinates, which `outline` stretches to the size of the tier. The record at the end pairs the
 * drawings with their cell patterns.
 */
import { ellipse, intersect, type Layer, moved, rectangle, turned } from '../../drawing'
import { area, bar, numbers, outline, picture, placed, plain, soft, streak, trace } from '../paint'
import { type Things, thing } from './thing'
import { clumps, crown, deepShadow, flower, HEDGE, mushroom, OAK, shadow, softShadow, type Tones } from './tools'

// Trees of all lands.

const FIR: Tones = ['#277660', '#359270', '#5cb584']
/**
 * Tones run from dark to light, and code that picks them by index or position, as `fir` does,
 * relies on that order.
 */
const BLOSSOM: Tones = ['#d9689a', '#f08fb6', '#ffb9d2']

/**
 * The middle of this crown is at x 160 and that of `trunk` at 96. The difference is one cell of
 * 64, so a trunk one column further right stands under it.
 */
const oakCrown = () =>
  picture(on => crown(on, numbers('70 118 50, 250 118 52, 118 70 56, 206 66 58, 160 120 62, 112 140 42, 212 142 42'), OAK))

/** Higher, with gaps in the leaves. */
const tallCrown = () =>
  picture(on => {
    crown(on, numbers('96 128 46, 222 132 48, 66 84 42, 254 86 44, 160 126 56, 108 52 48, 212 50 50, 160 34 44, 160 88 60'), OAK)
    // The gaps are spots in the darkest tone, not holes. They must follow the crown, or its leaves
    // would cover them.
    for (const [x, y] of numbers('118 100, 208 106')) on.fill(ellipse(x, y, 9, 6), OAK[0])
  })

/** A young tree's. */
const smallCrown = () =>
  picture(on => crown(on, numbers('52 76 38, 140 78 38, 66 44 36, 128 42 36, 96 84 42'), ['#3f9a4c', '#5bb455', '#8ad269']))

/**
 * `decorate` gets the layer after the bark is done, so what it paints lies on top. It suits
 * helpers that need a layer, such as `mushroom`; `flower` gives markup and is added behind the
 * result instead.
 */
const trunk = (decorate?: (on: Layer) => void) =>
  shadow(96, 104, 84, 20) +
  picture(on => {
    // The top is cut off at y 0, the upper edge of the cells, where a crown can join it.
    soft(on, outline('72 0!, 120 0!, 118 56, 128 88, 150 106, 120 108, 98 100, 78 110, 42 106, 64 88, 74 56'), '#a8744c', {
      shadow: [10, 4],
    })
    on.line(trace('88 30, 86 56, 80 78'), 4, '#8a5a3c')
    on.line(trace('106 40, 106 62'), 4, '#8a5a3c')
    decorate?.(on)
  })

const blossomTree = () =>
  shadow(64, 226, 50, 13) +
  picture(on => {
    soft(on, outline('54 130!, 76 130!, 76 196, 90 224, 64 220, 38 226, 52 196'), '#9a6a58', { shadow: [6, 3] })
    crown(on, numbers('36 118 32, 92 120 32, 44 72 36, 86 70 36, 64 38 30, 64 104 36'), BLOSSOM)
  })

const PINE = ['#1f6a5c', '#2d8571', '#57ab86'] as const

const broadFir = () =>
  shadow(96, 300, 82, 17) +
  picture(on => {
    soft(on, rectangle(82, 240, 28, 58, 6), '#8f6044', { shadow: [7, 0] })
    // From the lowest tier to the highest, so that each one hangs over the tip of the one below.
    // The second reaches down to 118 + 1.04 * 92, about 214, and covers the first one's tip at
    // 176. In the other order the tips would lie on top.
    for (const [y, w, h] of numbers('176 92 96, 118 84 92, 66 68 84, 22 48 72')) {
      const tier = outline('0 0!, 0.6 0.56, 1 0.9, 0.62 0.86, 0.34 1.04, 0 0.92, -0.34 1.04, -0.62 0.86, -1 0.9, -0.6 0.56', 96, y, w, h)
      soft(on, tier, PINE[1], { shadow: [14, 6] })
      // The light gets the same place and size as its tier, so it fits all four. `intersect` cuts
      // off what would stick out over the edge.
      on.fill(intersect(outline('-0.05 0.04, -0.5 0.6, -0.8 0.84, -0.26 0.6', 96, y, w, h), tier), PINE[2])
    }
  })

const youngFir = () =>
  shadow(32, 118, 24, 8) +
  picture(on => {
    soft(on, rectangle(27, 96, 10, 22, 3), '#8f6044', plain)
    // The lowest tier ends at 60 + 44 = 104 and so hides the top of the trunk at 96.
    for (const [y, w, h] of numbers('60 27 44, 34 22 40, 10 15 34'))
      soft(on, outline('0 0!, 1 1!, 0 0.94, -1 1!', 32, y, w, h), '#359270', { shadow: [6, 3] })
  })

const juniper = () =>
  shadow(32, 118, 20, 7) +
  picture(on => {
    soft(on, rectangle(28, 104, 8, 14, 3), '#8f6044', plain)
    soft(on, outline('32 6, 46 34, 50 76, 42 108, 32 112, 22 108, 14 76, 18 34'), HEDGE[1], { shadow: [9, 4] })
    on.fill(outline('30 20, 36 40, 32 66, 23 84, 20 56'), HEDGE[2])
  })

const appleTree = () =>
  shadow(96, 242, 74, 16) +
  picture(on => {
    soft(on, outline('82 150!, 112 150!, 112 208, 128 238, 96 234, 66 240, 80 208'), '#a8744c', { shadow: [8, 3] })
    clumps(on, numbers('46 116 42, 146 116 42, 60 64 44, 130 62 46, 96 40 38, 96 122 46'), ['#3f8f3f', '#5bb04a', '#8acb5c'])
    for (const [x, y] of numbers('40 100, 72 60, 66 128, 100 96, 128 52, 150 106, 118 138, 96 34')) {
      // A dark disc, 2 lower and half a unit larger than the apple, leaves a thin shade below it:
      // it ends at y + 11, the apple at y + 8.5.
      on.fill(ellipse(x, y + 2, 9), '#2f6b30')
      on.fill(ellipse(x, y, 8.5), '#ee4f48')
      on.fill(ellipse(x - 2.5, y - 3, 2.5), '#ffc9b8')
    }
  })

/**
 * Tier shapes share one system: the tip is at 0, the hem near 1, and x runs from -1 to 1, so a
 * tier's `w` is half its width. With 158 88 112 the corners lie at x 8 and 184, y 270.
 */
const tierOutline = '0 0!, 0.55 0.62, 1 1!, 0.5 0.93, 0 1.06, -0.5 0.93, -1 1!, -0.55 0.62'
const lightOnTier = '-0.07 0.05, -0.5 0.66, -0.74 0.86, -0.2 0.62'
const snowOnTier = '0 -0.04!, 0.4 0.5, 0.5 0.72, 0.28 0.56, 0.08 0.72, -0.16 0.54, -0.42 0.76, -0.84 0.9, -0.6 0.6'

/**
 * Paints no ground shadow, so that `grove` can set three firs on a single one. A snow colour
 * changes both the shape and the paint of the patch on each tier.
 */
const fir = ([dark, mid, light]: Tones, { trunk = '#7a5340', snow = '' } = {}) =>
  picture(on => {
    soft(on, rectangle(84, 236, 24, 58, 6), trunk, { shadow: [6, 0] })
    for (const [y, w, h] of numbers('158 88 112, 100 72 104, 42 54 96, 0 34 78')) {
      const tier = outline(tierOutline, 96, y, w, h)
      // Painted first and 7 lower, the dark copy shows as a hem under the tier.
      on.fill(moved(tier, 0, 7), dark)
      soft(on, tier, mid, { shadow: [12, 4] })
      // The snow starts at -0.04, above the tip, and is trimmed to the tier here.
      on.fill(intersect(outline(snow ? snowOnTier : lightOnTier, 96, y, w, h), tier), snow || light)
    }
  })

const DUSK: Tones = ['#174c4c', '#24695f', '#3a8a73']
const NIGHT: Tones = ['#123f46', '#1d5a58', '#2f7668']
const FRESH: Tones = ['#1e5a4c', '#266d5a', '#387f69']

const firTree = () => shadow(96, 296, 70, 17) + fir(FIR, { trunk: '#8f6044' })

const darkFir = () => deepShadow(96, 296, 70, 17) + fir(DUSK)

const snowFir = () => deepShadow(96, 296, 70, 17, '#5f7fb5', 0.35) + fir(['#2b5f78', '#35808a', '#5fb0a2'], { snow: '#dcebfb' })

/** Three firs that stand so close that nobody gets through; the tips are two rows high, so groves can stand behind each other. */
const grove = () =>
  deepShadow(160, 344, 156, 26) + placed(fir(NIGHT), 62, 0, 1.02) + placed(fir(DUSK), -4, 62, 0.98) + placed(fir(FRESH), 132, 70, 0.96)

const palm = () =>
  deepShadow(100, 298, 56, 13, '#8a6a3a', 0.35) +
  picture(on => {
    soft(on, outline('84 300!, 92 236, 104 176, 108 118, 122 118, 122 178, 114 240, 114 300!'), '#b98655', { shadow: [7, 0] })
    for (const [x, y] of numbers('88 276, 93 246, 99 214, 104 184, 108 154')) on.line(trace('0 0, 20 2', x, y), 4, '#8f6040')
    for (const [a, r, dark] of numbers('152 84 1, 28 84 1, 200 92 0, -20 92 0, 238 82 0, -58 82 0, 270 78 0')) {
      // A leaf turned by 152 degrees would hang upside down. Those on the left are therefore
      // mirrored by a negative width and turned by 180 less: 152 becomes -28, the counterpart of
      // 28 on the right. The limit of 271 counts the upright leaf at 270 among them.
      const hangsLeft = a > 90 && a < 271
      // The leaf's root, 0 112, lands on 114 112, the point it is turned about, so all leaves stay
      // joined there. Only the length is scaled; heights are plain units.
      const leaf = outline('0 112!, 0.45 88, 1 118!, 0.78 122, 0.6 115, 0.4 122, 0.22 116', 114, 0, hangsLeft ? -r : r, 1)
      soft(on, turned(leaf, hangsLeft ? a - 180 : a, 114, 112), dark ? '#2f8a4a' : '#4cab55', { shadow: [5, 5] })
    }
    for (const [x, y] of numbers('104 122, 122 126, 113 134')) soft(on, ellipse(x, y, 9), '#8f5c3c', { shadow: [4, 4] })
  })

const linden = () =>
  softShadow(64, 242, 48, 12, '#8a5a1c') +
  picture(on => {
    soft(on, outline('54 140!, 76 140!, 76 212, 88 240, 64 236, 40 242, 53 212'), '#9a6a58', { shadow: [6, 3] })
    clumps(on, numbers('38 122 34, 92 124 34, 40 76 38, 90 74 38, 64 40 34, 64 108 38'), ['#c9822f', '#eba63c', '#ffd066'])
  })

/** A slender dark tree for both sides of an avenue. */
const cypress = () =>
  softShadow(32, 246, 24, 7, '#8a5a1c') +
  bar(28, 220, 9, 26, '#8a5a42', 2) +
  area('M32 4Q52 60 56 140Q58 214 32 230Q6 214 8 140Q12 60 32 4Z', '#2b6a5e') +
  area('M30 10Q44 64 48 138Q49 200 28 222Q8 204 11 140Q15 64 30 10Z', '#3d8a74') +
  area('M28 30Q34 70 34 130Q32 164 22 176Q12 160 15 124Q18 70 28 30Z', '#61ad8c') +
  numbers('40 90, 24 130, 42 160, 28 196')
    .map(([x, y]) => streak(`M${x - 5} ${y - 4}q5 9 9 0`, '#2b6a5e'))
    .join('')

/** A pine bent by the wind, its needles in flat cushions like clouds. */
const pine = () =>
  softShadow(84, 244, 52, 11, '#2c5a34') +
  picture(on => {
    soft(on, outline('70 244!, 76 200, 104 160, 96 120, 66 84, 80 78, 116 116, 124 164, 98 208, 104 246!, 86 240'), '#9a6a4a', {
      shadow: [6, 3],
    })
    // The branch starts inside the trunk and has its colour, so no joint shows. Its far end
    // disappears under the first cushion.
    soft(on, outline('100 140!, 136 120, 150 118, 140 130, 112 152!'), '#9a6a4a', plain)
    // Width and height are half axes, and the two lighter ellipses are derived from them. For 146
    // 112 42 21 the dark one ends at y 138 and the middle one at about 128.6, which leaves a
    // shaded underside.
    for (const [x, y, w, h] of numbers('146 112 42 21, 62 130 40 19, 112 76 50 24, 58 52 50 27')) {
      on.fill(ellipse(x, y + 5, w, h), '#277660')
      on.fill(ellipse(x - 2, y - 1, w * 0.94, h * 0.84), '#359270')
      on.fill(ellipse(x - w * 0.2, y - h * 0.36, w * 0.6, h * 0.4), '#5cb584')
    }
  })

export const trees: Things = {
  oakCrown: thing(' AAAA|AAAAA|AAAAA', oakCrown),
  tallCrown: thing(' AAA |AAAAA|AAAAA', tallCrown),
  smallCrown: thing('AAA|AAA', smallCrown),
  trunkRoots: thing(' S |SSS', () => trunk()),
  trunkMushrooms: thing(' S |SSS', () =>
    trunk(on => {
      // The mushroom with the greater y comes second, so it stands in front.
      mushroom(on, 34, 112, 1.15)
      mushroom(on, 58, 118, 0.8, '#f2a52e')
    }),
  ),
  trunkFlowers: thing(
    ' S |SSS',
    () =>
      trunk() +
      flower(146, 96, 6, '#fffdf4') +
      flower(164, 104, 6, '#ff8ab5') +
      flower(34, 98, 6, '#ffcf5a') +
      flower(152, 112, 6, '#b99af5'),
  ),
  blossomTree: thing('AA|SS|SS|AA', blossomTree),
  firTree: thing(' A |AAA|AAA|AAA|ASA', firTree),
  broadFir: thing(' A |AAA|AAA|SSS|SSS', broadFir),
  youngFir: thing('A|S', youngFir),
  juniper: thing('A|S', juniper),
  appleTree: thing('AAA|AAA|AAA|oSo', appleTree),
  darkFir: thing('AAA|AAA|AAA|AAA|oSo', darkFir),
  snowFir: thing('AAA|AAA|AAA|AAA|oSo', snowFir),
  grove: thing('AAAAA|AAAAA|SSSSS|SSSSS|SSSSS|SSSSS', grove),
  palm: thing('AAAA|AAAA|AAAA|AAAA|oSoo', palm),
  linden: thing('AA|AA|AA|SS', linden),
  cypress: thing('A|A|A|S', cypress),
  pine: thing('AAA|AAA|AAA|ASA', pine),
}
