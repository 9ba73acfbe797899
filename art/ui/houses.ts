/*
 * Draws shop houses and market carts from a few colours and callbacks, on a ground 400 wide with
 * its middle at x 200. A house is built from back to front: walls, roof, windows, goods, sill,
 * door, awning, sign and at last whatever stands before it. The callbacks for goods and extras
 * paint straight onto the same layer in its coordinates, while an emblem is drawn around 0, 0 and
 * moved onto its board. House and cart share the striped awning.
 */
import {
  curve,
  ellipse,
  Figure,
  ink,
  intersect,
  type Layer,
  mix,
  polygon,
  rectangle,
  type Shape,
  shaded,
  stroke,
  subtract,
  turned,
  unite,
} from '../drawing'

const wood = '#b5794a'
const glass = '#bfeaff'

/** Draws the sign of a trade around 0, 0, about 60 wide. */
export type Emblem = (on: Layer) => void

export type House = {
  wall: string
  roof: string
  /** Colours of the striped awning. */
  awning: readonly [string, string]
  door: string
  emblem: Emblem
  form: 'gable' | 'steep' | 'flat'
  /** What stands in the shop window. */
  goods?: (on: Layer) => void
  /** What stands before the house. */
  extra?: (on: Layer) => void
  storeys?: 1 | 2
}

/**
 * The y of the ground line. The walls end here and their height follows from it: 200 for one
 * storey, 278 for two.
 */
const FOOT = 390

/** The emblem on its round board. */
function signBoard(on: Layer, x: number, y: number, emblem: Emblem): void {
  on.part(ellipse(x, y, 46), wood, { shadow: [6, 7] })
  on.fill(ellipse(x, y, 36), '#fff3d6')
  // The emblem gets a layer of its own because placing moves everything on a layer; done on the
  // house's layer it would shift the house as well. The moved paint is then added at the end, on
  // top of the board.
  const figure = new Figure()
  const layer = figure.layer('emblem')
  emblem(layer)
  on.paints.push(...layer.place(x, y, 1).paints)
}

export function awning(on: Layer, left: number, right: number, y: number, colours: readonly [string, string]): void {
  const count = 8
  const width = (right - left) / count
  const whole = curve([
    [left + 14, y, 1],
    [right - 14, y, 1],
    [right, y + 42, 1],
    [right, y + 54, 1],
    [left, y + 54, 1],
    [left, y + 42, 1],
  ])
  const scallops = Array.from({ length: count }, (_, i) => ellipse(left + (i + 0.5) * width, y + 52, width / 2, 13))
  const stripes = Array.from({ length: count / 2 }, (_, i) => {
    // A stripe covers every second column, 1, 3, 5 and 7. The top edge is 14 shorter on each side,
    // so its columns are narrower: from 50 to 350 the first stripe starts at x 87.5 below and 98
    // above.
    const [x, topX] = [left + (i * 2 + 1) * width, left + 14 + (i * 2 + 1) * ((right - left - 28) / count)]
    return [
      curve([
        [topX, y, 1],
        [topX + width, y, 1],
        [x + width, y + 42, 1],
        [x + width, y + 80, 1],
        [x, y + 80, 1],
        [x, y + 42, 1],
      ]),
      colours[1],
    ] as const
  })
  // The scallops belong to the outline, so the stripes colour them too. The stripes run down to y
  // + 80, beyond the scallops' end at y + 65, and rely on being cut to the shape.
  on.part(unite(whole, ...scallops), colours[0], { shadow: [0, 10], marks: stripes })
}

function pane(on: Layer, x: number, y: number, width: number, height: number, frame = '#fff6e0'): void {
  on.part(rectangle(x, y, width, height, 6), frame, { shadow: [3, 4], outline: 4 })
  on.fill(rectangle(x + 8, y + 8, width - 16, height - 16, 3), glass)
  on.fill(
    polygon([x + 14, y + height - 12], [x + width * 0.55, y + 10], [x + width * 0.75, y + 10], [x + width * 0.3, y + height - 12]),
    '#ffffff',
    0.5,
  )
}

/**
 * Each roof is measured from the top of the walls and reaches 24 or 34 below it, so no gap shows.
 * The record type demands a roof for each form that is added.
 */
const roofs: Record<House['form'], (top: number) => Shape> = {
  gable: top =>
    curve([
      [200, top - 104, 1],
      [378, top + 14, 1],
      [368, top + 34, 1],
      [32, top + 34, 1],
      [22, top + 14, 1],
    ]),
  steep: top =>
    curve([
      [110, top - 94, 1],
      [290, top - 94, 1],
      [372, top + 16, 1],
      [364, top + 34, 1],
      [36, top + 34, 1],
      [28, top + 16, 1],
    ]),
  flat: top =>
    curve([
      [34, top - 34, 1],
      [120, top - 34, 1],
      [146, top - 62, 1],
      [254, top - 62, 1],
      [280, top - 34, 1],
      [366, top - 34, 1],
      [366, top + 24, 1],
      [34, top + 24, 1],
    ]),
}

