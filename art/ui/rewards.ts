/*
 * Draws the icons for points, coins, items, gems and medals and exports them by key. Parts are
 * painted from back to front, so the order of calls decides what hides what, and shading is laid
 * over the finished piece. Where a picture comes in several colours, a factory takes the colours
 * and returns the drawing, so one set of coordinates serves all its variants. The sword differs:
 * it paints at once on the layer it is given, at the caller's angle and scale.
 */
import { curve, ellipse, ink, intersect, type Layer, limb, mix, polygon, rectangle, stroke, subtract, turned, unite } from '../drawing'
import { bit, body, type Drawing, type Drawings, ngon, shine, star } from './tools'

const gold = '#ffc83d'
const bone = '#fff4dc'

/** A round token with a raised rim, on which points and coins are stamped. */
function token(on: Layer, colour: string, rim = mix(colour, '#ffffff', 0.25)): void {
  body(on, ellipse(64, 64, 54), rim, { shadow: [6, 7] })
  on.fill(ellipse(64, 64, 43), mix(colour, ink, 0.3))
  // This disc is 1 smaller than the dark one and moved 1 right and 2 down. The dark one stays in
  // view as a crescent, 2 wide at the left and 3 at the top, which makes the face look sunk within
  // the rim.
  on.fill(ellipse(65, 66, 42), colour)
  on.line(stroke([30, 54], [40, 36], [58, 28]), 5, mix(colour, '#ffffff', 0.6))
}

const point: Drawing = on => {
  token(on, '#6a3fe4', '#8d66f7')
  const spark = star(64, 65, 34, { points: 4, inner: 0.33, tips: 'curved' })
  on.fill(spark, '#ffffff')
}

/** The quill that stands for the game, as it is stamped on coins. */
function stampedQuill(on: Layer, colour: string, shade: string): void {
  const feather = curve([
    [95, 30, 1],
    [96, 54],
    [84, 74],
    [70, 76, 1],
    [72, 82, 1],
    [52, 90, 1],
    [40, 84, 1],
    [42, 62],
    [50, 52, 1],
    [54, 56, 1],
    [62, 38],
    [78, 30],
  ])
  // The fill that follows covers the inner half of this line, which leaves 3 of its 6 units around
  // the feather. The shaft goes last, to run over both.
  on.line(feather, 6, shade)
  on.fill(feather, colour)
  on.line(stroke([35, 100], [54, 76], [84, 42]), 5, shade)
}

const coin: Drawing = on => {
  token(on, '#f6b72c', '#ffd65c')
  stampedQuill(on, '#fff3c2', '#b06a14')
}

const potion: Drawing = on => {
  const glass = unite(ellipse(64, 80, 40), rectangle(50, 18, 28, 40, 3))
  body(on, glass, '#d9f3ff', { shadow: [6, 6] })
  // Only the wavy top of the curve shapes the liquid, as its sides and foot lie beyond the
  // ellipse, which spans x 30 to 98 and ends at y 114. The ellipse's radius of 34 inside a bulb of
  // 40 leaves 6 units of glass around the liquid.
  const liquid = intersect(
    ellipse(64, 80, 34),
    curve([
      [20, 62, 1],
      [44, 57],
      [64, 62],
      [84, 67],
      [110, 60, 1],
      [110, 130, 1],
      [20, 130, 1],
    ]),
  )
  on.fill(liquid, '#27c3a7')
  // Taking away a circle moved 6 left and 8 up leaves a shadow along the lower right. It is cut
  // from the liquid itself, so it cannot rise above the surface.
  on.fill(subtract(liquid, ellipse(58, 72, 34)), '#149079')
  on.fill(ellipse(74, 88, 5), '#a8f5e2')
    .fill(ellipse(58, 98, 3.6), '#a8f5e2')
    .fill(ellipse(54, 80, 2.6), '#a8f5e2')
  bit(on, rectangle(44, 26, 40, 10, 5), '#a9dcf2')
  bit(on, rectangle(52, 6, 24, 20, 4), '#b97a45')
  shine(on, 42, 70, 4.5, 11, 24)
}

