/*
 * Puts together a small winged person from interchangeable pieces: a wing design, a dress and a
 * lower body. The function fairy takes these and returns a body function that draws both wings,
 * the lower body, the dress and the near arm in that order. Wings are plain data around their own
 * origin, which drawWing mirrors and moves into place, while dresses, legs and tail use the
 * coordinates of the figure. A charm is drawn into the layer of the raised arm, at the place of
 * the hand, and that arm has a function of its own because it must come after the head.
 */
import {
  curve,
  ellipse,
  type Figure,
  ink,
  type Knot,
  type Layer,
  limb,
  type Mark,
  mix,
  moved,
  polygon,
  type Shape,
  scaled,
  shaded,
  stroke,
} from '../drawing'
import type { Palette } from './kind'

/**
 * Where both wings meet the body: the origin of the wing shapes is moved here, and the wings pivot
 * around it.
 */
const BACK = [210, 248] as const

/** A wing on the right side of the body, drawn around the point where it is held. */
type FairyWing = { blades: Shape[]; veins: Shape[]; gloss: Shape[] }

/**
 * The pieces must fit each other: the dress is drawn after the lower body and has to cover its
 * upper end.
 */
type Fairy = {
  wing: FairyWing
  dress: (layer: Layer, palette: Palette) => void
  /** Legs with shoes, or a fish tail. */
  lower: (figure: Figure, palette: Palette) => void
}

/** A small person with wings, who hovers above the ground. */
export const fairy =
  ({ wing, dress, lower }: Fairy) =>
  (figure: Figure, palette: Palette) => {
    // The left wing is the same design mirrored with side -1, so a wing is described only once.
    drawWing(figure, 'wing-far', wing, -1, palette)
    drawWing(figure, 'wing-near', wing, 1, palette)
    lower(figure, palette)
    dress(figure.layer('body', { pivot: [206, 330] }), palette)
    // Comes after the dress, so that the arm hangs in front of it.
    const near = limb([232, 226, 9], [252, 250, 8], [258, 276, 8])
    figure.layer('arm-near', { pivot: [232, 226] }).part(near, palette.base, { shadow: [3, 4] })
  }

/** The hand that holds up a charm, in front of the hair. */
export const raisedHand = (charm: (layer: Layer, x: number, y: number) => void, skin: string) => (figure: Figure) => {
  const arm = figure.layer('arm-far', { pivot: [182, 228] })
  // The charm goes first, so that the hand, which ends at (128, 243), closes over it.
  charm(arm, 126, 240)
  arm.part(limb([184, 228, 9], [158, 254, 8.5], [128, 243, 9.5]), skin, { shadow: [3, 4] })
}

function drawWing(figure: Figure, name: string, { blades, veins, gloss }: FairyWing, side: 1 | -1, palette: Palette): void {
  const colour = palette.fin ?? palette.light
  // Mirrors first and moves afterwards. The leaf tip (134, 88) lands at (344, 336) on the near
  // side and at (76, 336) on the far side; the other way round, the mirrored wing would end up
  // left of the picture's origin.
  const place = (shape: Shape) => moved(scaled(shape, side, 1), ...BACK)
  const layer = figure.layer(name, { pivot: BACK })
  // Later blades cover earlier ones, so the designs list the lower blade first and the upper one
  // second.
  for (const blade of blades) layer.part(place(blade), side < 0 ? shaded(colour, 0.12) : colour, { shadow: [8, 8] })
  for (const vein of veins) layer.line(place(vein), 3.5, mix(colour, ink, 0.35))
  for (const shine of gloss) layer.fill(place(shine), '#ffffff', 0.5)
}

/**
 * The first vein is the main one of the upper blade; the next four branch off close to it, at x 62
 * and 96. The last belongs to the lower blade.
 */
export const leafWing: FairyWing = {
  blades: [
    limb([10, 8, 8], [62, 34, 30], [104, 62, 22], [134, 88, 0.5]),
    limb([0, -2, 8], [56, -48, 38], [112, -88, 32], [164, -122, 0.5]),
  ],
  veins: [
    stroke([14, -12], [70, -58], [136, -102]),
    stroke([62, -52], [66, -84]),
    stroke([62, -52], [96, -44]),
    stroke([96, -78], [100, -106]),
    stroke([96, -78], [128, -74]),
    stroke([24, 14], [68, 38], [108, 66]),
  ],
  gloss: [],
}

/**
 * Has no veins. Its gloss repeats each blade in a smaller, simpler outline, which gives the flame
 * a lighter heart.
 */
export const flameWing: FairyWing = {
  blades: [
    curve([
      [0, 6],
      [50, 0],
      [96, 10, 1],
      [84, 28],
      [118, 50, 1],
      [86, 56],
      [92, 84, 1],
      [56, 70],
      [18, 34],
    ]),
    curve([
      [0, 0],
      [20, -60],
      [34, -124, 1],
      [64, -92],
      [92, -140, 1],
      [106, -94],
      [150, -116, 1],
      [134, -66],
      [164, -52, 1],
      [124, -26],
      [60, 6],
    ]),
  ],
  veins: [],
  gloss: [
    curve([
      [30, -24],
      [48, -66, 1],
      [66, -58],
      [90, -90, 1],
      [96, -56],
      [122, -62, 1],
      [100, -34],
      [60, -12],
    ]),
    curve([
      [30, 16],
      [70, 18, 1],
      [78, 42],
      [68, 56, 1],
      [46, 42],
    ]),
  ],
}

