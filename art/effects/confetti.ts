import { curve, ellipse, Figure, type Key, lottie, type Moving, polygon, rectangle, type Shape, shaded, stroke } from '../drawing'

const colours = ['#ffcf3f', '#ff6f61', '#5fd052', '#52b4ff', '#b79bff', '#ff8fc8']

/** The same scattered numbers from 0 to 1 at every rendering. */
const scatter = (i: number, salt: number) => (((Math.sin(i * 127.1 + salt * 311.7) * 43758.5453) % 1) + 1) % 1

const scraps: ((size: number) => Shape)[] = [
  size => rectangle(-size, -size * 0.55, size * 2, size * 1.1, 1.5),
  size => ellipse(0, 0, size * 0.8),
  size => polygon([0, -size], [size, size * 0.7], [-size, size * 0.7]),
  size => rectangle(-size * 1.5, -size * 0.3, size * 3, size * 0.6, 2),
]

type Throw = {
  from: readonly [x: number, y: number]
  /** Straight up is 0 degrees. */
  degrees: number
  /** How far the scrap would fly without weight. */
  reach: number
  start: number
  lasts: number
  fall: number
}

/** One scrap of paper: flies, slows down, tumbles and floats down. */
function scrap(figure: Figure, i: number, { from, degrees, reach, start, lasts, fall }: Throw): Moving {
  const layer = figure.layer(`scrap-${i}`, { pivot: [0, 0] })
  const shape = scraps[i % scraps.length] as (size: number) => Shape
  layer.fill(shape(7.5 + scatter(i, 1) * 5), colours[i % colours.length] as string)
  const angle = (degrees * Math.PI) / 180
  const positions = [0, 0.12, 0.3, 0.55, 1].map((time): Key => {
    const flown = reach * (1 - (1 - time) ** 4)
    const sway = Math.sin(time * 9 + i) * 12 * time
    return [
      start + Math.round(time * lasts),
      [from[0] + Math.sin(angle) * flown + sway, from[1] - Math.cos(angle) * flown + fall * time ** 1.7],
      'even',
    ]
  })
  const turns = (scatter(i, 2) - 0.5) * 1400
  const flips = [0, 0.25, 0.5, 0.75, 1].map((time, step): Key => [start + Math.round(time * lasts), [100, step % 2 ? 25 : 100], 'even'])
  const seen: Key[] = [
    [0, 0, 'jump'],
    [start, 100, 'jump'],
    [start + Math.round(lasts * 0.88), 100, 'even'],
    [start + lasts, 0],
  ]
  return {
    layer,
    position: { steps: positions },
    rotation: {
      steps: [
        [start, turns * 0.1, 'slow'],
        [start + lasts, turns],
      ],
    },
    scale: { steps: flips },
    opacity: { steps: start === 0 ? seen.slice(1) : seen },
  }
}

/** A burst in all directions around a new level. */
export function levelUpConfetti(): object {
  const figure = new Figure()
  const layers = Array.from({ length: 44 }, (_, i) =>
    scrap(figure, i, {
      from: [200, 200],
      degrees: i * 137.5,
      reach: 90 + scatter(i, 3) * 130,
      start: 1 + Math.round(scatter(i, 4) * 4),
      lasts: 62 + Math.round(scatter(i, 5) * 22),
      fall: 130,
    }),
  )
  return lottie({ width: 400, height: 400, frames: 90, bones: [], layers })
}

/** A paper cone that pops in a lower corner. */
function cannon(figure: Figure, side: -1 | 1): Moving {
  const x = (offset: number) => 300 + side * offset
  const layer = figure.layer('cannon', { pivot: [x(290), 590] })
  layer.part(
    curve([
      [x(292), 592, 1],
      [x(262), 500, 1],
      [x(218), 520],
      [x(200), 562, 1],
    ]),
    '#7b55ee',
    { shadow: [6, 8] },
  )
  layer.line(stroke([x(274), 538], [x(244), 556]), 9, '#ffcf3f').line(stroke([x(284), 566], [x(268), 578]), 7, '#ffcf3f')
  layer.part(ellipse(x(230), 530, 14, 44, side * 42), shaded('#7b55ee', 0.5), { outline: 4, shadow: null, rim: 0 })
  const hidden = [side * 160 + (side > 0 ? 590 : 10), 1200]
  const home = [x(290), 590]
  return {
    layer,
    position: {
      steps: [
        [0, hidden, 'fast'],
        [6, home],
        [70, home],
        [86, hidden],
      ],
    },
    rotation: {
      steps: [
        [0, 0],
        [7, 0, 'fast'],
        [10, side * -14, 'slow'],
        [20, 0],
      ],
    },
  }
}

/** Two cannons shoot paper over the whole picture. */
export function confettiCannons(): object {
  const figure = new Figure()
  const cannons = ([-1, 1] as const).map(side => cannon(figure, side))
  const papers = Array.from({ length: 72 }, (_, i) => {
    const side = i % 2 ? 1 : -1
    return scrap(figure, i, {
      from: [300 + side * 226, 520],
      degrees: side * -(4 + scatter(i, 3) * 52),
      reach: 250 + scatter(i, 4) * 420,
      start: 8 + Math.round(scatter(i, 5) * 9),
      lasts: 74 + Math.round(scatter(i, 6) * 24),
      fall: 260,
    })
  })
  return lottie({ width: 600, height: 600, frames: 116, bones: [], layers: [...papers, ...cannons] })
}
