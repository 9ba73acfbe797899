/**
 * Gives new objects free codes and writes them into `places.json`: `npx tsx art/world/place.ts`.
 * A place stays as it is once given, since saved maps name its codes.
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { renderAsync } from '@resvg/resvg-js'
import { codesOf, things } from './allThings'
import places from './places.json'
import { spare, tile } from './tiles'

/** Free codes by their sheet and number: an object should lie whole, as it does on the map. */
const free = new Map<string, string>()
// The sheets tn2 and in2 stand before tn and in, since a code such as tn2045S would otherwise be
// read as sheet tn, number 204. Number drops leading zeros, so the keys match those that neighbour
// builds.
for (const { code, isGround } of spare) {
  const [, sheet, number] = code.match(/^(tt|g2|ex|tn2|tn|in2|in|sn|mn)(\d{3})/) ?? []
  if (sheet && !isGround) free.set(`${sheet} ${Number(number)}`, code)
}

/**
 * A key that is empty or already taken gives undefined, which equals neither true nor false, so it
 * never fits.
 */
const fits = (key: string, cell: string) => free.get(key)?.endsWith('S') === /s/i.test(cell)

async function isSeen(picture: () => string, x: number, y: number): Promise<boolean> {
  const { pixels } = await renderAsync(tile({ picture, x, y }), { fitTo: { mode: 'width', value: 32 }, font: { loadSystemFonts: false } })
  // Every fourth value is the alpha of a pixel. A cell with 11 or fewer pixels above 40 counts as
  // empty and gets no code.
  return pixels.filter((value, i) => i % 4 === 3 && value > 40).length > 11
}

/**
 * A sheet is 16 codes wide. From number 30, one step right is 31, but two steps would wrap into
 * the next row, so the key is empty.
 */
function neighbour(corner: string, x: number, y: number): string {
  const [sheet, number] = corner.split(' ')
  return (Number(number) % 16) + x < 16 ? `${sheet} ${Number(number) + y * 16 + x}` : ''
}

async function main() {
  const all: Record<string, string> = { ...places }
  for (const [name, { mask, draw }] of Object.entries(things)) {
    if (!draw || codesOf(name)) continue
    const cells: { x: number; y: number; cell: string }[] = []
    for (const [y, row] of mask.entries())
      for (const [x, cell] of [...row].entries()) if (cell !== ' ' && (await isSeen(draw, x, y))) cells.push({ x, y, cell })

    const whole = [...free.keys()].find(corner => cells.every(({ x, y, cell }) => fits(neighbour(corner, x, y), cell)))
    const codes = mask.map(row => [...row].map(() => '-'))
    for (const { x, y, cell } of cells) {
      // In pieces, a cell takes the first code that fits; the delete below keeps the next cell
      // from getting it again.
      const key = whole ? neighbour(whole, x, y) : [...free.keys()].find(other => fits(other, cell))
      const code = free.get(key ?? '')
      if (!key || !code) throw new Error(`no free code is left for ${name}`)
      free.delete(key)
      codes[y]?.splice(x, 1, code)
    }
    all[name] = codes.map(row => row.join(' ')).join(' | ')
    console.log(name, whole ? 'lies whole' : 'lies in pieces')
  }
  // Written once, after the loop, so running out of codes leaves the old file untouched.
  writeFileSync(join(__dirname, 'places.json'), `${JSON.stringify(all, null, 2)}\n`)
  console.log(free.size, 'codes are left')
}

void main()
