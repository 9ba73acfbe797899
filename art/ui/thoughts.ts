/*
 * Builds a table from picture names to functions that each paint one object on a layer, using a
 * grid of 128 units with y growing downwards. Some entries are plain drawings; others come from
 * makers such as hearts, hand, view, bird and zodiac, which take places or colours and return a
 * drawing. The makers run while the module loads, so they must stand above the table, but nothing
 * is painted until a returned function receives its layer. Within a drawing the order of calls is
 * the stacking order: later pieces cover earlier ones, and many shapes rely on that to hide their
 * ends.
 */
import {
  curve,
  ellipse,
  ink,
  intersect,
  type Layer,
  limb,
  mix,
  polygon,
  rectangle,
  type Shape,
  star,
  stroke,
  subtract,
  unite,
} from '../drawing'
import { type LandmarkName, landmarks } from './landmarks'
import { heartShape, letterZ } from './moods'
import { bit, body, type Drawing, type Drawings, shine } from './tools'

const RED = '#f0506a'
const SKIN = '#f7b95a'

/**
 * Takes any number of hearts and paints them in the order given, so a later heart overlaps an
 * earlier one. With no places it paints nothing.
 */
const hearts =
  (...places: [x: number, y: number, size: number][]): Drawing =>
  on => {
    for (const [x, y, size] of places) {
      body(on, heartShape(x, y, size), RED)
      // The light scales with the heart and sits up and to the left of its centre. For [62, 66,
      // 46] it lands at (39, 47.6) with radii of about 6 and 9.2.
      shine(on, x - size * 0.5, y - size * 0.4, size * 0.13, size * 0.2)
    }
  }

const sparkling: Drawing = on => {
  // The first call only makes the drawing; the second paints it on this layer at once, beneath the
  // sparks that follow.
  hearts([62, 66, 46])(on)
  for (const [x, y, size] of [
    [104, 26, 16],
    [22, 100, 13],
    [106, 94, 10],
  ] as const)
    bit(on, star(x, y, size, { points: 4, inner: 0.34, tips: 'sharp' }), '#ffe07a', { shadow: null })
}

const struck: Drawing = on => {
  // The shaft is one line painted twice: 13 wide for the edge, then 6 wide in brown, leaving 3.5
  // units of edge on either side. The heart comes after it and hides the middle, so the arrow
  // seems to pass through.
  on.line(stroke([14, 104], [114, 24]), 13).line(stroke([14, 104], [114, 24]), 6, '#c98a52')
  bit(on, polygon([122, 16], [96, 20], [114, 42]), '#dfe6fb')
  hearts([64, 66, 42])(on)
  bit(on, limb([10, 106, 8], [28, 92, 8]), '#fff4dc')
}

/** A fist with some fingers up, each by its place and direction. */
const hand =
  (...fingers: [x: number, toX: number, toY: number][]): Drawing =>
  on => {
    // Fingers go first because each starts at y 78, inside the palm that begins at y 66, and the
    // palm must cover that end. [54, 44, 18] gives a finger from (54, 78) to (44, 18), leaning
    // left.
    for (const [x, toX, toY] of fingers) bit(on, limb([x, 78, 9], [toX, toY, 9]), SKIN)
    body(on, rectangle(34, 66, 60, 50, 22), SKIN)
    for (const x of [50, 64, 78]) on.line(stroke([x, 74], [x, 90]), 3.4, mix(SKIN, '#7a3a1a', 0.5))
    bit(on, limb([44, 100, 8], [72, 96, 8]), SKIN)
  }

/**
 * The two limbs meet near (98, 94) at the elbow. They and the fist are united before painting, so
 * the outline runs round the whole arm with no lines across the joints.
 */
const bicep: Drawing = on => {
  const arm = unite(limb([24, 98, 19], [66, 96, 26], [98, 92, 17]), limb([98, 94, 17], [92, 60, 13], [72, 34, 14]))
  body(on, unite(arm, ellipse(64, 30, 19, 17)), SKIN)
  on.line(stroke([52, 76], [66, 68], [80, 76]), 4.5, mix(SKIN, '#7a3a1a', 0.5))
}

