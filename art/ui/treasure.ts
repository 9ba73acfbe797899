/*
 * Paints a heap of gold as one sized picture. The dark silhouette goes down first, then six rows
 * of coins, then gems, stars and glints, so later shapes cover earlier ones. Silhouette and coins
 * use the same height curve, which makes the coins follow the outline.
 */
import { curve, ellipse, polygon } from '../drawing'
import { bit, type Drawing, shine, sizedPicture, star } from './tools'

const WIDTH = 900
const FOOT = 226

/** How high the gold lies over its foot. */
const heightAt = (x: number) => 158 * Math.sin((Math.PI * x) / WIDTH) ** 0.8

/** Gold to both sides of a chest that stands before its middle. */
const heap: Drawing = on => {
  const crest = Array.from({ length: 19 }, (_, place) => 40 + (place * (WIDTH - 80)) / 18)
  on.part(curve([[24, FOOT, 1], ...crest.map(x => [x, FOOT - heightAt(x)] as [number, number]), [WIDTH - 24, FOOT, 1]]), '#e39a2c')
  for (let row = 0; row < 6; row++) {
    // Falls from 0.97 in row 0 to 0.12 in row 5, so later rows lie lower and overlap those above.
    const lowered = 0.97 - row * 0.17
    for (let place = 0; place < 17; place++) {
      const x = 52 + place * 49 + (row % 2) * 24
      // Spreads the tilts from -25 to 24 without chance: place 1 in row 0 gives 37 - 25 = 12.
      const tilt = ((place * 37 + row * 53) % 50) - 25
      const y = FOOT - heightAt(x) * lowered - 6
      // Met only by the last coin of an odd row: 52 + 16 * 49 + 24 = 860, past 850.
      if (x > WIDTH - 50) continue
      bit(on, ellipse(x, y, 27, 17, tilt), (place + row) % 3 ? '#ffc83d' : '#ffd96a')
      on.line(ellipse(x, y, 17, 9.5, tilt), 3, '#d9922b')
    }
  }
  const gem = (x: number, y: number, size: number, colour: string, light: string) => {
    bit(
      on,
      polygon(
        [x - size, y - size * 0.3],
        [x - size * 0.5, y - size],
        [x + size * 0.5, y - size],
        [x + size, y - size * 0.3],
        [x, y + size],
      ),
      colour,
    )
    on.fill(polygon([x - size * 0.45, y - size * 0.25], [x - size * 0.2, y - size * 0.85], [x + size * 0.25, y - size * 0.85]), light)
  }
  gem(112, 158, 27, '#ff5fa8', '#ffc0e0')
  gem(214, 88, 24, '#3fb6f2', '#c8f0ff')
  gem(690, 84, 27, '#57c84a', '#cff7c0')
  gem(806, 166, 25, '#f2542d', '#ffc9a8')
  for (const [x, y, size] of [
    [70, 96, 15],
    [272, 24, 12],
    [636, 22, 13],
    [846, 98, 16],
  ] as const) {
    on.fill(star(x, y, size), '#fff6c8')
  }
  shine(on, 160, 128, 8, 4, -20)
  shine(on, 752, 124, 8, 4, 20)
}

export const treasure = [sizedPicture('ui/light/treasure', WIDTH, 240, heap)]
