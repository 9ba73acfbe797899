import { act, fireEvent, screen } from '@testing-library/react-native'
import { type Answers, sentTo, showGame } from '../../app/testGame'
import { DAY } from '../../rules/clock'
import { arrayOfChestRewards } from '../../rules/rewards/chestRewards'
import { dailyQuestsDS } from '../../rules/rewards/dailyQuests'
import type { ModalKey } from '../../rules/screenKeys'
import { starterBeast } from '../../state/player'
import type { State } from '../../state/state'
import { drawFromChest } from '../chests/chestDraw'
import { getColor, getPassPoints } from '../season/passPoints'
import { testCourse } from '../study/testCourse'

// Some places are still to be built, and quests lead to none of them.
jest.mock('../../platform/identity', () => ({ ...jest.requireActual<object>('../../platform/identity'), getToken: async () => 'token' }))

// Each case draws the whole game.
jest.setTimeout(30_000)

const TODAY = Date.UTC(2026, 0, 1)
const settle = async () => {
  for (let file = 0; file < 4; file++) await act(async () => {})
}
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms))

async function open(key: ModalKey, state: Partial<State> = {}, props: Record<string, unknown> = {}, answers: Answers = {}) {
  const { game } = showGame({ gameScreen: 'banned', username: 'Ada', xp: 900, coins: 0, points: 0, ...state }, answers)
  await act(async () => game.showModal(key, props))
  await settle()
  const press = async (name: string | RegExp, place = 0) => {
    await act(async () => fireEvent.press(screen.getAllByRole('button', { name })[place]!))
    await settle()
  }
  /** Faster than the screen is drawn anew. */
  const pressTwice = async (name: string | RegExp) => {
    const button = screen.getByRole('button', { name })
    await act(async () => {
      fireEvent.press(button)
      fireEvent.press(button)
    })
    await settle()
  }
  return { game, press, pressTwice }
}

