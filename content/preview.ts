/*
 * Builds the vocabulary of one course and prints the rows of one section to the console, captions
 * left out. The course id, the section number and an optional kind come from the command line. The
 * words and characters of the course go to the writing functions before anything is drawn, and
 * each block below then prints one kind of row.
 */
import { bringWriting, lettersOf, openCharacters, sentenceText, tileText, writtenItem, writtenText } from '../src/questions/written'
import type { CourseList, WordRecord } from '../src/rules/course/courseRecords'
import { buildVocab } from './build'
import { getCourse } from './index'

/** Shows a section as players get it: `npx tsx content/preview.ts Spanish 3 [words, sentences or grammar]`. */
const [id = '', number = '0', only = ''] = process.argv.slice(2)
const course = getCourse(id)
if (!course) throw new Error(`There is no course "${id}"`)
const vocab = buildVocab(course)
const section = Number(number)
/**
 * The number is an index into each list, 0 for the entrance, and a number without a section throws
 * here.
 */
const itemsOf = (list: CourseList) => list[section]!.words.filter(item => !item.sectionHeader)
// Words of all sections go in, not just those of the section shown.
bringWriting(
  [vocab.commonWordsList, vocab.numbersList, vocab.verbsList].flat().flatMap(({ words }) => words),
  vocab.kanji,
)
openCharacters(section)

const draw = (item: WordRecord) => lettersOf(writtenItem(item))
const also = (title: string, texts: readonly string[] = []) => (texts.length > 0 ? `   ${title}: ${texts.join(', ')}` : '')

if (!only || only === 'words') {
  for (const list of [vocab.commonWordsList, vocab.verbsList, vocab.numbersList])
    for (const item of itemsOf(list))
      console.log(`${item.english}  →  ${draw(item)}${also('also right', item.pairs)}${also('never beside it', item.apart)}`)
}
if (!only || only === 'sentences') {
  for (const item of itemsOf(vocab.sentencesList)) {
    // A sentence has its own drawn parts only where one differs from its plain text in small
    // letters, so otherwise the lowered parts are the tiles.
    const tiles = item.shown ? [item.shown].flat() : [item.spanish].flat().map(part => part.toLowerCase())
    console.log(`\n${[item.english].flat().join('')}  →  ${lettersOf(writtenText(sentenceText(item)))}`)
    console.log(
      `   tiles: ${tiles.map(tile => lettersOf(writtenText(tileText(tile)))).join(' | ')}   and wrong ones: ${item.options?.map(tile => lettersOf(writtenText(tile))).join(' | ')}`,
    )
    for (const order of item.alt ?? []) console.log(`   also right: ${[order].flat().join('')}`)
    // The first are other spellings and the endings that women use, the second whole sentences
    // worded otherwise.
    const said = [...(item.pairs ?? []), ...(item.wordings ?? [])]
    if (said.length > 0) console.log(`   also right when said: ${said.join(' / ')}`)
  }
}
if (!only || only === 'grammar') {
  for (const item of itemsOf(vocab.grammarList)) {
    console.log(`\n${lettersOf(writtenText(String(item.shown ?? item.english)))}   (${item.translated}: ${item.englishAnswer})`)
    // The form at place 0 goes in brackets: a, b and c print as [a] / b / c.
    console.log(
      `   ${[item.spanish]
        .flat()
        .map((form, place) => (place ? form : `[${form}]`))
        .join(' / ')}${also('also fits', item.apart ?? item.pairs)}`,
    )
  }
}
