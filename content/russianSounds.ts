/** How Russian sounds, from its letters and its stress: "его́" is yivó and "хорошо́" kharashó. */

const consonants: Readonly<Record<string, string>> = {
  б: 'b',
  в: 'v',
  г: 'g',
  д: 'd',
  ж: 'zh',
  з: 'z',
  й: 'y',
  к: 'k',
  л: 'l',
  м: 'm',
  н: 'n',
  п: 'p',
  р: 'r',
  с: 's',
  т: 't',
  ф: 'f',
  х: 'kh',
  ц: 'ts',
  ч: 'ch',
  ш: 'sh',
  щ: 'shch',
  ь: '’',
  ъ: '',
}
/** Stressed, and not: without stress o sounds like a, and e and ya like i. */
const vowels: Readonly<Record<string, readonly [stressed: string, weak: string]>> = {
  а: ['á', 'a'],
  о: ['ó', 'a'],
  у: ['ú', 'u'],
  э: ['é', 'e'],
  ы: ['ý', 'y'],
  и: ['í', 'i'],
  е: ['é', 'i'],
  ё: ['ó', 'o'],
  я: ['á', 'i'],
  ю: ['ú', 'u'],
}
const voiceless: Readonly<Record<string, string>> = { б: 'п', в: 'ф', г: 'к', д: 'т', ж: 'ш', з: 'с' }
const voiced: Readonly<Record<string, string>> = { п: 'б', к: 'г', т: 'д', ш: 'ж', с: 'з' }

const isVowel = (letter = '') => letter in vowels
/** Behind these no y is heard, whatever follows. */
const hard = 'жшцчщ'

/** What is written one way and said another. */
const habits: readonly [RegExp, string][] = [
  [/т(ь?)ся$/, 'ца'],
  [/([ое]\u0301?)го(\u0301?)$/, '$1во$2'],
  [/сч|зч/g, 'щ'],
  [/стн/g, 'сн'],
  [/здн/g, 'зн'],
]

export function readRussian(word: string): string {
  const said = habits.reduce((text, [written, sound]) => text.replace(written, sound), word.toLowerCase())
  const letters = Array.from(said.replaceAll('\u0301', ''))
  const marked = said.search(/\u0301/)
  const vowelCount = letters.filter(isVowel).length
  const stressed = marked > 0 ? marked - 1 : vowelCount === 1 ? -1 : letters.indexOf('ё')
  return letters
    .map((letter, place) => {
      const before = letters[place - 1] ?? ''
      // "новый" ends like "nóvy".
      if (letter === 'й' && (before === 'ы' || before === 'и')) return ''
      if (!isVowel(letter)) return consonants[soundOf(letters, place)] ?? letter
      const [strong, weak] = vowels[letter]!
      const isStressed = place === stressed
      const isLast = place === letters.length - 1
      // A last я keeps its sound, and a single vowel needs no mark.
      const sound = isStressed ? strong : vowelCount === 1 ? strong.normalize('NFD')[0]! : letter === 'я' && isLast ? 'a' : weak
      const isSoft = 'еёюя'.includes(letter)
      const hasY = isSoft && (before === '' || isVowel(before) || 'ьъ'.includes(before) || (letter !== 'е' && !hard.includes(before)))
      const isQuiet = letter === 'я' && sound === 'i' && before !== '' && !isVowel(before)
      return hasY && !isQuiet ? `y${sound}` : sound
    })
    .join('')
}

/** At the end and before a voiceless sound the voice falls silent; before a voiced one it comes. */
function soundOf(letters: readonly string[], place: number): string {
  const letter = letters[place]!
  const next = letters.slice(place + 1).find(other => other !== 'ь')
  if (letter in voiceless) return next === undefined || 'кпстфхцчшщ'.includes(next) ? voiceless[letter]! : letter
  return next !== undefined && 'бгджз'.includes(next) && letter in voiced ? voiced[letter]! : letter
}
