import { curve, ellipse, type Layer, mix, polygon, rectangle } from '../drawing'
import { arch } from '../scenery/tools'

type CastleColours = { wall: string; shade: string; roof: string; trim: string; window: string; door: string }

export const byDay: CastleColours = {
  wall: '#fff0d2',
  shade: '#e8c6a4',
  roof: '#4a86d8',
  trim: '#ffd97f',
  window: '#7c66b0',
  door: '#96643f',
}
export const atDusk: CastleColours = {
  wall: '#e9d3e8',
  shade: '#b59acb',
  roof: '#6a6cc8',
  trim: '#ffe2a6',
  window: '#ffe48c',
  door: '#8a5a46',
}

/** What a castle is built of, each part by its middle, its foot and its size. */
export function mason(on: Layer, { wall, shade, roof, trim, window, door }: CastleColours) {
  const roofShade = mix(roof, '#3b1d6e', 0.25)
  const house = (x: number, foot: number, width: number, height: number) =>
    on
      .fill(rectangle(x - width / 2, foot - height, width, height), wall)
      .fill(rectangle(x + width * 0.2, foot - height, width * 0.3, height), shade)
  const opening = (x: number, top: number, size: number) => on.fill(arch(x, top, size, size * 1.7), window)
  const flag = (x: number, top: number, size: number, colour: string) =>
    on
      .fill(rectangle(x - size * 0.05, top - size, size * 0.1, size), trim)
      .fill(polygon([x, top - size], [x + size * 0.9, top - size * 0.72], [x, top - size * 0.42]), colour)
  const cone = (x: number, foot: number, width: number, height: number) =>
    on
      .fill(polygon([x - width / 2, foot], [x, foot - height], [x + width / 2, foot]), roof)
      .fill(polygon([x, foot - height], [x + width / 2, foot], [x + width * 0.1, foot]), roofShade)
      .fill(rectangle(x - width / 2 + 2, foot - 3, width - 4, 9, 4), trim)
  return {
    house,
    opening,
    flag,
    cone,
    /** A round tower with windows one over the other. */
    tower(x: number, foot: number, width: number, height: number, windows = 1) {
      house(x, foot, width, height)
      cone(x, foot - height, width * 1.6, width * 2.1)
      for (let i = 0; i < windows; i++) opening(x - width * 0.06, foot - height + width * (0.6 + 1.15 * i), width * 0.32)
      on.fill(ellipse(x, foot - height - width * 2.1, width * 0.09), trim)
    },
    gable(x: number, foot: number, width: number, height: number) {
      on.fill(polygon([x - width / 2, foot], [x, foot - height], [x + width / 2, foot]), roof)
      on.fill(polygon([x, foot - height], [x + width / 2, foot], [x + width * 0.22, foot]), roofShade)
    },
    clock(x: number, y: number, radius: number) {
      on.fill(ellipse(x, y, radius), trim).fill(ellipse(x, y, radius * 0.82), '#fffdf4')
      on.fill(rectangle(x - radius * 0.07, y - radius * 0.58, radius * 0.14, radius * 0.62, 1), '#4d4270')
      on.fill(rectangle(x - radius * 0.07, y - radius * 0.07, radius * 0.5, radius * 0.14, 1), '#4d4270')
    },
    gate(x: number, foot: number, width: number) {
      on.fill(arch(x, foot - width * 1.62, width * 1.24, width * 1.62), trim).fill(arch(x, foot - width * 1.45, width, width * 1.45), door)
      on.fill(rectangle(x - 1, foot - width * 1.4, 2, width * 1.4), mix(door, '#2a1a3a', 0.35))
    },
    banner(x: number, top: number, size: number, colour: string) {
      const cloth = curve([
        [x - size / 2, top, 1],
        [x + size / 2, top, 1],
        [x + size / 2, top + size * 2.7, 1],
        [x, top + size * 2.2, 1],
        [x - size / 2, top + size * 2.7, 1],
      ])
      on.fill(cloth, colour).fill(ellipse(x, top + size * 0.9, size * 0.2), trim)
    },
  }
}

/** The Institution from afar: about 360 wide and 440 high at size 1, with its gate at x, y. */
export function castle(on: Layer, x: number, y: number, size: number, colours: CastleColours): void {
  const { house, tower, cone, flag, clock, gable, gate, opening } = mason(on, colours)
  const s = size
  flag(x, y - 424 * s, 46 * s, '#ff7d6e')
  house(x, y, 72 * s, 318 * s)
  cone(x, y - 312 * s, 106 * s, 116 * s)
  clock(x, y - 262 * s, 27 * s)
  for (const [side, inner, outer] of [
    [-1, 214, 158],
    [1, 240, 150],
  ] as const) {
    flag(x + side * 78 * s, y - (inner + 74) * s, 30 * s, side > 0 ? '#ffbd52' : '#ff7d6e')
    tower(x + side * 78 * s, y, 40 * s, inner * s, 3)
    house(x + side * 104 * s, y, 96 * s, 92 * s)
    on.fill(rectangle(x + side * 104 * s - 52 * s, y - 98 * s, 104 * s, 9 * s, 3 * s), colours.trim)
    opening(x + side * 94 * s, y - 70 * s, 15 * s)
    opening(x + side * 118 * s, y - 70 * s, 15 * s)
    tower(x + side * 150 * s, y, 38 * s, outer * s, 2)
  }
  house(x, y, 118 * s, 118 * s)
  gable(x, y - 112 * s, 138 * s, 66 * s)
  on.fill(ellipse(x, y - 134 * s, 12 * s), colours.trim)
  gate(x, y, 44 * s)
}
