import { plainOf } from '../src/questions/written'

/** What stands on a tile, and in which spellings it may stand in a sentence: ねこ and 猫. */
export type Tile = { text: string; spellings: string[] }

/** A sentence as its tiles are compared with it: each word with a blank behind it, where its language has blanks. */
export const asTiles = (text: string, isJoined?: boolean): string => {
  const words = text
    .toLowerCase()
    .replaceAll('’', "'")
    .replace(/[.,;:!?¿¡"“”„«»「」。、，？！…،؟—–]|\u0301/gu, ' ')
    .trim()
  return isJoined ? words.replace(/\s+/g, '') : `${words.replace(/\s+/g, ' ')} `
}

/** A marked text as a tile: 猫《ねこ》 is read in kana and written in characters. */
export function tileOf(marked: string, isJoined?: boolean): Tile {
  const text = plainOf(marked)
  const written = marked.replace(/《[^》]*》/g, '')
  return { text, spellings: [...new Set([text, written].map(spelling => asTiles(spelling, isJoined)))] }
}

/** Lays a sentence with the tiles, each used once. Gives nothing if they don't allow it. */
export function layTiles(sentence: string, tiles: readonly Tile[]): Tile[] | undefined {
  if (!sentence.trim()) return []
  for (const [place, tile] of tiles.entries())
    for (const spelling of tile.spellings) {
      const rest = spelling.trim() && sentence.startsWith(spelling) && layTiles(sentence.slice(spelling.length), tiles.toSpliced(place, 1))
      if (rest) return [tile, ...rest]
    }
  return undefined
}
