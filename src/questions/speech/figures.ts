/*
 * Turns the number words in a list of heard words into figures. The constructor learns from the
 * given names which sounds begin a number and which words multiply one. Then write goes through
 * the words once, from left to right, and changes the end of its own result: a new value
 * multiplies the figure before it, fills its noughts or stands beside it. Smaller numbers have to
 * come first among the names, since greater ones are worked out from those already learnt.
 */
import { isFigure, type Word } from './heardWord'

/** A number of the course, as its words sound. */
export type NumberName = { sounds: readonly string[]; value: number }

const units = [100, 1000, 10_000, 100_000, 1_000_000]

/** Recognisers write "1912", "mil novecientos 12" and "10 mil" as they like. Here all of them become figures. */
export class Figures {
  private readonly names = new Map<string, NumberName[]>()
  /** What makes a number greater: "mil", "hundert". */
  private readonly units = new Map<string, number>()
  private readonly one: string | undefined
  private readonly ones: ReadonlySet<string>

  constructor(
    names: readonly NumberName[],
    ones: readonly string[],
    private readonly and: string | undefined,
  ) {
    this.ones = new Set(ones)
    this.one = names.find(({ sounds, value }) => value === 1 && sounds.length === 1)?.sounds[0]
    let ten: string | undefined
    for (const name of names) {
      const { sounds, value } = name
      const [first = ''] = sounds
      if (value < 2) continue
      this.names.set(first, [...(this.names.get(first) ?? []), name])
      // With "dos" known as 2, "dos mil" for 2000 gives 1000, so "mil" becomes a unit. A name of
      // one word divides by 0, and Infinity is no unit.
      const times = value / (this.valueOf(sounds.slice(0, -1)) ?? 0)
      if (units.includes(times)) this.units.set(sounds.at(-1)!, times)
      if (value === 10) ten = first
      // "Zehntausend" tells what "tausend" is.
      if (value === 10_000 && sounds.length === 1 && ten && first.startsWith(ten)) this.units.set(first.slice(ten.length), 1000)
    }
    // The first name that fits is taken, so a short one must not hide a longer one with the same
    // beginning.
    for (const longestFirst of this.names.values()) longestFirst.sort((one, other) => other.sounds.length - one.sounds.length)
  }

  private valueOf(sounds: readonly string[]): number | undefined {
    if (sounds.length === 1 && this.isOne(sounds[0]!)) return 1
    return this.names.get(sounds[0] ?? '')?.find(name => name.sounds.join(' ') === sounds.join(' '))?.value
  }

  /** "Un" is an article and a number. */
  isOne = (sound: string): boolean => sound === '1' || this.ones.has(sound)

  write(words: readonly Word[]): Word[] {
    const found: Word[] = []
    const valueAt = (place: number) => (isFigure(found.at(place)?.sound ?? '') ? Number(found.at(place)!.sound) : 0)
    for (let place = 0; place < words.length; place++) {
      const { sound, text } = words[place]!
      const name = this.names.get(sound)?.find(({ sounds }) => sounds.every((part, next) => words[place + next]?.sound === part))
      if (name) place += name.sounds.length - 1
      const unit = this.units.get(sound)
      const isJoined = found.length > 1 && found.at(-1)!.text === this.and
      // Outside a longer name, the word for one counts only behind a figure of at least 100 and
      // the joining word. Elsewhere it stays a word, as it may be an article.
      const isLastOne = sound === this.one && isJoined && valueAt(-2) >= 100
      const value = name?.value ?? (isFigure(sound) ? Number(sound) : (unit ?? (isLastOne ? 1 : undefined)))
      if (value === undefined) {
        found.push({ text, sound })
        continue
      }
      // With "mil" as 1000, "mil novecientos 12" grows to 1900, then 1912. "10 mil" multiplies to
      // 10000.
      const [before, beforeAnd] = [valueAt(-1), isJoined ? valueAt(-2) : 0]
      if (unit && before && before < unit) found.splice(-1, 1, figure(before * unit))
      else if (fills(before, value)) found.splice(-1, 1, figure(before + value))
      else if (fills(beforeAnd, value)) found.splice(-2, 2, figure(beforeAnd + value))
      // "Dos y diez" is heard as "2:10".
      else if (beforeAnd) found.splice(-1, 1, figure(value))
      else found.push(name?.sounds.length === 1 ? { text, sound: String(value) } : figure(value))
    }
    return found
  }
}

/** In "novecientos doce" the smaller number takes the place of the greater one's noughts. */
const fills = (greater: number, value: number): boolean => value > 0 && greater >= 20 && greater % 10 ** String(value).length === 0

const figure = (value: number): Word => ({ text: String(value), sound: String(value) })
