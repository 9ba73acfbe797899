/*
 * Small ground ornaments, returned as strings of drawing elements that a tile appends to its own.
 * The tuft and the lily are drawn around their own origin, then put in place and scaled; the
 * pebble, the wave and the stone work out their coordinates directly.
 */
import { ellipse } from '../../drawing'
import { area, dot, outline, oval, picture, placed, soft, streak } from '../paint'
import { colours } from './colours'

/** Three blades of grass. */
export const tuft = (x: number, y: number, size = 1, fill: string = colours.grassDark): string =>
  placed(
    area('M-9 0C-9 -4 -10 -7 -12 -9C-7 -9 -5 -6 -4 -4C-4 -8 -3 -12 0 -15C1 -11 3 -8 3 -4C5 -7 8 -9 12 -9C9 -6 9 -3 8 0Z', fill),
    x,
    y,
    size,
  )

/**
 * The light oval sits up and to the left. With radius 10 it measures 6.6 by 4.2 on a stone of 10
 * by 7.2.
 */
export const pebble = (x: number, y: number, radius: number, fill: string = colours.pathDark, light: string = colours.pathLight): string =>
  dot(x, y, radius, radius * 0.72, fill) + dot(x - radius * 0.18, y - radius * 0.2, radius * 0.66, radius * 0.42, light)

/** A small wave. */
export const ripple = (x: number, y: number, width: number, colour: string = colours.waterLight): string =>
  streak(`M${x} ${y}q${width / 4} -5 ${width / 2} 0t${width / 2} 0`, colour)

/** A stone that looks out of the water. */
export const wetStone = (x: number, y: number, size: number): string =>
  picture(on => {
    // At size 1 the foam spans y - 3 to y + 15 and the dark water y + 2 to y + 14, so a rim of
    // foam stays visible.
    on.fill(ellipse(x, y + 6 * size, 21 * size, 9 * size), colours.foam)
    on.fill(ellipse(x, y + 8 * size, 17 * size, 6 * size), colours.waterDark)
    soft(on, outline('-16 6, -13 -7, -1 -13, 12 -7, 16 6, 0 9', x, y, size), '#b7b3c4', { shadow: [4 * size, 5 * size] })
  })

export function lily(x: number, y: number, size: number, blooms = false): string {
  // The arc takes the long way round and leaves a notch on the right, where the darker oval shows
  // through.
  const leaf = oval(0, 3, 15, 9.5, colours.waterDark) + area('M0 0L13 -5A15 9 0 1 0 15 1Z', '#58b85a')
  const veins = streak('M0 0L-11 -4M0 0L-7 5M0 0L5 6', '#7bd06f', 1.8)
  const flower = blooms ? dot(-2, -4, 5.5, 5.5, '#ff9cc4') + dot(-2, -5, 2.6, 2.6, '#fff0b8') : ''
  return placed(leaf + veins + flower, x, y, size)
}
