/*
 * Adds horns, a nose ring, forehead spikes, a crown and a tongue to a head, each as a function
 * called with the head's layers, palette and turn. Paired horns are drawn once per side by
 * multiplying x with -1 or 1 and go on separate layers, while the ring and tongue are drawn
 * straight onto the face. Horn colours fall back to a fixed tone, but the ring, crown and tongue
 * ignore the palette.
 */
import { curve, ellipse, ink, type Mark, mix, moved, polygon, stroke } from '../drawing'
import type { HeadBackPart, HeadPart } from './kind'

/** A bull's horns, with dark tips. */
export const bullHorns: HeadBackPart = ({ layer, palette, turn }) => {
  const colour = palette.horn ?? '#fff0cf'
  for (const side of [-1, 1]) {
    const horn = curve([
      [side * 34, -66],
      [side * 74, -62],
      [side * 100, -84],
      [side * 102, -122, 1],
      [side * 122, -80],
      [side * 100, -42],
      [side * 60, -34],
      [side * 36, -40],
    ])
    // The turn is already part of the ellipse's centre, because only the horn goes through moved
    // below.
    const tip: Mark = [ellipse(side * 104 - 4 * turn, -116, 20, 24), mix(colour, '#7a5a3a', 0.5)]
    layer(side < 0 ? 'hornL' : 'hornR').part(moved(horn, -4 * turn, 0), colour, { marks: [tip], shadow: [6, 7] })
  }
}

/** A ring through the nose. */
export const noseRing: HeadPart = ({ face, turn }) => {
  const x = -14.4 * turn
  const ring = stroke([x - 15, 70], [x - 16, 88], [x, 97], [x + 16, 88], [x + 15, 70])
  // The same path is drawn twice: the narrow gold line leaves 3 of the wide one showing on either
  // side as an edge.
  face.line(ring, 12).line(ring, 6, '#ffc83d')
}

/** Two ribbed horns that sweep back. */
export const dragonHorns: HeadBackPart = ({ layer, palette, turn }) => {
  const colour = palette.horn ?? '#ffe9bd'
  for (const side of [-1, 1]) {
    const horn = curve([
      [side * 26, -58],
      [side * 34, -92],
      [side * 58, -122],
      [side * 92, -136, 1],
      [side * 78, -104],
      [side * 68, -70],
      [side * 62, -44],
    ])
    // Two slanted bands, running from x = 20 to 100, wider than the horn's knots at 26 to 92, so
    // that they cross it completely.
    const rings = [0, 1].map((i): Mark => {
      const ring = polygon([side * 20, -84 - i * 22], [side * 100, -96 - i * 14], [side * 100, -90 - i * 14], [side * 20, -77 - i * 22])
      return [moved(ring, 12 * turn, 0), mix(colour, '#7a4a5a', 0.45)]
    })
    layer(side < 0 ? 'hornL' : 'hornR').part(moved(horn, (side < 0 ? 10 : 14) * turn, 0), colour, { marks: rings, shadow: [7, 6] })
  }
}

/** Two spikes on the forehead. */
export const foreheadSpikes: HeadPart = ({ layer, palette, shift }) => {
  const x = -shift * 0.5
  const spikes = layer('crest')
  // Height and scale of each spike. The lower tip, at -50 - 16 = -66, reaches above the upper
  // spike's foot at -74 + 15 = -59, so the two overlap.
  for (const [y, size] of [
    [-74, 1],
    [-50, 0.8],
  ] as const) {
    const spike = curve([
      [x - 10 * size, y + 10 * size],
      [x, y - 20 * size, 1],
      [x + 10 * size, y + 10 * size],
      [x, y + 15 * size],
    ])
    spikes.part(spike, palette.fin ?? palette.light, { shadow: [3, 3], outline: 4 })
  }
}

export const unicornHorn: HeadPart = ({ layer, palette, shift, turn }) => {
  const colour = palette.horn ?? '#ffd76a'
  const x = -shift * 0.75
  const horn = curve([
    [x - 13, -62],
    [x - 2 - 10 * turn, -146, 1],
    [x + 13, -62],
    [x, -56],
  ])
  // Bands 8 thick, starting at y = -80, -100 and -120 on the left and rising by 12 to the right,
  // which reads as a spiral.
  const windings = [0, 1, 2].map((i): Mark => {
    const y = -80 - i * 20
    return [polygon([x - 30, y], [x + 30, y - 12], [x + 30, y - 4], [x - 30, y + 8]), mix(colour, '#b5602a', 0.45)]
  })
  layer('horn').part(horn, colour, { marks: windings, shadow: [7, 0] })
}

export const crown: HeadPart = ({ layer, shift }) => {
  const x = -shift * 0.4
  const gold = curve([
    [x - 38, -44],
    [x - 46, -82, 1],
    [x - 20, -64],
    [x, -104, 1],
    [x + 20, -64],
    [x + 46, -82, 1],
    [x + 38, -44],
    [x, -52],
  ])
  layer('crown')
    .part(gold, '#ffd45e', { shadow: [6, 6] })
    .fill(ellipse(x, -66, 6, 7), '#e5483f')
}

/** A forked tongue. */
export const tongue: HeadPart = ({ face, shift, turn }) => {
  const x = -shift - 10 * turn
  const prongs = [stroke([x, 60], [x - 2, 80], [x - 12, 92]), stroke([x - 2, 78], [x + 10, 92])]
  // Both edges go down before either colour. Finishing one prong at a time would draw the second
  // edge across the first prong's pink where they join.
  for (const prong of prongs) face.line(prong, 9, ink)
  for (const prong of prongs) face.line(prong, 4.5, '#ff5a7a')
}
