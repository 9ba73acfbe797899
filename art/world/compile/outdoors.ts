import type { Kind, Share } from '../ground/borders'
import { codesOf, things } from '../objects'
import { chance } from '../paint'
import { blocks, type Compiled, emptyLayers, type MapText, readPlan, WIDTH } from './grid'
import { lands } from './lands'
import { fencePieces, lettersOf, type Placing } from './letters'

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

/** Turns the text of an outdoor map into three layers of tile codes. The same text always gives the same map. */
export function compileOutdoors({ land: landName, plan, without = '' }: MapText): Compiled {
  const land = lands[landName]
  const { ground: rows, things: marks } = readPlan(plan)
  const height = rows.length
  if (!land) return { layers: emptyLayers(0).layers, height, faults: [`there is no land "${landName}"`] }
  const { layers, faults, report, put } = emptyLayers(height)

  const known = `.W#o${land.parts.map(({ only }) => only).join('')}${Object.keys({ ...land.rules, ...land.spans }).join('')}`
  rows.forEach((row, y) => {
    if (row.length !== WIDTH || [...row].some(letter => !known.includes(letter)))
      report(row.length, y, `the ground needs ${WIDTH} known letters`)
  })
  if (faults.length) return { layers, height, faults }

  const within = (value: number, size: number) => Math.min(size - 1, Math.max(0, value))
  const at = (x: number, y: number) => rows[within(y, height)]?.[within(x, WIDTH)] ?? ''

  // ---- the ground

  /** Cells through which one walks over water, rock or sky. */
  const carrying = new Set<number>()
  const decks: { x: number; y: number; code: string; corners: number }[] = []
  const unwanted = new Set(without.split(' '))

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
      else if (code && isDeck) decks.push({ x, y, code, corners })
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
    carrying.add(y * WIDTH + x)
  }

  rows.forEach((row, y) => {
    ;[...row].forEach((letter, x) => {
      layers.tiles.push(groundAt(x, y, letter))
      const pieces = land.spans?.[letter]
      if (pieces) span(x, y, letter, pieces)
    })
  })

  // ---- the things: a letter stands where the middle of the object's lowest row lies

  const letters = lettersOf(landName)
  const fenceAt = (x: number, y: number) => {
    const isFence = (right: number, down: number) => marks[y + down]?.[x + right] === '+'
    const [left, right, top, bottom] = [isFence(-1, 0), isFence(1, 0), isFence(0, -1), isFence(0, 1)]
    const sideways = (left ? 'l' : '') + (right ? 'r' : '')
    const upright = (top ? 't' : '') + (bottom ? 'b' : '')
    // A corner has one neighbour on each axis; everything else follows its longer way.
    return fencePieces[sideways.length === 1 && upright ? sideways + (upright === 't' ? 't' : 'b') : sideways || upright] ?? null
  }

  const stand = (x: number, y: number, { names, right = 0, down = 0, layer = 'assets' }: Placing) => {
    const name = names[Math.floor(chance(x, y, 5) * names.length)] ?? ''
    const mask = things[name]?.mask
    if (!mask) return put(layer, x + right, y + down, name)
    const left = x + right - (((mask[0]?.length ?? 1) - 1) >> 1)
    const top = y + down - mask.length + 1
    codesOf(name)?.forEach((codes, j) => {
      codes.forEach((code, i) => {
        const cell = mask[j]?.[i] ?? ''
        if (!code) return
        put('As'.includes(cell) ? 'assetsAbove' : 'assets', left + i, top + j, code)
        if (cell === 'p') carrying.add((top + j) * WIDTH + left + i)
      })
    })
  }

  marks.forEach((line, y) => {
    ;[...line].forEach((letter, x) => {
      if (letter === ' ') return
      const placings = letters[letter]
      if (letter === '+') put('assets', x, y, fenceAt(x, y))
      else if (!placings) report(x, y, `unknown letter ${letter}`)
      else for (const placing of placings) stand(x, y, placing)
    })
  })

  // Boards lie under what stands on them.
  const { tiles, assets, assetsAbove } = layers
  for (const { x, y, code, corners } of decks) {
    const i = y * WIDTH + x
    carrying.add(i)
    if (!assets[i]) assets[i] = code
    else if (!corners) tiles[i] = code
    else if (!assetsAbove[i]) {
      assetsAbove[i] = assets[i] ?? null
      assets[i] = code
    }
  }

  tiles.forEach((code, i) => {
    const thing = assets[i]
    if (blocks(code) && thing && !blocks(thing) && !carrying.has(i))
      report(i % WIDTH, Math.floor(i / WIDTH), `${thing} makes a way where there is none`)
  })
  return { layers, height, faults }
}
