import { curve, ellipse, intersect, type Layer, mix, moved, polygon, rectangle, subtract } from '../drawing'
import { arch, beam, bush, cloud, fir, flower, HEIGHT, land, pebble, type Scene, tree, tuft, WIDTH } from './tools'

const middle = WIDTH / 2
/** Blue and cream make a grey green where they meet: a bright haze lies between them. */
const day = [
  [0, '#5fbdf8'],
  [0.26, '#a6def9'],
  [0.4, '#fff3d9'],
  [0.62, '#ffe3b4'],
] as const

/** The towers of the Institution, far away. */
function towers(on: Layer): void {
  for (const [x, y, width, height] of [
    [1085, 412, 34, 190],
    [1140, 412, 50, 240],
    [1200, 412, 34, 180],
  ] as const) {
    on.fill(rectangle(x - width / 2, y - height + 20, width, height, 4), '#c8dfe8')
    on.fill(polygon([x - width * 0.72, y - height + 22], [x, y - height - width], [x + width * 0.72, y - height + 22]), '#9fbfe0')
    on.fill(ellipse(x, y - height * 0.55, width * 0.14, width * 0.2), '#a9c8d8')
  }
}

/** The home of the game: a clearing before far hills, with a path on which the player's beast stands. */
const mainmenu: Scene = {
  name: 'mainmenu',
  back: day,
  draw: on => {
    for (const [x, y, size] of [
      [300, 142, 1.2],
      [1330, 122, 1.3],
      [800, 92, 0.8],
    ] as const)
      cloud(on, x, y, size)
    land(
      on,
      [
        [160, 362],
        [420, 282],
        [700, 352],
        [960, 292],
        [1240, 332],
        [1500, 262],
      ],
      '#b5d8e4',
    )
    towers(on)
    land(
      on,
      [
        [200, 432],
        [520, 384],
        [860, 412],
        [1200, 370],
        [1540, 422],
      ],
      '#a8d98a',
    )
    land(
      on,
      [
        [240, 472],
        [600, 452],
        [1000, 464],
        [1400, 442],
      ],
      '#8fd06c',
    )
    for (const [x, y, size] of [
      [90, 484, 1],
      [230, 472, 0.8],
      [1460, 460, 0.85],
      [1600, 478, 1.05],
    ] as const)
      tree(on, x, y, size)
    on.fill(
      curve([
        [790, 456],
        [905, 456],
        [1010, 552],
        [1290, 880, 1],
        [400, 880, 1],
        [690, 552],
      ]),
      '#f1dfa6',
    )
    on.fill(ellipse(middle, 672, 330, 62), '#f7e8b8')
    for (const [x, y, size] of [
      [528, 560, 1],
      [1182, 556, 1.1],
    ] as const)
      bush(on, x, y, size)
    for (const [x, y] of [
      [120, 632],
      [330, 732],
      [1390, 722],
      [1570, 622],
      [470, 592],
      [1240, 592],
    ] as const)
      tuft(on, x, y, 1.1, '#6fbb52')
    for (const [x, y, petals] of [
      [180, 690, '#ffffff'],
      [260, 610, '#ffb9d2'],
      [1480, 680, '#ffffff'],
      [1330, 640, '#ffb9d2'],
    ] as const)
      flower(on, x, y, 6, petals)
  },
}

function trunks(on: Layer): void {
  for (let i = 0; i < 15; i++) on.fill(rectangle(40 + i * 118 + (i % 3) * 22, -20, 26 + (i % 4) * 7, 420, 6), i % 2 ? '#a9d3a4' : '#b6dcae')
  on.fill(
    curve([
      [-40, -40, 1],
      [WIDTH + 40, -40, 1],
      [WIDTH + 40, 128],
      [1480, 162],
      [1300, 116],
      [1090, 150],
      [880, 102],
      [660, 144],
      [450, 108],
      [230, 166],
      [-40, 124],
    ]),
    '#8cc98c',
  )
  for (const [x, width] of [
    [420, 90],
    [760, 120],
    [1120, 80],
  ] as const)
    on.fill(beam(x, width, 352, 130), '#fffbd6', 0.28)
}

