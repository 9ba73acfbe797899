import type { Kind, Share } from '../ground/borders'
import { chance } from '../paint'
import { type Sheet, WIDTH } from './grid'
import type { Land } from './lands'

/** Borders with a tuft or a stone now and then. */
const borderVariants: Readonly<Record<string, readonly Share[]>> = {
  'gt-E': [['gtpE', 0.2]],
  'gb-E': [
    ['gbpE', 0.15],
    ['gbsE', 0.1],
  ],
  'gl-E': [
    ['glpE', 0.15],
    ['glsE', 0.1],
  ],
}

/** Boards over the sky. `isWhole`: they fill their cell. */
export type Deck = { i: number; code: string; isWhole: boolean }

/** Fills the ground, and puts bridges and stairs on it. `carrying`: cells through which one walks over water, rock or sky. */
export function layGround(land: Land, rows: readonly string[], { layers, put, report }: Sheet, without = '') {
  const carrying: number[] = []
  const decks: Deck[] = []
  const unwanted = new Set(without.split(' '))

  /** Beyond its edges a map goes on as it ends. */
  const at = (x: number, y: number) => rows[within(y, rows.length)]?.[within(x, WIDTH)] ?? ''

  const choose = ([usual, ...rare]: readonly Share[], x: number, y: number): string => {
    let luck = chance(x, y, 7)
    for (const [code, share] of rare) {
      luck -= share
      if (luck < 0) return unwanted.has(code) ? (usual?.[0] ?? code) : code
    }
    return usual?.[0] ?? ''
  }

  /** The corners of a cell that lie outside of a region: 8 top left, 4 top right, 2 bottom right, 1 bottom left. */
  const cornersOutside = (x: number, y: number, region: string) => {
    const isJoined = (right: number, down: number) => [0, 1].every(i => [0, 1].every(j => region.includes(at(x + right - i, y + down - j))))
    return (isJoined(0, 0) ? 0 : 8) + (isJoined(1, 0) ? 0 : 4) + (isJoined(1, 1) ? 0 : 2) + (isJoined(0, 1) ? 0 : 1)
  }

  /** What hangs down from the row above: walls of rock or ice. */
  const hangingAt = ({ under }: Kind, x: number, y: number, region: string, corners: number) => {
    const codes = under?.[`${cornersOutside(x, y - 1, region)} ${corners}`]
    return typeof codes === 'string' ? codes : codes?.[Math.floor(chance(x, y, 3) * codes.length)]
  }

  const groundAt = (x: number, y: number, letter: string): string => {
    let ground = choose(land.base, x, y)
    for (const part of land.parts) {
      const { letters: region, only, full, edge, isDeck, inside } = part
      if (!only.includes(letter)) continue
      const corners = edge ? cornersOutside(x, y, region) : 0
      const border = edge?.[corners]
      const usual = corners
        ? border && choose([[border, 1], ...(borderVariants[border] ?? [])], x, y)
        : (inside?.[letter] ?? choose(full, x, y))
      const code = hangingAt(part, x, y, region, corners) ?? usual
      if (code === undefined)
        report(x, y, corners === 15 ? `"${letter}" is too narrow, it needs two cells` : `"${letter}" touches at a corner only`)
      else if (code && isDeck) decks.push({ i: y * WIDTH + x, code, isWhole: !corners })
      else if (code) ground = code
    }
    const rule = land.rules?.[letter]
    return rule?.({ x, y, letter: (right, down) => at(x + right, y + down), put, luck: chance(x, y, 9) }) ?? ground
  }

  const span = (x: number, y: number, letter: string, pieces: readonly string[]) => {
    const row = at(x, y - 1) !== letter ? 0 : at(x, y + 1) !== letter ? pieces.length - 1 : 1
    const codes = pieces[row]?.split(' ') ?? []
    const column = at(x - 1, y) !== letter ? 0 : at(x + 1, y) !== letter || x === WIDTH - 1 ? codes.length - 1 : 1
    put('assets', x, y, codes[column] ?? null)
    carrying.push(y * WIDTH + x)
  }

  rows.forEach((row, y) => {
    ;[...row].forEach((letter, x) => {
      layers.tiles.push(groundAt(x, y, letter))
      const pieces = land.spans?.[letter]
      if (pieces) span(x, y, letter, pieces)
    })
  })
  return { carrying, decks }
}

const within = (value: number, size: number) => Math.min(size - 1, Math.max(0, value))
