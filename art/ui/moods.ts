/*
 * Builds the mood faces as drawings under keys that start with mood/, from a small stock of eyes,
 * mouths and extras. A look names one pair of eyes, one mouth and any number of extras, and face
 * turns it into a function that paints them in that order over a disc centred on (64, 64). Loading
 * the module paints nothing; it only makes those functions and their table. The y axis runs
 * downward, so a smaller y is higher on the face.
 */
import { curve, ellipse, ink, type Layer, limb, mix, polygon, rectangle, stroke, subtract } from '../drawing'
import { bit, body, type Drawing, type Drawings } from './tools'

const YELLOW = '#ffd04f'
const RED = '#f0506a'
const BLUE = '#5cb8f5'

/**
 * Runs draw at x 44 and 84, both 20 from the middle at 64. A part can be mirrored with side; one
 * that ignores it is merely shifted, so both dot eyes have their glint 2 to the left.
 */
const both = (draw: (x: number, side: -1 | 1) => void) => {
  draw(44, -1)
  draw(84, 1)
}
/**
 * The sign of up sets the bend: a positive value lifts the middle point above the ends, a negative
 * one drops it below. The smile passes y 76 and -16, so its middle point is at 92; the frown
 * passes 94 and 12, which gives 82.
 */
const arc = (on: Layer, x: number, y: number, half: number, up: number, width = 5.5, colour = ink) =>
  on.line(stroke([x - half, y], [x, y - up], [x + half, y]), width, colour)

export const heartShape = (x: number, y: number, size: number) =>
  curve([
    [x, y + size, 1],
    [x - size, y - size * 0.1],
    [x - size * 0.55, y - size * 0.8],
    [x, y - size * 0.4, 1],
    [x + size * 0.55, y - size * 0.8],
    [x + size, y - size * 0.1],
  ])

const eyes = {
  dot: (on: Layer) => both(x => on.fill(ellipse(x, 54, 7, 9.5), ink).fill(ellipse(x - 2, 50, 2.4, 3), '#ffffff')),
  happy: (on: Layer) => both(x => arc(on, x, 58, 10, 12)),
  closed: (on: Layer) => both(x => arc(on, x, 52, 10, -8)),
  line: (on: Layer) => both(x => on.line(stroke([x - 10, 54], [x + 10, 54]), 5.5)),
  heart: (on: Layer) => both(x => on.inked(heartShape(x, 54, 15), RED, 2.4)),
  wide: (on: Layer) => both(x => on.inked(ellipse(x, 54, 12), '#ffffff', 2.6).fill(ellipse(x, 55, 5), ink)),
  up: (on: Layer) => both(x => on.inked(ellipse(x, 54, 12), '#ffffff', 2.6).fill(ellipse(x + 2, 47, 5), ink)),
  aside: (on: Layer) => {
    both(x => on.inked(ellipse(x, 56, 12, 8), '#ffffff', 2.6).fill(ellipse(x - 6, 57, 5), ink))
    both(x => on.line(stroke([x - 13, 48], [x + 13, 48]), 5.5))
  },
  wink: (on: Layer) => {
    on.fill(ellipse(44, 54, 7, 9.5), ink).fill(ellipse(42, 50, 2.4, 3), '#ffffff')
    arc(on, 84, 57, 10, 10)
  },
  shades: (on: Layer) => {
    on.line(stroke([18, 46], [110, 46]), 6)
    both(x => on.fill(rectangle(x - 17, 44, 34, 23, 10), ink).line(stroke([x - 8, 58], [x + 2, 50]), 3.4, '#8d86b8'))
  },
}

const openMouth = curve([
  [34, 72, 1],
  [64, 77],
  [94, 72, 1],
  [86, 94],
  [64, 102],
  [42, 94],
])
const mouths = {
  smile: (on: Layer) => arc(on, 64, 76, 23, -16, 6),
  flat: (on: Layer) => on.line(stroke([46, 84], [82, 84]), 6),
  slant: (on: Layer) => on.line(stroke([46, 86], [66, 84], [82, 78]), 6),
  frown: (on: Layer) => arc(on, 64, 94, 18, 12, 6),
  wave: (on: Layer) => on.line(stroke([42, 88], [53, 80], [64, 88], [75, 80], [86, 88]), 6),
  o: (on: Layer) => on.fill(ellipse(64, 86, 10, 12), '#7a2a3c'),
  open: (on: Layer) => on.inked(openMouth, '#8c2c40', 2.4).fill(ellipse(64, 96, 14, 7), '#ff7f90'),
  teeth: (on: Layer) => on.inked(openMouth, '#fffdf4', 2.4).line(stroke([40, 85], [88, 85]), 2.6, '#b9b0cc'),
  tongue: (on: Layer) => {
    // The mouth line goes first, because the tongue starts at y 86, above the line's middle point
    // at 90, and has to hang over it.
    arc(on, 64, 76, 23, -14, 6)
    on.inked(limb([68, 86, 9], [70, 102, 9]), '#ff7f90', 2.6).line(stroke([69, 88], [70, 100]), 2.4, '#d9536a')
  },
  lick: (on: Layer) => {
    arc(on, 64, 74, 23, -18, 6)
    on.inked(limb([78, 84, 6], [90, 84, 7]), '#ff7f90', 2.6)
  },
  kiss: (on: Layer) => on.line(stroke([60, 74], [71, 79], [61, 85, 1], [71, 90], [60, 96]), 5),
  drool: (on: Layer) => {
    arc(on, 64, 78, 20, -12, 6)
    on.inked(limb([82, 82, 4], [83, 104, 7]), '#a9e0ff', 2.2)
  },
}

