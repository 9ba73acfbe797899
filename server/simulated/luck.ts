import { createHash } from 'node:crypto'
import type { Chance } from '../../src/rules/chance'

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

/** Luck that is quickly drawn, thousands of times, and always the same for the same words. */
export function luckFrom(...words: (string | number)[]): Chance {
  let state = Math.floor(luckOf(...words) * 2 ** 32)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
}

export const pick = <Item>(items: readonly Item[], ...words: (string | number)[]): Item =>
  items[Math.floor(luckOf(...words) * items.length)] as Item
