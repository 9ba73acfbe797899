/*
 * Composes the logo, the written name and the app icons as SVG. Drawings of letters, quill, book
 * and wolf's head are painted into figures, and each figure is turned into markup, mostly inside a
 * group that moves and scales it. The final pictures stack these pieces of markup, so the order
 * within a string decides what lies in front. Nothing is drawn until a picture's draw function is
 * called.
 */
import { drawHead } from '../beasts/head'
import { wolves } from '../beasts/kinds/wolves'
import {
  curve,
  ellipse,
  Figure,
  fitted,
  fitting,
  intersect,
  type Layer,
  limb,
  moved,
  type Picture,
  polygon,
  rectangle,
  type Shape,
  scaled,
  stroke,
  subtract,
  svg,
  turned,
  unite,
} from '../drawing'
import { star } from './tools'

/** Letters stand on y = 0; small ones are 100 high, tall ones 150. */
const STEM = 38

/**
 * The stem reaches from the height down to "from" above the baseline, so stem(0, 100, 46) covers y
 * -100 to -46 and leaves the rest to another part.
 */
const stem = (x: number, height: number, from = 0) => rectangle(x, -height, STEM, height - from, 9)
const ring = (x: number, y: number, radiusX: number, radiusY: number) =>
  subtract(ellipse(x, y, radiusX, radiusY), ellipse(x, y, radiusX - STEM, radiusY - STEM * 0.92))

/** The upper half of a ring on two legs, as in m, n and r. */
const archOn = (x: number, width: number) => {
  // Keeps the ring down to y -49, while the leg begins at -52; the overlap of 3 avoids a seam.
  // Only the right leg is added here, so the left end needs a stem from the caller. In the m the
  // second arch starts at 62, which is 100 less the stem, and stands on the leg of the first.
  const half = intersect(ring(x + width / 2, -50, width / 2, 52), rectangle(x - 5, -110, width + 10, 61))
  return unite(half, rectangle(x + width - STEM, -52, STEM, 52, 0))
}

type Letter = { shape: () => Shape; width: number }

const letters: Record<string, Letter> = {
  Q: { width: 166, shape: () => unite(ring(80, -74, 80, 80), limb([84, -44, 15], [112, -18, 17], [150, 14, 15])) },
  u: {
    width: 104,
    shape: () => {
      // The bowl is the lower part of a ring from y -51 down. The left stem ends at -46, just
      // inside it, and the right one runs to the baseline.
      const bowl = intersect(ring(52, -50, 52, 52), rectangle(-5, -51, 114, 60))
      return unite(bowl, stem(0, 100, 46), stem(104 - STEM, 100))
    },
  },
  i: { width: STEM, shape: () => stem(0, 100) },
  l: { width: STEM, shape: () => stem(0, 156) },
  m: { width: 162, shape: () => unite(stem(0, 100), archOn(0, 100), archOn(62, 100)) },
  e: {
    width: 112,
    shape: () => {
      // The hole and the mouth are cut out first and the bar is added last, because it crosses the
      // hole and would be cut away with it.
      const round = subtract(ellipse(56, -50, 56, 53), ellipse(55, -50, 22, 27))
      const open = subtract(round, polygon([56, -34], [130, -34], [130, -12], [70, -22]))
      return unite(open, rectangle(24, -50, 84, 18, 4))
    },
  },
  r: { width: 76, shape: () => unite(stem(0, 100), intersect(archOn(0, 104), rectangle(-5, -110, 84, 64))) },
}

const SPACE = 15

/** The game's name, its letters dancing a little. The first i carries a star for a dot. */
function drawName(on: Layer, name: string): void {
  let x = 0
  const placed = [...name].map((sign, i) => {
    const letter = letters[sign]
    if (!letter) throw new Error(`The logo has no letter "${sign}"`)
    const [lift, tilt] = [i % 2 ? 5 : -3, [-3, 2, 0, -1.5, 1.5, 0, 2, -2, 3][i % 9] ?? 0]
    // The letter is moved to its place first and then turned round its own middle there; turned
    // round 0, 0 it would swing away from the line.
    const shape = turned(moved(letter.shape(), x, lift), tilt, x + letter.width / 2, -50)
    const dot = sign === 'i' ? star(x + letter.width / 2, -134, 31, { tips: 'sharp', inner: 0.5 }) : undefined
    // Only the plain width and the space count, not lift or tilt: the Q is 166 wide, so the u
    // starts at 181 and the i at 300.
    x += letter.width + SPACE
    return { shape, dot }
  })
  // Each layer of the lettering goes through the whole name before the next begins: the violet
  // depth 13 lower, the inked edge, the faces, then the star. Finishing letter by letter would let
  // a thick edge cover the face of its neighbour.
  for (const { shape } of placed) on.inked(moved(shape, 0, 13), '#5a2fb8', 11)
  for (const { shape } of placed) on.inked(shape, '#ffc83d', 8)
  for (const { shape } of placed)
    on.part(shape, '#ffc83d', { outline: 0, shadow: [5, 7], rim: 4, marks: [[rectangle(-50, -200, 2000, 148), '#ffdf6b']] })
  for (const { dot } of placed) if (dot) on.part(dot, '#ffffff', { outline: 8, shadow: [5, 6] })
}

