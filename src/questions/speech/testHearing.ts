import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { loadCourse } from '../../../content'
import type { VocabPart, WordRecord } from '../../rules/course/courseRecords'
import type { OfferedCourse } from '../../rules/course/languages'
import { joinParts } from '../../rules/course/wordKeys'
import { lookUp } from '../../rules/lookUp'
import { buildChoice, textOf } from '../choiceQuestion'
import { buildGrammar } from '../grammarQuestion'
import { listenFor } from '../judgeSpeech'
import { buildSentence, furtherAnswers } from '../sentenceQuestion'
import { levenshteinDistance } from '../textForms'
import { bringWriting, plainOf } from '../written'
import { bringLists } from './courseInUse'

/** Tests only: what a course takes for right when it is said. */

type Case = { list: string; prompt: string; said: string; isRight: boolean; why: string }

/**
 * The cases of a course. Under `## list` stands what is asked, a row's text in the player's language or one of its meanings, and below it what a
 * recogniser writes: `+` must count, `-` must not, and behind `//` stands why.
 */
export function casesOf(course: string): Case[] {
  const cases: Case[] = []
  let [list, prompt] = ['', '']
  for (const line of readFileSync(join(__dirname, 'cases', `${course}.txt`), 'utf8').split('\n')) {
    const [, sign, said = '', why = ''] = /^ {2}([+-]) (.*) \/\/ (.*)$/.exec(line) ?? []
    if (sign) cases.push({ list, prompt, said, isRight: sign === '+', why })
    else if (line.startsWith('## ')) list = line.slice(3)
    else prompt = line
  }
  return cases
}

const itemsOf = (lists: VocabPart['verbsList']): WordRecord[][] =>
  lists.map(({ words }) => words.filter(({ sectionHeader }) => !sectionHeader))

