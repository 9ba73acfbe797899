import {
  curve,
  ellipse,
  Figure,
  fitted,
  ink,
  ivory,
  type Layer,
  limb,
  type Picture,
  polygon,
  rectangle,
  shaded,
  stroke,
  subtract,
  turned,
  unite,
} from '../drawing'
import { type Emblem, type House, house, stand } from './houses'
import { rewards } from './rewards'
import { shine } from './tools'

const loaf = (on: Layer, x: number, y: number, size: number) => {
  on.part(
    curve([
      [x - 30 * size, y + 14 * size],
      [x - 28 * size, y - 8 * size],
      [x, y - 18 * size],
      [x + 28 * size, y - 8 * size],
      [x + 30 * size, y + 14 * size],
      [x, y + 17 * size],
    ]),
    '#e0964a',
    { outline: 3.5, shadow: [4, 5] },
  )
  for (const dx of [-12, 0, 12])
    on.line(stroke([x + (dx - 4) * size, y - 10 * size], [x + (dx + 4) * size, y + 2 * size]), 4 * size, '#ffd9a0')
}

const boot = (on: Layer, x: number, y: number, size: number, colour: string) => {
  const put = (knots: readonly (readonly [number, number, (0 | 1)?])[]) =>
    curve(knots.map(([dx, dy, corner]) => [x + dx * size, y + dy * size, corner] as const))
  on.part(
    put([
      [-18, -28, 1],
      [6, -28, 1],
      [8, 0],
      [30, 8],
      [32, 24, 1],
      [-20, 24, 1],
    ]),
    colour,
    { outline: 3.5, shadow: [4, 4] },
  )
  on.part(
    put([
      [-21, 22, 1],
      [33, 22, 1],
      [33, 30, 1],
      [-21, 30, 1],
    ]),
    shaded(colour, 0.5),
    { outline: 3.5, shadow: null },
  )
}

const scissors: Emblem = on => {
  for (const side of [-1, 1]) {
    on.part(turned(polygon([-4, -34], [4, -30], [5, 8], [-4, 8]), side * 22, 0, 0), '#c9d3e6', { outline: 3.5, shadow: [2, 0] })
    const ringShape = subtract(ellipse(side * 13, 20, 12), ellipse(side * 13, 20, 5.5))
    on.part(ringShape, '#e5483f', { outline: 3.5, shadow: [2, 3] })
  }
}

const spool: Emblem = on => {
  on.part(rectangle(-16, -18, 32, 38), '#7b55ee', { outline: 3.5, shadow: [5, 0] })
  for (const y of [-10, -2, 6, 14]) on.line(stroke([-15, y], [15, y - 4]), 2.6, '#4a2fb0')
  for (const y of [-26, 16]) on.part(rectangle(-22, y, 44, 10, 4), '#e0a25a', { outline: 3.5, shadow: [0, 3] })
  on.line(stroke([14, 12], [26, 2], [28, -26]), 5).line(stroke([28, 4], [28, -30]), 3, '#e3f1fa')
}

const mug: Emblem = on => {
  on.line(stroke([12, -8], [28, -6], [28, 14], [12, 16]), 12).line(stroke([12, -8], [28, -6], [28, 14], [12, 16]), 5, '#f2a52e')
  on.part(rectangle(-20, -14, 34, 42, 5), '#ffb52e', { outline: 3.5, shadow: [5, 4] })
  on.part(unite(ellipse(-14, -16, 9), ellipse(-2, -20, 11), ellipse(10, -16, 9)), ivory, { outline: 3.5, shadow: [2, 3] })
}

const moon: Emblem = on => {
  on.part(subtract(ellipse(0, 0, 26), ellipse(12, -8, 22)), '#ffcf3f', { outline: 3.5, shadow: [3, 4] })
  on.fill(ellipse(14, -10, 4), '#7b55ee').fill(ellipse(22, 4, 3), '#7b55ee')
}

const scaledObject =
  (name: string, size: number): Emblem =>
  on => {
    const layer = new Figure().layer('object')
    rewards[name]?.(layer)
    on.paints.push(...layer.place(-size / 2, -size / 2, size / 128, 0.75).paints)
  }

