/*
 * Describes one outdoor map as data: a drawn plan, the cells where something happens, and the
 * figures and water that move. Each row of the plan has the ground left of the inner bar and the
 * things standing on it to the right, both counted from column 0. Places in the data are given as
 * row, then column, and have to agree with the plan by hand: door(22, 13) is the K in row 22, and
 * reward(31, 4) the exclamation mark in row 31.
 */
import { door, reward, trainers, waterfall, way } from '../compile/cells'
import type { MapText } from '../compile/grid'

// A farm on a slope. The school's tower stands on the upper ground: its back door, behind a gate, is the way to the mountains.

const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 .......===......~~..===....... |
 1 .......===......~~..===....... |           u            g  s
 2 .......===......~~..===....... |   f
 3 .......===......~~..===....... |            M Y
 4 .......===......~~..===....... |      g                   A
 5 .......===......~~..===....... |    A              f
 6 .......===......~~..===....... |
 7 .......===......~~..=======... |
 8 .......===......~~..=======... |  Y       g
 9 .......===......~~~~....===... |                       l    v
10 ...=======......~~~~....===... |             W        f     v
11 ...=======........~~....===... |                     E
12 ...===............~~....===... |       f        r           g
13 ...===............~~....===... |               s
14 ...===............~~....===... |          f I         E     %
15 ...===............~~....===... |  g             u
16 ...===............~~....===... |                            A
17 ...===............~~....===... | Y     J P           I g
18 ...======.........~~....===... |                f   g       u
19 ...======.........~~....===... |
20 ^^^^^^^^^^_______^WW^^^^HHH^^^ |
21 ^^^^^^^^^^_______^WW^^^^HHH^^^ |
22 .................~~~~~..===... |      +      K         f
23 ............===..~~~~~..===... |    g +R  G        d
24 ............===..~~~~~..===... | Q I  +    G
25 ............===...~~~...===... |      + G      Q     w      C
26 ............======###======... |     I+ z
27 ............======###======... |      +++++
28 .yyyyyyyyy..===...~~~......... |                f
29 .yyyyyyyyy..===...~~~.ssssssss |           l          1 1  1 1
30 .yyyyyyyyy=====..~~~~.ssssssss |                g        V
31 .yyyyyyyyy=====..~~~..ssssssss |    !                 2 2 2 2
32 .yyyyyyyyy.......~~~..ssssssss |
33 .yyyyyyyyy.......~~~.......... |            f        w      g
34 .................~~~.......... |     g                s`

/**
 * Both stand one cell left of a road and look right, across it: the road begins at column 24 in
 * row 12 and at column 12 in row 23. The result is used twice below, its cells in data and its
 * figures in animations, so a trainer moved here moves in both.
 */
const fighters = trainers(['grace', 'colorful-female', 12, 23, 'right'], ['ket', 'amish', 23, 11, 'right'])

/**
 * The two ways lie on the middle column of their roads, 21 and 8, in the top row. Both doors lead
 * to gradeFourInner, the second to its exit. The waterfall is given by the left of the two W cells
 * in row 20.
 */
export const cabinRight: MapText = {
  name: 'cabinRight',
  land: 'farm',
  plan,
  data: {
    areaName: 'The Farm on the Slope (Cabin)',
    squaresIndex: 6,
    entrance: way(0, 21, 'down', 'beach', 'exit'),
    exit: way(0, 8, 'down', 'yetisRavine', 'entrance'),
    ...door(22, 13, 'gradeFourInner'),
    ...door(17, 7, 'gradeFourInner', 'exit'),
    ...reward(31, 4, 'potions1'),
    ...reward(14, 28, 'food2'),
    ...fighters.cells,
  },
  animations: [...fighters.figures, waterfall(20, 18)],
}