const forest: Scene = {
  name: 'forest',
  back: [
    [0, '#a5dcc8'],
    [0.6, '#eaf6c8'],
  ],
  draw: on => {
    trunks(on)
    land(
      on,
      [
        [200, 306],
        [560, 288],
        [900, 302],
        [1300, 284],
        [1560, 306],
      ],
      '#8fcf7c',
    )
    land(
      on,
      [
        [260, 334],
        [700, 322],
        [1100, 332],
        [1480, 320],
      ],
      '#9bd67f',
    )
    on.fill(ellipse(middle, 428, 780, 84), '#cfe39a').fill(ellipse(middle, 428, 650, 62), '#dcebab')
    for (const [x, y] of [
      [70, 362],
      [610, 350],
      [1090, 354],
      [1620, 364],
      [200, 600],
      [1490, 620],
      [820, 700],
    ] as const)
      tuft(on, x, y, 1.1, '#7fc468')
    for (const [x, y, size] of [
      [560, 476, 12],
      [1130, 472, 14],
      [360, 690, 16],
      [1250, 740, 13],
    ] as const)
      pebble(on, x, y, size, '#c9c8b4', '#dddcc8')
  },
}

const meadow: Scene = {
  name: 'meadow',
  back: day,
  draw: on => {
    for (const [x, y, size] of [
      [240, 122, 1.2],
      [960, 98, 1],
      [1480, 146, 1.2],
    ] as const)
      cloud(on, x, y, size)
    land(
      on,
      [
        [200, 262],
        [560, 206],
        [900, 256],
        [1300, 196],
        [1600, 246],
      ],
      '#b9dfd8',
    )
    land(
      on,
      [
        [240, 306],
        [700, 274],
        [1200, 304],
        [1560, 276],
      ],
      '#a6dc8c',
    )
    for (const [x, y, size] of [
      [330, 306, 0.42],
      [392, 300, 0.52],
      [1290, 306, 0.5],
      [1350, 300, 0.4],
    ] as const)
      tree(on, x, y, size)
    land(
      on,
      [
        [300, 346],
        [900, 326],
        [1400, 344],
      ],
      '#97d678',
    )
    on.fill(ellipse(middle, 436, 790, 88), '#b5e08c').fill(ellipse(middle, 436, 650, 64), '#c3e79b')
    for (const [x, y] of [
      [120, 502],
      [430, 592],
      [1290, 552],
      [1580, 482],
      [760, 660],
    ] as const)
      tuft(on, x, y, 1.2, '#74c058')
    for (const [x, y, petals] of [
      [90, 386, '#ffffff'],
      [180, 400, '#ffd0e0'],
      [1560, 392, '#ffffff'],
      [1480, 380, '#ffe9a8'],
      [300, 640, '#ffffff'],
      [1380, 660, '#ffd0e0'],
      [980, 720, '#ffe9a8'],
      [560, 730, '#ffffff'],
    ] as const)
      flower(on, x, y, 7, petals)
  },
}

const stone = { wall: '#e8c695', light: '#f7e0b6', edge: '#c99f72', arch: '#b98a63', archShade: '#9a6d54' }

/** The curved wall of the arena with its arcades and banners. */
function stands(on: Layer): void {
  const top = (x: number) => 166 - 64 * ((x - middle) / middle) ** 2
  const columns = Array.from({ length: 41 }, (_, i) => (i / 40) * WIDTH)
  const strip = (from: number, to: number, colour: string) =>
    on.fill(
      polygon(...columns.map(x => [x, top(x) + from] as const), ...[...columns].reverse().map(x => [x, top(x) + to] as const)),
      colour,
    )
  strip(0, 300, stone.wall)
  strip(-14, 8, stone.light)
  strip(8, 16, stone.edge)
  strip(108, 124, stone.light)
  strip(124, 132, stone.edge)
  const banners = ['#ec6f67', '#6aa8ea', '#a684f0', '#68c08c']
  for (let i = 0; i < 19; i++) {
    const x = 34 + i * 90
    const opening = arch(x, top(x) + 28, 42, 72)
    on.fill(opening, stone.arch).fill(subtract(opening, moved(opening, -8, -3)), stone.archShade)
    const banner = i % 5 === 2 ? banners[(i - 2) / 5] : undefined
    if (!banner) continue
    const cloth = polygon([x - 19, top(x) + 14], [x + 19, top(x) + 14], [x + 19, top(x) + 104], [x, top(x) + 88], [x - 19, top(x) + 104])
    on.fill(cloth, banner)
      .fill(subtract(cloth, moved(cloth, -9, 0)), mix(banner, '#3b1d6e', 0.25))
      .fill(ellipse(x, top(x) + 48, 9), '#ffe9b0')
  }
  for (let i = 0; i < 30; i++) on.fill(rectangle(20 + i * 57 + (i % 2) * 9, top(20 + i * 57) + 146 + (i % 3) * 16, 36, 5, 2), '#d6ae7c')
}

