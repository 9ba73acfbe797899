/*
 * Draws one exam for three sections of every course and checks the number of groups and the form
 * of each. The courses are built beforehand.
 */
import { before, it } from 'node:test'
import { expect } from 'expect'
import { courseIds } from '../../content'
import { DAY, SECOND } from '../../src/rules/clock'
import { buildCourses } from '../warmUp'
import { drawExam, QUESTIONS } from './questions'

before(buildCourses)

it('asks what the game can ask, in every course', () => {
  for (const language of courseIds)
    for (const section of [0, 8, 14]) {
      const groups = drawExam(language, section, 100 * DAY + SECOND)
      expect(groups).toHaveLength(QUESTIONS)
      for (const group of groups) {
        const [asked] = group
        const texts = new Set(group.map(({ english }) => english))
        // A choice has one answer and four wrong ones, all with different English; the other types
        // need their Spanish as a list.
        if (asked!.type === 'questions') expect([texts.size, group.length]).toEqual([group.length, 5])
        else expect([asked!.type, Array.isArray(asked!.spanish)]).toEqual([asked!.type === 'grammar' ? 'grammar' : 'sentences', true])
      }
    }
})
