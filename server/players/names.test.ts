/*
 * Calls demandGroupName with a minimum of three characters and checks that good names come back
 * trimmed, while filter over the refused ones must find none that passes.
 */
import { it } from 'node:test'
import { expect } from 'expect'
import { demandGroupName } from './names'

it('lets clans and tournaments be called as players are, in several words', () => {
  const isAllowed = (name: string) => {
    try {
      return demandGroupName(name, 3)
    } catch {
      return false
    }
  }
  expect(['Red Pens', ' Cup 27 '].map(isAllowed)).toEqual(['Red Pens', 'Cup 27'])
  const refused = ['Red\u200bPens', 'Red  Pens', '   ', ' a ', 'Gold-1', 'bw 3~Final', 'Quillmere', 'Blow Job']
  expect(refused.filter(isAllowed)).toEqual([])
})
