import { loadCourse } from '../../content'
import { buildChoice } from '../../src/questions/choiceQuestion'
import { itemsOf } from '../../src/questions/itemPool'
import { type Chance, shuffle } from '../../src/rules/chance'
import type { WordRecord } from '../../src/rules/course/courseRecords'
import { GRADUATE, LAST_SECTION } from '../../src/rules/course/grades'
import type { Round } from '../contests/rounds'
import { luckOf } from '../simulated/luck'

export const QUESTIONS = 20
const SENTENCES = 4
const GRAMMAR = 4

/** The last texts of each course and section: everybody is asked the same. */
const kept = new Map<string, { start: number; text: string }>()

/** The questions of an exam as JSON text. The first item of each group is asked; of a choice the others are the wrong answers. */
export function questionsOf({ start }: Round, language: string, grade: number): string {
  const key = `${language} ${grade}`
  const known = kept.get(key)
  if (known?.start === start) return known.text
  const text = JSON.stringify(drawExam(language, grade >= GRADUATE ? LAST_SECTION : grade, start))
  kept.set(key, { start, text })
  return text
}

/** A letter among the grammar would need the other letters beside it. */
const isWhole = ({ spanish }: WordRecord) => Array.isArray(spanish) && spanish.length > 1

export function drawExam(language: string, section: number, start: number): WordRecord[][] {
  const vocab = loadCourse(language)?.vocab
  if (!vocab) return []
  let draws = 0
  const luck: Chance = () => luckOf('exam', language, section, start, draws++)
  const drawn = (list: typeof vocab.sentencesList, count: number) =>
    shuffle(itemsOf(list, 0, section).filter(isWhole), luck)
      .slice(0, count)
      .map(item => [item])
  const source = {
    language,
    grade: section,
    allVocab: true,
    vocabCommonWords: vocab.commonWordsList,
    vocabNumbers: vocab.numbersList,
    vocabVerbs: vocab.verbsList,
  }
  const others = [...drawn(vocab.sentencesList, SENTENCES), ...drawn(vocab.grammarList, GRAMMAR)]
  const words = new Map<string, WordRecord[]>()
  for (let tries = 0; others.length + words.size < QUESTIONS && tries < 10 * QUESTIONS; tries++) {
    const { answer, answerObj, finalArray } = buildChoice(source, start, luck)
    if (!answerObj) continue
    const group = [answerObj, ...finalArray.filter(({ english }) => english !== answerObj.english)]
    // Two words may have the same meaning: one of them would be a second right answer, or stand there twice.
    if (new Set(group.map(({ english }) => String(english))).size === group.length) words.set(answer, group)
  }
  return shuffle([...words.values(), ...others], luck)
}