/**
 * The first three veins fan out through the upper blade like the rays of a fin; the last runs
 * through the lower blade.
 */
export const finWing: FairyWing = {
  blades: [
    curve([
      [0, 6],
      [52, 8],
      [104, 22, 1],
      [96, 44],
      [100, 68, 1],
      [72, 66],
      [56, 84, 1],
      [20, 40],
    ]),
    curve([
      [0, 0],
      [34, -58],
      [72, -104],
      [112, -122],
      [140, -104],
      [128, -84, 1],
      [158, -74],
      [156, -46],
      [132, -42, 1],
      [140, -18],
      [110, -4],
      [56, 6],
    ]),
  ],
  veins: [
    stroke([22, -20], [70, -70], [118, -102]),
    stroke([26, -16], [84, -46], [138, -58]),
    stroke([26, -10], [80, -16], [118, -18]),
    stroke([26, 18], [62, 34], [90, 54]),
  ],
  gloss: [ellipse(96, -92, 15, 8, -42)],
}

/** Bare legs in small boots. */
export const legs = (figure: Figure, palette: Palette) => {
  // The far leg comes first, so that the near one may overlap it. Both begin at about 280, high
  // enough to disappear under the hems.
  for (const far of [true, false]) {
    const x = far ? 192 : 220
    // Only the upper edge at 336 matters, since the rest is larger than the leg. The boot keeps
    // the same colour on both legs, while the skin of the far one is shaded.
    const boot: Mark = [polygon([x - 40, 336], [x + 40, 336], [x + 40, 380], [x - 40, 380]), palette.hoof ?? palette.base]
    const layer = figure.layer(far ? 'leg-far' : 'leg-near', { pivot: [x, 292] })
    layer.part(limb([x, 290, 10], [x - 2, 330, 9], [x - 6, 356, 8]), far ? shaded(palette.base, 0.25) : palette.base, {
      marks: [boot],
      shadow: [4, 2],
    })
  }
}

export const fishTail = (figure: Figure, palette: Palette) => {
  const cloth = palette.cloth ?? palette.light
  const layer = figure.layer('tail', { pivot: [206, 290] })
  // Drawn before the tail, whose thin end at x 274 then covers the root of the fin.
  const fin = curve([
    [262, 350],
    [286, 318, 1],
    [300, 336],
    [326, 328, 1],
    [318, 354],
    [322, 382, 1],
    [292, 374],
    [266, 384, 1],
  ])
  layer.part(fin, palette.fin ?? palette.light, { shadow: [6, 6] })
  // The defaults of 0 are there for the type checker, to which a row is just a list of numbers;
  // each row holds both values.
  const scales = [
    [190, 300],
    [212, 304],
    [200, 322],
    [222, 326],
    [214, 344],
    [236, 344],
  ].map(([x = 0, y = 0]): Mark => [stroke([x - 9, y], [x, y + 8], [x + 9, y]), cloth])
  // Begins as wide as the hips and tapers from 27 to 7. Its top reaches up to about 249, where the
  // body layer covers it.
  const tail = limb([206, 276, 27], [202, 312, 26], [222, 346, 19], [256, 356, 11], [274, 350, 7])
  layer.part(tail, cloth, { shadow: [8, 8] })
  // The scales have to follow the tail, which would otherwise hide them.
  for (const [scale] of scales) layer.line(scale, 3.5, mix(cloth, ink, 0.35))
}

/**
 * Shoulders and waist are the same for all dresses. The outline runs down the right side and comes
 * back up at the left, so the knots must lead from right to left along the lower edge; in the
 * other direction the outline would cross itself.
 */
const hem = (knots: Knot[]): Shape => curve([[184, 214], [206, 206], [228, 214], [232, 250], ...knots, [180, 250]])

/** A dress of petals. */
export const petals = (layer: Layer, palette: Palette) => {
  const cloth = palette.cloth ?? palette.light
  // Each pointed petal tip is followed by a higher knot that pulls the hem back up between two
  // petals.
  const skirt = hem([
    [264, 300, 1],
    [246, 302],
    [234, 320, 1],
    [218, 306],
    [204, 324, 1],
    [190, 306],
    [174, 320, 1],
    [164, 302],
    [146, 302, 1],
  ])
  layer.part(skirt, cloth, { shadow: [8, 9] })
  for (const [x, y] of [
    [222, 280],
    [204, 284],
    [186, 280],
  ] as const) {
    // Folds spread out from one point at the waist.
    layer.line(stroke([206, 254], [x, y]), 3, mix(cloth, ink, 0.3))
  }
  // The belt comes last and hides the point at (206, 254) from which the folds start.
  layer.part(limb([180, 250, 5], [206, 256, 5], [232, 250, 5]), palette.marks ?? cloth, { outline: 3.5, shadow: null, rim: 0 })
}

