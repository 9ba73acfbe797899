/*
 * Checks the size and order of the grid, that no kind of the catalogue is out of reach, and how
 * explored flags are matched to areas.
 */
import { beasts } from './beastKinds'
import { getLegendaryBeast } from './legendaryBeasts'
import { getGridSquares, trapAreas } from './trapAreas'

it('knows every kind of its 36 areas', () => {
  expect(trapAreas).toHaveLength(36)
  expect(trapAreas[1]?.beasts.map(({ img }) => img)).toEqual(['blackbear', 'wolf', 'cougar', 'bear', 'grizzlybear', 'cougar', 'yeti'])
})

it('lets every kind be met: in an area, or on the road', () => {
  const met = new Set(trapAreas.flatMap(area => area.beasts.map(({ img }) => img)))
  // Runs to 100 because the golden pegasus stands only at that stage, in no area and not in the
  // repeating list.
  for (let stage = 0; stage <= 100; stage++) met.add(getLegendaryBeast(stage))
  expect(Object.keys(beasts).filter(kind => !met.has(kind))).toEqual([])
})

it('marks the explored areas', () => {
  // Flags beyond the last area, here 37 to 41, must be ignored.
  const flags = Array.from({ length: 42 }, (_, place) => place === 6 || place > 36)
  const explored = getGridSquares(flags).filter(area => area.explored)
  expect(explored.map(({ title }) => title)).toEqual(['Cabin'])
})
