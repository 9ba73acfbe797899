import { plainOf } from '../src/questions/written'
import type { CourseList, WordList, WordRecord } from '../src/rules/course/courseRecords'
import type { Course, Language } from './courses'
import { headerRow, sections } from './sections'
import { cells, type Header, type Line, readHeader, readLines, splitPair, takeTags } from './textFiles'
import { ruledForms } from './verbForms'
import { addKana, addStress } from './writing'

export type MeaningList = Exclude<WordList, 'letters'>

/** A row of the English table: what is to be said, in every language. */
export type Meaning = {
  key: string
  others: string[]
  section: number
  core: boolean
  tags: string[]
  group?: string
  place: string
} & Taught

/** What a row teaches. */
type Taught = {
  /** What is asked for. */
  study: string
  /** What the row is kept by. It says more where another row asks for the same. */
  text: string
  /** As the row writes it, with its article, partner, ending and hint. */
  marked: string
  hasHint: boolean
}

/** How another language says it. `forms` are all it names. */
type Translation = Taught & {
  forms: string[]
  others: string[]
  own: string
  /** What its speakers are asked who study English. */
  prompt: string
  reading?: string
  tags: string[]
  /** Another row asks for the word: this meaning isn't shown. */
  isFurther: boolean
  place: string
}

/** A row with this tag tells another meaning of a word that an earlier row teaches. */
const further = 'also'

/** These depend on the verb's language, so each language marks its own. */
const ownTags = ['irregular verbs', 'reflexive']

/** Figures read the same in every language. */
const isFigure = (key: string) => /^[\d\s+−×÷%/:.,]+$/.test(key)

/** 話します says 私は話します: a Japanese verb may go without the person, and is taught so. */
const japanesePerson = /^(?:私たち|彼ら|彼女|私|彼|あなた|それ)は、?(?=.)/

/** A Thai verb has no tense. "He worked" is taught as "yesterday he worked", but nobody has to say when. */
const thaiTime = /^(ถ้า)?(?:ตอนนั้น|เมื่อวาน|เมื่อคืน)(?=ฉัน|ผม|คุณ|เธอ|เขา|เรา|พวก|มี|ฝน|หิมะ)/

/** How speech recognition may write what was said. */
export const asHeard = (written: string): string[] =>
  unique([written, written.replace(japanesePerson, ''), written.replace(thaiTime, '$1')])

/** "banco [del parque]": what tells two meanings of a word apart is shown, but never asked for. */
const hints = /\s*\[([^\]]*)\]/g
const withoutHints = (text: string) => text.replace(hints, '')
const hintOf = (text: string) => (text.match(hints) ?? []).join('')
const formsOf = (text: string) => text.split(/, (?![^[]*\])/).map(form => form.trim())

/** The row is kept by the word with its hint, as one text. */
const taught = (study: string, marked: string, hint: string): Taught => ({
  study,
  text: study + hint.replace(hints, ' $1'),
  marked: marked + hint.replace(hints, ' ($1)'),
  hasHint: hint !== '',
})

/** "ship, boat (small)" teaches "ship"; "boat" is right as well. */
function readForms(text: string): Taught & { others: string[] } {
  const [first = '', ...others] = formsOf(text.replace(/\s*\([^)]*\)/g, ''))
  const study = withoutHints(first)
  return { ...taught(study, study, hintOf(first)), others: others.map(withoutHints) }
}

/** What a marked form says besides its plain text: "l'eau", "я видела" and the partner behind the bar. */
function furtherForms(form: string): string[] {
  const [whole = '', partner] = form.split(' / ')
  const joined = /^\(([^)\s]*['’])\)(\S.*)$/.exec(whole)
  const ending = /\S\([^)]*\)/.test(whole) && !joined
  return [
    ...(joined ? [`${joined[1]}${plainOf(joined[2]!)}`] : []),
    ...(ending ? [plainOf(whole.replace(/(\S)\(([^)]*)\)/g, '$1$2'))] : []),
    ...(partner ? [plainOf(partner), ...furtherForms(partner)] : []),
  ]
}

