/*
 * Draws a two-legged beast facing left, from back to front: far leg, optional spikes, trunk with
 * its tail, near leg, arm. The layer names matter as much as the shapes, because strikes choose
 * their motion by them: "leg-far" and "leg-near" swing against each other.
 */
import { curve, type Figure, limb, type Mark, polygon, shaded, turned } from '../drawing'
import { drawClaws, GROUND } from './fourLegged'
import type { Palette } from './kind'

/** Two strong legs, a heavy tail and a tiny arm; some have spikes along the back. */
export const tRex = (spiked: boolean) => (figure: Figure, palette: Palette) => {
  // Without marks of its own the palette gives the stripes the colour of the belly.
  const { base, light, marks: stripes = light } = palette
  drawLeg(figure, 'leg-far', 182, shaded(base))

  // Drawn before the trunk, which then covers the feet of the spikes.
  if (spiked) drawSpikes(figure, palette)
  const trunk = curve([
    [130, 180],
    [190, 150],
    [240, 190],
    [290, 236],
    [340, 250],
    [388, 216, 1],
    [384, 268],
    [340, 304],
    [280, 316],
    [214, 318],
    [160, 296],
    [136, 250],
  ])
  // Reaches past the trunk, to 110 against 130 and down to 340 against 318, so the light colour
  // runs right up to the edge.
  const belly = curve([
    [110, 200],
    [160, 220],
    [196, 270],
    [270, 300],
    [350, 290],
    [330, 340],
    [110, 340],
  ])
  // The stripes shrink towards the tail: the first spans 176 to 236, the fifth 248 to 272.
  const backStripes = [0, 1, 2, 3, 4].map((i): Mark => {
    const stripe = curve([
      [232 + i * 30, 176 + i * 18],
      [246 + i * 30, 196 + i * 14],
      [236 + i * 28, 236 + i * 9, 1],
      [222 + i * 30, 204 + i * 14],
    ])
    return [stripe, stripes]
  })
  figure.layer('body', { pivot: [220, GROUND] }).part(trunk, base, { marks: [[belly, light], ...backStripes], shadow: [11, 13] })
  drawLeg(figure, 'leg-near', 238, base)
  const arm = limb([178, 236, 14], [158, 254, 11], [138, 248, 8], [126, 254, 3])
  figure.layer('arm', { pivot: [170, 240] }).part(arm, base, { shadow: [4, 5] })
}

/**
 * Shares the pivot of the body, so both turn as one.
 */
function drawSpikes(figure: Figure, palette: Palette): void {
  const layer = figure.layer('spikes', { pivot: [220, GROUND] })
  for (const [x, y, degrees] of [
    [222, 172, 46],
    [252, 202, 42],
    [284, 230, 32],
    [318, 246, 12],
    [352, 242, -14],
  ] as const) {
    layer.part(turned(polygon([x - 16, y + 10], [x, y - 26], [x + 16, y + 10]), degrees, x, y), palette.fin ?? palette.light, {
      shadow: [4, 4],
    })
  }
}

/**
 * Only `x` shifts the shape; heights are fixed. The pivot at 270 is the hip, and the claws share
 * the layer to swing along.
 */
function drawLeg(figure: Figure, name: string, x: number, colour: string): void {
  const layer = figure.layer(name, { pivot: [x, 270] })
  const leg = curve([
    [x - 34, 262],
    [x + 4, 236],
    [x + 42, 258],
    [x + 38, 300],
    [x + 20, 330],
    [x + 18, 352],
    [x + 14, GROUND],
    [x - 40, GROUND],
    [x - 44, GROUND - 14],
    [x - 18, GROUND - 24],
    [x - 14, 322],
    [x - 34, 300],
  ])
  layer.part(leg, colour, { shadow: [9, 7] })
  drawClaws(layer, x - 35, 14, '#fff4d6')
}