const food: Drawing = on => {
  const shank = unite(limb([84, 84, 6], [100, 100, 6], [106, 106, 6]), ellipse(112, 99, 9), ellipse(100, 112, 9))
  // The bone is painted whole before the meat, which then hides its upper end.
  body(on, shank, bone, { shadow: [4, 4] })
  const meat = curve([
    [16, 46],
    [30, 18],
    [62, 14],
    [88, 34],
    [98, 62],
    [92, 86],
    [86, 94],
    [66, 96],
    [36, 84],
    [18, 66],
  ])
  body(on, meat, '#c4562f', {
    marks: [
      [
        curve([
          [24, 48],
          [36, 26],
          [60, 22],
          [80, 38],
          [84, 50],
          [60, 40],
          [36, 46],
        ]),
        '#e07a45',
      ],
    ],
  })
  bit(on, ellipse(46, 58, 19, 16, 35), '#f5a58a', { outline: 2.6, shadow: null })
  on.fill(ellipse(44, 56, 8, 6.5, 35), bone)
  on.line(stroke([74, 60], [82, 68]), 4, '#8c3320').line(stroke([64, 74], [72, 80]), 4, '#8c3320')
}

type TrapColours = { wood: string; dark: string; bait: string; baitLight: string; stick: string }

/** A crate on a stick with bait below. */
const boxTrap =
  ({ wood, dark, bait, baitLight, stick }: TrapColours): Drawing =>
  on => {
    // The order gives the depth: dark inside, bait, stick, then the crate. The stick's top at (46,
    // 58) ends up behind the crate's front, whose lower edge is near y 77 there, so the crate
    // seems to rest on the stick.
    const inside = polygon([22, 62], [98, 40], [116, 92], [44, 110])
    body(on, inside, dark, { shadow: null, rim: 0 })
    bit(
      on,
      curve([
        [66, 92, 1],
        [92, 76, 1],
        [102, 94, 1],
        [102, 108, 1],
        [68, 108, 1],
      ]),
      bait,
      { shadow: [4, 4] },
    )
    on.fill(ellipse(80, 99, 4), baitLight).fill(ellipse(92, 93, 3), baitLight)
    body(on, limb([36, 112, 4.5], [42, 84, 4.5], [46, 58, 4.5]), stick, { shadow: [2, 2], rim: 1 })
    body(on, polygon([10, 40], [78, 8], [118, 34], [112, 56], [44, 78], [14, 58]), wood, { shadow: [0, 0] })
    // Two darker faces are laid on the silhouette, and what they leave free becomes the lit top.
    // The three meet at (48, 58). A corner that moves has to move in the silhouette, the faces and
    // the edge lines alike.
    on.fill(polygon([14, 58], [10, 40], [48, 58], [44, 78]), mix(wood, ink, 0.22))
    on.fill(polygon([48, 58], [118, 34], [112, 56], [44, 78]), mix(wood, ink, 0.1))
    on.line(polygon([10, 40], [78, 8], [118, 34], [48, 58]), 3.4)
    on.line(stroke([47, 58], [44, 76]), 3.4)
    on.line(stroke([32, 30], [72, 50]), 2.6, dark).line(stroke([55, 19], [95, 42]), 2.6, dark)
    on.line(stroke([46, 68], [114, 45]), 2.6, dark)
    on.line(stroke([20, 40], [74, 14]), 2.6, mix(wood, '#ffffff', 0.5))
  }

type ChestColours = { wood: string; metal: string }

/** The treasure chest of all rewards. */
const chest =
  ({ wood, metal }: ChestColours): Drawing =>
  on => {
    // Box and lid share these x values, so the bands line up across the seam. At 70 long they
    // overshoot both parts: 50 to 120 on a box of 58 to 112, and 5 to 75 on a lid of 15 to 60.
    // They count on body to keep marks within its shape.
    const bands = (y: number) => [27, 87].map(x => [rectangle(x, y, 14, 70), metal] as const)
    body(on, rectangle(14, 58, 100, 54, 8), wood, { shadow: [8, 8], marks: bands(50) })
    const lid = curve([
      [12, 60, 1],
      [13, 34],
      [32, 18],
      [64, 15],
      [96, 18],
      [115, 34],
      [116, 60, 1],
    ])
    body(on, lid, mix(wood, '#ffffff', 0.14), { shadow: [7, 5], marks: bands(5) })
    on.line(stroke([46, 34], [82, 34]), 2.6, mix(wood, ink, 0.25)).line(stroke([44, 92], [84, 92]), 2.6, mix(wood, ink, 0.3))
    // Hides the seam: the box starts at y 58, the lid ends at 60, and this strip spans 54 to 66.
    // The lock plate has to follow, as it lies across the strip.
    body(on, rectangle(8, 54, 112, 12, 4), metal, { shadow: [0, 5], outline: 4 })
    body(on, rectangle(49, 47, 30, 32, 8), metal, { shadow: [4, 5], outline: 4 })
    on.fill(unite(ellipse(64, 60, 5.5), polygon([61.5, 60], [66.5, 60], [69, 72], [59, 72])), ink)
  }