/** "(la) mesa, tabla" teaches "mesa"; what stands in brackets isn't asked for. */
function readMarked(text: string): Taught & Pick<Translation, 'forms' | 'others'> {
  const forms = formsOf(text).map(withoutHints)
  const [study = '', ...others] = forms.map(plainOf)
  const hint = hintOf(formsOf(text)[0] ?? '')
  return { ...taught(study, forms[0] ?? '', hint), forms: forms.map(plainOf), others: [...others, ...forms.flatMap(furtherForms)] }
}

/** "(la) rosa" isn't "rosa", nor "есть / съесть" "есть": what tells them apart, and the whole text. */
const articleOrPartner = (marked: string) => /^\([^)]+\)| \/ .*/.exec(marked)?.[0] ?? ''
const spellOut = (marked: string) =>
  marked
    .replace(/^\(([^)]+)\)/, '$1')
    .replace(/ \/ /, '/')
    .replace(/\s*\([^)]*\)/g, '')

/** Words that are spelt alike, but differ in their article or partner, are two: the one with more to say is kept by all of it. */
function partNamesakes(translations: Map<string, Translation>): void {
  const namesakes = new Map<string, Translation[]>()
  for (const row of translations.values()) if (row.study) namesakes.set(row.text, [...(namesakes.get(row.text) ?? []), row])
  for (const rows of namesakes.values()) {
    if (new Set(rows.map(row => articleOrPartner(row.marked))).size < 2) continue
    for (const row of rows.filter(({ marked }) => articleOrPartner(marked))) {
      row.text = spellOut(row.marked)
      row.prompt = [row.text, ...formsOf(row.prompt).slice(1)].join(', ')
    }
  }
}

/** What two English words become when they are spoken. */
const contractions: [RegExp, string][] = [
  [/\bI am(?= \w)/, "I'm"],
  [/\b(you|we|they) are(?= \w)/, "$1're"],
  [/\b(he|she|it) (?:is|has)(?= (?!to\b)\w)/, "$1's"],
  [/\b(I|you|we|they) have(?= (?!to\b)\w)/, "$1've"],
  [/\b(I|you|he|she|it|we|they) will(?= \w)/, "$1'll"],
  [/\b(I|you|he|she|it|we|they) (?:would|had)(?= (?!to\b)\w)/, "$1'd"],
  [/\b(would|should|could|must) have\b/, "$1've"],
]

/** "I will wait" may be said as "I'll wait", "to wait" as "wait", and "to brush one's teeth" of "your teeth". */
function asSpoken(form: string): string[] {
  const verb = form
    .replace(/^to /, '')
    .replace(/\bone's/, 'your')
    .replace('oneself', 'yourself')
  return unique([form, verb, ...contractions.map(([words, short]) => form.replace(words, short))])
}

export function readMeanings(list: MeaningList): { meanings: Meaning[]; headers: Header[] } {
  const meanings: Meaning[] = []
  const headers: Header[] = []
  let section = 0
  for (const line of readLines(`english/${list}.txt`)) {
    const header = readHeader(line)
    if (header) {
      headers.push(header)
      section = header.section
    } else if (line.text) meanings.push(readMeaning(line, section))
  }
  return { meanings, headers }
}

function readMeaning({ text: whole, place }: Line, section: number): Meaning {
  const core = whole.startsWith('* ')
  const { text, tags } = takeTags(core ? whole.slice(2) : whole)
  const group = /(?:^|\s)~(\S+)/.exec(text)?.[1]
  const [key, study] = splitPair(text.replace(/\s+~\S+/, '').trim())
  return { key, ...readForms(study ?? key), section, core, tags, group, place }
}

export function readTranslations(file: string): { translations: Map<string, Translation>; headers: Header[]; repeated: Line[] } {
  const translations = new Map<string, Translation>()
  const headers: Header[] = []
  const repeated: Line[] = []
  for (const line of readLines(file)) {
    const header = readHeader(line)
    if (header) headers.push(header)
    else if (line.text) {
      const [key, cell = ''] = splitPair(line.text)
      if (translations.has(key)) repeated.push(line)
      else translations.set(key, readTranslation(cell, line.place))
    }
  }
  partNamesakes(translations)
  return { translations, headers, repeated }
}

function readTranslation(cell: string, place: string): Translation {
  const { text, tags } = takeTags(cell)
  const reading = /\{([^}]*)\}/.exec(text)?.[1]?.trim()
  const [study = '', own] = cells(text.replace(/\{[^}]*\}/, ''))
  const row = readMarked(study)
  const hint = hintOf(study).replace(hints, ' ($1)')
  return {
    ...row,
    own: own || row.forms.join(', '),
    prompt: (own || row.forms.join(', ')) + hint,
    reading,
    tags: tags.filter(tag => tag !== further),
    isFurther: tags.includes(further),
    place,
  }
}

