/*
 * Checks how `Drawing` joins layers into parts, thins out their poses and cuts the time into
 * stretches. `draw` adds a joint with index 1 that turns by 90 degrees in 60 frames, so only
 * layers with parent 1 turn. `shown` poses the result at twice its size and leaves out parts that
 * stay invisible.
 */
import { Drawing, type Source } from './animationParts'

const still = (k: number | number[]) => ({ a: 0, k })
const square = {
  ty: 'sh',
  ks: {
    k: {
      c: true,
      v: [
        [0, 0],
        [10, 0],
        [10, 10],
        [0, 10],
      ],
      i: Array(4).fill([0, 0]),
      o: Array(4).fill([0, 0]),
    },
  },
}
const shapes = [{ ty: 'gr', it: [square, { ty: 'fl', c: { k: [1, 0, 0, 1] }, o: { k: 100 } }] }]
const place = { o: still(100), r: still(0), p: still([0, 0]), a: still([0, 0]), s: still([100, 100]) }
const layer = (ind: number, ks: object, parent?: number) => ({ ty: 4, ind, parent, ks: { ...place, ...ks }, shapes })
/**
 * The first number of a step is its frame, the others are the values: `[60, 90]` becomes `{ t: 60,
 * s: [90] }`.
 */
const keys = (...steps: [t: number, ...s: number[]][]) => ({ a: 1, k: steps.map(([t, ...s]) => ({ t, s })) })
const draw = (layers: object[], more = {}) =>
  new Drawing({
    w: 100,
    h: 100,
    fr: 30,
    op: 60,
    layers: [...layers, { ty: 3, ind: 1, ks: { ...place, r: keys([0, 0], [60, 90]) } }],
    ...more,
  } as Source)
const stage = { scale: 2, extra: 0 }
const shown = (drawing: Drawing, from = 0, to = 60) => drawing.pose(from, to, stage).filter(part => part !== undefined)

it('draws as one part what moves as one', () => {
  const eyes = {
    o: {
      a: 1,
      k: [
        { t: 0, s: [0], h: 1 },
        { t: 30, s: [100] },
      ],
    },
  }
  // Drawn from the last layer to the first: 2 and 3 join, 4 fades and stays alone, and 5 can't
  // join 2 and 3 across it.
  const drawing = draw([layer(5, {}, 1), layer(4, eyes, 1), layer(3, {}, 1), layer(2, {}, 1)])
  expect(shown(drawing).map(({ shapes }) => shapes.length)).toEqual([2, 1, 1])
  // Nobody sees the closed eyes before they close.
  expect(shown(drawing, 0, 29)).toHaveLength(2)
})

it('keeps of an even motion only its ends, and follows a bent one', () => {
  const ways = { even: keys([0, 0, 0], [60, 60, 0]), bent: keys([0, 0, 0], [30, 30, 40], [60, 60, 0]) }
  const movesOf = (p: object) => shown(draw([layer(2, { p })]))[0]!.poses.map(({ at, x, y }) => [at, x, y])
  // 60 units at scale 2 are 120 points. The frames between lie on the straight line and are
  // dropped.
  expect(movesOf(ways.even)).toEqual([
    [0, 0, 0],
    [1, 120, 0],
  ])
  // A line between the ends would foretell y = 0 at frame 30, but it is 40 units, so that frame is
  // kept.
  expect(movesOf(ways.bent)).toEqual([
    [0, 0, 0],
    [0.5, 60, 80],
    [1, 120, 0],
  ])
})

it('lets a strike reach an opponent who stands farther away', () => {
  const drawing = draw([layer(2, { p: keys([0, 50, 0, 0], [60, 10, 0, 100]) })])
  const [part] = drawing.pose(0, 60, { scale: 1, extra: 300 })
  // The third number is a percentage of `extra`: at the end 10 - 100 / 100 * 300 = -290.
  expect(part?.poses.map(({ x }) => x)).toEqual([50, -290])
})

it('plays named stretches apart from the motion before them', () => {
  const drawing = draw([], { markers: [{ cm: 'hurt', tm: 30, dr: 15 }] })
  expect(drawing.stretch()).toEqual({ from: 0, to: 30, duration: 1000 })
  expect(drawing.stretch('hurt')).toEqual({ from: 30, to: 45, duration: 500 })
})
