/*
 * Offers horns, spikes, ice shapes and headbands as parts that a head plan can list, each working
 * from the layer factory, palette and turn it is handed. Pairs are built by multiplying x with -1
 * or 1. The horns that sit at the sides move by a few units of turn, while ornaments on the
 * forehead follow a share of shift. Most take palette.horn with a fallback colour of their own,
 * but the tiara and crown have fixed colours. No state is kept between calls.
 */
import { curve, ellipse, limb, type Mark, mix, moved, polygon } from '../drawing'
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
    // Centred near the horn's sharp end at [102, -122] and shifted with it, so the dark patch
    // stays on the tip as the head turns.
    const tip: Mark = [ellipse(side * 104 - 4 * turn, -116, 20, 24), mix(colour, '#7a5a3a', 0.5)]
    layer(side < 0 ? 'hornL' : 'hornR').part(moved(horn, -4 * turn, 0), colour, { marks: [tip], shadow: [6, 7] })
  }
}

/** Long horns that reach forward and up. */
export const longhorns: HeadBackPart = ({ layer, palette, turn }) => {
  const colour = palette.horn ?? '#fff0cf'
  for (const side of [-1, 1]) {
    // The third values shrink from 17 at the root to 0.5, which brings the horn almost to a point.
    const horn = limb([side * 34, -48, 17], [side * 84, -46, 15], [side * 126, -74, 12], [side * 132, -128, 0.5])
    // Reaches from y = -142 to -82, so it covers the end of the horn at -128 with room to spare.
    const tip: Mark = [ellipse(side * 132 - 4 * turn, -112, 24, 30), mix(colour, '#3b1d6e', 0.6)]
    layer(side < 0 ? 'hornL' : 'hornR').part(moved(horn, -4 * turn, 0), colour, { marks: [tip], shadow: [6, 7] })
  }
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
    // The bands move by 12 * turn, midway between the 10 of the left horn and the 14 of the right,
    // so they are never more than 2 * turn out of step with either.
    const rings = [0, 1].map((i): Mark => {
      const ring = polygon([side * 20, -84 - i * 22], [side * 100, -96 - i * 14], [side * 100, -90 - i * 14], [side * 20, -77 - i * 22])
      return [moved(ring, 12 * turn, 0), mix(colour, '#7a4a5a', 0.45)]
    })
    layer(side < 0 ? 'hornL' : 'hornR').part(moved(horn, (side < 0 ? 10 : 14) * turn, 0), colour, { marks: rings, shadow: [7, 6] })
  }
}

/** Horns that curl forward from behind the ears. */
export const backHorns: HeadBackPart = ({ layer, palette, turn }) => {
  const colour = palette.horn ?? '#ffe9bd'
  for (const side of [-1, 1]) {
    // The horn bends outward to x = 88 and comes back to 70 at the tip. The shift is positive
    // here, against the direction in which the face features slide.
    const horn = limb([side * 40, -44, 17], [side * 74, -74, 15], [side * 88, -110, 10], [side * 70, -142, 0.5])
    layer(side < 0 ? 'hornL' : 'hornR').part(moved(horn, 8 * turn, 0), colour, { shadow: [6, 6] })
  }
}

/** Two short horns that peep out of the fur. */
export const smallHorns: HeadPart = ({ layer, palette, shift }) => {
  const horns = layer('horns')
  for (const side of [-1, 1]) {
    // Both horns share one layer and keep their distance of 84. A shift of 26 puts them at x = -55
    // and 29.
    const x = side * 42 - shift * 0.5
    horns.part(limb([x, -62, 11], [x + side * 8, -82, 8], [x + side * 6, -106, 0.5]), palette.horn ?? '#ffe9bd', { shadow: [4, 4] })
  }
}

/** Small horns above the eyes. */
export const browHorns: HeadBackPart = ({ layer, palette, turn }) => {
  for (const side of [-1, 1]) {
    // The offset is added after mirroring, so both horns slide the same way instead of towards or
    // away from each other.
    const x = side * 46 - 6 * turn
    layer(side < 0 ? 'hornL' : 'hornR').part(
      limb([x, -44, 14], [x + side * 10, -74, 10], [x + side * 6, -102, 0.5]),
      palette.horn ?? '#ffe9bd',
      { shadow: [4, 4] },
    )
  }
}

/** Shards of ice in place of horns. */
export const iceCrown: HeadBackPart = ({ layer, palette, turn }) => {
  const colour = palette.horn ?? '#f4fbff'
  for (const side of [-1, 1]) {
    const ice = layer(side < 0 ? 'hornL' : 'hornR')
    // Base, tip and half width of each shard. The middle one comes last because its base, from 27
    // to 65, overlaps both neighbours, which cover 6 to 38 and 49 to 79.
    for (const [x, tipX, tipY, half] of [
      [64, 118, -84, 15],
      [22, 30, -138, 16],
      [46, 82, -118, 19],
    ] as const) {
      // A local offset for this part, unrelated to the shift that other parts receive from the
      // head.
      const shift = 10 * turn
      const shard = polygon(
        [side * (x - half) + shift, -52],
        [side * (tipX - half) + shift, tipY + 26],
        [side * tipX + shift, tipY],
        [side * (x + half) + shift, -40],
      )
      // Shares the shard's tip and runs past its outer foot, to x + 2 * half, so the tinted side
      // reaches the edge without a gap.
      const facet = polygon([side * x + shift, -40], [side * tipX + shift, tipY], [side * (x + half * 2) + shift, -30])
      ice.part(shard, colour, { marks: [[facet, mix(colour, '#3f8fe8', 0.35)]], shadow: null })
    }
  }
}

