import { contactSheet, type Picture, type Sheet } from '../drawing'
// Its import draws the cells of which some houses are built.
import '../world/tiles'
import { COUNT, drawPlace, HEIGHT as PLACE_HEIGHT, WIDTH as PLACE_WIDTH } from './places'
import { drawSchoolMap, HEIGHT as SCHOOL_HEIGHT, WIDTH as SCHOOL_WIDTH } from './schoolMap'
import { drawTrapMap, HEIGHT as TRAP_HEIGHT, WIDTH as TRAP_WIDTH } from './trapMap'

/** Dots for each unit of a map: it lies across the whole screen. */
const DENSITY = 2

const map = (name: string, width: number, height: number, draw: () => string): Picture => ({
  name,
  width: width * DENSITY,
  height: height * DENSITY,
  colours: 256,
  draw,
})
const maps = [map('mapDark', SCHOOL_WIDTH, SCHOOL_HEIGHT, drawSchoolMap), map('mapDarkTrap', TRAP_WIDTH, TRAP_HEIGHT, drawTrapMap)]

const places = Array.from(
  { length: COUNT },
  (_, place): Picture => ({ name: `ui/institution/${place}`, width: PLACE_WIDTH, height: PLACE_HEIGHT, draw: () => drawPlace(place) }),
)

export const pictures: Picture[] = [...maps, ...places]

export const sheets: Sheet[] = [
  contactSheet({ name: 'maps', pictures: maps, columns: 2, cell: 1200 }),
  contactSheet({ name: 'institution', pictures: places, columns: 5, cell: 260 }),
]