const tongue: Drawing = on => {
  // A third value of 1 makes a point a sharp corner, and the other points are rounded. Here the
  // top stays square while the tip bends softly.
  body(
    on,
    curve([
      [30, 18, 1],
      [98, 18, 1],
      [100, 74],
      [64, 118],
      [28, 74],
    ]),
    '#ff7f90',
  )
  on.line(stroke([64, 26], [64, 86]), 5, '#d9536a')
}

const sleep: Drawing = on => {
  letterZ(on, 38, 86, 34)
  letterZ(on, 80, 52, 25)
  letterZ(on, 108, 24, 17)
}

/** A view in a round frame: what it dreams of. */
const view =
  (sky: string, ground: string, draw: (on: Layer) => void): Drawing =>
  on => {
    const frame = rectangle(10, 14, 108, 100, 26)
    body(on, frame, sky, { shadow: null, rim: 0 })
    // Remembers how many paints the layer already holds, so that the clipping below touches the
    // ground and the scene but not the frame's own background or anything painted before it.
    const from = on.paints.length
    on.fill(ellipse(64, 118, 92, 38), ground)
    draw(on)
    // Cuts each new paint to the frame by replacing its shape in place. Scenes may therefore run
    // past the edge, as the ground does: its ellipse spans x from -28 to 156, while the frame
    // spans 10 to 118.
    for (const paint of on.paints.slice(from)) paint.shape = intersect(paint.shape, frame)
    // Drawn after the clipping, or its outer half would be cut away. It also covers the cut edges
    // of the scene.
    on.line(frame, 4.5)
  }
const place = (sky: string, ground: string, ...what: [name: LandmarkName, x: number, y: number, size: number][]): Drawing =>
  view(sky, ground, on => {
    // Landmarks are painted in the order listed, so those farther away should come first.
    for (const [name, x, y, size] of what) landmarks[name](on, x, y, size)
  })

const DAY = '#a6defc'
const DUSK = '#ffc9a0'
const GRASS = '#9bd878'

const rainbow: Drawing = view(DAY, GRASS, on => {
  // The bands are full discs, largest first, each covering all but the outer 8 units of the one
  // before. The last disc has the colour of the sky and so looks like the opening under the arch;
  // it must stay equal to the sky given to view. The const assertion keeps each row a pair of
  // number and colour instead of a mixed array.
  for (const [radius, colour] of [
    [54, '#ef5a5a'],
    [46, '#ffb23f'],
    [38, '#ffe25a'],
    [30, '#5fc95c'],
    [22, '#4aa3f0'],
    [14, DAY],
  ] as const)
    on.fill(ellipse(64, 92, radius), colour)
  // The view has painted its ground before this scene, so the discs, which reach down to y 146,
  // lie on top of it. This second hill in the same colour rises to y 90 and hides their lower
  // halves.
  on.fill(ellipse(64, 126, 92, 36), GRASS)
})
const sunrise: Drawing = view(DUSK, '#8fbf7a', on => {
  on.fill(ellipse(64, 72, 24), '#fff0a0')
  landmarks.peak(on, 34, 94, 0.9)
  landmarks.peak(on, 98, 96, 0.8)
})
const fog: Drawing = view('#cfd6ea', '#b7c0da', on => {
  landmarks.tower(on, 44, 96, 0.9)
  landmarks.tower(on, 84, 100, 1.1)
  // Mist comes last so that it lies over both towers.
  landmarks.mist(on, 64, 84, 0.9)
})
/**
 * Takes a layer and a colour, not a whole view, so that night scenes can call it inside their own
 * draw step, where the frame clips the stars too. Its place in that step decides whether stars lie
 * over or under the rest.
 */
