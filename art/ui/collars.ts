/*
 * Paints the collar icons, each as a function that draws on the layer it is handed. Apart from the
 * fur one, which cuts its own shape, they share the same neck ring, laid down in one colour with a
 * dark inner side. Ornaments are placed by an angle along the front, which is turned into a point
 * and a matching tilt. Later paint covers earlier paint, so the order of calls is the depth:
 * spikes, teeth and wings come before the ring that hides their roots, buckles and stones after
 * it.
 */
import { curve, ellipse, ink, type Layer, limb, mix, polygon, rectangle, type Shape, stroke, subtract, turned, unite } from '../drawing'
import { bit, body, type Drawing, type Drawings, shine, star } from './tools'

const gold = '#ffc83d'

/** A place on the front of the collar: 0 degrees is the middle, negative ones lie to the left. */
const front = (degrees: number, reach = 1): [x: number, y: number] => {
  const angle = (degrees * Math.PI) / 180
  // The point runs on an ellipse with radii 50 and 27 around (64, 40): 0 degrees gives (64, 67),
  // the middle of the front, and 90 gives (114, 40). A reach above 1 moves it outwards, one below
  // 1 inwards.
  return [64 + Math.sin(angle) * 50 * reach, 40 + Math.cos(angle) * 27 * reach]
}

/** The ring around the neck, seen from the front and a little from above. */
const ring = (): Shape => subtract(ellipse(64, 44, 58, 37), ellipse(64, 35, 43, 20))

/**
 * The ring is 26 deep at the front (y 55 to 81) but only 8 at the back (y 7 to 15), which makes
 * the view from above.
 */
function band(on: Layer, colour: string, marks: readonly (readonly [Shape, string])[] = []): void {
  body(on, ring(), colour, { shadow: [4, 6], marks })
  // The opening less a like ellipse set 5 lower leaves a crescent under the back edge, from y 15
  // to 20 in the middle. It stands for the inside of the back, hence the colour mixed with ink.
  on.fill(subtract(ellipse(64, 35, 43, 20), ellipse(64, 40, 44, 20)), mix(colour, ink, 0.55))
}

/** Pieces along the front, from the sides to the middle, so that the middle one lies on top. */
function along(degrees: readonly number[], draw: (x: number, y: number, tilt: number, degrees: number) => void): void {
  // Sorting a copy leaves the caller's list alone. Equal distances keep their order, so -62 is
  // drawn before 62. The tilt has the opposite sign to the angle, which makes hanging pieces fan
  // outwards: 62 gives about -38 degrees.
  for (const at of [...degrees].sort((a, b) => Math.abs(b) - Math.abs(a))) draw(...front(at), -at * 0.62, at)
}

const feather =
  (colours: readonly string[]): Drawing =>
  on => {
    band(on, '#b97a45')
    along([-62, -31, 0, 31, 62], (x, y, tilt, degrees) => {
      // The pieces arrive from the outside in, so the colour is found from the angle and not by
      // counting: -62 gives index 0, 0 gives 2 and 62 gives 4. A list with fewer than five colours
      // falls back to white.
      const colour = colours[Math.round((degrees + 62) / 31)] ?? '#ffffff'
      const shape = turned(
        curve([
          [x, y - 4, 1],
          [x + 12, y + 14],
          [x + 10, y + 34],
          [x, y + 50, 1],
          [x - 10, y + 34],
          [x - 12, y + 14],
        ]),
        tilt,
        x,
        y,
      )
      body(on, shape, colour, { shadow: [4, 4], outline: 3.8 })
      on.line(turned(stroke([x, y], [x, y + 42]), tilt, x, y), 2.6, mix(colour, ink, 0.4))
    })
    // The beads need a second round after the feathers; drawn in the first one, a bead could be
    // covered by the next feather.
    along([-62, -31, 0, 31, 62], (x, y) => bit(on, ellipse(x, y, 6), gold, { shadow: [2, 2] }))
  }

/**
 * The cloth and its dots come before the band, which then hides the upper hem and a sliver of the
 * two outer dots at y 80.
 */
