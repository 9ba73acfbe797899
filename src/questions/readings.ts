/** A word in another script than ours. Blanks, signs and gaps part them; the Thai ๆ repeats the word before it. */
const nativeWord = /(?:(?![\p{Script=Latin}\d])[\p{L}\p{M}\p{N}])+(?: ๆ)?/gu

export const nativeWords = (text: string): string[] => text.match(nativeWord) ?? []

const signs = new Map([
  ['、', ','],
  ['。', '.'],
  ['？', '?'],
  ['！', '!'],
])

/** A text with its words as `read` reads them, and our own signs between them. */
export const readText = (text: string, read: (word: string) => string): string =>
  text
    .replace(nativeWord, read)
    .replace(/([、。？！])\s*/g, (_, sign: string) => `${signs.get(sign)} `)
    .trim()
