import { createHash } from 'node:crypto'

/** A number from 0 up to, but not including, 1, that is always the same for the same words: luck that needs no memory. */
export const luckOf = (...words: (string | number)[]): number =>
  createHash('md5').update(words.join('\n')).digest().readUInt32BE() / 2 ** 32

export const pick = <Item>(items: readonly Item[], ...words: (string | number)[]): Item =>
  items[Math.floor(luckOf(...words) * items.length)] as Item