const cloth: Drawing = on => {
  body(
    on,
    curve([
      [10, 50, 1],
      [64, 74],
      [118, 50, 1],
      [92, 92],
      [66, 122, 1],
      [36, 92],
    ]),
    '#e5483f',
    { shadow: [7, 8] },
  )
  for (const [x, y] of [
    [40, 80],
    [64, 88],
    [88, 80],
    [52, 98],
    [76, 98],
    [64, 110],
  ] as const)
    on.fill(ellipse(x, y, 4), '#ffe3c2')
  band(on, '#ee5f50')
  for (const degrees of [-50, -20, 20, 50]) on.line(stroke(front(degrees, 0.9), front(degrees + 3, 1.12)), 2.6, '#a12c3c')
}

const fur: Drawing = on => {
  // Twenty-six ellipses, about 14 degrees apart, go once round the neck. Each is 28 wide and its
  // neighbour at most about 12 away, so no gaps open between them.
  const tufts = Array.from({ length: 26 }, (_, i) => {
    const angle = (i / 26) * Math.PI * 2
    return ellipse(64 + Math.sin(angle) * 50, 44 + Math.cos(angle) * 30, 14, 16)
  })
  // Uniting first gives the fur a single outline. The hole is cut last because the tufts reach
  // into the ring's own opening; at 38 by 16 it is smaller than that opening, 43 by 20, so a
  // fringe remains inside.
  body(on, subtract(unite(ring(), ...tufts), ellipse(64, 35, 38, 16)), '#e9d3b0', { shadow: [5, 7] })
  for (const degrees of [-75, -50, -25, 0, 25, 50, 75]) {
    const [x, y] = front(degrees)
    on.line(stroke([x - 5, y - 2], [x, y + 6], [x + 6, y]), 3.4, '#b58f62')
  }
  body(on, ellipse(64, 84, 12), '#b97a45', { shadow: [4, 4] })
}

const synthetic: Drawing = on => {
  // The inner ellipse sits 4 higher than the outer one, so the light strip is 9 wide at the front
  // (y 68 to 77) and 1 at the back (y 13 to 14).
  band(on, '#27b8a5', [[subtract(ellipse(64, 45, 54, 32), ellipse(64, 41, 52, 27)), '#d6fff0']])
  body(on, rectangle(40, 56, 48, 34, 9), '#3b4a86', { shadow: [5, 5] })
  body(on, rectangle(50, 64, 28, 18, 5), '#8fb2ff', { shadow: [3, 3], outline: 3 })
}

/** Square plates on a dark strap. */
const plates =
  (metal: string, strap: string, rivets: string): Drawing =>
  on => {
    band(on, strap)
    // Near the middle the plates stand about 22 apart but are 24 wide, so they overlap. Rivets are
    // painted together with their plate, so that the next plate can cover them as well.
    along([-78, -52, -26, 0, 26, 52, 78], (x, y, tilt) => {
      body(on, turned(rectangle(x - 12, y - 15, 24, 34, 5), tilt, x, y), metal, { shadow: [5, 5], outline: 4 })
      // Both rivets turn round the plate's point and not round their own centres, which keeps each
      // 7 from its end of the plate at every tilt.
      for (const dy of [-8, 12]) on.fill(turned(ellipse(x, y + dy, 2.8), tilt, x, y), rivets)
    })
  }

const leather: Drawing = on => {
  band(on, '#a8633c')
  // The stitches leave the middle free for the buckle: the innermost start at 28 degrees, at about
  // x 88, while the buckle ends at x 84.
  for (const degrees of [-80, -64, -48, -32, 32, 48, 64, 80])
    on.line(stroke(front(degrees - 4, 1.02), front(degrees + 4, 1.02)), 3.2, '#f0c38c')
  body(on, subtract(rectangle(44, 52, 40, 34, 8), rectangle(53, 61, 22, 16, 3)), gold, { shadow: [4, 4] })
  on.line(stroke([64, 58], [64, 78]), 8).line(stroke([64, 58], [64, 78]), 4, '#ffdf7a')
  body(on, ellipse(64, 104, 15), gold, { shadow: [4, 5] })
  on.fill(star(64, 104, 9), '#b8741a')
}