/** A feather to write with; its point is at 0, 0 and it leans to the right. */
function drawQuill(on: Layer, x: number, y: number, size: number, degrees: number): void {
  // The order matters: scaling and turning round 0, 0 leave the point of the quill where it is,
  // and the move then takes it to x, y. At (590, 250) with size 0.82 and 32 degrees, the top at
  // (22, -340) lands near (753, 23).
  const put = (shape: Shape) => moved(turned(scaled(shape, size, size), degrees, 0, 0), x, y)
  on.part(put(limb([0, 0, 1], [2, -60, 7], [6, -130, 6])), '#fffdf4', { outline: 7, shadow: [3, 0] })
  const vane = curve([
    [6, -96, 1],
    [-34, -120],
    [-46, -170, 1],
    [-36, -176],
    [-52, -214],
    [-40, -270],
    [22, -340, 1],
    [54, -270],
    [52, -214, 1],
    [42, -206],
    [50, -160],
    [36, -116],
  ])
  on.part(put(vane), '#3fc9e0', {
    outline: 7,
    shadow: [10, 8],
    marks: [
      [
        put(
          curve([
            [6, -90, 1],
            [22, -340, 1],
            [90, -340, 1],
            [90, -90, 1],
          ]),
        ),
        '#2a9fd0',
      ],
    ],
  })
  // A line's width is not part of the shape that is scaled, so it is multiplied by the size here.
  // The outlines keep their 7 at any size.
  on.line(put(stroke([4, -90], [6, -200], [20, -318])), 7 * size, '#dff8ff')
}

/** The wolf is the first beast of most players. */
function wolfHead(): Figure {
  const figure = new Figure()
  const wolf = wolves.wolf
  // Without a wolf in the table the figure stays empty, and the pictures lose the head but are
  // still made.
  if (wolf) drawHead(figure, wolf.head, wolf.palette, 0, [0, 0, 1])
  return figure
}

function openBook(on: Layer, x: number, y: number, size: number): void {
  const put = (shape: Shape) => moved(scaled(shape, size, size), x, y)
  on.part(
    put(
      curve([
        [-190, -30, 1],
        [0, -14, 1],
        [190, -30, 1],
        [190, 60, 1],
        [0, 76, 1],
        [-190, 60, 1],
      ]),
    ),
    '#e5483f',
    { outline: 8, shadow: [0, 9] },
  )
  // The side mirrors the page and its lines about the fold at x 0. Only the right page gets a
  // shadow.
  for (const side of [-1, 1]) {
    const page = put(
      curve([
        [0, -22, 1],
        [side * 60, -56],
        [side * 174, -52, 1],
        [side * 174, 40, 1],
        [side * 70, 36],
        [0, 60, 1],
      ]),
    )
    on.part(page, '#fffdf4', { outline: 5, shadow: side > 0 ? [6, 9] : null })
    for (const line of [-26, -4, 18])
      on.line(put(stroke([side * 40, line], [side * 90, line - 9], [side * 150, line - 8])), 7 * size, '#c7cbe2')
  }
}

const inside = (figure: Figure, x: number, y: number, size: number) => {
  const fit = fitting(figure, size, size, { stand: 'middle', margin: 0 })
  // SVG applies the scale first and the shift after it, so x, y and the offsets of the fit are in
  // units of the finished picture, not of the figure.
  return `<g transform="translate(${(x + fit.x).toFixed(1)} ${(y + fit.y).toFixed(1)}) scale(${fit.scale.toFixed(4)})">${figure.elements()}</g>`
}

const figureOf = (draw: (on: Layer) => void): Figure => {
  const figure = new Figure()
  draw(figure.layer('logo'))
  return figure
}

const nameOnly = () => figureOf(on => drawName(on, 'Quillmere'))

