import { reward } from '../compile/cells'
import { house, joined, livingRoom, put } from './floors'

/** The red cabin above the lake: books, a lute, supper on the counter. */
export const house1 = house({
  name: 'house1',
  plan: livingRoom,
  title: 'Cabin',
  out: ['third', '4,23'],
  cells: joined(
    put('assets', 1, 9, 'in221'),
    put('assetsAbove', 1, 9, 'in235S'),
    put('assetsAbove', 1, 17, 'in041S'),
    put('assetsAbove', 7, 18, 'foodI'),
  ), // a lute on the cupboard, a portrait on the wall
  data: reward(7, 18, 'food1'),
})