/** A blade pointing up, its hilt at the bottom; turn it for crossed swords. */
export function sword(on: Layer, degrees = 0, scale = 1): void {
  // Scales a point about (64, 64), then rotates it. As y grows downward, positive degrees turn
  // clockwise: with 40 and 0.95 the tip (64, -6) is first 66.5 above the centre and ends near
  // (106.7, 13.1).
  const turn = ([x, y]: readonly [number, number]) => {
    const angle = (degrees * Math.PI) / 180
    const [dx, dy] = [(x - 64) * scale, (y - 64) * scale]
    return [64 + dx * Math.cos(angle) - dy * Math.sin(angle), 64 + dx * Math.sin(angle) + dy * Math.cos(angle)] as const
  }
  // Only the points are scaled. The shadow and rim values below are fixed numbers, so they weigh
  // more on a small sword.
  const shape = (...points: [number, number][]) => polygon(...points.map(turn))
  body(on, shape([64, -6], [75, 8], [75, 86], [53, 86], [53, 8]), '#e3f1fa', { shadow: null, rim: 0 })
  on.fill(shape([64, -6], [75, 8], [75, 86], [64, 86]), '#a3c4da')
  on.fill(shape([62, 14], [66, 14], [66, 78], [62, 78]), '#7ba4c0')
  body(on, shape([59, 94], [69, 94], [69, 120], [59, 120]), '#8c4a2f', { shadow: [3, 0], rim: 1 })
  // The guard spans y 84 to 97 and hides both the blade's foot at 86 and the top of the grip at
  // 94, so it has to be painted after them.
  body(on, shape([40, 84], [88, 84], [90, 90], [84, 97], [44, 97], [38, 90]), gold, { shadow: [0, 5], rim: 2 })
  const [x, y] = turn([64, 124])
  // A circle looks the same at any angle, so only its centre goes through turn; its radius has to
  // be scaled separately.
  body(on, ellipse(x, y, 7.5 * scale), gold, { shadow: [3, 3] })
}

const extraAttack: Drawing = on => {
  sword(on, 40, 0.95)
  const plus = unite(rectangle(16, 42, 44, 15, 4), rectangle(30.5, 27.5, 15, 44, 4))
  body(on, plus, '#5fd052', { shadow: [4, 4] })
}

/** A spyglass: what it takes to explore an area. */
const explore: Drawing = on => {
  // Lays a tapered tube along y 64 before turning it. Both width and end are half widths, so 12
  // means 24 across. The rings and the lens below use the same -38 degrees and the same pivot, and
  // would slip off the tubes if one were changed alone.
  const tube = (from: number, to: number, width: number, end: number, colour: string) =>
    body(on, turned(polygon([from, 64 - width], [to, 64 - end], [to, 64 + end], [from, 64 + width]), -38, 64, 64), colour, {
      shadow: [2, 7],
    })
  tube(8, 44, 12, 14, '#a85c2c')
  tube(40, 82, 17, 19, '#e6a650')
  tube(78, 118, 22, 25, '#a85c2c')
  // The rings at 38 and 76 are 9 long and cover the places where the tubes overlap, 40 to 44 and
  // 78 to 82. Their half heights exceed those of the tubes there, so they stand out on both sides.
  for (const [x, half] of [
    [4, 14],
    [38, 19],
    [76, 25],
    [112, 29],
  ] as const)
    bit(on, turned(rectangle(x, 64 - half, 9, half * 2, 3), -38, 64, 64), gold, { shadow: [1, 5], outline: 3.6 })
  body(on, turned(ellipse(122, 64, 9, 27), -38, 64, 64), '#8fdcff', { shadow: null })
  on.fill(turned(ellipse(121, 56, 3, 10), -38, 64, 64), '#ffffff', 0.85)
}