describe('the season points of the day', () => {
  const ranks = {
    arenaRank: { rank: 3, reward: 70 },
    examsRank: { rank: 11, reward: 30 },
    theLeagueRank: { rank: 1, reward: 50 },
    isExams: true,
  }

  it('counts one row for exams and League, and nothing for no place', () => {
    const { rows, total } = getPassPoints(ranks, 1)
    expect(rows.map(({ label, place, amount }) => `${label} ${place} ${amount}`)).toEqual([
      'Arena Rank: 3rd 70',
      'Exams Rank: 11th 30',
      'Weekly Event Rank: n/a 0',
      'Clan Rank: n/a 0',
      'Login Streak: 1 Day 4',
    ])
    expect(total).toBe(104)
    expect([0, 49, 50].map(getColor)).toEqual(['red', 'rgb(255, 230, 0)', 'rgb(18, 203, 2)'])
  })

  it('pays them once a day', async () => {
    const { game, press, pressTwice } = await open(
      'onlineRewards',
      { dailyLoginStreak: 1, brightwayPoints: 5 },
      { ...ranks, disableClosing: true },
    )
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

describe('daily quests', () => {
  /** These quests are done. */
  const done = (...ids: number[]) => dailyQuestsDS.map(quest => (ids.includes(quest.id) ? { ...quest, completed: 999 } : quest))
  const exam = (taking: boolean) => ({ 'get-exam-data': [[], [{ taking: String(taking), nextTime: TODAY + 3_725_000 }], '0'] })

  it('pays a quest once and leads to the others', async () => {
    const { game, press, pressTwice } = await open(
      'dailyQuests',
      { dailyQuests: done(1), curBeast: { ...starterBeast(), level: 6 } },
      {},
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

  it('takes another set without the network, and pays its bonus once', async () => {
    const { game, press, pressTwice } = await open(
      'dailyQuests',
      { dailyQuests: done(1, 6, 7, 10, 13, 15), traps: 0 },
      { back: 'exploreModal' },
    )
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
    const all = dailyQuestsDS.map(quest => (quest.id === 0 ? quest : { ...quest, completed: 999 }))
    const before = { whichDailyQuest: set, clan: 'Foxes', curBeast: { ...starterBeast(), level: 40 }, superChests: 0, traps: 0 }
    const answers = { ...exam(true), 'get-nft-rewards': ({ amount }: { amount?: number }) => amount }
    const { game, pressTwice } = await open('dailyQuests', { ...before, dailyQuests: all }, {}, answers)
    expect(game.state).toMatchObject({ dailyQuestsCompleted: true, achievements: { dailyQuestsFinished: 1 }, brightwayPoints: 200 })
    await pressTwice('Collect the bonus')
    expect(game.state.dailyQuests[0]).toMatchObject({ collected: true })
    expect(game.state).toMatchObject(gain)
  })

  it('gives super chests only with the consent of the server', async () => {
    let isOnline = false
    const granted = () => (isOnline ? 2 : new Response('', { status: 500 }))
    const { game, press } = await open('dailyQuests', { dailyQuestsCompleted: true }, {}, { 'get-nft-rewards': granted })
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

it('pays the steps of an achievement one by one', async () => {
  const { game, press, pressTwice } = await open('achievements', { achievements: { allBattlesWon: 137 } })
  await pressTwice('Collect: Win 10 Battles')
  expect(game.state.points).toBe(1)
  await press('Collect: Win 100 Battles')
  expect(game.state.points).toBe(4)
  expect(screen.getByText('137/250')).toBeTruthy()
  await press('Go: Win 250 Battles')
  expect(game.state.gameScreen).toBe('forest')
})

it('tells why the way to an achievement is still shut', async () => {
  const { game, press } = await open('achievements')
  await press('Go: Advance to Grade 1')
  expect(game.state).toMatchObject({ gameScreen: 'banned', showAlert: 'Need Level 5 Beast' })
  game.update({ curBeast: { ...starterBeast(), level: 5 } })
  await press('Go: Advance to Grade 1')
  expect(game.state.gameScreen).toBe('entrance')
})

describe('chests', () => {
  it.each([
    [0, 'Feather Collar'],
    [500 / 4971, 'Cloth Collar'],
    [4970 / 4971, 'Trap'],
  ])('holds by weight: %d is a %s', (luck, name) => expect(drawFromChest(() => luck).name).toBe(name))

  it('holds each prize as often as its weight says', () => {
    const draws = 100_000
    let seed = 1
    const luck = () => {
      seed = (seed * 48_271) % 2_147_483_647
      return seed / 2_147_483_647
    }
    const drawn = new Map<unknown, number>()
    for (let draw = 0; draw < draws; draw++) {
      const prize = drawFromChest(luck)
      drawn.set(prize, (drawn.get(prize) ?? 0) + 1)
    }
    const total = arrayOfChestRewards.reduce((sum, { rarity }) => sum + rarity, 0)
    const squares = arrayOfChestRewards.map(prize => {
      const expected = (draws * prize.rarity) / total
      return ((drawn.get(prize) ?? 0) - expected) ** 2 / expected
    })
    const freedom = arrayOfChestRewards.length - 1
    const difference = squares.reduce((sum, square) => sum + square, 0) - freedom
    expect(Math.abs(difference)).toBeLessThan(2 * Math.sqrt(2 * freedom))
  })

  it('opens a stack one by one, and those that come meanwhile', async () => {
    const { game, press } = await open('chest', { ...testCourse(3) }, { amount: 2 })
    const opened = () => game.state.achievements.chestsOpened
    expect(opened()).toBe(1)
    expect(arrayOfChestRewards.some(({ name }) => screen.queryAllByText(new RegExp(name)).length > 0)).toBe(true)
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
    const { game, press } = await open('chest', { coins: 0 }, { price: 30, back: 'store' })
    game.update({ coins: 29 })
    await press('Buy again 30')
    expect(game.state).toMatchObject({ coins: 29, isModalVisible: true, achievements: { chestsOpened: 1 } })
    await press('Back')
    expect(game.state.whichModal).toBe('store')
  })
})