/** One list of words of a course: every meaning that both languages have, in the order of the English table. */
export function buildWords(course: Course, list: MeaningList): CourseList {
  const { meanings, headers } = readMeanings(list)
  const studiesEnglish = course.study.folder === 'english'
  const other = readTranslations(`${studiesEnglish ? course.own.folder : course.study.folder}/${list}.txt`)
  const items = new Map<string, Item>()
  const ruled = studiesEnglish ? () => [] : ruledForms(course.study.folder, infinitivesIn(other.translations))

  for (const meaning of meanings) {
    const translation = other.translations.get(meaning.key)
    if (!translation?.study) continue
    const figure = isFigure(meaning.key)
    const { study, text: spanish } = studiesEnglish ? meaning : translation
    const english = figure || !studiesEnglish ? meaning.key : translation.prompt
    const tags = studiesEnglish ? meaning.tags : [...meaning.tags.filter(tag => !ownTags.includes(tag)), ...translation.tags]
    const groups = meaning.group ? [meaning.group] : []
    // Speech recognition writes a number in figures, and a word in its usual spelling: 犬 for いぬ.
    const spelled = translation.own.split(', ').flatMap(asHeard)
    const written = figure ? [meaning.key] : studiesEnglish ? asSpoken(study) : spelled
    const others = studiesEnglish ? meaning.others.flatMap(asSpoken) : [...translation.others, ...ruled(meaning.key)]
    const pairs = unique([study, ...written, ...others]).filter(form => form !== spanish)

    const shown = studiesEnglish ? meaning.marked : showWord(course.study, translation)

    const known = items.get(spanish)
    if (known) {
      known.shown = joinMarks(known.shown, shown, spanish)
      // What says "I was working" as well is no answer to "he was working".
      if (studiesEnglish || !translation.isFurther) {
        known.english = unique([...known.english.split(', '), ...english.split(', ')]).join(', ')
        known.pairs.push(...pairs)
      }
      known.tags = unique([...(known.tags ?? []), ...tags])
      known.groups.push(...groups)
      continue
    }
    items.set(spanish, {
      type: 'questions',
      which: list,
      spanish,
      ...(shown !== spanish && { shown }),
      ...(!studiesEnglish && translation.reading && { spanish2: translation.reading }),
      english,
      grade: meaning.section,
      tags,
      pairs,
      word: 'empty.mp3',
      groups,
      hasHint: (studiesEnglish ? meaning : translation).hasHint,
      name: plain(studiesEnglish ? spanish : (translation.own.split(', ')[0] ?? '')),
    })
  }

  const captions = studiesEnglish ? other.headers : headers
  return sections(captions.map(headerRow), pairUp([...items.values()], course.study))
}

/** What a list has for "to say", or for "to be" with its hints if no row goes without. */
function infinitivesIn(translations: ReadonlyMap<string, Translation>): (english: string) => readonly string[] {
  const infinitives = new Map<string, string[]>()
  const keep = (english: string, forms: string[]) => infinitives.set(english, [...(infinitives.get(english) ?? []), ...forms])
  for (const [key, { forms }] of translations)
    for (const english of key.startsWith('to ') ? key.split(', ') : []) keep(english.replace(/\s*\([^)]*\)/g, ' ('), forms)
  return english => infinitives.get(english) ?? infinitives.get(`${english} (`) ?? []
}

