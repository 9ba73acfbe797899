import { getGridSquares, trapAreas } from './trapAreas'

it('knows every kind of its 36 areas', () => {
  expect(trapAreas).toHaveLength(36)
  expect(trapAreas[1]?.beasts.map(({ img }) => img)).toEqual(['blackbear', 'wolf', 'cougar', 'bear', 'grizzlybear', 'cougar', 'yeti'])
})

it('marks the explored areas', () => {
  const flags = Array.from({ length: 42 }, (_, place) => place === 6 || place > 36)
  const explored = getGridSquares(flags).filter(area => area.explored)
  expect(explored.map(({ title }) => title)).toEqual(['Cabin'])
})