const stars = (on: Layer, colour: string) => {
  for (const [x, y, size] of [
    [32, 40, 7],
    [58, 30, 4],
    [92, 36, 8],
    [46, 62, 4],
    [80, 58, 5],
    [102, 72, 4],
  ] as const)
    on.fill(star(x, y, size, { points: 4, inner: 0.36, tips: 'sharp' }), colour)
}
const milkyWay: Drawing = view('#3c3684', '#2a2560', on => {
  on.fill(limb([4, 96, 8], [44, 66, 20], [84, 52, 20], [126, 20, 8]), '#8f7fe0', 0.6)
  stars(on, '#fff6c8')
})
const shootingStar: Drawing = view('#4a44a0', '#2f2a70', on => {
  stars(on, '#c9c2ff')
  on.fill(polygon([18, 34], [74, 62], [66, 74]), '#ffe9a0', 0.75).fill(star(76, 74, 20), '#ffd84a')
})
/**
 * The crescent is a disc with a smaller one taken out, shifted 24 right and 12 up. The centres are
 * about 26.8 apart, so the crescent is 50 - (42 - 26.8), or about 35 units, at its thickest. The
 * smaller disc must reach past the larger one's edge, or the result would be a ring.
 */
const moon: Drawing = on => body(on, subtract(ellipse(60, 64, 50), ellipse(84, 52, 42)), '#ffe27a')
const desert: Drawing = view('#ffe3b0', '#f0c070', on => {
  on.fill(ellipse(94, 40, 13), '#fff3c0')
  on.fill(
    unite(limb([58, 100, 8], [58, 50, 8]), limb([58, 82, 6], [38, 78, 6], [38, 62, 6]), limb([58, 72, 6], [80, 70, 6], [80, 54, 6])),
    '#5fa860',
  )
})
const island: Drawing = view(DAY, '#4fb3ec', on => {
  on.fill(ellipse(64, 100, 40, 13), '#ffe3a0').fill(limb([64, 98, 5], [70, 66, 4]), '#b07a4a')
  for (const [x, y] of [
    [40, 58],
    [50, 44],
    [90, 46],
    [100, 64],
  ] as const)
    on.fill(limb([70, 62, 5], [(70 + x) / 2, y - 4, 6], [x, y + 8, 0.5]), '#4fae62')
})

const wave: Drawing = on => {
  // The crest is the corner at (114, 54). From there the outline turns back to (76, 62) before
  // running out to the foot, which makes the hollow under the wave.
  const water = curve([
    [8, 110, 1],
    [14, 62],
    [54, 22],
    [104, 26],
    [114, 54, 1],
    [92, 46],
    [76, 62],
    [88, 88],
    [120, 96, 1],
    [118, 112, 1],
  ])
  body(on, water, '#3f9fe8')
  on.fill(limb([28, 100, 4], [40, 62, 5], [70, 40, 1]), '#a9dcfa')
}
const drop: Drawing = on => {
  const water = curve([
    [64, 8, 1],
    [100, 72],
    [64, 118],
    [28, 72],
  ])
  body(on, water, '#4fb0f2')
  shine(on, 48, 82, 6, 12, 20)
}
const snowflake: Drawing = on => {
  // Three lines through the centre make six arms, since each reaches 50 units both ways. At 0
  // degrees the line is upright, from (64, 14) to (64, 114); the other two are turned by 60 and
  // 120.
  const arms: Shape[] = [0, 60, 120].map(degrees => {
    const angle = (degrees * Math.PI) / 180
    const [x, y] = [Math.sin(angle) * 50, Math.cos(angle) * 50]
    return stroke([64 - x, 64 - y], [64 + x, 64 + y])
  })
  // All the wide strokes go down before any pale one. In a single loop, the dark edge of a later
  // arm would cut across the pale middle of an earlier one.
  for (const arm of arms) on.line(arm, 20)
  for (const arm of arms) on.line(arm, 11, '#bfe8ff')
  on.inked(star(64, 64, 26, { points: 6, inner: 0.6 }), '#e8f7ff', 3)
}
const seedling: Drawing = on => {
  bit(on, limb([64, 118, 6], [64, 66, 5]), '#6fae4a')
  // The side is -1 or 1 and mirrors the leaf about x 64, putting its tip at x 10 or 118. Both
  // leaves start at (64, 72), just below the top of the stem, and hide that end.
  const leaf = (side: number) =>
    curve([
      [64, 72, 1],
      [64 + side * 20, 30],
      [64 + side * 54, 24, 1],
      [64 + side * 48, 66],
    ])
  body(on, leaf(-1), '#7fd05c')
  body(on, leaf(1), '#67bd4e')
}
const honey: Drawing = on => {
  body(on, rectangle(24, 40, 80, 76, 26), '#d98a3a')
  bit(on, rectangle(28, 24, 72, 22, 10), '#f0b45a')
  // Three drips and the band they hang from are united first, so the outline follows the honey as
  // one piece. The drips end at different heights, the longest at y 91.
  bit(
    on,
    unite(limb([40, 44, 7], [42, 70, 8]), limb([60, 44, 7], [60, 58, 8]), limb([84, 44, 8], [84, 82, 9]), rectangle(32, 40, 62, 12, 6)),
    '#ffd24a',
  )
}
const crystal: Drawing = on => {
  body(on, rectangle(32, 96, 64, 20, 8), '#8c5a40')
  // The ball reaches down to y 104 and the stand begins at y 96, so painting the ball second makes
  // it sit 8 units deep in the stand.
  body(on, ellipse(64, 58, 46), '#b79af2')
  on.fill(ellipse(70, 66, 26, 22), '#dccbff', 0.7)
  shine(on, 44, 38, 7, 11, 30)
}

