import { act, screen } from '@testing-library/react-native'
import { openModal, press, settle } from '../../app/testModal'
import { openChests } from '../../game/openChests'
import { chestRewards } from '../../rules/rewards/chestRewards'
import { testCourse } from '../vocab/testCourse'

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))

describe('chests', () => {
  it('opens a stack one by one, and those that come meanwhile', async () => {
    const game = await openModal('chest', { amount: 2 }, testCourse(3))
    const opened = () => game.state.achievements.chestsOpened
    expect(opened()).toBe(1)
    expect(chestRewards.some(({ name }) => screen.queryAllByText(new RegExp(name)).length > 0)).toBe(true)
    expect(screen.getByText('Random Word')).toBeTruthy()
    await act(async () => void game.setRewards({ type: 'chest' }, false))
    for (const count of [2, 3]) {
      await press('Next Chest')
      await wait(500)
      await settle()
      expect(opened()).toBe(count)
    }
    await press('Close')
    expect(game.state.isModalVisible).toBe(false)
    expect(opened()).toBe(3)
  })

  it('keeps those that are left when the window closes for the next opening', async () => {
    const game = await openModal('chest', { amount: 1 }, testCourse(3))
    await press('Close')
    await act(async () => openChests(game, 3))
    await act(async () => game._hideModal())
    await settle()
    expect(game.state.unopenedChests).toBe(2)
    await act(async () => openChests(game))
    expect(game.state).toMatchObject({ modalProps: { amount: 3 }, unopenedChests: 2 })
  })

  it('sells another one to who can pay', async () => {
    const game = await openModal('chest', { price: 30, back: 'store' }, { coins: 0 })
    game.update({ coins: 29 })
    await press('Buy again 30')
    expect(game.state).toMatchObject({ coins: 29, isModalVisible: true, achievements: { chestsOpened: 1 } })
    game.update({ coins: 30 })
    game.setTrade('coins', undefined, 30)
    // It is the player's from the moment at which it is paid.
    expect(game.state).toMatchObject({ coins: 0, unopenedChests: 1 })
    await wait(500)
    await settle()
    await press('Back')
    expect(game.state.whichModal).toBe('store')
  })
})
