/*
 * Puts together the two parts of a course: the vocabulary with all that hangs on it, and the
 * books. `buildVocab` first makes the word lists, since the sentences need them along with the
 * pronouns, and the former texts, readings and examples need the finished sentences. Parts that a
 * language doesn't have are left out of the result rather than given as empty values.
 */
import type { BooksPart, CourseList, VocabPart } from '../src/rules/course/courseRecords'
import { buildBooks } from './books'
import type { Course } from './courses'
import { matchSentences } from './examples'
import { readFormerTexts } from './formerTexts'
import { buildGrammar } from './grammar'
import { buildLetters } from './letters'
import { readWords } from './readings'
import { SECTIONS } from './sections'
import { bare, buildSentences } from './sentences'
import { readHeader, readLines } from './textFiles'
import { buildWords } from './words'

/**
 * Only grave, acute and diaeresis go: "él" becomes "el", but "ñ" keeps its tilde.
 */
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

/** What the lists of the course know of a word. */
function knownWords(lists: CourseList[]) {
  // Where two lists hold the same bare text, the later list wins; `buildVocab` hands in the verbs
  // last.
  const items = new Map(lists.flat().flatMap(({ words }) => words.map(item => [bare(String(item.spanish)), item] as const)))
  return {
    alike: (word: string) => [...(items.get(word)?.pairs ?? []), ...(items.get(word)?.apart ?? [])].map(bare),
    // On a tile stands the word alone, without its classifier.
    shown: (word: string) =>
      items
        .get(word)
        ?.shown?.toString()
        .replace(/\s+\([^)]*\)/g, ''),
  }
}

/** "## 3 | 出時間好猫": the characters that each section opens. */
function readCharacters(folder: string): string[] | undefined {
  const headers = readLines(`${folder}/kanji.txt`).flatMap(line => readHeader(line) ?? [])
  // The index is the section, so a section without a header keeps its place with an empty text.
  // Without any header there is no list at all.
  return headers.length > 0
    ? Array.from({ length: SECTIONS }, (_, section) => headers.find(header => header.section === section)?.caption ?? '')
    : undefined
}

export function buildVocab(course: Course): Omit<VocabPart, 'dateUpdated'> {
  const commonWordsList = buildWords(course, 'commonWords')
  const numbersList = buildWords(course, 'numbers')
  const verbsList = buildWords(course, 'verbs')
  const preVerbsObj = buildPronouns(course.study.folder)
  const sentencesList = buildSentences(course, preVerbsObj, knownWords([commonWordsList, verbsList]))
  const grammarList = buildGrammar(course)
  const lettersList = buildLetters(course)
  const kanji = readCharacters(course.study.folder)
  // Both calls take the five lists in the same order, and both need them complete.
  const formerTexts = readFormerTexts(course.study, [commonWordsList, numbersList, verbsList, sentencesList, grammarList])
  const { readings } = readWords(course, [commonWordsList, numbersList, verbsList, sentencesList, grammarList])
  return {
    commonWordsList,
    numbersList,
    verbsList,
    sentencesList,
    grammarList,
    ...(lettersList && { lettersList }),
    sentencesMatches: matchSentences(course, sentencesList, commonWordsList, verbsList, lettersList),
    preVerbsObj,
    ...(formerTexts.length > 0 && { formerTexts }),
    ...(kanji && { kanji }),
    ...(Object.keys(readings).length > 0 && { readings }),
  }
}

/**
 * The file named is that of the studied language, for English courses too.
 */
export const buildBooksPart = (course: Course): Omit<BooksPart, 'dateUpdated'> => ({
  ...buildBooks(course),
  fileName: `${course.study.folder}/books.txt`,
})
