import { readEnglishSentences } from './sentences'
import { readLines } from './textFiles'
import { type MeaningList, readMeanings } from './words'

/** "books" and "reading" belong to "book" and "read". */
const endings: readonly [RegExp, string][] = [
  [/[’'](?:s|m|re|ve|ll|d)$|n[’']t$/, ''],
  [/ves$/, 'f'],
  [/(.)ie[sdr]$|(.)iest$/, '$1$2y'],
  [/(ss|sh|ch|x|z)es$/, '$1'],
  [/([^s])s$/, '$1'],
  [/([bdgmnprt])\1(?:ing|ed|er|est)$/, '$1'],
  [/(.{2,})(?:ing|ed|er|est|ly)$/, '$1'],
  [/e$/, ''],
]
const stemOf = (word: string) => endings.reduce((stem, [ending, rest]) => stem.replace(ending, rest), word.toLowerCase())

const wordsOf = (text: string): string[] => text.match(/[\p{L}'’]+/gu) ?? []

/**
 * Sentences that use a word before its section. `english/forms.txt` names forms that no rule makes, "break: broke broken", and behind
 * "early:" the words that sentences may use at any time.
 */
export function findUntaught(): string[] {
  const forms = new Map<string, string>()
  const early = new Set<string>()
  for (const { text } of readLines('english/forms.txt')) {
    const [base = '', rest = ''] = text.split(':')
    for (const form of wordsOf(rest)) {
      if (base === 'early') early.add(stemOf(form))
      else forms.set(form, stemOf(base))
    }
  }
  const baseOf = (word: string) => forms.get(word.toLowerCase()) ?? stemOf(word)
  const taught = new Map<string, number>()
  for (const list of ['commonWords', 'verbs', 'numbers'] as MeaningList[])
    for (const { key, study, others, section } of readMeanings(list).meanings)
      for (const word of [key, study, ...others].flatMap(wordsOf)) {
        if ((taught.get(baseOf(word)) ?? Number.POSITIVE_INFINITY) > section) taught.set(baseOf(word), section)
      }
  return readEnglishSentences().sentences.flatMap(({ key, section, place }) => {
    const isKnown = (word: string) => /^\p{Lu}/u.test(word) || early.has(baseOf(word)) || (taught.get(baseOf(word)) ?? 99) <= section
    const strange = wordsOf(key).filter(word => !isKnown(word))
    return strange.length > 0 ? [`${place}: "${strange.join(', ')}" isn't taught by then`] : []
  })
}
