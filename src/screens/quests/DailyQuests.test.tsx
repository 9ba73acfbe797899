import { act, screen } from '@testing-library/react-native'
import { sentTo } from '../../app/testGame'
import { openModal, press, pressTwice } from '../../app/testModal'
import { dailyQuestTable } from '../../rules/rewards/dailyQuests'
import { starterBeast } from '../../state/player'

jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))

const TODAY = Date.UTC(2026, 0, 1)
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))

describe('daily quests', () => {
  /** These quests are done. */
  const done = (...ids: number[]) => dailyQuestTable.map(quest => (ids.includes(quest.id) ? { ...quest, completed: 999 } : quest))
  const exam = (taking: boolean) => ({ 'get-exam-data': [[], [{ taking: String(taking), nextTime: TODAY + 3_725_000 }], '0'] })

  it('pays a quest once and leads to the others', async () => {
    const game = await openModal(
      'dailyQuests',
      {},
      { coins: 0, dailyQuests: done(1), curBeast: { ...starterBeast(), level: 6 } },
      exam(true),
    )
    expect(screen.getByText('Complete an online exam')).toBeTruthy()
    expect(['01', '02', '05'].map(digits => screen.queryAllByText(digits).length)).toEqual([1, 1, 1])
    await pressTwice(/^Collect: Win 3/)
    expect(game.state).toMatchObject({ coins: 30, isModalVisible: true })
    expect(screen.getByText('Completed')).toBeTruthy()
    await press(/^Go: Do three online/)
    expect(game.state).toMatchObject({ gameScreen: 'arena', isModalVisible: false })
  })

  it('counts up what was collected, for a moment', async () => {
    await openModal('dailyQuests', {}, { coins: 1_200, dailyQuests: done(1), curBeast: { ...starterBeast(), level: 6 } }, exam(true))
    await press(/^Collect: Win 3/)
    const sums = [screen.queryByText('1,200') !== null]
    await wait(1500)
    sums.push(screen.queryByText('1,230') !== null)
    await wait(1500)
    sums.push(screen.queryByText('1,230') !== null)
    expect(sums).toEqual([true, true, false])
  })

  it('takes another set without the network, and pays its bonus once', async () => {
    const game = await openModal('dailyQuests', { back: 'exploreModal' }, { dailyQuests: done(1, 6, 7, 10, 13, 15), traps: 0 })
    expect(game.state.dailyQuestsCompleted).toBe(false)
    await press('Switch quests')
    await press('BW/Clan - 2')
    expect(game.state.whichDailyQuest).toBe(0)
    await press('Offline - 1')
    expect(game.state).toMatchObject({ whichDailyQuest: 2, dailyQuestsCompleted: true, achievements: { dailyQuestsFinished: 1 } })
    await pressTwice('Collect the bonus')
    expect(game.state).toMatchObject({ traps: 1, gameScreen: 'adventure' })
  })

  it.each([
    [0, 'Long', { superChests: 3 }],
    [1, 'Short', { superChests: 2 }],
    [2, 'Offline', { traps: 1 }],
    [3, 'Clan Special', { superChests: 2 }],
    [4, 'Clan Small', { superChests: 1 }],
  ])('set %s (%s) is complete with all its quests, and pays once', async (set, _name, gain) => {
    const all = dailyQuestTable.map(quest => (quest.id === 0 ? quest : { ...quest, completed: 999 }))
    const before = { whichDailyQuest: set, clan: 'Foxes', curBeast: { ...starterBeast(), level: 40 }, superChests: 0, traps: 0 }
    const answers = { ...exam(true), 'get-nft-rewards': ({ amount }: { amount?: number }) => amount }
    const game = await openModal('dailyQuests', {}, { ...before, dailyQuests: all }, answers)
    expect(game.state).toMatchObject({ dailyQuestsCompleted: true, achievements: { dailyQuestsFinished: 1 }, brightwayPoints: 200 })
    await pressTwice('Collect the bonus')
    expect(game.state.dailyQuests[0]).toMatchObject({ collected: true })
    expect(game.state).toMatchObject(gain)
  })

  const league = (fighting: boolean) => ({ 'get-league-data': [[], [{ fighting, nextTime: TODAY, rewards: '[]' }], 'Grade 0', 0] })
  const clan = (count: number) => ({ 'get-only-clan-data': { count } })
  const bosses = { whichDailyQuest: 3, clan: 'Foxes' }
  it.each([
    { where: 'the League by day', title: /^Complete 5 League/, answers: league(true), isAsked: true },
    { where: 'the League at night', title: /^Complete 5 League/, answers: league(false), isAsked: false },
    { where: 'the bosses in a clan of three', title: 'Attack 1 Clan Boss', state: bosses, answers: clan(3), isAsked: true },
    { where: 'the bosses in a clan of two', title: 'Attack 1 Clan Boss', state: bosses, answers: clan(2), isAsked: false },
  ])('sends players to $where: $isAsked', async ({ title, state, answers, isAsked }) => {
    await openModal('dailyQuests', {}, { curBeast: { ...starterBeast(), level: 40 }, ...state }, { ...exam(false), ...answers })
    expect(screen.queryAllByText(title)).toHaveLength(Number(isAsked))
  })

  it('gives super chests only with the consent of the server', async () => {
    let isOnline = false
    const granted = () => (isOnline ? 2 : new Response('', { status: 500 }))
    const game = await openModal('dailyQuests', {}, { dailyQuestsCompleted: true }, { 'get-nft-rewards': granted })
    await press('Collect the bonus')
    expect(screen.getByText('You can only collect Super Chests while connected to the internet.')).toBeTruthy()
    await press('OK')
    expect(game.state).toMatchObject({ superChests: 0, isModalVisible: true })
    isOnline = true
    await press('Collect the bonus')
    expect(sentTo('get-nft-rewards').at(-1)).toMatchObject({ whichReward: 'daily', amount: 3 })
    expect(game.state).toMatchObject({ superChests: 2, isModalVisible: false })
    expect(game.state.dailyQuests[0]).toMatchObject({ collected: true })
    await wait(1000)
    expect(game.state.gameScreen).toBe('superChest')
  })
})
