/*
 * Turns the grammar questions of a language into the rows of a course, grouped by section and by
 * the point they practise. Each line is split into prompt, forms and translation, and section and
 * point carry over from the lines above it. For those who study English, the translations come
 * from a separate file of the player's own language, matched by the prompt. A question without a
 * translation is left out of the course.
 */
import { plainSentence } from '../src/questions/written'
import type { CourseList, WordRecord } from '../src/rules/course/courseRecords'
import type { Course } from './courses'
import { headerRow, sections } from './sections'
import { cells, type Header, type Line, readHeader, readLines, splitPair, takeTags } from './textFiles'
import { addStress } from './writing'

type GrammarRow = {
  /** The line over the questions that this row belongs to, "# Every noun is he or she". */
  point?: string
  /**
   * Translations of the English questions are found by exactly this text, so rewording a prompt
   * there means changing its line in each `englishGrammar.txt`.
   */
  prompt: string
  /** As it is written, with stress and characters. */
  marked: string
  /**
   * The right form comes first, and the order has to be kept.
   */
  forms: string[]
  /** The right form as its speakers spell it, where learners first meet a simpler script. */
  own?: string
  translation: string
  section: number
  core: boolean
  tags: string[]
  place: string
}

/** "Yo ___ un perro. | tengo / tiene / tienes / tener | I [have] a dog. #tag", the translation only outside the English file. */
export function readGrammar(folder: string): { rows: GrammarRow[]; headers: Header[] } {
  const rows: GrammarRow[] = []
  const headers: Header[] = []
  let section = 0
  let point: string | undefined
  for (const line of readLines(`${folder}/grammar.txt`)) {
    const header = readHeader(line)
    if (header) {
      headers.push(header)
      section = header.section
      // A point ends with its section; questions before the next "# " line have none.
      point = undefined
    } else if (line.text.startsWith('# ')) point = line.text.slice(2)
    else if (line.text) rows.push({ ...readRow(line, section), point })
  }
  return { rows, headers }
}

function readRow({ text: whole, place }: Line, section: number): GrammarRow {
  const core = whole.startsWith('* ')
  const { text, tags } = takeTags(core ? whole.slice(2) : whole)
  // A bar inside the translation splits it as well. The pieces are joined again below, so that
  // `readAnswer` can still find an answer behind the bar.
  const [prompt = '', forms = '', ...translation] = cells(text)
  const [right = '', ...others] = forms.split(' / ').map(form => form.trim())
  // Only the first form may be a pair that adds its own spelling; the others are taken whole.
  const [answer, own] = splitPair(right)
  return {
    prompt: plainSentence(prompt),
    marked: prompt,
    forms: [answer, ...others],
    own,
    translation: translation.join(' | '),
    section,
    core,
    tags,
    place,
  }
}

export function readGrammarTranslations(folder: string): { translations: Map<string, string>; headers: Header[] } {
  const translations = new Map<string, string>()
  const headers: Header[] = []
  for (const line of readLines(`${folder}/englishGrammar.txt`)) {
    const header = readHeader(line)
    if (header) headers.push(header)
    else if (line.text) {
      const [prompt, translation = ''] = splitPair(line.text)
      // Points and prompts share one map, so a point is stored without its "# ", as `readGrammar`
      // keeps it. If a text comes twice, the later line counts.
      translations.set(prompt.replace(/^# /, ''), translation)
    }
  }
  return { translations, headers }
}

/** "I [have] a dog." holds the answer in brackets; where no word answers to it, it stands behind a bar. */
function readAnswer(translation: string): { translated: string; englishAnswer: string } {
  const [text = '', named] = cells(translation)
  // "I [have] a dog." gives "have", and "[Do] you [have] a dog?" gives "Do … have". An answer
  // behind the bar goes before both.
  const bracketed = [...text.matchAll(/\[([^\]]*)\]/g)].map(match => match[1]).join(' … ')
  return { translated: text.replace(/[[\]]/g, ''), englishAnswer: named || bracketed }
}

const pointRow = (point: string, section: number): WordRecord => ({
  type: 'grammar',
  sectionHeader: true,
  isPoint: true,
  spanish: point,
  english: point,
  word: 'como.mp3',
  grade: section,
})

/**
 * With `singleGrammarText`, as for Thai, the first form alone is the answer and the rest become
 * `options`. Otherwise all forms stay together in `spanish`, the right one first, and its own
 * spelling, if given, goes into `pairs`.
 */
export function buildGrammar(course: Course): CourseList {
  const { rows, headers } = readGrammar(course.study.folder)
  const studiesEnglish = course.study.folder === 'english'
  const own = studiesEnglish ? readGrammarTranslations(course.own.folder) : undefined
  let last: string | undefined
  const items = rows.flatMap(({ point, prompt, marked, forms: plainForms, own: spelling, translation, section, tags }): WordRecord[] => {
    const text = own ? own.translations.get(prompt) : translation
    // This comes before `last` is set, so a point whose questions all lack a translation gets no
    // heading.
    if (!text) return []
    const shown = addStress(marked, course.study)
    const forms = plainForms.map(form => addStress(form, course.study))
    const [right = '', ...others] = forms
    // The heading goes before the first question kept of a point, and isn't repeated while the
    // point stays the same.
    const isNew = point !== undefined && point !== last
    last = point
    return [
      ...(isNew ? [pointRow(own?.translations.get(point) ?? point, section)] : []),
      {
        type: 'grammar',
        english: prompt,
        ...(shown !== prompt && { shown }),
        spanish: course.study.singleGrammarText ? right : forms,
        ...(course.study.singleGrammarText
          ? { [course.study.hasSynonyms ? 'options' : 'pairs']: others }
          : spelling && { pairs: [spelling] }),
        ...readAnswer(text),
        grade: section,
        tags,
        word: 'empty.mp3',
      },
    ]
  })
  return sections((own ?? { headers }).headers.map(headerRow), items)
}
