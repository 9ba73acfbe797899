const pronoun = /^(?:je|tu|il|elle|on|nous|vous|ils|elles|ce)$/
/** What may stand between a pronoun and its verb. */
const between = /^(?:ne|me|te|se|le|la|les|lui|leur|nous|vous)$/
const bare = (tile = '') => tile.replace(/[\s?!.,]/g, '').toLowerCase()

/**
 * What is written behind each tile of a French sentence in another order than the usual one: "Tu vas bien ?" may be asked as
 * "Vas-tu bien ?", and no tile has that hyphen.
 */
export function hyphensOf(order: readonly string[], usual: readonly string[]): string[] {
  const words = usual.map(bare)
  /** The verb of this pronoun, in the usual order. */
  const isVerbOf = (tile: string, subject: string) =>
    words.some((word, place) => {
      let verb = place + 1
      while (between.test(words[verb] ?? '')) verb++
      return word === subject && words[verb] === tile
    })
  return order.map((tile, place) => {
    const [verb, subject] = [bare(tile), bare(order[place + 1])]
    // "Vous pouvez vous taire ?" has another "vous" behind its verb.
    const isUsual = bare(order[place + 2]) !== subject && words.some((word, at) => word === verb && words[at + 1] === subject)
    if (!pronoun.test(subject) || /[,.!?]\s*$/.test(tile) || isUsual || !isVerbOf(verb, subject)) return ''
    return /[ae]$/.test(verb) && /^(?:il|elle|on)$/.test(subject) ? '-t-' : '-'
  })
}
