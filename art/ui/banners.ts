import { ellipse, mix, polygon, rectangle, shaded } from '../drawing'
import { bit, body, type Drawing, type Drawings, shine } from './tools'

/** A cloth on a golden rod. Each clan has its colour and a sign of its own on it. */
const banner =
  (cloth: string): Drawing =>
  on => {
    body(on, polygon([24, 18], [104, 18], [104, 98], [64, 122], [24, 98]), cloth)
    on.fill(polygon([26, 86], [64, 108], [102, 86], [102, 97], [64, 119], [26, 97]), mix(cloth, '#ffffff', 0.5), 0.9)
    on.fill(rectangle(95, 24, 7, 62, 2), shaded(cloth), 0.7)
    bit(on, rectangle(12, 10, 104, 15, 7), '#ffcf5a')
    for (const x of [14, 114]) bit(on, ellipse(x, 17.5, 11), '#ffdf7a')
    shine(on, 36, 14, 8, 2)
  }

const cloths = {
  red: '#e5483f',
  blue: '#3f8ff0',
  green: '#43ad3b',
  orange: '#f08a2e',
  purple: '#8a55ee',
  navy: '#4a4f9c',
  teal: '#1fa39a',
}

export const banners: Drawings = Object.fromEntries(
  Object.entries(cloths).map(([name, colour]): [string, Drawing] => [`ui/clans/banner-${name}`, banner(colour)]),
)
