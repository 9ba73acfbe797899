/*
 * Draws the cave floor, a lit path, lava and solid rock, and lays each under its codes. Border
 * pictures are stacked from copies of one outline, moved down by different amounts: the later copy
 * hides the earlier except for a strip along its lower edge, which reads as depth. Path, lava and
 * rock all paint the cave floor around themselves, which is why `caveFloor` needs no borders of
 * its own.
 */
import { moved } from '../../drawing'
import { bar, cover, dash, dot, numbers, streak } from '../paint'
import { above, borders, cell, clipped, inside, type Kind, laid, pathOf, region } from './borders'
import { pebble } from './marks'

// The Ember Caves: dark rock, a path in warm light, rivers of fire.

const cave = { floor: '#65536c', light: '#745f7a', dark: '#56455e', way: '#b78a68', wayLight: '#cfa27a', wayDark: '#96694f' }
const rock = { top: '#453853', topLight: '#594a68', wall: '#8a7288', wallLight: '#a58ca0', wallDark: '#5e4d68' }
const lava = { base: '#ff8a2e', light: '#ffd35c', dark: '#e5583f', crust: '#7a3f48' }

const ground = cover(cave.floor)
const plainFloor = ground + dash(10, 18, 9, cave.light) + dash(40, 46, 8, cave.dark)
const CRACK = 'M10 14L22 26L20 38L34 50M22 26L36 22'

const lit = (corners: number, wave: number) => {
  const shape = region(corners, wave)
  // The rim is 9 wide and centred on the outline, so the floor painted last hides its inner half
  // and 4.5 units stay visible.
  return cover(cave.way) + laid(shape, 7, cave.wayDark, 0, 0.7) + laid(shape, 0, '#8d6a66', 9) + laid(shape, 0, cave.floor)
}

const fire = cover(lava.base)
/**
 * The `t` mirrors the first curve, so the line rises in its first half and dips in the second.
 */
const wave = (x: number, y: number, width: number) => streak(`M${x} ${y}q${width / 4} -6 ${width / 2} 0t${width / 2} 0`, lava.light, 4)
/**
 * Order matters here. Below a level edge the bands run rim to 2.5, crust to 10, dark glow to 19
 * and light glow to 27; on the other sides little more than the rims shows.
 */
const bank = (corners: number, variant: number) => {
  const shape = region(corners, variant)
  return (
    fire +
    laid(shape, 24, lava.light, 6) +
    laid(shape, 0, lava.light, 12) +
    laid(shape, 17, lava.dark, 4) +
    laid(shape, 10, lava.crust) +
    laid(shape, 0, '#a8585a', 5) +
    laid(shape, 0, cave.floor)
  )
}

const stones = numbers('-6 8 26, 20 10 24, 44 8 27, -18 30 28, 10 32 25, 36 30 26, 62 32 20, -4 52 26, 22 54 25, 48 52 26')
  .map(
    ([x, y, width]) =>
      bar(x, y, width, 22, rock.wallDark, 8) +
      bar(x, y, width - 2, 18, rock.wall, 8) +
      dot(x + width * 0.38, y + 5, width * 0.22, 2.4, rock.wallLight),
  )
  .join('')

/** Solid rock seen from above. Where open ground lies south of it, its wall shows. */
const massif = (corners: number, variant?: number) => {
  const whole = cell(corners, variant)
  // Cuts 34 units off the lower edge, where the wall then shows. The whole reaches to 104, so
  // without a border the cut ends at 70, beneath the cell's 64, and no wall appears inside a
  // massif.
  const top = above(whole, 0, -34)
  const marks = dash(14, 16, 10, rock.topLight) + dash(38, 40, 12, rock.topLight) + dot(22, 48, 7, 3, '#3b2f49')
  // The last cut leaves a paler rim along the upper and left edges. The clip ids carry the
  // corners, so that each border has its own.
  return (
    plainFloor +
    pathOf(whole, '#2f2440', 0, 8, 0.35) +
    clipped(`rock${corners}`, whole, cover(rock.wallDark) + stones) +
    pathOf(moved(top, 0, 4), rock.wallLight) +
    pathOf(top, '#6e5d80') +
    pathOf(above(top, 2, 5), rock.top) +
    clipped(`top${corners}`, top, marks)
  )
}

export const caveFloor: Kind = {
  full: inside('mn003 mn004 mn005 mn154', [
    [plainFloor, 1],
    [ground + pebble(24, 30, 7, cave.dark, cave.light) + pebble(42, 42, 5, cave.dark, cave.light), 0.09],
    [ground + dot(32, 34, 20, 9, cave.dark) + dash(24, 30, 10, cave.light), 0.07],
    [ground + streak(CRACK, '#3d2f49', 5) + streak(CRACK, lava.base, 2.4), 0.05],
  ]),
}

export const fireRiver: Kind = {
  full: inside('mn048S mn049S', [
    [fire + wave(12, 26, 30) + dot(46, 46, 9, 4, lava.dark), 1],
    [fire + dot(30, 34, 17, 8, lava.crust) + dot(30, 31, 16, 7, '#9a5560') + wave(30, 54, 20), 0.15],
  ]),
  edge: borders('mn053S mn054S mn055S mn056S mn057S mn058S mn059S mn060S mn064S mn065S mn069S mn070S', bank),
}

/** These are codes on which no wild beast appears. */
export const warmPath: Kind = {
  full: inside('sn049', [[cover(cave.way) + dash(12, 18, 10, cave.wayLight) + dash(38, 46, 8, cave.wayDark), 1]]),
  edge: borders('sn050 sn051 sn052 sn064 sn065 sn066 sn067 sn068 tn2188 tn2189 tn2204 tn2205', lit),
}

export const solidRock: Kind = {
  full: inside('mn071S', [[() => massif(0), 1]]),
  edge: borders('mn072S mn073S mn074S mn075S mn076S mn080S mn081S mn085S mn086S mn087S mn088S mn089S', massif),
}