const teeth: Drawing = on => {
  // The teeth begin in the middle of the band's width and the band is painted over them, so only
  // the lower part shows. The long middle one runs from y 67 to 113, 32 past the band's edge.
  along([-72, -48, -24, 0, 24, 48, 72], (x, y, tilt, degrees) => {
    const length = degrees === 0 ? 46 : 34
    body(
      on,
      turned(
        curve([
          [x - 9, y, 1],
          [x + 9, y, 1],
          [x + 6, y + length * 0.6],
          [x, y + length, 1],
          [x - 7, y + length * 0.6],
        ]),
        tilt,
        x,
        y,
      ),
      '#fffdf4',
      { shadow: [4, 3], outline: 4 },
    )
  })
  band(on, '#4f9e52')
  for (const degrees of [-70, -46, -22, 2, 26, 50, 74]) on.fill(ellipse(...front(degrees, 1.02), 5.5, 4.5), '#2f6a48')
}

const scales: Drawing = on => {
  band(on, '#8c2440')
  // Repeats the ordering of the other helper because that one has no reach to set, and two rows at
  // different distances are needed here.
  const row = (degrees: readonly number[], reach: number, colour: string) => {
    for (const at of [...degrees].sort((a, b) => Math.abs(b) - Math.abs(a))) {
      const [x, y] = front(at, reach)
      const scale = curve([
        [x - 14, y - 14, 1],
        [x + 14, y - 14, 1],
        [x + 14, y + 4],
        [x, y + 22, 1],
        [x - 14, y + 4],
      ])
      body(on, turned(scale, -at * 0.6, x, y), colour, { shadow: [5, 5], outline: 4 })
      on.line(turned(stroke([x, y - 8], [x, y + 8]), -at * 0.6, x, y), 3, '#ffb35c')
    }
  }
  row([-78, -52, -26, 0, 26, 52, 78], 1.18, '#c23a3f')
  // These angles lie halfway between those of the first row, and the smaller reach puts them
  // higher. Painted second, they overlap the outer row like roof tiles.
  row([-65, -39, -13, 13, 39, 65], 0.98, '#f2602b')
  body(on, ellipse(64, 66, 12, 14), '#ffe14d', { shadow: [4, 4] })
  on.fill(ellipse(64, 66, 3, 9), ink)
}

const horns: Drawing = on => {
  along([-84, -56, -28, 0, 28, 56, 84], (x, y, tilt) => {
    const horn = (shape: Shape) => turned(shape, tilt * 1.3, x, y)
    body(on, horn(polygon([x - 12, y], [x + 12, y], [x, y + 44])), '#fff1c9', { shadow: [4, 0], outline: 4 })
    // The stripes get shorter towards the point: half of one is 6.2 wide at 14 down and 4 at 25
    // down, where the horn itself still has about 8.2 and 5.2.
    for (const dy of [14, 25]) on.line(horn(stroke([x - 9 + dy * 0.2, y + dy], [x + 9 - dy * 0.2, y + dy - 6])), 3.6, '#f0a62e')
  })
  band(on, '#e9c9ff', [[subtract(ellipse(64, 45, 55, 33), ellipse(64, 41, 52, 27)), '#ff8fc8']])
  along([-70, -42, -14, 14, 42, 70], (x, y) => bit(on, ellipse(x, y, 5.5), '#7bd0ff', { shadow: [2, 2] }))
}

/**
 * The stone is painted without a shadow; a light facet at the upper left and a dark one at the
 * lower right do that work, and the other two quarters keep the plain colour.
 */
const jewel = (on: Layer, x: number, y: number, size: number, colour: string) => {
  body(on, polygon([x, y - size], [x + size * 0.85, y], [x, y + size * 1.15], [x - size * 0.85, y]), colour, { shadow: null })
  on.fill(polygon([x, y - size], [x, y], [x - size * 0.85, y]), mix(colour, '#ffffff', 0.55))
  on.fill(polygon([x, y + size * 1.15], [x, y], [x + size * 0.85, y]), mix(colour, ink, 0.35))
}

const ultimate: Drawing = on => {
  // No spike stands at 0 degrees, since the gold medal painted later fills the middle.
  along([-66, -33, 33, 66], (x, y, tilt) =>
    body(on, turned(polygon([x - 10, y], [x + 10, y], [x, y + 34]), tilt * 1.2, x, y), '#cfd8e8', { shadow: [4, 0] }),
  )
  band(on, '#4a3f86', [[subtract(ellipse(64, 45, 56, 35), ellipse(64, 42, 55, 32)), gold]])
  along([-66, -33, 33, 66], (x, y) => bit(on, ellipse(x, y, 6.5), '#ff5a6e', { shadow: [2, 3] }))
  body(on, ellipse(64, 72, 22, 24), gold, { shadow: [5, 5] })
  jewel(on, 64, 71, 15, '#35b6ff')
}

