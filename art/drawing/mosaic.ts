import { renderAsync } from '@resvg/resvg-js'
import sharp from 'sharp'

/** A picture of many small ones in square cells, each drawn once however often it appears. */
export type Mosaic = {
  /** As a picture's. */
  name: string
  columns: number
  /** Pixels of a cell. */
  cell: number
  /** Cell by cell, from the lowest layer up. Each entry is an SVG document. */
  layers: () => readonly Layer[]
  /** Pieces of another picture that lies over this one and goes on here: their rims keep the ground from shining through. */
  seams?: () => Layer
}
type Layer = readonly (string | undefined)[]

/** By the size of the cells. */
const drawn = new Map<number, Map<string, Uint8Array>>()

async function pixelsOf(document: string, cell: number): Promise<Uint8Array> {
  const cells = drawn.get(cell) ?? new Map<string, Uint8Array>()
  drawn.set(cell, cells)
  const options = { fitTo: { mode: 'width', value: cell }, font: { loadSystemFonts: false } } as const
  const pixels = cells.get(document) ?? new Uint8Array((await renderAsync(document, options)).pixels)
  cells.set(document, pixels)
  return pixels
}

export async function mosaicPng({ columns, cell, layers, seams }: Mosaic): Promise<Buffer> {
  const all = layers()
  const width = columns * cell
  const height = Math.ceil((all[0]?.length ?? 0) / columns) * cell
  const canvas = new Uint8Array(width * height * 4)
  const paint = async (layer: Layer, isRim = false) => {
    for (const [i, document] of layer.entries()) {
      const pixels = document && (await pixelsOf(document, cell))
      if (pixels) lay(canvas, width, isRim ? rimOf(pixels, cell) : pixels, cell, (i % columns) * cell, Math.floor(i / columns) * cell)
    }
  }
  for (const layer of all) await paint(layer)
  if (seams) await paint(seams(), true)
  return sharp(unmultiplied(canvas), { raw: { width, height, channels: 4 } })
    .png({ palette: true, colours: 256, dither: 0, effort: 8 })
    .toBuffer()
}

/** The colours of the renderer are multiplied by their opacity already. */
function lay(canvas: Uint8Array, width: number, pixels: Uint8Array, cell: number, left: number, top: number) {
  for (let y = 0; y < cell; y++) {
    let to = ((top + y) * width + left) * 4
    for (let from = y * cell * 4; from < (y + 1) * cell * 4; from += 4, to += 4) {
      const behind = 1 - (pixels[from + 3] ?? 0) / 255
      for (let i = 0; i < 4; i++) canvas[to + i] = Math.min(255, (pixels[from + i] ?? 0) + (canvas[to + i] ?? 0) * behind)
    }
  }
}

const RIM = 2

/** The outermost pixels, where nothing shines through them. */
function rimOf(pixels: Uint8Array, cell: number): Uint8Array {
  const rim = new Uint8Array(pixels.length)
  const isOuter = (place: number) => place < RIM || place >= cell - RIM
  for (let i = 0; i < cell * cell; i++)
    if (pixels[i * 4 + 3] === 255 && (isOuter(i % cell) || isOuter(Math.floor(i / cell)))) rim.set(pixels.subarray(i * 4, i * 4 + 4), i * 4)
  return rim
}

function unmultiplied(canvas: Uint8Array): Uint8Array {
  for (let i = 0; i < canvas.length; i += 4) {
    const opacity = canvas[i + 3] ?? 0
    if (opacity > 0 && opacity < 255)
      for (let j = i; j < i + 3; j++) canvas[j] = Math.min(255, Math.round(((canvas[j] ?? 0) * 255) / opacity))
  }
  return canvas
}
