/*
 * Draws floors, walls and fittings of rooms and lays each under its tile codes. Whole cells such
 * as `upper`, `lower`, `cap` and `side` are plain strings, and the special pieces put more bars on
 * top of them. Pieces for one side are drawn once and flipped for the other. A front wall needs
 * two codes, the lower one numbered 16 above the upper. The colours and `boards` are exported for
 * other rooms' furniture.
 */
import { ellipse } from '../../drawing'
import { bar, cover, dot, flipped, outline, picture, plain, soft } from '../paint'
import { lay, layAll } from './pieces'

// Rooms: floor and walls. Walls are seen from the front at the back of a room and from above elsewhere.

export const room = {
  floor: '#e2b27c',
  plank: '#d6a26c',
  gap: '#bd8958',
  wall: '#7f9be0',
  wallLight: '#94aeea',
  wallDark: '#6580c8',
  wood: '#b5744a',
  woodLight: '#d0925f',
  woodDark: '#8a5238',
  cap: '#211d3f',
  edge: '#6b66ab',
  gold: '#f2b23a',
  goldLight: '#ffd978',
  cream: '#fff6e2',
} as const

/** Carpets, curtains and mats. Each hall dyes them in its own colour. */
export const cloth = { base: '#c9414f', light: '#dd5f62', dark: '#a02f48', pattern: '#ea8578' } as const

export const boards = (base: string, plank: string, gap: string, shift = 0): string =>
  cover(base) +
  [0, 1, 2, 3]
    .map(i => {
      // Four planks, each 16 high, fill the cell.
      const y = i * 16
      // The remainder scatters the joints but keeps them between 4 and 53, inside the cell.
      // Without a shift they fall at 4, 33, 12 and 41; another shift gives a floor whose joints
      // don't line up with these.
      const joint = bar(((i * 29 + shift) % 50) + 4, y, 1.6, 16, gap)
      // Every second plank is tinted, starting below the gap line so that the line keeps its
      // colour.
      return bar(-1, y, 66, 1.6, gap) + joint + (i % 2 ? bar(-1, y + 1.6, 66, 14.4, plank, 0, 'fill-opacity=".45"') : '')
    })
    .join('')

const floor = boards(room.floor, room.plank, room.gap)
const cap = cover(room.cap)

/** A wall seen from the front is two cells high: paper above, panels below. */
const upper =
  cover(room.wall) +
  bar(-1, -1, 66, 13, room.cap) +
  bar(-1, 10, 66, 5, room.edge) +
  bar(-1, 15, 66, 6, room.goldLight) +
  bar(-1, 21, 66, 5, room.wallDark) +
  bar(8, 26, 16, 40, room.wallLight) +
  bar(40, 26, 16, 40, room.wallLight)
const panel = (x: number) =>
  bar(x, 23, 24, 26, room.woodDark, 3) + bar(x + 2, 25, 22, 24, room.woodLight, 2) + bar(x + 4, 28, 18, 19, room.wood, 2)
/**
 * The pale stripes stand at 8 and 40 as in `upper`, so the wallpaper runs on across the two cells.
 * The wood is painted afterwards and cuts them off.
 */
const lower =
  cover(room.wall) +
  bar(8, -1, 16, 16, room.wallLight) +
  bar(40, -1, 16, 16, room.wallLight) +
  bar(-1, 14, 66, 46, room.wood) +
  bar(-1, 12, 66, 6, room.woodLight) +
  panel(4) +
  panel(36) +
  bar(-1, 54, 66, 7, room.woodDark) +
  bar(-1, 60, 66, 6, '#a8744c')

// The next ones are drawn with the room on their right; the pieces on the other side are the same, flipped.
const LINE = '#46417c'
const side = cap + bar(48, -1, 18, 66, room.edge) + bar(46, -1, 3, 66, LINE)
/**
 * The wide, faint bar is the glow and must lie under the lamp.
 */
const lamp =
  side + bar(50, 19, 14, 26, room.goldLight, 6, 'fill-opacity=".35"') + bar(52, 22, 10, 20, room.gold, 4) + bar(54, 25, 6, 12, '#fff3c4', 3)
/**
 * In the upper cell the post starts at 12 and leaves the dark cap free; in the lower one it starts
 * at -1 and runs through.
 */
const jamb = (wall: string, top: number) => wall + bar(46, top, 20, 66, room.woodLight) + bar(46, top, 4, 66, room.woodDark)
/**
 * The drawing itself is the key. Two entries with the same drawing would become one, and the codes
 * of the first would never be laid.
 */
