import { reward } from '../compile/cells'
import { cottage } from './floors'

/** The house on stilts. */
export const lakeHouse = cottage({ name: 'lakeHouse', out: ['lake', '16,22'], item: 'coinI', data: reward(6, 15, 'coins20') })
