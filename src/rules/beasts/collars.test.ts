/*
 * Checks the facts found by a collar's name, the counting and selling of spare collars, and the
 * scale on which bonuses are compared.
 */
import type { CollarRecord } from './beastRecords'
import { convPercent, getCollarImage, getCollarSellPrice, getCollars, removeCollars } from './collars'

it('knows collars by their names', () => {
  expect(['The ONE Collar', 'Dragonplate Collar', undefined].map(getCollarSellPrice)).toEqual([60_000, 400, 30])
  expect(getCollarImage()).toBe('collars/1feather_collar')
})

it('sells the collars that nobody wears', () => {
  const collar = (id: number, name: string): CollarRecord => ({ id, name, attack: 1, life: 1, rarity: 1, info: '' })
  const collars = [collar(1, 'Fur Collar'), collar(2, 'Feather Collar'), collar(3, 'Feather Collar'), collar(4, 'Feather Collar')]
  // The empty object stands for a place without a collar and must match nothing.
  const worn = [{}, { id: 3 }]
  expect(getCollars(collars, ...worn).map(({ name, count }) => [name, count])).toEqual([
    ['Feather Collar', 2],
    ['Fur Collar', 1],
  ])
  const left = (count: number) => removeCollars(collars, 'Feather Collar', count, ...worn).map(({ id }) => id)
  // Collar 2 uses up the count of one, so 4 stays; 3 is worn and stays however many are sold.
  expect(left(1)).toEqual([1, 3, 4])
  expect(left(3)).toEqual([1, 3])
})

it('puts percentages above plain numbers', () => {
  expect(['15%', 15, '', undefined].map(convPercent)).toEqual([150, 15, 0, 0])
})
