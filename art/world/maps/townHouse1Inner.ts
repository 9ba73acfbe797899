import { cottage } from './floors'

/** A family in the white city. */
export const townHouse1Inner = cottage({ name: 'townHouse1Inner', title: 'Floating City', out: ['town', '10,3'], item: 'potnI' })
