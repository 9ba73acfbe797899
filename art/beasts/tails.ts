/*
 * Draws one of eight tails on a single layer named "tail", the name by which strikes find and
 * swing it. Points are offsets from the rump, so one shape fits bodies of different sizes, and the
 * shapes begin left of `x` to overlap the body. Colours a palette may lack fall back to its base
 * or light.
 */
import { curve, ellipse, type Figure, limb, type Mark, mix, polygon, turned } from '../drawing'
import type { Palette } from './kind'

export type Tail = 'bushy' | 'cat' | 'tuft' | 'hair' | 'flame' | 'stub' | 'dragon' | 'crocodile'

/**
 * Gets the same rump as the tail, so that marks can be placed by the same offsets. Only the cat's
 * tail uses them.
 */
type TailMarks = (x: number, y: number) => Mark[]

/** Draws the tail behind a body whose rump ends at `x`, `y`. */
export function drawTail(figure: Figure, tail: Tail, palette: Palette, x: number, y: number, marks?: TailMarks): void {
  // The pivot is the rump, so the tail swings from where it is attached.
  const layer = figure.layer('tail', { pivot: [x, y] })
  const { base, light } = palette
  switch (tail) {
    case 'bushy': {
      const shape = curve([
        [x - 14, y + 16],
        [x + 24, y + 14],
        [x + 52, y - 14],
        [x + 58, y - 60],
        [x + 36, y - 98, 1],
        [x + 14, y - 64],
        [x + 8, y - 30],
        [x - 16, y - 14],
      ])
      // The wavy lower edge lies between y - 62 and y - 48. The upper side goes on to y - 130,
      // well past the tail's end at y - 98, so the whole end is coloured.
      const tip = curve([
        [x, y - 62],
        [x + 14, y - 50],
        [x + 26, y - 60],
        [x + 40, y - 48],
        [x + 70, y - 62],
        [x + 60, y - 130],
        [x, y - 130],
      ])
      layer.part(shape, base, { marks: [[tip, palette.tailTip ?? light]] })
      return
    }
    case 'cat': {
      // The third number of a point is half the thickness there: 13 at the rump, 10 at the end.
      const shape = limb([x - 14, y + 4, 13], [x + 24, y + 6, 12], [x + 50, y - 20, 11], [x + 50, y - 60, 11], [x + 34, y - 84, 10])
      layer.part(shape, base, { marks: marks?.(x, y), shadow: [5, 5] })
      return
    }
    case 'tuft': {
      layer.part(limb([x - 14, y + 2, 10], [x + 26, y + 8, 8], [x + 48, y - 18, 7], [x + 46, y - 52, 7]), base, { shadow: [4, 4] })
      // Drawn after the stalk and wider than its end, from x + 36 to x + 58 against about x + 39
      // to x + 53, so it hides where the stalk stops.
      const tuft = curve([
        [x + 36, y - 44],
        [x + 30, y - 66],
        [x + 44, y - 98, 1],
        [x + 64, y - 70],
        [x + 58, y - 44],
      ])
      layer.part(tuft, palette.mane ?? base, { shadow: [5, 5] })
      return
    }
    case 'hair': {
      const mane = palette.mane ?? base
      const shape = curve([
        [x - 18, y - 22],
        [x + 8, y - 40],
        [x + 44, y - 26],
        [x + 62, y + 20],
        [x + 52, y + 74, 1],
        [x + 38, y + 52],
        [x + 24, y + 66, 1],
        [x + 18, y + 24],
        [x - 10, y + 6],
      ])
      const strand = curve([
        [x + 2, y - 26],
        [x + 34, y - 8],
        [x + 44, y + 40, 1],
        [x + 26, y + 4],
      ])
      // Without a lighter mane colour, the strand takes the mane mixed with white.
      layer.part(shape, mane, { marks: [[strand, palette.maneLight ?? mix(mane, '#ffffff', 0.3)]], shadow: [8, 6] })
      return
    }
    case 'flame': {
      const mane = palette.mane ?? base
      const shape = curve([
        [x - 18, y - 18],
        [x + 4, y - 44],
        [x + 26, y - 76, 1],
        [x + 42, y - 44],
        [x + 76, y - 54, 1],
        [x + 66, y - 12],
        [x + 92, y + 10, 1],
        [x + 62, y + 26],
        [x + 66, y + 62, 1],
        [x + 30, y + 34],
        [x - 10, y + 8],
      ])
      // Follows the tongues of the outer flame at a smaller size: the tip at y - 76 has its inner
      // one at y - 48.
      const heart = curve([
        [x + 6, y - 20],
        [x + 26, y - 48, 1],
        [x + 36, y - 22],
        [x + 58, y - 26, 1],
        [x + 52, y],
        [x + 64, y + 12, 1],
        [x + 30, y + 10],
      ])
      layer.part(shape, mane, { marks: [[heart, palette.maneLight ?? mix(mane, '#ffffff', 0.3)]], shadow: [8, 8] })
      return
    }
    case 'stub':
      // Its left edge is at x - 3, just enough to overlap the rump.
      layer.part(ellipse(x + 14, y - 14, 17, 15), base, { shadow: [5, 5] })
      return
    case 'dragon': {
      // The blade comes first, so that the tail drawn after it covers its root.
      const blade = curve([
        [x + 54, y + 26, 1],
        [x + 60, y + 2],
        [x + 52, y - 14, 1],
        [x + 82, y - 22],
        [x + 104, y - 44, 1],
        [x + 106, y - 10],
        [x + 94, y + 30, 1],
        [x + 76, y + 20],
      ])
      layer.part(blade, palette.fin ?? light, { shadow: [6, 6] })
      const shape = limb([x - 40, y + 22, 36], [x + 8, y + 54, 27], [x + 46, y + 44, 16], [x + 72, y + 8, 8], [x + 84, y - 8, 0.5])
      // Runs lower than the tail itself. At the start it covers y + 40 to y + 80 while the tail
      // ends at y + 58, which leaves a light strip along the underside.
      const under = limb([x - 40, y + 60, 20], [x + 10, y + 82, 18], [x + 56, y + 58, 8], [x + 80, y + 16, 3])
      layer.part(shape, base, { marks: [[under, light]], shadow: [7, 8] })
      return
    }
    case 'crocodile': {
      // The plates get smaller and turn further to the left as the tail bends upwards. They are
      // drawn before it, so their feet vanish behind it.
      for (const [plateX, plateY, degrees, size] of [
        [x + 2, y - 6, 0, 15],
        [x + 33, y - 10, -38, 13],
        [x + 47, y - 44, -80, 11],
      ] as const) {
        const plate = polygon([plateX - size, plateY + size], [plateX, plateY - size], [plateX + size, plateY + size])
        layer.part(turned(plate, degrees, plateX, plateY), palette.fin ?? light, { shadow: [4, 3] })
      }
      // Starts 40 left of the rump with half a thickness of 36, deep inside the body, and tapers
      // to a point.
      const shape = limb([x - 40, y + 14, 36], [x + 12, y + 26, 29], [x + 52, y + 2, 20], [x + 62, y - 44, 12], [x + 42, y - 84, 0.5])
      const under = limb([x - 40, y + 52, 22], [x + 24, y + 60, 19], [x + 78, y + 16, 15], [x + 80, y - 44, 9], [x + 56, y - 86, 3])
      layer.part(shape, base, { marks: [[under, light]], shadow: [7, 9] })
    }
  }
}
