/*
 * Draws clouds and the things that float or rest among them, in two ways. The banks, nest, balloon
 * and trunk lay geometric shapes on a layer inside `picture`, often trimming one shape by another
 * with `intersect`. The round clouds are put together as SVG text from ovals and a bar, with a
 * clip path for their shading. In both, what comes later lies on top.
 */
import { ellipse, intersect, moved, rectangle, type Shape, stroke, unite } from '../../drawing'
import { bar, CELL, inked, numbers, outline, oval, picture, soft, trace } from '../paint'
import { type Things, thing } from './thing'
import { DEEP, deepShadow, PALE, WOOD } from './tools'

// Clouds, and what hangs or nests among them.

/** A bank with a flat foot, so many cells wide. */
const cloudBank = (columns: number) =>
  picture(on => {
    const width = columns * CELL
    // Two puffs a cell, with `share` running from 0 to 1 and a sine lifting and swelling the
    // middle ones; odd puffs sit 6 higher. For two columns the second of four has share 1/3 and
    // rise 0.87, so its middle is near y 49.5 and its radius near 38.7.
    const puffs = Array.from({ length: columns * 2 }, (_, i) => {
      const share = i / (columns * 2 - 1)
      const rise = Math.sin(share * Math.PI)
      return ellipse(36 + share * (width - 72), 78 - rise * 26 - (i % 2) * 6, 30 + rise * 10)
    })
    // The rectangle makes the flat foot at y 92, as the end puffs alone would reach 108. The cast
    // promises `unite` at least one shape, so `columns` must be 1 or more.
    const all = intersect(unite(...(puffs as [Shape])), rectangle(0, 0, width, 92))
    on.fill(all, '#d3eefb')
    // White covers the bank except for a strip 9 units high along the foot, which stays blue.
    on.fill(intersect(moved(all, 0, -9), all), '#ffffff')
  })

const veil = () =>
  picture(on => {
    const all = unite(ellipse(52, 86, 42, 24), ellipse(104, 66, 48, 40), ellipse(160, 76, 50, 34), ellipse(208, 92, 38, 20))
    on.fill(moved(all, 0, 7), '#cfe6f7', 0.9).fill(all, '#ffffff', 0.9)
  })

const nest = () =>
  deepShadow(64, 108, 58, 14) +
  picture(on => {
    soft(on, outline('4 70, 30 54, 98 54, 124 70, 112 108, 64 120, 16 108'), '#a8744c', { shadow: [8, 8] })
    on.fill(ellipse(64, 70, 52, 17), '#6f4a36')
    inked(on, ellipse(46, 58, 17, 22), '#fff6e0', { outline: 2.4 })
    inked(on, ellipse(82, 60, 16, 21), '#bfe6fb', { outline: 2.4 })
    for (const [x, y] of numbers('40 50, 50 62, 78 52, 88 64')) on.fill(ellipse(x, y, 3.4), '#ffb84d')
    for (const [x0, y0, x1, y1] of numbers('4 76 60 96, 20 100 84 84, 52 108 122 78, 60 80 118 100, 10 88 46 112'))
      on.line(stroke([x0, y0], [x1, y1]), 5, (x0 + y1) % 3 ? WOOD : '#8a5a3c')
  })

