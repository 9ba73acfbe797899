import type { Language } from './courses'
import { readLines } from './textFiles'
import { readMeanings } from './words'

/** What stands before the name of a column: a plus if it is said to several people, "m." or "f." if to men or women only. */
const mark = /^(?:\+|[mf]\.) /

/** The parts of the table, with an empty line between them. */
const kinds = ['pronoun', 'verb', 'order'] as const

/** A form with the same one in the other columns. */
type Line = { forms: readonly (string | undefined)[]; kind: (typeof kinds)[number] }

/** One way to say "you". */
type Column = {
  pronoun: string
  isSeveral: boolean
  /** Calls somebody to whom it is never said. */
  never?: RegExp
  /** Nothing stands for a form that fits several lines. */
  lines: ReadonlyMap<string, Line | undefined>
  all: RegExp
  /** Forms that are said to nobody else. */
  telling: RegExp
  /** Every word of its forms. */
  words: ReadonlySet<string>
}

const tables = new Map<string, readonly Column[]>()

const wordsOf = (text = '') => text.match(/[\p{L}\p{M}]+/gu) ?? []
const withCapital = (text: string) => text.replace(/\p{L}/u, letter => letter.toUpperCase())

function anyOf(forms: readonly string[], isJoined?: boolean): RegExp {
  const escaped = [...new Set(forms.flatMap(form => [form, withCapital(form)]))]
    .sort((one, other) => other.length - one.length)
    .map(form => form.replace(/[.*+?^$()|[\]\\]/g, '\\$&'))
  const [start, end] = isJoined ? ['', ''] : ['(?<![\\p{L}\\p{M}])', "(?:(?<=')|(?![\\p{L}\\p{M}]))"]
  return new RegExp(`${start}(?:${escaped.join('|') || '(?!)'})${end}`, 'gu')
}

/**
 * The pronouns stand first, the verbs below an empty line, and orders below another: "espera / espere". They are read for an order only, as
 * "espera" tells of others too. So does "sind": what stands behind ">" is never read back.
 */
function readTable({ folder, joined }: Language, isOrder: boolean): readonly Column[] {
  const name = `${folder} ${isOrder}`
  const known = tables.get(name)
  if (known) return known
  const texts = readLines(`${folder}/address.txt`).map(({ text }) => text)
  const names = (texts[0] ?? '').split(' / ')
  let part = 0
  const all = texts.flatMap(text => {
    if (!text) part++
    const given = text.split(/ [/>] /).map(form => form.replace(mark, '').replace('_', ' ').replace(/^-$/, ''))
    // Nobody says a dash. A second column for the same "you" only names what differs.
    const forms = given.length === 1 ? given : names.map((name, column) => given[column] ?? given[names.indexOf(name)])
    // On the tiles "as-tu" is two words.
    const parted = /\S-\S/.test(text) ? [forms.map(form => form?.replaceAll('-', ' '))] : []
    return text ? [forms, ...parted].map(words => ({ forms: words, kind: kinds[part]!, isOneWay: text.includes(' > ') })) : []
  })
  const rows = all.filter(({ kind }) => isOrder || kind !== 'order')
  const columns = names.map((name, column): Column => {
    const lines = new Map<string, Line | undefined>()
    for (const { forms, kind, isOneWay } of rows) {
      const form = forms.length === 1 ? forms[0] : forms[column]
      if (!form || (column > 0 && isOneWay)) continue
      const isOther = column > 0 && kind !== 'order' && lines.has(form) && lines.get(form)?.forms[0] !== forms[0]
      lines.set(form, isOther ? undefined : { forms, kind })
    }
    const telling = rows
      .filter(({ forms, kind, isOneWay }) => forms.length > 1 && (column === 0 || (kind !== 'verb' && !isOneWay)))
      .flatMap(({ forms }) => forms[column] || [])
    const words = new Set(rows.flatMap(({ forms }) => wordsOf(forms.length === 1 ? forms[0] : forms[column])))
    return {
      pronoun: name.replace(mark, ''),
      isSeveral: name.startsWith('+ '),
      never: name.startsWith('m. ') ? calls(women) : name.startsWith('f. ') ? calls(men) : undefined,
      lines,
      all: anyOf([...lines.keys()], joined),
      telling: anyOf(telling, joined),
      words,
    }
  })
  tables.set(name, columns)
  return columns
}

