import { curve, type Figure, limb, type Shape, shaded, stroke } from '../drawing'
import type { Palette } from './kind'

export type FeatheredWing = {
  far?: boolean
  /** Direction of the first and the last feather in degrees, counted from the right upwards. */
  from?: number
  to?: number
  length?: number
  feathers?: number
  /** Half the width of a feather. */
  width?: number
}

/** A fan of rounded feathers in two rows, held by a rounded shoulder at `x`, `y`. */
export function drawFeatheredWing(figure: Figure, name: string, x: number, y: number, palette: Palette, wing: FeatheredWing = {}): void {
  const { far = false, from = 72, to = -8, length = 150, feathers = 6, width = 17 } = wing
  const { long, short, shoulder } = palette.feathers ?? { long: palette.light, short: palette.light, shoulder: palette.base }
  const tone = (colour: string) => (far ? shaded(colour) : colour)
  const layer = figure.layer(name, { pivot: [x, y] })

  const feather = (degrees: number, reach: number, half: number): Shape => {
    const radians = (degrees * Math.PI) / 180
    const at = (share: number, halfWidth: number) =>
      [x + Math.cos(radians) * reach * share, y - Math.sin(radians) * reach * share, halfWidth] as const
    return limb([x, y, half * 0.7], at(0.5, half), at(0.86, half * 0.8), at(1, half * 0.25))
  }
  const row = (count: number, start: number, end: number, longest: number, shortest: number, half: number, colour: string) => {
    for (let i = count - 1; i >= 0; i--) {
      const share = i / (count - 1)
      const shape = feather(start + (end - start) * share, longest + (shortest - longest) * share, half)
      layer.part(shape, tone(colour), { shadow: [5, 6], rim: 2 })
    }
  }
  row(feathers, from, to, length, length * 0.62, width, long)
  row(feathers - 1, from - 4, to + 6, length * 0.62, length * 0.42, width * 0.9, short)

  const radians = (from * Math.PI) / 180
  const arm = curve([
    [x - 14, y + 16],
    [x - 16, y - 14],
    [x + Math.cos(radians) * length * 0.28 - 14, y - Math.sin(radians) * length * 0.34],
    [x + Math.cos(radians) * length * 0.32 + 12, y - Math.sin(radians) * length * 0.27],
    [x + 30, y - 8],
    [x + 14, y + 16],
  ])
  layer.part(arm, tone(shoulder), { shadow: [5, 6], rim: 2 })
}

/** A dragon's wing: skin between long fingers, with a claw on top. */
export function drawSkinWing(figure: Figure, name: string, x: number, y: number, palette: Palette, far = false): void {
  const skin = palette.fin ?? palette.light
  const layer = figure.layer(name, { pivot: [x, y] })
  const shape = curve([
    [x - 6, y + 8],
    [x + 18, y - 70],
    [x + 48, y - 130, 1],
    [x + 104, y - 118],
    [x + 146, y - 84, 1],
    [x + 114, y - 76],
    [x + 118, y - 40, 1],
    [x + 82, y - 44],
    [x + 76, y - 8, 1],
    [x + 44, y - 20],
    [x + 16, y + 14],
  ])
  layer.part(shape, far ? shaded(skin) : skin, { shadow: [9, 10] })
  layer.line(stroke([x + 46, y - 118], [x + 118, y - 44]), 5)
  layer.line(stroke([x + 44, y - 112], [x + 76, y - 16]), 5)
  const arm = limb([x + 4, y - 2, 9], [x + 16, y - 62, 8], [x + 44, y - 126, 7], [x + 50, y - 152, 0.5])
  layer.part(arm, far ? shaded(palette.base) : palette.base, { shadow: [4, 4] })
}