/** A round head with ears, for animals that aren't among the beasts. */
const head = (on: Layer, colour: string, snout = '#ffffff') => {
  // Covers whatever lies behind it, so ears and antlers must be painted before this call, and
  // things on top of the head, such as the lizard's spikes, after it.
  body(on, ellipse(64, 74, 44, 40), colour)
  on.fill(ellipse(64, 90, 21, 15), snout)
  // Both glints are shifted the same way, up and to the left, so the eyes seem lit from one side.
  // They are not mirrored like the ears.
  for (const x of [48, 80]) on.fill(ellipse(x, 68, 5.5, 7.5), ink).fill(ellipse(x - 1.6, 65, 1.8, 2.2), '#ffffff')
  on.fill(ellipse(64, 83, 6.5, 4.6), ink).line(stroke([54, 92], [64, 96], [74, 92]), 3.6)
}
const rabbit: Drawing = on => {
  for (const side of [-1, 1]) {
    body(on, limb([64 + side * 18, 50, 13], [64 + side * 24, 14, 10]), '#f3ecf6')
    on.fill(limb([64 + side * 19, 48, 6], [64 + side * 23, 20, 4]), '#ffb3c6')
  }
  head(on, '#f3ecf6')
}
const panda: Drawing = on => {
  for (const side of [-1, 1]) body(on, ellipse(64 + side * 36, 38, 16), '#4a4058')
  body(on, ellipse(64, 74, 46, 42), '#ffffff')
  // The tilt takes the sign of the side, which makes the two eye patches mirror images.
  for (const side of [-1, 1])
    on.fill(ellipse(64 + side * 18, 68, 12, 15, side * 24), '#4a4058').fill(ellipse(64 + side * 17, 68, 4.5), '#ffffff')
  on.fill(ellipse(64, 86, 7, 5), ink).line(stroke([54, 95], [64, 99], [74, 95]), 3.6)
}
const deer: Drawing = on => {
  for (const side of [-1, 1]) {
    // The branch starts on the main antler, near (86, 26) on the right side, and uniting the two
    // leaves no outline across the fork.
    bit(
      on,
      unite(limb([64 + side * 14, 44, 5], [64 + side * 28, 10, 4]), limb([64 + side * 22, 26, 4], [64 + side * 44, 18, 3.6])),
      '#9a7048',
    )
    body(on, ellipse(64 + side * 46, 54, 16, 9, side * 24), '#c98a52')
  }
  head(on, '#c98a52', '#fbe6c6')
}
const lizard: Drawing = on => {
  head(on, '#7cc15c', '#c3e8a0')
  for (const x of [40, 64, 88]) bit(on, polygon([x - 9, 40], [x, 22], [x + 9, 40]), '#4f9648', { shadow: null })
}
const bird =
  (wing: string, breast: string, beak: string): Drawing =>
  on => {
    body(
      on,
      curve([
        [10, 52, 1],
        [46, 66],
        [60, 40],
        [92, 30],
        [106, 50],
        [96, 90],
        [58, 106],
        [26, 92],
      ]),
      breast,
    )
    // Overlaps the front of the breast by a few units so that no gap shows, and must therefore
    // follow it.
    bit(on, polygon([102, 42], [122, 52], [102, 58]), beak)
    body(
      on,
      curve([
        [36, 14, 1],
        [70, 34],
        [78, 72],
        [50, 78],
        [34, 48],
      ]),
      wing,
    )
    on.fill(ellipse(92, 46, 4.6), ink)
  }