const you = /\b(?:you|your|yours|yourself)\b/i
/** "Do you …", and not "for you". */
const youDo =
  /\b(?:do|did|are|(?<!\bI )were|have|had|can|could|would|will|should|must|may)(?:n't)? you\b|(?:^|[,.!?:] |\b(?:if|unless|when|that|because|what|but|and|than|until|where|how|why|who|then|while|think|hope|know|before|after|everything|perhaps|or) )you\b(?![.,!?])/i
const others = /\b(?:he|she|they|him|her|them|his|hers|their|theirs)\b/i
/** Those whom nobody would call by the other forms. */
const isShown =
  /\b(?:Mr|Mrs|sir|madam|Majesty|Highness|all(?! day)|both|you two|friends|girls|boys|yourselves)\b|(?:^|, )(?:children|everybody)\b(?!, not)/i
const men = 'Liam|Dad|Father|Grandpa|Grandfather'
const women = 'Lyss|Mia|Luna|Mom|Mother|Grandma|Grandmother'
const isOne = new RegExp(`\\b(?:${men}|${women}|my friend|yourself)\\b|\\byou (?:are|were) (?:an?|the|my)\\b|\\bI were you\\b`)
/** "Mom, …", "…, Mom?" and "You are the best grandmother". */
const calls = (names: string) => new RegExp(`\\b(?:${names}),|, (?:${names})[.!?]|^You are [^,]*\\b(?:${names.toLowerCase()})\\b`)

let verbs: ReadonlySet<string> | undefined
function isOrder(english: string): boolean {
  verbs ??= new Set(readMeanings('verbs').meanings.flatMap(({ key }) => /^to (\w+)/.exec(key)?.[1] ?? []))
  const beginnings = english.split(/[,.!?:] /).map(part => part.replace(/^(?:please|then|now|and|but|or|so) /i, ''))
  return beginnings.some(
    part =>
      /^don't (?!you )/i.test(part) ||
      (!/^thank (?:you|God)\b/i.test(part) &&
        verbs!.has(part.split(/[^\w]/)[0]!.toLowerCase()) &&
        !/^(?:do|have|can|will|would|like) /i.test(part)),
  )
}

/** A sentence as it is said to others, and the columns that it was made from and for. */
type Made = { said: string; from: Column; to: Column }

function sayToOthers(text: string, english: string, language: Language): Made[] {
  const isTold = isOrder(english)
  const columns = readTable(language, isTold)
  if (columns.length < 2 || (!isTold && !you.test(english)) || isShown.test(english)) return []
  const isAboutOthers = others.test(english)
  if (language.joined && isAboutOthers) return []
  // "La musica" isn't said to anybody.
  const begun = text.replace(/^([^\p{L}]*)(\p{Lu}\p{L})(?![\p{L}'])/u, (_, signs: string, word: string) => signs + word.toLowerCase())
  const lengths = columns.map(({ telling, all }, column) =>
    begun.match(telling) && (column === 0 || !isAboutOthers) ? (begun.match(all) ?? []).join('').length : 0,
  )
  const own = lengths.indexOf(Math.max(...lengths))
  const from = columns[own]!
  if (lengths[own] === 0 || (from.isSeveral && !isTold)) return []
  // "¿Cómo se llama usted?" names whom its verb is said to.
  const isNamed = begun.match(from.all)?.some(form => form === from.pronoun && from.lines.get(form))
  const hasVerb = youDo.test(english) || (isTold && own === 0) || isNamed
  const kind = isTold ? 'order' : youDo.test(english) && 'verb'
  const needed = [...from.lines.values()].some(line => line?.kind === kind && line.forms.length > 1) && kind
  return columns.flatMap((to, column) => {
    if (column === own || (to.isSeveral && isOne.test(english)) || to.never?.test(english)) return []
    let isClear = true
    let isDone = !needed
    const said = begun.replace(from.all, form => {
      const key = from.lines.has(form) ? form : form[0]!.toLowerCase() + form.slice(1)
      const line = from.lines.get(key)
      // "Tienes" is said to nobody else, but "tiene" may tell of others.
      if (line?.kind === 'verb' && !hasVerb && (own > 0 || line.forms[0] === line.forms[1])) return form
      const other = line?.forms.length === 1 ? form : line?.forms[column]
      if (!other) isClear = false
      else if (line?.kind === needed) isDone = true
      return key === form ? other || form : withCapital(other || form)
    })
    return isClear && isDone && said !== begun ? [{ said: withCapital(said), from, to }] : []
  })
}

/** "Where are you?" doesn't show whom it is said to: a friend, a stranger or several. Gives the sentence as it is said to the others. */
export const toOthers = (text: string, english: string, language: Language): string[] =>
  sayToOthers(text, english, language).map(({ said }) => said)

/** Those of them that still speak to whom they were made from: "Sie haben" beside "dein". */
export const mixedForms = (text: string, english: string, language: Language): string[] =>
  language.joined
    ? []
    : sayToOthers(text, english, language).flatMap(({ said, from, to }) =>
        wordsOf(said.match(from.telling)?.join(' ')).some(word => !to.words.has(word) && !to.words.has(word.toLowerCase())) ? [said] : [],
      )
