/*
 * Keeps track of items whose text changes, so that what was learnt under an old text can pass to
 * the new one. One half compares the texts at the last commit of `dates.json` with those of the
 * present files and appends the differences to the language's list. The other half resolves that
 * list against the texts that are taught now. Lines have to stay in the order of their changes,
 * because chains of changes are followed only downwards.
 */
import { execFileSync } from 'node:child_process'
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { CourseList, FormerText } from '../src/rules/course/courseRecords'
import { joinParts } from '../src/rules/course/wordKeys'
import type { Language } from './courses'
import { readGrammar } from './grammar'
import { readOtherSentences, spaced } from './sentences'
import { atCommit, cells, readLines, splitPair } from './textFiles'
import { type MeaningList, readMeanings, readTranslations } from './words'

/**
 * What players have learnt is kept by the text of each item. `formerTexts.txt` tells which text an item had before: "salón = sala | 2027-01-02".
 * `stamp.ts` writes it.
 */
const fileOf = ({ folder }: Language) => `${folder}/formerTexts.txt`

const DAY = 24 * 60 * 60 * 1000

export function readFormerTexts(language: Language, lists: CourseList[]): FormerText[] {
  const lines = readLines(fileOf(language)).filter(({ text }) => text)
  if (lines.length === 0) return []
  // A grammar item keeps its prompt in `english` and its forms in `spanish`, so its text comes
  // from the other side.
  const taught = new Set(
    lists.flat().flatMap(({ words }) => words.map(item => joinParts(item.type === 'grammar' ? item.english : item.spanish))),
  )
  const changes = lines.map(({ text }) => {
    const [texts = '', date = ''] = cells(text)
    const [from, to = ''] = splitPair(texts)
    return { from, to, date }
  })
  /** A text may have changed again since. */
  const latest = (text: string, later = changes): string => {
    // With "a = b" and "b = c", a leads to c unless b is still taught. Each further step searches
    // only below the line just used, so "a = b" and "b = a" can't go round forever.
    const next = later.find(({ from }) => from === text)
    return taught.has(text) || !next ? text : latest(next.to, later.slice(later.indexOf(next) + 1))
  }
  return changes.flatMap(({ from, to: changed, date }) => {
    const to = latest(changed)
    // A change that ends in an untaught text, or back where it began, is dropped. If the old text
    // is still taught, the change gets a limit: "2027-01-02" parses as midnight UTC, and one day
    // more gives the start of 3 January.
    return taught.has(to) && to !== from ? [{ from, to, ...(taught.has(from) && { until: Date.parse(date) + DAY }) }] : []
  })
}

/** The text of every item by what names its row in all versions: the English side, or for English the Spanish one. */
function textsByRow(language: Language): Map<string, string> {
  const texts = new Map<string, string>()
  const isEnglish = language.folder === 'english'
  for (const list of ['commonWords', 'verbs', 'numbers'] as MeaningList[]) {
    const rows = isEnglish
      ? readMeanings(list).meanings.map(row => [row.key, row] as const)
      : readTranslations(`${language.folder}/${list}.txt`).translations
    // The name of the list keeps equal keys of two lists apart.
    for (const [key, { text }] of rows) texts.set(`${list} ${key}`, text)
  }
  const join = (parts: string[]) => spaced(parts, language).join('')
  for (const [key, { parts }] of readOtherSentences(isEnglish ? 'spanish' : language.folder).sentences)
    texts.set(`sentence ${isEnglish ? parts.join(' ') : key}`, isEnglish ? key : join(parts))
  // Without a translation the forms name the row, so a row whose forms change counts as new.
  for (const { prompt, translation, forms } of readGrammar(language.folder).rows)
    texts.set(`grammar ${translation || forms.join()}`, prompt)
  return texts
}

/** Adds the texts that have changed since the courses got their last dates. */
export function keepFormerTexts(language: Language): void {
  const git = (...args: string[]) => execFileSync('git', args, { cwd: __dirname, encoding: 'utf8' }).trim()
  const commit = git('log', '-1', '--format=%H', '--', 'dates.json')
  const before = atCommit(commit, () => textsByRow(language))
  const now = textsByRow(language)
  const known = new Set(before.values())
  const date = new Date().toISOString().slice(0, 10)
  const changed = [...now].flatMap(([row, text]) => {
    const old = before.get(row)
    // A new row has no old text. A text that some row had before is left out too, so two rows that
    // swap their texts add no lines.
    return old && old !== text && !known.has(text) ? [`${old} = ${text} | ${date}`] : []
  })
  const kept = readLines(fileOf(language)).flatMap(({ text }) => (text ? [text] : []))
  const texts = (line: string) => cells(line)[0]
  // The date is ignored here, so a second run before `dates.json` is committed adds nothing twice.
  // New lines go last, as `latest` needs.
  const lines = [...kept, ...new Set(changed.filter(line => !kept.some(old => texts(old) === texts(line))))]
  if (lines.length > 0) writeFileSync(join(__dirname, fileOf(language)), `${lines.join('\n')}\n`)
}
