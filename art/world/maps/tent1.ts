import { put, tent } from './floors'

/** A tent by the avenue: drawers, a chest of clothes, the family's picture. */
export const tent1 = tent({
  name: 'tent1',
  look: 'crown',
  out: ['kingsPathRight', '24,10'],
  prize: ['food1', 'foodI'],
  cells: {
    ...put('assets', 2, 15, 'in238S in239S'),
    ...put('assets', 3, 15, 'in254S in255S'),
    ...put('assetsAbove', 1, 15, 'in222 in223'),
  },
})
