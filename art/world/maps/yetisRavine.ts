/*
 * Describes one snow map as data: a plan drawn in text, and records for the cells where something
 * happens. The left half of the plan holds the ground, the right half the things, both 30 columns
 * wide with rows 0 to 34. The records name places of the plan by number, so a row or column added
 * to the drawing means changing those numbers too.
 */
import { beast, door, reward, sign, text, trainers, way } from '../compile/cells'
import type { MapText } from '../compile/grid'

// Yeti's Ravine: the only map that is climbed from below. Firs, a frozen stream, a bridge over the blue depth, the school.

const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 ........................===... |                         ^
 1 ........................===... |      A        A
 2 ........................===... |  A       A        A        A
 3 ^^^^^^^^^^^^^^^^^^^^^^^^HHH^^^ |
 4 ^^^^^^^^^^^^^^^^^^^^^^^^HHH^^^ |
 5 ........................===... |
 6 ........................===... |                     d
 7 ........................===... |          d    A
 8 .....................=====.... |  K   l
 9 .=======......============.... |         j          A
10 .======================....... |                        i
11 ......==========............~~ |                    d     A
12 ............====...........~~~ |           i     i   $
13 ..........~~~~II~~~~~~~..~~~~~ |      A
14 ........~~~~~~II~~~~~~~~~~~~~~ |  A
15 ....~~~~~~~~~~II~~~~~~~~~~~~~~ |
16 ~~~~~~~~~~~~~~II~~~~~~~~~~~~~~ |
17 ~~~~~~~~~~....==....~~~~~~~~.. |
18 ~~~~~~~~~~....==.............. |            i        i     A
19 ~~~~~~~.......==............,, |      i
20 .............===..........,,,, |        %        A       d
21 .............===........,,,,,, |          A         A
22 ............===.......,,,,,,,, |    A
23 ............===...,,,,,,,,,,,. |
24 ............==,,,,,,,,,,,,,... | A     A
25 ..........,,,,,,,,,,,,,,...... |                            A
26 ......,,,,,,,,,,,,,,,......... |                   A
27 ..,,,,,,,,,,,,,,,............. |
28 ,,,,,,,,,,,,,................. |                 d      N   d
29 ,,,,,,,,,.===................. |                        @
30 ,,,,,....====................. |             1   1   1
31 .........===.................. | d             2   2   2
32 ........===................... |     A     S
33 ........===................... |               d            A
34 ........==.................... |  A     X        i  d    A`

/**
 * One call yields both the cells, spread into data, and the figures, handed on as animations, so
 * the two stay in step. The viking at row 23, column 15 stands just right of the road in columns
 * 12 to 14 and faces left, onto it.
 */
const fighters = trainers(['kroll', 'viking', 23, 15, 'left'], ['witch', 'older-female', 7, 23, 'right'])

/**
 * The row comes first, then the column: sign(32, 11) belongs to the S in row 32, column 11 of the
 * right half. The helpers are spread into one object, so if two of them gave the same key, the
 * later one would win silently.
 */
export const yetisRavine: MapText = {
  name: 'yetisRavine',
  land: 'snow',
  plan,
  data: {
    areaName: "Yeti's Ravine",
    squaresIndex: 1,
    entrance: way(34, 8, 'up', 'cabinRight', 'exit'),
    exit: way(0, 25, 'down', 'skyTrees', 'entrance'),
    ...door(8, 2, 'gradeFiveInner'),
    ...sign(32, 11, "Yeti's Ravine. He is shy. Please don't stare."),
    ...reward(29, 24, 'chest1'),
    ...reward(20, 8, 'food2'),
    ...reward(12, 21, 'coins20'),
    ...text(9, 9, 'The snowman looks as if he wanted to say something.'),
    // the mountains of the saber tooth begin in the east, and the skies of the snow unicorn in the west
    ...beast(22, 26, 'sabertoothtiger,woollymamoth', 15),
    ...beast(22, 27, 'sabertoothtiger,woollymamoth', 15),
    ...beast(29, 4, 'snowunicorn', 15),
    ...beast(29, 5, 'snowunicorn', 15),
    ...fighters.cells,
  },
  animations: fighters.figures,
}
