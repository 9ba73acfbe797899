const thai = /[\u0e00-\u0e7f]+/g

/** Thai has no blanks between its words. They are found by the words that the course knows, the longest first. */
export class ThaiWords {
  private readonly known: ReadonlySet<string>
  private readonly longest: number
  private readonly single = new Map<string, boolean>()

  constructor(texts: string) {
    this.known = new Set(texts.match(thai) ?? [])
    this.longest = Math.max(1, ...Array.from(this.known, ({ length }) => length))
  }

  /** Of a word that is put together from others only these count. */
  private isWord(text: string): boolean {
    if (text.length < 2 || !this.known.has(text)) return false
    const known = this.single.get(text)
    if (known !== undefined) return known
    const parts = this.part(text, text.length - 1)
    const isSingle = parts.length === 1 || !parts.every(part => this.isWord(part))
    this.single.set(text, isSingle)
    return isSingle
  }

  /** What stands between known words is one word. */
  part(text: string, longest = this.longest): string[] {
    const parts: string[] = []
    let unknown = ''
    for (let place = 0; place < text.length; ) {
      let length = Math.min(longest, text.length - place)
      while (length > 0 && !this.isWord(text.slice(place, place + length))) length--
      if (length) {
        if (unknown) parts.push(unknown)
        unknown = ''
        parts.push(text.slice(place, place + length))
      } else unknown += text[place]
      place += length || 1
    }
    return unknown ? [...parts, unknown] : parts
  }
}
