import { curve, ellipse, intersect, type Layer, mix, moved, polygon, rectangle, subtract, unite } from '../drawing'
import { arch, cloud, fir, flower, HEIGHT, land, type Scene, tree, tuft, WIDTH } from '../scenery/tools'
import { atDusk, byDay, castle, mason } from './castle'
import { bank, bird, crag, dayGround, duskGround, fall, islet, rays } from './land'

const evening = [
  [0, '#4a72d8'],
  [0.22, '#7f8ce8'],
  [0.4, '#c8a2ec'],
  [0.54, '#ffb9cd'],
  [0.7, '#ffdcae'],
] as const

/** Behind pages that cover all but the edges. */
const sky: Scene = {
  name: 'story/sky',
  back: evening,
  draw: on => {
    rays(on, WIDTH / 2, 330, 15, 0.1)
    cloud(on, 250, 92, 0.9, 0.5)
    cloud(on, 1440, 84, 1, 0.5)
  },
}

/** The Institution's island in the evening light, above a sea of clouds. */
const voyage: Scene = {
  name: 'story/voyage',
  back: evening,
  draw: on => {
    const x = 1016
    rays(on, x, 330, 15, 0.1)
    for (const [radius, opacity] of [
      [424, 0.12],
      [322, 0.22],
      [218, 0.62],
    ] as const)
      on.fill(ellipse(x, 330, radius), '#fff1cf', opacity)
    islet(on, 372, 238, 0.88, duskGround)
    islet(on, 640, 142, 0.42, duskGround, false)
    islet(on, 1468, 312, 1.06, duskGround)
    for (const [birdX, birdY, size] of [
      [506, 226, 0.8],
      [556, 260, 1.3],
      [616, 232, 0.9],
      [1296, 146, 1.1],
      [1356, 174, 0.8],
    ] as const)
      bird(on, birdX, birdY, size, '#7a68b4')
    bank(
      on,
      600,
      [
        [120, 40, 130],
        [470, 60, 120],
        [1420, 50, 150],
        [1600, 66, 120],
      ],
      '#e0a6d0',
      '#f6c3da',
    )
    for (const fallX of [756, 1256]) fall(on, fallX, 520, 22, 130)
    crag(on, 726, 1300, 478, 250, duskGround.rock)
    for (const [treeX, size] of [
      [742, 0.72],
      [1292, 0.74],
      [1236, 1],
      [796, 1.02],
    ] as const)
      tree(on, treeX, 464, size, duskGround.trees)
    castle(on, x, 466, 0.92, atDusk)
    const lawn = curve([
      [694, 480],
      [790, 454],
      [1016, 458],
      [1240, 452],
      [1336, 480],
      [1240, 502],
      [1130, 488],
      [1010, 508],
      [890, 490],
      [786, 508],
    ])
    on.fill(lawn, duskGround.grass).fill(subtract(lawn, moved(lawn, 0, 9)), duskGround.light)
    on.fill(
      curve([
        [994, 460, 1],
        [1038, 460, 1],
        [1052, 498],
        [970, 502],
      ]),
      '#f8dfb2',
    )
    for (const [treeX, size] of [
      [852, 0.56],
      [900, 0.44],
      [1134, 0.46],
      [1186, 0.6],
    ] as const)
      tree(on, treeX, 474, size, duskGround.trees)
    bank(
      on,
      650,
      [
        [40, 30, 130],
        [290, 54, 150],
        [560, 26, 140],
        [860, 34, 150],
        [1130, 20, 130],
        [1380, 48, 160],
        [1650, 30, 140],
      ],
      '#f4c6dc',
      '#fde3e6',
    )
  },
}

