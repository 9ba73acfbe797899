import { curve, ellipse, ink, ivory, type Layer, limb, polygon, rectangle, type Shape, stroke, turned, unite } from '../drawing'
import { sword } from './rewards'
import { bit, body, type Drawing, type Drawings, star } from './tools'

const gold = '#ffc83d'
const red = '#e5483f'
const blue = '#3f8fe8'
const leather = '#9a5a34'

type Metal = { cup: string; rim: string; stem: string; handle: string; star: string }
const metals = {
  gold: { cup: gold, rim: '#ffdf7a', stem: '#e8a52c', handle: '#e09a24', star: '#fff3b8' },
  silver: { cup: '#cdd6ee', rim: '#e9eefb', stem: '#a3aecf', handle: '#9aa6c9', star: '#ffffff' },
  bronze: { cup: '#dd9457', rim: '#f0b684', stem: '#b9703a', handle: '#ad6733', star: '#ffe2c4' },
} satisfies Record<string, Metal>

const trophy =
  (metal: Metal): Drawing =>
  on => {
    for (const side of [-1, 1]) {
      const handle = stroke([64 + side * 34, 26], [64 + side * 54, 24], [64 + side * 50, 52], [64 + side * 26, 62])
      on.line(handle, 17).line(handle, 8, metal.handle)
    }
    body(
      on,
      curve([
        [54, 66, 1],
        [74, 66, 1],
        [72, 84],
        [86, 100, 1],
        [42, 100, 1],
        [56, 84],
      ]),
      metal.stem,
      { shadow: [4, 0] },
    )
    body(
      on,
      curve([
        [26, 10, 1],
        [102, 10, 1],
        [98, 50],
        [64, 80],
        [30, 50],
      ]),
      metal.cup,
      { shadow: [9, 6] },
    )
    body(on, rectangle(20, 4, 88, 14, 7), metal.rim, { shadow: [3, 4], outline: 4 })
    body(on, rectangle(32, 98, 64, 24, 6), '#8c4a2f', { shadow: [5, 6] })
    on.fill(star(62, 42, 17), metal.star)
    on.fill(rectangle(48, 106, 32, 8, 3), metal.cup)
  }

const swords: Drawing = on => {
  sword(on, 42)
  sword(on, -42)
}

function paw(on: Layer, colour: string): void {
  for (const [x, y, turn] of [
    [22, 58, -24],
    [47, 28, -8],
    [81, 28, 8],
    [106, 58, 24],
  ] as const)
    body(on, ellipse(x, y, 13, 18, turn), colour, { shadow: [4, 4] })
  body(
    on,
    curve([
      [64, 56],
      [88, 70],
      [100, 98],
      [82, 112],
      [64, 106],
      [46, 112],
      [28, 98],
      [40, 70],
    ]),
    colour,
  )
}

const podium: Drawing = on => {
  body(on, rectangle(8, 74, 40, 46, 4), '#c9d3e6', { shadow: [5, 0] })
  body(on, rectangle(80, 88, 40, 32, 4), '#d98f55', { shadow: [5, 0] })
  body(on, rectangle(42, 50, 44, 70, 4), gold, { shadow: [6, 0] })
  on.fill(star(64, 84, 14), '#fff6cc')
  body(on, star(64, 24, 23, { tips: 'sharp', inner: 0.5 }), '#ffdf5c', { shadow: [3, 4], outline: 4 })
}

const target: Drawing = on => {
  for (const [radius, colour] of [
    [52, red],
    [39, ivory],
    [26, red],
    [12, ivory],
  ] as const)
    if (radius === 52) body(on, ellipse(58, 68, radius), colour)
    else on.fill(ellipse(58, 68, radius), colour)
  on.line(stroke([58, 68], [104, 22]), 13).line(stroke([58, 68], [104, 22]), 5, '#b97a45')
  body(on, polygon([94, 32], [96, 14], [112, 2], [112, 16], [126, 16], [114, 32]), blue, { shadow: [3, 3], outline: 4 })
}

const sign =
  (shape: Shape, colour: string): Drawing =>
  on =>
    void body(on, shape, colour, { shadow: [6, 7] })
const bar = (degrees: number, length = 104) => turned(rectangle(64 - length / 2, 50, length, 28, 8), degrees, 64, 64)

const warning: Drawing = on => {
  body(
    on,
    curve([
      [64, 8],
      [76, 18, 1],
      [122, 100],
      [112, 116, 1],
      [16, 116, 1],
      [6, 100],
      [52, 18, 1],
    ]),
    gold,
  )
  on.line(stroke([64, 46], [64, 76]), 13).fill(ellipse(64, 98, 7.5), ink)
}

