/*
 * Builds the things of the white city as SVG text, mostly from plain bars, ovals and paths, with
 * the swan boat as curved shapes. Small makers such as gem, pillar and fruit return strings that
 * the larger drawings join together, so a change to one of them shows in several things. Depth
 * comes from the order of joining, and solidity from pairs: a dark or inked piece first, then a
 * lighter one that is smaller or a little higher. Drawings are laid out in cells of 64 units, to
 * match the masks in the table at the end.
 */
import { ellipse, ink, mix, rectangle } from '../../drawing'
import { ripple } from '../ground/marks'
import { area, bar, corners, flipped, inked, numbers, outline, oval, picture, placed, plain, sparkle, streak } from '../paint'
import { archWindow, white } from './cityHouses'
import { type Things, thing } from './thing'
import { BRIGHT, GOLD, softShadow, type Tones } from './tools'

// What stands in the streets of the white city.

const clockTower = () =>
  bar(50, 120, 92, 196, white.wall) +
  bar(126, 120, 16, 196, white.side) +
  bar(42, 196, 108, 12, white.trim, 4) +
  bar(42, 206, 108, 4, white.dark) +
  area('M70 196V160Q70 134 96 134T122 160V196Z', '#6a62a8') +
  area('M78 190Q82 182 82 168Q84 152 96 151T110 168Q110 182 114 190Z', ink) +
  area('M81 188Q85 180 85 168Q87 155 96 154T107 168Q107 180 111 188Z', GOLD) +
  oval(96, 191, 5, 5, BRIGHT) +
  oval(96, 250, 32, 32, GOLD) +
  oval(96, 250, 26, 26, '#fffdf4') +
  `<path d="M96 250V232M96 250L108 256" stroke="${ink}" stroke-width="5" stroke-linecap="round"/>` +
  area('M96 18L160 122Q160 132 150 132H42Q32 132 32 122Z', '#2d5cb0') +
  area('M96 18L138 122Q120 128 96 128T38 122Z', '#4a8be4') +
  area('M96 18L100 120Q80 124 56 118Z', '#6da7f0') +
  oval(96, 16, 11, 11, ink) +
  oval(96, 16, 8.5, 8.5, GOLD)

/** A small window that looks out of a roof, and white posts that hide the rocks beside a fall. */
const dormer = () =>
  area('M6 126V64L32 34L58 64V126Z', white.side) +
  area('M8 124V64L32 40L52 62V124Z', white.wall) +
  archWindow(32, 66, '#c9a25a') +
  area('M32 14L66 62Q64 72 56 70L32 38L8 70Q0 72 -2 62Z', '#2d5cb0') +
  area('M32 12L64 58L57 64L32 32L7 64L0 58Z', '#6da7f0')

/**
 * The post starts at -2, slightly outside its cell, so that no seam shows at the edge. In spout it
 * is mirrored across 128, the width of two cells, which puts the second post at 95 to 130; the
 * default width of one cell would lay it over the first.
 */
const post =
  bar(-2, 0, 33, 112, white.side) +
  bar(-2, 0, 25, 112, white.wall) +
  [26, 52, 78].map(y => bar(-2, y, 33, 2, white.dark)).join('') +
  bar(-4, -2, 39, 15, white.dark, 4) +
  bar(-4, -4, 39, 13, white.trim, 4) +
  area('M-2 108H31L20 122L8 112L-2 120Z', white.dark)
/** White posts that hide the rocks beside a fall. */
const spout = () => post + flipped(post, 128)

/**
 * The outline is centred on 0 0, 38 wide and 70 high, so that a gem can be scaled and placed by
 * its middle.
 */
const GEM = 'M0 -34L19 -10L12 26L0 36L-12 26L-19 -10Z'
/**
 * The inked copy with its stroke goes underneath, and 2.5 units of the stroke stay visible around
 * the stone. The stroke is scaled as well: about 4 units at size 1.6, but less than 1 at 0.36.
 */
const gem = (x: number, y: number, size: number, [light, mid, deep]: Tones = ['#d9f7ff', '#7fd8ff', '#3fa0ea']) =>
  placed(
    area(GEM, ink, `stroke="${ink}" stroke-width="5" stroke-linejoin="round"`) +
      area(GEM, mid) +
      area('M0 -34L-19 -10L-12 26L-3 6Z', light) +
      area('M19 -10L12 26L0 36L3 2Z', deep),
    x,
    y,
    size,
  )

/**
 * The pillar is drawn around 0 and then moved, so x is its middle, while the shadow lies outside
 * the group and takes x itself. At 32 the foot spans 5 to 59 and stays within one cell.
 */
