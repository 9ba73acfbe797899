/*
 * Draws a race for every course in every kind of room and event, and checks that each question
 * leaves a racer enough different things to press. optionsOf turns a question into what the game
 * would offer, isPoor compares that with the least number needed, and the test collects the poor
 * ones.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { courseIds } from '../../content/courses'
import { buildGrammar } from '../../src/questions/grammarQuestion'
import { buildBoard } from '../../src/questions/matchingBoard'
import { buildSentence } from '../../src/questions/sentenceQuestion'
import type { RaceQuestion } from '../../src/rules/contests/raceRecords'
import { raceTypes } from '../../src/rules/contests/races'
import { eventOf, tracks } from '../verbathlon/events'
import { drawRace } from './questions'

/** What a racer can press, and how much of it there has to be. */
function optionsOf(question: RaceQuestion, language: string): [options: readonly unknown[], least: number] {
  // Matching is asked for first, because such a question keeps the word type of its first item and
  // would pass for a plain one.
  const [{ type, specialType }] = question as [RaceQuestion[number]]
  const source = { language, question }
  if (specialType === 'matching') return [buildBoard(source, 0, Math.random).shuffledArrayFinal, 10]
  if (type === 'sentences') return [buildSentence(source, 0, Math.random).box, 2]
  if (type === 'grammar') return [buildGrammar(source, 0, Math.random).finalArray.map(({ spanish }) => spanish), 4]
  return [question.map(({ english }) => String(english)), 5]
}
/**
 * Equal options count once: five words with one of them twice make a size of 4, which is poor.
 */
const isPoor = ([options, least]: ReturnType<typeof optionsOf>) => new Set(options).size < least

const free = raceTypes.flatMap(({ id: type }) => (['all', 0] as const).map(grade => ({ type, grade, total: 5 })))
const events = tracks.flatMap(track => Array.from({ length: 11 }, (_, week) => ({ ...eventOf(track, week), grade: 'all' as const })))

it('has questions for every course, in every kind of room and event', () => {
  expect(new Set(events.map(({ title }) => title)).size).toBe(22)
  for (const language of courseIds) {
    for (const { type, grade, total } of [...free, ...events]) {
      const { text, steps } = drawRace(language, { type, grade, total, players: 2, showFlags: true, coinsRequired: 0 }, 'seed')
      expect(steps.length).toBeGreaterThan(2 * total)
      const poor = (JSON.parse(text) as RaceQuestion[]).slice(0, 50).filter(question => isPoor(optionsOf(question, language)))
      // Course, type and grade stand on both sides only so that a failure names them.
      expect({ language, type, grade, poor }).toEqual({ language, type, grade, poor: [] })
    }
  }
})
