import { svg } from '../drawing'
import { colours } from '../world/ground/colours'
import { area, CELL, dot, placed, tinted } from '../world/paint'
import { wholeThing } from './standing'

const lands = {
  meadow: { sky: '#bfe9ff', hills: '#a6dc84', ground: colours.grass },
  wood: { sky: '#bfe3e0', hills: '#5fae62', ground: '#68bb4e' },
  beach: { sky: '#bfe9ff', hills: colours.water, ground: colours.path },
  snow: { sky: '#cfe4fb', hills: '#b4cbe9', ground: '#f1f7ff' },
  ember: { sky: '#8f6f92', hills: '#5d4a66', ground: '#75617c' },
  city: { sky: '#cdeaff', hills: '#d9d2ea', ground: '#ebe7f2' },
  road: { sky: '#ffe3c2', hills: '#f0b48a', ground: '#e9dff0' },
}

/** What stands there in the world: its parts with their left and upper ends, and how large they are together, in cells. */
type Place = readonly [land: keyof typeof lands, width: number, height: number, parts: string]

/** The school of each grade, then what stands along Brightway Road. */
const places: readonly Place[] = [
  ['meadow', 7, 7.2, 'cabin 0 2.2, belfry 1 0'],
  ['meadow', 7, 7, 'villageSchool 0 0'],
  ['wood', 7, 8, 'treeSchool 0 0'],
  ['beach', 5, 5, 'beachTent 0 0'],
  ['meadow', 7, 7, 'barnSchool 0 0'],
  ['snow', 7, 8, 'lodge 0 0'],
  ['wood', 5, 6, 'nestHouse 0 0'],
  ['ember', 5, 5, 'emberTent 0 0'],
  ['city', 9, 9, 'tower 3 0, cityHall 0 3, dormer .5 3.2, dormer 6.5 3.2'],
  ['road', 4, 3, 'stoneGate 0 0'],
  ['road', 2, 3, 'lion 0 0'],
  ['road', 3, 4, 'column 0 0, brokenColumn 1 2, column 2 0'],
  ['road', 5, 4, 'kingsTent 0 0'],
  ['road', 3, 4, 'king 0 0'],
  ['road', 5, 5, 'arch 0 0'],
]
export const COUNT = places.length

/** With the middle of its foot at a point. */
function building([, width, height, parts]: Place, x: number, y: number, size: number): string {
  const whole = tinted(parts).map(([name, left, top]) => placed(wholeThing(name), left * CELL, top * CELL))
  return placed(whole.join(''), x - (width * CELL * size) / 2, y - height * CELL * size, size)
}
export const standingBuilding = (place: number, x: number, y: number, size: number): string => building(places[place] as Place, x, y, size)

/** A disc at the foot of the picture, above which the roof rises. */
export const [WIDTH, HEIGHT] = [260, 330]
const RADIUS = WIDTH / 2
const MIDDLE = HEIGHT - RADIUS
const FLOOR = 278

/** A place as it stands in its ring on the school's map. */
export function drawPlace(index: number): string {
  const place = places[index] as Place
  const [name, width, height] = place
  const { sky, hills, ground } = lands[name]
  const room = name === 'road' ? { width: 212, height: FLOOR - 50 } : { width: 236, height: FLOOR - 4 }
  const size = Math.min(room.width / (width * CELL), room.height / (height * CELL))
  const disc = `<clipPath id="disc"><circle cx="${RADIUS}" cy="${MIDDLE}" r="${RADIUS}"/></clipPath>`
  const open = `<clipPath id="open"><path d="M0 0H${WIDTH}V${MIDDLE}A${RADIUS} ${RADIUS} 0 0 1 0 ${MIDDLE}Z"/></clipPath>`
  const view =
    area(`M0 0H${WIDTH}V${HEIGHT}H0Z`, sky) +
    dot(60, MIDDLE - 46, 34, 10, '#ffffff', 0.7) +
    dot(206, MIDDLE - 74, 26, 8, '#ffffff', 0.6) +
    dot(40, MIDDLE + 46, 110, 60, hills) +
    dot(220, MIDDLE + 50, 110, 50, hills) +
    dot(RADIUS, HEIGHT - 8, 190, 82, ground)
  const standing = building(place, RADIUS, FLOOR, size)
  return svg(WIDTH, HEIGHT, `${disc}${open}<g clip-path="url(#disc)">${view}</g><g clip-path="url(#open)">${standing}</g>`)
}