const gift: Drawing = on => {
  body(on, rectangle(18, 56, 92, 60, 6), '#e5483f', { marks: [[rectangle(54, 50, 20, 80), gold]] })
  body(on, rectangle(10, 38, 108, 24, 6), '#f26a55', { shadow: [5, 6], marks: [[rectangle(52, 30, 24, 40), '#ffd65c']] })
  // Mirrors the loop, and the tilt of the hole in it, about x 64. The loops meet at (64, 36), a
  // point that the knot painted after them covers.
  for (const side of [-1, 1] as const) {
    const loop = curve([
      [64, 36, 1],
      [64 + side * 12, 12],
      [64 + side * 36, 8],
      [64 + side * 38, 26],
      [64 + side * 22, 36],
    ])
    body(on, loop, gold, { shadow: [4, 5], outline: 4 })
    on.fill(ellipse(64 + side * 24, 22, 7, 5, side * -20), mix(gold, '#7c1538', 0.45))
  }
  body(on, rectangle(55, 24, 18, 16, 5), '#ffd65c', { shadow: [3, 3], outline: 4 })
}

/** The sun of the season: points that lead along the Brightway. */
const seasonPoint: Drawing = on => {
  body(on, ngon(64, 64, 60, 6), '#ffcf5a', { shadow: [6, 7] })
  body(on, ngon(64, 64, 47, 6), '#1fa9b8', { outline: 2.4, shadow: [5, 6], rim: 0 })
  const rays = star(64, 64, 36, { points: 8, inner: 0.66, tips: 'sharp' })
  on.fill(rays, '#fff0a8').fill(ellipse(64, 64, 16), '#ffb52e')
  shine(on, 59, 58, 4.5, 3.5, -20)
}

type GemColours = { main: string; light: string; dark: string }

/** A cut stone seen from the side. */
const gem =
  ({ main, light, dark }: GemColours): Drawing =>
  on => {
    // The facets share these levels, so a change here moves adjoining corners together. Three
    // facets are not painted over and keep the main colour of the body: the two triangles with
    // their base on the top edge, and the middle one that runs down to the tip.
    const [left, right, top, waist, tip] = [8, 120, 22, 50, 116]
    body(on, polygon([32, top], [96, top], [right, waist], [64, tip], [left, waist]), main, { shadow: null, rim: 0 })
    on.fill(polygon([32, top], [46, waist], [left, waist]), light)
    on.fill(polygon([46, waist], [64, top], [82, waist]), mix(light, '#ffffff', 0.45))
    on.fill(polygon([96, top], [82, waist], [right, waist]), mix(main, dark, 0.35))
    on.fill(polygon([left, waist], [46, waist], [64, tip]), mix(main, light, 0.35))
    on.fill(polygon([right, waist], [82, waist], [64, tip]), dark)
    on.line(stroke([20, 46, 1], [34, 29, 1], [52, 29, 1]), 3.4, '#ffffff')
  }

/** A friendly wisp; the game writes its rarity on it. */
const spirit: Drawing = on => {
  const wisp = curve([
    [64, 4],
    [92, 22],
    [106, 56],
    [104, 92],
    [112, 116, 1],
    [94, 108],
    [84, 122, 1],
    [70, 110],
    [56, 124, 1],
    [44, 110],
    [26, 118, 1],
    [24, 92],
    [22, 56],
    [36, 20],
  ])
  body(on, wisp, '#e4f7ff', { shadow: [9, 8] })
  // The lighter ellipse is 2 smaller in both radii and moved 2 left and 2 up. The two touch at the
  // left and the top, and the darker one shows as a crescent at the lower right, up to about 4
  // wide.
  on.fill(ellipse(64, 62, 30, 32), '#58b9f0').fill(ellipse(62, 60, 28, 30), '#7bcdf8')
}

