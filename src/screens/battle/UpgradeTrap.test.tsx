import { openModal, press } from '../../app/testModal'

it('closes before the battle upgrades its trap', async () => {
  const upgradeTrapAction = jest.fn()
  const game = await openModal('upgradeTrap', { small: true, upgradeTrapAction }, { traps: 100 })
  upgradeTrapAction.mockImplementation(() => expect(game.state.isModalVisible).toBe(false))
  await press(/Legendary Trap/)
  expect(upgradeTrapAction).toHaveBeenCalledWith('legendary')
  expect(game.state.traps).toBe(100)
})
