import { act, screen } from '@testing-library/react-native'
import { openModal, press, pressTwice, settle } from '../../app/testModal'
import { DAY } from '../../rules/clock'

const TODAY = Date.UTC(2026, 0, 1)
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))

describe('the season points of the day', () => {
  const ranks = {
    arenaRank: { rank: 3, reward: 70 },
    examsRank: { rank: 11, reward: 30 },
    theLeagueRank: { rank: 1, reward: 50 },
    isExams: true,
  }

  it('pays them once a day', async () => {
    const game = await openModal('onlineRewards', { ...ranks, disableClosing: true }, { dailyLoginStreak: 1, brightwayPoints: 5 })
    expect(screen.queryByText('Collect Rewards')).toBeNull()
    await wait(7100)
    await pressTwice('Collect Rewards')
    const collected = { brightwayPoints: 109, dailyBrightwayPointsReward: TODAY + DAY - 1, isModalVisible: false }
    expect(game.state).toMatchObject(collected)

    await act(async () => game.showModal('onlineRewards', ranks))
    await settle()
    await press('Skip')
    await press('Collect Rewards')
    expect(game.state).toMatchObject(collected)
  })
})
