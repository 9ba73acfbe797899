import type { Direction, MapRecord } from '../../../src/rules/island/mapRecords'
import { cell, figure, reward, way } from '../compile/cells'
import type { LayerName, MapText } from '../compile/grid'

// Floor plans that several rooms share. A room's own file names the plan and says who lives there.

type Cells = NonNullable<MapText['cells']>

/** Puts codes side by side, "-" for nothing. */
export const put = (layer: LayerName, row: number, column: number, codes: string): Cells =>
  Object.fromEntries(codes.split(' ').map((code, i) => [`${row},${column + i}`, { [layer]: code === '-' ? null : code }]))

/** Joins changes of single cells. Later ones win, layer by layer. */
export function joined(...lists: (Cells | undefined)[]): Cells {
  const all: Record<string, Cells[string]> = {}
  for (const list of lists) for (const [key, change] of Object.entries(list ?? {})) all[key] = { ...all[key], ...change }
  return all
}

type Out = readonly [map: string, which: string]
type Data = Partial<MapRecord['data']>
type Room = { name: string; title?: string; cells?: Cells; data?: Data }

/** The three teachers of a grade: their cells, where their figures stand and look, and who they are. */
function teachers(
  grade: string,
  places: readonly (readonly [row: number, column: number])[],
  figures: readonly (readonly [row: number, column: number, position: Direction])[],
  who: readonly string[],
) {
  const numbers = ['One', 'Two', 'Three']
  const cells = places.map(([row, column], i) =>
    cell(row, column, { trigger: 'institution', lineup: `${grade}${numbers[i]}`, times: '100' }),
  )
  return {
    data: Object.assign({}, ...cells) as Data,
    animations: figures.map(([row, column, position], i) => figure(row, column, who[i] ?? '', position)).reverse(),
  }
}

// ---- halls

const HALL = `
   012345678901234567890123456789  012345678901234567890123456789
 0 ############!###!############  |
 1 ############!###!############  |   B                   W
 2 ##.....##...........##.....##  |    C c  F         U  U
 3 !!.....##...........##.....!!  |                        H
 4 ##.....##...........##.....##  |         s  s
 5 ####.####...........####.####  |         sT s   s  s
 6 ####.####...........####.####  |             R  sT s
 7 ##.........................##  |  P                       P
 8 ##.........................##  |        +++++   +++++
 9 ##.......ooooooooooo.......##  |        +    (=)    +
10 ##.......ooooooooooo.......##  |        + p l   l p +
11 !!.......ooooooooooo.......!!  |   R    +           +  R
12 ##.......ooooooooooo.......##  |        +           +
13 ##.......ooooouooooo.......##  |        +           +
14 ########!#####d#####!########  |
15 ########!#####d#####!########  |              x`

/** The wall of the right corner hides the hero, so it lies above him. */
const rightCorner = joined(
  put('tiles', 0, 22, 'S in021S S S S S S'),
  put('tiles', 1, 27, 'S S'),
  put('assetsAbove', 0, 22, 'in021S in220S in021S in021S in021S in022S in023S'),
  put('assetsAbove', 1, 27, 'in038S in039S'),
)
const hallCells = joined(
  rightCorner,
  put('tiles', 14, 5, 'in060S'),
  put('tiles', 14, 23, 'in060S'),
  put('tiles', 15, 5, 'in076S'),
  put('tiles', 15, 23, 'in076S'),
  // A lute, a portrait and a lamp on the furniture
  put('assets', 1, 19, 'in221'),
  put('assetsAbove', 1, 19, 'in235S'),
  put('assets', 3, 10, 'in217 in218'),
  put('assetsAbove', 3, 10, '- in041S'),
  put('assetsAbove', 5, 17, 'in244S'),
  // Rails in front of the stage, books, lintels
  put('assets', 8, 9, '- - - -'),
  put('assetsAbove', 8, 9, 'in145S in145S in145S in145S'),
  put('assetsAbove', 11, 10, 'in228S'),
  put('assetsAbove', 5, 4, 'in106'),
  put('assetsAbove', 5, 24, 'in106'),
  ...[
    [3, 6],
    [11, 12],
    [11, 16],
    [11, 19],
  ].map(([row = 0, column = 0]) => put('assets', row, column, 'clearS')),
  put('assetsAbove', 11, 18, 'clearS'),
  put('assetsAbove', 12, 10, 'clearS'),
)

type Hall = Room & { grade: string; level: number; looking?: Direction; out: Out; who: readonly string[] }

/** Where the three teachers of a grade stand on the aisle. */
export function hall({ name, grade, level, title = '', looking = 'up', out, who, cells, data }: Hall): MapText {
  const places = [
    [12, 14],
    [7, 14],
    [3, 14],
  ] as const
  const figures = [
    [11, 15, 'left'],
    [6, 12, 'right'],
    [1, 14, 'down'],
  ] as const
  const met = teachers(grade, places, figures, who)
  return {
    name,
    land: 'room',
    plan: HALL,
    look: grade,
    cells: joined(hallCells, cells),
    data: { areaName: title, institutionLevel: level, entrance: way(14, 14, looking, ...out), ...met.data, ...data },
    animations: met.animations,
  }
}

const armour = (row: number, column: number, arm: string) =>
  joined(
    put('assetsAbove', row - 1, column, 'in2047'),
    put('assets', row, column, 'in2063S'),
    put('assetsAbove', row, column, arm),
    put('assets', row + 1, column, 'in2079S'),
  )