/** The wolf looks over a book, the quill behind its ear; below stands the name. */
function logo(): string {
  const behind = figureOf(on => drawQuill(on, 590, 250, 0.82, 32))
  const book = figureOf(on => openBook(on, 480, 262, 1.12))
  const name = nameOnly()
  // Only the scale and x come from the fit. Since the letters stand on y = 0, the shift to 478 is
  // exactly their baseline.
  const { scale, x } = fitting(name, 960, 260, { margin: 0.02 })
  const title = `<g transform="translate(${x.toFixed(1)} 478) scale(${scale.toFixed(4)})">${name.elements()}</g>`
  // The quill goes behind the head, and the book comes after the head to cover its lower end: the
  // head's box ends at y 268, while the pages begin near 200.
  return svg(960, 540, `${behind.elements()}${inside(wolfHead(), 350, 6, 262)}${book.elements()}${title}`)
}

/**
 * Twelve thin triangles, 30 degrees apart, leave the centre. With the longer side of the picture
 * as their reach they pass the corners of a square: 1024 against 724 from centre to corner.
 */
const rays = (x: number, y: number, reach: number): string =>
  Array.from(
    { length: 12 },
    (_, i) =>
      `<path d="M${x} ${y}L${x - reach * 0.13} ${y - reach}H${x + reach * 0.13}z" transform="rotate(${i * 30 + 8} ${x} ${y})" fill="#ffffff" fill-opacity=".1"/>`,
  ).join('')

const backdrop = (width: number, height: number) =>
  `<rect width="${width}" height="${height}" fill="#3f6fe0"/>${rays(width / 2, height / 2, Math.max(width, height))}`

/**
 * For example, 628, 572 at size 0.89 and 15 degrees puts the quill's top near (725, 285), about
 * 312 from the middle of a 1024 canvas and just within a circle of 66/108 of its width, whose
 * radius is 313.
 */
const quillAt = (...place: [x: number, y: number, size: number, degrees: number]) => figureOf(on => drawQuill(on, ...place)).elements()

/** Filled to the edge: every system cuts its own corners. */
const appIcon = (): string => svg(1024, 1024, `${backdrop(1024, 1024)}${quillAt(690, 640, 1.75, 27)}${inside(wolfHead(), 112, 170, 760)}`)

/** Android cuts its own shape out of the layers: only a circle of 66 in 108 parts is always seen, and the wolf with its quill fills it. */
const layerWolf = (): string => `${quillAt(628, 572, 0.89, 15)}${inside(wolfHead(), 242, 312, 484)}`

/** Android shows some icons in one colour: what is light here is white there, and the ink is cut out. */
function inWhite(content: string): string {
  // The first three rows set red, green and blue to 1. The last makes the opacity 1.6 red + 3.2
  // green + 0.6 blue - 1.5, held between 0 and 1: white gives 3.9 and is solid, black gives -1.5
  // and vanishes, as does empty ground. The weights are meant for sRGB values, which the filter
  // therefore asks for.
  const light = '0 0 0 0 1  0 0 0 0 1  0 0 0 0 1  1.6 3.2 .6 0 -1.5'
  const filter = `<filter id="light" color-interpolation-filters="sRGB"><feColorMatrix values="${light}"/></filter>`
  return `${filter}<g filter="url(#light)">${content}</g>`
}

/**
 * The foreground and the one-colour icon use the same layer, so the two match in place and size.
 * The small ones, 96 and 48 wide, show the head alone.
 */
export const logos: Picture[] = [
  { name: 'logo', width: 960, height: 540, colours: 256, draw: logo },
  { name: 'logo-text', width: 960, height: 260, colours: 256, draw: () => fitted(nameOnly(), 960, 260, { stand: 'middle' }) },
  { name: 'app/icon', width: 1024, height: 1024, colours: 256, draw: appIcon },
  { name: 'app/foreground', width: 1024, height: 1024, colours: 256, draw: () => svg(1024, 1024, layerWolf()) },
  { name: 'app/background', width: 1024, height: 1024, colours: 256, draw: () => svg(1024, 1024, backdrop(1024, 1024)) },
  { name: 'app/monochrome', width: 1024, height: 1024, colours: 256, draw: () => svg(1024, 1024, inWhite(layerWolf())) },
  { name: 'app/notice', width: 96, height: 96, draw: () => svg(96, 96, inWhite(inside(wolfHead(), 4, 4, 88))) },
  { name: 'app/favicon', width: 48, height: 48, draw: () => svg(48, 48, inside(wolfHead(), 0, 0, 48)) },
]
