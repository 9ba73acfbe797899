/*
 * Checks who may save and load maps, and which maps are refused for their shape. Ann and Eve are
 * developers on the test server and Bob is not; each request is judged by its status and answer.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'

let server: TestServer
let ann: TestPlayer
let bob: TestPlayer
before(async () => {
  server = await startTestServer({ developers: ['ann', 'eve'] })
  ann = await server.player('Ann')
  bob = await server.player('Bob')
})
after(() => server.stop())

const layer = (cells = 60, code: string | null = 'g--E') => Array(cells).fill(code)
const map = { tiles: layer(), assets: layer(60, null), assetsAbove: layer(60, null), data: { areaName: 'Mine' }, animations: [] }

it('keeps the maps of each developer, and of nobody else', async () => {
  const eve = await server.player('Eve')
  expect(await ann.ask('load-map', { mapName: 'cave' })).toEqual({ status: 200, answer: null })
  expect(await ann.ask('save-map', { mapName: 'cave', username: 'Ann', ...map, data: {} })).toEqual({ status: 200, answer: true })
  // Saving under the same name replaces the map: the empty `data` from the line before is gone
  // when it is loaded.
  await ann.ask('save-map', { mapName: 'cave', ...map })
  expect((await ann.ask('load-map', { mapName: 'cave', username: 'Ann' })).answer).toEqual(map)
  // Eve may load maps, so her own missing cave is null; asking for Ann's is forbidden.
  expect((await eve.ask('load-map', { mapName: 'cave' })).answer).toBeNull()
  expect((await eve.ask('load-map', { mapName: 'cave', username: 'Ann' })).status).toBe(403)
  expect((await bob.ask('save-map', { mapName: 'cave', ...map })).status).toBe(403)
  expect((await bob.ask('load-map', { mapName: 'cave' })).status).toBe(403)
})

// Each change is laid over a sound map. Where the size itself is at fault, the three layers change
// together, so that unequal heights can't be the reason.
for (const [what, change] of Object.entries({
  'half a row': { tiles: layer(75), assets: layer(75), assetsAbove: layer(75) },
  'layers of different height': { assets: layer(90) },
  'no layer': { assetsAbove: undefined },
  'too many rows': { tiles: layer(6000), assets: layer(6000), assetsAbove: layer(6000) },
})) {
  it(`refuses a map with ${what}`, async () => {
    expect((await ann.ask('save-map', { mapName: 'odd', ...map, ...change })).status).toBe(400)
  })
}
