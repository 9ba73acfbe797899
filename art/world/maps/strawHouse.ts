import { reward } from '../compile/cells'
import { cottage } from './floors'

/** The straw house on the King's Path: a table laid for three. */
export const strawHouse = cottage({ name: 'strawHouse', out: ['kingsPathLeft', '26,12'], item: 'potnI', data: reward(6, 15, 'potions2') })
