/*
 * Draws crystals and cave furniture as SVG text, each thing with a mask of the cells it covers, 64
 * units to a cell. Two ways of drawing are mixed: curved shapes go through picture, while rails
 * and faceted crystals are written straight as elements, and the strings are simply joined. What
 * comes later in a string lies on top, so glows and shadows lead and the nearest pieces end it.
 * Symmetric parts are drawn once and mirrored about the middle of the thing.
 */
import { ellipse, ink, mix, polygon, rectangle, turned } from '../../drawing'
import { area, corners, inked, numbers, outline, oval, picture, placed, plain, soft, tinted, trace } from '../paint'
import { type Things, thing } from './thing'
import { circusTent, crystals, deepShadow, glow, softShadow, type Tones } from './tools'

// Crystals, and what stands in the caves.

const EMBER = ['#e5583f', '#ffe9c8', '#f2a52e'] as const

/**
 * The fire is drawn for a single cell around x 32 and then moved 64 to the right, into the middle
 * column. The glow stays outside that group, so its centre is given as 96 at once and it can
 * spread over the outer cells.
 */
const brazier = () =>
  glow(96, 116, 94, '#ffb84d', 0.6) +
  placed(
    deepShadow(32, 118, 22, 6, '#1f1430', 0.35) +
      picture(on => {
        inked(on, corners('20 76, 44 76, 52 120, 44 120, 32 92, 20 120, 12 120'), '#5b5470', { outline: 2, shadow: null })
        inked(on, outline('6 56!, 58 56!, 50 80, 32 86, 14 80'), '#7d7596', { outline: 2.2, shadow: [7, 4] })
        on.fill(outline('12 58, 8 38, 20 26, 24 6!, 40 22, 46 14!, 56 40, 50 58'), '#f2772e')
        on.fill(outline('20 58, 18 44, 30 24!, 44 44, 44 58'), '#ffd24d')
      }),
    64,
    0,
  )

const skull = () =>
  deepShadow(128, 172, 126, 18, '#1f1430', 0.45) +
  picture(on => {
    const bone = '#efe2cf'
    // The points count from the middle line at 128: with s of -1 and 1, the point 44 lands at 84
    // and 172. The last argument must stay 1, because the vertical scale otherwise follows the
    // horizontal one and the left horn would hang upside down.
    for (const s of [-1, 1]) soft(on, outline('44 60!, 84 44, 116 6!, 118 56, 82 92!', 128, 0, s, 1), '#cbb9a4', { shadow: [6, 5] })
    soft(on, outline('60 62, 92 34, 164 34, 196 62, 200 104, 178 126, 172 166, 150 178!, 106 178!, 84 166, 78 126, 56 104'), bone, {
      shadow: [14, 10],
      rim: 4,
    })
    for (const s of [-1, 1]) {
      on.fill(outline('16 96, 34 74, 58 80, 52 104, 30 110', 128, 0, s, 1), '#4a3350')
      on.fill(ellipse(128 + s * 38, 93, 8, 7), '#ff9a3d')
      on.fill(ellipse(128 + s * 12, 142, 5, 9), '#6d4f5e')
    }
    // Six teeth, from x 96 to 161 in steps of 13, each 11 wide, which leaves gaps of 2. They are
    // painted after the skull, since they start inside its jaw.
    for (let x = 96; x < 164; x += 13) soft(on, outline('0 168!, 11 168!, 5 186!', x, 0), '#fffdf4', plain)
  })

const stalagmite = () =>
  deepShadow(32, 116, 28, 8, '#1f1430', 0.45) +
  picture(on => {
    for (const [x, h, w] of numbers('16 40 10, 50 34 9, 32 96 15'))
      soft(on, outline('-1 0!, -0.5 -0.5, 0 -1!, 0.6 -0.5, 1 0!', x, 118, w, h), '#a78fa6', { shadow: [w * 0.7, 0] })
  })

/**
 * One cell of track, across for 'h' and down for any other value. Sleepers start at 6, 27 and 48,
 * so the gap of 12 between them is 13 over the edge to the next cell and the rhythm holds. The
 * rails are drawn over them and run from -1 to 65, so that neighbouring cells join without a seam.
 */
const railWay = (d: string) => {
  let g = ''
  for (let i = 0; i < 3; i++)
    g +=
      d === 'h'
        ? `<rect x="${6 + i * 21}" y="10" width="9" height="44" rx="3" fill="#7a4f38"/>`
        : `<rect x="10" y="${6 + i * 21}" width="44" height="9" rx="3" fill="#7a4f38"/>`
  for (const p of [19, 43])
    g +=
      d === 'h'
        ? `<rect x="-1" y="${p - 3}" width="66" height="6" fill="#6f6788"/><rect x="-1" y="${p - 3}" width="66" height="2.5" fill="#b5aab8"/>`
        : `<rect x="${p - 3}" y="-1" width="6" height="66" fill="#6f6788"/><rect x="${p - 3}" y="-1" width="2.5" height="66" fill="#b5aab8"/>`
  return g
}

const oreCart = () =>
  deepShadow(64, 116, 58, 11, '#1f1430', 0.4) +
  picture(on => {
    // The lumps of ore reach down to y 56, while the cart begins at 48. Painted before it, they
    // lose their flat undersides behind its front and seem to lie inside.
    for (const [col, x, y, w] of tinted('#b07df5 38 40 13, #5fd0c0 66 30 15, #ff8ab5 92 42 12'))
      inked(on, polygon([x - w, 56], [x - w * 0.7, y], [x, y - 14], [x + w * 0.8, y], [x + w, 56]), col, {
        outline: 2.2,
        shadow: [w * 0.7, 0],
      })
    inked(on, outline('6 48!, 122 48!, 112 98!, 16 98!'), '#7d7596', { shadow: [10, 6] })
    on.fill(rectangle(8, 50, 112, 7, 3), '#b5aab8')
    for (const x of [28, 64, 100]) on.fill(ellipse(x, 78, 3.5), '#4a4560')
    for (const x of [34, 94]) {
      inked(on, ellipse(x, 104, 14), '#4a4560', { outline: 2.2, shadow: null })
      on.fill(ellipse(x, 104, 5), '#b5aab8')
    }
  })

