import { ellipse, mix, polygon, type Shape } from '../drawing'
import { body, type Drawing, type Drawings, ngon, star } from './tools'

const gold = '#ffcf5a'

/** A cut stone: the shape, the same smaller and lighter, and a sparkle. */
const stone =
  (shape: (radius: number) => Shape, colour: string, setting?: Shape): Drawing =>
  on => {
    if (setting) body(on, setting, gold, { outline: 8, shadow: [6, 7] })
    body(on, shape(setting ? 42 : 58), colour, { outline: setting ? 5 : 8, shadow: [10, 10], rim: 3 })
    on.fill(shape(setting ? 24 : 33), mix(colour, '#ffffff', 0.45))
  }

const diamond = (radius: number) => polygon([64, 64 - radius], [64 + radius, 64], [64, 64 + radius], [64 - radius, 64])
const circle = (radius: number) => ellipse(64, 64, radius)
const sided =
  (sides: number, turn = 0) =>
  (radius: number) =>
    ngon(64, 64, radius, sides, turn)

/** Shown as small as a letter: each has an outline and a colour of its own, the four best a golden setting. */
export const rarities: Drawings = {
  'icons/rarity/common': stone(circle, '#c98a4b'),
  'icons/rarity/uncommon': stone(radius => ngon(64, 72, radius * 1.12, 3), '#a3adc4'),
  'icons/rarity/rare': stone(diamond, '#f5b324'),
  'icons/rarity/very-rare': stone(sided(5), '#3fbf8c'),
  'icons/rarity/elite': stone(sided(6), '#5f78f0', sided(6)(62)),
  'icons/rarity/epic': stone(sided(8, 22.5), '#a855d0', star(64, 64, 66, { points: 8, inner: 0.8, tips: 'sharp' })),
  'icons/rarity/legendary': stone(diamond, '#e0352b', star(64, 64, 68, { points: 4, inner: 0.66, tips: 'sharp' })),
  'icons/rarity/mythical': stone(
    radius => star(64, 64, radius * 1.1, { points: 6, inner: 0.6, tips: 'sharp' }),
    '#52b4ff',
    star(64, 64, 70, { points: 12, inner: 0.8, tips: 'sharp' }),
  ),
}
