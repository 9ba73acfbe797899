import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { GameContext } from '../../game/withGame'
import { alerts } from '../../kit/frames/alerts'
import { shareImage } from '../../platform/shareImage'
import BattleResults from './BattleResults'
import { winOrLose } from './ending'
import { testBattle } from './testBattle'

jest.mock('../../platform/shareImage', () => ({ captureView: jest.fn(async () => 'card.png'), shareImage: jest.fn() }))

const closed = Object.assign(new Error(), { name: 'AbortError' })

it.each([
  { what: 'somebody takes it', share: async () => 'shared' as const, told: undefined, counted: 1 },
  { what: 'it is only copied', share: async () => 'copied' as const, told: 'Copied', counted: 0 },
  { what: 'the player closes the sheet', share: () => Promise.reject(closed), told: undefined, counted: 0 },
  { what: 'the device fails', share: () => Promise.reject(new Error('full')), told: 'Unable to share.', counted: 0 },
])('shares the result of a battle: $what', async ({ share, told, counted }) => {
  jest.mocked(shareImage).mockImplementation(share)
  const { game, fight, begin, pass } = await testBattle('commonWordsFight')
  begin()
  winOrLose(fight, 'win')
  await pass(5_000)
  render(
    <GameContext value={game}>
      <BattleResults fight={fight} state={fight.state} globalVolume={1} />
    </GameContext>,
  )
  await act(async () => fireEvent.press(screen.getByText('Share')))
  const message = alerts.first()
  act(() => void (message && alerts.close(message.id)))
  expect([message?.title, game.state.achievements.timesShared ?? 0]).toEqual([told, counted])
})
