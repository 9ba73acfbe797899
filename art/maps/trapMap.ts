/*
 * Draws the map of trapping areas as one SVG picture. The position of an area in the table decides
 * its cell in a grid of 4 by 9, and from that cell come both its patch of ground and the point its
 * things are measured from. Patches of the same ground are united before they are painted, so no
 * seam shows between neighbours. Grounds, ways and waters are laid over each other in a fixed
 * order, and the things of all areas are then sorted together and put on top.
 */
import { curve, type Knot, type Shape, svg, unite } from '../drawing'
import { chance, outline } from '../world/paint'
import { type GroundName, land, river, sky, water, way, wholeMap } from './ground'
import { inOrder, standing } from './standing'

export const [WIDTH, HEIGHT] = [844, 1170]
const [COLUMNS, ROWS] = [4, 9]
/**
 * A cell is 211 wide and 130 high. The offsets in the table are in map units from its middle, so
 * they stay roughly within 105 across and 65 down.
 */
const [across, down] = [WIDTH / COLUMNS, HEIGHT / ROWS]

/**
 * The lists after the ground are joined again before they are read, so splitting them over several
 * strings changes nothing. The sky is kept apart from GroundName because it is painted by sky and
 * not by land.
 */
type Area = readonly [ground: GroundName | 'sky', ...things: string[]]