/** Two spikes on the forehead. */
export const foreheadSpikes: HeadPart = ({ layer, palette, shift }) => {
  const x = -shift * 0.5
  const spikes = layer('crest')
  for (const [y, size] of [
    [-74, 1],
    [-50, 0.8],
  ] as const) {
    // Everything but the centre scales with size, so the smaller spike keeps the same proportions:
    // 20 up and 15 down become 16 and 12.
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
  // Only the tip has a turn term. The foot follows shift alone, so the horn tilts as the head
  // turns: with a shift of 26 and a turn of 1 the foot is centred on -19.5 and the tip lies at
  // -31.5.
  const horn = curve([
    [x - 13, -62],
    [x - 2 - 10 * turn, -146, 1],
    [x + 13, -62],
    [x, -56],
  ])
  const windings = [0, 1, 2].map((i): Mark => {
    const y = -80 - i * 20
    return [polygon([x - 30, y], [x + 30, y - 12], [x + 30, y - 4], [x - 30, y + 8]), mix(colour, '#b5602a', 0.45)]
  })
  layer('horn').part(horn, colour, { marks: windings, shadow: [7, 0] })
}

/** A unicorn's horn that grew crooked and sharp. */
export const wildHorn: HeadPart = ({ layer, palette, shift, turn }) => {
  const colour = palette.horn ?? '#ff9a3d'
  const x = -shift * 0.75
  // Higher points take a larger share of the turn, 0, 6, 12 and 14, so the horn bends instead of
  // sliding. Facing front, the tip leans 18 to the right of the root; at a turn of 1 only 4 is
  // left.
  const horn = limb([x, -58, 15], [x - 2 - 6 * turn, -88, 12], [x + 4 - 12 * turn, -118, 8], [x + 18 - 14 * turn, -152, 0.5])
  const windings = [0, 1, 2].map((i): Mark => {
    const y = -76 - i * 20
    return [polygon([x - 30, y + 4], [x + 30, y - 8], [x + 30, y], [x - 30, y + 12]), mix(colour, '#7c1538', 0.5)]
  })
  layer('horn').part(horn, colour, { marks: windings, shadow: [6, 0] })
}

/** A horn of ice: facets instead of windings, with two small crystals beside it. */
export const iceHorn: HeadPart = ({ layer, palette, shift, turn }) => {
  const colour = palette.horn ?? '#bff0ff'
  const x = -shift * 0.75
  const ice = layer('horn')
  // The small crystals are added before the main horn, which then overlaps their inner feet. Their
  // tips move by 8 * turn against 10 for the main one.
  for (const [dx, tipX, tipY] of [
    [-24, -46, -98],
    [22, 38, -104],
  ] as const) {
    const crystal = polygon([x + dx - 8, -60], [x + tipX - 8 * turn, tipY], [x + dx + 9, -62])
    ice.part(crystal, colour, { shadow: [4, 0], outline: 4.5 })
  }
  // Horn and facet use this same point, so the tinted half ends exactly at the tip whatever the
  // turn.
  const tip = [x - 2 - 10 * turn, -152] as const
  const facet: Mark = [polygon([x + 2, -50], tip, [x + 20, -50]), mix(colour, '#3f8fe8', 0.45)]
  ice.part(polygon([x - 15, -56], [x - 13, -84], tip, [x + 13, -84], [x + 15, -56]), colour, { marks: [facet], shadow: null })
}

/** A jewelled band across the forehead. */
export const tiara: HeadPart = ({ layer, shift }) => {
  // Follows the shift more closely than the crown does, 0.7 against 0.4, so a shift of 26 moves it
  // to -18.2.
  const x = -shift * 0.7
  const gold = curve([
    [x - 50, -48],
    [x - 60, -88, 1],
    [x - 28, -70],
    [x, -126, 1],
    [x + 28, -70],
    [x + 60, -88, 1],
    [x + 50, -48],
    [x, -54],
  ])
  // Holds what part returns, so the jewels are added to the same layer after the gold and move
  // with it.
  const tiara = layer('tiara').part(gold, '#fffdf4', { shadow: [6, 6] })
  // The stone spans y = -96 to -56, below the band's middle peak at -126, which leaves a rim of
  // metal above it.
  tiara.part(polygon([x - 13, -74], [x, -96], [x + 13, -74], [x, -56]), '#3fa7f5', { outline: 4, shadow: [4, 4], rim: 2 })
  for (const side of [-1, 1]) tiara.part(ellipse(x + side * 36, -63, 6.5), '#e5483f', { outline: 3, shadow: null, rim: 0 })
}

export const crown: HeadPart = ({ layer, shift }) => {
  // Band and jewel are both placed from this x, so they stay together when the head turns.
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