/** A tunic whose hem licks like a flame. */
export const flames = (layer: Layer, palette: Palette) => {
  const cloth = palette.cloth ?? palette.light
  const skirt = hem([
    [244, 280],
    [262, 310, 1],
    [238, 302],
    [226, 334, 1],
    [210, 308],
    [196, 340, 1],
    [184, 308],
    [156, 318, 1],
    [168, 280],
  ])
  // Wider and longer than the skirt, so only its wavy upper edge, between 276 and 292, shows.
  // Without marks in the palette it has the colour of the cloth and disappears.
  const glow = curve([
    [130, 292],
    [180, 278],
    [206, 288],
    [232, 276],
    [280, 292],
    [280, 350],
    [130, 350],
  ])
  layer.part(skirt, cloth, { marks: [[glow, palette.marks ?? cloth]], shadow: [8, 9] })
  layer.part(ellipse(206, 252, 9, 10), '#ffd45e', { outline: 4, shadow: [3, 3] })
}

/** A top with a collar of shells. */
export const shells = (layer: Layer, palette: Palette) => {
  const cloth = palette.cloth ?? palette.light
  // Here the hem is bare skin in the base colour, not cloth: the upper body on which waistband and
  // shells are laid.
  layer.part(
    hem([
      [236, 276],
      [226, 292],
      [206, 298],
      [186, 292],
      [176, 276],
    ]),
    palette.base,
    { shadow: [7, 8] },
  )
  // Reaches down to 312, below the skin's edge at 298, and so hides where the body passes into the
  // tail.
  const waist = curve([
    [172, 276],
    [206, 286],
    [240, 276],
    [234, 300],
    [206, 312],
    [178, 300],
  ])
  layer.part(waist, palette.fin ?? cloth, { outline: 4, shadow: [4, 5] })
  // The shells span 176 to 208 and 204 to 236, so the second overlaps the first by 4 in the
  // middle.
  for (const x of [192, 220]) {
    const shell = curve([
      [x - 16, 236],
      [x - 10, 220],
      [x + 10, 220],
      [x + 16, 236],
      [x, 250, 1],
    ])
    layer.part(shell, palette.marks ?? cloth, { outline: 3.5, shadow: [3, 3], rim: 2 })
    // Two ribs fan out from just above the lower point.
    for (const dx of [-5, 5]) layer.line(stroke([x, 246], [x + dx, 226]), 2.5, mix(cloth, ink, 0.3))
  }
}

/** A twig that ends in a leaf bud. */
export const twig = (layer: Layer, x: number, y: number) => {
  const stick = stroke([x + 4, y + 18], [x - 8, y - 16], [x - 14, y - 44])
  // The same path twice: the wide line leaves an edge of 3 on either side of the brown one.
  layer.line(stick, 11).line(stick, 5, '#b9763f')
  for (const [dx, dy, turn] of [
    [-32, -44, -40],
    [2, -50, 36],
  ] as const) {
    layer.part(ellipse(x + dx, y + dy, 9, 17, turn), '#7ccb52', { outline: 4, shadow: [3, 4], rim: 2 })
  }
  // The bud's lower edge at y - 46 meets the end of the stick at y - 44.
  layer.part(ellipse(x - 15, y - 60, 13, 14), '#ff8ab5', { outline: 4, shadow: [4, 4], rim: 2 })
  layer.fill(ellipse(x - 15, y - 59, 5, 5), '#ffe08a')
}

/** A flame above the open hand. */
export const flame = (layer: Layer, x: number, y: number) => {
  // Starts at y - 8. With the hand at 240 that is 232, right at the upper edge of the palm, so the
  // flame seems to stand on it.
  const outer = curve([
    [x - 4, y - 8],
    [x - 30, y - 26],
    [x - 28, y - 56, 1],
    [x - 16, y - 46],
    [x - 6, y - 84, 1],
    [x + 10, y - 52],
    [x + 20, y - 62, 1],
    [x + 22, y - 26],
  ])
  // Keeps inside the outer flame and shares its slant, so a coloured rim is left all round.
  const inner = curve([
    [x - 4, y - 12],
    [x - 18, y - 28],
    [x - 6, y - 56, 1],
    [x + 10, y - 28],
  ])
  layer.part(outer, '#ff7a2e', { marks: [[inner, '#ffe17a']], shadow: [5, 5] })
}

/** A staff with a drop of water. */
export const drop = (layer: Layer, x: number, y: number) => {
  // The staff reaches below the hand by 26 and ends at y - 40, where the drop begins.
  const staff = stroke([x + 6, y + 26], [x - 4, y - 12], [x - 10, y - 40])
  layer.line(staff, 11).line(staff, 5, '#f4d98a')
  const shape = curve([
    [x - 12, y - 100, 1],
    [x + 6, y - 68],
    [x + 2, y - 46],
    [x - 14, y - 40],
    [x - 31, y - 48],
    [x - 32, y - 70],
  ])
  layer.part(shape, '#5fc8f2', { shadow: [5, 6] }).fill(ellipse(x - 21, y - 62, 4, 8, 16), '#ffffff', 0.85)
}
