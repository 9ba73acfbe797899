import { gate, way } from '../compile/cells'
import { hall, joined, put, roomy } from './floors'

/** The hall in the barn: sun. Its back door opens when the three teachers are beaten. */
export const gradeFourInner = hall({
  name: 'gradeFourInner',
  grade: 'gradeFour',
  level: 4,
  title: 'Grade 4 Institution',
  out: ['cabinRight', '22,13'],
  who: ['brown', 'bald', 'blonde-green'],
  cells: joined(
    roomy,
    put('assets', 8, 0, 'in2002S in2003S'),
    put('assets', 9, 0, 'in2018 in2019'),
    put('assets', 10, 0, 'in2034S in2035S'),
    put('tiles', 11, 0, 'in048S in049S'),
    put('assets', 9, 2, 'in251S'),
  ),
  data: { exit: way(9, 1, 'right', 'cabinRight', '17,7'), institutionBlock: gate(4, [9, 2]) },
})
