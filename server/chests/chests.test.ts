/*
 * Plays super chests through a test server: players earn chests with checks, open them by request,
 * and the answers are compared with what the server tells afterwards. The tests share one server
 * with its store and clock, so each takes a player of its own name. Where the luck has to be
 * fixed, a test calls the opening directly on the server's store and then reads the result back by
 * request.
 */
import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { beasts } from '../../src/rules/beasts/beastKinds'
import type { SpiritRecord } from '../../src/rules/beasts/beastRecords'
import type { RewardItem } from '../../src/rules/rewards/rewardRecords'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { openChests } from './opening'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/**
 * Sends `checks` different checks in one request, and each is worth one chest: 11 of them run from
 * "5" to "55".
 */
async function playerWithChests(name: string, checks: number): Promise<TestPlayer> {
  const player = await server.player(name)
  const amount = Array.from({ length: checks }, (_, check) => `${5 * (check + 1)}`)
  await player.ask('get-nft-rewards', { whichReward: 'game', amount })
  return player
}

it('opens one chest, then ten, and refuses more than there are', async () => {
  const player = await playerWithChests('Cleo', 11)
  const one = (await player.ask('open-super-chest', { amount: 1 })).answer as { reward: RewardItem; possible: RewardItem[] }
  expect(one.reward).toMatchObject({ type: 'beast', details: { level: 1, loyalty: 0 } })
  expect(Object.keys(beasts)).toContain(one.reward.details && 'img' in one.reward.details && one.reward.details.img)
  expect(one.possible).toContainEqual(one.reward)
  const { status, answer } = await player.ask('open-super-chest', { amount: 10 })
  expect([status, (answer as unknown[]).length]).toEqual([200, 10])
  expect((await player.ask('open-super-chest', { amount: 10 })).status).toBe(403)
  // A size other than 1 or 10 is a malformed request, hence 400 and not the 403 of a player with
  // too few chests.
  expect((await player.ask('open-super-chest', { amount: 2 })).status).toBe(400)
})

it('tells again what a chest held whose answer was lost', async () => {
  const player = await playerWithChests('Dora', 2)
  const first = await player.ask('open-super-chest', { amount: 1, opening: 5 })
  expect(await player.ask('open-super-chest', { amount: 1, opening: 5 })).toEqual(first)
  // Another number is another request, so it opens the second chest instead of telling of the
  // first.
  expect((await player.ask('open-super-chest', { amount: 1, opening: 6 })).status).toBe(200)
  // A chest may hold others, but not so many.
  expect((await player.ask('open-super-chest', { amount: 10, opening: 7 })).status).toBe(403)
})

it('keeps every spirit with a time of its own, and lists them with the chests that are left', async () => {
  const player = await playerWithChests('Emil', 12)
  expect((await player.ask('get-remote-rewards')).answer).not.toHaveProperty('arrayOfNFTs')
  const { store, clock } = server.context
  const owner = { player: 'emil', language: 'Spanish' }
  // A first chest holds a beast whatever the luck, so it is opened apart. Of the 12 chests, 12 - 1
  // - 10 leaves the one that `super_chests` tells below.
  await openChests(store, owner, { amount: 1 }, clock.now())
  // The first row of the table is the spirit.
  const given = await openChests(store, owner, { amount: 10 }, clock.now(), () => 0)
  const { arrayOfNFTs } = (await player.ask('get-remote-rewards')).answer as { arrayOfNFTs: SpiritRecord[] }
  // The ten spirits came at one reading of the clock, so ten different seconds show that they were
  // moved apart.
  expect(new Set(arrayOfNFTs.map(({ timestamp_seconds }) => timestamp_seconds)).size).toBe(10)
  expect(arrayOfNFTs).toEqual(given.map(({ reward }, place) => ({ ...reward.details, ...(place === 0 && { super_chests: 1 }) })))
  const { url } = JSON.parse(String(arrayOfNFTs[0]?.background))
  const picture = await fetch(server.address + url)
  expect([picture.status, picture.headers.get('Content-Type')]).toEqual([200, 'image/png'])
})
