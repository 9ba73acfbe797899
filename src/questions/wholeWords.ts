import { joinKana } from '../rules/texts/kana'
import { romanizeWord } from './romanizer'

const kana = /^[\u3040-\u30ff\s、。！？]+$/
/** They have no vowel of their own: ん, っ, what is written small behind another one, and signs. */
const withoutVowel = /[んンっッぁぃぅぇぉゃゅょゎァィゥェォャュョヮ\s、。！？]/

const hasVowel = (letter: string) => !withoutVowel.test(letter)

const LONGEST_PARTICLE = 2
const BREAK = '\u200b'
/** A longer word doesn't fit a line of an answer on small phones. */
const LONGEST = 11

/**
 * Japanese has no blanks between its words, so a line could end within one. Its reading has them, and a vowel for each kana:
 * counted, these tell where a word begins. Particles stay with the word before them.
 */
export function wholeWords(text: string): string {
  if (!kana.test(text)) return text
  const starts = new Set<number>()
  let vowels = 0
  for (const word of romanizeWord(text, 'Japanese').split(/[\s-]+/)) {
    if (word.length > LONGEST_PARTICLE) starts.add(vowels)
    vowels += word.match(/[aeiou]/g)?.length ?? 0
  }
  const letters = Array.from(text)
  if (letters.filter(hasVowel).length !== vowels) return text
  let place = 0
  const parts = letters.map(letter => (hasVowel(letter) && starts.has(place++) ? BREAK + letter : letter))
  const words = parts.join('').split(BREAK).filter(Boolean)
  return words.map(word => (word.length > LONGEST ? word : joinKana(word))).join(BREAK)
}
