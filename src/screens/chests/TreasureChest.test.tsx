import { act, screen } from '@testing-library/react-native'
import { openModal, press, settle } from '../../app/testModal'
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

  it('sells another one to who can pay', async () => {
    const game = await openModal('chest', { price: 30, back: 'store' }, { coins: 0 })
    game.update({ coins: 29 })
    await press('Buy again 30')
    expect(game.state).toMatchObject({ coins: 29, isModalVisible: true, achievements: { chestsOpened: 1 } })
    await press('Back')
    expect(game.state.whichModal).toBe('store')
  })
})
