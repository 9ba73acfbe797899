/*
 * Checks that the filter for recorded questions and the builders agree. Records that the builders
 * make for an attacker go through JSON, as stored ones do, and must all be taken; the same records
 * with one field spoiled must be refused.
 */
import { courseIds, loadCourse } from '../../content'
import type { AnswerRecord } from '../rules/battles/battleRecords'
import { buildChoice } from './choiceQuestion'
import { buildGrammar } from './grammarQuestion'
import { buildBoard } from './matchingBoard'
import { readableQuestions } from './recordedQuestions'
import { buildSentence } from './sentenceQuestion'
import { course, many, NOW, seeded } from './testSource'

const builders = { questions: buildChoice, grammar: buildGrammar, matching: buildBoard, sentences: buildSentence }
type Kind = keyof typeof builders
/**
 * A builder that gives no record fails here as well: undefined becomes null in a JSON list, and
 * null is filtered out.
 */
const isTaken = (record: Partial<AnswerRecord> | undefined) => readableQuestions(JSON.stringify([record])).length === 1

it.each(courseIds)('takes whatever an attacker in %s is asked', language => {
  const { vocab } = loadCourse(language)!
  for (const [kind, build] of Object.entries(builders)) {
    // Seeds 1 to 45 reach each grade from 0 to 14 three times and each battle question from 0 to
    // 11 at least three times.
    for (const seed of many.slice(0, 45)) {
      const source = {
        ...course,
        language,
        gameScreen: 'arenaBattleAttack',
        grade: seed % 15,
        battleQuestions: seed % 12,
        showNativeChars: seed % 2 === 0,
        vocabCommonWords: vocab.commonWordsList,
        vocabNumbers: vocab.numbersList,
        vocabVerbs: vocab.verbsList,
        vocabGrammar: vocab.grammarList,
        sentences: vocab.sentencesList,
      }
      const { objectToPush } = build(source, NOW, seeded(seed))
      // The error names the kind and the seed, which is enough to build the same record again.
      if (!isTaken(objectToPush)) throw new Error(`${kind} ${seed}: ${JSON.stringify(objectToPush)}`)
    }
  }
})

// The last row asks for one copy more than there are tiles. Each tile serves one word only, so the
// tiles run out.
it.each<[Kind, string, (asked: AnswerRecord) => Partial<AnswerRecord>]>([
  ['questions', 'another answer', () => ({ answer: 'zzz' })],
  ['questions', 'no right option', ({ finalArray, answer }) => ({ finalArray: finalArray!.filter(({ english }) => english !== answer) })],
  ['grammar', 'another form', () => ({ answer: 'zzz' })],
  ['matching', 'a tile too few', ({ shuffledArrayFinal }) => ({ shuffledArrayFinal: shuffledArrayFinal!.slice(1) })],
  ['matching', 'another word', ({ answerArray }) => ({ answerArray: [{ ...answerArray![0]!, spanish: 'zzz' }, ...answerArray!.slice(1)] })],
  ['matching', 'the same tile twice', ({ shuffledArrayFinal: [, ...tiles] = [] }) => ({ shuffledArrayFinal: [tiles[0]!, ...tiles] })],
  ['sentences', 'a word that is no tile', ({ box }) => ({ box: [...box!, 'zzz'] })],
  ['sentences', 'a word more often than its tile', ({ box, spanishArray }) => ({ box: Array(spanishArray!.length + 1).fill(box![0]) })],
])('takes no %s with %s', (kind, _, change) => {
  const asked = builders[kind]({ ...course, gameScreen: 'arenaBattleAttack' }, NOW, seeded(1)).objectToPush!
  // The untouched record must pass first; otherwise the refusal below could have another cause
  // than the change.
  expect(isTaken(asked)).toBe(true)
  expect(isTaken({ ...asked, ...change(asked) })).toBe(false)
})
