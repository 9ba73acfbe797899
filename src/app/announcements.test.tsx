import { act, fireEvent, screen } from '@testing-library/react-native'
import { battleSounds, soundPlayer } from '../kit'
import type { TitleRecord } from '../rules/rewards/questRecords'
import { showGame } from './testGame'

async function start() {
  const { game } = showGame({ gameScreen: 'banned', username: 'Ada', xp: 900 })
  const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms))
  await pass(1_100)
  return { game, pass }
}

it('announces what was received for two seconds', async () => {
  const { game, pass } = await start()
  const sound = jest.spyOn(soundPlayer, 'playPoint').mockImplementation(() => {})
  await act(async () => game.setShowAwardsModal('12 XP from studying', 1_000))
  expect(screen.queryByText(/You received/)).toBeNull()
  await pass(1_000)
  expect(screen.getByText('You received 12 XP from studying')).toBeTruthy()
  expect(screen.getByText('XP')).toBeTruthy()

  await act(async () => game.setPointsAwardsModal('1 Point'))
  await pass(0)
  expect(screen.getByText('You received 1 Point')).toBeTruthy()
  expect(sound).toHaveBeenCalledTimes(1)
  await pass(2_000)
  expect(screen.queryByText(/from studying/)).toBeNull()
})

it('is silent during the grade-up splash', async () => {
  const { game, pass } = await start()
  const sound = jest.spyOn(soundPlayer, 'playPoint').mockImplementation(() => {})
  sound.mockClear()
  await act(async () => game.update({ gameScreen: 'preStory', showAwardsModal: '5 XP', pointsAwardsModal: '1 Point' }))
  await pass(0)
  expect(screen.queryByText(/You received/)).toBeNull()
  expect(sound).not.toHaveBeenCalled()
})

it('slams a new title down with the bonuses of its tier, and takes it away', async () => {
  const { game, pass } = await start()
  const slam = jest.spyOn(battleSounds, 'playSlam').mockImplementation(() => {})
  const title: TitleRecord = {
    id: 'wins',
    title: ['Rookie', 'Winner'],
    requirements: ['Win 1', 'Win 9'],
    attack: ['1%', '4%'],
    life: 20,
    index: 1,
  }
  await act(async () => game.playTitleAnimation(title))
  for (const text of ['Winner', 'Win 9', '+4%', '+20']) expect(screen.getByText(text)).toBeTruthy()
  await pass(404)
  expect(slam).not.toHaveBeenCalled()
  await pass(1)
  expect(slam).toHaveBeenCalledTimes(1)
  await pass(7_000)
  expect(screen.queryByText('Winner')).toBeNull()
  expect(game.state.showTitleAnimation).toBeDefined()
  await pass(3_000)
  expect(game.state.showTitleAnimation).toBeUndefined()
})

it('shows a title once, whatever is opened meanwhile', async () => {
  const { game, pass } = await start()
  await act(async () => game.playTitleAnimation({ id: 'wins', title: 'Winner', requirements: 'Win 9', attack: 4, life: 20 }))
  for (const { until, isOver } of [
    { until: 1_100, isOver: false },
    { until: 4_100, isOver: true },
  ]) {
    await pass(until)
    await act(async () => game.showModal('dailyQuests'))
    await pass(2_000)
    await act(async () => game._hideModal())
    expect(game.state.showTitleAnimation === undefined).toBe(isOver)
  }
})

it('leaves a new title behind with its screen', async () => {
  const { game, pass } = await start()
  await act(async () => game.playTitleAnimation({ id: 'wins', title: 'Winner', requirements: 'Win 9', attack: 4, life: 20 }))
  await pass(1_100)
  expect(screen.getByText('Winner')).toBeTruthy()
  await act(async () => game.setScreen('town'))
  await pass(1_000)
  expect([game.state.gameScreen, screen.queryByText('Winner'), game.state.showTitleAnimation]).toEqual(['town', null, undefined])
})

it('lets a rare beast arrive first, and the new title after it', async () => {
  const { game, pass } = await start()
  game.update({ beasts: [{ ...game.state.curBeast, img: 'whitetiger', level: 15 }] })
  await act(async () => {
    game.playTitleAnimation({ id: 'wins', title: 'Winner', requirements: 'Win 9', attack: 4, life: 20 })
    game.showArrival()
  })
  await pass(12_000)
  expect(screen.queryByText('Winner')).toBeNull()
  expect(screen.getByText('White Tiger')).toBeTruthy()
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Continue' })))
  await pass(1_000)
  expect(screen.queryByText('White Tiger')).toBeNull()
  expect(screen.getByText('Winner')).toBeTruthy()
})