/** Where beasts are trapped, four areas to a row. Things stand around the middle of theirs, and leave its right side to a beast. */
const areas: Readonly<Record<string, Area>> = {
  'The Western Skies': [
    'sky',
    'peak -52 36 .25, peak 6 40 .2, skyBalloon 34 -4 .17, cloudLarge -56 46 .3, cloudLarge 20 48 .24',
    'cloudSmall 74 4 .3',
  ],
  "Yeti's Ravine": ['snow', 'den -34 36 .36, snowFir -88 34 .21, snowFir 14 14 .18, iceCrystals 12 42 .25, snowFir 88 -2 .18'],
  'Saber Tooth Mountains': ['rock', 'fang -66 34 .24, fang -14 38 .31, fang 34 30 .22'],
  'East Peak': ['snow', 'peak -28 36 .29, snowFir -86 42 .19, snowFir 88 6 .17'],
  'The Sky Trees': ['wood', 'treeSchool -34 38 .22, tallOak -92 24 .2, tallOak 30 10 .2, tallOak 92 0 .18'],
  Meadow: [
    'grass',
    'flowerOak -50 28 .27, flowersLarge -4 36 .3, flowersLarge -84 42 .3, flowersLarge 20 8 .26',
    'flowersSmall -14 12 .3, flowersLarge 88 0 .28, butterflyBlue 8 -14 .26, bush 84 36 .26',
  ],
  Cabin: ['grass', 'cabin -32 36 .27, firTree -90 30 .2, firTree 28 8 .2, flowersLarge 14 42 .24, firTree 92 -4 .18'],
  "Trail's Edge": ['grass', 'oak -66 24 .22, sign -22 38 .42, cart 12 18 .24, bigRock 90 8 .26'],
  'The Great Forest': ['wood', 'oak -72 16 .25, oak 2 12 .27, oak -38 38 .29, oak 84 0 .24, mushrooms 14 42 .3'],
  'Whispering Wood': [
    'wood',
    'darkFir -80 20 .25, darkFir -8 12 .26, darkFir -46 34 .28, whisperStone 4 40 .32, lampShroom -82 44 .16',
    'darkFir 86 2 .24',
  ],
  'Crystal Lake': [
    'grass',
    'crystalCluster -36 14 .27, tealCrystals -78 14 .25, violetCrystals 4 22 .24, tealCrystals -60 36 .2',
    'blossomTree 90 -4 .2',
  ],
  'Traders Plateau': ['dry', 'ledge6 -28 40 .3, tentRed -66 10 .27, stall -16 12 .26, crates 20 14 .18'],
  'The Ember Caves': ['ash', 'mineMouth -36 36 .4, brazier 20 38 .22, violetCrystals -86 38 .25, stalagmite 88 2 .28, brazier -84 6 .18'],
  'Basilisk River': ['jungle', 'palm -74 12 .24, palm 6 4 .21, stele -40 40 .3, reeds 0 42 .3, shrub 90 -4 .3'],
  "King's Path": ['dry', 'stoneGate -40 20 .3, lion -82 38 .33, lionRight 2 38 .33, column 90 2 .2'],
  'The Floating City': [
    'sky',
    'marbleIsle -34 20 .32, townHouse -60 18 .19, tower -32 16 .26, strawHouse -6 20 .17, cloudSmall 36 2 .28',
    'cloudLarge -80 50 .22',
  ],
  'The Dark Hedges': [
    'dusk',
    'cypress -88 26 .26, cypress -62 14 .26, cypress -8 14 .26, cypress 18 26 .26, lantern -35 38 .27',
    'boxHedge -82 42 .3, boxHedge -64 42 .3, boxHedge -6 42 .3, boxHedge 12 42 .3, cypress 92 0 .24',
  ],
  "Trapper's Trail": ['wood', 'tentBlue -52 26 .3, fire -12 38 .4, log 14 24 .22, firTree -92 20 .2, firTree 90 -2 .19, crates -86 42 .16'],
  'Crocodile Creek': ['jungle', 'palm -80 8 .22, boat -30 22 .3, reeds 10 40 .34, reeds -78 42 .34, bigLily -2 26 .2, palm 88 -6 .19'],
  'The Floating Isles': [
    'sky',
    'isle -46 18 .34, nestHouse -46 18 .22, smallIsle 20 -2 .32, blossomTree 20 -2 .17, cloudLarge 64 44 .24',
    'cloudSmall -88 46 .28',
  ],
  Edgegrove: ['wood', 'grove -46 34 .24, stump 8 40 .34, linden 12 14 .24, linden 90 0 .22'],
  'Waterfall Village': ['jungle', 'ledge4 -66 20 .32, waterfall -66 25 .32, cottageGreen -10 38 .18, cottagePlum 4 4 .15'],
  'Fairy Falls': [
    'jungle',
    'ledge6 -44 18 .3, waterfall -44 24 .34, blossomTree -90 38 .24, blossomTree 4 36 .24, glowShroom -72 46 .26',
    'blossomTree 90 -2 .19',
  ],
  'Misty Mountain': ['dusk', 'darkPeak -34 34 .33, cloudVeil -70 42 .32, cloudVeil 6 34 .32, cloudVeil -28 8 .22'],
  'Windy Cliffs': ['grass', 'ledge6 -34 40 .3, windmill -38 10 .2, windSock 6 12 .22, shrub -74 12 .26'],
  'Volcano Village': ['ash', 'volcano -40 26 .33, strawHouse 4 34 .15, strawHouse -84 36 .16'],
  'Misty Prarie': [
    'dry',
    'haystack -60 30 .34, wheatEars -14 34 .4, wheatEars 8 30 .4, wheatEars -2 42 .4, scarecrow -22 22 .3',
    'cloudVeil -72 44 .28, cloudVeil 16 6 .26',
  ],
  'Misty Village': ['dusk', 'cottagePlum -50 28 .22, belfry 10 16 .2, cloudVeil -76 42 .28, cloudVeil 0 40 .3, firTree 92 -2 .18'],
  'Crystal Pillars': ['rock', 'crystalCluster -46 36 .4, violetCrystals 4 34 .36, tealCrystals -90 34 .32, crystalCluster 88 2 .2'],
  'The Fire Chasms': ['ash', 'lavaCracks -34 30 .3, stalagmite -84 10 .36, stalagmite -8 -6 .34, brazier -92 42 .2'],
  'The Southern Slopes': ['grass', 'appleTree -68 30 .26, appleTree -10 14 .24, sheep -36 33 .34, sheep 8 27 .32, fenceRow -84 38 .26'],
  "Dragon's Landing": ['rock', 'bigNest -44 32 .36, skull 6 -6 .2, hoodoo -92 18 .22, hoodoo 90 2 .2'],
  'The Cliffs of Insanity': ['grass', 'ledge4 -18 4 .42, ledge4 -46 42 .56, pine -34 -26 .22, pine 8 -16 .18'],
  'South Ridge': ['snow', 'peak -78 24 .22, peak -36 28 .26, peak 10 26 .22, snowFir -70 44 .16, snowFir -8 44 .17'],
  'The End of the World': ['sky', 'isle -46 14 .36, lighthouse -46 14 .2, cloudBank -64 52 .3, cloudLarge 24 22 .24, cloudBank 66 50 .3'],
  "Doom's Drop": ['rock', 'abyss -34 34 .34, skull 4 -24 .17, brokenColumn 22 -10 .26'],
}

