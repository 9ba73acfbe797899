import { svg } from '../drawing'
import { area, outline } from '../world/paint'
import { avenue, island, land, river, skyColour, water, way, wholeMap } from './ground'
import { standingBuilding } from './places'
import { inOrder, standing } from './standing'

export const [WIDTH, HEIGHT] = [844, 1200]

const things = {
  mountains:
    'peak 70 172 .4, peak 150 160 .3, peak 786 176 .42, darkPeak 730 158 .28, peak 470 150 .26, darkPeak 516 146 .2, ' +
    'brownPeak 220 150 .22, darkPeak 20 160 .28',
  woods:
    'firTree 30 236 .27, firTree 72 262 .3, firTree 120 240 .26, firTree 168 268 .28, firTree 26 306 .3, firTree 190 330 .27, ' +
    'firTree 800 246 .28, firTree 770 268 .24, firTree 824 300 .3, oak 88 352 .3, oak 212 372 .24, oak 494 306 .25, oak 800 400 .28, ' +
    'oak 36 440 .28, oak 40 548 .32, stump 66 580 .34, bush 150 346 .34, flowersLarge 500 246 .34, flowersLarge 786 356 .34',
  garden:
    'blossomTree 352 424 .27, fountain 404 470 .2, blossomTree 462 430 .27, lantern 330 410 .26, ' +
    'flowersLarge 472 386 .34, flowersLarge 344 470 .32, flowersLarge 468 468 .32',
  farm:
    'appleTree 778 520 .3, appleTree 700 600 .27, sheep 740 560 .36, sheep 772 590 .34, haystack 806 604 .3, windmill 384 656 .2, ' +
    'flowersLarge 330 600 .34, bush 452 600 .34, linden 40 676 .3, linden 84 700 .27',
  river: 'boat 560 668 .28, reeds 470 690 .36, reeds 640 650 .34',
  road:
    'cypress 196 790 .3, cypress 222 806 .28, cypress 560 742 .3, cypress 534 756 .26, cypress 690 930 .28, cypress 48 800 .3, ' +
    'cypress 734 870 .3, cypress 770 890 .28, urn 96 820 .36, lionRight 420 960 .32, lion 60 940 .32',
  sea:
    'palm 44 996 .28, palm 796 986 .3, palm 230 992 .24, swanBoat 180 1100 .3, boat 690 1120 .28, bigLily 250 1030 .34, ' +
    'bigLily 640 1020 .3, lighthouse 764 1178 .26',
}

/** The sky, and the forest below the mountains at the end of the valley. */
const valleyEnd = () =>
  area(`M0 0H${WIDTH}V140H0Z`, skyColour) +
  area(`M0 66H${WIDTH}V140H0Z`, '#c4e8fb') +
  inOrder(standing('cloudLarge 120 74 .26, cloudLarge 330 92 .3, cloudLarge 610 84 .34, cloudLarge 700 70 .2')) +
  land(
    'wood',
    outline(
      '-40 128, 90 116, 250 126, 420 112, 590 124, 760 112, 884 128, 884 300, 760 262, 640 170, 480 158, 300 166, 210 260, 120 330, -40 330',
    ),
  )

const waters = () =>
  water(river('880 590 16, 760 640 17, 640 626 17, 540 664 24, 460 690 17, 330 668 14, 190 700 14, 60 740 15, -40 736 17')) +
  water(outline('-60 1010, 60 986, 220 1000, 400 984, 620 1004, 760 978, 904 1000, 904 1260, -60 1260'))

/** They lead through the middles of the rings that the game lays over the map. */
const ways = () =>
  way(22, '540 205, 466 188, 392 219, 440 270, 418 325, 330 372, 132 421, 180 486, 257 517, 300 574, 257 631') +
  way(22, '257 631, 350 566, 480 552, 599 523, 672 478, 692 426, 724 370, 700 313') +
  avenue('257 631, 240 676, 266 717, 300 766, 367 795, 520 740, 620 792, 699 771, 760 742, 777 693') +
  avenue('777 693, 812 780, 720 856, 549 867, 420 890, 300 920, 152 879')

const HALL = { x: 422, y: 1140, size: 0.3 }

export function drawSchoolMap(): string {
  const hall = { depth: HALL.y, draw: () => standingBuilding(8, HALL.x, HALL.y, HALL.size) }
  return svg(
    WIDTH,
    HEIGHT,
    land('grass', wholeMap(WIDTH, HEIGHT)) +
      valleyEnd() +
      waters() +
      ways() +
      island(outline('300 1120, 330 1076, 422 1062, 514 1076, 548 1118, 514 1156, 422 1168, 330 1156')) +
      inOrder([...standing(Object.values(things).join(', ')), hall]),
  )
}