/** What lies over or beside the face. */
const extras = {
  blush: (on: Layer) => both((x, side) => on.fill(ellipse(x + side * 10, 74, 11, 7), '#ff6f7f', 0.45)),
  // The inner end is the high one: for the left eye at 44 the line runs from (53, 34) out to (34,
  // 40). In fury the inner end, at (56, 43), is the low one.
  worry: (on: Layer) => both((x, side) => on.line(stroke([x - side * 9, 34], [x + side * 10, 40]), 5)),
  fury: (on: Layer) => both((x, side) => on.line(stroke([x - side * 12, 43], [x + side * 11, 34]), 6.5)),
  // Cutting out a wider ellipse with its top at y 32 leaves a cap over the forehead, from y 13 to
  // 32 at the middle. The radius 51 must match the disc in face, or the tint misses the edge.
  chill: (on: Layer) => on.fill(subtract(ellipse(64, 64, 51), ellipse(64, 88, 62, 56)), '#8db8f2', 0.75),
  halo: (on: Layer) => on.line(ellipse(64, 12, 34, 8), 12).line(ellipse(64, 12, 34, 8), 6, '#ffe98a'),
  drop: (on: Layer) => bit(on, limb([104, 30, 0.4], [106, 52, 10]), BLUE),
  hand: (on: Layer) => bit(on, limb([30, 122, 15], [44, 108, 13], [62, 102, 6]), '#f7b95a'),
  heart: (on: Layer) => bit(on, heartShape(100, 92, 16), RED),
  sleep: (on: Layer) => {
    for (const [x, y, size] of [
      [94, 34, 17],
      [112, 16, 11],
    ] as const)
      letterZ(on, x, y, size)
  },
}

export function letterZ(on: Layer, x: number, y: number, size: number): void {
  const line = stroke(
    [x - size * 0.6, y - size * 0.7, 1],
    [x + size * 0.6, y - size * 0.7, 1],
    [x - size * 0.6, y + size * 0.7, 1],
    [x + size * 0.6, y + size * 0.7, 1],
  )
  // The wide stroke stays visible around the blue one as a border of 0.21 of the size on both
  // sides, about 3.6 for size 17.
  on.line(line, size * 0.78).line(line, size * 0.36, BLUE)
}

type Look = [eyes: keyof typeof eyes, mouth: keyof typeof mouths, ...extras: (keyof typeof extras)[]]

const face =
  ([eye, mouth, ...more]: Look, colour = YELLOW): Drawing =>
  on => {
    body(on, ellipse(64, 64, 51), colour)
    eyes[eye](on)
    mouths[mouth](on)
    for (const extra of more) extras[extra](on)
  }

const devil: Drawing = on => {
  // The horns go before the face, so that the disc hides their inner corners: for side 1, (90, 28)
  // is about 44 from the centre, within the radius of 51, while the other two corners lie outside.
  for (const side of [-1, 1]) bit(on, polygon([64 + side * 26, 28], [64 + side * 52, 30], [64 + side * 50, 2]), '#7a3fb8')
  face(['dot', 'smile', 'fury'], '#a96be0')(on)
}

/**
 * These property names become part of the exported keys, so a change of spelling or case changes
 * the key that users must ask for. The looks here all take the default yellow.
 */
const looks: Record<string, Look> = {
  heartEyes: ['heart', 'open'],
  happyFaceWithTeeth: ['dot', 'teeth'],
  happyEyesWithTeeth: ['happy', 'teeth'],
  smilingEyesSmileyFace: ['happy', 'smile', 'blush'],
  faceSavouringWithTongue: ['happy', 'lick'],
  heartKiss: ['wink', 'kiss', 'heart'],
  normalSmileyFace: ['dot', 'smile'],
  thinking: ['up', 'slant', 'hand'],
  neutral: ['dot', 'flat'],
  expressionless: ['line', 'flat'],
  eyesLookingUp: ['up', 'flat'],
  sleepyFace: ['closed', 'o', 'drop'],
  sleepingFace: ['closed', 'o', 'sleep'],
  smilingFAceOpenMouthEyes: ['happy', 'open'],
  stuckOutTongue: ['dot', 'tongue'],
  stuckOutTongueAndWink: ['wink', 'tongue'],
  droolingFace: ['closed', 'drool'],
  slightlyFrowning: ['dot', 'frown'],
  worried: ['dot', 'frown', 'worry'],
  fearful: ['wide', 'wave', 'chill'],
  angry: ['dot', 'frown', 'fury'],
  unamused: ['aside', 'frown'],
  smilingWithHalo: ['happy', 'smile', 'halo'],
  openMouth: ['dot', 'o'],
  relieved: ['closed', 'smile'],
  confused: ['dot', 'slant', 'worry'],
  flushed: ['wide', 'flat', 'blush'],
  smilingWithSunglasses: ['shades', 'smile'],
  smilingWithOpenMouth: ['dot', 'open'],
  kissingFaceSmiling: ['happy', 'kiss', 'blush'],
}

/** What a beast feels, as a face. */
export const moods: Drawings = {
  ...Object.fromEntries(Object.entries(looks).map(([name, look]) => [`mood/${name}`, face(look)])),
  'mood/angryRed': face(['dot', 'frown', 'fury'], mix(YELLOW, '#e5383f', 0.75)),
  'mood/smilingWithHorns': devil,
}