const heap: Drawing = on => {
  // The tiers go from bottom to top, each overlapping the one below by 9 units: the lowest begins
  // at y 79 and the middle one ends at y 88. The eyes then fit on the middle tier.
  for (const [y, half, high] of [
    [98, 48, 19],
    [70, 36, 18],
    [44, 23, 17],
  ] as const)
    body(on, ellipse(64, y, half, high), '#9a6a45')
  for (const x of [52, 76]) on.inked(ellipse(x, 74, 7, 9), '#ffffff', 2.4).fill(ellipse(x, 76, 3.4), ink)
}

/** The signs of the zodiac as lines on a grid of 24. */
const signs: Record<string, [x: number, y: number, corner?: 0 | 1][][]> = {
  aries: [
    [
      [4, 9],
      [7, 4],
      [12, 10],
      [12, 20],
    ],
    [
      [12, 20],
      [12, 10],
      [17, 4],
      [20, 9],
    ],
  ],
  taurus: [
    [
      [5, 4],
      [8, 9],
      [12, 10],
      [16, 9],
      [19, 4],
    ],
    [
      [12, 10],
      [17, 15],
      [12, 20],
      [7, 15],
      [12, 10],
    ],
  ],
  gemini: [
    [
      [5, 4],
      [12, 6],
      [19, 4],
    ],
    [
      [5, 20],
      [12, 18],
      [19, 20],
    ],
    [
      [9, 6],
      [9, 18],
    ],
    [
      [15, 6],
      [15, 18],
    ],
  ],
  cancer: [
    [
      [20, 8],
      [12, 5],
      [5, 8],
      [7, 11],
      [9, 8],
      [5, 8],
    ],
    [
      [4, 16],
      [12, 19],
      [19, 16],
      [17, 13],
      [15, 16],
      [19, 16],
    ],
  ],
  leo: [
    [
      [7, 15],
      [5, 12],
      [8, 10],
      [10, 13],
      [8, 16],
      [9, 6],
      [14, 4],
      [16, 9],
      [13, 17],
      [16, 20],
      [19, 18],
    ],
  ],
  virgo: [
    [
      [4, 5],
      [6, 7],
      [6, 18],
    ],
    [
      [6, 8],
      [9, 5],
      [11, 8],
      [11, 18],
    ],
    [
      [11, 8],
      [14, 5],
      [16, 8],
      [16, 17],
      [20, 21],
    ],
    [
      [16, 10],
      [20, 11],
      [13, 20],
    ],
  ],
  libra: [
    [
      [4, 20],
      [20, 20],
    ],
    [
      [4, 16],
      [9, 16, 1],
      [7, 10],
      [12, 6],
      [17, 10],
      [15, 16, 1],
      [20, 16],
    ],
  ],
  scorpius: [
    [
      [3, 5],
      [5, 7],
      [5, 18],
    ],
    [
      [5, 8],
      [8, 5],
      [10, 8],
      [10, 18],
    ],
    [
      [10, 8],
      [13, 5],
      [15, 8],
      [15, 17],
      [20, 19],
    ],
    [
      [18, 16, 1],
      [21, 19, 1],
      [18, 21, 1],
    ],
  ],
  sagittarius: [
    [
      [4, 20],
      [20, 4],
    ],
    [
      [12, 4, 1],
      [20, 4, 1],
      [20, 12, 1],
    ],
    [
      [6, 12],
      [12, 18],
    ],
  ],
  capricorn: [
    [
      [4, 5],
      [7, 8],
      [7, 16],
    ],
    [
      [7, 9],
      [11, 5],
      [13, 10],
      [13, 18],
      [9, 21],
    ],
    [
      [13, 16],
      [17, 12],
      [20, 16],
      [16, 19],
      [13, 16],
    ],
  ],
  aquarius: [
    [
      [4, 10, 1],
      [8, 7, 1],
      [11, 10, 1],
      [14, 7, 1],
      [17, 10, 1],
      [20, 7, 1],
    ],
    [
      [4, 17, 1],
      [8, 14, 1],
      [11, 17, 1],
      [14, 14, 1],
      [17, 17, 1],
      [20, 14, 1],
    ],
  ],
  pisces: [
    [
      [6, 4],
      [10, 12],
      [6, 20],
    ],
    [
      [18, 4],
      [14, 12],
      [18, 20],
    ],
    [
      [5, 12],
      [19, 12],
    ],
  ],
  ophiuchus: [
    [
      [7, 4],
      [7, 14],
      [12, 19],
      [17, 14],
      [17, 4],
    ],
    [
      [3, 12],
      [7, 9],
      [12, 12],
      [17, 14],
      [21, 11],
    ],
  ],
}
const zodiac =
  (lines: (typeof signs)[string]): Drawing =>
  on => {
    body(on, rectangle(10, 10, 108, 108, 30), '#7b55ee')
    // Each inner list is one stroke of the pen, and a loop closes only if its first point is
    // repeated at the end. Scaling by 4.17 and adding 14 maps 0 to 24 onto 14 to about 114, inside
    // the panel; the point (4, 9) lands at about (30.7, 51.5). A point without a corner value
    // passes on undefined and stays rounded.
    for (const line of lines)
      on.line(stroke(...line.map(([x, y, corner]) => [14 + x * 4.17, 14 + y * 4.17, corner] as const)), 8, '#ffffff')
  }

