import type { Language } from './courses'
import { readLines } from './textFiles'
import { readMeanings } from './words'

/** Several people, in whom a form of the table fits: a plus stands before the first one. */
const SEVERAL = '+ '

/** A form with the same one in the other columns. */
type Line = { forms: readonly string[]; isVerb: boolean }

/** One way to say "you". */
type Column = {
  isSeveral: boolean
  /** Nothing stands for a form that fits several lines. */
  lines: ReadonlyMap<string, Line | undefined>
  all: RegExp
  /** Forms that are said to nobody else. */
  telling: RegExp
}

const tables = new Map<string, readonly Column[]>()

const withCapital = (text: string) => text.replace(/\p{L}/u, letter => letter.toUpperCase())

function anyOf(forms: readonly string[], isJoined?: boolean): RegExp {
  const escaped = [...new Set(forms.flatMap(form => [form, withCapital(form)]))]
    .sort((one, other) => other.length - one.length)
    .map(form => form.replace(/[.*+?^$()|[\]\\]/g, '\\$&'))
  const [start, end] = isJoined ? ['', ''] : ['(?<![\\p{L}\\p{M}])', "(?:(?<=')|(?![\\p{L}\\p{M}]))"]
  return new RegExp(`${start}(?:${escaped.join('|') || '(?!)'})${end}`, 'gu')
}

/** The pronouns stand first, and the verbs below an empty line. What stands behind ">" is never read back: "sind" is said of others too. */
function readTable({ folder, joined }: Language): readonly Column[] {
  const known = tables.get(folder)
  if (known) return known
  const texts = readLines(`${folder}/address.txt`).map(({ text }) => text)
  const end = texts.indexOf('') < 0 ? texts.length : texts.indexOf('')
  const rows = texts.flatMap((text, place) =>
    text
      ? [
          {
            forms: text.split(/ [/>] /).map(form => form.replace(SEVERAL, '').replace('_', ' ')),
            isVerb: place > end,
            isOneWay: text.includes(' > '),
          },
        ]
      : [],
  )
  const columns = (texts[0] ?? '').split(' / ').map((name, column): Column => {
    const lines = new Map<string, Line | undefined>()
    for (const { forms, isVerb, isOneWay } of rows) {
      const form = forms.length === 1 ? forms[0]! : forms[column]
      if (!form || (column > 0 && isOneWay)) continue
      const other = lines.get(form)
      const isOther = column > 0 && other && other.forms[0] !== forms[0]
      lines.set(form, isOther ? undefined : { forms, isVerb })
    }
    const telling = rows
      .filter(({ forms, isVerb }) => forms.length > 1 && (column === 0 || !isVerb))
      .flatMap(({ forms }) => forms[column] ?? [])
    return { isSeveral: name.startsWith(SEVERAL), lines, all: anyOf([...lines.keys()], joined), telling: anyOf(telling, joined) }
  })
  tables.set(folder, columns)
  return columns
}

const you = /\b(?:you|your|yours|yourself)\b/i
/** "Do you …", and not "for you". */
const youDo =
  /\b(?:do|did|are|were|have|had|can|could|would|will|should|must|may)(?:n't)? you\b|(?:^|[,.!?:] |\b(?:if|when|that|because|what|but|and|than|until|where|how|why|who|then|while|think|hope|know|before|after|everything) )you\b(?![.,!?])/i
const others = /\b(?:he|she|they|him|her|them|his|hers|their|theirs)\b/i
/** Those whom nobody would call by the other forms. */
const isShown = /\b(?:Mr|Mrs|sir|madam|Majesty|Highness|all|both|two|children|friends|everybody|girls|boys|yourselves)\b/i
const isOne =
  /\b(?:Liam|Lyss|Mia|Luna|Mom|Mother|Dad|Father|Grandma|Grandpa|Grandmother|Grandfather|my friend|yourself)\b|\byou (?:are|were) (?:an?|the|my)\b|\bI were you\b/

let verbs: ReadonlySet<string> | undefined
/** Of an order only the pronouns stand in the table. */
function isOrder(english: string): boolean {
  verbs ??= new Set(readMeanings('verbs').meanings.flatMap(({ key }) => /^to (\w+)/.exec(key)?.[1] ?? []))
  const beginnings = english.split(/[,.!?:] /).map(part => part.replace(/^(?:please|then|now|and|but|or) /i, ''))
  return beginnings.some(
    part =>
      /^don't /i.test(part) ||
      (!/^thank you/i.test(part) && verbs!.has(part.split(/[^\w]/)[0]!.toLowerCase()) && !/^(?:do|have|can|will|would) /i.test(part)),
  )
}

/** "Where are you?" doesn't show whom it is said to: a friend, a stranger or several. Gives the sentence as it is said to the others. */
export function toOthers(text: string, english: string, language: Language): string[] {
  const columns = readTable(language)
  if (columns.length < 2 || !you.test(english) || isShown.test(english) || isOrder(english)) return []
  const isAboutOthers = others.test(english)
  if (language.joined && isAboutOthers) return []
  // "La musica" isn't said to anybody.
  const begun = text.replace(/^([^\p{L}]*)(\p{Lu}\p{L})(?![\p{L}'])/u, (_, signs: string, word: string) => signs + word.toLowerCase())
  const lengths = columns.map(({ telling, all }, column) =>
    begun.match(telling) && (column === 0 || !isAboutOthers) ? (begun.match(all) ?? []).join('').length : 0,
  )
  const own = lengths.indexOf(Math.max(...lengths))
  const from = columns[own]!
  if (lengths[own] === 0 || from.isSeveral) return []
  const hasVerb = youDo.test(english)
  const needsVerb = hasVerb && [...from.lines.values()].some(line => line?.isVerb && line.forms.length > 1)
  return columns.flatMap(({ isSeveral }, column) => {
    if (column === own || (isSeveral && isOne.test(english))) return []
    let isClear = true
    let isDone = !needsVerb
    const said = begun.replace(from.all, form => {
      const key = from.lines.has(form) ? form : form[0]!.toLowerCase() + form.slice(1)
      const line = from.lines.get(key)
      if (line?.isVerb && !hasVerb) return form
      const other = line?.forms.length === 1 ? form : line?.forms[column]
      if (other === undefined) isClear = false
      else if (line?.isVerb) isDone = true
      return other ?? form
    })
    return isClear && isDone && said !== begun ? [withCapital(said)] : []
  })
}
