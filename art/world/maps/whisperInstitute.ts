/*
 * Builds the wood from a plan in letters and from events bound to its cells. The path of = cells
 * runs from the entrance in row 0, column 20 to the exit in row 34, column 9, and the doors, finds
 * and beasts are set by the same row and column numbers. The letters in the right half only mark
 * the spot: the @ in row 12, column 13 needs its reward call in data, and the K in row 16, column
 * 13 its door.
 */
import { beast, door, reward, sign, text, trainers, way } from '../compile/cells'
import type { MapText } from '../compile/grid'

// Whispering Wood: firs so dense that only the path is light. It winds, but never deceives.

const plan = `
   012345678901234567890123456789  012345678901234567890123456789
 0 ,,,,,,,,,,,,,,,,,,,,==,,,,,,,, |                    ^       xx
 1 ,,,,,,,,,,,,,,,,,,,,==,,,,,,,, |                            xx
 2 ,,,,,,,,,,,,,,,,,,,,==,,,,,,,, |        G             S      x
 3 ,,,,,,,,,,,,,,,,,,,===,,,,,,,, |  G           G          G   A
 4 ,,,,,,,,,,,,,,,,,,,===,,,,,,,, |           P     i
 5 ,,,,,,,======,,,,====,,,,,,,,, |                      v
 6 ,,,,,================,,,,,,,,, |
 7 ,,,,=====,,========,,,,,,,,,,, |   i                    i   G
 8 ,,,,===,,,,,,,,,,,,,,,,,,,,,,, |G         v
 9 ,,,,==,,,,,,,,,,,,,,,,,,,,,,,, |              i  v     !
10 ,,,,==,,,,,,,,,,,,,,,,,,,,,,,, |        P          A
11 ,,,,==,,,,........,,,,,,,,,,,, |                           G
12 ,,,,==,,............,,,,,,,,,, |             @        A
13 ,,,,===...............,,,,,,,, | G                f
14 ,,,,===...............,,,,,,,, |        g           v
15 ,,,,,===...............,,,,,,, |                    g       G
16 ,,,,,====..............,,,,,,, |             K
17 ,,,,,.====..===........,,,,,,, |  G      l       l
18 ,,,,,..============....,,,,,,, |                    u
19 ,,,,,,..=============..,,,,,,, |                           G
20 ,,,,,,...........======,,,,,,, |      i    g
21 ,,,,,,,,...........=====,,,,,, | G        t  v f       i
22 ,,,,,,,,,,........,,,===,,,,,, |     v     i
23 ,,,,,,,,,,,,,,,,,,,,,.==,,,,,, |        W      i            G
24 ,,,~~~,,,,,,,,,,,,,,,===,,,,,, |                A  P
25 ,,~~~~~,,,,,,,,,,,,,====,,,,,, |         $  A
26 ,,~~~~~,,,======,,,====,,,,,,, |    L   v
27 ,,,~~~,,,=============,,,,,,,, |         v                G
28 ,,,,,,,,,===,,=======,,,,,,,,, |  W    W                i
29 ,,,,,,,,,==,,,,,,,,,,,,,,,,,,, |
30 ,,,,,,,,,==,,,,,,,,,,,,,,,,,,, |
31 ,,,,,,,,,==,,,,,,,,,,,,,,,,,,, |
32 ,,,,,,,,,==,,,,,,,,,,,,,,,,,,, |
33 ,,,,,,,,,==,,,,,,,,,,,,,,,,,,, |      G           G         G
34 ,,,,,,,,,==,,,,,,,,,,,,,,,,,,, | G  xuxxxX   G  xuxix  G  xmxx`

/**
 * All three stand just off the path and look onto it. Sebastian, for instance, is in column 6 of
 * row 11, where the path fills columns 4 and 5, so he looks left. If the path moves, cell and
 * direction must follow.
 */
const fighters = trainers(['sebastian', 'blonde', 11, 6, 'left'], ['kral', 'brown', 19, 22, 'down'], ['jaray', 'longhair', 29, 11, 'left'])

/**
 * The hints of the stones form one sentence in three parts, from row 23 down to row 28 and then
 * westward from column 7 to column 2, with the two moongriffin cells between the last two. The
 * door at 16,13 is also named as the way out in gradeTwoInner. The trainers' cells are spread
 * last, so they would win if a key appeared twice.
 */
export const whisperInstitute: MapText = {
  name: 'whisperInstitute',
  land: 'wood',
  plan,
  data: {
    areaName: 'Whispering Wood',
    squaresIndex: 9,
    entrance: way(0, 20, 'down', 'gradeOne', 'exit'),
    exit: way(34, 9, 'up', 'beach', 'entrance'),
    ...door(16, 13, 'gradeTwoInner'),
    ...sign(2, 22, 'Whispering Wood. Stay in the light!'),
    ...reward(12, 13, 'chest1'),
    ...reward(9, 23, 'potions1'),
    ...reward(25, 9, 'coins20'),
    // three old stones know what the oldest tree hides behind its leaves
    ...text(23, 8, 'Psst! The oldest tree has a secret ...'),
    ...text(28, 7, '... behind its leaves, where nobody looks ...'),
    ...text(28, 2, '... but we have said nothing!'),
    // the great forest begins in the west
    ...beast(28, 4, 'moongriffin', 15),
    ...beast(28, 5, 'moongriffin', 15),
    ...fighters.cells,
  },
  animations: fighters.figures,
}
