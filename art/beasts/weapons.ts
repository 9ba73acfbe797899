/*
 * Draws clubs, maces and axes into the layer that the caller passes, so a weapon moves with
 * whatever that layer holds. Points are offsets from the fist, and the handle runs through it.
 */
import { curve, ellipse, type Layer, limb, polygon, stroke, turned } from '../drawing'

/** Something held in a raised fist at `x`, `y`. */
export type Weapon = (layer: Layer, x: number, y: number) => void

const TILT = -24

/** A knotty club. */
export const club: Weapon = (layer, x, y) => {
  // Turned around the fist, so the grip stays in place while the rest tilts.
  const wood = turned(limb([x + 8, y + 44, 8], [x + 2, y, 10], [x - 10, y - 56, 18], [x - 18, y - 92, 22]), TILT, x, y)
  layer.part(wood, '#a06a3c', { shadow: [7, 7] })
  for (const [dx, dy] of [
    [-22, -88],
    [-6, -62],
  ] as const) {
    // Turned around the fist too, not around their own middle, so the knots stay on the wood.
    layer.part(turned(ellipse(x + dx, y + dy, 6, 7), TILT, x, y), '#7a4a2e', { outline: 3, shadow: null, rim: 0 })
  }
}

/** A club with iron spikes. */
export const mace: Weapon = (layer, x, y) => {
  const [headX, headY] = [x - 50, y - 70]
  layer.part(limb([x + 26, y + 38, 7], [x, y, 7], [x - 44, y - 60, 7]), '#7a4a5a', { shadow: [3, 3] })
  // Each spike starts 20 from the middle, hidden under the head of radius 26 drawn later, and ends
  // at 42, so 16 stick out.
  for (const degrees of [-90, -45, 0, 45, 90, 135, 180]) {
    const spike = polygon([headX - 8, headY - 20], [headX, headY - 42], [headX + 8, headY - 20])
    layer.inked(turned(spike, degrees, headX, headY), '#e9edf8', 4)
  }
  layer.part(ellipse(headX, headY, 26), '#7d86a8', { shadow: [7, 8] })
}

/** An axe with two blades. */
export const axe: Weapon = (layer, x, y) => {
  const [headX, headY] = [x - 40, y - 66]
  layer.part(limb([x + 26, y + 44, 6.5], [x, y, 6.5], [x - 56, y - 94, 6.5]), '#a06a3c', { shadow: [3, 3] })
  for (const side of [-1, 1]) {
    const blade = curve([
      [headX + side * 4, headY - 13, 1],
      [headX + side * 24, headY - 18],
      [headX + side * 38, headY - 34, 1],
      [headX + side * 46, headY],
      [headX + side * 38, headY + 34, 1],
      [headX + side * 24, headY + 18],
      [headX + side * 4, headY + 13, 1],
    ])
    // The -31 degrees match the slope of the handle, which goes 56 left for 94 up.
    layer.part(turned(blade, -31, headX, headY), '#cdd6ea', { shadow: [6, 7] })
  }
  // The thinner line leaves a rim of 3 on both sides.
  layer
    .line(stroke([headX + 6, headY + 10], [headX - 6, headY - 10]), 12)
    .line(stroke([headX + 6, headY + 10], [headX - 6, headY - 10]), 6, '#ffc83d')
}
