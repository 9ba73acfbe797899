/*
 * Checks that `getMap` gives independent copies of the stored maps and falls back to the base map
 * for unknown names.
 */
import { getMap } from './maps'

it('hands out a copy that its owner may change', () => {
  const first = getMap('start')
  expect(first.tiles).toHaveLength(30 * 35)
  expect(first.data['2,11']).toMatchObject({ trigger: 'reward', which: 'coins20' })
  first.tiles[0] = 'S'
  first.data.entrance.x = 20
  first.animations.pop()
  // A shallow copy would fail here, since the entrance is nested and `pop` shortens the array
  // itself.
  expect(getMap('start')).toMatchObject({ data: { entrance: { x: 7, y: 1 } }, animations: { length: 3 } })
  expect(getMap('start').tiles[0]).not.toBe('S')
})

it.each(['', 'nowhere', 'constructor'])('gives an empty field for "%s"', name => {
  // Plain objects inherit `constructor`, so a bare index would find a function.
  const { tiles, assets, data } = getMap(name)
  expect(tiles).toEqual(Array(30 * 35).fill('g--E'))
  expect(assets.some(Boolean)).toBe(false)
  expect(data.entrance).toMatchObject({ x: 3, y: 1, looking: 'down' })
})