const pillar = (x: number) =>
  softShadow(x, 314, 34, 8) +
  placed(
    bar(-20, 112, 40, 206, white.wall) +
      bar(6, 112, 14, 206, white.side) +
      bar(-11, 112, 4, 206, white.trim) +
      bar(-27, 298, 54, 17, white.dark, 4) +
      bar(-27, 296, 54, 12, white.trim, 4) +
      bar(-27, 108, 54, 16, white.dark, 4) +
      bar(-27, 105, 54, 13, white.trim, 4),
    x,
    0,
  )

/**
 * The pillars come first, because the ends of the bow cover their tops. The dark bow lies 8 units
 * lower at its ends than the pale one painted over it, and what remains visible is its thickness.
 * Each joint turns about its own point, so a joint can be moved without changing its angle.
 */
const arch = () =>
  pillar(32) +
  pillar(288) +
  area('M2 116V92Q6 20 160 16T318 92V116H262V104Q244 72 160 70T58 104V116Z', white.dark) +
  area('M2 108V88Q6 16 160 12T318 88V108H262V98Q244 66 160 64T58 98V108Z', white.wall) +
  area('M12 88Q20 24 160 21T308 88Q290 36 160 33T12 88Z', white.trim) +
  numbers('70 46 -24, 112 34 -10, 208 34 10, 250 46 24')
    .map(([x, y, turn]) => bar(x - 2, y - 14, 3, 30, white.dark, 0, `transform="rotate(${turn} ${x} ${y})"`))
    .join('') +
  oval(160, 40, 32, 32, GOLD) +
  oval(160, 40, 25, 25, '#5b63b5') +
  gem(160, 40, 0.62) +
  [32, 288].map(x => oval(x, 214, 12, 12, GOLD) + oval(x, 214, 8, 8, '#5b63b5')).join('')

/**
 * Painted from the ground up: rim, water, stem, upper bowl, falling water, gem. The inside of the
 * basin and the water both end at y 229 in front, but at 139 and 151 at the back, so the far wall
 * shows as a strip 12 units high.
 */
const basin = () =>
  softShadow(160, 212, 152, 40) +
  oval(160, 196, 148, 56, white.dark) +
  oval(160, 184, 148, 56, white.trim) +
  oval(160, 184, 128, 45, '#8f9fd0') +
  oval(160, 190, 126, 39, '#46a8ee') +
  numbers('80 188 26, 216 200 30, 120 212 22, 200 172 20')
    .map(([x, y, width]) => ripple(x, y, width, '#d4f0ff'))
    .join('') +
  oval(160, 190, 48, 16, '#d4f0ff') +
  bar(140, 146, 40, 44, white.wall, 6) +
  bar(164, 146, 16, 44, white.side, 4) +
  oval(160, 146, 44, 14, white.dark) +
  oval(160, 141, 44, 14, white.trim) +
  oval(160, 141, 34, 9, '#8fd0f8') +
  streak('M124 142Q98 146 96 186M196 142Q222 146 224 186', '#d4f0ff', 8) +
  oval(160, 78, 58, 58, '#e9fbff', 'fill-opacity=".4"') +
  oval(160, 78, 44, 44, '#ffffff', 'fill-opacity=".35"') +
  gem(160, 78, 1.6) +
  numbers('104 52, 220 88, 206 30')
    .map(([x, y]) => sparkle(x, y, 9))
    .join('')

/**
 * The goods are finished elements in the coordinates of the stall. They are joined after the
 * counter, on which they stand, and before the awning, which hangs in front of them. Its six
 * stripes widen from 25.4 at the top to 32 at the hem: the first goes from 20 to 45.4 above and
 * from 0 to 32 below, the last ends at 192, the full width. Odd stripes take the first colour,
 * even ones the second.
 */
const cityStall = (stripe: string, other: string, goods: string) =>
  softShadow(96, 182, 90, 9) +
  [18, 168].map(x => bar(x, 60, 8, 120, '#a8744c') + bar(x, 60, 3, 120, '#d9a268')).join('') +
  bar(10, 108, 172, 70, '#a8744c', 5) +
  [18, 46, 74, 102, 130, 158].map(x => bar(x, 128, 20, 46, '#c98f58', 2)).join('') +
  bar(4, 100, 184, 22, '#e3b47c', 5) +
  goods +
  [0, 1, 2, 3, 4, 5]
    .map(i => area(`M${20 + i * 25.4} 12H${45.4 + i * 25.4}L${32 + i * 32} 64Q${16 + i * 32} 80 ${i * 32} 64Z`, i % 2 ? stripe : other))
    .join('') +
  area('M20 12H172L176 22H16Z', '#ffffff', 'fill-opacity=".35"') +
  [0, 1, 2, 3, 4, 5]
    .map(i => area(`M${i * 32} 64Q${16 + i * 32} 84 ${32 + i * 32} 64V60H${i * 32}Z`, mix(i % 2 ? stripe : other, '#3b1d6e', 0.16)))
    .join('')

