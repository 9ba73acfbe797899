import { svg } from './svg'

/** A picture of the game. Each folder of `art/` exports its own as a list named `pictures`. */
export type Picture = {
  /** Path below `src/assets/images/`, without the ending: `beasts/faces/wolf`. */
  name: string
  width: number
  height: number
  /** The whole SVG document. Only called when the picture is rendered. */
  draw: () => string
  /** Size of the palette; 128 colours unless stated. */
  colours?: number
  /** PNG unless stated. */
  format?: 'png' | 'jpg'
}

/** A vector animation, exported in lists named `animations`: `src/assets/animations/NAME.json`. */
export type Animation = { name: string; draw: () => object }

/** An overview for our own eyes, exported in lists named `sheets`: `out/NAME.png`, not part of the game. */
export type Sheet = Picture

type SheetOptions = { name: string; pictures: readonly Picture[]; columns: number; cell: number; background?: string; labels?: boolean }

/** All pictures side by side in square cells, each as large as fits. */
export function contactSheet({ name, pictures, columns, cell, background = '#cdeab8', labels = false }: SheetOptions): Sheet {
  const rowHeight = cell + (labels ? 14 : 0)
  const width = columns * cell
  const height = Math.ceil(pictures.length / columns) * rowHeight
  const draw = () => {
    const cells = pictures.map((picture, i) => {
      const x = (i % columns) * cell
      const y = Math.floor(i / columns) * rowHeight
      const label = labels ? `<text x="${x + cell / 2}" y="${y + cell + 9}" font-size="10" text-anchor="middle">${picture.name}</text>` : ''
      const source = Buffer.from(picture.draw()).toString('base64')
      const size = `x="${x + 2}" y="${y + 2}" width="${cell - 4}" height="${cell - 4}"`
      return `<image ${size} href="data:image/svg+xml;base64,${source}"/>${label}`
    })
    return svg(width, height, `<rect width="${width}" height="${height}" fill="${background}"/>${cells.join('')}`)
  }
  return { name, width, height, colours: 256, draw }
}