/** Two of the halls are roomier: no table in the upper left corner, a pile of wood, two suits of armour. */
export const roomy = joined(
  put('assets', 3, 10, '- -'),
  put('assetsAbove', 3, 11, '-'),
  put('assets', 4, 9, '- - - -'),
  put('assets', 5, 9, '- - - -'),
  put('assets', 2, 11, 'in251S'),
  armour(8, 26, 'in2075S'),
  armour(12, 2, 'in204S'),
)

// ---- tents: sand, a patch of grass, darkness around them that one can walk on

const header = '   012345678901234567890123456789  012345678901234567890123456789'
const row = (y: number, ground: string, things = '') => `${String(y).padStart(2)} ${`       ${ground}`.padEnd(30)} |${things}`

const TENT = [
  header,
  ...Array.from({ length: 16 }, (_, y) => row(y, y > 11 ? '' : y < 2 || y === 11 ? '-'.repeat(15) : `--${'"'.repeat(11)}--`)),
].join('\n')

const tentCells = joined(
  put('tiles', 8, 16, 'ptlE gb-E ptrE'),
  put('tiles', 9, 16, 'grsE g--E gl-E'),
  put('tiles', 10, 16, 'pblE gt-E pbrE'),
  put('tiles', 3, 6, 'null'),
  put('assets', 3, 6, 'clearS'),
  // Mat, drawers, stove
  put('assets', 10, 14, 'ue3E'),
  put('assets', 8, 9, 'ex103S'),
  put('assets', 9, 9, 'ex119S'),
  put('assetsAbove', 1, 9, 'ex006'),
  put('assets', 2, 9, 'ex022S'),
  // A table with stools
  put('assets', 3, 10, 'in217 in218'),
  put('assets', 4, 9, 'in252S in233S in234S in252S'),
  put('assets', 5, 9, 'in252S in249S in250S in252S'),
  // A plant, a teapot on a cupboard
  put('assetsAbove', 3, 19, 'in203'),
  put('assets', 4, 19, 'in219S'),
  put('assets', 5, 19, 'in221'),
  put('assetsAbove', 5, 19, 'in184S'),
  put('assets', 6, 19, 'in237S'),
)

type Tent = Room & {
  look: string
  out: Out
  prize: readonly [which: string, item: string]
  school?: { grade: string; level: number; who: readonly string[] }
}

export function tent({ name, look, title = '', out, prize: [which, item], school, cells }: Tent): MapText {
  const places = [
    [10, 17],
    [7, 10],
    [3, 14],
  ] as const
  const figures = [
    [9, 18, 'left'],
    [6, 9, 'right'],
    [1, 14, 'down'],
  ] as const
  const met = school && teachers(school.grade, places, figures, school.who)
  return {
    name,
    land: 'room',
    plan: TENT,
    look,
    cells: joined(tentCells, put('assetsAbove', 8, 9, item), cells),
    data: {
      areaName: title,
      ...(school && { institutionLevel: school.level }),
      entrance: way(10, 14, 'up', ...out),
      ...met?.data,
      ...reward(8, 9, which),
    },
    animations: met?.animations ?? [],
  }
}

// ---- small houses: one floor plan; what stands in it tells who lives there

const smallHouse = [
  '#####!#########',
  '#####!#########',
  '##...........##',
  '##...........##',
  '##...........!!',
  '##...........##',
  '##...........##',
  '##...........##',
  '!!...........##',
  '##...........##',
  '#######d#######',
  '#######d#######',
  '',
  '',
  '',
  '',
]
/** The things of a small house, by row. */
export const small = (things: Readonly<Record<number, string>>): string =>
  [header, ...smallHouse.map((ground, y) => row(y, ground, things[y]))].join('\n')

const kitchen = joined(
  put('assets', 5, 18, 'in158 in157'),
  put('assetsAbove', 5, 19, 'in184S'),
  put('assets', 6, 18, 'in174S in173S'),
  put('assets', 7, 18, 'in188S'),
  put('assets', 8, 18, 'in187S'),
  put('tiles', 6, 7, 'in064S in065S'),
  put('tiles', 6, 20, 'in070S in071S'),
  put('assets', 3, 6, 'clearS'),
)

type House = Room & { plan: string; out?: Out }

export const house = ({ name, plan, title = '', out, cells, data }: House): MapText => ({
  name,
  land: 'room',
  plan,
  cells: joined(kitchen, cells),
  data: { areaName: title, entrance: out ? way(10, 14, 'up', ...out) : way(10, 14, 'up'), ...data },
  animations: [],
})

export const livingRoom = small({
  2: '         U    b',
  3: '          H        P',
  6: '            s  s',
  7: '             T',
  8: '             s',
  9: '         P',
})

const COTTAGE = small({
  2: '         U    b  D',
  3: '          H',
  5: '              s',
  6: '         n  s',
  7: '             L',
  8: '              s',
})

/** A table laid for three, with something on it. */
export const cottage = ({ item, ...room }: Omit<House, 'plan'> & { item: string }): MapText =>
  house({
    ...room,
    plan: COTTAGE,
    cells: joined(
      put('assetsAbove', 6, 15, item),
      put('tiles', 3, 6, 'null'),
      put('tiles', 11, 14, 'in154S'),
      put('assetsAbove', 11, 14, 'in154'),
    ),
  })
