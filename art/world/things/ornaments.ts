/*
 * Paints the furnishings of indoor walls and floors as SVG strings and pairs each with a mask of
 * cells. A drawing hands `picture` a callback that lays shapes on a layer from back to front, so a
 * later call covers an earlier one and the order of the lines matters. Pieces that stand on the
 * floor put the string of `roomShadow` ahead of the picture, which keeps the shadow beneath. The
 * table at the end joins drawings to masks.
 */
import { ellipse, ink, intersect, rectangle, stroke, turned } from '../../drawing'
import { room } from '../ground/walls'
import { inked, outline, picture, plain, soft, trace } from '../paint'
import { type Things, thing } from './thing'
import { roomShadow } from './tools'

// What hangs on the walls and stands about in the halls.

const banner = () =>
  picture(on => {
    soft(on, outline('14 8!, 50 8!, 50 56!, 32 46!, 14 56!'), '#8a5cf0', { shadow: [5, 0] })
    on.fill(rectangle(10, 4, 44, 6, 3), room.gold)
    on.fill(ellipse(32, 28, 9), room.goldLight)
  })

const clock = () =>
  roomShadow(32, 120, 24, 7) +
  picture(on => {
    // The case runs from y 18 over 102 units to 120, the height of the shadow's middle; move one
    // without the other and the clock floats.
    soft(on, rectangle(10, 18, 44, 102, 7), room.woodDark, { shadow: [5, 0] })
    soft(on, outline('6 24!, 32 2, 58 24!'), room.wood, plain)
    inked(on, ellipse(32, 40, 15), '#fffdf4', { outline: 2.2 })
    on.line(trace('32 40, 32 31'), 2.4)
    on.line(trace('32 40, 39 43'), 2.4)
    on.fill(rectangle(20, 66, 24, 44, 4), '#5d3340')
    on.line(trace('32 66, 36 92'), 2.4, room.gold)
    on.fill(ellipse(36, 94, 6), room.goldLight)
  })

const telescope = () =>
  roomShadow(32, 120, 24, 6) +
  picture(on => {
    for (const x of [14, 32, 50]) on.line(stroke([32, 66], [x, 118]), 5, room.woodDark)
    // Tube and end piece are laid out flat and then turned by the same three numbers, so they stay
    // in line; change both calls together.
    const tube = turned(rectangle(6, 34, 52, 17, 4), -32, 32, 44)
    inked(on, tube, '#e0914a', { outline: 2.4, shadow: [3, 5] })
    const end = turned(rectangle(46, 30, 16, 24, 4), -32, 32, 44)
    inked(on, end, room.gold, { outline: 2.4, shadow: [3, 4] })
    inked(on, ellipse(32, 58, 7), room.gold, { outline: 2.2, shadow: null })
  })

const portrait = () =>
  picture(on => {
    inked(on, ellipse(32, 30, 24, 26), room.gold, { outline: 2.2, shadow: [4, 4] })
    // Kept as a shape because it also trims what follows: the hill reaches down to y 70, but the
    // frame's opening ends at 49.
    const hole = ellipse(32, 30, 17, 19)
    on.fill(hole, '#a9dcff')
    on.fill(intersect(ellipse(32, 54, 20, 16), hole), '#57a86a')
    on.fill(ellipse(32, 28, 8.5), '#ffd9b8')
    on.fill(intersect(outline('22 28, 23 17, 32 14, 42 18, 42 28, 36 21, 28 22'), hole), '#8a5238')
  })

const lute = () =>
  picture(on => {
    on.line(trace('42 4, 32 36'), 7, room.woodDark)
    soft(on, rectangle(38, 0, 12, 9, 2), room.woodDark, plain)
    inked(on, outline('32 22, 42 32, 42 48, 28 60, 14 52, 13 38, 22 26'), '#e09a4c', { outline: 2.4, shadow: [6, 5] })
    on.fill(ellipse(28, 42, 6), '#5d3340')
    // The shift of 2 to either side gives strings from x 40 and 44 at the top to 25 and 29 below,
    // drawn last to cross neck and body.
    for (const d of [-2, 2]) on.line(trace('42 8, 27 50', d, 0), 1.4, '#fff6e2')
  })

const armour = () =>
  roomShadow(32, 184, 24, 7) +
  picture(on => {
    inked(on, rectangle(14, 166, 36, 18, 4), '#8a5238', { shadow: [0, 6] })
    // The legs end at y 168, two units into the base, and start at 128, where the body painted
    // next hides their tops.
    for (const x of [18, 34]) inked(on, rectangle(x, 128, 12, 40, 4), '#aeb9d2', { shadow: [4, 0] })
    inked(on, outline('10 84!, 32 76, 54 84!, 50 130!, 32 136, 14 130!'), '#c9d2e6', { shadow: [8, 4] })
    for (const x of [8, 56]) inked(on, ellipse(x, 92, 8, 12), '#aeb9d2', { shadow: [3, 3] })
    inked(on, outline('14 72!, 14 48, 32 34, 50 48, 50 72!, 32 78'), '#c9d2e6', { shadow: [8, 4] })
    on.fill(rectangle(18, 54, 28, 6, 3), ink)
    inked(on, outline('30 36!, 26 14, 44 8, 56 20, 44 22, 36 36!'), '#e5583f', { shadow: [4, 3] })
    inked(on, ellipse(32, 104, 8), '#f2b23a', { outline: 2, shadow: null })
  })

const practice = () =>
  roomShadow(32, 122, 22, 6) +
  picture(on => {
    inked(on, rectangle(28, 60, 8, 60, 3), '#a8744c', plain)
    inked(on, rectangle(6, 62, 52, 9, 4), '#a8744c', plain)
    inked(on, outline('16 54!, 48 54!, 50 94, 32 100, 14 94'), '#f0c860', { shadow: [7, 5] })
    inked(on, ellipse(32, 34, 18), '#f7e0a8', { shadow: [5, 5] })
    for (const x of [25, 39]) on.fill(ellipse(x, 32, 2.6), ink)
    inked(on, ellipse(32, 76, 9), '#fffdf4', { outline: 2, shadow: null })
    on.fill(ellipse(32, 76, 5), '#e5483f')
  })

const shield = () =>
  picture(on => {
    const all = outline('14 14!, 32 8, 50 14!, 49 38, 32 58!, 15 38')
    inked(on, all, '#c9414f', { outline: 2.4, shadow: [6, 5] })
    // Both bands are cut by the shield's outline, so they may be plain bars longer than the shield
    // itself.
    on.fill(intersect(rectangle(28, 0, 8, 64), all), '#ffd978')
    on.fill(intersect(rectangle(0, 26, 64, 8), all), '#ffd978')
  })

const halberd = () =>
  picture(on => {
    inked(on, rectangle(50, -4, 6, 72, 2), '#b5744a', { outline: 2, shadow: null })
    inked(on, outline('50 4!, 34 0, 30 18, 36 32, 50 26!'), '#c9d2e6', { outline: 2.2, shadow: [4, 4] })
  })

/**
 * A mask row stands for 64 units of drawing: the armour, whose foot is at y 184, needs three.
 */
export const ornaments: Things = {
  banner: thing('S', banner),
  clock: thing('A|S', clock),
  portrait: thing('S', portrait),
  lute: thing('S', lute),
  telescope: thing('s|s', telescope),
  armour: thing('A|S|S', armour),
  dummy: thing('S|S', practice),
  shield: thing('s', shield),
  halberd: thing('s', halberd),
}
