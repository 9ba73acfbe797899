import { createHash } from 'node:crypto'

/** Rankings ask for the same thousands again and again. */
const known = new Map<string, number>()
const REMEMBERED = 100_000

/** A number from 0 up to, but not including, 1, that is always the same for the same words: luck that needs no memory. */
export function luckOf(...words: (string | number)[]): number {
  const text = words.join('\n')
  const before = known.get(text)
  if (before !== undefined) return before
  const luck = createHash('md5').update(text).digest().readUInt32BE() / 2 ** 32
  if (known.size === REMEMBERED) known.clear()
  known.set(text, luck)
  return luck
}

export const pick = <Item>(items: readonly Item[], ...words: (string | number)[]): Item =>
  items[Math.floor(luckOf(...words) * items.length)] as Item
