import type { Course } from './courses'
import { readGrammar } from './grammar'
import { readOtherSentences } from './sentences'
import { readEasily } from './taught'
import { readLines } from './textFiles'
import { type Meaning, type MeaningList, readMeanings, readTranslations } from './words'
import { addKana, plainStress } from './writing'

const lists: readonly MeaningList[] = ['commonWords', 'verbs', 'numbers']
const withArticles = ['spanish', 'french', 'italian', 'portuguese', 'german']

/** What a language's rows could still say, with the file and the row. None of it is wrong. */
export function findWishes(course: Course): string[] {
  const { study } = course
  if (study.folder === 'english') return findHardBooks(course)
  return [
    ...findHardBooks(course),
    ...findNouns(study.folder),
    ...findSynonyms(study.folder),
    ...(study.folder === 'russian' ? findStress() : []),
    ...(study.folder === 'japanese' ? findCharacters() : []),
  ]
}

/** Somebody's first books, and how many of a hundred words they may have that come later. */
const FIRST = 3
const UNKNOWN = 10

/** First books that their readers can't read yet. */
const findHardBooks = (course: Course): string[] =>
  readEasily(course).flatMap(({ name, grade, place, unknown }) =>
    grade <= FIRST && unknown > UNKNOWN ? [`${place}: ${unknown} of 100 words of "${name}" are taught later`] : [],
  )

const rowsOf = (folder: string, list: MeaningList) => [...readTranslations(`${folder}/${list}.txt`).translations]

const hasArticle = (marked: string) => /^\([^)]+\)/.test(marked)

const polite = /^(?:Sie|Ihr)$/

/** German tells them by their capitals. */
function nounKeys(): Set<string> {
  const isNoun = (marked: string) => /^(?:\([^)]+\)\s*)?\p{Lu}[\p{L}-]+$/u.test(marked.replace(/\s+\([^)]*\)$/, '')) && !polite.test(marked)
  return new Set(rowsOf('german', 'commonWords').flatMap(([key, { marked }]) => (isNoun(marked) ? [key] : [])))
}

const hasGender = (marked: string) => /\([mf]\.\)$/.test(marked)

/** A noun and another word that are one item: the noun's article, or its lack, would be wrong for one of them. */
export function findJoinedNouns(folder: string): string[] {
  if (!withArticles.includes(folder)) return []
  const nouns = nounKeys()
  const items = new Map<string, { isNoun: boolean; marked: string; place: string }[]>()
  for (const [key, { text, marked, place }] of rowsOf(folder, 'commonWords'))
    items.set(text, [...(items.get(text) ?? []), { isNoun: nouns.has(key), marked, place }])
  return [...items.values()].flatMap(rows =>
    rows.every(({ isNoun }) => isNoun)
      ? []
      : rows.flatMap(({ isNoun, marked, place }) =>
          isNoun && !hasArticle(marked) && !hasGender(marked)
            ? [`${place}: "${marked}" needs its article, as another row has the same word`]
            : [],
        ),
  )
}

/** Nouns without their article. */
function findNouns(folder: string): string[] {
  if (!withArticles.includes(folder)) return []
  const nouns = nounKeys()
  return rowsOf(folder, 'commonWords').flatMap(([key, { marked, place }]) =>
    nouns.has(key) && !hasArticle(marked) ? [`${place}: "${marked}" has no article`] : [],
  )
}

/** Rows with a common mark that don't name each other: whoever says the other word is told that it is wrong. */
function findSynonyms(folder: string): string[] {
  return lists.flatMap(list => {
    const { translations } = readTranslations(`${folder}/${list}.txt`)
    const groups = new Map<string, Meaning[]>()
    for (const meaning of readMeanings(list).meanings) {
      const { group, key } = meaning
      if (group && translations.get(key)?.study) groups.set(group, [...(groups.get(group) ?? []), meaning])
    }
    return [...groups.values()].flatMap(group =>
      group.flatMap((one, place) =>
        group.slice(place + 1).flatMap(other => {
          const [first, second] = [translations.get(one.key)!, translations.get(other.key)!]
          const isNamed = first.forms.some(form => second.forms.includes(form))
          return isNamed ? [] : [`${first.place}: "${first.study}" (${one.key}) and "${second.study}" (${other.key}): one word, or two?`]
        }),
      ),
    )
  })
}

/** Russian words of two vowels or more whose stress nobody knows, the commonest first. */
function findStress(): string[] {
  const known = new Set(readLines('russian/stress.txt').flatMap(({ text }) => plainStress(text).toLowerCase().split(/\s+/)))
  const files = ['commonWords', 'verbs', 'numbers', 'sentences', 'grammar', 'books']
  const words = files
    .flatMap(name => readLines(`russian/${name}.txt`))
    .filter(({ text }) => !text.startsWith('= '))
    .flatMap(({ text }) => text.toLowerCase().match(/[а-яё\p{M}]+/gu) ?? [])
  const counts = new Map<string, number>()
  for (const word of words) {
    const isClear = (word.match(/[аеиоуыэюя]/g) ?? []).length < 2 || /ё|\u0301/.test(word) || known.has(word)
    if (!isClear) counts.set(word, (counts.get(word) ?? 0) + 1)
  }
  const missing = [...counts].sort(([, one], [, other]) => other - one).map(([word]) => word)
  return missing.length > 0 ? [`russian/stress.txt lacks ${missing.length} forms: ${missing.slice(0, 400).join(' ')}`] : []
}

const hasCharacters = (text: string) => /\p{Script=Han}/u.test(text)

/** Japanese words whose characters don't fit their kana, and texts that have none yet. */
function findCharacters(): string[] {
  const odd = lists.flatMap(list =>
    rowsOf('japanese', list).flatMap(([, { study, marked, own, place }]) => {
      const [first = ''] = own.split(', ')
      return !marked.includes('《') && hasCharacters(first) && !addKana(study, first)
        ? [`${place}: "${study}" isn't read from "${first}"`]
        : []
    }),
  )
  const sentences = [...readOtherSentences('japanese').sentences.values()].flatMap(({ own, parts, place }) =>
    own === parts ? [`${place}: the sentence has no usual spelling`] : [],
  )
  const grammar = readGrammar('japanese').rows.flatMap(({ marked, place }) => (marked.includes('《') ? [] : [`${place}: no characters`]))
  return [...odd, ...sentences, ...(grammar.length > 0 ? [`japanese/grammar.txt: ${grammar.length} questions without characters`] : [])]
}