/** The pole that tells a barber's shop from afar. */
const barberPole = (on: Layer) => {
  const pole = rectangle(22, 262, 24, 92, 6)
  on.part(pole, ivory, {
    shadow: [5, 0],
    marks: [0, 1, 2, 3].map(
      i =>
        [polygon([18, 282 + i * 26], [50, 262 + i * 26], [50, 274 + i * 26], [18, 294 + i * 26]), i % 2 ? '#3f8fe8' : '#e5483f'] as const,
    ),
  })
  for (const y of [254, 350]) on.part(rectangle(16, y, 36, 13, 6), '#ffcf5a', { shadow: [3, 4], outline: 4 })
}

const barrel = (on: Layer, x: number) => {
  on.part(
    curve([
      [x - 24, 326, 1],
      [x + 24, 326, 1],
      [x + 30, 358],
      [x + 24, 392, 1],
      [x - 24, 392, 1],
      [x - 30, 358],
    ]),
    '#a8633c',
    { shadow: [7, 5] },
  )
  for (const y of [340, 378]) on.line(stroke([x - 27, y], [x, y + 3], [x + 27, y]), 5, '#8d93ad')
}

const flowerPot = (on: Layer, x: number, petals: string) => {
  on.part(unite(ellipse(x - 14, 344, 17), ellipse(x + 14, 344, 17), ellipse(x, 332, 18)), '#57b84a', { shadow: [6, 6] })
  for (const [dx, dy] of [
    [-14, 338],
    [12, 346],
    [2, 326],
  ] as const)
    on.fill(ellipse(x + dx, dy, 6), petals).fill(ellipse(x + dx, dy, 2.4), '#ffe08a')
  on.part(
    curve([
      [x - 22, 358, 1],
      [x + 22, 358, 1],
      [x + 16, 392, 1],
      [x - 16, 392, 1],
    ]),
    '#c7605a',
    { shadow: [5, 5] },
  )
}

