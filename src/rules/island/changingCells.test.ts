/*
 * Checks on three of the maps which cells `changingCells` picks out, each written as its key and
 * code.
 */
import { changingCells } from './changingCells'
import { getMap } from './maps'

it('lists what may disappear: things to pick up and the gate, but no fence', () => {
  const changing = (name: string) => changingCells(getMap(name)).map(({ key, code }) => `${key} ${code}`)
  // Row comes before column, so "15,29" lies in the last of the 30 columns.
  expect(changing('start')).toEqual(['2,11 coinI', '15,29 trapI'])
  expect(changing('entrance')).toContain('21,27 ex031S')
  expect(changing('gradeFourInner')).toEqual(['9,2 in251S'])
})
