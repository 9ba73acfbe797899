/*
 * Builds a picture for a map code out of a small stock of drawings. `filler` reads the sheet from
 * the start of the code, takes that sheet's theme and turns the digits into one number, `luck`,
 * which both shifts the marks on the floor and picks a thing from the theme's lists. Themes hold
 * functions, so a thing is drawn only once it is picked. Strings joined later lie on top: floor,
 * shadow, thing.
 */
import { ellipse, rectangle } from '../drawing'
import { pebble, tuft } from './ground/marks'
import { bar, chance, corners, cover, dash, dot, inked, numbers, outline, picture, plain, soft, streak } from './paint'
import { growth } from './things/growth'
import { DEEP, PALE, rock, shrub, WOOD } from './things/tools'
import { wood } from './things/wood'

// Small pictures for the many further codes of the map editor: ground, something solid or something flat, by the sheet's theme.

type Draw = () => string
type Theme = { ground: readonly [base: string, light: string, dark: string]; isPaved?: true; solid: readonly Draw[]; flat: readonly Draw[] }

const shade = dot(32, 54, 25, 8, '#2a1a3a', 0.22)

const crate: Draw = () =>
  picture(on => {
    inked(on, rectangle(10, 18, 44, 38, 4), WOOD, { shadow: [6, 5] })
    inked(on, rectangle(8, 12, 48, 12, 4), PALE, plain)
    on.line(outline('16 50, 48 28'), 5, DEEP)
  })
const barrel: Draw = () =>
  picture(on => {
    inked(on, outline('14 16!, 50 16!, 54 36, 50 56!, 14 56!, 10 36'), WOOD, { shadow: [7, 3] })
    for (const y of [24, 46]) on.fill(rectangle(12, y, 40, 5, 2), '#8f86a2')
    inked(on, ellipse(32, 16, 18, 6), PALE, plain)
  })
const pot: Draw = () =>
  picture(on => {
    shrub(on, 32, 24, 20)
    inked(on, outline('14 34!, 50 34!, 45 56, 32 58, 19 56'), '#d9704a')
  })
const crystal =
  (colour: string): Draw =>
  () =>
    picture(on => {
      // Centre, height and half width of each crystal; the tallest comes last and so stands in
      // front. For 32 44 11 the tip is at 56 - 44 = 12 and the shoulders at 12 + 13.2 = 25.2.
      // Across, the corners count in half widths; down, they are plain units.
      for (const [x, height, half] of numbers('20 26 8, 46 22 8, 32 44 11')) {
        const tip = 56 - height
        inked(on, corners(`-1 54, -1 ${tip + height * 0.3}, 0 ${tip}, 1 ${tip + height * 0.3}, 1 54`, x, 0, half, 1), colour, {
          shadow: [5, 0],
        })
        on.fill(corners(`-0.65 52, -0.65 ${tip + height * 0.3 + 2}, -0.1 ${tip + 4}, -0.1 52`, x, 0, half, 1), '#ffffff', 0.4)
      }
    })
/**
 * Inside, the parameter `cover` hides the imported function of that name: here it is the colour of
 * a cap on the stone, and without it the stone stays bare.
 */
const boulder =
  (colour: string, cover?: string): Draw =>
  () =>
    picture(on => {
      rock(on, 32, 54, 1.1, colour)
      if (cover) soft(on, outline('12 34, 20 22, 38 20, 50 32, 42 36, 32 31, 22 37'), cover, plain)
    })
const smallFir =
  (leaf: string, snow: string): Draw =>
  () =>
    picture(on => {
      soft(on, rectangle(28, 46, 8, 10, 2), DEEP, plain)
      // From the lowest tier up, each 19 high and 14 above the last, so every tier hides the top 5
      // units of the gap to the one below.
      for (const [y, half] of numbers('32 23, 18 18, 4 12')) {
        soft(on, outline('0 0!, 1 19!, 0 17, -1 19!', 32, y, half, 1), leaf, { shadow: [5, 2] })
        on.fill(outline('0 0!, 0.55 10, 0 8, -0.55 10', 32, y, half, 1), snow)
      }
    })
const mat =
  (colour: string): Draw =>
  () =>
    bar(8, 12, 48, 40, '#f2b23a', 6) + bar(12, 16, 40, 32, colour, 4)
/**
 * Looks the name up at drawing time, in `growth` before `wood`. A name in neither gives an empty
 * string, so a misspelt one leaves the place blank without an error.
 */