/** What beasts think of, where the game has no other picture of it. */
export const thoughts: Drawings = {
  'mood/twoHearts': hearts([46, 74, 36], [94, 40, 24]),
  'mood/revolvingHearts': hearts([42, 40, 27], [88, 84, 31]),
  'mood/sparklingHeart': sparkling,
  'mood/heartWithArrow': struck,
  'mood/bicep': bicep,
  'mood/peace': hand([54, 44, 18], [72, 92, 18]),
  'mood/signOfTheHorns': hand([44, 32, 20], [86, 98, 20]),
  'mood/tongue': tongue,
  'mood/sleepingZZZ': sleep,
  'mood/rainbow': rainbow,
  'mood/crescentMoon': moon,
  'mood/milkyWay': milkyWay,
  'mood/foggy': fog,
  'mood/sunriseOverMountains': sunrise,
  'mood/nationalPark': place(DAY, GRASS, ['snowPeak', 42, 92, 0.9], ['tree', 92, 104, 0.9]),
  'mood/desertIsland': island,
  'mood/desert': desert,
  'mood/mountFuji': place('#ffd9d0', GRASS, ['snowPeak', 64, 104, 1.15]),
  'mood/volcano': place(DUSK, '#b08a7a', ['volcano', 64, 106, 0.9]),
  'mood/mountain': place(DAY, GRASS, ['peak', 64, 106, 1.1]),
  'mood/snowCappedMountain': place(DAY, '#dff0fb', ['snowPeak', 40, 100, 0.8], ['snowPeak', 84, 104, 1]),
  'mood/shootingStar': shootingStar,
  'mood/seedling': seedling,
  'mood/waterWave': wave,
  'mood/droplet': drop,
  'mood/snowflake': snowflake,
  'mood/honeyPot': honey,
  'mood/crystalBall': crystal,
  'mood/rabbit': rabbit,
  'mood/pandaFace': panda,
  'mood/deer': deer,
  'mood/lizard': lizard,
  'mood/doveOfPeace': bird('#e3e9f8', '#ffffff', '#ffb23f'),
  'mood/eagle': bird('#8a5a3c', '#a9724a', '#ffc83d'),
  'mood/pileOfPoo': heap,
  ...Object.fromEntries(Object.entries(signs).map(([name, lines]) => [`mood/${name}`, zodiac(lines)])),
}
