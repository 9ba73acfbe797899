import paper from 'paper/dist/paper-core'
import { ink, lightEdge, shadowTint } from './colours'
import { cleaned, copy, intersect, moved, pathData, type Shape, subtract } from './shapes'

/** A patch of colour, cut to the shape it lies on. */
export type Mark = readonly [shape: Shape, colour: string]

export type ShapeLook = {
  /** Width of the ink outside the shape; 0 for none. */
  outline?: number
  marks?: readonly Mark[]
  /** How far the shadow reaches in from the right and from below; null for none. */
  shadow?: readonly [x: number, y: number] | null
  /** Width of the light edge on the upper left; 0 for none. */
  rim?: number
}

export type Paint = { shape: Shape; fill?: string; opacity?: number; stroke?: string; strokeWidth?: number }

export type LayerOptions = {
  /** The point on which the layer turns in an animation. */
  pivot?: readonly [x: number, y: number]
  /** Left out of still pictures. */
  hidden?: boolean
}

/** A part that moves as one: a tail, a wing, a head. */
export class Layer {
  readonly paints: Paint[] = []
  pivot: readonly [x: number, y: number]
  readonly hidden: boolean

  constructor(
    readonly name: string,
    { pivot = [200, 370], hidden = false }: LayerOptions = {},
  ) {
    this.pivot = pivot
    this.hidden = hidden
  }

  /** Flat colour without an outline. */
  fill(shape: Shape, colour: string, opacity?: number): this {
    if (!shape.isEmpty()) this.paints.push({ shape, fill: colour, opacity })
    return this
  }

  line(shape: Shape, width = 4, colour = ink): this {
    this.paints.push({ shape, stroke: colour, strokeWidth: width })
    return this
  }

  /** Flat colour with an ink outline, without shadow or light: eyes, teeth, beaks. */
  inked(shape: Shape, colour: string, outline = 4): this {
    this.paints.push({ shape, fill: ink, stroke: ink, strokeWidth: outline * 2 })
    return this.fill(shape, colour)
  }

  /** The common look of a part: outline, colour, marks, shadow, light edge. */
  part(rough: Shape, colour: string, { outline = 5, marks = [], shadow = [9, 10], rim = 3 }: ShapeLook = {}): this {
    const shape = cleaned(rough)
    if (outline) this.paints.push({ shape, fill: ink, stroke: ink, strokeWidth: outline * 2 })
    this.paints.push({ shape, fill: colour })
    for (const [mark, markColour] of marks) this.fill(intersect(mark, shape), markColour)
    if (shadow) {
      const lit = moved(shape, -shadow[0], -shadow[1])
      this.fill(intersect(subtract(shape, lit), shape), shadowTint(colour), 0.27)
    }
    if (rim) this.fill(intersect(subtract(shape, moved(shape, rim, rim * 1.3)), shape), lightEdge, 0.38)
    return this
  }

  /** Scales everything around the origin, then moves it, the pivot too. Lines keep at least `thinnest` of their width. */
  place(x: number, y: number, scale: number, thinnest = 0.8): this {
    const placed = new Map<Shape, Shape>()
    for (const paint of this.paints) {
      let shape = placed.get(paint.shape)
      if (!shape) {
        shape = copy(paint.shape)
        shape.scale(scale, new paper.Point(0, 0))
        shape.translate(new paper.Point(x, y))
        placed.set(paint.shape, shape)
      }
      paint.shape = shape
      if (paint.strokeWidth) paint.strokeWidth *= Math.max(scale, thinnest)
    }
    this.pivot = [this.pivot[0] * scale + x, this.pivot[1] * scale + y]
    return this
  }
}

export type Bounds = { x: number; y: number; width: number; height: number }

/** An ordered list of layers, the farthest first. */
export class Figure {
  readonly layers: Layer[] = []

  layer(name: string, options?: LayerOptions): Layer {
    const layer = new Layer(name, options)
    this.layers.push(layer)
    return layer
  }

  /** What the still picture covers, outlines included. */
  bounds(): Bounds {
    let all: paper.Rectangle | undefined
    for (const layer of this.layers) {
      if (layer.hidden) continue
      for (const { shape, strokeWidth = 0 } of layer.paints) {
        if (shape.isEmpty()) continue
        const box = shape.bounds.expand(strokeWidth)
        all = all ? all.unite(box) : box
      }
    }
    const { x, y, width, height } = all ?? new paper.Rectangle(0, 0, 1, 1)
    return { x, y, width, height }
  }

  /** SVG elements of the still picture. With `flat`, everything in that one colour and without inner lines. */
  elements(flat?: string): string {
    const drawn = this.layers.filter(layer => !layer.hidden)
    return drawn.flatMap(layer => layer.paints.map(paint => element(paint, flat))).join('')
  }
}

function element({ shape, fill, opacity, stroke, strokeWidth = 0 }: Paint, flat?: string): string {
  if (flat && !fill) return ''
  const ink = flat ?? stroke
  const outline = stroke && ink ? ` stroke="${ink}" stroke-width="${width(flat ? strokeWidth * 0.35 : strokeWidth)}" ${round}` : ''
  const see = opacity && !flat ? ` fill-opacity="${opacity}"` : ''
  return `<path d="${pathData(shape)}" fill="${fill ? (flat ?? fill) : 'none'}"${see}${outline}/>`
}

const round = 'stroke-linejoin="round" stroke-linecap="round"'
const width = (value: number) => Math.round(value * 100) / 100
