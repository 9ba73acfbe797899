import { screen } from '@testing-library/react-native'
import { openModal, press, pressTwice } from '../../app/testModal'
import { starterBeast } from '../../state/player'

it('pays the steps of an achievement one by one', async () => {
  const game = await openModal('achievements', {}, { points: 0, achievements: { allBattlesWon: 137 } })
  await pressTwice('Collect: Win 10 Battles')
  expect(game.state.points).toBe(1)
  await press('Collect: Win 100 Battles')
  expect(game.state.points).toBe(4)
  expect(screen.getByText('137/250')).toBeTruthy()
  await press('Go: Win 250 Battles')
  expect(game.state.gameScreen).toBe('forest')
})

it('tells why the way to an achievement is still shut', async () => {
  const game = await openModal('achievements')
  await press('Go: Advance to Grade 1, locked')
  expect(game.state).toMatchObject({ gameScreen: 'banned', showAlert: 'Need Level 5 Beast' })
  game.update({ curBeast: { ...starterBeast(), level: 5 } })
  await press('Go: Advance to Grade 1, locked')
  expect(game.state.gameScreen).toBe('entrance')
})
