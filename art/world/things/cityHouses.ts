/*
 * Builds SVG markup for three houses and registers them beside two larger footprints that carry a
 * pattern alone. A palette record goes into one builder, which stacks shadow, walls, windows, door
 * and roof in paint order, so a later piece hides the edges of an earlier one. Coordinates assume
 * a picture 320 wide with the door on its middle line, x 160. The roof is a sheet of repeated
 * tiles cut to an outline by a clip path.
 */
import { ink, mix } from '../../drawing'
import { area, bar, dot, numbers, placed } from '../paint'
import { type Things, thing } from './thing'
import { flower, GOLD, softShadow } from './tools'

// Houses of the white city, the avenue and the lake. They are built of columns that repeat, so wider ones need no new pictures.

export const white = { wall: '#f6f2fb', side: '#d6cee6', dark: '#aaa0c8', trim: '#fdfcff' } as const

type Roof = readonly [base: string, light: string, deep: string]

/**
 * The top starts at -8 and the ragged lower edge reaches height + 9, so neighbouring rows overlap.
 * A width of 33 on a step of 32 closes the sideways joints too.
 */
const straw = (height: number, tone: string, deep: string) =>
  area(`M0 -8H33V${height - 4}L27 ${height + 7}L22 ${height - 2}L15 ${height + 9}L9 ${height - 1}L4 ${height + 6}L0 ${height - 4}Z`, tone) +
  bar(7, 4, 2.5, height - 10, deep, 1, 'fill-opacity=".5"') +
  bar(20, 8, 2.5, height - 14, deep, 1, 'fill-opacity=".5"')
/**
 * Running from 1 to 31 on a step of 32 leaves slits 2 wide, where the deep tone painted beneath
 * shows as a joint.
 */
const shingle = (height: number, tone: string) =>
  area(`M1 -6H31V${height * 0.55}Q29 ${height + 3} 16 ${height + 3}T1 ${height * 0.55}Z`, tone) +
  bar(7, 3, 11, 3.5, '#ffffff', 2, 'fill-opacity=".25"')

const TOP = 68
const EAVE = 244
/** A roof of that outline. Every second column of tiles is the same. */
const covered = (id: string, outline: string, [base, light, deep]: Roof, isThatched: boolean) => {
  // The 176 units from TOP to EAVE split into 4 rows of 44 or 7 rows of about 25.1.
  const rows = isThatched ? 4 : 7
  const height = (EAVE - TOP) / rows
  let tiles = ''
  // Going from the eave upwards lets the lower edge of a row hang over the row beneath it.
  for (let row = rows - 1; row >= 0; row--)
    for (let i = -1; i < 12; i++) {
      // `i & 1` gives 1 for column -1 as well, where `%` would give -1. Row 3 in an even column
      // makes 9 % 8 = 1 and is light; nothing else in rows 0 to 6 matches.
      const tone = (row * 3 + (i & 1) * 4) % 8 === 1 ? light : base
      tiles += placed(isThatched ? straw(height, tone, deep) : shingle(height, tone), i * 32 + (row % 2) * 16, TOP + row * height)
    }
  const clip = `<clipPath id="${id}">${area(outline, '#000')}</clipPath>`
  return `${area(outline, deep)}${clip}<g clip-path="url(#${id})">${tiles}${bar(0, TOP - 4, 400, 13, light)}</g>`
}

export const archWindow = (x: number, y: number, frame: string): string =>
  placed(
    area('M-20 54V16Q-20 -3 0 -3T20 16V54Z', frame) +
      area('M-15 50V17Q-15 3 0 3T15 17V50Z', '#ffe79a') +
      area('M-15 40L15 12V24L-15 50Z', '#fff8d8') +
      bar(-1.5, 3, 3, 47, frame) +
      bar(-15, 26, 30, 3, frame),
    x,
    y,
  )

/**
 * Blooms repeat when there are fewer than four. An empty list makes the index NaN, so the fallback
 * white is used.
 */
const flowerBox = (x: number, y: number, blooms: readonly string[]) =>
  bar(x - 22, y + 4, 44, 10, '#b5714a', 4) +
  [0, 1, 2, 3].map(i => flower(x - 16 + i * 11, y - 2 - (i % 2) * 3, 4.2, blooms[i % blooms.length] ?? '#ffffff')).join('')

const archDoor = (colour: string, frame: string) =>
  placed(
    area('M-31 102V26Q-31 -4 0 -4T31 26V102Z', frame) +
      area('M-23 102V28Q-23 5 0 5T23 28V102Z', colour) +
      area('M8 7Q23 12 23 28V102H8Z', mix(colour, ink, 0.2)) +
      bar(-9, 8, 2.5, 92, mix(colour, ink, 0.3)) +
      dot(15, 58, 4.2, 4.2, GOLD) +
      bar(-36, 94, 72, 9, white.dark, 4) +
      bar(-36, 92, 72, 7, white.trim, 3),
    160,
    282,
  )

