import type { CourseList, WordList, WordRecord } from '../../rules/course/courseRecords'
import type { StudyCourse } from './chooseVocab'

/** Nothing that reads a course may change it: a test that does fails. */
function freeze<Value>(value: Value): Value {
  if (value && typeof value === 'object') for (const part of Object.values(value)) freeze(part)
  return Object.freeze(value)
}

const caption = (grade: number): WordRecord => ({
  type: 'questions',
  sectionHeader: true,
  grade,
  percent: 0,
  word: 'como.mp3',
  spanish: `Section ${grade}`,
  english: `Section ${grade}`,
})

/** Fifteen sections with a caption and `count` items each. */
const listOf = (count: number, make: (grade: number, place: number) => WordRecord): CourseList =>
  Array.from({ length: 15 }, (_, grade) => ({
    words: [caption(grade), ...Array.from({ length: count }, (_, place) => make(grade, place))],
  }))

const wordOf =
  (which: WordList) =>
  (grade: number, place: number): WordRecord => ({
    type: 'questions',
    which,
    grade,
    percent: false,
    spanish: `${which}${grade}.${place}`,
    english: `english ${which} ${grade}.${place}`,
    tags: place === 0 ? ['time'] : [],
  })

/** A small course of words, sentences and grammar. Its names say where an item stands: "verbs3.1". */
export const testCourse = (vocabGrade: number, more: Partial<StudyCourse> = {}): StudyCourse =>
  freeze({
    vocabCommonWords: listOf(4, wordOf('commonWords')),
    vocabNumbers: listOf(2, wordOf('numbers')),
    vocabVerbs: listOf(2, wordOf('verbs')),
    vocabSentences: listOf(1, grade => ({
      type: 'sentences',
      grade,
      percent: false,
      spanishSentence: `Frase ${grade}.`,
      spanish: ['Frase ', `${grade}.`],
      english: ['Sentence ', `${grade}.`],
    })),
    vocabGrammar: listOf(1, grade => ({
      type: 'grammar',
      grade,
      percent: false,
      tags: ['gender'],
      spanish: [`el${grade}`, 'la', 'los', 'las'],
      english: `___ gato ${grade}`,
      translated: `the cat ${grade}`,
    })),
    vocabGrade,
    ...more,
  })
