/*
 * Makes the backgrounds and signs of the interface: plates, tabs, pills, boxes and ribbons. The
 * helpers hand a name, a size and a painter to sizedPicture, and the exported list collects the
 * results. Much of the depth comes from one device: a shape minus a slightly shifted copy of
 * itself leaves a thin strip, painted lighter or darker than the face. Symbols are painted over a
 * finished plate and have fixed coordinates that suit a size of 128; they do not scale when
 * another size is passed.
 */
import {
  curve,
  ellipse,
  intersect,
  type Layer,
  mix,
  type Picture,
  polygon,
  rectangle,
  type Shape,
  shaded,
  stroke,
  subtract,
  unite,
} from '../drawing'
import { sizedPicture } from './tools'

/** The colours say what a button does; the game's own buttons use the same ones. */
const colours = {
  green: '#57b84a',
  blue: '#3fa7f5',
  deep: '#3366c9',
  orange: '#f2a52e',
  red: '#e5483f',
  purple: '#7b55ee',
  grey: '#9aa0b8',
  gold: '#ffc83d',
  navy: '#232a63',
}
type Colour = keyof typeof colours

/** Ink outline, darker lower half and lip, light upper edge and one small light. Corners bear stretching in nine pieces. */
export function plate(on: Layer, x: number, y: number, width: number, height: number, colour: string, corner = 22): void {
  // The face is 10 shorter than the outer shape, whose dark colour stays visible below it as the
  // lip. A button 112 high passes y 6 and height 100: the face spans 6 to 96, its darker part
  // starts at 54 and the lip ends at 106.
  const face = rectangle(x, y, width, height - 10, corner)
  on.inked(rectangle(x, y, width, height, corner), shaded(colour, 0.48), 5)
  on.fill(face, colour)
  on.fill(intersect(face, rectangle(x, y + height * 0.48, width, height)), shaded(colour, 0.13))
  // Taking away a copy moved down by 4.5 leaves only the upper edge. The copy is 2 wider on both
  // sides, which keeps the light line from running down the flanks.
  on.fill(subtract(face, rectangle(x - 2, y + 4.5, width + 4, height, corner)), mix(colour, '#ffffff', 0.55))
  on.fill(ellipse(x + corner * 0.78, y + corner * 0.6, 9, 4.5, -20), '#ffffff', 0.9)
}

const button = (name: string, colour: Colour, width = 320, height = 112): Picture =>
  sizedPicture(name, width, height, on => plate(on, 6, 6, width - 12, height - 12, colours[colour]))

/** A tab: round above, straight below, so that it grows out of its panel. */
const tab = (name: string, active: boolean, width = 320, height = 88): Picture =>
  sizedPicture(name, width, height, on => {
    // The rounded rectangle gives the top, and the plain one squares off the lower half. Both end
    // at height - 3 whatever the inset, at 85 for a height of 88, so the fill runs down to the
    // foot and the rim shows only above and at the sides.
    const shape = (inset: number) =>
      unite(
        rectangle(5 + inset, 5 + inset, width - 10 - inset * 2, height - 8 - inset, 20 - inset),
        rectangle(5 + inset, height / 2, width - 10 - inset * 2, height / 2 - 3),
      )
    on.inked(shape(0), active ? '#0094ff' : '#2b59ba', 4)
    on.fill(shape(active ? 6 : 3), active ? '#fffdf4' : '#3366c9')
  })

const pill = (name: string, width: number, height: number, colour = '#1c2f6b'): Picture =>
  sizedPicture(name, width, height, on => {
    const shape = rectangle(5, 5, width - 10, height - 10, height / 2)
    on.inked(shape, colour, 4)
    on.fill(subtract(shape, rectangle(3, 10, width - 6, height, height / 2)), mix(colour, '#ffffff', 0.2))
  })

const box = (name: string, fill: string, rim: string, size = 160): Picture =>
  sizedPicture(name, size, size, on => {
    on.inked(rectangle(7, 7, size - 14, size - 14, 24), rim, 5)
    on.fill(rectangle(15, 15, size - 30, size - 30, 17), fill)
    // This strip is darker than the fill and lies along its top, from y 15 to 21, so the box looks
    // sunk where a plate looks raised.
    on.fill(subtract(rectangle(15, 15, size - 30, size - 30, 17), rectangle(13, 21, size - 26, size, 17)), shaded(fill, 0.25))
  })

