import type { MapAnimation, MapCells } from './mapRecords'
import start from './maps/start.json'

/** Where every hero sets out. A new game needs no more of the maps than this. */
export const startMap = { data: start.data as MapCells, animations: start.animations as MapAnimation[] }