const houses: Readonly<Record<string, House>> = {
  barbershop: {
    wall: '#e6ecf8',
    roof: '#3f8fe8',
    awning: ['#ffffff', '#e5483f'],
    door: '#b5303f',
    emblem: scissors,
    form: 'flat',
    goods: on => {
      for (const [x, colour] of [
        [104, '#3fc9b8'],
        [130, '#f2a52e'],
        [156, '#e8609a'],
        [182, '#7b55ee'],
      ] as const)
        on.part(rectangle(x - 8, 322, 16, 30, 5), colour, { outline: 3, shadow: [3, 0] })
    },
    extra: barberPole,
  },
  cobbler: {
    wall: '#f3dfc0',
    roof: '#a8633c',
    awning: ['#57b84a', '#fff6dc'],
    door: '#7a4a2e',
    emblem: on => boot(on, -4, 0, 0.95, '#a8633c'),
    form: 'gable',
    goods: on => {
      boot(on, 108, 330, 0.75, '#c93f5f')
      boot(on, 164, 330, 0.75, '#3f6bb0')
    },
    extra: on => flowerPot(on, 34, '#ffffff'),
  },
  bakery: {
    wall: '#fff0cc',
    roof: '#e08a3f',
    awning: ['#ffb52e', '#fffdf4'],
    door: '#a8633c',
    emblem: on => loaf(on, 0, 2, 1),
    form: 'steep',
    goods: on => {
      loaf(on, 108, 338, 0.75)
      loaf(on, 158, 338, 0.85)
    },
    extra: on => flowerPot(on, 370, '#ff9cc0'),
  },
  tailor: {
    wall: '#efe4fa',
    roof: '#7b55ee',
    awning: ['#e8609a', '#fff0f4'],
    door: '#5b3a86',
    emblem: spool,
    form: 'steep',
    goods: on => {
      for (const [x, colour] of [
        [112, '#e5483f'],
        [168, '#3fa7f5'],
      ] as const)
        on.part(
          curve([
            [x - 12, 304, 1],
            [x - 4, 310],
            [x + 4, 310],
            [x + 12, 304, 1],
            [x + 24, 318, 1],
            [x + 14, 326, 1],
            [x + 13, 352, 1],
            [x - 13, 352, 1],
            [x - 14, 326, 1],
            [x - 24, 318, 1],
          ]),
          colour,
          { outline: 3, shadow: [4, 3] },
        )
    },
  },
  pub: {
    wall: '#f0d9b4',
    roof: '#8c4a2f',
    awning: ['#b5303f', '#ffcf5a'],
    door: '#6b3f2c',
    emblem: mug,
    form: 'gable',
    storeys: 2,
    goods: on => {
      for (const x of [108, 142, 176])
        on.part(rectangle(x - 9, 318, 18, 34, 4), '#ffb52e', { outline: 3, shadow: [3, 0] }).fill(rectangle(x - 9, 316, 18, 9, 4), ivory)
    },
    extra: on => {
      barrel(on, 28)
      barrel(on, 374)
    },
  },
  butcher: {
    wall: '#fbe6de',
    roof: '#c7404a',
    awning: ['#e5483f', '#ffffff'],
    door: '#8c2f3f',
    emblem: scaledObject('icons/food', 62),
    form: 'flat',
    goods: on => {
      for (const x of [100, 130, 160, 190]) {
        on.line(stroke([x, 294], [x, 308]), 3)
        on.part(limb([x, 306, 7], [x + 2, 326, 9], [x, 344, 7]), '#c4562f', { outline: 3, shadow: [3, 3] })
      }
    },
  },
  jeweler: {
    wall: '#e4f2fb',
    roof: '#3d6bb3',
    awning: ['#27a5a0', '#e6fffa'],
    door: '#2f5a8f',
    emblem: scaledObject('icons/gem', 54),
    form: 'steep',
    storeys: 2,
    goods: on => {
      for (const [x, colour] of [
        [104, '#f0529a'],
        [142, '#3fc9b8'],
        [180, '#ffcf3f'],
      ] as const) {
        on.part(polygon([x - 13, 326], [x + 13, 326], [x + 17, 335], [x, 352], [x - 17, 335]), colour, { outline: 3, shadow: [4, 0] })
        shine(on, x - 5, 331, 3, 2)
      }
    },
    extra: on => flowerPot(on, 32, '#b8a4ff'),
  },
  inn: {
    wall: '#f7e3c0',
    roof: '#3f7a86',
    awning: ['#3f8fe8', '#fffdf4'],
    door: '#8c4a2f',
    emblem: moon,
    form: 'gable',
    storeys: 2,
    goods: on => {
      on.fill(rectangle(84, 294, 116, 58, 3), '#ffe08a', 0.75)
      for (const side of [-1, 1])
        on.fill(
          curve([
            [142 + side * 58, 294, 1],
            [142 + side * 26, 294, 1],
            [142 + side * 44, 326],
            [142 + side * 50, 352, 1],
            [142 + side * 58, 352, 1],
          ]),
          '#e5685f',
        )
    },
    extra: on => {
      flowerPot(on, 32, '#ffffff')
      flowerPot(on, 370, '#ff9cc0')
    },
  },
}

const apple = (on: Layer, x: number, y: number) => {
  on.part(
    curve([
      [x, y - 11, 1],
      [x + 10, y - 15],
      [x + 15, y - 2],
      [x + 7, y + 13],
      [x - 7, y + 13],
      [x - 15, y - 2],
      [x - 10, y - 15],
    ]),
    '#e5483f',
    { outline: 3.5, shadow: [4, 4] },
  )
  on.line(stroke([x, y - 11], [x + 3, y - 19]), 3, '#6b3f2c').fill(ellipse(x + 8, y - 17, 6, 3.5, -25), '#57b84a')
}

const fish = (on: Layer, x: number, y: number) => {
  on.part(unite(ellipse(x, y - 8, 9, 18), polygon([x - 10, y - 34], [x + 10, y - 34], [x, y - 20])), '#6fb4e8', {
    outline: 3.5,
    shadow: [4, 2],
  })
  on.fill(ellipse(x - 3, y - 2, 2.6), ink)
}

const building = (name: string, draw: (on: Layer) => void): Picture => ({
  name: `ui/town/${name}`,
  width: 512,
  height: 512,
  colours: 256,
  draw: () => {
    const figure = new Figure()
    draw(figure.layer('building'))
    return fitted(figure, 512)
  },
})

export const shops: Picture[] = [
  building('apple-stand', on => stand(on, ['#57b84a', '#fffdf4'], '#ffcf5a', apple)),
  building('fish-stand', on => stand(on, ['#3fa7f5', '#fffdf4'], '#dfeaff', fish)),
  ...Object.entries(houses).map(([name, details]) => building(name, on => house(on, details))),
]