function tiles(on: Layer, roof: Shape, top: number, colour: string): void {
  for (let row = 0; row < 5; row++)
    for (let i = 0; i < 12; i++) {
      // Odd rows shift by 17, half the step of 34, so the tiles are staggered.
      const x = 20 + i * 34 + (row % 2) * 17
      const y = top - 78 + row * 25
      // An ellipse less the same one 4 higher leaves only its lower rim, the edge of a tile. The
      // grid is wider than the roof, and cutting with the roof drops what lies outside.
      on.fill(intersect(subtract(ellipse(x, y, 17, 14), ellipse(x, y - 4, 17, 14)), roof), shaded(colour, 0.3))
    }
}

export function house(on: Layer, { wall, roof, awning: stripes, door, emblem, form, goods, extra, storeys = 1 }: House): void {
  const top = storeys === 2 ? 112 : 190
  on.part(rectangle(52, top, 296, FOOT - top, 6), wall, { shadow: [13, 0] })
  on.part(rectangle(44, FOOT - 16, 312, 18, 5), '#b9b2c6', { shadow: [0, 5] })
  const cover = roofs[form](top)
  on.part(cover, roof, { shadow: [9, 10] })
  if (form !== 'flat') tiles(on, cover, top, roof)
  if (storeys === 2) for (const x of [74, 274]) pane(on, x, top + 46, 52, 54)
  pane(on, 74, 284, 136, 78)
  goods?.(on)
  // The sill comes after the goods and hides their feet together with the lower edge of the
  // window.
  on.part(rectangle(68, 356, 148, 12, 4), wood, { shadow: [0, 4], outline: 4 })
  on.part(
    curve([
      [246, 376, 1],
      [246, 292],
      [286, 272],
      [326, 292],
      [326, 376, 1],
    ]),
    door,
    { shadow: [7, 0] },
  )
  on.fill(ellipse(286, 306, 17, 15), glass).line(ellipse(286, 306, 17, 15), 4)
  on.inked(ellipse(314, 338, 4.5), '#ffcf5a', 3)
  // The awning hangs down to y 287, over the tops of window (284) and door, so it has to follow
  // both. On one storey under a gable the sign reaches y 228 and overlaps the awning in turn.
  awning(on, 50, 350, 222, stripes)
  signBoard(on, 200, top + (form === 'flat' ? -16 : -8), emblem)
  extra?.(on)
}

/** A cart with two wheels and an awning; the goods lie in three crates. */
export function stand(
  on: Layer,
  stripes: readonly [string, string],
  cloth: string,
  goods: (on: Layer, x: number, y: number) => void,
): void {
  for (const x of [66, 334]) on.part(rectangle(x - 8, 120, 16, 190, 4), wood, { shadow: [5, 0] })
  on.fill(rectangle(74, 140, 252, 110), mix(wood, ink, 0.45))
  for (const x of [118, 200, 282]) {
    for (const [dx, dy] of [
      [-22, 0],
      [0, -4],
      [22, 0],
      [-12, -18],
      [12, -18],
    ] as const)
      goods(on, x + dx, 232 + dy)
    // Painted after its five goods, the crate covers their lower halves, so that they seem to lie
    // in it.
    on.part(polygon([x - 40, 236], [x + 40, 236], [x + 36, 272], [x - 36, 272]), '#d9a868', { shadow: [5, 4], outline: 4 })
    on.line(stroke([x - 35, 253], [x + 35, 253]), 3, shaded('#d9a868', 0.4))
  }
  on.part(rectangle(38, 266, 324, 62, 8), wood, { shadow: [0, 9] })
  on.part(
    curve([
      [40, 272, 1],
      [360, 272, 1],
      [360, 300, 1],
      [330, 314],
      [300, 300, 1],
      [250, 316],
      [200, 300, 1],
      [150, 316],
      [100, 300, 1],
      [70, 314],
      [40, 300, 1],
    ]),
    cloth,
    { shadow: [0, 5], outline: 4 },
  )
  for (const x of [96, 304]) {
    on.part(subtract(ellipse(x, 346, 44), ellipse(x, 346, 30)), '#8c4a2f', { shadow: [6, 6] })
    // Each stroke crosses the entire wheel, so four of them, 45 degrees apart, make eight spokes.
    // The hub is painted last and hides the crossing.
    for (let i = 0; i < 4; i++)
      on.line(turned(stroke([x - 32, 346], [x + 32, 346]), i * 45, x, 346), 11).line(
        turned(stroke([x - 34, 346], [x + 34, 346]), i * 45, x, 346),
        5,
        '#c98a5c',
      )
    on.part(ellipse(x, 346, 9), '#ffcf5a', { outline: 4, shadow: [2, 3] })
  }
  // Comes last to cover the tops of the posts, which start at y 120, and the upper edge of the
  // dark back at 140.
  awning(on, 26, 374, 88, stripes)
}