/**
 * Area 5 is column 1 of row 1, so its middle lies at 316.5, 195. Rows fill from left to right,
 * which means that inserting or moving an entry in the table shifts the areas after it.
 */
const at = (area: number, x: number, y: number): [x: number, y: number] => [
  ((area % COLUMNS) + 0.5) * across + x,
  (Math.floor(area / COLUMNS) + 0.5) * down + y,
]

/** Nothing ends at the edge of the map. */
const beyond = (value: number, end: number) => (value < 8 ? -40 : value > end - 8 ? end + 40 : value)

/** An uneven patch that reaches a little into the neighbouring areas. */
function patch(area: number): Shape {
  // The index of the area and that of the knot both go into chance, so that neither the knots of
  // one patch nor those of two areas share the same input.
  const knots = Array.from({ length: 13 }, (_, i): Knot => {
    const angle = (i / 13) * Math.PI * 2
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)]
    // A rounded rectangle rather than an ellipse, so that no corner is left bare.
    const square = Math.min(1 / Math.abs(cos), 1 / Math.max(Math.abs(sin), 0.01), 1.34)
    // Straight to the right, square is 1 and the edge lies at least near 1.06 times half a cell,
    // about 112 instead of 105.5, which makes neighbours overlap. Towards a corner it would grow
    // to 1.41, but 1.34 is the limit, and that rounds the corner off.
    const reach = (1.06 + chance(area, i) * 0.13) * square
    const [x, y] = at(area, (cos * across * reach) / 2, (sin * down * reach) / 2)
    // A knot close to the border jumps well past it: x 840 becomes 884 on a map 844 wide.
    // Otherwise the wavy edge of the patch would show inside the picture.
    return [beyond(x, WIDTH), beyond(y, HEIGHT)]
  })
  return curve(knots)
}

/**
 * The index has to be that of the whole table, so the areas are mapped to a patch or to nothing
 * rather than filtered first. At least one area must have the wanted ground, because reduce has no
 * starting value and throws on an empty list.
 */
const allOf = (wanted: Area[0]): Shape =>
  Object.values(areas)
    .flatMap(([ground], i) => (ground === wanted ? [patch(i)] : []))
    .reduce((all, next) => unite(all, next))

/**
 * The first way starts at -14, outside the picture, so that it seems to come from beyond the left
 * edge.
 */
const ways = () =>
  way(11, '-14 253, 86 247, 277 251, 377 245, 468 251, 558 249, 669 251, 699 245, 725 237') +
  way(11, '166 643, 217 635, 287 635, 357 627, 458 631, 484 619')

/**
 * These are fixed map coordinates and do not follow the table. The pool around 251 747, for
 * example, belongs to the waterfall at -66 25 of area 21, whose middle is 316.5 715: together
 * 250.5 740. Whoever moves that waterfall has to move its pool as well.
 */
const waters = () =>
  water(river('166 449 9, 213 455 10, 267 479 13, 327 475 13, 387 445 12, 488 431 9')) +
  water(river('438 599 7, 468 609 14, 518 615 17, 578 601 13, 628 577 11, 679 565 8')) +
  water(outline('428 335, 466 311, 518 313, 556 333, 542 359, 494 369, 442 361')) +
  // Below the two waterfalls
  water(outline('211 747, 251 737, 291 747, 277 761, 227 761')) +
  water(outline('444 747, 484 737, 524 747, 510 761, 460 761'))

export function drawTrapMap(): string {
  const grounds = (...names: GroundName[]) => names.map(name => land(name, allOf(name))).join('')
  // Each list gets the middle of its area as its starting point, so the depths are those of the
  // whole map. That lets inOrder put a tall tree of a lower row in front of things in the row
  // above.
  const things = Object.values(areas).flatMap(([, ...lists], i) => standing(lists.join(', '), ...at(i, 0, 0)))
  return svg(
    WIDTH,
    HEIGHT,
    land('grass', wholeMap(WIDTH, HEIGHT)) +
      grounds('wood', 'jungle') +
      // They end below the ground that lies over them.
      ways() +
      waters() +
      grounds('dusk', 'dry', 'rock', 'ash', 'snow') +
      sky(allOf('sky')) +
      inOrder(things),
  )
}