/** The valley below the Institution, with room for its beasts. */
const welcome: Scene = {
  name: 'story/welcome',
  back: [
    [0, '#4c9ff0'],
    [0.5, '#c9ebff'],
  ],
  draw: on => {
    for (const [radius, opacity] of [
      [330, 0.2],
      [230, 0.3],
      [140, 0.75],
    ] as const)
      on.fill(ellipse(640, 246, radius), '#fff3c4', opacity)
    for (const [x, y, size] of [
      [150, 206, 1],
      [760, 110, 0.78],
      [1580, 186, 1.16],
    ] as const)
      cloud(on, x, y, size, 1)
    land(
      on,
      [
        [120, 360],
        [420, 330],
        [640, 410],
        [900, 352],
        [1200, 380],
        [1500, 300],
      ],
      '#b3dbec',
    )
    islet(on, 470, 140, 0.94, dayGround)
    islet(on, 1452, 118, 0.72, dayGround, false)
    hill(on)
    castle(on, 1160, 392, 0.86, byDay)
    land(
      on,
      [
        [160, 462],
        [520, 430],
        [900, 444],
        [1160, 384],
        [1440, 440],
      ],
      '#9bd878',
    )
    waterfall(on)
    for (const [x, y, size] of [
      [376, 470, 1.02],
      [1500, 474, 1.06],
      [1614, 496, 1.36],
    ] as const)
      tree(on, x, y, size)
    land(
      on,
      [
        [180, 520],
        [620, 478],
        [1060, 486],
        [1480, 520],
      ],
      '#86cf66',
    )
    on.fill(
      curve([
        [1148, 392, 1],
        [1178, 392, 1],
        [1196, 430],
        [1130, 478],
        [1046, 540],
        [1180, 640],
        [1330, 860, 1],
        [370, 860, 1],
        [560, 640],
        [950, 500],
        [1120, 440],
      ]),
      '#f6e2ad',
    )
    on.fill(ellipse(844, 640, 400, 56), '#fdf0cb')
    for (const [x, y] of [
      [150, 590],
      [330, 560],
      [250, 710],
      [1420, 560],
      [1560, 610],
      [1380, 690],
    ] as const)
      tuft(on, x, y, 1.1, '#5fb04a')
    for (const [x, y, petals] of [
      [60, 548, '#ffe27a'],
      [190, 552, '#ffb0d0'],
      [360, 620, '#ffe27a'],
      [470, 552, '#c9a6f2'],
      [1300, 640, '#ffffff'],
      [1460, 650, '#ffb0d0'],
    ] as const)
      flower(on, x, y, 6, petals)
    bushes(on)
  },
}

function hill(on: Layer): void {
  for (const [x, size] of [
    [948, 0.74],
    [1012, 0.62],
    [1316, 0.66],
    [1388, 0.78],
  ] as const)
    tree(on, x, 424, size, { leaf: '#7fbf82', light: '#9dd496', trunk: '#a98a72' })
}

/** A cliff on the left edge, with its pool. */
function waterfall(on: Layer): void {
  const cliff = polygon([-20, 280], [246, 280], [262, 340], [300, 400], [318, 480], [-20, 480])
  on.fill(cliff, '#b5a4c2')
  for (const [x, width] of [
    [20, 34],
    [196, 46],
    [254, 30],
  ] as const)
    on.fill(intersect(cliff, ellipse(x, 420, width, 110)), '#9c88b2')
  const lawn = curve([
    [-30, 262],
    [120, 250],
    [256, 268],
    [262, 296],
    [190, 314],
    [110, 296],
    [30, 316],
    [-30, 306],
  ])
  on.fill(lawn, dayGround.grass).fill(subtract(lawn, moved(lawn, 0, 10)), dayGround.light)
  const needles = { leaf: '#4f9678', light: '#74b592', trunk: '#a98a72' }
  fir(on, 40, 266, 0.72, needles)
  fir(on, 216, 266, 0.62, needles)
  on.fill(rectangle(102, 282, 52, 180, 12), '#86d0f6')
    .fill(rectangle(114, 286, 12, 160, 6), '#ffffff')
    .fill(rectangle(136, 286, 6, 130, 3), '#e4f6ff')
  on.fill(ellipse(130, 482, 264, 44), '#f4e0a6')
    .fill(ellipse(124, 478, 244, 36), '#54b5ec')
    .fill(ellipse(140, 470, 130, 13), '#a9e3fb')
  on.fill(unite(ellipse(106, 452, 26, 13), ellipse(146, 454, 30, 14), ellipse(128, 446, 20, 14)), '#ffffff', 0.9)
}