/**
 * The inked disc is 1.7 larger in radius than the coloured one, which leaves an even outline
 * without a stroke.
 */
const fruit = (x: number, y: number, colour: string) =>
  oval(x, y, 8.5, 8.5, ink) + oval(x, y, 6.8, 6.8, colour) + oval(x - 2, y - 2.5, 2, 2, '#fff')

/**
 * The lower two are 16 apart and 17 wide, so their outlines just overlap; the third is painted
 * last and rests in the dip between them.
 */
const heap = (x: number, colour: string) => fruit(x - 8, 98, colour) + fruit(x + 8, 98, colour) + fruit(x, 87, colour)
const fruits = () => heap(34, '#e5483f') + heap(78, '#ffb84d') + heap(122, '#8fd35a') + fruit(160, 98, '#a97df5')

const gems = () =>
  gem(38, 92, 0.5) +
  gem(68, 96, 0.36, ['#ffe3f0', '#ff9cc4', '#d9689a']) +
  gem(100, 90, 0.54, ['#efe3ff', '#b48cf5', '#7a55c7']) +
  gem(132, 96, 0.36, ['#fff6cf', '#ffd24d', '#d98a1c']) +
  gem(160, 92, 0.46, ['#d8ffe6', '#5fd0a0', '#2f9d78'])

/** A boat with a swan's neck. */
const swan = () =>
  oval(104, 108, 90, 11, '#a9dcf8') +
  picture(on => {
    inked(on, outline('12 66!, 50 78, 120 80, 180 64!, 166 100, 130 112, 60 112, 26 98'), '#f6f2fb', { shadow: [5, 9] })
    inked(on, outline('166 70!, 174 44, 164 24, 144 26, 134 34!, 150 14, 172 10, 190 34, 182 70!'), '#f6f2fb', { shadow: [6, 3] })
    // The beak and the seat roof take plain, which replaces the shadow that inked would give them.
    inked(on, corners('140 24, 122 34, 142 36'), '#f2a52e', plain)
    on.fill(ellipse(156, 20, 3), ink)
    inked(on, outline('40 70!, 46 52, 108 52, 116 72!'), '#4a8be4', { shadow: [6, 4] })
    inked(on, rectangle(44, 46, 68, 10, 5), '#ffd24d', plain)
  })

/**
 * Pale bars lie on inked ones that are 4 wider, which gives the pole an outline of 2 on both
 * sides. The holder works the same way with strokes of 9 and 4.5. The glass comes before the gem,
 * so its tint does not dull the stone.
 */
const gemLamp = () =>
  softShadow(32, 184, 20, 6) +
  bar(28, 74, 9, 106, ink, 4) +
  bar(30, 74, 5, 104, '#dcd4ea') +
  bar(18, 170, 28, 15, ink, 5) +
  bar(20.5, 172, 23, 10, '#f6f2fb', 4) +
  oval(32, 40, 30, 34, '#e9fbff', 'fill-opacity=".45"') +
  gem(32, 40, 0.82) +
  streak('M12 70Q32 88 52 70', ink, 9) +
  streak('M12 70Q32 88 52 70', GOLD, 4.5)

/**
 * The spaces in the mask of the arch leave three cells free between the pillars, where no code is
 * placed, and S stands just at their feet. The stall wares are built inside the arrow functions,
 * so they are made anew whenever a stall is drawn.
 */
export const city: Things = {
  dormer: thing('A|A', dormer),
  tower: thing('AAA|AAA|AAA|AAA|AAA', clockTower),
  spout: thing('AA|AA', spout),
  arch: thing('AAAAA|AAAAA|A   A|A   A|S   S', arch),
  basin: thing('AAAAA|ASSSA|SSSSS|SSSSS', basin),
  gemStall: thing('AAA|SSS|SSS', () => cityStall('#4a8be4', '#fdfcff', gems())),
  fruitStall: thing('AAA|SSS|SSS', () => cityStall('#e5678f', '#fdfcff', fruits())),
  swanBoat: thing('AAS|SSS', swan),
  crystalLamp: thing('A|A|S', gemLamp),
}
