import type { MapAnimation, MapCells } from '../rules/records'

/** Where every hero sets out. The cells come with the maps. */
export const startMap: { data: MapCells; animations: MapAnimation[] } = {
  data: {},
  animations: [
    { which: 'waterfall', x: 21, y: 17, level: 2 },
    { which: 'bald', x: 19, y: 10, position: 'down', level: 1 },
    { which: 'lyss', x: 6, y: 0, position: 'down', level: 1 },
  ],
}
