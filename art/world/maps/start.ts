/*
 * Describes the first valley as a drawing in letters plus the cells where something happens.
 * Ground and things share one grid of rows and columns, and the calls in data name cells by row
 * first, then column: the $ in row 2, column 11 is where coins20 lies, and the S in row 10, column
 * 25 carries the sign. Letters and numbers have to move together. The tests in maps.test.ts quote
 * rows 0, 1 and 8 of this plan, so a change to those rows needs a matching change there.
 */
import { beast, cell, figure, reward, sign, text, waterfall, way } from '../compile/cells'
import type { MapText } from '../compile/grid'

// The valley of the first steps. The hero enters at the top left and leaves at the bottom right.

const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 .......==....~~~~............. |          fsu
 1 .......==....~~~~............. |  f g
 2 .......==.....~~~~............ |           $            F
 3 .......==.....~~~~............ |     y    g        O         M
 4 .......=======####==========.. |O
 5 .......=======####==========.. |   ++++
 6 ....~~~~~~~~~~~~~~~~.....===.. |                            eg
 7 ~~~~~~~~~~~~~~~~~~~~~~~~.===.. |
 8 ~~~~~~~~~~~~~~~~~~~~~~~~~===.. |      L               L      f
 9 ~~~~~~~.......~~~~~~~~~~~===.. |
10 ~~~.................~~~~~===.. |            s   f        S   s
11 ....................~~~~~===.. |               u
12 ............========%%%%%===.. |                   B     B   r
13 ............========%%%%%===.. |                   B     B
14 ....................~~~~~.===. |             b               f
15 ...................~~~~~~.===. |  M     Q    ft  r       u   ?
16 ...................~~~~~..===. |            g  m  s
17 ^^^^^^^^^^^^^^^^^^^^^WW^^^HHH^ |
18 ^^^^^^^^^^^^^^^^^^^^^WW^^^HHH^ |
19 ...................~~~~~~.==== |
20 ..................~~~~~~~~~=== |
21 ..................~~~~~~~~~~== |
22 ...................~~~~~~~~~== |        M     F
23 ....................~~~~~~~~== |  O  +
24 ............==......~~~~~~~~== |     +fg fg a    su    L
25 ............==.....~~~~~~~~~== |     + y
26 ............===....~~~~~~~~~,, |     +gflff
27 ............===....~~~~~~~~~,, |     +++++++     M       L
28 .............==......~~~~~~~,, | O
29 .............================= |          b
30 .....,,,,,,..================= |
31 .....,,,,,,..............===.. |                             r
32 .....,,,,,,..............===.. |                       u     s
33 .....,,,,,,..............===.. |F            s       M       r
34 .........................===.. |    e       t   O       l X lu`

/**
 * The entrance names no other map, while the exit leads to the entrance of third. The lineup cell
 * lists rows 12 and 13 of column 19, the whole width of the path just before the % cells. The two
 * white tigers likewise fill both columns of the strip in row 27. The waterfall is given by the
 * top left W, in row 17, column 21.
 */
export const start: MapText = {
  name: 'start',
  land: 'valley',
  plan,
  without: 'wRi-S dgiE',
  data: {
    areaName: 'A Mysterious Land (East Peak)',
    squaresIndex: 3,
    entrance: way(1, 7, 'down'),
    exit: way(34, 26, 'up', 'third', 'entrance'),
    ...reward(2, 11, 'coins20'),
    ...reward(15, 29, 'traps1'),
    ...cell(2, 6, { trigger: 'villager1', times: '50', dialogue: 'lyss1' }, [6, 2]), // names another cell on purpose: she speaks every time
    ...cell(12, 19, { trigger: 'villager1', times: '100', lineup: 'first' }, [12, 19], [13, 19]),
    ...sign(10, 25, 'Welcome to Quillmere!'),
    ...text(13, 29, 'Hello there'),
    ...beast(12, 20, 'wolf,cougar,grizzlybear', 12),
    ...beast(27, 28, 'whitetiger', 15, 'suggested'),
    ...beast(27, 29, 'whitetiger', 15, 'suggested'),
    ...beast(31, 10, 'wolf,cougar,grizzlybear', 15, 'worst'),
  },
  animations: [waterfall(17, 21), figure(10, 19, 'bald', 'down'), figure(0, 6, 'lyss', 'down')],
}
