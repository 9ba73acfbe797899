import { openModal, press } from '../../app/testModal'
import type { BeastRecord } from '../../rules/beasts/beastRecords'

const beast = (id: number, img: string) => ({ id, img, name: img, level: 10 + id, loyalty: 0, attack: 1, speed: 1, life: 1 }) as BeastRecord

it('gives a spirit to a beast of its kind', async () => {
  const wolf = beast(0, 'wolf')
  const updateSpirits = jest.fn()
  const spirit = { name: 'Moon', beast: 'wolf', rarity: 1, attack: 1, life: 1, timestamp_seconds: 1 }
  const game = await openModal('setSpirit', { img: 'wolf', spirit, updateSpirits }, { curBeast: wolf, beasts: [wolf] })
  await press('ADD')
  expect(game.state).toMatchObject({ beasts: [{ spirit }], curBeast: { spirit }, isModalVisible: false })
  expect(updateSpirits).toHaveBeenCalled()
})
