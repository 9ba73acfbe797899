/*
 * Draws what is worn or grows on a face: beards, glasses, earrings and a scarf. Each piece is
 * wrapped so that it is left out when the head is turned away, and otherwise receives the sideways
 * shift of the face as x. Points that belong to the features move with x, while those at the edge
 * of the head stay fixed, which makes a piece stretch as the head turns.
 */
import { curve, ellipse, type Layer, shaded, stroke } from '../drawing'
import type { Extra, Person } from './person'

/**
 * Takes a drawing function that need not know about views and returns an Extra that skips it for a
 * head seen from behind.
 */
const facing =
  (draw: (on: Layer, person: Person, shift: number) => void): Extra =>
  (on, person, view, shift) => {
    if (view !== 'away') draw(on, person, shift)
  }

/**
 * The ends at -77 and 77 stay at the sides of the head and the edge around the mouth moves by x,
 * but the chin only by half of it.
 */
export const beard = facing((on, { hair }, x) => {
  const shape = curve([
    [-77, 0, 1],
    [-68, 30],
    [x - 40, 44],
    [x, 42],
    [x + 40, 44],
    [68, 30],
    [77, 0, 1],
    [76, 44],
    [46, 82],
    [x * 0.5, 96],
    [-46, 82],
    [-76, 44],
  ])
  on.part(shape, hair, { shadow: [8, 9], outline: 4 })
})

export const longBeard = facing((on, { hair }, x) => {
  const shape = curve([
    [-77, 0, 1],
    [-68, 30],
    [x - 40, 44],
    [x, 42],
    [x + 40, 44],
    [68, 30],
    [77, 0, 1],
    [74, 56],
    [44, 98],
    [x * 0.5 + 8, 142, 1],
    [-40, 100],
    [-74, 56],
  ])
  on.part(shape, hair, { shadow: [8, 9], outline: 4 })
  for (const [from, to] of [
    [-30, -16],
    [0, 2],
    [30, 20],
  ] as const)
    on.line(stroke([from, 78], [to, 106]), 4, shaded(hair, 0.4))
})

/** A beard along the jaw only. */
export const chinBeard = facing((on, { hair }, x) => {
  const shape = curve([
    [-77, 0, 1],
    [-64, 40],
    [x - 30, 64],
    [x, 68],
    [x + 30, 64],
    [64, 40],
    [77, 0, 1],
    [78, 46],
    [46, 84],
    [x * 0.5, 98],
    [-46, 84],
    [-78, 46],
  ])
  on.part(shape, hair, { shadow: [6, 7], outline: 4 })
})

export const goatee = facing(
  (on, { hair }, x) =>
    void on.part(
      curve([
        [x - 20, 62],
        [x, 58],
        [x + 20, 62],
        [x + 14, 82],
        [x, 96, 1],
        [x - 14, 82],
      ]),
      hair,
      { shadow: [4, 4], outline: 4 },
    ),
)

export const moustache = facing((on, { hair }, x) => {
  on.part(
    curve([
      [x, 38, 1],
      [x + 18, 34],
      [x + 42, 50, 1],
      [x + 20, 54],
      [x, 48, 1],
      [x - 20, 54],
      [x - 42, 50, 1],
      [x - 18, 34],
    ]),
    hair,
    { shadow: [2, 3], outline: 4 },
  )
})

export const glasses = facing((on, _person, x) => {
  for (const side of [-1, 1]) {
    const ring = ellipse(x + side * 32, 8, 25, 25)
    on.fill(ring, '#ffffff', 0.18).line(ring, 5.5, '#4a3f5c')
  }
  // The rings are 25 wide on either side of centres at 32, so their inner edges lie 7 from x. The
  // bridge reaches 8 and touches both.
  on.line(stroke([x - 8, 5], [x, 2], [x + 8, 5]), 5.5, '#4a3f5c')
})

export const earrings = facing((on, { trim }, x) => {
  for (const side of [-1, 1]) {
    // With x at 30 the right earring disappears behind the turned head, since 30 is more than 20,
    // and the left one stays at -88.5. Up to a shift of 20 both are drawn.
    const isHidden = side * x > 20
    if (!isHidden) on.part(ellipse(side * 78 - x * 0.35, 36, 8, 10), trim, { shadow: [2, 3], outline: 3.5 })
  }
})

/** A scarf over nose and mouth. */
export const mask = (colour: string): Extra =>
  facing((on, _person, x) => {
    on.part(
      curve([
        [-78, 14, 1],
        [-30, 26],
        [x, 20],
        [40, 26],
        [78, 14, 1],
        [66, 58],
        [30, 82],
        [x * 0.5, 104, 1],
        [-34, 82],
        [-66, 58],
      ]),
      colour,
      { shadow: [8, 9], outline: 4.5 },
    )
    for (const [from, to] of [
      [x - 34, 40],
      [x + 4, 44],
      [x + 36, 40],
    ] as const)
      on.line(stroke([from, to], [from + 6, to + 14]), 4, shaded(colour, 0.4))
  })
