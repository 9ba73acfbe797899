import { way } from '../compile/cells'
import type { MapText } from '../compile/grid'
import { joined, put } from './floors'

// The family's big house in the white city: beds for all, a fire, a tiled kitchen and the cat.

const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0        #####!#########         |
 1        #####!#########         |
 2        ##...........##         |         U      r r
 3        ##...........##         |          H  F
 4        ##...........!!         |
 5        ##...........########   |                   P
 6        ##...........########   |         P
 7        ##.................##   |            s   s
 8        !!.................##   |             L
 9        ##.................##   |             s s       k
10        ##.................##   |                  a
11        ##...........########   |
12        ##...........##         |           s       t
13        ##...........##         |         T
14        #######d#######         |
15        #######d#######         |`
const kitchen = joined(
  ...[7, 8, 9, 10].map(row => put('tiles', row, 20, 'in2024 in2024 in2024 in2024 in2024 in2024')),
  put('assetsAbove', 7, 22, 'in156 - in159 in184S'),
  put('assets', 7, 23, 'in158'),
  put('assets', 7, 25, 'in157'),
  put('assets', 8, 22, 'in172S in174S in175S in173S'), // jars, sink, herbs, a teapot on the stove
  put('assets', 9, 25, 'in188S'),
  put('assets', 10, 25, 'in187S'),
  put('assets', 2, 12, 'clearS'),
  put('assets', 3, 12, 'in200S'), // a board, bread; a cauldron beside the fire
)
const ornaments = joined(
  put('assets', 1, 9, 'in221'),
  put('assetsAbove', 1, 9, 'in235S'),
  put('assets', 11, 9, 'in217 in218'),
  put('assetsAbove', 11, 9, '- in041S'),
) // a lute, a portrait
export const townHouseBigInner: MapText = {
  name: 'townHouseBigInner',
  land: 'room',
  plan,
  cells: joined(kitchen, ornaments),
  data: { areaName: '', entrance: way(14, 14, 'up', 'town', '18,20') },
  animations: [],
}
