import { getRowText, getSpokenText, getTextSizes, getWordFigures, runAsWritten } from './rowTexts'
import type { StudyRow } from './studyRows'

const grammar: StudyRow = { type: 'grammar', grade: 1, english: 'Yo ___ aquí.', spanish: ['vivo', 'vives'], translated: 'I live here.' }
const letter: StudyRow = {
  type: 'questions',
  which: 'letters',
  grade: 0,
  english: 'k',
  spanish: 'к',
  spanish2: 'кот',
  english2: 'k in king',
}
const word: StudyRow = { type: 'questions', which: 'verbs', grade: 0, english: 'to eat', spanish: 'есть', spanish2: "yest'" }

it('turns a row to either language', () => {
  expect(getRowText(grammar, false, true)).toEqual({ main: 'vivo', companion: undefined, second: ' ' })
  expect(getRowText(grammar, true, true)).toMatchObject({ main: 'Yo ___ aquí.', second: 'I live here.' })
  expect([getRowText(word, false, true).companion, getRowText(word, false, false).companion]).toEqual(["yest'", undefined])
  expect(getRowText(letter, false, false).companion).toBe('кот')
})

it('writes longer texts smaller, until they fit', () => {
  const sizeOf = (main: string, type: StudyRow['type'] = 'questions') =>
    getTextSizes({ ...word, type }, false, { main }, { width: 130, height: 12 }).main
  expect([sizeOf('comer'), sizeOf('libertad de expresión'), sizeOf('Hola.', 'sentences')]).toEqual([5.1, 4, 4])
  expect(sizeOf('x'.repeat(170))).toBeLessThan(4)
  // Marks and kana above need their room.
  const above = (text: Parameters<typeof getTextSizes>[2]) => getTextSizes(word, false, text, { width: 130, height: 10.1 })
  expect(above({ main: 'брат', companion: 'brat' })).toMatchObject({ main: 5.1, reading: 3.2 })
  expect(above({ main: 'พี่ชาย', companion: 'phîi-chaai' })).toMatchObject({ main: 4, reading: 3.2 })
  expect(above({ main: 'お母さん', hasKana: true, companion: 'okaasan' })).toMatchObject({ main: 4, reading: 2.8 })
})

it.each([
  [grammar, 'Spanish', ['vivo', 'Yo vivo aquí.', 'vivo']],
  [{ ...grammar, spanish: 'vivo' }, 'Spanish', ['vivo', 'Yo vivo aquí.', 'vivo']],
  [{ ...grammar, spanish: 'vivo' }, 'Thai', ['vivo', 'vivo', 'vivo']],
  [letter, 'Russian', ['к... кот', 'к... кот', 'к... кот']],
  [{ ...word, type: 'sentences' as const, spanish: ['Yo ', 'como.'] }, 'Spanish', ['Yo como.', 'Yo como.', 'Yo como.']],
])('reads an item aloud, time after time: %#', (row, language, spoken) => {
  expect([0, 1, 2].map(times => getSpokenText(row, times, language))).toEqual(spoken)
})

it('sums up what is known of an item', () => {
  expect(getWordFigures(word, false)).toMatchObject({ total: 0, speed: 'n/a', vSpeed: 'n/a', isMastered: false })
  const known = { ...word, correct: 10, incorrect: 2, percent: 83, timesArray: [3000, 3700] }
  expect(getWordFigures(known, true)).toMatchObject({ total: 12, percent: 83, speed: '3.350', isMastered: true, isVoice: true })
  // Its seven seconds would do for a longer sentence.
  const short = { ...known, type: 'sentences' as const, spanish: ['Yo ', 'como.'], timesArray: [7500] }
  expect(getWordFigures(short, false).isMastered).toBe(false)
})

it.each([
  ['"الذي" for a man, "التي" for a woman', '\u200e'],
  ['«Few» تعني «لا يكاد يوجد»', '\u200f'],
  ['No endings', ''],
])('lets the note %s run as most of its letters do', (note, mark) => {
  expect(runAsWritten(note)).toBe(mark + note)
})
