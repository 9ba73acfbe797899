import { readText } from './readings'
import { plainSentence } from './written'

/** Reading aids in Latin letters: those that the course brings, and for other texts its letters one by one. */

const korean = {
  initials: 'g kk n d tt r m b pp s ss  j jj ch k t p h'.split(' '),
  vowels: 'a ae ya yae eo e yeo ye o wa wae oe yo u wo we wi yu eu ui i'.split(' '),
  finals: ' k k k n n n t l l l l l l l l m p p t t ng t t k t p t'.split(' '),
}
const FIRST_SYLLABLE = 0xac00
const LAST_SYLLABLE = 0xd7a3

function romanizeChar(character: string): string {
  const code = character.codePointAt(0)!
  if (code < FIRST_SYLLABLE || code > LAST_SYLLABLE) return character
  const { initials, vowels, finals } = korean
  const place = code - FIRST_SYLLABLE
  const perInitial = vowels.length * finals.length
  const initial = Math.floor(place / perInitial)
  const vowel = Math.floor((place % perInitial) / finals.length)
  return `${initials[initial]}${vowels[vowel]}${finals[place % finals.length]}`
}

const romanizeKorean = (text: string): string => Array.from(text, romanizeChar).join('')

/** "か ka き ki" as a table. */
const table = (rows: string): Map<string, string> => {
  const words = rows.trim().split(/\s+/)
  return new Map(words.flatMap((word, place) => (place % 2 ? [] : [[word, words[place + 1]!] as const])))
}

const hiragana = table(`
  あ a い i う u え e お o  か ka き ki く ku け ke こ ko  さ sa し shi す su せ se そ so  た ta ち chi つ tsu て te と to
  な na に ni ぬ nu ね ne の no  は ha ひ hi ふ fu へ he ほ ho  ま ma み mi む mu め me も mo  や ya ゆ yu よ yo
  ら ra り ri る ru れ re ろ ro  わ wa を wo ん n  が ga ぎ gi ぐ gu げ ge ご go  ざ za じ ji ず zu ぜ ze ぞ zo
  だ da ぢ ji づ zu で de ど do  ば ba び bi ぶ bu べ be ぼ bo  ぱ pa ぴ pi ぷ pu ぺ pe ぽ po  ゃ ya ゅ yu ょ yo`)

/** A small っ doubles the consonant behind it. */
const romanizeHiragana = (text: string): string =>
  text.split('').reduce((romanized, kana, place) => {
    const next = text[place + 1]
    return romanized + (kana === 'っ' && next ? (hiragana.get(next)?.[0] ?? '') : (hiragana.get(kana) ?? kana))
  }, '')

const letters = (rows: Record<string, string>): Map<string, string> =>
  new Map(Object.entries(rows).flatMap(([latin, native]) => Array.from(native, letter => [letter, latin] as const)))

const thaiConsonants = letters({
  k: 'ก',
  kh: 'ขฃคฅฆ',
  ng: 'ง',
  j: 'จ',
  ch: 'ฉชฌ',
  s: 'ซศษส',
  y: 'ญย',
  d: 'ฎด',
  t: 'ฏต',
  th: 'ฐฑฒถทธ',
  n: 'ณน',
  b: 'บ',
  p: 'ป',
  ph: 'ผพภ',
  f: 'ฝฟ',
  m: 'ม',
  r: 'ร',
  l: 'ลฬ',
  w: 'ว',
  h: 'หฮ',
  o: 'อ',
})
const thaiLeadingVowels = letters({ e: 'เ', ae: 'แ', o: 'โ', ai: 'ใไ' })
const thaiSigns = letters({
  a: 'ะา\u0e31',
  i: '\u0e34\u0e35',
  ue: '\u0e36\u0e37',
  u: '\u0e38\u0e39',
  am: 'ำ',
  '(repeat)': 'ๆ',
  // Tone marks, the silencing and the shortening mark.
  '': '\u0e48\u0e49\u0e4a\u0e4b\u0e4c\u0e47',
})
/** Latin letters that carry Thai signs. */
const thaiPairs = new Map([
  ['r\u0e48', 'r'],
  ['h\u0e48', 'h'],
  ['h\u0e49', 'h'],
  ['i\u0e49', 'i'],
  ['b\u0e49', 'b'],
  ['w\u0e31', 'wa'],
  ['\u0e31b', 'ab'],
  ['\u0e31n', 'an'],
])

/** Vowels that are written before their consonant come out at the end. */
function romanizeThai(text: string): string {
  let main = ''
  let tail = ''
  for (let place = 0; place < text.length; place++) {
    const letter = text[place]!
    const pair = thaiPairs.get(text.slice(place, place + 2))
    const leading = thaiLeadingVowels.get(letter)
    if (pair !== undefined) {
      main += pair
      place++
    } else if (leading !== undefined) tail += leading
    else main += thaiConsonants.get(letter) ?? thaiSigns.get(letter) ?? letter
  }
  return main + tail
}

const cyrillic = table(`
  а a б b в v г g д d е e ё yo ж zh з z и i й y к k л l м m н n о o п p р r с s т t у u ф f х kh ц ts ч ch ш sh щ shch
  ы y э e ю yu я ya`)

function romanizeRussian(text: string): string {
  return Array.from(text, letter => {
    const small = letter.toLowerCase()
    if (small === 'ъ' || small === 'ь') return ''
    const latin = cyrillic.get(small)
    if (latin === undefined) return letter
    return letter === small ? latin : latin.toUpperCase()
  }).join('')
}

const romanizers = new Map([
  ['Korean', romanizeKorean],
  ['Japanese', romanizeHiragana],
  ['Thai', romanizeThai],
  ['Russian', romanizeRussian],
])

export const letterByLetter = (text: string, course: string): string => romanizers.get(course)?.(text) ?? text

type Readings = Readonly<Record<string, string>>
const brought = new Map<string, Readings>()

/** Letters alone can't tell how a word is spoken, so a course brings the readings of its own words. */
export function bringReadings(course: string, readings?: Readings) {
  if (readings) brought.set(course, readings)
}

/** "Есть/съесть" is one item: the first is asked, and read. */
const partner = /(?<=\p{L})\/.*/u

/** The text in Latin letters; nothing for a course that needs none. */
export function romanizeWord(written: string, course: string): string {
  const text = plainSentence(written).replace(partner, '')
  const spell = romanizers.get(course) ?? (() => '')
  const readings = brought.get(course)
  return readings ? readText(text, word => readings[word] ?? spell(word)) : spell(text)
}

export const usesNonRomanAlphabet = (course: string): boolean => romanizers.has(course)
