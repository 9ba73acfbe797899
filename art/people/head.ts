import {
  curve,
  ellipse,
  type Figure,
  ink,
  intersect,
  ivory,
  type Layer,
  mix,
  moved,
  rectangle,
  type Shape,
  stroke,
  unite,
} from '../drawing'
import { hairOf } from './hair'
import type { Person, View } from './person'

const skull = () =>
  curve([
    [0, -80],
    [50, -68],
    [75, -26],
    [74, 16],
    [54, 54],
    [18, 74],
    [-6, 76],
    [-28, 70],
    [-60, 48],
    [-76, 12],
    [-76, -26],
    [-50, -68],
  ])

/** The back of the head down to the neck, for hair that leaves no skin free. */
const nape = () =>
  curve([
    [0, -100],
    [64, -80],
    [88, -24],
    [80, 34],
    [44, 54],
    [0, 48],
    [-44, 54],
    [-80, 34],
    [-88, -24],
    [-64, -80],
  ])

/** Where the middle of the face lies. */
const shiftOf = (view: View) => (view === 'away' ? 0 : view * 22)

/** Hair that falls behind the shoulders: drawn before the body. */
export function drawHairBehind(figure: Figure, person: Person, view: View): Layer | undefined {
  const behind = hairOf(person.style).behind
  if (!behind || view === 'away') return undefined
  return figure.layer('hair-behind').part(moved(behind(), -shiftOf(view) * 0.35, 0), person.hair, { shadow: [12, 12] })
}

/** Head, hair and what is worn there, around the middle of the head. */
export function drawHead(figure: Figure, person: Person, view: View): Layer[] {
  const from = figure.layers.length
  const { skin, hair, style } = person
  const { top, behind, front } = hairOf(style)
  const shift = shiftOf(view)
  drawEars(figure, skin, view, shift)

  const head = figure.layer('head')
  head.part(skull(), skin, { shadow: [10, 10] })
  if (view === 'away') {
    const all = [top?.(), behind?.()].filter((shape): shape is Shape => shape !== undefined)
    if (all.length)
      head.part(
        style === 'buzz'
          ? unite(
              all[0] as Shape,
              curve([
                [-80, -30, 1],
                [80, -30, 1],
                [74, 24],
                [0, 36],
                [-74, 24],
              ]),
            )
          : unite(nape(), ...all),
        hair,
        { shadow: [12, 12], marks: [[lock(), mix(hair, '#fff0c8', 0.3)]] },
      )
  } else {
    drawFace(figure, person, shift)
    if (top)
      figure
        .layer('hair')
        .part(moved(top(), shift * 0.12, 0), hair, { shadow: [9, 9], marks: [[moved(lock(), shift * 0.3, 0), mix(hair, '#fff0c8', 0.33)]] })
  }
  for (const strand of front?.() ?? []) figure.layer('braid').part(strand, hair, { shadow: [6, 7] })
  for (const extra of person.hat ?? []) extra(figure.layer('hat'), person, view, shift)
  return figure.layers.slice(from)
}

/** The shine on the hair. */
const lock = () =>
  curve([
    [-60, -78],
    [-20, -98],
    [26, -96],
    [10, -84],
    [-30, -74],
    [-58, -56],
  ])

function drawEars(figure: Figure, skin: string, view: View, shift: number): void {
  for (const side of [-1, 1]) {
    // The far ear disappears behind the cheek.
    if (view !== 'away' && side * shift > 20) continue
    const x = side * 74 - shift * 0.35
    const ear = figure.layer('ear').part(ellipse(x, 8, 15, 19), skin, { shadow: [4, 5] })
    if (view !== 'away') ear.fill(ellipse(x, 9, 7, 10), mix(skin, '#b5405a', 0.4))
  }
}

function drawFace(figure: Figure, person: Person, shift: number): void {
  const { skin, hair, woman } = person
  const face = figure.layer('face')
  for (const side of [-1, 1]) face.fill(intersect(ellipse(side * 46 + shift, 33, 14, 9), skull()), '#ff6f7f', 0.3)
  for (const extra of person.beard ?? []) extra(face, person, 0, shift)

  for (const side of [-1, 1] as const) {
    const isFar = side * shift > 0
    const narrower = isFar ? 1 - Math.abs(shift) * 0.0055 : 1
    const x = side * 33 + shift * (isFar ? 0.55 : 1)
    drawEye(face, person, x, 18 * narrower, side, shift)
    const brow = person.style === 'bald' ? '#6b4a3a' : mix(hair, ink, 0.45)
    face.line(stroke([x - 16 * narrower, -29], [x, woman ? -36 : -35], [x + 16 * narrower, -29]), woman ? 5 : 7.5, brow)
  }
  const nose = shift * 1.35
  const looks = Math.sign(shift || 1)
  face.line(stroke([nose + looks * 2, 27], [nose + looks * 7, 35], [nose - 3, 38]), 4, mix(skin, '#7a2f3a', 0.6))
  drawMouth(face, shift * 1.15, woman)
  for (const extra of person.face ?? []) extra(face, person, 0, shift)
}

/** A round, open eye; the beasts have the fierce ones. */
function drawEye(face: Layer, { eye, woman }: Person, x: number, radius: number, side: -1 | 1, shift: number): void {
  const y = 6
  const white = ellipse(x, y, radius, 22)
  face.inked(white, ivory, 3)
  const inside = (shape: Shape, colour: string) => face.fill(intersect(shape, white), colour)
  const irisX = x + shift * 0.14
  inside(ellipse(irisX, y + 2, radius * 0.8, 18), eye)
  inside(ellipse(irisX, y + 11, radius * 0.62, 9), mix(eye, '#ffffff', 0.45))
  inside(ellipse(irisX, y + 2, radius * 0.46, 11), ink)
  inside(ellipse(irisX - radius * 0.34, y - 6, radius * 0.3, 6), '#ffffff')
  inside(ellipse(irisX + radius * 0.3, y + 9, 2.8), '#ffffff')
  face.line(stroke([x - radius - 1, y - 6], [x - radius * 0.5, y - 20], [x + radius * 0.5, y - 20], [x + radius + 1, y - 6]), woman ? 7 : 6)
  if (woman) face.line(stroke([x + side * (radius - 2), y - 14], [x + side * (radius + 9), y - 20]), 5)
}

function drawMouth(face: Layer, x: number, woman?: boolean): void {
  const mouth = curve([
    [x - 17, 47, 1],
    [x, 50],
    [x + 17, 47, 1],
    [x + 9, 59],
    [x - 9, 59],
  ])
  face.inked(mouth, woman ? '#d2405a' : '#a8324a', 2.6)
  face.fill(intersect(rectangle(x - 14, 40, 28, 11.5, 4), mouth), ivory)
}
