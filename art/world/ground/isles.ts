/*
 * Draws floating islands of stone and grass, a canal and a clear lake. The inside of each kind is
 * the air or the water, so the corners outside belong to the land, and `region` or `cutRegion`
 * gives the land's outline. Copies of it, moved down and painted from the lowest up, become wall,
 * earth, shadow and rim. Under the islands, `hanging` adds rock that reaches into the next row.
 */
import { area, bar, cover, dash, dot, numbers, streak } from '../paint'
import { borders, inside, type Kind, laid, region } from './borders'
import { colours } from './colours'
import { pebble, ripple } from './marks'
import { cutRegion, joints, marble } from './masonry'
import { lay } from './pieces'

// Islands in the air with their rims of stone or grass, the city's canal, and the clear lake.

const air = cover('#bfe5fa')
const wisp = (x: number, y: number, size: number, opacity: number) =>
  dot(x, y, 17 * size, 4.5 * size, '#ffffff', opacity) + dot(x - 5 * size, y - 4 * size, 8 * size, 5 * size, '#ffffff', opacity)
const bird = streak('M13 41q4 -4 7 2q3 -6 7 -2', '#7fa6cf', 2.6)

/**
 * Made once and shared by both kinds of island, since `inside` also lays the pictures under their
 * codes.
 */
const heaven = inside('tn208S tn209S tn227S', [
  [air, 1],
  [air + wisp(30, 34, 0.9, 0.7), 0.05],
  [air + wisp(40, 22, 0.6, 0.55) + bird, 0.03],
])

const courses = [0, 1, 2, 3]
  .map(i => {
    const y = 23 + i * 15
    // Upright joints stand at 31 and 63 in even courses and at 15 and 47 in odd ones, as in
    // brickwork.
    return bar(-1, y, 66, 2, marble.deep) + [0, 32].map(x => bar(x + (i % 2 ? 15 : 31), y, 2, 15, marble.deep)).join('')
  })
  .join('')

const stoneRim = (corners: number) => {
  const rim = cutRegion(corners)
  // The clip is moved down 41 like the wall, so the courses stay within it. The rim painted later
  // covers their upper part.
  const wall = `<clipPath id="wall${corners}"><path d="${rim}" transform="translate(0 41)"/></clipPath><g clip-path="url(#wall${corners})">${courses}</g>`
  return (
    air +
    laid(rim, 41, marble.wall) +
    wall +
    laid(rim, 9, marble.deep, 0, 0.5) +
    laid(rim, 4, marble.joint) +
    laid(rim, 0, marble.rim) +
    joints(corners)
  )
}

const earthRim = (corners: number, wave: number) => {
  const rim = region(corners, wave)
  // On the upper side of an island no earth shows.
  const earth = corners & 12 && corners !== 9 && corners !== 6
  // Straight sides, 9 and 6, show no earth either. It is left for the borders with land above the
  // air, such as 12, 8 or 11.
  const layers = laid(rim, 41, colours.earthDark) + laid(rim, 24, colours.earth) + laid(rim, 11, '#cfa272')
  return air + (earth ? layers : '') + laid(rim, 4.5, colours.grassDark) + laid(rim, 0, colours.grass)
}

/** Points of rock below a rim, each with its middle, half its width and its length; some hold a crystal. */
const points = (places: string, light: string, dark: string) =>
  air +
  numbers(places)
    .map(([x, half, length, hasCrystal]) => {
      // The right flank and the tip, shared by rock and shade so that their edges agree. For 33 17
      // 50 the rock is 34 wide at the top and ends at 34.7 50.
      const tip = `L${x + half * 0.62} ${length * 0.5}L${x + half * 0.1} ${length}`
      const rock = area(`M${x - half} -2H${x + half}${tip}L${x - half * 0.5} ${length * 0.56}Z`, light)
      const shade = area(`M${x + half * 0.2} -2H${x + half}${tip}Z`, dark)
      // A point 50 long holds its crystal between 8 and 37, well inside the rock. The paler shine
      // is its left half.
      const [top, upper, lower, foot] = [0.16, 0.3, 0.58, 0.74].map(share => length * share)
      const right = `L${x + 6} ${upper}L${x + 4} ${lower}L${x} ${foot}`
      const crystal = area(`M${x - 6} ${upper}L${x} ${top}${right}L${x - 4} ${lower}Z`, '#7fd8ff')
      const shine = area(`M${x - 6} ${upper}L${x} ${top}L${x} ${foot}L${x - 4} ${lower}Z`, '#c9f2ff')
      return rock + shade + (hasCrystal ? crystal + shine : '')
    })
    .join('')