const sign = (name: string, colour: Colour, draw: (on: Layer) => void, size = 128): Picture =>
  sizedPicture(name, size, size, on => {
    plate(on, 6, 6, size - 12, size - 12, colours[colour], 28)
    draw(on)
  })

const disc = (name: string, colour: Colour, draw?: (on: Layer) => void, size = 128): Picture =>
  sizedPicture(name, size, size, on => {
    // A corner of half the side rounds the plate fully: 58 for a side of 116.
    plate(on, 6, 6, size - 12, size - 12, colours[colour], (size - 12) / 2)
    draw?.(on)
  })

/** A white sign with an ink outline. */
const white = (on: Layer, shape: Shape) => on.inked(shape, '#ffffff', 5)

const backArrow = (on: Layer) => white(on, polygon([54, 26], [22, 58], [54, 90], [54, 71], [100, 71], [100, 45], [54, 45]))
const exclamation = (on: Layer) => {
  white(
    on,
    curve([
      [54, 26, 1],
      [74, 26, 1],
      [70, 70, 1],
      [58, 70, 1],
    ]),
  )
  white(on, ellipse(64, 87, 9))
}
const question = (on: Layer) => {
  const hook = stroke([45, 44], [51, 30], [68, 27], [82, 40], [76, 54], [65, 62], [64, 72])
  // The hook is an open line, so its outline comes from stroking it twice: 25 wide, then 14 in
  // white, which leaves 5.5 on both sides, close to the 5 used in white.
  on.line(hook, 25).line(hook, 14, '#ffffff')
  white(on, ellipse(64, 91, 8))
}

/** A ribbon for a title, with an end on each side. */
const titlePlate = (name: string, colour: string): Picture =>
  sizedPicture(name, 384, 96, on => {
    // The ends are painted before the ribbon and reach under it: their inner edges are at x 62 and
    // 322, within its span of 40 to 344.
    for (const side of [-1, 1]) {
      // Measures from the middle at 192, so one list of points serves both ends: offset 186 gives
      // 6 on the left and 378 on the right.
      const x = (offset: number) => 192 + side * offset
      on.part(polygon([x(130), 22], [x(186), 22], [x(172), 54], [x(186), 86], [x(130), 86]), shaded(colour, 0.35), {
        outline: 4,
        shadow: [3, 5],
      })
    }
    on.part(
      curve([
        [40, 12, 1],
        [192, 6],
        [344, 12, 1],
        [344, 76, 1],
        [192, 70],
        [40, 76, 1],
      ]),
      colour,
      { outline: 4, shadow: [0, 8] },
    )
    for (const x of [58, 326]) on.fill(ellipse(x, 42, 6), '#ffcf5a')
  })

const buttons: readonly (readonly [name: string, colour: Colour, width?: number, height?: number])[] = []

const tabs: readonly (readonly [name: string, width: number])[] = []

export const plates: Picture[] = [
  ...buttons.map(([name, colour, width, height]) => button(`ui/buttons/${name}`, colour, width, height)),
  ...tabs.flatMap(([name, width]) => [tab(`ui/buttons/${name}-active`, true, width), tab(`ui/buttons/${name}-inactive`, false, width)]),
  disc('ui/buttons/exclamation-circle', 'red', exclamation),
  sign('ui/vocab/back-button', 'blue', backArrow),
  sign('ui/home_page/question-button', 'blue', question),
  pill('ui/battle/response-time', 320, 72),
  pill('ui/battle/response-attack', 320, 72, '#3f7a35'),
  box('ui/cabin/selected-box', '#fff3c2', '#ffc83d'),
  box('ui/cabin/unselected-box', '#3b62b8', '#234a9c'),
  box('ui/cabin/main-beast-box', '#6f9cf0', '#3fa7f5'),
  titlePlate('ui/titles/blue1', '#3f8fe8'),
  titlePlate('ui/titles/green1', '#57b84a'),
  titlePlate('ui/titles/red1', '#e5483f'),
  titlePlate('ui/titles/red2', '#b5303f'),
  titlePlate('ui/titles/yellow1', '#f2b23a'),
]
