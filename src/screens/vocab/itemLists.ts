import { normalizeCharacters } from '../../questions/textForms'
import { spokenWord } from '../../questions/written'
import type { WordRecord } from '../../rules/course/courseRecords'
import { joinParts } from '../../rules/course/wordKeys'

/** The same list with a caption in front. */
export const addHeader = (rows: readonly WordRecord[], caption: string): WordRecord[] => [
  { type: 'questions', spanish: caption, english: caption, word: 'como.mp3', sectionHeader: true, grade: 0 },
  ...rows,
]

export const removeHeaders = (rows: readonly (WordRecord | null | undefined)[]): WordRecord[] =>
  addHeader(rows.filter(row => row != null && !row.sectionHeader) as WordRecord[], 'All Vocab - See your worst words')

const searchable = ['spanish', 'english', 'translated', 'spanishSentence', 'englishSentence'] as const
/** A sentence is a list of parts: its whole text is sought. */
const textOf = (text: string | readonly string[] = ''): string => folded(joinParts(text))
const folded = (text: string): string => String(normalizeCharacters(text.toLowerCase()))

/** The rows that hold the text, the shortest first. */
export function searchFilter(rows: readonly WordRecord[], query: unknown): readonly WordRecord[] {
  if (typeof query !== 'string' || !query.trim()) return rows
  const sought = folded(query.trim())
  const holds = (row: WordRecord) =>
    [...searchable.map(name => row[name]), spokenWord(joinParts(row.shown ?? ''))].some(text => textOf(text).includes(sought))
  const groupOf = (row: WordRecord) => (row.sectionHeader ? 0 : typeof row.spanish === 'string' ? 1 : 2)
  const lengthOf = (text: string | string[]) => (typeof text === 'string' ? text.length : 0)
  return rows
    .filter(row => row.sectionHeader || holds(row))
    .sort(
      (one, other) =>
        groupOf(one) - groupOf(other) ||
        lengthOf(one.spanish) - lengthOf(other.spanish) ||
        (typeof one.english === 'string' && typeof other.english === 'string' ? one.english.length - other.english.length : 0),
    )
}
