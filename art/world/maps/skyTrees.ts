/*
 * Draws a maze of boards as letters and ties its events to cells by row and column. The left half
 * of the plan is the ground, the right half the things on it, and a thing with an event needs both
 * a letter there and an entry in data. The ! in row 3, column 0, for example, is the place of
 * potions1. Moving one without the other pulls picture and event apart.
 */
import { beast, door, remark, reward, sign, trainers, way } from '../compile/cells'
import type { MapText } from '../compile/grid'

// The Sky Trees: crowns of giant trees above the clouds. Only boards carry: a maze seen from above.

const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 ,,,,==,,,,,,.~~~~.,,,,,,,,,,.. |    ^
 1 ,,,,==,,,,,,.~~~~,,,,,,,,,,,,. |
 2 ======,,,,,,..~~~,,,,,,,,,,,,. |
 3 ======,,,,,,.....,,,,,,,,,,,,. |!
 4 ,,,,==,,,,,,.....,,,,,,,,,,,,. |      S           n    N
 5 ,,,,=======-#####===========,. |
 6 ,,,,======--#####-==========.. |
 7 ..,,,,,,...........,,,,,,,=-.. |    I
 8 ...........~~~~...........--~~ |
 9 .........~~~~~~~..........--~~ |
10 .........~~~~~~~.~~~......--~~ |
11 ........,,,,,,,,,~~~......--.. |             l
12 .......===========----------.. |
13 ......,============---------.. |          %
14 ......,==,,,,,,==,,........... |
15 ~~~~..,==,,,,,,==,,........... |                    C
16 ~~~~~~,==,,,,,,====------..... |
17 ~~~~~~.==,,,,,,===-------..... |                        *
18 .-------=,,,,,,,,...--........ |           I              U
19 .--------...........--........ | C@
20 .--------.....~~~...--........ |
21 .,,,,,,==...~~~~~~..--........ |
22 ,,,,,,,==,..~~~~~~..--........ |
23 ,,,,,,,==,,.........-=,,,,,,.. |
24 ,,,,,,,==,,.........==,,,,,,,. |                        C
25 ,,,,,,,==,,,.......,==,,,,,,,, |
26 ,,ooo,,==,,,.......,==,,,,,,,, |   K     l             l
27 ,===========-#####=========,,, |
28 ,===========-#####=========,,, |
29 ,,,,,,,,,,,.......,,,,,,,==,,, |
30 ,,,,,,,,,,,.......,,,,,,,==,,, |
31 ,,,,,,,,,,.........,,,,,,==,,, |               C
32 .,,,,,,,,.~~~~~~~..,,,,,,==,,, |    I
33 .........~~~~~~~~~..,,,,,==,,. |
34 .........~~~~~~~~~...,,,,==,.. |                          X`

/**
 * Ella and joiha share row 27 and face each other from columns 10 and 20, with the # cells between
 * them.
 */
const fighters = trainers(
  ['artemis', 'sorceress', 19, 6, 'right'],
  ['ella', 'peasant-female', 27, 10, 'right'],
  ['joiha', 'redhead-female', 27, 20, 'left'],
)

/**
 * The door at 26,3 has its counterpart in gradeSixInner, whose way out names '26,3', so both must
 * change together. The remark and the griffin lie one and two rows below the nest, the N in row 4,
 * column 23.
 */
export const skyTrees: MapText = {
  name: 'skyTrees',
  land: 'crowns',
  plan,
  data: {
    areaName: 'The Sky Trees',
    squaresIndex: 4,
    entrance: way(0, 4, 'down', 'yetisRavine', 'exit'),
    exit: way(34, 26, 'up', 'emberCaves', 'entrance'),
    ...door(26, 3, 'gradeSixInner'),
    ...sign(4, 6, 'The Sky Trees. Look down only if you must.'),
    ...reward(3, 0, 'potions1'),
    ...reward(17, 24, 'points5'),
    ...reward(13, 10, 'food2'),
    ...reward(19, 2, 'chest1'),
    // somebody lives in the nest
    ...remark(5, 23, 'The eggs are still warm. Somebody will be back soon.'),
    ...beast(6, 23, 'griffin', 20),
    ...fighters.cells,
  },
  animations: fighters.figures,
}
