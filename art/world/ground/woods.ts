/*
 * Defines two kinds of ground for the wood: deep shade with a border towards grass, and the lit
 * grass of the clearings. The shade's pictures are strings joined from one base cover and small
 * details, so the cover has to come first in each. The bare import of meadow runs that module
 * before the code below, which asks for the drawing of g--E as soon as it loads.
 */
import { area, cover, dash, dot, numbers, oval, placed } from '../paint'
import { borders, inside, type Kind, laid, region } from './borders'
import { colours } from './colours'
import { drawingOf, lay } from './pieces'
import './meadow'

// The Whispering Wood: deep shade, and clearings full of light.

const shade = { base: '#3f8b6c', dark: '#34785f', deep: '#2c6854', light: '#56a27c' }

/**
 * The leaf grows from 0, 0 up to -22 and turns about that point, so the five fronds of a fern
 * share one root.
 */
const frond = (turn: number, fill: string) => area('M0 0C-4 -8 -4 -16 0 -22C4 -16 4 -8 0 0Z', fill, `transform="rotate(${turn})"`)
const fern = (x: number, y: number, size: number, fill = shade.light) =>
  placed([-62, -30, 0, 30, 62].map(turn => frond(turn, fill)).join(''), x, y, size)

const ground = cover(shade.base)
/**
 * Each leaf turns about its own centre; without x and y in the rotation it would swing round the
 * corner of the picture.
 */
const leaves = numbers('18 22 20, 42 38 -35, 24 50 65').map(([x, y, turn]) =>
  oval(x, y, 6, 2.6, '#b98a5c', `transform="rotate(${turn} ${x} ${y})"`),
)

export const woodShade: Kind = {
  full: inside('mn011 mn012 mn013 mn014', [
    [ground + dash(12, 18, 8, shade.dark) + dash(42, 46, 7, shade.light, 2.5), 1],
    [ground + fern(24, 42, 0.9) + fern(46, 56, 0.65, shade.dark), 0.1],
    [ground + dot(30, 34, 20, 10, shade.dark) + dash(24, 32, 8, shade.light), 0.12],
    [ground + leaves.join(''), 0.08],
  ]),
  edge: borders('mn015 mn027 mn028 mn029 mn030 mn031 mn045 mn046 mn047 mn000 mn001 mn002', (corners, wave) => {
    // One outline is laid three times, from deep shade to grass, and the last one covers what it
    // overlaps of the others.
    const shape = region(corners, wave)
    return ground + laid(shape, 7, shade.deep) + laid(shape, 0, '#5aa85a', 11) + laid(shape, 0, colours.grass)
  }),
}

/** Grass with a code on which no wild beast appears. */
lay('sn048', drawingOf('g--E'))
export const litGrass: Kind = {
  full: [
    ['sn048', 1],
    ['gp-E', 0.04],
  ],
}
