/*
 * Tries out the filter for battle questions and result rows from both sides. First, attacks played
 * by a simulated player in each course must come through whole, so the filter drops nothing that
 * the game itself asks. Then hand-made Spanish records, built from the small fixtures in between,
 * show which single change gets a record dropped.
 */
import { before, it } from 'node:test'
import { expect } from 'expect'
import { courseIds, loadCourse } from '../../content'
import type { AnswerRecord } from '../../src/rules/battles/battleRecords'
import { playAttack } from '../simulated/attack'
import { simulatedPlayers } from '../simulated/players'
import { buildCourses } from '../warmUp'
import { taughtQuestions, taughtResults } from './taught'

before(buildCourses)

it('knows whatever the game asks, in every course', () => {
  for (const language of courseIds) {
    const [player] = simulatedPlayers(language)
    const asked = [0, 3, 7, 14].flatMap(section => playAttack(player!, { length: 40, section, attack: 9, start: 0, seed: [section] }))
    const known = taughtQuestions(language, asked)
    // The filter hands back the same objects, so `includes` can compare by identity. The language
    // stands on both sides to name the course that fails.
    expect({ language, unknown: asked.filter(record => !known.includes(record)) }).toEqual({ language, unknown: [] })
  }
})

const dog = { spanish: 'perro', shown: '(el) perro', english: 'dog' }
const cat = { spanish: 'gato', english: 'cat' }
const choice = (change: object) => ({ which: 'questions', answer: 'dog', answerSpanish: 'perro', finalArray: [dog, cat], ...change })
/**
 * Only `box` is paired with the meaning, its tiles joined in order; `spanishArray` may be
 * shuffled, as just its words are looked up.
 */
const sentence = {
  box: ['tu ', 'casa ', 'es ', 'grande'],
  spanishArray: ['casa ', 'es ', 'tu ', 'grande'],
  englishAnswerArray: 'Your house is big.',
}
const { from, to } = loadCourse('Spanish')!.vocab.formerTexts!.find(({ until }) => !until)!
/**
 * The older text has to go with the meaning of the text that replaced it. `to` must be among the
 * common words, since a pair with a missing side passes.
 */
const meaning = loadCourse('Spanish')!
  .vocab.commonWordsList.flatMap(({ words }) => words)
  .find(({ spanish }) => spanish === to)?.english

it('asks nobody what the course never held', () => {
  // "gato" with "dog" fails as a pair though the course has both words. "blockhead" without a
  // meaning passes as a pair and fails as a word.
  const cases: [record: object, isKnown: boolean][] = [
    [choice({}), true],
    // Another version of the game: without its marks, with an older text, or with less in it.
    [choice({ finalArray: [{ spanish: 'Perro', english: 'dog' }, { spanish: 'gato' }] }), true],
    [choice({ answer: meaning, answerSpanish: from, finalArray: [{ spanish: from, english: meaning }] }), true],
    [choice({ finalArray: [{ ...dog, lastIncorrect: 'whatever was typed' }] }), true],
    [choice({ answerSpanish: 'gato' }), false],
    [choice({ finalArray: [dog, { spanish: 'gato', english: 'dog' }] }), false],
    [choice({ finalArray: [dog, { ...cat, shown: 'perro' }] }), false],
    [choice({ finalArray: [dog, { spanish: 'blockhead' }] }), false],
    [choice({ answerSpanish2: 'blockhead' }), false],
    [{ which: 'sentences', ...sentence }, true],
    [{ which: 'sentences', ...sentence, englishAnswerArray: 'Your house is small.' }, false],
    [{ which: 'sentences', ...sentence, shown: { 'casa ': 'perro' } }, false],
    [{ which: 'matching', answerArray: [dog, cat] }, true],
    [{ which: 'matching', answerArray: [{ spanish: 'perro', english: 'cat' }] }, false],
    [
      { which: 'grammar', title: 'Medio kilo ___ queso, por favor.', answer: 'de', finalArray: [{ spanish: 'de' }, { spanish: 'en' }] },
      true,
    ],
    [
      { which: 'grammar', title: 'Medio kilo ___ queso, por favor.', answer: 'en', finalArray: [{ spanish: 'de' }, { spanish: 'en' }] },
      false,
    ],
  ]
  for (const [record, isKnown] of cases)
    expect({ record, isKnown: taughtQuestions('Spanish', [record as AnswerRecord]).length > 0 }).toEqual({ record, isKnown })
  // One unknown word drops the whole row; the speeds aren't looked at.
  const row = { answer: 'dog', answerSpanish: 'perro', a_speed: 1, d_speed: 2 }
  expect(taughtResults('Spanish', [row, { ...row, answer: 'blockhead' }])).toEqual([row])
})
