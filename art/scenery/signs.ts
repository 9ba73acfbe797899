import { curve, ellipse, type Layer, moved, polygon, rectangle, type Shape, star, turned, unite } from '../drawing'
import { HEIGHT, type Scene, WIDTH } from './tools'

/** Of the frame's own inside, into which lists fade. */
const blue = '#3b4aa3'
const light = '#4b5cba'

/** How plain each row stands out, from above. */
const strengths = [0.34, 0.34, 0.3, 0.24, 0.12]

const paw = unite(
  ellipse(0, 16, 26, 21),
  ellipse(-29, -8, 10, 14),
  ellipse(-11, -25, 10.5, 15),
  ellipse(11, -25, 10.5, 15),
  ellipse(29, -8, 10, 14),
)
const bubble = unite(rectangle(-38, -30, 76, 50, 18), polygon([-20, 12], [-26, 40], [4, 14]))
const quill = unite(
  curve([
    [-30, 34, 1],
    [-24, -6],
    [30, -42, 1],
    [24, 6],
    [-10, 26, 1],
  ]),
  polygon([-26, 26], [-40, 46], [-20, 34]),
)
const book = unite(polygon([-40, -26], [-3, -18], [-3, 32], [-40, 24]), polygon([40, -26], [3, -18], [3, 32], [40, 24]))
const things: readonly Shape[] = [star(0, 0, 38), paw, bubble, quill, book]

const ACROSS = 11
const DOWN = 6

/** Rows of small things, each between two of the row above. Towards the foot, where lists fade out, they fade too. */
function draw(on: Layer): void {
  for (const [row, strength] of strengths.entries())
    for (let column = 0; column <= ACROSS; column++) {
      const thing = things[(column + 3 * row) % things.length]!
      const x = (column + (row % 2) / 2) * (WIDTH / ACROSS)
      const y = (row + 0.5) * (HEIGHT / DOWN)
      on.fill(moved(turned(thing, row % 2 ? 14 : -14, 0, 0), x, y), '#ffffff', 0.3 * strength)
    }
}

/** What a window without a place of its own stands on. */
export const signs: Scene = {
  name: 'window-signs',
  back: [
    [0, light],
    [0.7, blue],
  ],
  draw,
}
