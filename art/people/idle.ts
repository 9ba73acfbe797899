import { ellipse, Figure, fitting, lottie, moving, shaded, stroke, type Track } from '../drawing'
import { wholePerson } from './body'
import type { Person } from './person'

const FRAMES = 90
const SIZE = 400
const GROUND = [100, 252] as const
const NECK = [100, 138] as const

const sway = (still: readonly number[], there: readonly number[]): Track => ({
  steps: [
    [0, still],
    [FRAMES / 2, there],
    [FRAMES, still],
  ],
})
const swing = (degrees: number): Track => ({
  steps: [
    [0, 0],
    [FRAMES / 2, degrees],
    [FRAMES, 0],
  ],
})

/** A person of the story who stands and waits: breathes, lets the arms swing a little, and blinks. */
export function waiting(person: Person): object {
  const figure = new Figure()
  wholePerson(figure, person, 'down')
  const lids = figure.layer('lids')
  for (const x of [-33, 33]) {
    lids
      .fill(ellipse(x, 6, 24, 27), person.skin)
      .line(stroke([x - 18, 8], [x, 16], [x + 18, 8]), 6)
      .line(stroke([x - 16, -8], [x, -14], [x + 16, -8]), 3, shaded(person.skin, 0.3))
  }
  lids.place(100, 90, 0.68, 0.7)

  const { scale, x, y } = fitting(figure, SIZE, SIZE, { margin: 0.04 })
  return lottie({
    width: SIZE,
    height: SIZE,
    frames: FRAMES,
    bones: [
      { name: 'root', pivot: GROUND, position: [x + GROUND[0] * scale, y + GROUND[1] * scale], scale: [scale * 100, scale * 100] },
      { name: 'body', parent: 'root', pivot: GROUND, scale: sway([100, 100], [101, 98.4]) },
      { name: 'head', parent: 'root', pivot: NECK, position: sway(NECK, [NECK[0], NECK[1] + 3]), rotation: swing(-1.5) },
    ],
    layers: moving(figure, ({ name }) => {
      if (name === 'lids')
        return {
          bone: 'head',
          opacity: {
            steps: [
              [0, 0, 'jump'],
              [62, 100, 'jump'],
              [66, 0, 'jump'],
              [FRAMES, 0],
            ],
          },
        }
      if (name === 'leg') return { bone: 'root' }
      if (name === 'body') return { bone: 'body' }
      if (name === 'arm') return { bone: 'body' }
      return { bone: 'head' }
    }),
  })
}
