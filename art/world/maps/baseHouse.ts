import { house, joined, livingRoom, put } from './floors'

/** The empty room: the beginning of every new indoor map. */
export const baseHouse = house({
  name: 'baseHouse',
  plan: livingRoom,
  cells: joined(
    put('assets', 1, 9, 'in221'),
    put('assetsAbove', 1, 9, 'in235S'),
    put('assets', 5, 13, 'in217 in218'),
    put('assetsAbove', 5, 13, '- in041S'),
  ),
})
