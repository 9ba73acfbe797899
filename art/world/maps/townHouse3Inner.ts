import { cottage } from './floors'

/** The neighbours: the same house once more. */
export const townHouse3Inner = cottage({ name: 'townHouse3Inner', title: 'Floating City', out: ['town', '26,26'], item: 'potnI' })
