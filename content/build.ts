import type { BooksPart, CourseList, VocabPart } from '../src/rules/course/courseRecords'
import { buildBooks } from './books'
import type { Course } from './courses'
import { buildGrammar } from './grammar'
import { buildLetters } from './letters'
import { readWords } from './readings'
import { bare, buildSentences, matchSentences } from './sentences'
import { readLines } from './textFiles'
import { buildWords } from './words'

const foldAccents = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u0301\u0308]/g, '')
    .normalize('NFC')

/** The pronouns that a speaker may leave out, each also as the speech check hears it. */
function buildPronouns(folder: string): Record<string, true> {
  const pronouns = readLines(`${folder}/pronouns.txt`).flatMap(line => line.text.toLowerCase().split(/\s+/))
  return Object.fromEntries(pronouns.filter(Boolean).flatMap(word => [word, foldAccents(word)].map(form => [form, true as const])))
}

/** What says the same as a word, after the lists of the course. */
function likeWords(lists: CourseList[]): (word: string) => string[] {
  const alike = new Map<string, string[]>()
  for (const item of lists.flat().flatMap(section => section.words)) {
    if (typeof item.spanish === 'string' && item.pairs) alike.set(bare(item.spanish), item.pairs.map(bare))
  }
  return word => alike.get(word) ?? []
}

export function buildVocab(course: Course): Omit<VocabPart, 'dateUpdated'> {
  const commonWordsList = buildWords(course, 'commonWords')
  const numbersList = buildWords(course, 'numbers')
  const verbsList = buildWords(course, 'verbs')
  const preVerbsObj = buildPronouns(course.study.folder)
  const sentencesList = buildSentences(course, preVerbsObj, likeWords([commonWordsList, verbsList]))
  const grammarList = buildGrammar(course)
  const lettersList = buildLetters(course)
  const { readings } = readWords(course, [commonWordsList, numbersList, verbsList, sentencesList, grammarList])
  return {
    commonWordsList,
    numbersList,
    verbsList,
    sentencesList,
    grammarList,
    ...(lettersList && { lettersList }),
    sentencesMatches: matchSentences(course, sentencesList, commonWordsList, verbsList),
    preVerbsObj,
    ...(course.study.readings && { readings }),
  }
}

export const buildBooksPart = (course: Course): Omit<BooksPart, 'dateUpdated'> => ({
  ...buildBooks(course),
  fileName: `${course.study.folder}/books.txt`,
})
