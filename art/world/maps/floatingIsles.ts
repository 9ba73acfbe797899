/*
 * Describes a single map that leads into itself: its entrance and its exit both name
 * floatingIsles, one at the top and one at the bottom. The list of beasts feeds both the data and
 * the animations, so places and figures come from the same numbers.
 */
import { figure, reward, waterfall, way } from '../compile/cells'
import type { MapText } from '../compile/grid'
import { numbers } from '../paint'

// The road through the sky: one chain of islands for all twenty stretches, so nothing here belongs to a season or a country. Ten round stones show where its beasts wait; the arch at the top leads back, the arch at the bottom onward.

/** Where they wait, in the order of the road: row, column. */
const beasts = numbers('6 8, 6 19, 9 19, 14 19, 17 17, 17 7, 19 8, 28 8, 31 6, 28 19')

/**
 * Ground on the left and things on the right share the same rows and columns. The first beast, 6
 * 8, stands on the Q at row 6, column 8, the chest is the at sign at row 23, column 27, and the
 * exit the X at row 34, column 23.
 */
const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 **.......********************* |
 1 **........*********........*** |            W
 2 *..........******..........*** |                   r     s
 3 *...===....******...........** |
 4 *...===....*****.............* |     A   P       z         P
 5 *...=======#####=========....* |
 6 *...=======#####=========....* |        Q          Q
 7 **.........*****.......==....* |   z    s
 8 ***......********......==...** |     I                    r
 9 *****************......==..*** |   c               Q
10 ***********************II***** |
11 ***********************II***** |                 c
12 ***********************II***** |          W                 c
13 *****************......==...** |                           s
14 **......*******........==....* |                   Q       I
15 *.........*****........==....* |      r          z    z
16 *...======#####==========....* |
17 *...======#####==========....* |       Q           Q
18 *...==....*****..............* |                 r        P
19 *...==....******...~~~~.****** |  P     Q                  B
20 **..==...*******...~~~~.****** |                 I         B
21 ****II**************WW******** |                           B
22 ****II**************WW****...* | c                          s
23 ****II**************WW****...* |           W               @
24 **..==....******************** |       z                c
25 *...==.....******.......****** |   I
26 *...==......****.........***** |         P         z   s
27 *...========####=========..*** |
28 *...========####=========..*** |        Q          Q
29 **..........****......===..*** |  s
30 ***........******.....===...** |         r
31 ****.....*********....===...** |      Q
32 *******************...===...** |                    P
33 *******************...===...** |     W                 A
34 *********************.===.**** |             c         X`

/**
 * The order of beasts ties the two lists together: the location at a position and the figure with
 * that index are the same beast. The fifth pair, 17 17, gives the text 17,17 and the figure with
 * index 4, which looks left because its column is not below 12; the first, in column 8, looks
 * right. The index is set after the figure is spread, so it would win over one the figure brought
 * along. The waterfall starts at the left W of row 21 and its three rows match the three rows of
 * W.
 */
export const floatingIsles: MapText = {
  name: 'floatingIsles',
  land: 'isles',
  plan,
  data: {
    areaName: 'Brightway Road',
    squaresIndex: 'auto',
    brightwayRoadBeastLocations: beasts.map(([row, column]) => `${row},${column}`),
    entrance: way(4, 5, 'down', 'floatingIsles', 'exit', { isAuto: true }),
    exit: way(34, 23, 'up', 'floatingIsles', 'entrance', { isAuto: true }),
    ...reward(23, 27, 'chest1'),
  },
  animations: [
    ...beasts.map(([row, column], index) => ({ ...figure(row, column, 'randomRoadBeast', column < 12 ? 'right' : 'left'), index })),
    waterfall(21, 20),
  ],
}
