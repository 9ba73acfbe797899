/*
 * Reads the grid of things letter by letter and writes their codes into the two layers above the
 * ground. A letter can stand for several placings, and each one picks a name and spreads that
 * object's codes around the cell. Fences are worked out from their neighbours instead. The
 * returned cell indexes let the caller accept a way over blocking ground.
 */
import { codesOf, things } from '../allThings'
import { chance } from '../paint'
import { type Sheet, WIDTH } from './grid'
import { fencePieces, lettersOf, type Placing } from './letters'

/** Puts the things on the map, each where the middle of its lowest row lies. Tells the cells that carry somebody over water. */
export function placeThings(land: string, marks: readonly string[], { put, report }: Sheet): number[] {
  const carrying: number[] = []
  const letters = lettersOf(land)

  const stand = (x: number, y: number, { names, right = 0, down = 0, layer = 'assets' }: Placing) => {
    // The cell decides the variant, so equal letters can differ from place to place.
    const name = names[Math.floor(chance(x, y, 5) * names.length)] ?? ''
    const mask = things[name]?.mask
    // Without a mask the name itself is the code of a single cell.
    if (!mask) return put(layer, x + right, y + down, name)
    // An even width leans right: four columns give 3 >> 1 = 1, so one lies left of the letter and
    // two right.
    const left = x + right - (((mask[0]?.length ?? 1) - 1) >> 1)
    const top = y + down - mask.length + 1
    codesOf(name)?.forEach((codes, j) => {
      codes.forEach((code, i) => {
        const cell = mask[j]?.[i] ?? ''
        if (!code) return
        put('As'.includes(cell) ? 'assetsAbove' : 'assets', left + i, top + j, code)
        if (cell === 'p') carrying.push((top + j) * WIDTH + left + i)
      })
    })
  }

  marks.forEach((line, y) => {
    ;[...line].forEach((letter, x) => {
      if (letter === ' ') return
      const placings = letters[letter]
      if (letter === '+') put('assets', x, y, fenceAt(marks, x, y))
      else if (!placings) report(x, y, `unknown letter ${letter}`)
      else for (const placing of placings) stand(x, y, placing)
    })
  })
  return carrying
}

function fenceAt(marks: readonly string[], x: number, y: number): string | null {
  const isFence = (right: number, down: number) => marks[y + down]?.[x + right] === '+'
  const [left, right, top, bottom] = [isFence(-1, 0), isFence(1, 0), isFence(0, -1), isFence(0, 1)]
  const sideways = (left ? 'l' : '') + (right ? 'r' : '')
  // With a left neighbour only, top gives "lt", while bottom or both give "lb".
  const upright = (top ? 't' : '') + (bottom ? 'b' : '')
  // A corner has one neighbour on each axis; everything else follows its longer way.
  return fencePieces[sideways.length === 1 && upright ? sideways + (upright === 't' ? 't' : 'b') : sideways || upright] ?? null
}
