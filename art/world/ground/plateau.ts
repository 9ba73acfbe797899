/*
 * Paints a rock table, the sky around it and loose rock that spreads over paving. Each kind passes
 * its tile codes along with drawings for the open ground or with a function for the edges. The
 * rock's own edges belong to `clouds`, because they are drawn on top of the sky.
 */
import { cover, dash, dot, placed, streak } from '../paint'
import { borders, inside, type Kind, laid, region } from './borders'
import { pebble, tuft } from './marks'

// A table of rock above the clouds.

const stone = { base: '#e4c79d', light: '#f0dab5', dark: '#cfa97c' }
const SKY = '#8fd3f7'

const rock = cover(stone.base)
const cracks = streak('M12 24L24 30L34 27L48 36', stone.dark, 2.5) + streak('M24 30L22 40', stone.dark, 2.2)

const air = cover(SKY)
/**
 * The three ovals share one origin, so `size` scales the whole cloud. A white puff over a slightly
 * larger blue one leaves a soft shade below.
 */
const puff = (x: number, y: number, size: number, colour: string) =>
  placed(dot(0, 0, 24, 10, colour) + dot(-9, -6, 10, 10, colour) + dot(6, -9, 13, 13, colour), x, y, size)

/** Seen from the sky: the table's edge, a warm cliff below it, mist at the foot. */
const brink = (corners: number, wave: number) => {
  // Painted from the foot up, with the offsets falling from 36 to -3. The rim and the rock have to
  // come last, or the cliff would cover them.
  const shape = region(corners, wave)
  return (
    air +
    laid(shape, 36, '#ffffff', 9, 0.7) +
    laid(shape, 34, '#a87763') +
    laid(shape, 23, '#bd8a6c') +
    laid(shape, 11, '#d2a37c') +
    laid(shape, 0, '#f6e6c6', 4) +
    laid(shape, -3, stone.base)
  )
}

export const tableRock: Kind = {
  full: inside('in125 in126 in127 in161', [
    [rock + dash(9, 18, 14, stone.light) + dash(38, 46, 11, stone.dark), 1],
    [rock + cracks, 0.04],
    [rock + pebble(24, 36, 6, stone.dark, stone.light) + pebble(42, 26, 4, stone.dark, stone.light), 0.04],
    [rock + tuft(30, 40, 0.8, '#a5b45c') + dash(8, 14, 10, stone.light), 0.04],
  ]),
}

export const clouds: Kind = {
  full: inside('in009S in010S in018S', [
    [air, 1],
    [air + dash(10, 20, 30, '#b9e6fb', 4) + dash(26, 44, 22, '#b9e6fb', 4), 0.08],
    [air + puff(32, 40, 0.95, '#d7f1fd') + puff(30, 36, 0.85, '#ffffff'), 0.08],
  ]),
  edge: borders('in019S in020S in034S in035S in036S in050S in051S in052S in053S in066S in067S in068S', brink),
}

/** Rock that spreads over the edge of a paved place; it lies on the paving. */
export const spill: Kind = {
  full: [],
  edge: borders('in2022 in2064 in2065 sn198 sn199 sn201 sn204 sn205 sn212 sn213 sn214 sn215', (corners, wave) => {
    // No `cover` here, unlike in `brink`: the cell stays open where there is no rock.
    const shape = region(corners, wave)
    return (
      laid(shape, 5, '#8f6a52', 0, 0.45) +
      laid(shape, 0, stone.base, 2.5, 1, stone.light) +
      (corners === 12 ? dash(14, 8, 12, stone.dark) : '')
    )
  }),
}
