import type { PictureName } from '../../assets/pictures'
import { normalizeCharacters } from '../../questions/textForms'
import type { WordKind, WordRecord } from '../../rules/course/courseRecords'
import { getWhichAvg, mastery } from '../../rules/course/mastery'
import { joinParts } from '../../rules/course/wordKeys'
import { INSTITUTION } from '../../rules/levelGates'

const MET = 'rgb(17, 212, 0)'
const MISSED = 'red'
/** Speaking takes longer than tapping. */
const SPOKEN_DELAY: Record<string, number> = { Word: 2, Grammar: 1, Sentence: 0 }
/** Seconds by which an average may miss its target. */
const TOLERANCE = 0.4

/** What an item needs to be mastered, as its card shows it. */
export function createItemObj(type: WordKind | undefined, text: string | string[]) {
  const list = type === 'sentences' || type === 'grammar' ? type : 'words'
  const { total, percent, avg } = mastery[list]
  const title = { sentences: 'Sentence', grammar: 'Grammar', words: 'Word' }[list]
  const speed = (list === 'sentences' ? getWhichAvg(joinParts(text)) : avg) / 1000
  return { title, speed: speed.toFixed(1), total, percent }
}

type Figure = number | string | false | undefined
type Figures = { percent?: Figure; speed?: Figure; total?: Figure; vPercent?: Figure; vSpeed?: Figure; vTotal?: Figure }

/** Which of an item's figures meet their targets. */
export function createColorObj(item: Figures, targets: ReturnType<typeof createItemObj>, byVoice = false) {
  const [percent, speed, total] = byVoice ? [item.vPercent, item.vSpeed, item.vTotal] : [item.percent, item.speed, item.total]
  const slowest = Number(targets.speed) + TOLERANCE + (byVoice ? (SPOKEN_DELAY[targets.title] ?? 0) : 0)
  const colorOf = (figure: Figure, isMet: (value: number) => boolean) =>
    figure !== false && figure !== undefined && figure !== '' && isMet(Number(figure)) ? MET : MISSED
  return {
    percent: colorOf(percent, value => value >= targets.percent),
    speed: colorOf(speed, value => value <= slowest),
    total: colorOf(total, value => value >= targets.total),
  }
}

const categoryLists = new Map([
  ['Common Words', 'vocabCommonWords'],
  ['Numbers', 'vocabNumbers'],
  ['Verbs', 'vocabVerbs'],
  ['Sentences', 'vocabSentences'],
  ['Grammar', 'vocabGrammar'],
])
const FIRST_PACK = 9

/** The section behind a tab such as "Grade 3" or "Brightway Pack 2". */
function gradeOfTab(tab: string): number | undefined {
  const [, name, number] = /^(Grade|Brightway Pack) (\d+)$/.exec(tab) ?? []
  if (!name) return undefined
  return name === 'Grade' ? Number(number) : Number(number) + FIRST_PACK - 1
}

export const getTabGrade = (tab: string): number | string => gradeOfTab(tab) ?? categoryLists.get(tab) ?? 'all'

export const showGradeTab = (tab: string, grade: number): boolean => (gradeOfTab(tab) ?? 0) <= grade

/** How to open a locked section. */
export function getHowToMessage(grade: unknown): string {
  if (typeof grade !== 'number' || Number.isNaN(grade)) return 'You must advance in the game to unlock this vocab.'
  if (grade < FIRST_PACK) {
    const level = (INSTITUTION[grade - 1] ?? 0) + 3
    return `You must advance to grade ${grade} in the Institution to unlock this vocab.\n\nA level ${level} beast is recommended to defeat the teachers to get to this grade.`
  }
  if (grade === FIRST_PACK) return 'You must graduate from the Institution to unlock this vocab.'
  const stage = Math.min(grade - FIRST_PACK, 5) * 25 + 1
  return `You must advance to level ${stage} on Brightway Road to unlock this vocab.`
}

const scenes = new Map<unknown, PictureName>([
  ['forest', 'forest'],
  ['meadow', 'meadow'],
  ['caves', 'cave'],
  ['arena', 'arena'],
])

export function getBackground(difficulty: number, screen?: Record<string, unknown> | false): PictureName {
  const { backgroundImage, type } = screen || {}
  if (backgroundImage) return scenes.get(backgroundImage) ?? 'forest'
  if (type === 'exploreBattle') return 'forest'
  return difficulty === 1 ? 'meadow' : difficulty === 2 ? 'forest' : 'cave'
}

/** The same list with a caption in front. */
export const addHeader = (rows: readonly WordRecord[], caption: string): WordRecord[] => [
  { type: 'questions', spanish: caption, english: caption, word: 'como.mp3', sectionHeader: true, grade: 0 },
  ...rows,
]

export const removeHeaders = (rows: readonly (WordRecord | null | undefined)[]): WordRecord[] =>
  addHeader(rows.filter(row => row != null && !row.sectionHeader) as WordRecord[], 'All Vocab - See your worst words')

const searchable = ['spanish', 'english', 'translated', 'spanishSentence', 'englishSentence'] as const
const folded = (text: string): string => String(normalizeCharacters(text.toLowerCase()))

/** The rows that hold the text, the shortest first. */
export function searchFilter(rows: readonly WordRecord[], query: unknown): readonly WordRecord[] {
  if (typeof query !== 'string' || !query) return rows
  const sought = folded(query)
  const holds = (row: WordRecord) =>
    searchable.some(name => {
      const text = row[name]
      return typeof text === 'string' && folded(text).includes(sought)
    })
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

/** Fills the gap of a prompt. */
export const replaceBlank = (answer: string, text: string): string => text.replace('_', () => answer).replaceAll('_', '')

export const makeArrayString = (list: readonly unknown[]): string => list.join(',')
