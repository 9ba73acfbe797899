import { house, joined, put, small } from './floors'

/** A study in the white city. */
export const townHouse2Inner = house({
  name: 'townHouse2Inner',
  out: ['town', '18,9'],
  plan: small({
    2: '         b    U',
    3: '               H',
    5: '         P',
    7: '           s  s',
    8: '            T',
    9: '         P s',
  }),
  cells: joined(
    put('assets', 1, 14, 'in221'),
    put('assetsAbove', 1, 14, 'in235S'),
    put('assets', 6, 12, 'in217 in218'),
    put('assetsAbove', 6, 12, '- in041S'),
  ),
})
