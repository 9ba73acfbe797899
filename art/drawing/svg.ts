import type { Figure } from './figure'

/** A complete SVG document around some elements. */
export function svg(width: number, height: number, elements: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${elements}</svg>`
}

export type Fit = {
  /** Free margin as a share of the box. */
  margin?: number
  /** Where a figure that is flatter than its box lies: on the lower edge or in the middle. */
  stand?: 'ground' | 'middle'
  /** Draw a silhouette in this colour. */
  flat?: string
}

/** Scale and offset that bring a figure into a box by its measured bounds. */
export function fitting(figure: Figure, width: number, height: number, { margin = 0.03, stand = 'ground' }: Fit = {}) {
  const bounds = figure.bounds()
  const free = Math.min(width, height) * margin
  const scale = Math.min((width - 2 * free) / bounds.width, (height - 2 * free) / bounds.height)
  const x = (width - bounds.width * scale) / 2 - bounds.x * scale
  const top = stand === 'middle' ? (height - bounds.height * scale) / 2 : height - free - bounds.height * scale
  return { scale, x, y: top - bounds.y * scale }
}

/** The figure as a picture that it fills. */
export function fitted(figure: Figure, width: number, height = width, fit: Fit = {}): string {
  const { scale, x, y } = fitting(figure, width, height, fit)
  const place = `translate(${x.toFixed(2)} ${y.toFixed(2)}) scale(${scale.toFixed(4)})`
  return svg(width, height, `<g transform="${place}">${figure.elements(fit.flat)}</g>`)
}