function sand(on: Layer): void {
  const edge = (x: number) => 322 + 56 * ((x - middle) / middle) ** 2
  const columns = Array.from({ length: 41 }, (_, i) => (i / 40) * WIDTH)
  const below = (drop: number) => polygon(...columns.map(x => [x, edge(x) + drop] as const), [WIDTH, HEIGHT], [0, HEIGHT])
  on.fill(below(0), '#c9965f').fill(below(12), '#efcb8b')
}

const arena: Scene = {
  name: 'arena',
  back: day,
  draw: on => {
    for (const [x, y, size] of [
      [230, 66, 0.9],
      [760, 60, 0.7],
      [1340, 70, 1],
    ] as const)
      cloud(on, x, y, size)
    stands(on)
    sand(on)
    on.fill(ellipse(middle, 520, 720, 150), '#f6daa2').fill(
      subtract(ellipse(middle, 520, 690, 138), ellipse(middle, 520, 672, 130)),
      '#fff0c9',
    )
    for (const [x, y, size] of [
      [150, 560, 14],
      [290, 760, 18],
      [1440, 590, 13],
      [1540, 740, 20],
      [840, 790, 12],
    ] as const)
      pebble(on, x, y, size, '#cfae8a', '#e9d2b0')
  },
}

const skins = ['#f3cfae', '#d9a47c', '#a97a5e', '#f7dcc4']
const hairs = ['#8a6a56', '#5f5470', '#e2b87a', '#b98a63', '#77637e']
const clothes = ['#9fc9b8', '#c3b3e8', '#f0c79a', '#a9c4ea', '#eab3b0', '#b9d9a8']
const pennants = ['#e4605c', '#5a9be0', '#9a76e6', '#55b57c', '#f0b440']
const RAIL = 186

/** The same arena seen from the track: full rows of people over the rail, and the sand that the lanes lie on. */
const race: Scene = {
  name: 'arena-race',
  back: day,
  draw: on => {
    on.fill(rectangle(0, 0, WIDTH, RAIL), '#f2dcb8')
    for (let row = 0; row < 7; row++) {
      for (let seat = 0; seat < 44; seat++) {
        const [x, y] = [(seat + (row % 2) / 2) * 39 + 4, 2 + row * 25]
        const draw = (colours: readonly string[], step: number) => colours[(seat * step + row * 3) % colours.length] ?? ''
        on.fill(ellipse(x, y + 20, 18, 15), pale(draw(clothes, 5)))
        const head = ellipse(x, y, 11, 12)
        on.fill(ellipse(x, y - 3, 13, 13), pale(draw(hairs, 3))).fill(head, pale(draw(skins, 7)))
        on.fill(intersect(head, rectangle(x - 12, y - 14, 24, 8)), pale(draw(hairs, 3)))
      }
    }
    on.fill(rectangle(0, RAIL - 30, WIDTH, 32), '#e2c296').fill(rectangle(0, RAIL - 33, WIDTH, 5), '#c99f72')
    for (let flag = 0; flag < 43; flag++) {
      const x = flag * 40 + 4
      on.fill(polygon([x, RAIL - 28], [x + 26, RAIL - 28], [x + 13, RAIL - 6]), pennants[flag % pennants.length] ?? '')
    }
    on.fill(rectangle(0, RAIL, WIDTH, HEIGHT - RAIL), '#efcb8b').fill(rectangle(0, RAIL - 4, WIDTH, 5), '#c9965f')
  },
}
/** The people are far away and no beast stands before them. */
const pale = (colour: string) => mix(colour, '#ffffff', 0.3)

const rock = { far: '#b4b3dc', near: '#9c98cc', dark: '#857fb8', floor: '#c9c4e4', light: '#d9d5ee' }

function crystal(on: Layer, x: number, y: number, size: number, colour: string): void {
  for (const [dx, lean, height] of [
    [-16, -16, 56],
    [18, 18, 50],
    [0, 0, 92],
  ] as const) {
    const [foot, tip] = [x + dx * size, x + (dx + lean) * size]
    const shape = polygon(
      [foot - 13 * size, y],
      [tip - 13 * size, y - (height - 18) * size],
      [tip, y - height * size],
      [tip + 13 * size, y - (height - 18) * size],
      [foot + 13 * size, y],
    )
    on.fill(shape, colour).fill(
      polygon([tip - 13 * size, y - (height - 18) * size], [tip, y - height * size], [foot + 2 * size, y], [foot - 13 * size, y]),
      mix(colour, '#ffffff', 0.45),
    )
  }
}