const mineMouth = () =>
  picture(on => {
    // the mouth of a mine: two posts, a beam, a lamp
    on.fill(rectangle(34, 40, 188, 152, 8), '#1f1430')
    on.fill(rectangle(50, 64, 156, 128, 8), '#170e26')
    for (const x of [20, 208]) {
      soft(on, rectangle(x, 34, 28, 152, 5), '#8f5c3c', { shadow: [9, 0] })
      soft(on, rectangle(x - 5, 172, 38, 18, 5), '#7d7596', { shadow: [0, 6] })
    }
    soft(on, rectangle(2, 18, 252, 30, 6), '#a9714a', { shadow: [0, 9] })
    for (const x of [34, 222]) inked(on, ellipse(x, 33, 5), '#ffcf5a', { outline: 1.8, shadow: null })
    for (const s of [0, 1]) {
      const b = turned(rectangle(44, 62, 62, 13, 4), -42, 75, 68)
      // The scaling changes the shape itself, about x 128, so the brace centred at 75 moves to
      // 181. This works because b is made anew in each round.
      if (s) b.scale(-1, 1, [128, 60])
      soft(on, b, '#8f5c3c', plain)
    }
    on.line(trace('128 48, 128 62'), 3, ink)
    inked(on, rectangle(116, 60, 24, 30, 7), '#ffe08a', { outline: 2.2, shadow: null })
    on.fill(ellipse(128, 76, 6, 8), '#ff9a3d')
  })

const VIOLET = ['#efe3ff', '#b48cf5', '#7a55c7'] as const
const ROSE = ['#ffe3f0', '#ff9cc4', '#d9689a'] as const
const BLUE = ['#d9f7ff', '#7fd8ff', '#3fa0ea'] as const

/**
 * The foot stands at x y, w is half the width and h the height; the lean turns the whole about the
 * foot. The outlined middle tone goes first, then the light left face and the deep right one. The
 * large violet shard below, 98 232 28 214, spans 70 to 126 with its tip at 92.4 18 before it
 * leans.
 */
const shard = (x: number, y: number, w: number, h: number, lean: number, [light, mid, deep]: Tones) =>
  `<g transform="rotate(${lean} ${x} ${y})">` +
  area(
    `M${x - w} ${y}V${y - h * 0.72}L${x - w * 0.2} ${y - h}L${x + w} ${y - h * 0.66}V${y}Z`,
    mid,
    `stroke="${mix(deep, ink, 0.35)}" stroke-width="3" stroke-linejoin="round"`,
  ) +
  area(`M${x - w} ${y}V${y - h * 0.72}L${x - w * 0.2} ${y - h}L${x - w * 0.1} ${y}Z`, light) +
  area(`M${x + w * 0.45} ${y}V${y - h * 0.6}L${x + w} ${y - h * 0.66}V${y}Z`, deep) +
  `</g>`

/**
 * The order gives the depth: two side shards, the tall one before them, two short ones in front,
 * and white stars over everything.
 */
const cluster = () =>
  oval(96, 234, 88, 17, '#c9f5f0') +
  shard(48, 226, 17, 96, -16, BLUE) +
  shard(146, 226, 18, 112, 15, ROSE) +
  shard(98, 232, 28, 214, 2, VIOLET) +
  shard(70, 234, 13, 66, -8, ROSE) +
  shard(126, 236, 14, 70, 9, BLUE) +
  numbers('40 96, 150 70, 122 22')
    .map(([x, y]) =>
      area(
        `M${x} ${y - 11}L${x + 3} ${y - 3}L${x + 11} ${y}L${x + 3} ${y + 3}L${x} ${y + 11}L${x - 3} ${y + 3}L${x - 11} ${y}L${x - 3} ${y - 3}Z`,
        '#ffffff',
      ),
    )
    .join('')

const sprout = () =>
  softShadow(32, 56, 24, 7) + shard(20, 56, 7, 30, -14, BLUE) + shard(44, 56, 7, 28, 14, ROSE) + shard(32, 58, 10, 48, 0, VIOLET)

/**
 * The outer cells of the brazier are o, since they hold little but its glow, and just the two
 * upper cells of the middle column ask for a code ending in S.
 */
export const caves: Things = {
  emberTent: thing('SSSSS|SSSSS|SSSSS|SSSSS|SSoSS', () => circusTent(EMBER)),
  violetCrystals: thing('S|S', () => crystals('#b98af8', '#1f1430', glow(32, 112, 30, '#c79af5', 0.4))),
  tealCrystals: thing('S|S', () => crystals('#5fdcc8', '#1f1430', glow(32, 112, 30, '#8ff0e0', 0.4))),
  brazier: thing('oSo|oSo|ooo', brazier),
  skull: thing('SSSS|SSSS|SSSS', skull),
  stalagmite: thing('S|S', stalagmite),
  railAcross: thing('o', () => railWay('h')),
  railDown: thing('o', () => railWay('v')),
  mineCart: thing('SS|SS', oreCart),
  mineMouth: thing('SSSS|SSSS|SSSS', mineMouth),
  crystalCluster: thing('AAA|ASA|SSS|SSS', cluster),
  crystalSprout: thing('S', sprout),
}