/** In the corners, so near that they are dark. */
function bushes(on: Layer): void {
  const left = unite(ellipse(70, 720, 130, 112), ellipse(176, 780, 96, 100))
  const right = unite(ellipse(1632, 724, 140, 118), ellipse(1504, 786, 100, 98))
  for (const bush of [left, right]) on.fill(bush, '#78c069').fill(intersect(bush, moved(bush, 4, 18)), '#4c9b50')
  for (const [x, y, petals] of [
    [44, 676, '#ffffff'],
    [132, 720, '#ffe27a'],
    [180, 790, '#ffa9c9'],
    [1560, 730, '#ffa9c9'],
    [1646, 672, '#ffffff'],
    [1640, 790, '#ffe27a'],
  ] as const)
    flower(on, x, y, 13, petals)
}

/** Before the open doors of the Institution. */
const gate: Scene = {
  name: 'story/gate',
  back: [
    [0, '#58a9f2'],
    [0.56, '#d8f0ff'],
  ],
  draw: on => {
    for (const [x, y, size] of [
      [180, 120, 1.2],
      [1240, 62, 0.7],
      [1500, 138, 1.24],
    ] as const)
      cloud(on, x, y, size, 1)
    const { house, tower, gable, clock, opening, banner } = mason(on, byDay)
    const foot = 524
    for (const x of [584, 1104]) tower(x, foot, 92, 400)
    for (const side of [-1, 1]) {
      house(844 + side * 300, foot, 330, 220)
      on.fill(rectangle(844 + side * 300 - 172, foot - 234, 344, 17, 5), byDay.trim)
      for (const x of [292, 366]) opening(844 + side * x, foot - 176, 42)
      banner(844 + side * 212, foot - 196, 46, side < 0 ? '#e5605c' : '#4a86d8')
      tower(844 + side * 470, foot, 108, 304, 2)
    }
    house(844, foot, 336, 288)
    gable(844, foot - 282, 404, 180)
    on.fill(rectangle(644, foot - 290, 400, 17, 5), byDay.trim)
    clock(844, foot - 326, 38)
    on.fill(arch(844, foot - 258, 206, 258), byDay.trim)
      .fill(arch(844, foot - 234, 164, 234), '#fff8d8')
      .fill(arch(844, foot - 186, 112, 186), '#ffeaa0')
    on.fill(polygon([762, foot - 160], [716, foot - 178], [716, foot + 4], [762, foot - 6]), byDay.door)
    on.fill(polygon([926, foot - 160], [972, foot - 178], [972, foot + 4], [926, foot - 6]), mix(byDay.door, '#3b1d6e', 0.2))
    on.fill(rectangle(0, foot - 2, WIDTH, 50), '#a9de8c').fill(rectangle(0, foot + 34, WIDTH, HEIGHT), '#8fd26e')
    on.fill(polygon([640, foot + 34], [1048, foot + 34], [1370, 860], [318, 860]), '#f2ddae')
    for (const [half, top] of [
      [228, 22],
      [200, 10],
      [172, -2],
    ] as const)
      on.fill(rectangle(844 - half, foot + top, half * 2, 15, 4), top > 0 ? '#fdeccb' : '#fff6e0').fill(
        rectangle(844 - half, foot + top + 10, half * 2, 5, 2),
        '#dcbf95',
      )
    on.fill(ellipse(844, 652, 350, 62), '#e2c58c').fill(ellipse(844, 645, 346, 58), '#fcefcd')
    for (const [x, y, size] of [
      [204, 590, 1.5],
      [64, 612, 1.9],
      [1484, 590, 1.5],
      [1624, 612, 1.9],
    ] as const)
      tree(on, x, y, size)
    for (const x of [424, 1264]) on.fill(ellipse(x, 590, 76, 30), '#6cbb5c').fill(ellipse(x - 6, 582, 56, 18), '#9bdc7c')
    for (const x of [284, 1404, 200, 1500]) tuft(on, x, x % 8 ? 700 : 770, 1.3, '#5fb04a')
  },
}

export const places: readonly Scene[] = [sky, voyage, welcome, gate]