/** Opens a course as the game does, and asks its rows aloud. */
export function openCourse(course: string) {
  const { vocab } = loadCourse(course)!
  const { commonWordsList, verbsList, numbersList, sentencesList, grammarList, preVerbsObj } = vocab
  const lists = { commonWords: commonWordsList, verbs: verbsList, numbers: numbersList, sentences: sentencesList, grammar: grammarList }
  bringWriting(
    [commonWordsList, verbsList, numbersList].flat().flatMap(({ words }) => words),
    vocab.kanji,
  )
  bringLists(course, vocab)

  /** Whether a row names this text itself: "ne peut vivre" says the same as "ne peut pas vivre". */
  function isNamed(item: WordRecord, text: string): boolean {
    return furtherAnswers(buildSentence({ language: course, question: [item] }, 0, () => 0)).some(other => bare(other) === bare(text))
  }

  /** What tells of a heard text whether it answers this row. */
  function ask(item: WordRecord): (heard: string) => boolean {
    const source = { language: course, question: [item] }
    if (item.type === 'sentences') {
      const question = buildSentence(source, 0, () => 0)
      const asked = { answerSpanish: question.spanishSentencesString, pairs: furtherAnswers(question), prompt: question.englishAnswerArray }
      return listenFor({ ...asked, kind: 'sentence', language: course, preVerbsObj })
    }
    if (item.type === 'grammar') {
      const { answer, title, pairs } = buildGrammar(source, 0, () => 0)
      return listenFor({
        answerSpanish: answer,
        pairs,
        forms: [item.spanish, item.options ?? []].flat(),
        prompt: title,
        kind: 'grammar',
        language: course,
      })
    }
    const { answerSpanish, pairs, apart, answer } = buildChoice(source, 0, () => 0)
    const isNumbers = item.which === 'numbers'
    return listenFor({
      answerSpanish,
      shown: item.shown,
      pairs,
      apart,
      prompt: answer,
      kind: 'word',
      isNumbers,
      language: course,
      preVerbsObj,
    })
  }

  const plain = (text: string) => text.replaceAll(',', '').trim()
  function find(list: string, prompt: string): WordRecord {
    const items = itemsOf(lists[list as keyof typeof lists]).flat()
    const found =
      items.find(({ english }) => plain(joinParts(english)) === plain(prompt)) ??
      items.find(({ english }) => joinParts(english).split(', ').includes(prompt))
    if (!found) throw new Error(`${course} has no row for "${prompt}" in ${list}`)
    return found
  }

  return {
    /** What is judged otherwise than its case says. */
    misjudged: (cases: readonly Case[]) =>
      cases
        .filter(({ list, prompt, said, isRight }) => ask(find(list, prompt))(said) !== isRight)
        .map(({ prompt, said, isRight, why }) => `"${said}" for "${prompt}" is ${isRight ? 'refused' : 'taken'} (${why})`),

    /** Of every fifth word: those that take another word of their section. */
    mixedUp: () =>
      [commonWordsList, verbsList, numbersList].flatMap(itemsOf).flatMap(section =>
        section
          .filter((_, place) => place % 5 === 0)
          .flatMap(item => {
            const isRight = ask(item)
            const accepted = [textOf(item.spanish), ...(item.pairs ?? [])]
            const other = section.map(({ spanish }) => textOf(spanish)).find(text => !accepted.includes(text) && isRight(text))
            return other ? [`${accepted[0]}: ${other}`] : []
          }),
      ),

    /** Nouns for one gender that take the article of another. */
    misgendered: () => {
      const articles = (lookUp<string>(nominatives, course) ?? '').split(' ')
      return itemsOf(commonWordsList)
        .flat()
        .flatMap(item => {
          const [, article = '', noun = ''] = /^\((\p{L}+)\) ([^(]+)(?!.*[mf]\.\/)/u.exec(joinParts(item.shown ?? '')) ?? []
          const others = articles.includes(article) ? articles.filter(other => other !== article) : []
          const isRight = others.length ? ask(item) : () => false
          return others.map(other => `${other} ${noun.trim()}`).filter(isRight)
        })
    },

    /** The sentences that take themselves when `change` has made something else of them. */
    taken: (change: (sentence: WordRecord) => string | undefined) =>
      itemsOf(sentencesList)
        .flat()
        .flatMap(item => {
          const changed = change(item)
          return changed !== undefined && !isNamed(item, changed) && ask(item)(changed) ? [`${joinParts(item.spanish)}: ${changed}`] : []
        }),
  }
}

const nominatives: { readonly [Course in OfferedCourse]?: string } = {
  Spanish: 'el la',
  French: 'le la',
  German: 'der die das',
  Italian: 'il la',
  Portuguese: 'o a',
}

const partsOf = ({ spanish }: WordRecord): string[] => [spanish].flat()
const bare = (part: string) => part.replace(/[\s.,?!¿¡。？！、]/g, '').toLowerCase()

const japaneseEnds = [
  ['ではありません', 'です'],
  ['ません', 'ます'],
  ['ない', 'る'],
] as const

const nots = {
  Spanish: 'no ',
  French: 'pas ',
  German: 'nicht ',
  Russian: 'не ',
  Italian: 'non ',
  Portuguese: 'não ',
  Thai: 'ไม่',
  'English-es': 'not ',
  // A verb's end says it.
  Japanese: '',
} satisfies Record<OfferedCourse, string>

/** The sentence without its "not", or with one behind its first word. */
export const denied = (course: string) => (item: WordRecord) => {
  const parts = partsOf(item)
  const not = lookUp<string>(nots, course)
  if (!not) {
    const text = bare(parts.join(''))
    const [no, yes] = japaneseEnds.find(ends => ends.some(end => text.endsWith(end))) ?? []
    if (!no || !yes) return undefined
    return text.endsWith(no) ? text.slice(0, -no.length) + yes : text.slice(0, -yes.length) + no
  }
  const at = parts.findIndex(part => bare(part) === not.trim())
  return (at < 0 ? parts.toSpliced(1, 0, not) : parts.toSpliced(at, 1)).join('')
}

/** The sentence with its first wrong tile, instead of the right one that looks most like it. */
export const mistaken = (item: WordRecord) => {
  const [first] = item.options ?? []
  if (first === undefined) return undefined
  const tile = plainOf(first)
  const parts = partsOf(item)
  const distances = parts.map(part => levenshteinDistance(bare(part), bare(tile)))
  const at = distances.indexOf(Math.min(...distances))
  return distances[at] === 0 ? undefined : parts.with(at, parts[at]!.endsWith(' ') ? `${tile} ` : tile).join('')
}
