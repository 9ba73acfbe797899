/*
 * Gathers the signs of the home page, partly by borrowing finished objects by name and partly by
 * painting its own. Both kinds are functions that take a layer, so the table at the end can mix
 * them freely. The borrowed ones are looked up while that table is being built, except for the
 * trap, which is fetched when its sign is drawn. In the painted ones the order of calls decides
 * what covers what.
 */
import { curve, ellipse, ink, intersect, ivory, type Layer, mix, polygon, rectangle, stroke, turned } from '../drawing'
import { allObjects } from './allObjects'
import { around, bit, body, type Drawing, type Drawings, ngon, star } from './tools'

const gold = '#ffc83d'
const red = '#e5483f'

/**
 * The name is given without its "icons/" prefix. A wrong one throws here, which for the entries of
 * the table means as soon as the module loads and not first when a picture is drawn.
 */
const object = (name: string): Drawing => {
  const drawing = allObjects[`icons/${name}`]
  if (!drawing) throw new Error(`There is no object "${name}"`)
  return drawing
}

type SchoolColours = { wall: string; roof: string; door: string; glass: string }

/** The Institution: a school with a clock tower. */
const school =
  ({ wall, roof, door, glass }: SchoolColours): Drawing =>
  on => {
    body(on, rectangle(8, 58, 112, 62, 3), wall, { shadow: [6, 0] })
    body(on, polygon([2, 62], [14, 40], [114, 40], [126, 62]), roof, { shadow: [0, 6] })
    // The tower is painted over the low building and its roof and hides their middle. Its own
    // roof, the clock and the door must follow it for the same reason.
    body(on, rectangle(40, 34, 48, 86), wall, { shadow: [7, 0] })
    body(
      on,
      curve([
        [34, 40, 1],
        [64, 8, 1],
        [94, 40, 1],
      ]),
      roof,
      { shadow: [4, 5] },
    )
    bit(on, ellipse(64, 52, 12), ivory, { shadow: null })
    on.line(stroke([64, 44, 1], [64, 52, 1], [70, 55, 1]), 3.4)
    // The windows are 12 wide, so starting at 16 and 100 they are mirrored about the middle at x
    // 64.
    for (const x of [16, 100])
      bit(
        on,
        curve([
          [x, 98, 1],
          [x, 80],
          [x + 6, 74],
          [x + 12, 80],
          [x + 12, 98, 1],
        ]),
        glass,
        { shadow: null },
      )
    bit(
      on,
      curve([
        [50, 120, 1],
        [50, 90],
        [64, 78],
        [78, 90],
        [78, 120, 1],
      ]),
      door,
      { shadow: [4, 0] },
    )
    on.line(stroke([64, 82], [64, 118]), 3)
  }

const road: Drawing = on => {
  const disc = ellipse(64, 64, 56)
  body(on, disc, '#7cc5ee', { shadow: null })
  // Cuts a shape to the disc. The sky's glow, hills and road may therefore be drawn out to 0 and
  // 128, past the disc's edge at 8 and 120, without spilling over.
  const inside = (shape: ReturnType<typeof ellipse>, colour: string) => on.fill(intersect(shape, disc), colour)
  inside(star(64, 56, 40, { points: 12, inner: 0.72, tips: 'sharp' }), '#fff0a8')
  inside(ellipse(64, 56, 22), gold)
  inside(
    curve([
      [0, 66, 1],
      [40, 56],
      [90, 62],
      [128, 56, 1],
      [128, 128, 1],
      [0, 128, 1],
    ]),
    '#7ccb52',
  )
  // The road comes after the hills and winds from a narrow start at the horizon, 10 wide, to 84
  // wide at the bottom, where the disc trims it.
  inside(
    curve([
      [60, 60, 1],
      [70, 60, 1],
      [64, 74],
      [92, 92],
      [104, 128, 1],
      [20, 128, 1],
      [34, 100],
      [66, 86],
      [50, 74],
    ]),
    '#f6e3b0',
  )
  on.line(stroke([24, 54], [38, 34], [58, 24]), 4.5, '#d6f1ff')
}

const exam: Drawing = on => {
  body(on, turned(rectangle(16, 8, 82, 108, 7), -5, 60, 64), ivory)
  for (const y of [34, 58, 82]) {
    // Ticks and lines are not turned with the sheet. Instead each line rises by 3 over its length
    // of 28, about 6 degrees, which comes close to the sheet's tilt of 5.
    on.line(stroke([28, y + 1], [34, y + 7], [44, y - 7]), 5.5, '#3fa83a').line(stroke([54, y], [82, y - 3]), 5, '#a7b0d6')
  }
  // The pencil is laid out upright with its point at (93, 118), and each part is turned by the
  // same angle round the same spot, so the parts stay joined. The point ends up near (67, 110), at
  // the lower left.
  const pencil = (shape: ReturnType<typeof ellipse>) => turned(shape, 38, 92, 76)
  body(on, pencil(rectangle(83, 30, 20, 66, 2)), gold, { shadow: [5, 0] })
  body(on, pencil(rectangle(83, 20, 20, 14, 5)), '#ff8fa3', { shadow: [4, 0] })
  body(on, pencil(polygon([83, 96], [103, 96], [93, 118])), '#ffe3c2', { shadow: null })
  // The lead ends in the same point as the wooden tip and is 8 wide at y 109, where the tip is
  // just over 8 wide, so it fills the end of the cone.
  on.fill(pencil(polygon([89, 109], [97, 109], [93, 118])), ink)
}