const airBalloon = () =>
  picture(on => {
    const skin = outline('96 4, 164 30, 186 96, 160 156, 116 204!, 76 204!, 32 156, 6 96, 28 30')
    inked(on, skin, '#ffcf5a', { outline: 3, shadow: [16, 8], rim: 4 })
    // Two nested ellipses trimmed by the skin give five bands, yellow and red by turns, which
    // narrow towards the top and bottom.
    on.fill(intersect(ellipse(96, 96, 66, 122), skin), '#e5583f')
    on.fill(intersect(ellipse(96, 96, 26, 122), skin), '#ffcf5a')
    on.fill(intersect(rectangle(0, 108, 200, 20), skin), '#fffdf4', 0.85)
    on.fill(intersect(ellipse(58, 56, 16, 30), skin), '#ffffff', 0.4)
    // The ropes lean 2 units inwards and end at y 246, where the basket and its rim, painted
    // later, hide their ends.
    for (const x of [76, 116]) on.line(trace('0 204, 1 246', x, 0, x > 96 ? -2 : 2, 1), 3.4, '#a5794a')
    on.fill(outline('88 238, 96 210!, 104 238'), '#ff9a3d')
    inked(on, outline('68 244!, 124 244!, 118 288, 74 288'), WOOD, { outline: 2.6, shadow: [8, 0] })
    for (const y of [256, 270]) on.line(trace('72 0, 120 0', 0, y), 3, DEEP)
    inked(on, rectangle(64, 240, 64, 9, 4), PALE, { outline: 2.2, shadow: null })
  })

/** The trunk below a crown, lost in the clouds. Its first row lies under the crown's rim. */
const bough = () =>
  picture(on => {
    const trunk = outline('40 54!, 152 54!, 136 120, 134 200, 142 250!, 50 250!, 58 200, 56 120')
    soft(on, trunk, '#8f6447', { shadow: [20, 0] })
    for (const [x, y] of numbers('76 90, 98 130, 80 168')) on.line(trace('0 0, 0 30', x, y), 5, '#6f4a36')
    on.fill(intersect(rectangle(20, 50, 152, 34), trunk), '#2b3f3a', 0.4)
    // These puffs come last because they must cover the trunk's cut end at y 250.
    for (const [x, y, rx, ry] of numbers('52 226 44 22, 124 230 52 22, 88 240 76 15')) on.fill(ellipse(x, y, rx, ry), '#f4fbff')
  })

/** Puffs on a long flat foot. */
const cloud = (id: string, puffs: string, foot: string) => {
  const [[x, y, width, height] = [0, 0, 0, 0]] = numbers(foot)
  // One geometry serves three times, as shadow, as white body and as clip path; in a clip path the
  // colour has no effect.
  const shape = (colour: string) =>
    numbers(puffs)
      .map(([middle, top, radius]) => oval(middle, top, radius, radius * 0.9, colour))
      .join('') + bar(x, y, width, height, colour, height / 2)
  // Starts 64 percent down the foot, at y 98.3 for the large cloud, and runs on below it; the clip
  // path cuts off the rest.
  const shade = bar(x, y + height * 0.64, width, 40, '#dcecf9')
  return (
    `<g transform="translate(0 7)" opacity=".45">${shape('#8fc0e6')}</g>${shape('#ffffff')}` +
    `<clipPath id="${id}">${shape('#ffffff')}</clipPath><g clip-path="url(#${id})">${shade}</g>`
  )
}

/**
 * The first argument becomes an id that `url(#...)` looks up, so every cloud of another shape
 * needs an id of its own.
 */
const cloudLarge = () => cloud('cloudLarge', '84 66 34, 130 50 44, 176 68 32, 54 84 20, 208 86 18', '16 74 224 38')
const cloudSmall = () => cloud('cloudSmall', '52 28 17, 76 32 15', '18 32 92 20')

/**
 * The number given to `cloudBank` must equal the width of the mask beside it, or picture and cells
 * part ways.
 */
export const sky: Things = {
  cloudBank: thing('SSSS|SSSS', () => cloudBank(4)),
  cloudPuff: thing('SS|SS', () => cloudBank(2)),
  cloudLarge: thing('SSSS|SSSS', cloudLarge),
  cloudSmall: thing('SS', cloudSmall),
  cloudVeil: thing('AAAA|AAAA', veil),
  nest: thing('SS|SS', nest),
  skyBalloon: thing('SSS|SSS|SSS|SSS|SSS', airBalloon),
  bough: thing('SSS|SSS|SSS|SSS', bough),
}
