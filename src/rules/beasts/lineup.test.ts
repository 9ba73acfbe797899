/*
 * Checks the rows of the line-up: their order, their totals, and what remains when no beast is
 * set.
 */
import type { TitleRecord } from '../rewards/questRecords'
import type { BeastRecord } from './beastRecords'
import { orderBeasts } from './lineup'

const beast = (id: number): BeastRecord => ({
  id,
  name: 'Infant Wolf',
  img: 'wolf',
  level: 3,
  attack: 100,
  speed: 1,
  life: 1000,
  loyalty: 0,
  pointsOfFive: 10,
})
const title: TitleRecord = { id: 'one', title: 'One', requirements: 'Win', attack: 16, life: '10%' }

it('has a row for each beast; titles help the first one only', () => {
  // On slot 1 these percentages turn 100 attack into 105 and 1000 life into 1120.
  const fur = { rarity: 150, name: 'Fur Collar', attack: '5%', life: '12%', info: '' }
  // Slot 2 is left out and gets no row. The title adds 16 attack and a tenth of the life to the
  // main beast alone; slot 3, without a collar, keeps its own values.
  const rows = orderBeasts({ curBeast: beast(0), slot1: beast(1), slot3: beast(3), collarSelected1: fur }, [title])
  expect(rows.map(({ title, key, gradeNeeded, attack, life }) => [title, key, gradeNeeded, attack, life])).toEqual([
    ['Main', 'curBeast', 0, 116, 1100],
    ['Slot 1', 'slot1', 1, 105, 1120],
    ['Slot 3', 'slot3', 9, 100, 1000],
  ])
})

it('keeps the place of a missing current beast', () => {
  expect(orderBeasts({})).toEqual([{ title: 'Main', gradeNeeded: 0 }])
})