/** The shield of a beast's wins; its number stands on it. */
const shield: Drawing = on => {
  // Gives the shield's edge drawn in by inset, with a factor of its own for some points. At 12 the
  // top goes from y 6 to 18 and the tip from 122 to 107.6, so the gold painted with 0 remains as a
  // frame.
  const outline = (inset: number) =>
    curve([
      [64, 6 + inset, 1],
      [88, 16 + inset],
      [114 - inset, 18 + inset, 1],
      [112 - inset, 66],
      [92 - inset * 0.4, 100 - inset * 0.5],
      [64, 122 - inset * 1.2, 1],
      [36 + inset * 0.4, 100 - inset * 0.5],
      [16 + inset, 66],
      [14 + inset, 18 + inset, 1],
      [40, 16 + inset],
    ])
  body(on, outline(0), gold, { shadow: [6, 6] })
  body(on, outline(12), '#3f8fe8', { outline: 2.6, rim: 0, shadow: [8, 6] })
  // Lightens the left half only, up to x 64; using the inner outline keeps the tint off the gold
  // frame.
  on.fill(intersect(outline(12), rectangle(0, 0, 64, 128)), '#ffffff', 0.14)
}

const heart: Drawing = on => {
  const shape = curve([
    [64, 34, 1],
    [80, 14],
    [104, 14],
    [120, 36],
    [114, 64],
    [92, 92],
    [64, 116, 1],
    [36, 92],
    [14, 64],
    [8, 36],
    [24, 14],
    [48, 14],
  ])
  body(on, shape, '#ee4b5a', { shadow: [9, 9] })
  shine(on, 33, 36, 10, 6.5, -40)
}

/** A medal on a ribbon; a star on the disc, or the figure that the game writes. */
const medal =
  (metal: string, ribbon: string): Drawing =>
  on => {
    // The ribbons go before the disc, which hides their lower corners: for side -1, (46, 60) is 30
    // from the centre at (64, 84), within the radius of 38. Both reach 6 past the middle, and the
    // right one, darker and painted second, lies in front.
    for (const side of [-1, 1] as const)
      body(
        on,
        polygon([64 - side * 6, 52], [64 + side * 22, 2], [64 + side * 46, 2], [64 + side * 18, 60]),
        side < 0 ? ribbon : mix(ribbon, ink, 0.2),
        { shadow: null },
      )
    body(on, ellipse(64, 84, 38), metal, { shadow: [6, 7] })
    bit(on, ellipse(64, 84, 27), mix(metal, '#7c1538', 0.16), { outline: 0, shadow: null, rim: 0 })
    on.fill(star(64, 85, 20), mix(metal, '#ffffff', 0.6))
    on.line(stroke([36, 78], [42, 65], [54, 57]), 4, mix(metal, '#ffffff', 0.65))
  }

const rewardStar = star(64, 68, 60, { tips: 'sharp', inner: 0.5 })

const oneStar: Drawing = on => {
  body(on, rewardStar, '#ffcf3f', { shadow: [7, 8] })
  on.line(stroke([26, 58, 1], [50, 53, 1], [62, 28, 1]), 4.5, '#fff3b8')
}

export const rewards: Drawings = {
  'icons/point': point,
  'icons/coins': coin,
  'icons/potion': potion,
  'icons/food': food,
  'icons/trap': boxTrap({ wood: '#c98a4b', dark: '#6b3f2c', bait: '#ffd23f', baitLight: '#e0a01f', stick: '#e8b878' }),
  'icons/trap_grey': boxTrap({ wood: '#a9adc0', dark: '#5c5f78', bait: '#dfe2ee', baitLight: '#b3b7c9', stick: '#c6cad9' }),
  'icons/chest': chest({ wood: '#b5682f', metal: gold }),
  'icons/super_chest': chest({ wood: '#7b4fe0', metal: '#ffcf5a' }),
  'icons/attack_extra': extraAttack,
  'icons/explore': explore,
  'icons/gift': gift,
  'icons/bw-point': seasonPoint,
  'icons/hero_gem': gem({ main: '#f0529a', light: '#ff9cca', dark: '#a82a78' }),
  'icons/gem': gem({ main: '#3fa7f5', light: '#a5defc', dark: '#2a6fc4' }),
  'icons/spirit': spirit,
  'icons/shield': shield,
  'icons/heart': heart,
  'icons/medal': medal('#ffc83d', '#3f8fe8'),
  'icons/medal-gold': medal('#ffc83d', '#e5483f'),
  'icons/medal-silver': medal('#cfd8e8', '#e5483f'),
  'icons/medal-bronze': medal('#d98f55', '#e5483f'),
  'icons/star': oneStar,
}
