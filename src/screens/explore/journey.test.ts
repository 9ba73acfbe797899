/*
 * Checks how the saved state changes when the hero moves to another map, opens the saved one, or
 * has a cell rewritten in the editor. The tests build a game from saved fields, call into the
 * journey functions and read `game.state` back. The counts they expect come from a merge in which
 * the map's starting counts give way to the saved ones, and both give way to the gate. Cell keys
 * put the row first, so '21,27' is row 21, column 27.
 */
import { testGame } from '../../app/testGame'
import { countsOf } from '../../game/islandCounts'
import { getMap } from '../../rules/island/maps'
import { describeCells, openMap, setNewMap, startAtBeginning } from './journey'

/**
 * The two fields that vary move in opposite directions. The tests below expect the gate to count 0
 * for a beaten school and 1 otherwise.
 */
const school = (beaten: boolean) => ({ bossOne: false, bossTwo: false, bossThree: !beaten, finishedEntrance: beaten })
const placed = (mapName: string, more: object = {}) => ({ lastLocation: { mapName, x: 9, y: 9, scrollY: 0, ...more } })

it('saves the place, the map and its counts together', () => {
  const game = testGame({ ...placed('third'), entrance0: school(false) })
  const save = jest.spyOn(game, 'saveGame')
  const seen = jest.fn()
  game.watch(seen)
  expect(setNewMap(game, 'entrance', 'entrance')).toBe('down')
  // One notice and one save: `setNewMap` puts everything into a single `update`, so a watcher
  // can't see the new map with the old place.
  expect([seen, save].map(({ mock }) => mock.calls.length)).toEqual([1, 1])
  const { data, tiles } = getMap('entrance')
  const { x, y } = data.entrance
  expect(game.state).toMatchObject({ currentMap: tiles, currentMapObject: data, lastLocation: { mapName: 'entrance', x, y, version: 0 } })
  expect(countsOf(game.state)['21,27']).toBe(1)
})

it('opens a gate for whoever has beaten the teachers, when the map is entered again', () => {
  const game = testGame({ ...placed('entranceInner'), entrance0: school(true), triggers: { entrance: { '21,27': 1, '32,26': 5 } } })
  setNewMap(game, 'entrance', '10,5')
  // The gate drops from 1 to 0 because `gateCounts` is spread last in `countsFor`, while the saved
  // 5 outlasts the starting count of its cell.
  expect(countsOf(game.state)).toMatchObject({ '21,27': 0, '32,26': 5 })
})

it('asks the gate whenever the map is shown, and counts what is new on it', () => {
  const triggers = { entrance: { '21,27': 1, '20,27': 0 } }
  const game = testGame({ ...placed('entrance'), entrance0: school(true), triggers })
  openMap(game)
  // '32,26' had no saved count, so its 99 comes from `createTriggerObject`.
  expect(countsOf(game.state)).toEqual({ '21,27': 0, '20,27': 0, '32,26': 99 })
  const refused = testGame({ ...placed('entrance'), entrance0: school(false), triggers })
  openMap(refused)
  expect(countsOf(refused.state)).toMatchObject({ '21,27': 1, '20,27': 1 })
})

it.each([
  { grade: 8, shown: 'town' },
  { grade: 'L1', shown: 'floatingIsles' },
] as const)('shows $shown to grade $grade who was on the road', ({ grade, shown }) => {
  const game = testGame({ ...placed('floatingIsles'), grade })
  openMap(game)
  expect(game.state.lastLocation.mapName).toBe(shown)
})

it('lets a cell that was described in the editor react at once', () => {
  const game = testGame({ ...placed('start'), triggers: { start: { '2,11': 0, '10,25': 7 } } })
  // In these positions `x` holds the row: { x: 2, y: 11 } lands under '2,11', whereas `cellKey(2,
  // 11)` would give '11,2'.
  describeCells(game, [{ x: 2, y: 11 }], { trigger: 'reward', which: 'food2', times: '3' })
  expect(game.state.currentMapObject['2,11']).toMatchObject({ which: 'food2' })
  expect(countsOf(game.state)).toEqual({ '2,11': 3, '10,25': 7 })
})

it.each([
  { version: 0, road: 'plus', door: 'entrance', to: 'floatingIsles', segment: 1 },
  { version: 3, road: 'minus', door: 'exit', to: 'floatingIsles', segment: 2 },
  { version: 0, road: 'minus', door: 'exit', to: 'town', segment: 0 },
  { version: 7, road: undefined, door: 'exit', to: 'floatingIsles', segment: 0 },
] as const)('leads from segment $version through $door ($road) to $to, $segment', ({ version, road, door, to, segment }) => {
  const game = testGame(placed('floatingIsles', { version }))
  // Without `road` the segment falls back to 0, whatever it was before, as the case with 7 shows.
  setNewMap(game, 'floatingIsles', door, { road })
  expect(game.state.lastLocation).toMatchObject({ mapName: to, version: segment })
})

it('completes the map of a game that was saved without one', () => {
  const game = testGame({ currentMapObject: {}, animationsArray: [] })
  openMap(game)
  expect(game.state).toMatchObject({ currentMapObject: getMap('start').data, lastLocation: { x: 3, y: 3 } })
  expect(countsOf(game.state)['2,11']).toBe(1)

  const away = testGame({ ...placed('third'), currentMapObject: {} })
  openMap(away)
  const { x, y } = getMap('third').data.entrance
  expect(away.state.lastLocation).toMatchObject({ mapName: 'third', x, y })
})

it('leads from the first map of the editor back into the game', () => {
  const game = testGame(placed('floatingIsles', { version: 4 }))
  const place = { mapName: 'floatingIsles', x: 9, y: 9, version: 4 }
  setNewMap(game, 'base', 'entrance', { newName: 'mine', editor: 'enter' })
  // `normalPosition` is already set by now, so this second step keeps the place on the road and
  // doesn't replace it with 'mine'.
  setNewMap(game, 'baseHouse', 'entrance', { newName: 'house', editor: 'enter' })
  expect(game.state.lastLocation).toMatchObject({ mapName: 'house', normalPosition: place })
  startAtBeginning(game)
  setNewMap(game, place.mapName, place, { editor: 'leave' })
  expect(game.state.lastLocation).toEqual({ ...place, scrollY: 0 })
})
