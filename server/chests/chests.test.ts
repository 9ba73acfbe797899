import { after, before, it } from 'node:test'
import { expect } from 'expect'
import { beasts } from '../../src/rules/beasts/beastKinds'
import type { SpiritRecord } from '../../src/rules/beasts/beastRecords'
import type { RewardItem } from '../../src/rules/rewards/rewardRecords'
import { startTestServer, type TestPlayer, type TestServer } from '../testServer'
import { contents, drawReward } from './contents'
import { openChests } from './opening'

let server: TestServer
before(async () => {
  server = await startTestServer()
})
after(() => server.stop())

/** Draws that are random enough, and the same in every run. */
function evenLuck(): () => number {
  let state = 7
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}

it('holds every kind of reward as often as its weight says', () => {
  const DRAWS = 100_000
  const luck = evenLuck()
  const counts: Record<string, number> = {}
  for (let draw = 0; draw < DRAWS; draw++) {
    const { type } = drawReward(luck)
    counts[type] = (counts[type] ?? 0) + 1
  }
  const weights: Record<string, number> = {}
  for (const [weight, draw] of contents) {
    const { type } = draw(luck)
    weights[type] = (weights[type] ?? 0) + weight / 100
  }
  expect(Object.values(weights).reduce((sum, weight) => sum + weight)).toBeCloseTo(1)
  for (const [type, chance] of Object.entries(weights)) {
    const deviation = Math.sqrt(DRAWS * chance * (1 - chance))
    expect(Math.abs((counts[type] ?? 0) - DRAWS * chance)).toBeLessThan(3 * deviation)
  }
})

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
  expect((await player.ask('open-super-chest', { amount: 2 })).status).toBe(400)
})

it('tells again what a chest held whose answer was lost', async () => {
  const player = await playerWithChests('Dora', 2)
  const first = await player.ask('open-super-chest', { amount: 1, opening: 5 })
  expect(await player.ask('open-super-chest', { amount: 1, opening: 5 })).toEqual(first)
  expect((await player.ask('open-super-chest', { amount: 1, opening: 6 })).status).toBe(200)
  expect((await player.ask('open-super-chest', { amount: 1, opening: 7 })).status).toBe(403)
})

it('keeps every spirit with a time of its own, and lists them with the chests that are left', async () => {
  const player = await playerWithChests('Emil', 12)
  expect((await player.ask('get-remote-rewards')).answer).not.toHaveProperty('arrayOfNFTs')
  const { store, clock } = server.context
  const owner = { player: 'emil', language: 'Spanish' }
  await openChests(store, owner, { amount: 1 }, clock.now())
  // The first row of the table is the spirit.
  const given = await openChests(store, owner, { amount: 10 }, clock.now(), () => 0)
  const { arrayOfNFTs } = (await player.ask('get-remote-rewards')).answer as { arrayOfNFTs: SpiritRecord[] }
  expect(new Set(arrayOfNFTs.map(({ timestamp_seconds }) => timestamp_seconds)).size).toBe(10)
  expect(arrayOfNFTs).toEqual(given.map(({ reward }, place) => ({ ...reward.details, ...(place === 0 && { super_chests: 1 }) })))
  const { url } = JSON.parse(String(arrayOfNFTs[0]?.background))
  const picture = await fetch(server.address + url)
  expect([picture.status, picture.headers.get('Content-Type')]).toEqual([200, 'image/png'])
})
