/*
 * Checks that the stored files equal what the records write now, and that damaged plans are
 * refused with the expected fault.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { records } from '../mapRecords'
import { compile, maps } from '.'

it.each(records)('$name is what its text says: run `npm run art rules/island` after a change', ({ name, write }) => {
  // The comparison is exact, down to spaces and line ends.
  expect(write()).toBe(readFileSync(join(__dirname, '../../../src', name), 'utf8'))
})

it.each([
  { change: 'a short row', from: ' 1 .......==', to: ' 1 ......==', fault: 'the ground needs 30 known letters' },
  { change: 'a narrow path', from: '.......==....~', to: '........=....~', fault: 'too narrow' },
  { change: 'an unknown letter', from: '|          fsu', to: '|          fsü', fault: 'row 0, column 12: unknown letter ü' },
  {
    change: 'a tree in the water',
    from: '|      L               L      f',
    to: '|      f               L      f',
    fault: 'makes a way where there is none',
  },
])('refuses $change', ({ from, to, fault }) => {
  const start = maps.find(({ name }) => name === 'start')!
  // replace changes nothing when the text is not found, so an outdated row fails here and not as a
  // missing error below.
  expect(start.plan).toContain(from)
  expect(() => compile({ ...start, plan: start.plan.replace(from, to) })).toThrow(fault)
})