/** The rock hangs down into the next row: codes by the corners outside of the cell above. */
function hanging([one, two, left, right]: readonly [string, string, string, string], light: string, dark: string): Kind['under'] {
  // The names tell the island's end: `left` hangs below a cell whose top right corner is land, so
  // its rock stands at 58, near the right edge. Under a straight rim there are two pictures.
  lay(one, points('9 13 26, 33 17 50 1, 57 12 30', light, dark))
  lay(two, points('8 12 40, 30 14 28, 52 15 36', light, dark))
  lay(left, points('58 9 26', light, dark))
  lay(right, points('8 10 28', light, dark))
  return { '12 0': [one, two], '8 0': right, '4 0': left }
}

export const stoneIsles: Kind = {
  full: heaven,
  edge: borders('tn192S tn193S tn194S tn195S tn196S tn197S tn198S tn200S tn201S tn202S tn203S tn204S', stoneRim),
  under: hanging(['tn205S', 'tn206S', 'tn207S', 'tn210S'], marble.wall, marble.deep),
}

export const grassIsles: Kind = {
  full: heaven,
  edge: borders('tn211S tn212S tn213S tn214S tn215S tn219S tn220S tn221S tn222S tn223S tn224S tn225S', earthRim),
  under: hanging(['tn226S', 'tn228S', 'tn229S', 'tn230S'], colours.earthDark, '#7c5240'),
}

const quay = (corners: number) => {
  const rim = cutRegion(corners)
  // Foam only where the water meets the near side
  const foam = [12, 8, 4, 13, 14].includes(corners) ? 0 : 5
  return (
    cover(colours.water) +
    laid(rim, 26, colours.waterDark) +
    laid(rim, 19, colours.foam) +
    laid(rim, 16, marble.deep) +
    laid(rim, 13, marble.wall) +
    laid(rim, 0, marble.rim, foam, 1, colours.foam) +
    laid(rim, 3, marble.joint) +
    laid(rim, 0, marble.rim) +
    joints(corners)
  )
}

/**
 * The open water is only named here and not drawn, as its codes don't pass through `inside`; the
 * borders are laid as usual.
 */
export const canal: Kind = {
  full: [
    ['w--S', 1],
    ['wRi-S', 0.15],
    ['wlpS', 0.05],
  ],
  edge: borders('tn232S tn233S tn234S tn236S tn237S tn238S tn239S tn240S tn241S tn242S tn243S tn244S', quay),
}

const clear = { water: '#49c6d8', light: '#57cddd', deep: '#35b1c8', shallow: '#8ee6e4', foam: '#e6fffb' }
const lake = cover(clear.water)
const shard = (x: number, y: number, size: number, colour: string) => {
  // The left flank up to the tip. Closed through the foot it gives the pale half, and with the
  // right flank the whole shard, so both share one edge.
  const left = `M${x - 5 * size} ${y}L${x} ${y - 12 * size}`
  const foot = `L${x} ${y + 6 * size}Z`
  return area(`${left}L${x + 5 * size} ${y}${foot}`, colour) + area(left + foot, '#ffffff', 'fill-opacity=".45"')
}

const lakeShore = (corners: number, wave: number) => {
  const shape = region(corners, wave)
  // Rims go from wide to narrow, each covering the middle of the one before. Below a level shore
  // the sand reaches 6.5, the foam 9.5 and the shallows 21; above one the shallows reach only 9,
  // because all are moved down.
  return (
    lake +
    laid(shape, 6, clear.shallow, 30) +
    laid(shape, 4, clear.foam, 11) +
    laid(shape, 4, '#f4e3b2', 5) +
    laid(shape, 3, colours.grassDark) +
    laid(shape, 0, colours.grass)
  )
}

export const clearLake: Kind = {
  full: inside('tn2191S tn2199S tn2200S tn2202S', [
    [lake + dash(12, 24, 12, clear.light) + dash(40, 50, 8, clear.light), 1],
    [lake + ripple(10, 24, 26, clear.shallow) + ripple(32, 46, 20, clear.shallow), 0.05],
    [lake + dot(32, 36, 25, 13, clear.deep) + shard(26, 38, 0.9, '#b48cf5') + shard(40, 36, 0.7, '#7fd0ff'), 0.04],
    [
      lake + dot(30, 34, 20, 10, clear.shallow, 0.5) + pebble(22, 34, 6, '#5fb9c4', '#b9f2ee') + pebble(38, 37, 5, '#5fb9c4', '#b9f2ee'),
      0.05,
    ],
  ]),
  edge: borders('tn245S tn246S tn247S tn248S tn249S tn250S tn251S tn252S tn253S tn254S tn255S tn2190S', lakeShore),
}