const cave: Scene = {
  name: 'cave',
  back: [
    [0, '#c8d3f2'],
    [0.6, '#fff1d8'],
  ],
  draw: on => {
    land(
      on,
      [
        [500, 250],
        [760, 226],
        [middle, 236],
        [1100, 224],
        [1250, 254],
      ],
      '#bfe0cc',
    )
    // The mouth of the cave frames the light.
    const walls = subtract(
      rectangle(-20, -20, WIDTH + 40, 420),
      curve([
        [420, 420, 1],
        [430, 250],
        [520, 130],
        [700, 92],
        [900, 74],
        [1080, 106],
        [1220, 160],
        [1280, 280],
        [1270, 420, 1],
      ]),
    )
    on.fill(walls, rock.far)
    on.fill(
      subtract(
        rectangle(-20, -20, WIDTH + 40, 440),
        curve([
          [250, 440, 1],
          [280, 230],
          [400, 90],
          [640, 40],
          [900, 26],
          [1160, 52],
          [1340, 130],
          [1440, 270],
          [1450, 440, 1],
        ]),
      ),
      rock.near,
    )
    for (const [x, length, half] of [
      [120, 150, 40],
      [330, 96, 28],
      [560, 66, 20],
      [1130, 70, 20],
      [1350, 108, 30],
      [1560, 160, 44],
    ] as const)
      on.fill(
        curve([
          [x - half, -20, 1],
          [x + half, -20, 1],
          [x + half * 0.4, length * 0.5],
          [x, length, 1],
          [x - half * 0.4, length * 0.5],
        ]),
        rock.dark,
      )
    land(
      on,
      [
        [200, 330],
        [600, 314],
        [1000, 320],
        [1480, 332],
      ],
      '#b7b1da',
    )
    land(
      on,
      [
        [260, 352],
        [800, 340],
        [1400, 354],
      ],
      rock.floor,
    )
    on.fill(ellipse(middle, 436, 760, 84), rock.light).fill(ellipse(middle, 436, 620, 60), '#e6e2f4')
    crystal(on, 110, 366, 1.15, '#8fd3f0')
    crystal(on, 1590, 370, 1.2, '#e6a8e0')
    crystal(on, 300, 344, 0.6, '#e6a8e0')
    crystal(on, 1400, 346, 0.6, '#8fd3f0')
    for (const [x, y, size] of [
      [520, 560, 14],
      [1180, 600, 16],
      [300, 720, 18],
      [1440, 740, 15],
      [860, 700, 11],
    ] as const)
      pebble(on, x, y, size, '#b1abd4', '#c6c1e0')
  },
}

/** The same wood from nearer, where wild beasts are met. */
const undergrowth: Scene = {
  name: 'forest-cropped',
  back: forest.back,
  draw: on => {
    trunks(on)
    const firs = { leaf: '#7fc08c', light: '#93cf9b', trunk: '#a98a62' }
    for (const [x, y, size] of [
      [120, 400, 1.5],
      [330, 384, 1.1],
      [1380, 384, 1.15],
      [1590, 402, 1.6],
    ] as const)
      fir(on, x, y, size, firs)
    land(
      on,
      [
        [200, 386],
        [700, 366],
        [1200, 380],
        [1560, 368],
      ],
      '#8fcf7c',
    )
    land(
      on,
      [
        [260, 430],
        [800, 410],
        [1400, 428],
      ],
      '#9bd67f',
    )
    on.fill(ellipse(middle, 600, 700, 120), '#cfe39a').fill(ellipse(middle, 600, 560, 88), '#dcebab')
    for (const [x, y] of [
      [90, 520],
      [430, 470],
      [1250, 470],
      [1600, 540],
      [300, 760],
      [1420, 770],
    ] as const)
      tuft(on, x, y, 1.4, '#7fc468')
    for (const [x, y] of [
      [240, 560],
      [1470, 600],
      [1330, 500],
    ] as const)
      flower(on, x, y, 9, '#ffffff')
  },
}

export const outdoors: readonly Scene[] = [mainmenu, forest, undergrowth, meadow, cave, arena, race]
