/*
 * Lays out the city and connects it with its houses, its neighbours and the gate to the next map.
 * The plan shows where things stand, and data gives those cells their effect. Each door has a
 * partner in the room it opens: townHouse1Inner leads out to '10,3', the same cell as its door
 * here, and the other four rooms follow the same rule. Moving a house therefore means changing the
 * plan, the door and the room's way out.
 */
import { door, figure, gate, remark, reward, sign, text, trainers, waterfall, way } from '../compile/cells'
import type { MapText } from '../compile/grid'

// The Floating City: white streets on islands in the air. A causeway leads in from the north; the road through the sky begins behind the graduates' gate in the south-east.

const GRADUATES_ONLY = 'Only graduates may walk Brightway Road. Defeat the 3 teachers of grade 8 to graduate.'

/**
 * The digits on top count the columns of both halves, so a letter's cell can be read off directly:
 * the H in row 18, column 9 is the door to townHouse2Inner. Each row of the ground needs exactly
 * 30 letters, while the things may end early.
 */
const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 *************:::************** |
 1 *************:::************** |     c
 2 *************:::************** |                     W
 3 ****.......**:::**.......***** |          e
 4 **...........:::...........*** |          eej   j
 5 .............:::............** |        Z TT      TT  Z  $
 6 .............:::............** |         a       S g f
 7 .......~~~~~~:::~~~~~~~~~~~.** |
 8 .......~~~~~~:::~~~~~~~~~~~.** |         L          N
 9 .............:::.........~~.** |        f   i    TTTTTTTT
10 .............:::.........~~.** |i  H  i  g
11 ..::::::::::::::.........~~.** |e  =
12 ..::::::::::::::.........~~.** |
13 .............:::.........~~.** |            j   j       !
14 ****.........:::.........~~.** |    g                   f   Z
15 *****........:::.........~~... |
16 *****........:::.........~~... | c                           @
17 *****........:::........*WW*** |                         V
18 *****........:::........*WW*** |     Ti  H  i   i   G   i
19 ****..:::::::::::::::::.*WW*** |         =          =
20 ****..:::::::::::::::::.****** |     b
21 ***....:::::::::::::::.******* |
22 ***....:::::::::::::::.******* |    f   D           R
23 ***....:::::::::::::::.******* |              C
24 ***..........:::..************ |          %
25 ***..........:::..*****....... |c           i   i      e
26 ***..........:::..*****....... |   Z             f     i  H
27 ***..........:::::::::::::::.. |                          =
28 ***..........:::::::::::::::.. |                        S
29 ***..........:::..*******:::** |            j   j
30 ***..........:::..*******:::** |                T
31 ***..........:::..*******:::** |                   W     EEE
32 ***..........:::..*****.:::::. |       K    i    Z
33 ***..:::::::::::..*****.:::::. |       =                  A
34 ***..:::::::::::..*******:::** |                          X`

/**
 * Oliver and ethan stand on either side of the avenue, columns 13 to 15, and both look onto it.
 * Ravenna does the same further south from column 16.
 */
const fighters = trainers(
  ['oliver', 'fancy', 6, 12, 'right'],
  ['ethan', 'blonde-green', 10, 16, 'left'],
  ['ravenna', 'latina', 32, 16, 'left'],
)

/**
 * The gate lists columns 25, 26 and 27 of row 31, the full width of the way to the exit, and the
 * same three cells carry the notice. If the way gets wider, both lists must grow or there is a gap
 * beside the gate. Its 8 matches the level of gradeEightInner, the hall behind the door at 32,7.
 */
export const town: MapText = {
  name: 'town',
  land: 'city',
  plan,
  data: {
    areaName: 'The Floating City',
    squaresIndex: 15,
    entrance: way(0, 14, 'down', 'kingsPathRight', 'exit'),
    exit: way(34, 26, 'up', 'floatingIsles', 'entrance'),
    institutionBlock: gate(8, [31, 26], [31, 25], [31, 27]),
    ...text(31, 25, GRADUATES_ONLY),
    ...text(31, 26, GRADUATES_ONLY),
    ...text(31, 27, GRADUATES_ONLY),
    ...door(10, 3, 'townHouse1Inner'),
    ...door(18, 9, 'townHouse2Inner'),
    ...door(26, 26, 'townHouse3Inner'),
    ...door(18, 20, 'townHouseBigInner'),
    ...door(32, 7, 'gradeEightInner'),
    ...sign(6, 17, "Welcome to the Floating City! Please don't lean over the edge."),
    ...sign(28, 24, 'The road through the sky. Ten beasts wait on every stretch.'),
    ...reward(5, 25, 'coins20'),
    ...reward(13, 24, 'potions1'),
    ...reward(16, 29, 'chest1'),
    ...reward(24, 10, 'food2'),
    ...remark(15, 27, 'The canal falls so far that it arrives as rain.'),
    ...remark(22, 11, 'Crystals from the lake! They keep the whole city in the air.'),
    ...fighters.cells,
  },
  animations: [
    ...fighters.figures,
    waterfall(17, 25),
    figure(21, 10, 'middle-eastern', 'right'),
    figure(21, 18, 'older-female', 'down'),
    figure(26, 17, 'young-girl', 'left'),
  ],
}
