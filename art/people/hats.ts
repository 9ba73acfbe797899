import { curve, ellipse, limb, mix, rectangle, shaded, stroke, unite } from '../drawing'
import type { Extra } from './person'

/** A band around the forehead. */
export const headband =
  (colour: string): Extra =>
  (on, _person, view) => {
    const y = view === 'away' ? -26 : -40
    on.part(
      curve([
        [-92, y - 8, 1],
        [0, y - 22],
        [92, y - 8, 1],
        [92, y + 12, 1],
        [0, y - 2],
        [-92, y + 12, 1],
      ]),
      colour,
      { shadow: [0, 6], outline: 4 },
    )
    if (view === 'away') on.part(limb([0, y, 9], [14, y + 30, 10], [10, y + 56, 8]), colour, { shadow: [4, 4], outline: 4 })
  }

export const circlet =
  (metal: string, jewel: string): Extra =>
  (on, _person, view, shift) => {
    on.part(
      curve([
        [-90, -42, 1],
        [0, -58],
        [90, -42, 1],
        [90, -30, 1],
        [0, -46],
        [-90, -30, 1],
      ]),
      metal,
      { shadow: [0, 4], outline: 4 },
    )
    if (view !== 'away') on.part(ellipse(shift * 0.8, -52, 12, 14), jewel, { shadow: [4, 4], outline: 4 })
  }

/** A hat with a brim; `height` 60 is a straw hat, 100 a top hat. */
export const hat =
  (colour: string, band: string, { height = 66, brim = 122, width = 66 } = {}): Extra =>
  on => {
    const top = -66 - height
    on.part(
      curve([
        [-width - 10, -56, 1],
        [-width, top + 12],
        [-width + 14, top],
        [0, top - 6],
        [width - 14, top],
        [width, top + 12],
        [width + 10, -56, 1],
      ]),
      colour,
      { shadow: [10, 4] },
    )
    on.part(
      curve([
        [-width - 8, -78, 1],
        [0, -68],
        [width + 8, -78, 1],
        [width + 11, -54, 1],
        [0, -46],
        [-width - 11, -54, 1],
      ]),
      band,
      { shadow: [0, 4], outline: 3.5 },
    )
    on.part(
      curve([
        [-brim, -52],
        [-70, -64],
        [0, -58],
        [70, -64],
        [brim, -52],
        [70, -38],
        [0, -32],
        [-70, -38],
      ]),
      colour,
      { shadow: [0, 6] },
    )
  }

export const wizardHat =
  (colour: string, band: string): Extra =>
  on => {
    on.part(
      curve([
        [-76, -56, 1],
        [-40, -120],
        [-8, -168],
        [52, -190, 1],
        [38, -156],
        [52, -110],
        [76, -56, 1],
      ]),
      colour,
      { shadow: [11, 4] },
    )
    on.part(
      curve([
        [-72, -80, 1],
        [0, -70],
        [72, -80, 1],
        [77, -54, 1],
        [0, -46],
        [-77, -54, 1],
      ]),
      band,
      { shadow: [0, 4], outline: 3.5 },
    )
    on.part(
      curve([
        [-124, -50],
        [-70, -62],
        [0, -56],
        [70, -62],
        [124, -50],
        [70, -36],
        [0, -30],
        [-70, -36],
      ]),
      colour,
      { shadow: [0, 6] },
    )
  }

/** A soft cap with a feather. */
export const featherCap =
  (colour: string, feather: string): Extra =>
  on => {
    on.part(limb([54, -84, 5], [92, -130, 13], [128, -148, 0.5]), feather, { shadow: [4, 5], outline: 4 })
    on.part(
      curve([
        [-94, -44, 1],
        [-86, -92],
        [-30, -132],
        [40, -118],
        [92, -80],
        [108, -50, 1],
        [40, -60],
        [-30, -56],
      ]),
      colour,
      { shadow: [8, 6] },
    )
    on.part(
      curve([
        [-100, -42],
        [-30, -62],
        [50, -64],
        [116, -50, 1],
        [60, -40],
        [0, -42],
        [-60, -34],
      ]),
      shaded(colour, 0.2),
      { shadow: [0, 4], outline: 4 },
    )
  }

export const helmet =
  (metal: string, { horns = false, crest }: { horns?: boolean; crest?: string } = {}): Extra =>
  (on, _person, view) => {
    if (crest) on.part(limb([8, -104, 10], [20, -140, 20], [66, -146, 18], [108, -112, 0.5]), crest, { shadow: [5, 7] })
    if (horns)
      for (const side of [-1, 1])
        on.part(limb([side * 78, -72, 15], [side * 122, -86, 12], [side * 136, -134, 0.5]), '#fff1d6', { shadow: [5, 5] })
    on.part(
      curve([
        [-96, -32, 1],
        [-88, -86],
        [-44, -116],
        [0, -124],
        [44, -116],
        [88, -86],
        [96, -32, 1],
        [50, -46],
        [0, -50],
        [-50, -46],
      ]),
      metal,
      { shadow: [10, 6] },
    )
    on.part(
      curve([
        [-98, -36, 1],
        [0, -58],
        [98, -36, 1],
        [98, -18, 1],
        [0, -40],
        [-98, -18, 1],
      ]),
      mix(metal, '#ffcf5a', 0.5),
      { shadow: [0, 5], outline: 4 },
    )
    if (view !== 'away') on.part(rectangle(-7, -118, 14, 70, 5), mix(metal, '#ffcf5a', 0.5), { shadow: [3, 0], outline: 3.5 })
  }

export const bow =
  (colour: string, x = 46, y = -98): Extra =>
  on => {
    for (const side of [-1, 1])
      on.part(
        curve([
          [x, y, 1],
          [x + side * 20, y - 20],
          [x + side * 42, y - 16],
          [x + side * 42, y + 14],
          [x + side * 18, y + 16],
        ]),
        colour,
        { shadow: [4, 5], outline: 4.5 },
      )
    on.part(ellipse(x, y, 11, 12), mix(colour, '#ffffff', 0.25), { shadow: [3, 3], outline: 4 })
  }

export const blossom =
  (colour: string, x = 62, y = -70): Extra =>
  on => {
    const petals = [0, 1, 2, 3, 4].map(i => ellipse(x + Math.sin(i * 1.257) * 15, y - Math.cos(i * 1.257) * 15, 12))
    on.part(
      petals.reduce((all, next) => unite(all, next)),
      colour,
      { shadow: [3, 4], outline: 4.5 },
    )
    on.fill(ellipse(x, y, 8), '#ffd84a')
  }

/** Coloured strands over the hair. */
export const streaks =
  (...colours: string[]): Extra =>
  (on, _person, view) => {
    const spread = view === 'away' ? 46 : 30
    colours.forEach((colour, i) => {
      const x = (i - (colours.length - 1) / 2) * spread
      on.fill(limb([x * 0.7, -100, 3], [x * 1.1, -82, 8], [x * 1.5, view === 'away' ? 30 : -56, 0.5]), colour)
    })
  }

/** Dark glasses pushed up into the hair. */
export const sunglasses: Extra = (on, _person, view, shift) => {
  if (view === 'away') return
  for (const side of [-1, 1])
    on.inked(ellipse(shift * 0.6 + side * 30, -72, 24, 16, side * 8), '#5b4a86', 4).fill(
      ellipse(shift * 0.6 + side * 30 - 7, -77, 8, 4, -20),
      '#ffffff',
      0.6,
    )
  on.line(stroke([shift * 0.6 - 8, -74], [shift * 0.6 + 8, -74]), 6)
}