const share: Drawing = on => {
  body(
    on,
    curve([
      [70, 12, 1],
      [122, 54, 1],
      [70, 96, 1],
      [70, 74, 1],
      [40, 78],
      [10, 112, 1],
      [18, 62],
      [46, 38],
      [70, 34, 1],
    ]),
    '#ffffff',
  )
}

/** A straw figure on a post, to practise on. */
const dummy: Drawing = on => {
  body(on, rectangle(57, 78, 14, 44, 3), leather, { shadow: [4, 0] })
  body(on, rectangle(8, 56, 112, 14, 7), leather, { shadow: [0, 4] })
  body(
    on,
    curve([
      [38, 52, 1],
      [90, 52, 1],
      [96, 78],
      [88, 104, 1],
      [40, 104, 1],
      [32, 78],
    ]),
    '#f0c56a',
  )
  body(on, ellipse(64, 30, 25, 25), '#f6d48a')
  on.line(stroke([52, 24], [58, 32]), 4.5)
    .line(stroke([58, 24], [52, 32]), 4.5)
    .line(stroke([70, 24], [76, 32]), 4.5)
    .line(stroke([76, 24], [70, 32]), 4.5)
  on.line(stroke([40, 53], [64, 57], [88, 53]), 5, red)
  on.fill(ellipse(64, 80, 15), red)
    .fill(ellipse(64, 80, 9), ivory)
    .fill(ellipse(64, 80, 4), red)
}

const challenge: Drawing = on => {
  body(on, ellipse(64, 64, 56), red)
  sword(on, 42, 0.68)
  sword(on, -42, 0.68)
}

const addPoint: Drawing = on => {
  body(on, ellipse(64, 64, 56), '#7b55ee')
  body(on, unite(bar(0, 66), bar(90, 66)), '#ffffff', { shadow: [4, 5], outline: 0 })
}

const mask: Drawing = on => {
  const shape = curve([
    [64, 44],
    [92, 28],
    [122, 30, 1],
    [118, 66],
    [92, 92],
    [64, 76],
    [36, 92],
    [10, 66],
    [6, 30, 1],
    [36, 28],
  ])
  body(on, shape, '#7b55ee')
  for (const side of [-1, 1]) bit(on, ellipse(64 + side * 28, 58, 15, 10, side * -14), ivory, { shadow: [0, -4] })
  on.fill(star(64, 50, 9, { points: 4, inner: 0.35, tips: 'curved' }), gold)
}

/** An open hand that pets, seen from its back. */
const hand: Drawing = on => {
  const skin = '#f7c59a'
  const fingers = [
    [34, 58, 20, 24],
    [50, 60, 44, 10],
    [70, 60, 72, 8],
    [88, 64, 98, 20],
  ] as const
  for (const [x, y, tipX, tipY] of fingers)
    body(on, limb([x, y, 11], [(x + tipX) / 2, (y + tipY) / 2, 10], [tipX, tipY, 8]), skin, { shadow: [3, 3] })
  body(on, limb([92, 92, 12], [108, 76, 10], [118, 62, 7]), skin, { shadow: [3, 4] })
  body(
    on,
    curve([
      [24, 56],
      [50, 50],
      [84, 54],
      [102, 72],
      [98, 104],
      [70, 118],
      [40, 110],
      [24, 84],
    ]),
    skin,
  )
  on.fill(
    curve([
      [30, 50],
      [60, 52],
      [88, 60],
      [90, 84],
      [60, 84],
      [34, 74],
    ]),
    skin,
  )
}

/** Signs, and what belongs to contests. */
export const signs: Drawings = {
  'icons/trophy': trophy(metals.gold),
  'icons/trophy-silver': trophy(metals.silver),
  'icons/trophy-bronze': trophy(metals.bronze),
  'icons/sword': on => sword(on, 42),
  'icons/swords': swords,
  'icons/paw': on => paw(on, '#c98a4b'),
  'icons/podium': podium,
  'icons/target': target,
  'icons/check': sign(
    curve([
      [4, 68, 1],
      [26, 46, 1],
      [50, 68, 1],
      [102, 14, 1],
      [124, 36, 1],
      [50, 112, 1],
    ]),
    '#5fd052',
  ),
  'icons/plus': sign(unite(bar(0), bar(90)), '#5fd052'),
  'icons/warning': warning,
  'icons/share': share,
  'icons/hand': hand,
  'icons/icon-challenge': challenge,
  'icons/icon-practice': dummy,
  'icons/add-point': addPoint,
  'icons/guess': mask,
}
