/*
 * Describes the school's square as data, with a plan and the cells that lead on, block or speak.
 * The plan shows ground on the left and things on the right, and the data names the same places
 * again as row and column. When something moves in the plan, its numbers below have to follow: the
 * house door is the K at row 10, column 5, the sign the S at row 32, column 26, and the exit the X
 * at row 34, column 16.
 */
import { door, gate, sign, text, way } from '../compile/cells'
import type { MapText } from '../compile/grid'

// The school's square: the great house with its bell, a paved road, and a gate that everybody sees and nobody passes yet.

const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 .......................===.... |
 1 ^^^^^^^^^^^^^^^........===.... |
 2 ^^^^^^^^^^^^^^^........===.... |
 3 .......................===.... |                    g
 4 .......................:::.... |xxxxx xxxxx      Y
 5 .......................:::.... |xxxx   xxxx           l   l
 6 .......................:::.... |xxx     xxx  M
 7 .......................:::.... |xxx     xxx       g
 8 .......................:::.... |Yxx     xxx g
 9 .......................:::.... |x                   O       F
10 .......................:::.... |HW   K  W H
11 ....:::................:::.... |  U     U
12 ....:::................:::.... | g       G g  D g g
13 ....:::................:::.... |n  l   l HHHH   HHHH n
14 ....::::::::::::::::::::::===. |
15 ....::::::::::::::::::::::===. |
16 ....::::::::::::::::::::::===. |
17 ....::::::::::::::::::::::===. |
18 ..........................===. |    HHH      HHHH    l  n
19 ..........................===. |
20 ..........................===. |         T  c    gN j jg
21 ..........................===. |  O     k              u [ =]
22 ^^^^^^^^^^^^^^^^^^^^^^^^^^HHH^ |
23 ^^^^^^^^^^^^^^^^^^^^^^^^^^HHH^ |
24 ..........................===. |      g   u         j
25 ...~~~~~~...VVVHHHVV......===. |                         p
26 ..~~~~~~~...VVVHHHVV......===. |                         p
27 ..~~~~~~~~..V......V......===. |M            p    p      p  g
28 ..~~~~~~~~..V======V......===. |                      F  p
29 ..~~~~~~~~~.V======V......===. |     L                   p
30 ...~~~~~~~~.V======V......===. |                        gp
31 ...~~~~~~~~.V......V......===. |        L    p    p      p
32 ....~~~~~~~.VVVVVVVV......===. |                          S
33 ....~~~~~~~....==============. |  g         uj
34 ...............==============. |                X`

/**
 * The gate names two cells of the road, 21,27 and 20,27. The first is where the plan has its
 * equals sign between the brackets; the second is the cell just above, and the text sits on that
 * same cell, so the two have to be moved together. The door at 10,5 has its counterpart in
 * entranceInner, whose out names this map and 10,5, so a new place for the door must be entered
 * there too. The entrance is the middle of the road that spans columns 23 to 25 in the top row.
 */
export const entrance: MapText = {
  name: 'entrance',
  land: 'square',
  plan,
  without: 'gtpE pc-E glsE gbpE wlpS wRsS',
  data: {
    areaName: "Trail's Edge (Institution)",
    squaresIndex: 7,
    entrance: way(0, 24, 'down', 'third', 'exit'),
    exit: way(34, 16, 'up', 'traderTop', 'entrance'),
    institutionBlock: gate(0, [21, 27], [20, 27]),
    ...door(10, 5, 'entranceInner'),
    ...text(20, 27, 'Only Institution students can pass this point. Defeat the 3 Institution teachers to get accepted.'),
    ...sign(32, 26, 'Institution Road'),
  },
  animations: [],
}