const known =
  (name: string): Draw =>
  () =>
    growth[name]?.draw?.() ?? wood[name]?.draw?.() ?? ''

const meadow: Theme = {
  ground: ['#86d05b', '#97da6b', '#62b548'],
  solid: ['shrub', 'boulder', 'stump', 'mushrooms', 'berries', 'bush'].map(known),
  flat: [
    () => tuft(24, 34) + tuft(44, 48, 0.7),
    known('flowersSmall'),
    known('flowersLarge'),
    () => pebble(24, 30, 7, '#a9a2b6', '#c9c2d2') + pebble(42, 42, 5, '#a9a2b6', '#c9c2d2'),
  ],
}
const town: Theme = {
  ground: ['#d9cfc9', '#e8e0da', '#b9adab'],
  isPaved: true,
  solid: [crate, barrel, pot, known('postSmall'), boulder('#b9b2c6')],
  flat: [() => pebble(22, 28, 6, '#b9adab', '#e8e0da'), known('petals'), known('leaves')],
}
const room: Theme = {
  ground: ['#e2b27c', '#d6a26c', '#bd8958'],
  isPaved: true,
  solid: [crate, barrel, pot],
  flat: [mat('#4f7fd6'), mat('#c9414f')],
}
const snow: Theme = {
  ground: ['#eaf4ff', '#ffffff', '#c4daf2'],
  solid: [smallFir('#3f8f86', '#ffffff'), boulder('#a9b9d6', '#ffffff'), crystal('#8fd0f8'), smallFir('#2f7d7a', '#f4faff')],
  flat: [
    () => dot(32, 38, 20, 9, '#ffffff') + dot(36, 41, 12, 4, '#d3e5f7'),
    () => dot(20, 30, 5, 3, '#c4daf2') + dot(32, 40, 5, 3, '#c4daf2') + dot(44, 30, 5, 3, '#c4daf2'),
  ],
}
const mine: Theme = {
  ground: ['#8f7a80', '#a08b8f', '#74616b'],
  solid: [boulder('#9a8a96'), crystal('#b07df5'), crate, barrel, crystal('#5fd0c0'), boulder('#8a7a88', '#f2b23a')],
  flat: [
    () => pebble(22, 30, 7, '#74616b', '#a99a9e') + pebble(42, 44, 5, '#74616b', '#a99a9e'),
    () => streak('M10 14V52M32 14V52M54 14V52', DEEP, 7) + streak('M-1 22H65M-1 44H65', '#8f86a2', 5),
  ],
}
/**
 * The keys must match the sheets in the pattern in `filler`; a sheet added only here would never
 * be reached.
 */
const themes: Record<string, Theme> = { tt: meadow, g2: meadow, ex: meadow, tn: town, in: room, sn: snow, mn: mine }

/**
 * Left, top, width and height. The upright joint is at 35 to 37 in the upper row and 23 to 25 in
 * the lower, so the slabs look staggered.
 */
const slabs = numbers('1 1 34 29, 37 1 26 29, 1 33 22 30, 25 33 38 30')

export function filler(code: string, isGround: boolean): string {
  // A code without a known sheet and digits falls back to `ex` and the number of its second
  // character: `w--S` gives 45.
  const [, sheet = 'ex', digits = `${code.charCodeAt(1)}`] = code.match(/^(tt|g2|ex|tn|in|sn|mn)(\d+)/) ?? []
  const { ground, isPaved, solid, flat } = themes[sheet] ?? meadow
  const [base, light, dark] = ground
  const luck = chance(Number(digits) % 1000, 3, sheet.charCodeAt(0))
  // With six things and a luck of 0.5 the index is 3, the fourth. An index past the end gives an
  // empty string.
  const one = (list: readonly Draw[]) => list[Math.floor(luck * list.length)]?.() ?? ''
  const paving = slabs.map(([x, y, width, height], i) =>
    bar(x, y, width, height, i % 3 ? light : base, 4, `stroke="${dark}" stroke-width="1.5"`),
  )
  const specks = dash(8 + luck * 20, 16, 12, light) + dash(38, 46 - luck * 14, 12, dark)
  const floor = isGround ? cover(base) + (isPaved ? paving.join('') : specks) : ''
  // A code ending in S gets its thing even when it isn't ground, just without a floor. Other
  // ground stays bare, and only what isn't ground gets a flat thing.
  if (code.endsWith('S')) return floor + shade + one(solid)
  return isGround ? floor : one(flat)
}