/** "Mañana (f.)" is the morning, and "mañana" tomorrow: what stands behind one of them isn't true of both. */
function joinMarks(known = '', shown: string, plainText: string): string | undefined {
  const marked = [known, shown].filter(text => text && text !== plainText)
  const bare = marked.map(text => text.replace(/\s+\([^)]*\)$/, ''))
  const joined = marked.length === 2 ? (marked[0] === marked[1] ? marked[0] : bare[0]) : bare[0]
  return joined === plainText ? undefined : joined
}

/** The first form as players see it. */
function showWord(language: Language, { study, marked, own }: Translation): string {
  // The first spelling that fits is the usual one; it may be the kana themselves.
  const [spelt] = own.split(', ').flatMap(form => (form === study ? study : (addKana(study, form) ?? [])))
  return addStress(spelt && spelt !== study ? marked.replace(study, spelt) : marked, language)
}

type Item = WordRecord<string> & {
  shown?: string
  pairs: string[]
  groups: string[]
  hasHint: boolean
  /** How its own speakers spell it, to compare. */
  name: string
}

/** "¡Vamos!" is "vamos" as well, and "Sério?" "sério". */
const plain = (text: string) => text.toLowerCase().replace(/\s*[!¡！?¿？]/g, '')

/** How many meanings of a word stand over a question. */
const SHOWN = 2

/**
 * Items that say the same are each other's `pairs`: none is a wrong answer beside the other, and either may be spoken. Those that share only
 * some of the meanings that players see, or a common `~mark`, are kept `apart`: too near to stand beside each other, and yet not the same.
 */
function pairUp(items: Item[], { hasSynonyms }: Language): WordRecord[] {
  const alike = new Map<string, string[]>()
  const named = new Map<string, string[]>()
  for (const { spanish, name } of items)
    for (const text of unique([plain(spanish), name])) named.set(text, [...(named.get(text) ?? []), spanish])
  const hinted = new Set(items.filter(({ hasHint }) => hasHint).map(({ spanish }) => spanish))
  const groupsOf = ({ groups }: Item) => groups.map(group => `~${group}`)
  const meaningsOf = ({ english }: Item) => formsOf(english)
  for (const item of items)
    for (const mark of new Set([...meaningsOf(item), ...groupsOf(item)])) alike.set(mark, [...(alike.get(mark) ?? []), item.spanish])
  return items.map(item => {
    const { groups, name, hasHint, ...record } = item
    const others = (marks: string[]) => unique(marks.flatMap(mark => alike.get(mark) ?? [])).filter(other => other !== item.spanish)
    const shown = meaningsOf(item).slice(0, SHOWN)
    const same = others(shown).filter(other => shown.every(meaning => alike.get(meaning)?.includes(other)))
    // "La cometa" flies on a string, and "el cometa" in the sky. "Vela (de un barco)" is no candle.
    const isOther = (other: string) =>
      hinted.has(other) || (item.spanish !== name && other !== name && other.endsWith(` ${name}`) && item.spanish.endsWith(` ${name}`))
    const sameName = [item.spanish, ...item.pairs].flatMap(text => named.get(plain(text)) ?? []).filter(other => other !== item.spanish)
    const pairs = unique([
      ...item.pairs,
      ...same,
      ...(hasSynonyms ? [] : others(groupsOf(item))),
      ...sameName.filter(other => !isOther(other)),
    ])
    const apart = unique([...others([...meaningsOf(item), ...groupsOf(item)]), ...sameName]).filter(other => !pairs.includes(other))
    return { ...record, pairs, ...(apart.length > 0 && { apart }) }
  })
}

const unique = (texts: string[]) => [...new Set(texts)]