function crest(on: Layer, x: number, y: number, tilt: number, colour: string): void {
  // Gives the shield at full size or drawn in on all sides: 0 makes half sizes of 30 by 38, and 7
  // makes 23 by 31, which leaves the gold rim.
  const shape = (inset: number) => {
    const [w, h] = [30 - inset, 38 - inset]
    return turned(
      curve([
        [x - w, y - h, 1],
        [x + w, y - h, 1],
        [x + w * 0.95, y + h * 0.2],
        [x, y + h, 1],
        [x - w * 0.95, y + h * 0.2],
      ]),
      tilt,
      x,
      y,
    )
  }
  body(on, shape(0), gold, { shadow: [4, 4] })
  on.fill(shape(7), colour)
  // The rectangle starts at the centre line and turns with the shield, so the cut darkens exactly
  // the right half. It is larger than that half, which leaves the edge to the shield.
  on.fill(intersect(shape(7), turned(rectangle(x, y - 40, 40, 90), tilt, x, y)), mix(colour, ink, 0.22))
}

const clans: Drawing = on => {
  crest(on, 38, 56, -14, red)
  // The shields overlap between about x 60 and 68; the second lies on top, and the star then
  // covers the place where they meet.
  crest(on, 90, 56, 14, '#3f8fe8')
  body(on, star(64, 86, 30, { points: 8, inner: 0.6, tips: 'sharp' }), '#ffdf5c', { shadow: [3, 4] })
}

const league: Drawing = on => {
  for (const side of [-1, 1] as const) {
    for (let i = 0; i < 6; i++) {
      // The side mirrors the angle, so both branches carry six leaves in steps of 25 degrees, from
      // 160 down to 35. The hexagon painted afterwards covers their inner ends.
      const degrees = side * (160 - i * 25)
      const [x, y] = around(64, 62, 48, degrees)
      body(on, ellipse(x, y, 8, 16, degrees + side * 24), i % 2 ? '#6fcf5c' : '#57b84a', { shadow: [3, 3], outline: 3.8 })
    }
  }
  body(on, ngon(64, 62, 40, 6), gold, { shadow: [5, 5] })
  bit(on, ngon(64, 62, 29, 6), '#7b55ee', { shadow: null })
  on.fill(star(64, 63, 19), '#fff3b8')
}

const events: Drawing = on => {
  // The violet head is a mark from 0 to 128 on a sheet that spans 8 to 112, so it counts on marks
  // being cut to the shape they belong to.
  body(on, rectangle(8, 22, 104, 94, 12), ivory, { shadow: [6, 7], marks: [[rectangle(0, 0, 128, 50), '#7b55ee']] })
  on.line(stroke([9, 50], [111, 50]), 3.4)
  for (const x of [34, 86]) bit(on, rectangle(x - 6, 10, 12, 26, 6), '#c9d3e6')
  body(on, star(66, 84, 42, { tips: 'sharp', inner: 0.5 }), gold, { shadow: [4, 5] })
}

const trapAndExplore: Drawing = on => {
  object('trap')(on)
  // The trap is shrunk to 0.86 and moved down by 14 before the flag exists, so the flag keeps its
  // own coordinates. Placing takes in all paint on the layer, so the drawing expects to start on
  // an empty one.
  for (const layer of [on]) layer.place(0, 14, 0.86, 1)
  const flag = curve([
    [92, 6, 1],
    [108, 2],
    [126, 10, 1],
    [120, 20, 1],
    [126, 32, 1],
    [108, 26],
    [92, 30, 1],
  ])
  on.line(stroke([91, 6], [91, 52]), 9).line(stroke([91, 6], [91, 52]), 4, '#b97a45')
  body(on, flag, red, { shadow: [3, 4], outline: 4 })
}

/** Signs of the main menu and of the ways to play. Some are small objects that other screens show as well. */
export const homeIcons: Drawings = {
  'ui/home_page/quest': object('notepad'),
  'ui/home_page/shop': object('cart'),
  'ui/home_page/scroll-icon': object('scroll'),
  'ui/home_page/rankings-icon': object('podium'),
  'ui/home_page/rankings-icon-2': object('trophy'),
  'ui/home_page/battle-online-icon': object('swords'),
  'ui/home_page/study-and-battle-icon': object('graduation-cap'),
  'ui/home_page/messages': object('envelope'),
  'ui/home_page/chat': object('chat'),
  'ui/home_page/town': object('house'),
  'ui/home_page/map': object('map'),
  'ui/home_page/library-icon': object('books'),
  'ui/home_page/trap-and-explore-icon': trapAndExplore,
  'ui/home_page/weekly-events': events,
  'ui/home_page/clan-wars': clans,
  'ui/home_page/exam': exam,
  'ui/home_page/league': league,
  'ui/home_page/institution-icon': school({ wall: '#ffe9c2', roof: red, door: '#a8633c', glass: '#8fdcff' }),
  'ui/home_page/institution-icon-locked': school({ wall: '#c3c8da', roof: '#8d93ad', door: '#6d7391', glass: '#dfe4f2' }),
  'ui/home_page/brightway_road': road,
  'ui/trophy': object('trophy'),
}