const sides: Record<string, readonly [left: string, right: string]> = {
  [side]: ['in049S', 'in054S'],
  [lamp]: ['in075S', 'in091S'],
  [upper + bar(-1, -1, 50, 66, room.cap) + bar(48, 10, 6, 56, room.edge)]: ['in017S', 'in022S'],
  [lower + bar(-1, -1, 50, 66, room.cap) + bar(48, -1, 6, 66, room.edge)]: ['in033S', 'in038S'],
  [upper + bar(52, -1, 14, 66, room.wallDark) + bar(-1, -1, 66, 13, room.cap) + bar(58, -1, 8, 12, room.edge)]: ['in085S', 'in082S'],
  [lower + bar(52, -1, 14, 62, room.woodDark)]: ['in101S', 'in098S'],
  // A doorway between two rooms
  [jamb(upper, 12)]: ['in105S', 'in107S'],
  [jamb(lower, -1)]: ['in121S', 'in123S'],
  // The way out
  [cap +
    bar(44, -1, 22, 66, room.woodLight) +
    bar(44, -1, 4, 66, room.woodDark) +
    bar(-1, -1, 45, 12, room.edge) +
    bar(-1, 11, 45, 3, LINE)]: ['in137S', 'in139S'],
  [cap + bar(44, -1, 22, 66, room.woodLight) + bar(44, -1, 4, 66, room.woodDark)]: ['in153S', 'in155S'],
}
// The first code gets the drawing as it is, the second its mirror image.
for (const [drawing, [left, right]] of Object.entries(sides)) {
  lay(left, drawing)
  lay(right, flipped(drawing))
}

for (const code of 'in016S in023S in032S in039S in048S in055S in074S in092S in112S in119S in064S in071S'.split(' ')) lay(code, cap)
for (const code of 'in128S in129S in130S in131S in134S in135S in076S'.split(' ')) lay(code, cap)
// Plain wall. These three codes belong above the three of the next line: `in021S` over `in037S`,
// and so on.
for (const code of ['in021S', 'in083S', 'in084S']) lay(code, upper)
for (const code of ['in037S', 'in099S', 'in100S']) lay(code, lower)

/** The wall below a room, seen from above. */
const front = cap + bar(-1, -1, 66, 12, room.edge) + bar(-1, 11, 66, 3, LINE)
for (const code of ['in114S', 'in115S', 'in060S']) lay(code, front)

const column = { base: '#8d88cc', light: '#a7a2e0' }
/**
 * The dark shape ends at 56 and the red one on top of it at 52, which leaves an edge of 4 as the
 * mat's thickness.
 */
const mat =
  bar(6, 10, 52, 46, cloth.dark, 5) +
  bar(6, 8, 52, 44, cloth.base, 5) +
  bar(12, 14, 40, 32, room.goldLight, 3) +
  bar(15, 17, 34, 26, cloth.light, 2)

// The shift of 23 moves the joints of `in001` to 27, 6, 35 and 14, so it doesn't repeat the plain
// floor. `in113S` and `in118S` cover most of the front wall with the cap and leave a short piece
// at one end.
layAll({
  in000: floor,
  in001: boards(room.floor, room.plank, room.gap, 23) + bar(20, 20, 22, 8, room.plank, 2),
  in113S: front + bar(-1, -1, 49, 66, room.cap),
  in118S: front + bar(15, -1, 51, 66, room.cap),
  in043S:
    upper +
    bar(14, 14, 36, 52, room.edge) +
    bar(18, 14, 26, 52, column.base) +
    bar(22, 18, 7, 48, column.light) +
    bar(10, 12, 44, 10, column.base, 3),
  in059S:
    lower +
    bar(14, -1, 36, 66, room.edge) +
    bar(18, -1, 26, 66, column.base) +
    bar(22, -1, 7, 58, column.light) +
    bar(10, 48, 44, 16, room.edge, 3) +
    bar(13, 50, 38, 6, column.light, 3),
  in106:
    bar(-1, -1, 66, 26, room.woodLight) +
    bar(-1, 22, 66, 6, room.woodDark) +
    bar(-1, -1, 66, 12, room.cap) +
    bar(-1, 10, 66, 4, room.edge) +
    dot(32, 18, 6, 6, room.gold),
  in138: floor + mat,
  in154: cover('#f7e8b8') + bar(-1, 30, 66, 36, '#fff6d8'),
})

// Small houses: a shelf with a pot on the side walls, a tiled kitchen

const shelf = (x: number) =>
  bar(x, 34, 14, 5, room.woodLight, 2) +
  picture(on => {
    // The pot stands on the board at 34. The plant is painted after it and reaches down to 24,
    // over the pot's rim at 22.
    soft(on, outline('2 22!, 12 22!, 10 34!, 4 34!', x, 0), '#d9704a', plain)
    on.fill(ellipse(x + 7, 17, 7), '#57b865')
  })
/**
 * Half a unit of overlap on each side closes the seams between tiles set 32 apart.
 */
const tile = (x: number, y: number, colour: string) =>
  bar(x - 0.5, y - 0.5, 33, 33, colour) + bar(x + 4, y + 4, 12, 3, '#ffffff', 1.5, 'fill-opacity=".5"')

layAll({
  in065S: () => side + shelf(50),
  // Only the wall is flipped. The shelf is drawn afterwards at 0, because its `x` already counts
  // from the left of the finished cell.
  in070S: () => flipped(side) + shelf(0),
  in2024: tile(0, 0, '#f3e8d6') + tile(32, 0, '#a9c3e6') + tile(0, 32, '#a9c3e6') + tile(32, 32, '#f3e8d6'),
})