type House = {
  id: string
  roof: Roof
  isThatched?: boolean
  wall: string
  side: string
  frame: string
  door: string
  blooms: readonly string[]
  plinth: string
  /** Without them, white blocks stand at the corners. */
  beams?: string
}

/**
 * Long blocks grow inwards: on the right x drops by 6 while the width gains 6, so the outer edge
 * stays at 296.
 */
const blocks = numbers('24 1, 284 -1').flatMap(([x, side]) =>
  [0, 1, 2, 3, 4].map(i => {
    const isLong = i % 2
    return bar(side > 0 ? x : x - isLong * 6, 256 + i * 26, 12 + isLong * 6, 24, side > 0 ? white.trim : white.side, 2)
  }),
)

const columnHouse = ({ id, roof, isThatched = false, wall, side, frame, door, blooms, plinth, beams }: House) => {
  const walls =
    softShadow(160, 377, 152, 10) +
    bar(24, 200, 272, 180, wall, 3) +
    bar(282, 200, 14, 180, side) +
    bar(24, 236, 272, 17, '#4a3f78', 0, 'fill-opacity=".2"') +
    (beams ? [24, 118, 192, 284].map(x => bar(x, 226, 11, 154, beams)) : blocks).join('') +
    bar(24, 360, 272, 21, plinth) +
    [24, 56, 88, 120, 184, 216, 248, 280].map(x => bar(x, 360, 2, 21, mix(plinth, ink, 0.25))).join('') +
    bar(24, 359, 272, 4, mix(plinth, '#ffffff', 0.4))
  const windows = [96, 224].map(x => archWindow(x, 264, frame) + flowerBox(x, 333, blooms)).join('')
  const outline = isThatched
    ? 'M56 74Q160 60 264 74Q298 146 318 232Q312 252 296 250H24Q8 252 2 232Q22 146 56 74Z'
    : 'M42 68H278L317 234Q317 245 307 245H13Q3 245 3 234Z'
  // Painted before the roof and 9 lower, so what remains visible is a thin band of shade under the
  // eave.
  const shade = placed(area(outline, '#3a2f68', 'fill-opacity=".25"'), 0, 9)
  // The roof goes last to cover the wall tops. Lifting everything by 64 brings the foot of the
  // plinth from 381 to 317, inside five rows of 64.
  return placed(walls + windows + archDoor(door, frame) + shade + covered(id, outline, roof, isThatched), 0, -64)
}

const townHouse = () =>
  columnHouse({
    id: 'townRoof',
    roof: ['#4a8be4', '#6da7f0', '#2d5cb0'],
    wall: white.wall,
    side: white.side,
    frame: '#c9a25a',
    door: '#3f78d0',
    blooms: ['#ff8ab5', '#fffdf4', '#b99af5'],
    plinth: '#b9b0d2',
  })

const strawHouse = () =>
  columnHouse({
    id: 'straw',
    isThatched: true,
    roof: ['#f0c860', '#fbe08c', '#b9812f'],
    wall: '#fbeccb',
    side: '#e2c79a',
    frame: '#9a6440',
    door: '#b5653a',
    blooms: ['#ff9a3d', '#fffdf4', '#e5583f'],
    plinth: '#c9a98a',
    beams: '#a8744c',
  })

const lakeHouse = () =>
  columnHouse({
    id: 'lakeRoof',
    roof: ['#8f7be0', '#aa9af0', '#5f4bb0'],
    wall: '#e6f3f4',
    side: '#bcd6dc',
    frame: '#8a6a58',
    door: '#e0789f',
    blooms: ['#fffdf4', '#ff9cc4'],
    plinth: '#a07a5c',
    beams: '#9a7458',
  })

export const cityHouses: Things = {
  townHouse: thing('AAAAA|SSSSS|SSSSS|SSSSS|SSoSS', townHouse),
  wideHouse: thing('AAAAAAA|SSSSSSS|SSSSSSS|SSSSSSS|SSSSSSS|SSSoSSS'),
  cityHall: thing('AAAAAAAAA|SSSSSSSSS|SSSSSSSSS|SSSSSSSSS|SSSSSSSSS|SSSSoSSSS'),
  strawHouse: thing('AAAAA|SSSSS|SSSSS|SSSSS|SSoSS', strawHouse),
  lakeHouse: thing('AAAAA|SSSSS|SSSSS|SSSSS|SSpSS', lakeHouse),
}