const divine: Drawing = on => {
  for (const side of [-1, 1] as const) {
    // The longest feather comes first and each shorter, lower one overlaps it. The longest tip
    // lies at 64 ± 61.6, so it stays between x 2.4 and 125.6.
    for (const [length, drop] of [
      [56, 8],
      [50, 24],
      [40, 38],
    ] as const) {
      const tip: [number, number] = [64 + side * length * 1.1, 66 + drop]
      body(on, limb([64 + side * 12, 68, 9], [64 + side * length * 0.6, 70 + drop, 10], [...tip, 0.5]), '#ffffff', {
        shadow: [3, 5],
        outline: 4,
      })
    }
  }
  band(on, gold, [[subtract(ellipse(64, 45, 55, 33), ellipse(64, 41, 52, 27)), '#fff0b0']])
  body(on, star(64, 76, 30, { points: 12, inner: 0.74, tips: 'sharp' }), '#ffdf5c', { shadow: [4, 5] })
  bit(on, ellipse(64, 76, 15), '#7b55ee', { shadow: [4, 4] })
  shine(on, 59, 71, 4, 3, -20)
}

const theOne: Drawing = on => {
  along([-88, -58, 58, 88], (x, y, tilt) =>
    body(on, turned(polygon([x - 11, y - 4], [x + 11, y - 4], [x, y + 24]), tilt * 1.3, x, y), '#fff0a8', { shadow: [3, 0], outline: 4 }),
  )
  // Here the inner ellipse sits lower than the outer one, so the strip shows along the back and
  // sides and vanishes at the front middle, where the outer ends at y 76 and the inner at 77.
  band(on, '#ffb81f', [[subtract(ellipse(64, 42, 56, 34), ellipse(64, 43, 54, 34)), '#fff3b8']])
  const runes = [
    [-72, 0],
    [-52, 1],
    [-32, 2],
    [32, 1],
    [52, 0],
    [72, 2],
  ] as const
  for (const [degrees, kind] of runes) {
    const [x, y] = front(degrees, 1.02)
    // All three signs are built around the point and the kind picks one by index, so a kind has to
    // be 0, 1 or 2; any other number would draw nothing.
    const rune = [
      stroke([x - 3, y - 8, 1], [x + 4, y, 1], [x - 3, y + 8, 1]),
      stroke([x, y - 7, 1], [x, y + 7, 1]),
      stroke([x - 4, y + 5, 1], [x, y - 7, 1], [x + 4, y + 5, 1]),
    ][kind]
    if (rune) on.line(rune, 3.6, '#c23a2a')
  }
  for (const [x, y, size] of [
    [10, 14, 9],
    [116, 8, 12],
    [34, 98, 8],
  ] as const)
    bit(on, star(x, y, size, { points: 4, inner: 0.4, tips: 'curved' }), '#fff6cc', { shadow: null })
  body(on, star(64, 72, 25, { points: 4, inner: 0.42, tips: 'curved' }), '#ffffff', { shadow: [3, 4] })
  on.fill(star(64, 72, 15, { points: 4, inner: 0.42, tips: 'curved' }), '#8fe8ff')
}

/** From the cheapest to the one that hardly anybody finds. */
export const collars: Drawings = {
  'collars/1feather_collar': feather(['#7bd0ff', '#ffffff', '#ff8a5c', '#ffffff', '#7bd0ff']),
  'collars/2cloth_collar': cloth,
  'collars/3fur_collar': fur,
  'collars/4synthetic_collar': synthetic,
  'collars/5bronze_plate_collar': plates('#d98f55', '#6b3f2c', '#8c4a2f'),
  'collars/6leather_collar': leather,
  'collars/7iron_plate_collar': plates('#b4bfd6', '#3f4464', '#6d7796'),
  'collars/8crocodile_tooth_collar': teeth,
  'collars/9dragon_plate_collar': scales,
  'collars/10unicorn_spiked_collar': horns,
  'collars/11ultimate_collar': ultimate,
  'collars/12collar_of_the_gods': divine,
  'collars/13the_one_collar': theOne,
}
