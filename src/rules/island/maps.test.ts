import { tilePicture } from '../../screens/explore/tilePictures'
import { animals } from './animals'
import { changingCells } from './changingCells'
import { getMap, mapNames } from './maps'

it('hands out a copy that its owner may change', () => {
  const first = getMap('start')
  expect(first.tiles).toHaveLength(30 * 35)
  expect(first.data['2,11']).toMatchObject({ trigger: 'reward', which: 'coins20' })
  first.tiles[0] = 'S'
  first.data.entrance.x = 20
  first.animations.pop()
  expect(getMap('start')).toMatchObject({ data: { entrance: { x: 7, y: 1 } }, animations: { length: 3 } })
  expect(getMap('start').tiles[0]).not.toBe('S')
})

it.each(['', 'nowhere', 'constructor'])('gives an empty field for "%s"', name => {
  const { tiles, assets, data } = getMap(name)
  expect(tiles).toEqual(Array(30 * 35).fill('g--E'))
  expect(assets.some(Boolean)).toBe(false)
  expect(data.entrance).toMatchObject({ x: 3, y: 1, looking: 'down' })
})

it('lists what may disappear: things to pick up and the gate, but no fence', () => {
  const changing = (name: string) => changingCells(getMap(name)).map(({ key, code }) => `${key} ${code}`)
  expect(changing('start')).toEqual(['2,11 coinI', '15,29 trapI'])
  expect(changing('entrance')).toContain('21,27 ex031S')
  expect(changing('gradeFourInner')).toEqual(['9,2 in251S'])
})

it('has the pictures of whatever comes, goes or moves at hand', () => {
  const codes = [...Object.keys(animals), ...mapNames.flatMap(name => changingCells(getMap(name)).map(({ code }) => code))]
  expect(codes.filter(code => !tilePicture(code))).toEqual([])
})
